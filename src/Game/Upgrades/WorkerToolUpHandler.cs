/*
 * Supplies the damage of one blow from the level table as the upgrade's value. It adds no upgrade
 * work of its own, so nothing here passes a new damage on; the base class does whatever happens on
 * an upgrade.
 */
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>How hard a tool hits.</summary>
public class WorkerToolUpHandler : LevelUpHandler<TDWorkerToolConf>
{
    protected override List<TDWorkerToolConf>? FindLevels(int upgradeId) => TDWorkerToolConfTable.GetConfsByUpgradeId(upgradeId);
    protected override float ValueOf(TDWorkerToolConf level) => level.damage;
    protected override string LabelOf(TDWorkerToolConf level) => "Upgrade_power";
    protected override bool ShowsBound => true;
}

public class TDWorkerToolConf : UpgradeLevelConf<TDWorkerToolConf>
{
    /// <summary>Of one blow.</summary>
    public float damage { get; private set; }
}

public class TDWorkerToolConfTable : UpgradeLevelConfTable<TDWorkerToolConf>
{
    public static TDTableMetaData GetABMetaData() => GetTrialVariant();
}
