using System;

namespace Quillmar.Game;

/// <summary>A truck that brings or fetches goods.</summary>
public class VehicleCtrller : EntityMonoBase
{
    /// <summary>Loads it with so many pieces.</summary>
    public void ShipDeliverObj(int capacity, ItemTypeEnum type) { }

    /// <summary>Throws the load to a place. The call comes for each piece that has landed.</summary>
    public void UnloadDeliverObj(Vector3 pos, Action? callback) { }
    public void CleanDeliverObjs() { }
}
