/*
 * Keeps the employee records of each map; the base class reaches the saved list through stored and
 * answers lookups by map.
 */
using System.Collections.Generic;

namespace Quillmar.Game;

public sealed class MapEmployeeData : MapRecords<EmployeeData>
{
    public List<EmployeeData> lstEmpsData = [];

    protected override List<EmployeeData> stored => lstEmpsData;

    public Dictionary<int, EmployeeData> GetMapEmpDataDict() => byMap;
    public EmployeeData GetMapEmpData(int mapId) => Of(mapId);
}
