using System.Collections.Generic;
using System.Linq;

namespace Quillmar.Game;

/// <summary>Brings saves of older releases up to date.</summary>
public sealed partial class MapData
{
    /// <summary>What was saved of the one map that there was becomes the record of that map. The maps before it are finished.</summary>
    public void MigrateOldData()
    {
        var world = WorldInfoMgr.data;
        mapBuildingData.Adopt(world.buildingData, mapIndex);
        for (var map = 0; map < mapIndex; map++)
            UnlockAllBuildings(map);
        mapEmpData.Adopt(world.employeeData, mapIndex);
        commonMgrData.lstMgrData = [.. world.employeeData.lstMgrData];
        mapUpgradeData.Adopt(world.upgradeData, mapIndex);
        mapVehicleData.Adopt(world.vehicleHouseData, mapIndex);
        mapWarehouseData.Adopt(world.warehouseData, mapIndex);
    }

    void UnlockAllBuildings(int map)
    {
        IEnumerable<int> buildings = [.. TDSoilConfTable.dataList.Select(row => row.id),
            .. TDFactoryConfTable.dataList.Select(row => row.id), .. TDVehicleConfTable.dataList.Select(row => row.id)];
        foreach (var building in buildings)
            GetMapBuildingData(map).AddBuildingLockData(building, null).UpdateLockState(1);
    }

    /// <summary>Gives each map the stars that its progress would have earned.</summary>
    public void AdapterStarLevel()
    {
        // Stars open further maps.
        foreach (var map in (int[])[.. lstPlayedMapIndex])
            if (map != FurnitureWorld)
                CreditProgress(map);
    }

    void CreditProgress(int map)
    {
        var factories = TDFactoryConfTable.dataList.FindAll(factory => !NamedBuildings.IsInTown(factory.id));
        foreach (var factory in factories)
            if (GetMapBuildingData(map).GetBuildingLockData(factory.id)?.unlocked >= 1)
                mapStarData.AddMapExp(MapExpType.UnlockMachine, map);
        foreach (var upgrade in TDUpgradeConfTable.dataList)
            for (var level = GetMapUpgradeData(map).GetUpgradeItem(upgrade.id)?.GetCurrentLevel(); level > 1; level--)
                mapStarData.AddMapExp(upgrade.upgradeExp, map);
        foreach (var factory in factories)
            for (var level = WorldInfoMgr.data.researchData.GetUpInfo(factory.id)?.GetLvl(map); level > 1; level--)
                mapStarData.AddMapExp(MapExpType.UpstarMachine, map);
    }
}
