using System;
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

public enum RailwayUpgradeTypeEnum { Speed = 1, Dmg, WagonCount }

/// <summary>
/// A level of an upgrade of the train, and the way to the next one. The rows of one kind, in the
/// order of the file, are its levels from 0 on.
/// </summary>
public class TDRailwayUpgradeConf : TableRow<TDRailwayUpgradeConf>
{
    /// <summary>A <see cref="RailwayUpgradeTypeEnum"/>.</summary>
    public int typeId { get; private set; }
    public float value { get; private set; }
    /// <summary>An <see cref="ItemTypeEnum"/>.</summary>
    public int costType { get; private set; }
    public string costVal { get; private set; } = "";
    /// <summary>Above 0: an ad can pay for it.</summary>
    public int canUseAd { get; private set; }

    /// <summary>At 0 or less there is no next level.</summary>
    public long longCostVal { get; private set; }

    public override void Reset() => longCostVal = Decode(costVal, long.Parse);
}

public class TDRailwayUpgradeConfTable : Table<TDRailwayUpgradeConf>
{
    static readonly View<Dictionary<int, List<TDRailwayUpgradeConf>>> m_DictTypeConfs = new(rows => rows.ListsBy(row => row.typeId));

    public static Dictionary<int, List<TDRailwayUpgradeConf>> GetDictTypeConfs() => m_DictTypeConfs.Value;
    public static List<TDRailwayUpgradeConf>? GetConfsByType(int type) => GetDictTypeConfs().GetValueOrDefault(type);

    public static TDRailwayUpgradeConf? GetConfByTypeAndLevel(RailwayUpgradeTypeEnum type, int level) =>
        GetConfByTypeAndLevel((int)type, level);

    /// <summary>The first or last level for one outside.</summary>
    public static TDRailwayUpgradeConf? GetConfByTypeAndLevel(int type, int level) =>
        GetConfsByType(type) is { } levels ? levels[Math.Clamp(level, 0, levels.Count - 1)] : null;
}
