/*
 * Keeps the vehicle house records in one list, which Stored hands to the base class for lookup by
 * map id.
 */
using System.Collections.Generic;

namespace Quillmar.Game;

public sealed class MapVehicleData : MapRecords<VehicleHouseData>
{
    public List<VehicleHouseData> lstMapVehiclesData = [];

    protected override List<VehicleHouseData> Stored => lstMapVehiclesData;

    public Dictionary<int, VehicleHouseData> GetMapVehicleDataDict() => ByMap;
    public VehicleHouseData GetMapVehicleData(int mapId) => Of(mapId);
}
