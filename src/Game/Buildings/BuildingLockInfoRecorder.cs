using System;
using Tolvane;

namespace Quillmar.Game;

public sealed class BuildingLockInfoRecorder : DataDirtyHandler
{
    /// <summary>The building's id.</summary>
    public int index;
    /// <summary>What is still to be paid of each thing that the building costs; none if it costs nothing.</summary>
    public long[]? needLefts;
    public int unlocked;

    public void UpdateNeed(int place, long value)
    {
        if (needLefts == null || place >= needLefts.Length)
            return;
        needLefts[place] = Math.Max(0, value);
        SetDataDirty();
    }

    public void UpdateLockState(int state)
    {
        unlocked = state;
        SetDataDirty();
    }
}
