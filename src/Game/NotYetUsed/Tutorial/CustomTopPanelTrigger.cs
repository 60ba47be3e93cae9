using Tolvane;

namespace Quillmar.Game;

/// <summary>The player looks at the world: neither the daily gift nor a reward lies above it.</summary>
public sealed class CustomTopPanelTrigger : PanelTrigger
{
    static readonly UIID[] panels = [UIID.SignPanel, UIID.ShopRewardPanel, UIID.GamingPanel];

    public override bool isReady => UIMgr.S.FindTopPanel(panels) == (int)UIID.GamingPanel;

    protected override void Report()
    {
        if (isReady)
            base.Report();
    }
}
