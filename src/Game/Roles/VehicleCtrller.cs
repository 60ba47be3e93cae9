namespace Quillmar.Game;

/// <summary>A truck that brings or fetches goods.</summary>
public class VehicleCtrller : EntityMonoBase
{
    /// <summary>Loads it with so many pieces.</summary>
    public void ShipDeliverObj(int capacity, ItemTypeEnum type) { }
}
