namespace Quillmar.Game;

/// <summary>Takes in the timber of the furniture town.</summary>
public class FurnitureWarehouseCtrller : BuildingCtrller
{
    /// <summary>Another truck may come.</summary>
    public bool AllowQueue() => false;
    /// <summary>How many trucks wait.</summary>
    public int GetQueuePosition() => 0;
}
