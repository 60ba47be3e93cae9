/*
 * Keeps the records of truck docks in two levels: MapVehicleData finds the data of a map by its
 * id, and VehicleHouseData finds in it the record of a dock by its building id.
 */
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The truck docks of a map.</summary>
public sealed class VehicleHouseData : MapRecord
{
    public List<VehicleHouseInfoRecorder> lstData = [];

    readonly RecordIndex<int, VehicleHouseInfoRecorder> m_Datas;

    /// <summary>
    /// The index gets a function and not the list itself, since CleanData puts a new list into the
    /// field.
    /// </summary>
    public VehicleHouseData() => m_Datas = new(this, () => lstData, dock => dock.buildId);

    public Dictionary<int, VehicleHouseInfoRecorder> GetDataDict() => m_Datas.Map;
    public VehicleHouseInfoRecorder? GetData(int buildId) => m_Datas.Find(buildId);

    /// <summary>Only for a building that has none yet.</summary>
    public void AddData(int buildId, Segment segment, float time) =>
        m_Datas.Add(new() { buildId = buildId, timeLeft = time }).RegisterSegment(segment);

    public void CleanData() => lstData = [];
}

public sealed class MapVehicleData : MapRecords<VehicleHouseData>
{
    public List<VehicleHouseData> lstMapVehiclesData = [];

    protected override List<VehicleHouseData> Stored => lstMapVehiclesData;

    public Dictionary<int, VehicleHouseData> GetMapVehicleDataDict() => ByMap;
    public VehicleHouseData GetMapVehicleData(int mapId) => Of(mapId);
}
