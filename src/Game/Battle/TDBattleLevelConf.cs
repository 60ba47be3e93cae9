using Tolvane;

namespace Quillmar.Game;

/// <summary>A stage of the chopping duels: the opponent and what a win pays.</summary>
public class TDBattleLevelConf : TableRow<TDBattleLevelConf>
{
    public int rewardGem { get; private set; }
    public int rewardChest { get; private set; }
    /// <summary>Above 0: an ad pays the reward once more.</summary>
    public int rewardDouble { get; private set; }
    /// <summary>The battle ground.</summary>
    public int sceneId { get; private set; }
    /// <summary>Of both trees.</summary>
    public int treeHp { get; private set; }
    public int oppoStr { get; private set; }
    public int oppoSta { get; private set; }
    public int oppoDex { get; private set; }
    public float oppoCritRatio { get; private set; }
    public float oppoRecoverRatio { get; private set; }
    public float oppoBoostRatio { get; private set; }
}

public class TDBattleLevelConfTable : Table<TDBattleLevelConf>;
