using Tolvane;

namespace Quillmar.Game;

/// <summary>A level of the digger and of the cleaner: how strong it is, and what it costs to reach it.</summary>
public class TDDigUpgradeInfo : TableRow<TDDigUpgradeInfo>
{
    public int diggerPower { get; private set; }
    public int diggerCost { get; private set; }
    public int cleanerPower { get; private set; }
    public int cleanerCost { get; private set; }
}

public class TDDigUpgradeInfoTable : Table<TDDigUpgradeInfo>;
