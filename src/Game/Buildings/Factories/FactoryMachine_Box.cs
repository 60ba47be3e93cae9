namespace Quillmar.Game;

/// <summary>Trims panels.</summary>
public class FactoryMachine_Box() : FactoryMachineCtrller(AudioID.AUDIO_MACHINE4);
