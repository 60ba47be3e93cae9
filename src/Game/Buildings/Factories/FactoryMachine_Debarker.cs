namespace Quillmar.Game;

/// <summary>Peels logs.</summary>
public class FactoryMachine_Debarker() : FactoryMachineCtrller(AudioID.AUDIO_MACHINE1, AudioID.AUDIO_DEBARK);
