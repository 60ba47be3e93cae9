namespace Quillmar.Game;

/// <summary>Bends and planes staves.</summary>
public class FactoryMachine_Barrel() : FactoryMachineCtrller(AudioID.AUDIO_MACHINE4);
