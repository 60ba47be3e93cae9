using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Shows how to walk, until the player does. Argument: for how many seconds he looks on first.</summary>
public sealed class ShowJoystickGuideCommand : AbstractGuideCommand
{
    const string Stick = "Movement";

    float m_DelayTime = 0.5f, count;

    public override void SetParam(object?[] param)
    {
        if (param.Length > 0)
            m_DelayTime = param.Float(0);
    }

    protected override void OnStart()
    {
        UIMgr.S.OpenPanel(UIID.GuideJoystickPanel);
        if (m_DelayTime > 0)
            Joystick.Disable(Stick);
        count = 0;
        AppLoopMgr.S.onUpdate += Update;
    }

    void Update()
    {
        count += Clock.Delta;
        if (count <= m_DelayTime)
            return;
        Joystick.Enable(Stick);
        // Who walks by the keys has understood it as well.
        if (Input.PointerWentDown() || Joystick.Find(Stick) is { IsHeld: true })
            FinishStep();
    }

    protected override void OnFinish(bool forceClean)
    {
        UIMgr.S.ClosePanelAsUIID(UIID.GuideJoystickPanel);
        Joystick.Enable(Stick);
        AppLoopMgr.S.onUpdate -= Update;
    }
}
