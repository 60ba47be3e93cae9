namespace Quillmar.Game;

/// <summary>Cuts beams from peeled logs.</summary>
public class FactoryMachine_Canting() : FactoryMachineCtrller(AudioID.AUDIO_MACHINE1);
