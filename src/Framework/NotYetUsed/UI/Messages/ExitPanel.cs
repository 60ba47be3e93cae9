/*
 * Quits the application on OK and closes itself on cancel. Opening sends the event for hiding the
 * banner and closing sends the one for showing it, so the two must stay paired.
 */
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Asks before the game is left.</summary>
public class ExitPanel : DialogPanel
{
    [Authored] public Button m_OkButton = null!, m_CancelButton = null!;

    protected internal override void OnUIInit()
    {
        base.OnUIInit();
        m_OkButton.Clicked.Add(App.Quit);
        m_CancelButton.Clicked.Add(CloseSelfPanel);
    }

    protected internal override void OnOpen()
    {
        base.OnOpen();
        SendEvent(EngineEventID.OnNeedHideBanner);
    }

    protected internal override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        OpenDependPanel(EngineUI.MaskPanel, -1);
    }

    protected internal override void OnClose()
    {
        base.OnClose();
        SendEvent(EngineEventID.OnNeedShowBanner);
    }

    /// <summary>
    /// Takes the same way out as the cancel button, so the key closes the question without
    /// quitting.
    /// </summary>
    protected internal override int OnBackKeyDown()
    {
        CloseSelfPanel();
        return BackKeyCodeResult.PROCESS_AND_BLOCK;
    }
}
