/*
 * Holds the stores of one map twice: in a list, and in an index by building and kind that is built
 * from the list at the first lookup. Both refer to stores of the same map, so whatever changes one
 * must also change or drop the other.
 */
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The stores of a map's buildings: one for each kind that a building holds.</summary>
public sealed class WarehouseData : MapRecord
{
    public List<WarehouseItemData> lstWareHouseData = [];

    Dictionary<int, Dictionary<ItemTypeEnum, WarehouseItemData>>? m_DictWarehouseById;

    /// <summary>By building and kind.</summary>
    public Dictionary<int, Dictionary<ItemTypeEnum, WarehouseItemData>> GetHouseDict()
    {
        if (m_DictWarehouseById == null)
        {
            // Set before the loop because Enter calls GetHouseDict again; were the field still
            // null, the two would call each other without end.
            m_DictWarehouseById = [];
            lstWareHouseData.ForEach(Enter);
        }
        return m_DictWarehouseById;
    }

    /// <summary>
    /// If a building has two stores of the same kind, the later one replaces the earlier in the
    /// index.
    /// </summary>
    void Enter(WarehouseItemData store)
    {
        if (!GetHouseDict().TryGetValue(store.buildId, out var stores))
            GetHouseDict().Add(store.buildId, stores = []);
        stores[store.type] = Join(store);
    }

    public Dictionary<ItemTypeEnum, WarehouseItemData>? GetHouseDataById(int buildId) => GetHouseDict().GetValueOrDefault(buildId);
    public WarehouseItemData? GetHouseItemData(int buildId, ItemTypeEnum type) => GetHouseDataById(buildId)?.GetValueOrDefault(type);

    /// <summary>A store that is there already keeps its capacity.</summary>
    public WarehouseItemData AddWareHouseData(int buildId, ItemTypeEnum type, int initCapacity)
    {
        if (GetHouseItemData(buildId, type) is { } known)
            return known;
        var store = new WarehouseItemData { type = type, buildId = buildId, maxNum = initCapacity };
        // The lookup above has already built the index, so the list alone would not make the new
        // store findable.
        Enter(store);
        lstWareHouseData.Add(store);
        SetDataDirty();
        EventSystem.S.Send(EventID.OnWarehouseChange, buildId);
        return store;
    }

    /// <summary>Always asks the map that is being played; see <see cref="WarehouseItemData.IsNumAvailable"/>.</summary>
    public bool IsWarehouseAvailable(int buildId, ItemTypeEnum type, int num) =>
        WorldInfoMgr.data.mapData.GetCurMapWarehouseData().GetHouseItemData(buildId, type)?.IsNumAvailable(num) == true;

    public void CleanData()
    {
        lstWareHouseData = [];
        // Dropped with the list, or lookups would go on finding the old stores; the next one
        // builds a new index.
        m_DictWarehouseById = null;
    }
}

public sealed class MapWarehouseData : MapRecords<WarehouseData>
{
    public List<WarehouseData> lstMapWarehouseData = [];

    protected override List<WarehouseData> Stored => lstMapWarehouseData;

    public Dictionary<int, WarehouseData> GetMapWarehouseDataDict() => ByMap;
    public WarehouseData GetMapWarehouseData(int mapId) => Of(mapId);
}
