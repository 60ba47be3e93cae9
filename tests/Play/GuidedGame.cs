using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

/// <summary>A player who does what the guides show him, and nothing else.</summary>
public abstract class GuidedGame : PlayedGame
{
    /// <summary>The next thing that he is shown.</summary>
    protected void Follow()
    {
        if (GuideTalkPanel.S is { m_BtnOK.Object.IsActive: true })
            Tap(UIID.GuideTalkPanel, "m_BtnOK");
        else if (GameCamMgr.S.m_IsCamMove)
            Play(0.5);
        else if (UIMgr.S.FindPanel(UIID.GuideJoystickPanel) is { hasOpen: true })
            Push();
        else if (UIMgr.S.FindPanel(EngineUI.GuideHandPanel) is GuideHandPanel { hasOpen: true } hand)
            Touch(hand.GetHandPos());
        else if (FarmGuideMgr.S.goArrowGuidePos is { Object.IsActive: true } arrow)
            Go(arrow.Transform.Position with { Y = 0 });
        else
            Earn();
    }

    /// <summary>Nobody tells him where to go: what comes next costs more than he has.</summary>
    protected virtual void Earn()
    {
        PackMgr.S.AddPlayerItem(100, ItemTypeEnum.Coin);
        Play(0.5);
    }

    static void Push()
    {
        Hold(new(-0.5f, 0));
        Play(0.6);
        Release();
    }

    static void Touch(Vector3 control)
    {
        var place = Interface.ToScreen(control);
        Input.ReportPointer(place, 0, true);
        Frames(2);
        Input.ReportPointer(place, 0, false);
        Play(0.5);
    }

    static void Go(Vector3 place)
    {
        if (Vector3.Distance(Player.Transform.Position, place) > 1)
            WalkTo(place, 0.7f);
        Play(0.5);
    }
}
