using Tolvane;

namespace Quillmar.Game;

/// <summary>The workers of a building.</summary>
public sealed class BuildingEmpData : DataDirtyHandler
{
    /// <summary>The upgrade that hires them.</summary>
    public int index;
    public int buildingId;
    [Reach(0, EmployeeMgr.MostWorkers)]
    public int empCount;

    /// <summary>Hired, and still on their way.</summary>
    internal int coming;

    public void HireEmp()
    {
        empCount++;
        SetDataDirty();
    }
}
