/*
 * Serves banners through one TaurusXAdView, which the first load makes and later loads reuse. Its
 * news goes through Take to the handler's own callbacks, while showing, moving and hiding act on
 * that same view. Before the first load there is no view, so DoShowAd answers false and the other
 * calls do nothing to it.
 */
namespace Tolvane;

public sealed class TaurusXAdBannerHandler : AdBannerHandler
{
    TaurusXAdView? m_BannerView;

    protected override bool DoPreLoadAd()
    {
        if (unitID == "")
            return false;
        if (m_BannerView == null)
        {
            m_BannerView = new(unitID, AdType.Banner);
            m_BannerView.Told += (news, _, error) => this.Take(news, error);
        }
        m_BannerView.Load();
        return true;
    }

    protected override bool DoShowAd()
    {
        if (m_BannerView == null)
            return false;
        m_BannerView.Size = m_AdInterface.adSize;
        SyncAdPosition();
        m_BannerView.Show();
        return true;
    }

    public override void SyncAdPosition()
    {
        var position = m_AdInterface.adPosition;
        // The custom grid counts for CustomDefine alone; with Bottom, for example, the default
        // grid is passed.
        m_BannerView?.PlaceAt(LocalAdPlace.Of((int)position, position == AdPosition.CustomDefine ? m_AdInterface.adCustomGrid : default));
    }

    protected override void DoHideAd() => m_BannerView?.Hide();

    protected override bool DoRefreshAd()
    {
        m_AdState = AdState.Loading;
        m_BannerView?.Load();
        return true;
    }

    public override string ToString() => "#DunrookBanner:" + adConfig.id;
}
