/*
 * A dialog that both buttons and the back key close through CloseSelfPanel. Opening it also opens
 * the mask panel through OpenDependPanel, and the back key handler reports the key as processed
 * and blocked.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The player has signed in. There is nothing more to ask.</summary>
public class UserPanel : DialogPanel
{
    [Authored] public Button m_BtnOK = null!, m_BtnClose = null!;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnOK.Clicked.Add(CloseSelfPanel);
        m_BtnClose.Clicked.Add(CloseSelfPanel);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        OpenDependPanel(EngineUI.MaskPanel, -1);
    }

    protected override int OnBackKeyDown()
    {
        CloseSelfPanel();
        return BackKeyCodeResult.PROCESS_AND_BLOCK;
    }
}
