using Tolvane;

namespace Quillmar.Game;

public sealed class RailWagonInfoRecorder : DataDirtyHandler
{
    /// <summary>Its place behind the locomotive, from 1 on.</summary>
    public int index;
    public int unlocked;
    /// <summary>The manager who sits on it, if above 0.</summary>
    [Reach(-1, int.MaxValue)]
    public int settleId;

    public void DoUnlock()
    {
        if (unlocked != 0)
            return;
        unlocked = 1;
        SetDataDirty();
    }

    public void SetSettleId(int id)
    {
        settleId = id;
        SetDataDirty();
        EventSystem.S.Send(EventID.OnRailwayWagonMgrSettled);
    }
}
