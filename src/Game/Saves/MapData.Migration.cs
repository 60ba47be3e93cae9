using System;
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
    // What star levels asked for, the seconds of a machine's cycle by its speed level, and what its stars took off those.
    static readonly int[] formerStarExp = [0, 50, 50, 70, 100, 190, 394, 395, 396, 396, 440, 460];
    static readonly float[] formerCycles =
    [
        5, 4.72f, 4.46f, 4.21f, 3.98f, 3.76f, 3.55f, 3.35f, 3.17f, 3, 2.83f, 2.67f, 2.52f,
        2.38f, 2.25f, 2.13f, 2.01f, 1.9f, 1.8f, 1.7f, 1.61f, 1.52f, 1.44f, 1.36f, 1.29f,
    ];
    static readonly float[] formerSavings = [0, 0.1f, 0.2f, 0.32f, 0.46f, 0.62f];

    /// <summary>
    /// Star levels asked for more, and machines needed fewer stars to be fast: the player keeps all the experience that he has
    /// gathered, and what he earns.
    /// </summary>
    public void KeepPace()
    {
        foreach (var map in (int[])[.. lstPlayedMapIndex])
            if (map != FurnitureWorld)
            {
                mapStarData.AddMapExp(CountSparedExp(GetMapStarLevel(map)), map);
                foreach (var factory in TDFactoryConfTable.dataList)
                    KeepCycle(factory, map);
            }
    }

    /// <summary>By how much less experience one reaches the level today.</summary>
    static int CountSparedExp(int starLevel) => Math.Max(0, TDMapStarLevelTable.dataList
        .Where(row => row.id > 1 && row.id <= Math.Min(starLevel, formerStarExp.Length)).Sum(row => formerStarExp[row.id - 1] - row.exp));

    /// <summary>A machine that would be slower gets the stars that its speed level allows, with the research for them.</summary>
    void KeepCycle(TDFactoryConf factory, int map)
    {
        var research = WorldInfoMgr.data.researchData;
        if (TDResearchUpgradeConfTable.GetConfsByBuildingId(factory.id) is not { } stars || research.GetUpInfo(factory.id) is not { } record
            || GetMapUpgradeData(map).GetUpgradeItem(factory.efficiencyUpId) is not { } speed)
            return;
        var level = speed.GetCurrentLevel();
        var former = formerCycles[Math.Clamp(level, 1, formerCycles.Length) - 1] - formerSavings[record.GetLvl(map)];
        foreach (var star in stars.Skip(record.GetLvl(map)))
        {
            if (star.level > level || speed.GetCurrentValue() <= former + 0.01f)
                return;
            research.itemData.ForceAddItem(star.needResearchId);
            record.SetUpgradeLvl(star.progress, map);
        }
    }
}
