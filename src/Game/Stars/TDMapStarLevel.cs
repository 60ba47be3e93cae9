using Tolvane;

namespace Quillmar.Game;

/// <summary>A star level of a map. Its rewards are rows of <see cref="TDMapStarLevelReward"/>.</summary>
public class TDMapStarLevel : TableRow<TDMapStarLevel>
{
    public int level { get; private set; }
    /// <summary>From the level below.</summary>
    public int exp { get; private set; }
    public int levelReward { get; private set; }
    public int passRewardFree { get; private set; }
    public int passRewardAd { get; private set; }
    public int passRewardIap { get; private set; }
}

public class TDMapStarLevelTable : Table<TDMapStarLevel>;
