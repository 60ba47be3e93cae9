using Tolvane;

namespace Quillmar.Game;

/// <summary>Sends trucks along the lanes to those who ask for them.</summary>
public sealed partial class VehicleMgr : TSingleton<VehicleMgr>
{
    public void Init() { }

    /// <summary>A truck for a loading dock.</summary>
    public void RequestVehicle(int index, Segment seg) { }

    public void LoadVehicle(int index) { }

    /// <summary>A truck that stops behind those that wait already.</summary>
    public VehicleCtrller? GetVehicle(int index, Segment seg, int queuePosition) => null;
    public VehicleCtrller? GetVehicle(int index, int queuePosition) => null;

    /// <summary>The world ends.</summary>
    public void CleanVehicles() { }
}
