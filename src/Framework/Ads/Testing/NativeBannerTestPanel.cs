/*
 * Tries out several kinds of ads under fixed placement names. Opening the panel shows a banner at
 * once and binds the mixed view, which its button then shows and hides in turn. The other buttons
 * show an ad directly or open a further panel. Closing hides the mixed ad.
 */
using Quillmar.Engine;

namespace Tolvane;

/// <summary>For those who make the game: the kinds of ads that it never shows, each in its place.</summary>
public sealed class NativeBannerTestPanel : AbstractPanel
{
    [Authored] public Button m_CloseButton = null!, m_MixViewButton = null!, m_MixFullButton = null!;
    [Authored] public Button m_OpenButton = null!, m_NativeButton = null!, m_VideoButton = null!;
    [Authored] public AdBannerView m_BannerView = null!;
    [Authored] public AdMixViewView m_MixView = null!;

    bool isMixViewShown;

    protected internal override void OnUIInit()
    {
        base.OnUIInit();
        m_CloseButton.Clicked.Add(CloseSelfPanel);
        m_MixViewButton.Clicked.Add(SwitchMixView);
        m_MixFullButton.Clicked.Add(static () => AdsMgr.S.ShowMixFullscreenAd("MixFull0", force: true));
        m_OpenButton.Clicked.Add(static () => AdTestPanel.Show("Open0"));
        m_NativeButton.Clicked.Add(static () => UIMgr.S.OpenPanel(SDKUI.NativeAdPanel, "Native0"));
        m_VideoButton.Clicked.Add(static () => UIMgr.S.OpenPanel(SDKUI.VideoADPanel));
    }

    protected internal override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        m_BannerView.ShowAd("MRec0");
        // Has to come before the first ShowAd, which returns at once while the view has no
        // interface.
        m_MixView.BindAdInterface("MixView0");
    }

    void SwitchMixView()
    {
        // Follows the clicks and not the ad: it is true even while the view has found no ad and is
        // still trying again.
        isMixViewShown = !isMixViewShown;
        if (isMixViewShown)
            m_MixView.ShowAd(0, 0, (int)AdPosition.Top);
        else
            m_MixView.HideAd();
    }

    protected internal override void OnClose()
    {
        base.OnClose();
        // Also cancels a pending retry, which could otherwise lay the ad over the game after the
        // panel has closed.
        m_MixView.HideAd();
    }

    protected internal override int OnBackKeyDown()
    {
        CloseSelfPanel();
        return BackKeyCodeResult.PROCESS_AND_BLOCK;
    }
}
