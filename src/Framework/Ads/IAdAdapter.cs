namespace Tolvane;

/// <summary>Speaks with one ad network. It makes a new handler for every unit, or none for kinds that the network lacks.</summary>
public interface IAdAdapter : ISDKAdapter
{
    /// <summary>The network's name in the tables, in small letters.</summary>
    string adPlatform { get; }

    /// <summary>Added to the priority of all its units.</summary>
    int adPlatformScore { get; }
    int platformIndex { get; set; }

    AdHandler? CreateBannerHandler();
    AdHandler? CreateInterstitialHandler();
    AdHandler? CreateRewardVideoHandler();
    AdHandler? CreateNativeAdHandler();
    AdHandler? CreateRewardedInterHandler();
    AdHandler? CreateSplashAdHandler();
    AdHandler? CreateMixViewHandler();
    AdHandler? CreateMixFullScreenHandler();
    AdHandler? CreateMRecHandler();

    /// <summary>The tables are there.</summary>
    void InitWithData();
}

public abstract class AbstractAdsAdapter : AbstractSDKAdapter, IAdAdapter
{
    public virtual string adPlatform => "";
    public virtual int adPlatformScore => 0;
    public int platformIndex { get; set; }

    public virtual AdHandler? CreateBannerHandler() => null;
    public virtual AdHandler? CreateInterstitialHandler() => null;
    public virtual AdHandler? CreateRewardVideoHandler() => null;
    public virtual AdHandler? CreateNativeAdHandler() => null;
    public virtual AdHandler? CreateRewardedInterHandler() => null;
    public virtual AdHandler? CreateSplashAdHandler() => null;
    public virtual AdHandler? CreateMixViewHandler() => null;
    public virtual AdHandler? CreateMixFullScreenHandler() => null;
    public virtual AdHandler? CreateMRecHandler() => null;

    public virtual void InitWithData() { }
}
