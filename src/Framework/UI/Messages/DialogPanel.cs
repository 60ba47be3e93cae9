using Quillmar.Engine;

namespace Tolvane;

/// <summary>A dialog that goes in style when it is closed. Until it is gone it takes no clicks.</summary>
public abstract class DialogPanel : AbstractAnimPanel
{
    public override void CloseSelfPanel()
    {
        if (Object.Get<Entrance>() is { IsVisible: true })
            HideSelfWithAnim();
        else
            base.CloseSelfPanel();
    }

    protected override void OnPanelHideComplete()
    {
        base.OnPanelHideComplete();
        base.CloseSelfPanel();
    }
}
