/*
 * Holds the warehouse records of the maps in a list that the base class reads through Stored, for
 * lookups by map id.
 */
using System.Collections.Generic;

namespace Quillmar.Game;

public sealed class MapWarehouseData : MapRecords<WarehouseData>
{
    public List<WarehouseData> lstMapWarehouseData = [];

    protected override List<WarehouseData> Stored => lstMapWarehouseData;

    public Dictionary<int, WarehouseData> GetMapWarehouseDataDict() => ByMap;
    public WarehouseData GetMapWarehouseData(int mapId) => Of(mapId);
}
