/*
 * Builds the ad system in two steps and then answers lookups by name. Init registers an adapter
 * for each enabled network block; InitAllAdData, which needs the tables, makes the interfaces and
 * then the placements. A placement names its interfaces, an interface groups ad units, and
 * CreateAdHandler joins a unit to the adapter of its platform. Showing and hiding goes from
 * placement id to interface through GetAdInterfaceByPlacementID, which gives null where a link is
 * missing.
 */
using System;
using System.Collections.Generic;
using System.Reflection;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>The way to all ads: the networks, the kinds of ads that they serve, and the spots of the game that show them.</summary>
public sealed class AdsMgr : TSingleton<AdsMgr>
{
    const string KEY_NO_ADS = "key_noads";

    /// <summary>Units that pay less than this are off.</summary>
    const int LowestEcpm = -99999;

    /// <summary>
    /// By the adapter's own adPlatform, the name that the units in the tables must use.
    /// </summary>
    readonly Dictionary<string, IAdAdapter> m_AdAdapterMap = [];
    readonly Dictionary<string, AdInterface> m_AdInterfaceMap = [];
    readonly Dictionary<string, AdPlacement> m_AdPlacementMap = [];
    /// <summary>
    /// A null value means that the adapter was asked and has no such ads. The key stays, so it is
    /// not asked again.
    /// </summary>
    readonly Dictionary<string, AdHandler?> m_AdHandlerMap = [];
    readonly Dictionary<string, string> m_AfPlatformName = [];
    /// <summary>
    /// The last two let Init and InitAllAdData do their work only once.
    /// </summary>
    bool m_IsNoAds, m_IsInit, m_IsDataInit;

    public int platformCount => m_AdAdapterMap.Count;

    /// <summary>In the order of their indices.</summary>
    public IReadOnlyCollection<IAdAdapter> adapters => m_AdAdapterMap.Values;

    /// <summary>No ads that only lie there: banners and such.</summary>
    public bool isNoAdsMode
    {
        get => m_IsNoAds;
        set
        {
            // Setting the same value again neither saves, hides nor sends the event.
            if (m_IsNoAds == value)
                return;
            m_IsNoAds = value;
            Preferences.Set(KEY_NO_ADS, value ? 1 : 0);
            // Only switching it on acts on the ads. Switching it off shows none again; the event
            // tells listeners of both changes.
            if (value)
                HideAllAd();
            EventSystem.S.Send(SDKEventID.OnNoAdModeChange);
        }
    }

    public void Init()
    {
        if (m_IsInit)
            return;
        m_IsInit = true;
        // The networks post to it from their own threads.
        ThreadMgr.S.Init();
        // Into the field and not the property, which would save the value again and send the
        // event.
        m_IsNoAds = Preferences.GetInt(KEY_NO_ADS) > 0;
        InitSupportedAdapter(SDKConfig.S);
        Log.i("Init[AdsMgr]");
    }

    void InitSupportedAdapter(SDKConfig config)
    {
        var ads = config.adsConfig;
        if (!ads.isEnable)
        {
            Log.w("Ads System Is Not Enable.");
            return;
        }
        RegisterAdapter(config, ads.taurusXAdAdsConfig);
        RegisterAdapter(config, ads.maxAdsconfig);
        // Goes through the registered platforms, so it has to follow both registrations.
        // "Facebook" becomes "fb"; a name without a case of its own is just put in lower case.
        foreach (var platform in m_AdAdapterMap.Keys)
            m_AfPlatformName[platform] = platform.ToLowerInvariant() switch
            {
                "facebook" => "fb",
                "dunrook" => "tarrix",
                var name => name,
            };
    }

    void RegisterAdapter(SDKConfig config, SDKAdapterConfig block)
    {
        // A block that is off is passed over silently. A missing class, a class that is no
        // IAdAdapter and an adapter that refuses its settings are logged, and the network stays
        // out of the map.
        if (!block.isEnable)
            return;
        if (CustomExtensions.GetTypeByName(block.adapterClassName) is not { } type)
            Log.w("Not Support Ads:" + block.adapterClassName);
        else if (!type.IsAssignableTo(typeof(IAdAdapter)))
            Log.e("AdAdapter Create Failed:" + block.adapterClassName);
        else if (MakeAdapter(type) is var adapter && adapter.InitWithConfig(config, block))
        {
            // Taken before the adapter joins the map, so the first gets 0 and the second 1.
            adapter.platformIndex = platformCount;
            m_AdAdapterMap[adapter.adPlatform] = adapter;
            Log.i("Success Register AdAdapter:" + adapter.adPlatform);
        }
        else
            Log.w("Failed Register AdAdapter:" + adapter.adPlatform);
    }

    /// <summary>Some share one instance with the rest of the game.</summary>
    static IAdAdapter MakeAdapter(Type type)
    {
        // Without a public static GetInstance that takes no arguments, declared by the type
        // itself, a new instance is made, which needs a public constructor without parameters.
        var shared = type.GetMethod("GetInstance", BindingFlags.Public | BindingFlags.Static, []);
        return (IAdAdapter)(shared == null ? Activator.CreateInstance(type) : shared.Invoke(null, null))!;
    }

    /// <summary>As soon as the tables are there.</summary>
    public void InitAllAdData()
    {
        if (m_IsDataInit)
            return;
        m_IsDataInit = true;
        // The order matters: the limits are tuned before any interface exists, and placements come
        // last because their check looks up the interfaces.
        InitRemoteConfig();
        foreach (var adapter in m_AdAdapterMap.Values)
            adapter.InitWithData();
        InitAdInterfaceMap();
        InitAdPlacementMap();
    }

    /// <summary>The tables have changed: what is new in them joins.</summary>
    public void ReInitAllAdData()
    {
        // Makes no new interfaces or placements: only those from InitAllAdData rebuild their
        // handler lists. A limit without a usable new value keeps its present one, not its first.
        InitRemoteConfig();
        foreach (var adInterface in m_AdInterfaceMap.Values)
            adInterface.RebuildAdHandlerList();
    }

    static void InitRemoteConfig()
    {
        AdInterface.MAX_LOADING_AD_COUNT = Tuned("ad_max_loading_count", AdInterface.MAX_LOADING_AD_COUNT, 0);
        AdInterface.MAX_LOADED_AD_COUNT = Tuned("ad_max_loaded_count", AdInterface.MAX_LOADED_AD_COUNT, 0);
        AdInterface.AD_FAILED_WAIT_DURATION = Tuned("ad_failed_wait_duration", AdInterface.AD_FAILED_WAIT_DURATION, 1);
        AdInterface.AD_FAILED_ADD_OFFSET = Tuned("ad_failed_wait_add_offset", AdInterface.AD_FAILED_ADD_OFFSET, 1);
        if (TDRemoteConfigTable.QueryFloat("ad_fullscreen_load_offset", 0) is > 1 and var seconds)
            AdInterface.FULLSCREEN_AD_LOAD_OFFSET = seconds;
    }

    /// <summary>
    /// Takes the tuned number only if it is greater than least. With least 1, a 1 leaves the value
    /// alone and a 2 replaces it; with least 0, a 1 already counts.
    /// </summary>
    static int Tuned(string key, int value, int least) =>
        TDRemoteConfigTable.QueryInt(key, 0) is var tuned && tuned > least ? tuned : value;

    /// <summary>
    /// NativeAD has no interface here and falls to null like an unknown number.
    /// </summary>
    static AdInterface? MakeInterface(int type) => type switch
    {
        AdType.Banner or AdType.MRec => new AdBannerInterface(),
        AdType.Interstitial or AdType.RewardedVideo or AdType.SplashAD or AdType.RewardInter => new AdFullScreenInterface(),
        AdType.MixView or AdType.MixFullScreen => new AdMixAdInterface(),
        _ => null,
    };

    void InitAdInterfaceMap()
    {
        foreach (var unit in TDAdConfigTable.dataList)
        {
            // Many units may share an interface, and the first one decides its type. If the first
            // row says 2 and a later one 1, the interface is a RewardedVideo one.
            if (m_AdInterfaceMap.ContainsKey(unit.adInterface))
                continue;
            if (MakeInterface(unit.adType) is { } adInterface)
            {
                adInterface.InitAdInterface(unit.adInterface, unit.adType);
                m_AdInterfaceMap[unit.adInterface] = adInterface;
            }
            else
                DataAnalysisMgr.S.CustomEvent("s_interface_init_failed", ZOVA.ThinkingData, $"{unit.adType}");
        }
    }

    void InitAdPlacementMap()
    {
        foreach (var spot in TDAdPlacementTable.dataList)
        {
            // If an id comes twice, the later row wins.
            m_AdPlacementMap[spot.id] = new(spot);
            m_AdPlacementMap[spot.id].CheckAdInterfaceValid();
        }
    }

    /// <summary>None if the unit is off, if it has one already, or if its network cannot show such ads.</summary>
    public AdHandler? CreateAdHandler(TDAdConfig unit)
    {
        // The interface is part of the key, so one unit id may serve two interfaces with a handler
        // for each. A repeated key gives null, not the handler made before.
        var key = $"{unit.adPlatform}_{unit.adType}_{unit.unitIDAndroid}_{unit.adInterface}";
        if (unit.unitIDAndroid == "" || unit.ecpm < LowestEcpm || m_AdHandlerMap.ContainsKey(key))
            return null;
        // Nothing is stored in this case, so a later call for the same unit tries again.
        if (GetAdAdapter(unit.adPlatform) is not { } adapter)
        {
            Log.e("Not Find AdAdapter For Ad:" + unit.id);
            return null;
        }
        var handler = unit.adType switch
        {
            AdType.Banner => adapter.CreateBannerHandler(),
            AdType.Interstitial => adapter.CreateInterstitialHandler(),
            AdType.RewardedVideo => adapter.CreateRewardVideoHandler(),
            AdType.NativeAD => adapter.CreateNativeAdHandler(),
            AdType.SplashAD => adapter.CreateSplashAdHandler(),
            AdType.RewardInter => adapter.CreateRewardedInterHandler(),
            AdType.MixView => adapter.CreateMixViewHandler(),
            AdType.MixFullScreen => adapter.CreateMixFullScreenHandler(),
            AdType.MRec => adapter.CreateMRecHandler(),
            _ => null,
        };
        handler?.SetAdConfig(unit);
        handler?.BindAdapter(adapter);
        m_AdHandlerMap[key] = handler;
        Log.i("AD-Init Handle:" + unit.id);
        return handler;
    }

    /// <summary>Those that take the whole screen begin to load.</summary>
    public void PreloadAllAd()
    {
        // Banners and mixed ads are left out; PreloadAdByType can load those.
        foreach (var adInterface in m_AdInterfaceMap.Values)
            if (adInterface is AdFullScreenInterface)
                adInterface.PreLoadAd();
    }

    public void PreloadAdByType(int type)
    {
        foreach (var adInterface in m_AdInterfaceMap.Values)
            if (adInterface.adType == type)
                adInterface.PreLoadAd();
    }

    public AdInterface? GetAdInterface(string name) => m_AdInterfaceMap.GetValueOrDefault(name);
    public AdInterface? GetInterfaceByName(string name) => GetAdInterface(name);
    public AdPlacement? GetAdPlacement(string id) => m_AdPlacementMap.GetValueOrDefault(id);
    public IAdAdapter? GetAdAdapter(string platform) => m_AdAdapterMap.GetValueOrDefault(platform);
    /// <summary>
    /// Empty for a platform that is not registered.
    /// </summary>
    public string GetAfPlatformName(string platform) => m_AfPlatformName.GetValueOrDefault(platform, "");

    /// <summary>No network has such ads.</summary>
    public INativeAdHandler? GetNativeAdHandler(string id) => null;

    /// <param name="index">0 for the interface that the spot shows, else its second one.</param>
    public AdInterface? GetAdInterfaceByPlacementID(string id, int index)
    {
        if (GetAdPlacement(id)?.data is not { } spot)
        {
            Log.e("Not Find Placement:" + id);
            return null;
        }
        // Checked for either index: a spot without a first interface gives null even if its second
        // one is asked for.
        if (spot.adInterface0 == "")
        {
            Log.e("Invalid AdInterface For Ad:" + id);
            return null;
        }
        var found = GetAdInterface(index == 0 ? spot.adInterface0 : spot.adInterface1);
        if (found == null)
            Log.w("Not Find AdInterface For Ad:" + id);
        return found;
    }

    /// <param name="force">Also if the player wants no ads.</param>
    public void ShowBannerAd(string id, AdSize size, AdPosition position, int x, int y, bool force)
    {
        // Without force, the no-ads mode ends it before the lookup, so nothing is logged about the
        // id.
        if (m_IsNoAds && !force || GetAdInterfaceByPlacementID(id, 0) is not { } banner)
            return;
        (banner.adSize, banner.adPosition, banner.adCustomGrid) = (size, position, new(x, y));
        banner.ShowAd("");
    }

    public void SetBannerPosition(string id, AdPosition position, int x, int y)
    {
        if (GetAdInterfaceByPlacementID(id, 0) is not { } banner)
            return;
        (banner.adPosition, banner.adCustomGrid) = (position, new(x, y));
        banner.SyncAdPosition();
    }

    /// <summary>
    /// It is the interface that hides, so another spot that shares it is affected too.
    /// </summary>
    public void HideBannerAd(string id) => GetAdInterfaceByPlacementID(id, 0)?.HideAd();
    public void HideAdById(string id) => HideBannerAd(id);

    public void HideAllAd()
    {
        foreach (var adInterface in m_AdInterfaceMap.Values)
            adInterface.HideAd();
    }

    /// <param name="force">Also if the player wants no ads.</param>
    public void ShowMixFullscreenAd(string id, bool force)
    {
        // An unknown id passes the time check, as null is not false, and ends at the lookup below,
        // which logs it. The force flag lifts only the no-ads mode: with an interval of 30 seconds
        // and the last ad 20 seconds ago, nothing is shown either way.
        var placement = GetAdPlacement(id);
        if (m_IsNoAds && !force || placement?.IsTimeShowAble() == false)
            return;
        placement?.RecordShowTime();
        if (GetAdInterfaceByPlacementID(id, 0) is AdMixAdInterface mixed)
            mixed.ShowAd("");
    }

    /// <summary>For those who make the game.</summary>
    public void ShowTestView() => UIMgr.S.OpenPanel(SDKUI.AdTestPanel);
}
