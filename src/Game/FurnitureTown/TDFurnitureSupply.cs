using Tolvane;

namespace Quillmar.Game;

/// <summary>A supply agreement: how far a map must be developed for it, and what it brings to the furniture world.</summary>
public class TDFurnitureSupply : TableRow<TDFurnitureSupply>
{
    /// <summary>The map.</summary>
    public int level { get; private set; }
    public int machineProgress { get; private set; }
    public int workerProgress { get; private set; }
    public int mgrProgress { get; private set; }
    /// <summary>Pieces of raw material that a truck brings.</summary>
    public int carCapacity { get; private set; }
    /// <summary>Seconds between two trucks.</summary>
    public int carFreequency { get; private set; }
    /// <summary>The price of furniture is multiplied by it.</summary>
    public int basicPrice { get; private set; }
}

public class TDFurnitureSupplyTable : Table<TDFurnitureSupply>
{
    public static TDTableMetaData GetABMetaData() => GetTrialVariant("_test");
}
