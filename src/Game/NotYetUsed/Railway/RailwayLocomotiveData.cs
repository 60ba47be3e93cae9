/*
 * Keeps the wagon records of a train, found by id through an index over the public list, and the
 * manager settled in each.
 */
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Who sits where on a train. No save root holds it.</summary>
public sealed class RailwayLocomotiveData : DataDirtyHandler
{
    public List<RailwayWagonInfoRecorder> lstWagonDatas = [];

    readonly RecordIndex<int, RailwayWagonInfoRecorder> m_WagonDatas;

    /// <summary>
    /// Passing the list as a function lets the index ask for the current one.
    /// </summary>
    public RailwayLocomotiveData() => m_WagonDatas = new(this, () => lstWagonDatas, wagon => wagon.id);

    public RailwayWagonInfoRecorder? GetWagonData(int id) => m_WagonDatas.Find(id);
}

public sealed class RailwayWagonInfoRecorder : DataDirtyHandler
{
    public int id;
    public int settleMgrId;

    public void SettleMgr(int managerId)
    {
        // Assigning the field from outside would skip the dirty mark below.
        settleMgrId = managerId;
        SetDataDirty();
    }
}
