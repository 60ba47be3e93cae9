/*
 * Takes a building's storage capacity from the level table and, when an upgrade is carried out,
 * hands the current value to each store kept for that building in the current map's data.
 */
using System.Collections.Generic;

namespace Quillmar.Game;

/// <summary>How much a building stores. The upgrade has the number of its building.</summary>
public class WarehouseUpHandler : LevelUpHandler<TDWarehouseConf>
{
    protected override List<TDWarehouseConf>? FindLevels(int upgradeId) => TDWarehouseConfTable.GetConfsByUpgradeId(upgradeId);
    protected override float ValueOf(TDWarehouseConf level) => level.capacity;
    protected override string LabelOf(TDWarehouseConf level) => "Upgrade_capacity";
    protected override string Show(int level) => ShowShare(level);
    protected override bool ShowsNext => false;

    protected override void DoUpgradeWork()
    {
        // The upgrade id serves as the building id in this lookup. A building without store data
        // gives an empty array, so the loop does nothing.
        base.DoUpgradeWork();
        foreach (var store in WorldInfoMgr.data.mapData.GetCurMapWarehouseData()
            .GetHouseDataById(upgradeId)?.Values ?? (IEnumerable<WarehouseItemData>)[])
            store.UpdateMaxNum((int)GetCurrentValue());
    }
}

public class TDWarehouseConf : UpgradeLevelConf<TDWarehouseConf>
{
    public int capacity { get; private set; }
}

public class TDWarehouseConfTable : UpgradeLevelConfTable<TDWarehouseConf>;
