/*
 * Makes this network's handler for each kind of ad and brings the news of the ad objects to them.
 * Starting passes the platform's name and the Android app id to the local ad service. Later the
 * handlers subscribe to their ad objects and send the news through Take, which picks the matching
 * HandleOn method.
 */
namespace Tolvane;

/// <summary>The network "pellumo", the only one with mixed ads.</summary>
public sealed class TaurusXAdsAdapter : AbstractAdsAdapter
{
    public override string adPlatform => "pellumo";

    protected override bool DoAdapterInit(SDKConfig config, SDKAdapterConfig? adapterConfig)
    {
        // With no config, or one of another type, the app id is passed as null and the start still
        // counts as done.
        LocalService.Ads.Call("Start", adPlatform, (adapterConfig as TaurusXAdsConfig)?.appIDAndroid);
        return true;
    }

    public override AdHandler CreateBannerHandler() => new TaurusXAdBannerHandler();
    public override AdHandler CreateInterstitialHandler() => new TaurusXAdInterstitialHandler();
    public override AdHandler CreateRewardVideoHandler() => new TaurusXAdRewardedVideoHandler();
    public override AdHandler CreateMixViewHandler() => new TaurusXAdMixViewHandler();
    public override AdHandler CreateMixFullScreenHandler() => new TaurusXAdMixFullScreenHandler();
}

static class TaurusXNews
{
    /// <summary>From the network's object to its handler.</summary>
    public static void Take(this AdHandler handler, AdNews news, AdError? error)
    {
        // News without a case is dropped. DisplayFailed is one such, but TaurusXAd has already
        // turned it into Hidden, so full screen handlers still learn of the end.
        switch (news)
        {
            case AdNews.Loaded: handler.HandleOnAdLoaded(); break;
            // Whoever reports LoadFailed must give an error with it, as its message is read
            // without a check.
            case AdNews.LoadFailed: handler.HandleOnAdFailedToLoad(error!.Message); break;
            case AdNews.Displayed: handler.HandleOnAdOpened(); break;
            case AdNews.Clicked: handler.HandleOnAdClick(); break;
            case AdNews.Rewarded: handler.HandleOnAdRewarded(); break;
            case AdNews.Hidden: handler.HandleOnAdClosed(); break;
        }
    }
}
