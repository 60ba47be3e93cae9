/*
 * Supplies the capacity, label and display of each level of a carrier's upgrade, and passes a new
 * capacity on to the packs that depend on it. The level rows come from TDBackpackConfTable by
 * upgrade id.
 */
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>How much a carrier can take.</summary>
public class BackpackUpHandler : LevelUpHandler<TDBackpackConf>
{
    protected override List<TDBackpackConf>? FindLevels(int upgradeId) => TDBackpackConfTable.GetConfsByUpgradeId(upgradeId);
    protected override float ValueOf(TDBackpackConf level) => level.capacity;
    protected override string LabelOf(TDBackpackConf level) => level.descType != 0 ? "Upgrade_capacity" : "Upgrade_backpack";
    protected override string Show(int level) => ShowShare(level);
    protected override bool ShowsBound => true;

    protected override void DoUpgradeWork()
    {
        // Must come first: it raises the level, and the capacity read below has to be that of the
        // new level.
        base.DoUpgradeWork();
        // The upgrade's id is also the group id of its packs; if none are found, nothing is
        // updated.
        foreach (var pack in WorldInfoMgr.data.packData.GetPackDatasByGroupId(upgradeId) ?? [])
            pack.UpdateMaxNum((int)GetCurrentValue());
    }
}

public class TDBackpackConf : UpgradeLevelConf<TDBackpackConf>
{
    public int capacity { get; private set; }
    /// <summary>0: the player's pack, else a capacity.</summary>
    public int descType { get; private set; }
}

public class TDBackpackConfTable : UpgradeLevelConfTable<TDBackpackConf>
{
    public static TDTableMetaData GetABMetaData() => GetTrialVariant();
}
