/*
 * Holds the building records of the maps as a plain list, which the base class reaches through
 * Stored to look them up by map id.
 */
using System.Collections.Generic;

namespace Quillmar.Game;

public sealed class MapBuildingData : MapRecords<BuildingData>
{
    public List<BuildingData> lstMapBuildsData = [];

    protected override List<BuildingData> Stored => lstMapBuildsData;

    public Dictionary<int, BuildingData> GetMapBuildingDataDict() => ByMap;
    public BuildingData GetMapBuildingData(int mapId) => Of(mapId);
}
