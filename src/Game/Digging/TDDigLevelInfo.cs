using Tolvane;

namespace Quillmar.Game;

/// <summary>A floor of the digging ground.</summary>
public class TDDigLevelInfo : TableRow<TDDigLevelInfo>
{
    /// <summary>The kind of ground.</summary>
    public int map { get; private set; }
    /// <summary>What each piece of stone is worth.</summary>
    public int mineRewards { get; private set; }
    /// <summary>The power at which the digger moves at full speed.</summary>
    public int diggerPower { get; private set; }
    public int cleanerPower { get; private set; }
    public int crystalCount { get; private set; }
    public int crystalValue { get; private set; }
    /// <summary>The number of its place, from 0.</summary>
    public int crystalPos { get; private set; }
    public int superMineCount { get; private set; }
    public int superMineValue { get; private set; }
    /// <summary>The number of its place, from 0.</summary>
    public int superMinePos { get; private set; }
}

public class TDDigLevelInfoTable : Table<TDDigLevelInfo>;
