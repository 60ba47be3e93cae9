/*
 * Turns the level table of a production cycle into seconds, shortened by what research gains on
 * this map and kept from falling to zero.
 */
using System;
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The seconds of a production cycle.</summary>
public class ProdSpdUpHandler : LevelUpHandler<TDProdSpdConf>
{
    const float Shortest = 0.1f;

    protected override List<TDProdSpdConf>? FindLevels(int upgradeId) => TDProdSpdConfTable.GetConfsByUpgradeId(upgradeId);
    /// <summary>
    /// The research part is a star's prodSpdAdd negated: 2 seconds with -0.5 become 1.5, while 0.5
    /// with -0.5 stops at 0.1.
    /// </summary>
    protected override float ValueOf(TDProdSpdConf level) =>
        Math.Max(Shortest, level.efficiency + ResearchMgr.S.GetCurrentProdSpdUpValue(upgradeId, mapId));
    protected override string LabelOf(TDProdSpdConf level) => "Upgrade_efficiency";
    protected override string Show(int level) => Units.ExactSeconds(ValueAt(level));
    protected override bool ShowsBound => true;
}

public class TDProdSpdConf : UpgradeLevelConf<TDProdSpdConf>
{
    /// <summary>Seconds for each cycle.</summary>
    public float efficiency { get; private set; }
}

public class TDProdSpdConfTable : UpgradeLevelConfTable<TDProdSpdConf>
{
    public static TDTableMetaData GetABMetaData() => GetTrialVariant();
}
