using System.Collections.Generic;

namespace Tolvane;

/// <summary>
/// A step of a guide. It runs while all its triggers are ready: if one no longer is, the step is interrupted and later begins
/// anew. It ends when one of its commands says so, or along with a later step.
/// </summary>
public sealed class GuideStep(int stepID) : GuideTriggerHandler
{
    readonly TDGuideStep? row = TDGuideStepTable.GetData(stepID);
    List<AbstractGuideCommand>? m_Commands;
    bool hasEnded;

    public int stepID { get; } = stepID;
    public Guide? guide { get; internal set; }

    /// <summary>The step that it needs is done.</summary>
    internal bool isNext => row?.requireStepId is null or <= 0 || guide!.IsStepFinish(row.requireStepId);

    bool m_IsActive
    {
        get;
        set
        {
            field = value;
            GuideMgr.S.m_RunningSteps.Remove(stepID);
            if (value)
                GuideMgr.S.m_RunningSteps.Add(stepID);
        }
    }

    protected override List<ITrigger>? GetTriggerArray() => LoadTrigger(row?.trigger, row?.commonParam);

    List<AbstractGuideCommand>? LoadCommands() => GuideCell.ReadCommands(row?.command, row?.commonParam);

    protected override void OnAllTriggerEvent(bool ready)
    {
        if (!ready || GuideMgr.S.isPaused)
            Interrupt();
        else if (isNext)
            ActiveSelf();
    }

    bool ActiveSelf()
    {
        if (m_IsActive)
            return true;
        m_Commands ??= LoadCommands();
        if (m_Commands is not { Count: > 0 })
            return false;
        Log.i("#GuideStep Start:" + stepID);
        DataAnalysisMgr.S.PushGuideEvt(stepID, ZOVA.ThinkingData, false);
        m_IsActive = true;
        foreach (var command in m_Commands)
        {
            command.guideStep = this;
            ERunner.Run(command.Start);
            // It may have ended the step: nobody would stop those that follow.
            if (!m_IsActive)
                break;
        }
        return true;
    }

    void Interrupt()
    {
        if (!m_IsActive)
            return;
        m_IsActive = false;
        foreach (var command in m_Commands!)
            command.Finish(true);
    }

    /// <summary>What it asked for is done, perhaps while it was interrupted.</summary>
    public void OnCommandFinish()
    {
        if (!hasEnded)
            guide?.OnStepFinish(this, false);
    }

    public void Finish()
    {
        if (hasEnded)
            return;
        hasEnded = true;
        StopTrack();
        var wasActive = m_IsActive;
        m_IsActive = false;
        foreach (var command in m_Commands ?? [])
        {
            command.Finish(false);
            command.OnStepEnd();
        }
        if (!wasActive)
            return;
        DataAnalysisMgr.S.PushGuideEvt(stepID, ZOVA.ThinkingData, true);
        Log.i("#GuideStep Finish:" + stepID);
    }
}
