namespace Tolvane;

/// <summary>A unit of the network "max" that lies over a part of the game. The network itself loads and renews what it shows.</summary>
public abstract class MaxViewHandler : AdBannerHandler
{
    bool m_Inited;

    protected abstract MaxAds ads { get; }
    protected abstract string kindName { get; }

    protected override bool DoPreLoadAd()
    {
        if (unitID == "")
            return false;
        if (!m_Inited)
            ads.Told += OnNews;
        m_Inited = true;
        ads.CreateView(unitID, ConvertAdPosition(m_AdInterface.adPosition));
        return true;
    }

    protected override bool DoShowAd()
    {
        ads.Show(unitID);
        return true;
    }

    protected override void DoHideAd() => ads.HideView(unitID);

    /// <summary>A place of its own is more than the network can do.</summary>
    public static MaxViewPosition ConvertAdPosition(AdPosition position) => position switch
    {
        AdPosition.Top => MaxViewPosition.TopCenter,
        AdPosition.TopLeft => MaxViewPosition.TopLeft,
        AdPosition.TopRight => MaxViewPosition.TopRight,
        AdPosition.BottomLeft => MaxViewPosition.BottomLeft,
        AdPosition.BottomRight => MaxViewPosition.BottomRight,
        AdPosition.Center => MaxViewPosition.Centered,
        _ => MaxViewPosition.BottomCenter,
    };

    void OnNews(AdNews news, AdInfo ad, AdError? error)
    {
        if (ad.AdUnitId != unitID)
            return;
        switch (news)
        {
            case AdNews.Loaded: OnLoaded(); break;
            case AdNews.LoadFailed: Log.i(">>>>> {0} ad failed to load with error code: {1}", kindName, error!.Code); break;
            case AdNews.Clicked: HandleOnAdClick(); break;
            case AdNews.RevenuePaid: OnPaid(ad); break;
        }
    }

    protected virtual void OnLoaded() => Log.i(">>>>> {0} ad loaded", kindName);
    protected virtual void OnPaid(AdInfo ad) => HandleAdRevenuePaidEvent(ad);
}

public sealed class MaxBannerHandler : MaxViewHandler
{
    const int Batch = 10;

    int m_Counter;
    double m_CounterRevenue;

    protected override MaxAds ads => MaxNetwork.S.Banners;
    protected override string kindName => "Banner";

    /// <summary>Banners bring so little so often that ten are reported together.</summary>
    protected override void OnPaid(AdInfo ad)
    {
        if (ad.Revenue < 0)
            return;
        m_CounterRevenue += ad.Revenue;
        if (++m_Counter < Batch)
            return;
        HandleAdRevenuePaidEvent(ad with { Revenue = m_CounterRevenue });
        (m_Counter, m_CounterRevenue) = (0, 0);
    }
}

public sealed class MaxMrecHandler : MaxViewHandler
{
    protected override MaxAds ads => MaxNetwork.S.MRecs;
    protected override string kindName => "MRec";

    protected override bool DoRefreshAd()
    {
        m_AdState = AdState.Loading;
        ads.CreateView(unitID, ConvertAdPosition(m_AdInterface.adPosition));
        return true;
    }

    /// <summary>Else a renewed one would count as late, and be taken away.</summary>
    protected override void OnLoaded()
    {
        base.OnLoaded();
        HandleOnAdLoaded();
    }
}
