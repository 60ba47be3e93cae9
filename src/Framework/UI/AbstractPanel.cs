/*
 * Adds an opening with arguments beside the page's own, and closes through UIMgr.
 */
namespace Tolvane;

public abstract class AbstractPanel : AbstractPage
{
    protected virtual void OnPanelOpen(params object[] args) { }

    protected virtual void CloseSelfPanel() => UIMgr.S.ClosePanel(this);

    internal void Open(object[] args) => OnPanelOpen(args);
}
