namespace Tolvane;

/// <summary>A unit whose ads lie over a part of the game, and are replaced where they lie.</summary>
public abstract class AdBannerHandler : AdHandler
{
    protected volatile bool m_IsShowing;

    protected override int failedWaitDuration => 30;
    protected override int failedWaitAddOffset => 10;

    /// <summary>It shows its ads as soon as they come.</summary>
    public override bool isAdReady => m_AdState != AdState.Failed;

    public override bool ShowAd()
    {
        if (m_IsShowing || m_AdState == AdState.Failed || !DoShowAd())
            return false;
        return m_IsShowing = true;
    }

    public override bool PreLoadAd() => DoPreLoadAd();

    public override void RefreshAd()
    {
        if (m_IsShowing)
            DoRefreshAd();
    }

    public override void HideAd()
    {
        if (!m_IsShowing)
            return;
        m_IsShowing = false;
        DoHideAd();
    }
}
