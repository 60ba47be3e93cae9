/*
 * Hands MapRecords the list that holds the staff records, and passes on its lookups by map id.
 */
using System.Collections.Generic;

namespace Quillmar.Game;

public sealed class MapEmployeeData : MapRecords<EmployeeData>
{
    public List<EmployeeData> lstEmpsData = [];

    protected override List<EmployeeData> Stored => lstEmpsData;

    public Dictionary<int, EmployeeData> GetMapEmpDataDict() => ByMap;
    public EmployeeData GetMapEmpData(int mapId) => Of(mapId);
}
