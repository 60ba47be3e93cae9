/*
 * Keeps the vehicle house records of each map; the base class reaches the saved list through
 * stored and answers lookups by map number.
 */
using System.Collections.Generic;

namespace Quillmar.Game;

public sealed class MapVehicleData : MapRecords<VehicleHouseData>
{
    public List<VehicleHouseData> lstMapVehiclesData = [];

    protected override List<VehicleHouseData> stored => lstMapVehiclesData;

    public Dictionary<int, VehicleHouseData> GetMapVehicleDataDict() => byMap;
    public VehicleHouseData GetMapVehicleData(int mapId) => Of(mapId);
}
