using Tolvane;

namespace Quillmar.Game;

/// <summary>A level of the furniture town.</summary>
public class TDTown : TableRow<TDTown>
{
    public string upgradeCost { get; private set; } = "";
    /// <summary>Seconds between two groups of customers.</summary>
    public int customerFreequency { get; private set; }
    /// <summary>Customers in each group.</summary>
    public int customerCount { get; private set; }

    /// <summary>In crystals; at 0 or less the level cannot be bought.</summary>
    public long upgradeCostVal { get; private set; }

    public override void Reset() => upgradeCostVal = long.TryParse(upgradeCost, out var cost) ? cost : -1;
}

public class TDTownTable : Table<TDTown>;
