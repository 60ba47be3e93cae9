/*
 * Keeps one map's records of building locks, soil and earnings in plain lists, each with an index
 * that finds a record by its building or plot number. Lookups go through the indexes, and the
 * methods that add return the record that exists already, so a number gets no second one through
 * them. MapBuildingData holds one such set for each map.
 */
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What has been paid for a map's buildings, and what they have earned.</summary>
public sealed class BuildingData : MapRecord
{
    public List<BuildingLockInfoRecorder> lstBuildingLockData = [];
    public List<SoilData> lstBuildingSoilData = [];
    public List<BuildingMoneyItem> lstMoneyItems = [];

    readonly RecordIndex<int, BuildingLockInfoRecorder> m_BuildingLockData;
    readonly RecordIndex<int, SoilData> m_BuildingSoilData;
    readonly RecordIndex<int, BuildingMoneyItem> m_MoneyItems;

    public BuildingData()
    {
        // The lambdas read the list field when they are called, so an index can reach a list that
        // has been put in place of the first.
        m_BuildingLockData = new(this, () => lstBuildingLockData, building => building.index);
        m_BuildingSoilData = new(this, () => lstBuildingSoilData, plot => plot.index);
        m_MoneyItems = new(this, () => lstMoneyItems, pile => pile.buildingId);
    }

    /// <summary>
    /// Null for a building that never got a lock record. ArePreBuildingsUnlocked lets such a
    /// building pass, while isUnlock does not count it as bought if it has a lock.
    /// </summary>
    public BuildingLockInfoRecorder? GetBuildingLockData(int index) => m_BuildingLockData.Find(index);

    /// <summary>A new one begins locked and owes all that is asked for.</summary>
    public BuildingLockInfoRecorder AddBuildingLockData(int index, List<BuildingLockElem>? lockItems) =>
        GetBuildingLockData(index) ?? m_BuildingLockData.Add(
            new() { index = index, needLefts = lockItems is { Count: > 0 } ? [.. lockItems.ConvertAll(item => item.m_Need)] : null });

    /// <summary>Made if it is missing.</summary>
    public SoilData GetBuildingSoilData(int index) => m_BuildingSoilData.Find(index) ?? m_BuildingSoilData.Add(new() { index = index });

    /// <summary>Made if it is missing.</summary>
    public BuildingMoneyItem AddNewMoneyItem(int buildingId) =>
        m_MoneyItems.Find(buildingId) ?? m_MoneyItems.Add(new() { buildingId = buildingId });

    /// <summary>
    /// Puts new lists in place instead of emptying the old ones: a record fetched earlier is not in
    /// them.
    /// </summary>
    public void CleanData() => (lstBuildingLockData, lstBuildingSoilData, lstMoneyItems) = ([], [], []);
}

public sealed class MapBuildingData : MapRecords<BuildingData>
{
    public List<BuildingData> lstMapBuildsData = [];

    protected override List<BuildingData> Stored => lstMapBuildsData;

    public Dictionary<int, BuildingData> GetMapBuildingDataDict() => ByMap;
    public BuildingData GetMapBuildingData(int mapId) => Of(mapId);
}
