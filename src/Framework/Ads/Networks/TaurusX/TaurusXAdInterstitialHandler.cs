namespace Tolvane;

/// <summary>A unit whose object loads by itself once it has been made.</summary>
public abstract class TaurusXFullScreenHandler(int adType) : AdFullScreenHandler
{
    TaurusXAd? ad;

    public override bool isAdReady => ad is { IsReady: true };

    protected override bool DoPreLoadAd()
    {
        if (ad != null)
            return !ad.IsReady;
        ad = new(unitID, adType);
        ad.Told += (news, _, error) => this.Take(news, error);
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
