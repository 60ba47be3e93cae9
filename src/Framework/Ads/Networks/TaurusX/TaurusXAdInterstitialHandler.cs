namespace Tolvane;

/// <summary>A unit whose ads take the whole screen.</summary>
public abstract class TaurusXFullScreenHandler(int adType) : AdFullScreenHandler
{
    TaurusXAd? ad;

    public override bool isAdReady => ad is { IsReady: true };
    protected override bool tellsOpening => true;

    protected override bool DoPreLoadAd()
    {
        if (ad is { IsReady: true })
            return false;
        if (ad == null)
        {
            ad = new(unitID, adType);
            ad.Told += (news, _, error) => this.Take(news, error);
        }
        // It fetches all others by itself, unless it has lost one on the way.
        ad.Load();
        return true;
    }

    protected override bool DoShowAd()
    {
        ad!.Show();
        return true;
    }
}

public sealed class TaurusXAdInterstitialHandler() : TaurusXFullScreenHandler(AdType.Interstitial)
{
    public override string ToString() => "#DunrookInterstitial:" + adConfig.id;
}
