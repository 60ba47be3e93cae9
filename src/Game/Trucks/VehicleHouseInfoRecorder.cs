/*
 * Holds what is kept about one dock: its remaining time, its lane and a stack of counts with a
 * fixed limit. Changes to the time or the stack mark the record dirty.
 */
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A truck dock.</summary>
public sealed class VehicleHouseInfoRecorder : DataDirtyHandler
{
    public int buildId;
    public double timeLeft;
    /// <summary>The last one is taken next.</summary>
    public List<int> storeItemCounts = [];

    Segment? m_Seg;

    /// <summary>
    /// VehicleMgr.RequestVehicle sets the lane anew each time; this doesn't mark the record dirty.
    /// </summary>
    public void RegisterSegment(Segment segment) => m_Seg = segment;
    public Segment? GetHouseSegment() => m_Seg;

    public void UpdateTimeleft(double time)
    {
        timeLeft = time;
        SetDataDirty();
    }

    public bool IsStoreAvailable() => storeItemCounts.Count < Define.VEHICLE_HOUSE_STORE_COUNT;

    public void AddStoreCount(int count)
    {
        // A count beyond the limit is dropped silently.
        if (!IsStoreAvailable())
            return;
        storeItemCounts.Add(count);
        SetDataDirty();
    }

    /// <summary>0 if there is nothing.</summary>
    public int TakeoutStoreItem()
    {
        // [3, 5] gives 5 and leaves [3]; an empty list doesn't match.
        if (storeItemCounts is not [.., var count])
            return 0;
        storeItemCounts.RemoveAt(storeItemCounts.Count - 1);
        SetDataDirty();
        return count;
    }
}
