using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The arrows that lead to the next goal: for a while once the player can pay for it, and whenever he asks. Guides go first.
/// </summary>
sealed class GoalWay
{
    /// <summary>In place of a guide's step.</summary>
    const int Step = -1;

    /// <summary>Who has other plans is left alone after a while.</summary>
    const float Patience = 60, AskedSeconds = 20;
    const float VisitSeconds = 2;

    BuildingCtrller? goal;
    bool isPayable;
    double end;

    static bool IsHandShown => UIMgr.S.FindPanel(EngineUI.GuideHandPanel) is { hasOpen: true };

    /// <param name="next">None while a guide speaks: it may want something else.</param>
    public void Look(BuildingCtrller? next)
    {
        if (next != null)
            Aim(next);
        if (next == null || next.curState == BuildingStateEnum.Activated || Clock.Now >= end || IsHandShown)
            Hide();
        else if (!FarmGuideMgr.S.isLeading)
            FarmGuideMgr.S.StartGuide(Step, next.PayPlace, needManArrow: true);
    }

    void Aim(BuildingCtrller next)
    {
        if (next != goal)
        {
            Hide();
            (goal, isPayable, end) = (next, false, 0);
        }
        if (next.canBeBought != isPayable)
            (isPayable, end) = (!isPayable, isPayable ? 0 : Clock.Now + Patience);
    }

    /// <summary>The player asks: the camera shows the goal, and the arrows lead there.</summary>
    public void Show(BuildingCtrller next)
    {
        if (GameCamMgr.S.m_IsCamMove || !GameCamMgr.S.Visit(next.PayPlace, 0, VisitSeconds))
            return;
        Aim(next);
        end = Math.Max(end, Clock.Now + AskedSeconds);
        Look(next);
    }

    public void Hide() => FarmGuideMgr.S.HideArrows(Step);
}
