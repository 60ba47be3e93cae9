using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Holds the current task of every chain, and counts down to midnight, when all begin anew.</summary>
public class TaskDailyBaseGroup : SceneComponent
{
    [Authored] public Label m_TxtTime = null!;
    [Authored] public Transform m_TrsRoot = null!;

    int m_Timer = -1;
    DateTime midnight;

    public Transform GetGroupRoot() => m_TrsRoot;

    public void DoInit()
    {
        DoClean();
        midnight = Clock.WallTime.Date.AddDays(1);
        m_Timer = Timer.S.Post2Really(OnTimerTick, 1, -1);
        OnTimerTick(0);
    }

    public void DoClean()
    {
        Timer.S.Cancel(m_Timer);
        m_Timer = -1;
    }

    /// <summary>The new day may be noticed up to a minute late.</summary>
    void OnTimerTick(int count) =>
        m_TxtTime.Text = TDLanguageTable.GetFormat("Task_refreshdes",
            DateFormatHelper.FormatTime(Math.Max(0, (int)Clock.Until(midnight).TotalSeconds), true));
}

/// <summary>Holds the extra tasks of the day.</summary>
public class TaskDailyExtraGroup : SceneComponent
{
    [Authored] public Transform m_TrsRoot = null!;

    public Transform GetGroupRoot() => m_TrsRoot;
}
