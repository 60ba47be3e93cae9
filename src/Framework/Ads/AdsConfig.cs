/*
 * Settings of the ad system, with one block for each network. AdsMgr finds an adapter by the class
 * name that its block gives as a string, so whoever renames or moves such a class must change the
 * string too.
 */
namespace Tolvane;

/// <summary>The ad networks.</summary>
public sealed class AdsConfig
{
    public bool isEnable = true;
    /// <summary>In seconds.</summary>
    public int interstitialAdCoolingTime = 30, rewardedVideoAdCoolingTime = 30;
    public TaurusXAdsConfig taurusXAdAdsConfig = new();
    public MaxAdsConfig maxAdsconfig = new();
}

public sealed class MaxAdsConfig : SDKAdapterConfig
{
    public string maxSdkKey = "", maxOpenAdUnit = "";

    public override string adapterClassName => "Tolvane.MaxAdsAdapter";
}

public sealed class TaurusXAdsConfig : SDKAdapterConfig
{
    public string appIDAndroid = "", appIDIos = "";

    public override string adapterClassName => "Tolvane.TaurusXAdsAdapter";
}
