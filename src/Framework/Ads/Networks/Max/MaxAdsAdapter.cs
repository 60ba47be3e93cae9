/*
 * Starts the network "max" and makes a handler for each kind of ad, which then talks to the shared
 * MaxNetwork by itself.
 */
namespace Tolvane;

/// <summary>The network "max".</summary>
public sealed class MaxAdsAdapter : AbstractAdsAdapter
{
    public override string adPlatform => "max";

    protected override bool DoAdapterInit(SDKConfig config, SDKAdapterConfig? adapterConfig)
    {
        // Without a config of the right type the key is null, and without any config debug mode is
        // off; the start is reported as done either way.
        LocalService.Ads.Call("Start", adPlatform, new Secret((adapterConfig as MaxAdsConfig)?.maxSdkKey),
            adapterConfig is { isDebugMode: true });
        Log.i(">>>> MAX SDK Initialized");
        return true;
    }

    public override AdHandler CreateBannerHandler() => new MaxBannerHandler();
    public override AdHandler CreateMRecHandler() => new MaxMrecHandler();
    /// <summary>
    /// The interstitial handler is given its source of ads, while the others shown here fetch
    /// theirs from MaxNetwork.
    /// </summary>
    public override AdHandler CreateInterstitialHandler() => new MaxInterstitialHandler(MaxNetwork.S.Interstitials);
    public override AdHandler CreateRewardVideoHandler() => new MaxRewardedVideoHandler();
    public override AdHandler CreateRewardedInterHandler() => new MaxRewardedInterHandler();

    /// <summary>The game brings its own.</summary>
    public override AdHandler? CreateSplashAdHandler() => CustomExtensions.CreateHandler<AdHandler>("Quillmar.Game.MaxAppOpenHandler");
}
