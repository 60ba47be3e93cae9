/*
 * Turns what an ad handler tells about one kind of ad into analytics events. The kind picks the
 * two event names when the logger is made. LogImpression sends a single event, while LogRevenue
 * goes through Report, which also feeds the totals in AdValueEvtMgr. The event map of
 * DataAnalysisMgr is shared with that class, so the order of the calls in Report matters.
 */
using System;
using System.Globalization;

namespace Tolvane;

/// <summary>Reports what the ads of one kind have shown and earned.</summary>
public sealed class AdEventLogger(int adType)
{
    readonly string? m_ImpressionKey = KeysOf(adType).Impression, m_RevenueKey = KeysOf(adType).Revenue;

    public bool isEnable { get; set; } = true;

    /// <summary>The spot and the feature that show the ad.</summary>
    public string adPlacement { get; set; } = "";
    public string adTag { get; set; } = "";
    public string adInterface { get; set; } = "";

    /// <summary>
    /// A kind that is not listed has no names: LogImpression then stays silent, but LogRevenue
    /// still reports and passes the missing name on.
    /// </summary>
    static (string? Impression, string? Revenue) KeysOf(int adType) => adType switch
    {
        AdType.Interstitial => (DataAnalysisDefine.S_INTER_IMP, DataAnalysisDefine.S_INTER_REVENUE),
        AdType.RewardedVideo => (DataAnalysisDefine.S_REWARD_VIDEO_IMP, DataAnalysisDefine.S_REWARD_VIDEO_REVENUE),
        AdType.RewardInter => (DataAnalysisDefine.S_REWARD_INTER_IMP, DataAnalysisDefine.S_REWARD_INTER_REVENUE),
        AdType.MixView => (DataAnalysisDefine.S_MIX_VIEW_IMP, DataAnalysisDefine.S_MIX_VIEW_REVENUE),
        AdType.MixFullScreen => (DataAnalysisDefine.S_MIX_FULL_SCREEN_IMP, DataAnalysisDefine.S_MIX_FULL_SCREEN_REVENUE),
        _ => (null, null),
    };

    /// <summary>Nobody wants to know of these.</summary>
    public void LogRequest(TDAdConfig data) { }
    public void LogFill(TDAdConfig data) { }

    public void LogImpression(TDAdConfig data, bool isRewarded)
    {
        if (isEnable && m_ImpressionKey != null)
            DataAnalysisMgr.S.CustomEvent(m_ImpressionKey, ZOVA.ThinkingData, isRewarded);
    }

    /// <summary>The ad goes on, whatever fails here.</summary>
    public void LogRevenue(TDAdConfig data, AdHandlerInfo info)
    {
        if (!isEnable)
            return;
        try
        {
            // No ad info, or a revenue that is zero, negative or not a number, ends in a log line
            // and counts nowhere.
            if (info.adInfo is { Revenue: > 0 } ad)
                Report(data, info, ad);
            else
                Log.i("#AD adHandlerInfo.revenue:" + info.revenue.ToString(CultureInfo.InvariantCulture));
        }
        catch (Exception exception)
        {
            // What Report did before the failure stays done; the steps after it are skipped.
            Log.e(">>>>>>>>>>>>>>>>>>>>>>" + exception.Message);
        }
    }

    void Report(TDAdConfig data, AdHandlerInfo info, AdInfo ad)
    {
        DataAnalysisMgr.S.CustomAdValueEvent(m_RevenueKey, ZOVA.Appsflyer, info);
        // Has to come before the map is filled: once enough small sums are gathered, this call
        // resets the same map for an event of its own.
        AdValueEvtMgr.S.RecordAdRevenue(ad.Revenue);
        DataAnalysisMgr.S.ResetEventMap().AddEventParam("ad_platform", ad.NetworkName).AddEventParam("ad_placement", ad.Placement)
            .AddEventParam("ad_network_placement", ad.NetworkPlacement).AddEventParam("ad_unit_id", ad.AdUnitId)
            .AddEventParam("ad_source", ad.CreativeId)
            .AddEventParam("ad_unit_name", info.sceneID).AddEventParam("ad_type", info.adType).AddEventParam("currency", "USD")
            .AddEventParam("value", ad.Revenue)
            .AddEventParam("af_county", DeviceInfo.GetCountryCode());
        // The map is filled once and sent twice, under different names to different services.
        // LogDunrookAdImpWithMax resets it, so it has to wait until both are out.
        DataAnalysisMgr.S.CustomEventDic(DataAnalysisDefine.S_AD_REVENUE, ZOVA.Adjust | ZOVA.ThinkingData);
        DataAnalysisMgr.S.CustomEventDic("ad_impression", ZOVA.Firebase);
        LogDunrookAdImpWithMax(info, ad);
        AdValueEvtMgr.S.RecordAdTimes(data.adType, 1);
    }

    /// <summary>The same in the publisher's own words.</summary>
    static void LogDunrookAdImpWithMax(AdHandlerInfo info, AdInfo ad)
    {
        // The number decides which placement goes out as m_pid: for 3 and 57 it is the ad unit's
        // own id, for the others the network's placement. Revenue is per single ad and m_ecpm per
        // thousand, so 0.25 becomes "250".
        var network = fromNetworkNameMax(ad.NetworkName);
        DataAnalysisMgr.S.ResetEventMap().AddEventParam("m_ecpm", (ad.Revenue * 1000).ToString(CultureInfo.InvariantCulture))
            .AddEventParam("sdk_name", DunrookAds.transSdkName(DunrookAds.AD_SDK_APPLOVIN_MAX))
            .AddEventParam("m_sdk_name", DunrookAds.transSdkName(network.ToString(CultureInfo.InvariantCulture)))
            .AddEventParam("m_pid", network is 3 or 57 ? ad.AdUnitId : ad.NetworkPlacement).AddEventParam("pid", ad.AdUnitId)
            .AddEventParam("value", ad.Revenue)
            .AddEventParam("type", info.adType switch { 0 => 0, 1 => 1, 2 or 5 => 2, 3 => 3, 4 => 5, 7 => 6, _ => 4 })
            .CustomEventDic("w_ad_imp", ZOVA.Firebase);
    }

    /// <summary>
    /// The first two are found anywhere in the name and in any case, so "Facebook Network" gives 5.
    /// The names in the table must match exactly: "AppLovin" gives 3, but "applovin" gives 0, as
    /// does an unknown name. The name must not be null.
    /// </summary>
    internal static int fromNetworkNameMax(string name)
    {
        if (name.Contains("facebook", StringComparison.OrdinalIgnoreCase))
            return 5;
        if (name.Contains("verve", StringComparison.OrdinalIgnoreCase))
            return 59;
        return name switch
        {
            "AdColony" => 1, "Google AdMob" => 2, "AppLovin" => 3, "Chartboost" => 4, "IronSource" => 6, "MoPub" => 7,
            "Fyber" => 10, "InMobi" => 11, "Vungle" => 12, "Google Ad Manager" => 13, "Tapjoy" => 22, "Mintegral" => 28,
            "Nend" => 29, "Maio" => 31, "Pangle" => 39, "APPLOVIN_EXCHANGE" => 57,
            _ => 0,
        };
    }
}
