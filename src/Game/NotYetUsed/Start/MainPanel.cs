using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Three ways to sign in. Their buttons only click: whoever signs the player in tells it on the event bus.</summary>
public class MainPanel : AbstractPanel
{
    [Authored] public Button m_BtnLoginGuest = null!, m_BtnLoginGP = null!, m_BtnLoginFB = null!;
    [Authored] public Label m_TxtLogArea = null!;

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(SDKEventID.OnFirebaseAuthComplete, static (_, _) => UIMgr.S.OpenPanel(UIID.UserPanel));
        RegisterEvent(SDKEventID.OnFirebaseAuthError, OnAuthError);
        RegisterEvent(SDKEventID.OnFirebaseAuthCanceled, (_, _) => m_TxtLogArea.Text = "Canceled");
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        m_TxtLogArea.Text = "";
        FloatMessage.S.ShowMsg("hello");
    }

    void OnAuthError(int key, params object[] args)
    {
        if (args.Length > 0)
            m_TxtLogArea.Text = args.Text(0);
    }
}
