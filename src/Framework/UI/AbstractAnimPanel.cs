/*
 * HideSelfWithAnim calls the overridable hook at once and itself closes nothing.
 */
namespace Tolvane;

public abstract class AbstractAnimPanel : AbstractPanel
{
    protected virtual void OnPanelHideComplete() { }

    public void HideSelfWithAnim() => OnPanelHideComplete();
}
