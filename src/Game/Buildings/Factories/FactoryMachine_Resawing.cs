namespace Quillmar.Game;

/// <summary>Cuts beams into boards.</summary>
public class FactoryMachine_Resawing() : FactoryMachineCtrller(AudioID.AUDIO_MACHINE2, AudioID.AUDIO_SAW);
