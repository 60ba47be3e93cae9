/*
 * Builds one analytics event for an upgrade or an unlocking from the current map and player data
 * and sends it. Both methods start by resetting the shared event map, and both catch and log
 * failures, so that reporting cannot interrupt the game action that called them.
 */
using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What buildings tell the analytics services.</summary>
static class BuildingReports
{
    /// <summary>Something of the building was upgraded.</summary>
    /// <param name="args">Those of the event OnUpgradeInfo.</param>
    /// <param name="upgradeIds">Only these are told.</param>
    public static void SendUpgrade(int buildingId, object[] args, params ReadOnlySpan<int> upgradeIds)
    {
        // The first argument is the upgrade's id, the second what it cost. Shorter lists and ids
        // the caller did not name are dropped silently.
        if (args.Length < 2 || !upgradeIds.Contains(args.Int(0)))
            return;
        try
        {
            // An id without an upgrade item on this map throws at the next statement and ends in
            // the log, with nothing sent.
            var upgrade = WorldInfoMgr.data.mapData.GetCurMapUpgradeData().GetUpgradeItem(args.Int(0))!;
            DataAnalysisMgr.S.ResetEventMap().AddEventParam("p_building_id", buildingId).AddEventParam("p_upgrade_id", upgrade.upgradeId)
                .AddEventParam("p_upgrade_level", upgrade.GetCurrentLevel()).AddEventParam("p_cost_count", args.Long(1))
                .AddEventParam("p_upgrade_method", NameOf((ItemTypeEnum)upgrade.GetUpgradeCostType()))
                .AddEventParam("p_map_id", WorldInfoMgr.data.mapData.curMapIndex)
                .CustomEventDic(Define.EVENT_UPGRADE, ZOVA.ThinkingData);
        }
        catch (Exception exception)
        {
            Log.e("upgrade evt error:" + exception.StackTrace);
        }
    }

    public static void SendUnlock(BuildingCtrller building)
    {
        try
        {
            // Reads the first unlock need, so a building without any ends in the catch and is not
            // reported.
            DataAnalysisMgr.S.ResetEventMap().AddEventParam("p_building_id", building.buildingId)
                .AddEventParam("p_current_gold", PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Coin))
                .AddEventParam("p_cost_count", building.m_UnlockNeeds[0].m_Need)
                .AddEventParam("p_backpack", PackMgr.S.GetPlayerPackItemData()!.GetLeftSpace())
                .AddEventParam("p_unlock_method", NameOf(ItemTypeEnum.Coin))
                .AddEventParam("p_map_id", WorldInfoMgr.data.mapData.curMapIndex)
                .CustomEventDic(Define.EVENT_UNLOCK_BUILDING, ZOVA.ThinkingData);
        }
        catch (Exception exception)
        {
            Log.e("unlock building evt error: " + exception.StackTrace);
        }
    }

    /// <summary>
    /// The enum's member names become reported values, Coin as "coin", so renaming a member changes
    /// the data. The invariant form keeps the device's language from altering letters.
    /// </summary>
    static string NameOf(ItemTypeEnum type) => type.ToString().ToLowerInvariant();
}
