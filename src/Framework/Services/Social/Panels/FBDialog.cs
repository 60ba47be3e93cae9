namespace Tolvane;

/// <summary>A dialog of the social network, over the veil that all dialogs share. The back key closes it.</summary>
public abstract class FBDialog : DialogPanel
{
    protected internal override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        OpenDependPanel(EngineUI.MaskPanel, -1);
    }

    protected internal override int OnBackKeyDown()
    {
        CloseSelfPanel();
        return BackKeyCodeResult.PROCESS_AND_BLOCK;
    }
}
