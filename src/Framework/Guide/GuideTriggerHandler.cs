using System.Collections.Generic;

namespace Tolvane;

/// <summary>Waits until all its triggers are ready, and hears when they no longer are.</summary>
public abstract class GuideTriggerHandler
{
    List<ITrigger>? m_Trigger;
    bool m_IsTracking;

    /// <summary>There is no need to wait: it is over already.</summary>
    protected virtual bool CheckNeedJump() => false;
    protected virtual void OnAllTriggerEvent(bool ready) { }
    protected virtual List<ITrigger>? GetTriggerArray() => null;

    /// <summary>False if there is nothing to wait for.</summary>
    public bool StartTrack()
    {
        if (!m_IsTracking)
        {
            if (CheckNeedJump())
                return false;
            m_Trigger ??= GetTriggerArray();
            if (m_Trigger == null)
                return false;
            foreach (var trigger in m_Trigger)
                trigger.Start(OnTrigger);
            // What they have told so far is read now, all at once.
            m_IsTracking = true;
        }
        CheckAllTriggerState();
        return true;
    }

    public void StopTrack()
    {
        if (!m_IsTracking)
            return;
        m_IsTracking = false;
        foreach (var trigger in m_Trigger!)
            trigger.Stop();
    }

    void OnTrigger(bool result, ITrigger trigger) => CheckAllTriggerState();

    internal void CheckAllTriggerState()
    {
        if (m_IsTracking && m_Trigger!.Count > 0)
            OnAllTriggerEvent(m_Trigger.TrueForAll(static trigger => trigger.isReady));
    }

    protected static List<ITrigger>? LoadTrigger(string? context, string? common) => GuideCell.ReadTriggers(context, common);
}
