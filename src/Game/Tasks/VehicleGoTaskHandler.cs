namespace Quillmar.Game;

/// <summary>Counts trucks that leave with goods.</summary>
public class VehicleGoTaskHandler() : AbstractTaskHandler(EventID.OnVehicleGo);
