using System;
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Which maps the player may enter and which one he plays, and what is saved of each of them.</summary>
public sealed partial class MapData : DataDirtyHandler
{
    public const int FurnitureWorld = 888;

    /// <summary>The agreements that open a map.</summary>
    static readonly (int Agreement, int Map)[] mapsOfAgreements = [(1, FurnitureWorld), (4, 1), (8, 2)];

    /// <summary>The map of saves that knew only one at a time.</summary>
    [Reach(0, 2)]
    public int mapIndex;
    /// <summary>The maps that are open, in the order in which they were opened.</summary>
    [Reach(0, FurnitureWorld)]
    public List<int> lstPlayedMapIndex = [];
    [Reach(-1, FurnitureWorld)]
    public int curMapIndex = -1;
    [Reach(0, 2)]
    public int lastPlayNormalMapIndex;
    public MapBuildingData mapBuildingData = new();
    public MapEmployeeData mapEmpData = new();
    public MapUpgradeData mapUpgradeData = new();
    public MapVehicleData mapVehicleData = new();
    public MapWarehouseData mapWarehouseData = new();
    public MapCoinData mapCoinData = new();
    public MapStarData mapStarData = new();
    public CommonMgrData commonMgrData = new();
    /// <summary>The next agreement to sign.</summary>
    public int curAgreementIndex = 1;

    int m_TargetMapIndex = -1;

    public void LoadSubData()
    {
        if (curMapIndex < 0)
        {
            curMapIndex = lastPlayNormalMapIndex = mapIndex;
            for (var map = 0; map <= mapIndex; map++)
                AddPlayLevel(map);
        }
        // A journey that was broken off could once leave another one behind.
        if (curMapIndex != FurnitureWorld)
            lastPlayNormalMapIndex = curMapIndex;
        curAgreementIndex = Math.Max(1, curAgreementIndex);
        if (lstPlayedMapIndex.Count == 0)
            AddPlayLevel(curMapIndex);
        foreach (var records in (DataDirtyHandler[])[commonMgrData, mapBuildingData,
            mapEmpData, mapUpgradeData, mapVehicleData, mapWarehouseData, mapCoinData, mapStarData])
            Join(records);
        mapCoinData.OnDataLoadFinish();
        mapStarData.OnDataLoadFinish();
        SetDataDirty();
    }

    public BuildingData GetCurMapBuildingData() => GetMapBuildingData(curMapIndex);
    public EmployeeData GetCurMapEmpData() => mapEmpData.GetMapEmpData(curMapIndex);
    public UpgradeData GetCurMapUpgradeData() => GetMapUpgradeData(curMapIndex);
    public VehicleHouseData GetCurMapVehicleData() => mapVehicleData.GetMapVehicleData(curMapIndex);
    public WarehouseData GetCurMapWarehouseData() => mapWarehouseData.GetMapWarehouseData(curMapIndex);

    public BuildingData GetMapBuildingData(int mapId) => mapBuildingData.GetMapBuildingData(mapId);
    public UpgradeData GetMapUpgradeData(int mapId) => mapUpgradeData.GetMapUpgradeData(mapId);
    public UpgradeData GetLastNormalMapUpgradeData() => GetMapUpgradeData(lastPlayNormalMapIndex);
    public int GetMapStarLevel(int mapId) => mapStarData.GetMapStarData(mapId).starLevel;

    public bool IsMapUnlocked(int mapId) => lstPlayedMapIndex.Contains(mapId);

    /// <summary>Opens a map.</summary>
    public void AddPlayLevel(int mapId)
    {
        if (IsMapUnlocked(mapId))
            return;
        lstPlayedMapIndex.Add(mapId);
        SetDataDirty();
    }

    public bool IsAgreementUnlocked(int id) => curAgreementIndex >= id;

    /// <summary>The world that the agreement opens, unless the stars have done so before.</summary>
    public int? GetMapOpenedBy(int agreement)
    {
        foreach (var (opener, map) in mapsOfAgreements)
            if (opener == agreement)
                return map;
        return null;
    }

    /// <summary>The agreement that is in force.</summary>
    public int GetAgreementLevel() => curAgreementIndex < 2 ? 1 : Math.Min(curAgreementIndex - 1, TDFurnitureSupplyTable.count);

    /// <summary>Signs all agreements up to this one.</summary>
    public void UnlockAgreement(int id)
    {
        if (id < curAgreementIndex || id > TDFurnitureSupplyTable.count)
            return;
        curAgreementIndex = id + 1;
        foreach (var (agreement, map) in mapsOfAgreements)
            if (agreement <= id)
                AddPlayLevel(map);
        SetDataDirty();
        EventSystem.S.Send(EventID.OnUnlockAgreement, id);
    }

    public int GetLastNormalMapIndex() => lastPlayNormalMapIndex;

    /// <summary>Below 0: the one that is being played.</summary>
    public void SetLastPlayNormalMapIndex(int mapId)
    {
        lastPlayNormalMapIndex = mapId < 0 ? curMapIndex : mapId;
        SetDataDirty();
    }

    public void ResetToNormalMap()
    {
        curMapIndex = Math.Max(0, lastPlayNormalMapIndex);
        SetDataDirty();
    }

    public void SetTargetMapIndex(int mapId) => m_TargetMapIndex = mapId;

    /// <summary>The target is the map that is being played from now on.</summary>
    public void SetCurPlayingMap()
    {
        if (m_TargetMapIndex == curMapIndex || m_TargetMapIndex < 0)
            return;
        curMapIndex = m_TargetMapIndex;
        AddPlayLevel(curMapIndex);
        PlayerProperties.Report("p_current_mapid", curMapIndex);
        PlayerProperties.Report(PlayerProperties.Level, GetMapStarLevel(curMapIndex));
        SetDataDirty();
    }

    public bool NextLevel()
    {
        if (mapIndex >= 2)
            return false;
        mapIndex++;
        SetDataDirty();
        return true;
    }
}
