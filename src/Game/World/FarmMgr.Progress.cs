using System;
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

// How far the maps are developed, and the experience for their stars.
public sealed partial class FarmMgr
{
    /// <summary>By map; one number for each <see cref="DevelopProgressType"/>, as of the last load.</summary>
    readonly Dictionary<int, int[]> m_DictMapExp = [];

    public void InitMapExp() => LoadCurExp();

    /// <summary>Counts anew how far all played maps are developed.</summary>
    public void LoadCurExp()
    {
        m_DictMapExp.Clear();
        foreach (var map in Maps.lstPlayedMapIndex)
            if (map != MapData.FurnitureWorld)
            {
                m_DictMapExp[map] = CountProgress(map);
                EventSystem.S.Send(EventID.OnGameProgressChanged);
            }
    }

    static int[] CountProgress(int map)
    {
        var points = new int[Enum.GetValues<DevelopProgressType>().Length];
        foreach (var building in Maps.GetMapBuildingData(map).lstBuildingLockData)
            if (building.unlocked > 0)
                points[(int)DevelopProgressType.Machines] += Define.MAP_EXP_UNLOCK;
        foreach (var upgrade in Maps.GetMapUpgradeData(map).lstUpgradeInfo)
            if (upgrade.level > 1 && TDUpgradeConfTable.GetData(upgrade.id) is { upgradeType: >= 1 and <= 3 } conf)
                points[conf.upgradeType - 1] += conf.upgradeExp * (upgrade.level - 1);
        foreach (var manager in Maps.commonMgrData.lstMgrData)
            points[(int)DevelopProgressType.Managers] += Define.MAP_EXP_HIRE_MGR + Define.MAP_EXP_UP_MGR * Math.Max(0, manager.lvl - 1);
        return points;
    }

    /// <summary>Of the current map, as of the last load.</summary>
    public int CurExp(DevelopProgressType type) => GetMapExp(Maps.curMapIndex, type);
    public int GetMapExp(int mapIndex, DevelopProgressType type) => m_DictMapExp.GetValueOrDefault(mapIndex)?[(int)type] ?? 0;

    /// <summary>Gives a map experience for its stars; -1 is the current one.</summary>
    public void AddMapExp(int value, int mapIndex) => AddMapExp(map => Maps.mapStarData.AddMapExp(value, map), mapIndex);
    public void AddMapExp(MapExpType type, int mapIndex) => AddMapExp(map => Maps.mapStarData.AddMapExp(type, map), mapIndex);

    /// <summary>The furniture town has no stars.</summary>
    static void AddMapExp(Action<int> add, int mapIndex)
    {
        if (mapIndex == MapData.FurnitureWorld || Maps.curMapIndex == MapData.FurnitureWorld)
            return;
        var map = mapIndex < 0 ? Maps.curMapIndex : mapIndex;
        add(map);
        EventSystem.S.Send(EventID.OnMapExpUpdated, map);
    }

    public int GetActiveUnlockBuildingCount()
    {
        var count = 0;
        foreach (var id in m_DictActiveBuildings.Keys)
            if (TDFactoryConfTable.Find(id) != null || TDSoilConfTable.Find(id) != null)
                count++;
        return count;
    }

    public int GetUpgradeCount() => Maps.GetCurMapUpgradeData().lstUpgradeInfo.FindAll(upgrade => upgrade.level > 1).Count;

    /// <summary>For those who test the game.</summary>
    public void CompleteAllResearch()
    {
        foreach (var project in TDResearchConfTable.dataList)
            WorldInfoMgr.data.researchData.itemData.ForceAddItem(project.id);
    }
}
