namespace Quillmar.Game;

/// <summary>Polishes boards.</summary>
public class FactoryMachine_Refiner() : FactoryMachineCtrller(AudioID.AUDIO_MACHINE4);
