using Quillmar.Engine;
using Quillmar.Game;

namespace Quillmar.Tests;

/// <summary>A map on which everything has been bought.</summary>
static class DevelopedMap
{
    /// <summary>
    /// All land, machines, people and upgrades of the map that is being played. Those who begin to work come with the next start.
    /// It takes one frame, so that the game is saved once and not after each of them.
    /// </summary>
    public static void Buy()
    {
        MainThread.Post(BuyAll);
        GameLoop.Frame();
    }

    static void BuyAll()
    {
        var maps = WorldInfoMgr.data.mapData;
        foreach (var building in maps.GetCurMapBuildingData().lstBuildingLockData)
            building.UpdateLockState(1);
        foreach (var upgrade in maps.GetCurMapUpgradeData().lstUpgradeInfo)
            while (maps.GetCurMapUpgradeData().GetUpgradeItem(upgrade.id) is { levelMax: > 0 } handler && !handler.IsLevelMax())
                handler.Upgrade(isFree: false, isCombine: true);
        if (maps.curMapIndex != MapData.FurnitureWorld)
            return;
        while (TDTownTable.GetData(WorldInfoMgr.data.furnitureTownData.level + 1) != null)
            WorldInfoMgr.data.furnitureTownData.AddLevel();
        maps.UnlockAgreement(TDFurnitureSupplyTable.count);
    }
}
