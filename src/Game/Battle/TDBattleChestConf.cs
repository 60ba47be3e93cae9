using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A level of the equipment chest: the way to the next level, and the share of each quality.</summary>
public class TDBattleChestConf : TableRow<TDBattleChestConf>
{
    public int level { get; private set; }
    /// <summary>Chest pieces; below 0 this is the last level.</summary>
    public int needCoin { get; private set; }
    /// <summary>In seconds.</summary>
    public int needTime { get; private set; }
    public float normalRatio { get; private set; }
    public float goodRatio { get; private set; }
    public float excellentRatio { get; private set; }
    public float epicRatio { get; private set; }
    public float legendRatio { get; private set; }
    public float godRatio { get; private set; }

    /// <summary>The sums of the shares up to each quality: the first one above a number drawn between 0 and the total wins.</summary>
    public List<float> weights { get; } = [];
    public float totalRatio => weights[^1];

    public override void Reset()
    {
        var sum = 0f;
        foreach (var ratio in (float[])[normalRatio, goodRatio, excellentRatio, epicRatio, legendRatio, godRatio])
            weights.Add(sum += ratio);
    }
}

public class TDBattleChestConfTable : Table<TDBattleChestConf>
{
    static readonly View<Dictionary<int, TDBattleChestConf>> m_DictLvlChest = new(rows => rows.FirstBy(row => row.level));

    public static Dictionary<int, TDBattleChestConf> GetLvlChestDict() => m_DictLvlChest.Value;
    public static TDBattleChestConf? GetLevelChestConf(int level) => GetLvlChestDict().GetValueOrDefault(level);
}
