/*
 * A dialog that both buttons and the back key close through HideSelfWithAnim. Opening it also
 * opens the mask panel through OpenDependPanel, and the back key handler reports the key as
 * processed and blocked.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Explains agreements.</summary>
public class AgreementTipPanel : DialogPanel
{
    [Authored] public Button m_BtnHide = null!, m_BtnClose = null!;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnHide.Clicked.Add(HideSelfWithAnim);
        m_BtnClose.Clicked.Add(HideSelfWithAnim);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        OpenDependPanel(EngineUI.MaskPanel, -1);
    }

    protected override int OnBackKeyDown()
    {
        HideSelfWithAnim();
        return BackKeyCodeResult.PROCESS_AND_BLOCK;
    }
}
