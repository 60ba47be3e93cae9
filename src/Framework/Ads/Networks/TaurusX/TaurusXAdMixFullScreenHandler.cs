/*
 * Shows mixed ads through one TaurusXAd, made on the first load with the layout of
 * m_MixViewInterface and reused afterwards. Its news comes to OnNews, which keeps m_IsShowing up
 * to date, passes the news on through Take and posts an event for a click.
 */
namespace Tolvane;

public sealed class TaurusXAdMixFullScreenHandler : AdMixHandler
{
    TaurusXAd? m_MixFullscreenAd;

    public override bool isAdReady => m_MixFullscreenAd is { IsReady: true };
    protected override bool tellsOpening => true;

    protected override bool DoPreLoadAd()
    {
        if (m_MixFullscreenAd == null)
        {
            m_MixFullscreenAd = new(unitID, AdType.MixFullScreen) { Layout = TaurusXLayout.Of(m_MixViewInterface) };
            m_MixFullscreenAd.Told += OnNews;
        }
        m_MixFullscreenAd.Load();
        return true;
    }

    void OnNews(AdNews news, AdInfo ad, AdError? error)
    {
        // Cleared before Take, so that HandleOnAdClosed already finds the ad gone. TaurusXAd turns
        // DisplayFailed into Hidden, so a failed display clears it too.
        if (news == AdNews.Hidden)
            m_IsShowing = false;
        this.Take(news, error);
        if (news == AdNews.Clicked)
            AdCallbacks.Post(static () => EventSystem.S.Send(SDKEventID.OnMixViewViewClicked));
    }

    protected override bool DoShowAd()
    {
        if (m_MixFullscreenAd == null)
            return false;
        m_IsShowing = true;
        m_MixFullscreenAd.Show();
        return true;
    }
}
