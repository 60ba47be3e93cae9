/*
 * Keeps the building staff of a map, found by upgrade through an index, and in a second class the
 * staff records of the maps, found by map id through its base class.
 */
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The staff of a map.</summary>
public sealed class EmployeeData : MapRecord
{
    public List<BuildingEmpData> lstBuidlingEmp = [];
    /// <summary>The managers of saves in which each map had its own.</summary>
    public List<ManagerInfoRecorder> lstMgrData = [];
    public int hasResearcher;

    readonly RecordIndex<int, BuildingEmpData> m_BuildingEmp;

    /// <summary>
    /// The index gets a function and not the list itself, so it can still reach the current list
    /// after CleanData has put a new one in the field.
    /// </summary>
    public EmployeeData() => m_BuildingEmp = new(this, () => lstBuidlingEmp, staff => staff.index);

    /// <summary>By the upgrade that hires them.</summary>
    public BuildingEmpData? GetBuildingEmpDataById(int upgradeId) => m_BuildingEmp.Find(upgradeId);

    /// <summary>
    /// A second call for the same upgrade returns the existing record, whose building id stays as
    /// it was.
    /// </summary>
    public BuildingEmpData AddBuildingNewEmp(int buildingId, int upgradeId) =>
        GetBuildingEmpDataById(upgradeId) ?? m_BuildingEmp.Add(new() { index = upgradeId, buildingId = buildingId });

    public void SetResearchActive()
    {
        if (hasResearcher != 0)
            return;
        hasResearcher = 1;
        SetDataDirty();
    }

    public void CleanData() => lstBuidlingEmp = [];
}

public sealed class MapEmployeeData : MapRecords<EmployeeData>
{
    public List<EmployeeData> lstEmpsData = [];

    protected override List<EmployeeData> Stored => lstEmpsData;

    public Dictionary<int, EmployeeData> GetMapEmpDataDict() => ByMap;
    public EmployeeData GetMapEmpData(int mapId) => Of(mapId);
}
