namespace Tolvane;

/// <summary>A unit whose ads are put together from words and pictures, in a place of the screen or all over it.</summary>
public abstract class AdMixHandler : AdHandler
{
    /// <summary>Kept by the network's handler.</summary>
    protected volatile bool m_IsShowing;

    protected AdMixAdInterface m_MixViewInterface => (AdMixAdInterface)m_AdInterface;

    public override bool ShowAd() => Show();
    public override bool PreLoadAd() => Load();

    public override void RefreshAd()
    {
        if (m_IsShowing)
            DoRefreshAd();
    }

    public override void HideAd()
    {
        if (m_IsShowing)
            DoHideAd();
    }
}
