using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Closes a panel and ends the step. Argument: the panel, see <see cref="UIID"/>.</summary>
public sealed class ClosePanelCommand : AbstractGuideCommand
{
    UIID m_ListenUIID;

    public override void SetParam(object?[] param) => m_ListenUIID = param.Enum<UIID>(0);

    protected override void OnStart()
    {
        UIMgr.S.ClosePanelAsUIID(m_ListenUIID);
        if (m_ListenUIID == UIID.ShopPanel)
            EventSystem.S.Send(EventID.OnJump2Menu, BottomMenuType.Stage);
        FinishStep();
    }

    protected override void OnFinish(bool forceClean) => Joystick.Enable(JoystickMgr.Movement);
}
