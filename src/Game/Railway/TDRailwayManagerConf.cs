using System;
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A level of a manager on a wagon. The rows of one quality, in the order of the file, are the levels from 1 on.</summary>
public class TDRailwayManagerConf : TableRow<TDRailwayManagerConf>
{
    public int quality { get; private set; }
    /// <summary>The damage of one hit of the wagon.</summary>
    public float dmgVal { get; private set; }
}

public class TDRailwayManagerConfTable : Table<TDRailwayManagerConf>
{
    static readonly View<Dictionary<int, List<TDRailwayManagerConf>>> m_DictQualityConfs = new(rows => rows.ListsBy(row => row.quality));

    public static Dictionary<int, List<TDRailwayManagerConf>> GetQualityConfs() => m_DictQualityConfs.Value;

    /// <summary>Beyond the last level, that one.</summary>
    public static TDRailwayManagerConf? GetMgrConf(int quality, int lvl) =>
        lvl >= 1 && GetQualityConfs().GetValueOrDefault(quality) is { } levels ? levels[Math.Min(lvl, levels.Count) - 1] : null;
}
