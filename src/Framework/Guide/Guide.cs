/*
 * Waits until its triggers are ready, then either skips itself or builds the steps that are still
 * to be done. From there OnStepFinish drives it: each finished step moves m_LastFinishStepID
 * forward, and TrackNextStep ends the steps that this covers and starts those whose turn it is.
 * After the last step, End clears the state and tells GuideMgr, which saves the result and frees
 * the successors.
 */
using System.Collections.Generic;

namespace Tolvane;

/// <summary>A guide that waits for its moment or runs. Its steps end in the order of their ids.</summary>
public sealed class Guide(int guideID) : GuideTriggerHandler
{
    List<GuideStep>? m_GuideSteps;
    bool m_IsActive;
    int m_LastFinishStepID;

    public int guideID { get; } = guideID;

    /// <summary>
    /// A guide without a row is skipped. An empty list of jump triggers must not count, as
    /// TrueForAll would be true for it.
    /// </summary>
    protected override bool CheckNeedJump() =>
        TDGuideTable.GetData(guideID) is not { } row || LoadTrigger(row.jumpTrigger, row.commonParam) is { Count: > 0 } triggers
            && triggers.TrueForAll(static trigger => trigger.isReady);

    protected override List<ITrigger>? GetTriggerArray() =>
        TDGuideTable.GetData(guideID) is { } row ? LoadTrigger(row.trigger, row.commonParam) : null;

    protected override void OnAllTriggerEvent(bool ready)
    {
        if (!ready || m_IsActive)
            return;
        if (CheckNeedJump())
        {
            ClearSelf(false);
            GuideMgr.S.FinishGuide(this);
        }
        else
            ActiveSelf();
    }

    public bool ActiveSelf()
    {
        if (m_IsActive)
            return true;
        m_IsActive = true;
        // With nothing saved, this is one less than the first step's id: if the steps begin at 10,
        // it is 9 and all of them are added.
        m_LastFinishStepID = GuideMgr.S.GetGuideLastStep(guideID);
        m_GuideSteps = [];
        foreach (var row in TDGuideStepTable.GetDataAsGuideID(guideID))
            if (!IsStepFinish(row.id))
                AddStep(new(row.id));
        Log.i("#Guide Start:" + guideID);
        EventSystem.S.Send(EngineEventID.OnGuideIdChange, guideID);
        // The game may have ended right after the last step.
        if (m_GuideSteps.Count == 0)
            End();
        else
            TrackNextStep();
        return true;
    }

    void AddStep(GuideStep step)
    {
        step.guide = this;
        m_GuideSteps!.Add(step);
    }

    /// <summary>
    /// Finishing step 12 also finishes 10 and 11, even if they never ran.
    /// </summary>
    public bool IsStepFinish(int stepID) => m_LastFinishStepID >= stepID;

    /// <summary>All steps whose turn it is wait at the same time. Any of them may end at once, and the guide with it.</summary>
    void TrackNextStep()
    {
        // The field is read anew on each pass: a step that ends the guide sets it to null, the
        // comparison becomes false and the loop stops.
        for (var i = 0; i < m_GuideSteps?.Count; i++)
        {
            var step = m_GuideSteps[i];
            if (IsStepFinish(step.stepID))
                step.Finish();
            else if (step.isNext)
                step.StartTrack();
        }
    }

    public void OnStepFinish(GuideStep step, bool forceFinishAllSteps)
    {
        if (!IsStepFinish(step.stepID))
        {
            m_LastFinishStepID = step.stepID;
            GuideMgr.S.FinishStep(step);
        }
        if (forceFinishAllSteps || TDGuideStepTable.GetGuideLastStep(guideID) is not { } last || IsStepFinish(last.id))
            End();
        else
            TrackNextStep();
        // Sent last, so listeners hear of the guide's finish before that of its final step.
        EventSystem.S.Send(EngineEventID.OnGuideStepFinish, step.stepID);
    }

    void End()
    {
        ClearSelf(false);
        GuideMgr.S.FinishGuide(this);
        Log.i("#Guide Finish:" + guideID);
        EventSystem.S.Send(EngineEventID.OnGuideFinish, guideID);
    }

    /// <param name="sendEvt">Tells of every step.</param>
    public void ClearSelf(bool sendEvt)
    {
        StopTrack();
        m_IsActive = false;
        var steps = m_GuideSteps ?? [];
        // Emptied before the steps finish, so that a call to TrackNextStep or CheckSteps from
        // there finds nothing to walk through.
        m_GuideSteps = null;
        foreach (var step in steps)
        {
            step.Finish();
            if (sendEvt)
                EventSystem.S.Send(EngineEventID.OnGuideStepFinish, step.stepID);
        }
        GuidePanels.CloseLeft(this);
    }

    /// <summary>The world has changed, or <see cref="GuideMgr.isPaused"/>.</summary>
    internal void CheckSteps()
    {
        foreach (var step in m_GuideSteps?.ToArray() ?? [])
            step.CheckAllTriggerState();
    }
}
