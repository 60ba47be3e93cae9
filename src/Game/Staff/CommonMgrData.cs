using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The managers that the player has. They work on all maps.</summary>
public sealed class CommonMgrData : DataDirtyHandler
{
    public List<ManagerInfoRecorder> lstMgrData = [];

    readonly RecordIndex<int, ManagerInfoRecorder> m_MgrData;

    public CommonMgrData() => m_MgrData = new(this, () => lstMgrData, manager => manager.index);

    public Dictionary<int, ManagerInfoRecorder> GetMgrDataDict() => m_MgrData.Map;
    public ManagerInfoRecorder? GetMgrData(int index) => m_MgrData.Find(index);

    /// <summary>The first ticket hires the manager.</summary>
    public ManagerInfoRecorder AddMgrTickets(int index, int tickets)
    {
        if (GetMgrData(index) is { } manager)
            manager.AddTickets(tickets);
        else
            m_MgrData.Add(manager = new() { index = index }).Unlock(tickets);
        return manager;
    }
}
