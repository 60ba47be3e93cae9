using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Shows how to walk, until the player does. Argument: for how many seconds he looks on first.</summary>
public sealed class ShowJoystickGuideCommand : AbstractGuideCommand
{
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
            Joystick.Disable(JoystickMgr.Movement);
        count = 0;
        AppLoopMgr.S.onUpdate += Update;
    }

    void Update()
    {
        count += Clock.Delta;
        if (count <= m_DelayTime)
            return;
        Joystick.Enable(JoystickMgr.Movement);
        // Who walks by the keys has understood it as well.
        if (Input.PointerWentDown() || Joystick.Find(JoystickMgr.Movement) is { IsHeld: true })
            FinishStep();
    }

    protected override void OnFinish(bool forceClean)
    {
        UIMgr.S.ClosePanelAsUIID(UIID.GuideJoystickPanel);
        Joystick.Enable(JoystickMgr.Movement);
        AppLoopMgr.S.onUpdate -= Update;
    }
}
