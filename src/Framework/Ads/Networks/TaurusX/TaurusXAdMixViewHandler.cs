/*
 * Lays a mixed ad over a part of the game through one TaurusXAdView. The first load makes the view
 * with its layout and size; showing places it first, and hiding asks it for the next ad. DoCleanAd
 * drops the view, so that the following load builds a new one.
 */
namespace Tolvane;

public sealed class TaurusXAdMixViewHandler : AdMixHandler
{
    TaurusXAdView? m_MixViewAd;

    public override bool isAdReady => m_MixViewAd is { IsReady: true };
    protected override bool tellsOpening => true;

    protected override bool DoPreLoadAd()
    {
        // A view that exists is not asked to load again here; DoHideAd does that. The answer is
        // true while its ad is still awaited and false once it is ready.
        if (m_MixViewAd != null)
            return !isAdReady;
        m_MixViewAd = new(unitID, AdType.MixView) { Layout = TaurusXLayout.Of(m_MixViewInterface) };
        m_MixViewAd.Told += OnNews;
        // What the table leaves open keeps the network's measure.
        m_MixViewAd.Size = new(Measure(m_MixViewInterface.width, m_MixViewAd.Size.width),
            Measure(m_MixViewInterface.height, m_MixViewAd.Size.height));
        m_MixViewAd.Load();
        return true;
    }

    static int Measure(int pixels, int usual) => pixels > 0 ? DisplayMetricsUtil.PixelToDp(pixels) : usual;

    void OnNews(AdNews news, AdInfo ad, AdError? error)
    {
        this.Take(news, error);
        if (news == AdNews.Clicked)
            AdCallbacks.Post(static () => EventSystem.S.Send(SDKEventID.OnMixViewViewClicked));
    }

    protected override bool DoShowAd()
    {
        if (m_MixViewAd == null)
            return false;
        m_IsShowing = true;
        SyncAdPosition();
        m_MixViewAd.Show();
        return true;
    }

    public override void SyncAdPosition() =>
        m_MixViewAd?.PlaceAt(LocalAdPlace.Of(m_MixViewInterface.adMixPos, m_MixViewInterface.adCustomGrid));

    /// <summary>What was seen is worth nothing any more: the next one is fetched at once.</summary>
    protected override void DoHideAd()
    {
        m_IsShowing = false;
        m_MixViewAd?.Hide();
        // Set before Load, so that a state set by news during that call is not overwritten.
        m_AdState = AdState.Loading;
        m_MixViewAd?.Load();
    }

    protected override void DoCleanAd()
    {
        m_MixViewAd?.Hide();
        m_MixViewAd = null;
    }
}
