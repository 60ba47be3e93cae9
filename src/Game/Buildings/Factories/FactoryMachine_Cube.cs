namespace Quillmar.Game;

/// <summary>Chops peeled logs into blocks.</summary>
public class FactoryMachine_Cube() : FactoryMachineCtrller(AudioID.AUDIO_MACHINE4);
