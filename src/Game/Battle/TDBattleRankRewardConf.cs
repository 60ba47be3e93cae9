using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What some ranks of the duel's list are paid.</summary>
public class TDBattleRankRewardConf : TableRow<TDBattleRankRewardConf>
{
    /// <summary>0: each day, 1: each week.</summary>
    public int type { get; private set; }
    /// <summary>Such as "1", "4~10" or "51+".</summary>
    public string rank { get; private set; } = "";
    public int rewardGem { get; private set; }
    public int rewardChest { get; private set; }

    /// <summary>The last rank is -1 if all further ones are meant.</summary>
    public int minRank, maxRank;

    public override void Reset() => (minRank, maxRank) = Decode(rank, RangeOf);

    static (int First, int Last) RangeOf(string text) =>
        text.Contains('+') ? (Helper.String2ListInt(text, "+")[0], -1)
        : Helper.String2ListInt(text, "~") is [var first, var last, ..] ? (first, last)
        : (int.Parse(text), int.Parse(text));
}

public class TDBattleRankRewardConfTable : Table<TDBattleRankRewardConf>
{
    static readonly View<Dictionary<int, List<TDBattleRankRewardConf>>> m_DictTyped = new(rows => rows.ListsBy(row => row.type));

    public static Dictionary<int, List<TDBattleRankRewardConf>> GetTypedDict() => m_DictTyped.Value;
    public static List<TDBattleRankRewardConf>? GetTypeRewards(int type) => GetTypedDict().GetValueOrDefault(type);
}
