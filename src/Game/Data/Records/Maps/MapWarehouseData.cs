/*
 * Keeps the warehouse records of each map; the base class reaches the saved list through stored
 * and answers lookups by map number.
 */
using System.Collections.Generic;

namespace Quillmar.Game;

public sealed class MapWarehouseData : MapRecords<WarehouseData>
{
    public List<WarehouseData> lstMapWarehouseData = [];

    protected override List<WarehouseData> stored => lstMapWarehouseData;

    public Dictionary<int, WarehouseData> GetMapWarehouseDataDict() => byMap;
    public WarehouseData GetMapWarehouseData(int mapId) => Of(mapId);
}
