using System;
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>How far the railway's stage is cleared.</summary>
public sealed class RailwayStageData : DataDirtyHandler
{
    public string lastStageName = "";
    /// <summary>The piece at which the track is growing; empty if it is not.</summary>
    public string lastExpandNodeId = "";
    public List<RailwayItemInfoRecorder> lstItems = [];

    readonly RecordIndex<int, RailwayItemInfoRecorder> m_Items;

    public RailwayStageData() => m_Items = new(this, () => lstItems, item => item.id);

    /// <summary>Made, whole, if it is missing.</summary>
    public RailwayItemInfoRecorder GetItemInfo(int id, double defaultHp)
    {
        var item = m_Items.Find(id) ?? m_Items.Add(new() { id = id, leftHp = defaultHp });
        // Else it might never be cleared away.
        item.leftHp = Math.Min(item.leftHp, defaultHp);
        return item;
    }

    /// <summary>Another stage has other items.</summary>
    public void CheckStageName(string name)
    {
        if (lastStageName == name)
            return;
        if (lastStageName != "")
            lstItems = [];
        lastStageName = name;
        SetDataDirty();
    }

    public void SetLastExpandNodeId(string id)
    {
        lastExpandNodeId = id;
        SetDataDirty();
    }
}
