using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Leads the player to a place of <see cref="FarmGuideConfig"/> until he has done something there. Arguments: what he has
/// to do (<see cref="FarmGuideTriggerType"/>),
/// the place, and what exactly: a piece of land, a kind of goods and a count, or the enumeration and the name of an event.
/// </summary>
public sealed class FarmGuideCommand : AbstractGuideCommand
{
    const int FirstGuide = 1;
    /// <summary>Its arrows stay for the next step.</summary>
    const int FirstStep = 10001;

    readonly FarmGuideGoal goal = new();
    int m_FarmGuideId, m_EventID = (int)EventID.OnCheckFarmGuideStepFinish;

    public override void SetParam(object?[] param)
    {
        goal.Type = param.Enum<FarmGuideTriggerType>(0);
        m_FarmGuideId = param.Int(1);
        if (goal.Type == FarmGuideTriggerType.Event && param.Length > 3)
            m_EventID = GuideEnum.Read(param[2], param[3]);
        else if (goal.Type != FarmGuideTriggerType.Event)
            goal.Read(param, 2);
    }

    protected override void OnStart()
    {
        EventSystem.S.Register(m_EventID, OnGuideStepFinish);
        if (guideStep!.stepID < GuideMgr.S.GetGuideLastStep(FirstGuide))
            FinishStep();
        else
            FarmGuideMgr.S.StartScenenGuide(m_FarmGuideId, guideStep.stepID);
    }

    void OnGuideStepFinish(int key, params object[] param)
    {
        if (goal.Type == FarmGuideTriggerType.Event || goal.IsMeant(param) && goal.IsReached(param))
            FinishStep();
    }

    protected override void OnFinish(bool forceClean)
    {
        if (guideStep!.stepID != FirstStep || forceClean)
            FarmGuideMgr.S.HideArrows(guideStep.stepID);
        FarmGuideMgr.S.StopSceneGuide(guideStep.stepID);
        EventSystem.S.UnRegister(m_EventID, OnGuideStepFinish);
    }
}
