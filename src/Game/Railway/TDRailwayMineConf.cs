using System;
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// A level of a mine, and the way to the next one. The rows of one mine, in the order of the file, are its levels from 0 on.
/// </summary>
public class TDRailwayMineConf : TableRow<TDRailwayMineConf>
{
    public int mineIndex { get; private set; }
    /// <summary>Ore each second.</summary>
    public int profit { get; private set; }
    /// <summary>In seconds.</summary>
    public int upgradeDuration { get; private set; }
    /// <summary>An <see cref="ItemTypeEnum"/>.</summary>
    public int upgradeCostType { get; private set; }
    public int upgradeCostVal { get; private set; }
    /// <summary>Seconds that an ad takes off.</summary>
    public int adBoostSec { get; private set; }
}

public class TDRailwayMineConfTable : Table<TDRailwayMineConf>
{
    static readonly View<Dictionary<int, List<TDRailwayMineConf>>> m_DictLvlConfs = new(rows => rows.ListsBy(row => row.mineIndex));

    public static Dictionary<int, List<TDRailwayMineConf>> GetDictLvlConfs() => m_DictLvlConfs.Value;
    public static List<TDRailwayMineConf>? GetLvlConfs(int index) => GetDictLvlConfs().GetValueOrDefault(index);

    /// <summary>Beyond the last level, that one.</summary>
    public static TDRailwayMineConf? GetConfByIndexLvl(int index, int lvl) =>
        lvl >= 0 && GetLvlConfs(index) is { } levels ? levels[Math.Min(lvl, levels.Count - 1)] : null;
}
