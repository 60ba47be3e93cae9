namespace Tolvane;

/// <summary>Reports the ads of one interface, and what they brought.</summary>
public sealed class AdEventLogger(int adType)
{
    readonly string? m_ImpressionKey = adType switch
    {
        AdType.Interstitial => "s_inter_imp",
        AdType.RewardedVideo => "s_reward_video_imp",
        AdType.RewardInter => "s_reward_inter_imp",
        AdType.MixView => "s_mix_view_imp",
        AdType.MixFullScreen => "s_mix_full_screen_imp",
        _ => null,
    };

    public bool isEnable { get; set; } = true;
    public string adPlacement { get; set; } = "";
    public string adTag { get; set; } = "";
    public string adInterface { get; set; } = "";

    public void LogRequest(TDAdConfig unit) { }
    public void LogFill(TDAdConfig unit) { }

    public void LogImpression(TDAdConfig unit, bool isRewarded)
    {
        if (isEnable && m_ImpressionKey != null)
            DataAnalysisMgr.S.CustomEvent(m_ImpressionKey, ZOVA.ThinkingData, isRewarded ? "true" : "false");
    }

    public void LogRevenue(TDAdConfig unit, AdHandlerInfo info)
    {
        if (isEnable && info is { revenue: > 0, adInfo: { } ad })
            DataAnalysisMgr.S.ResetEventMap().AddEventParam("ad_platform", ad.NetworkName).AddEventParam("ad_placement", ad.Placement)
                .AddEventParam("ad_network_placement", ad.NetworkPlacement).AddEventParam("ad_unit_id", ad.AdUnitId).AddEventParam("ad_source", ad.CreativeId)
                .AddEventParam("ad_unit_name", info.sceneID).AddEventParam("ad_type", info.adType).AddEventParam("currency", "USD").AddEventParam("value", ad.Revenue)
                .CustomEventDic("s_ad_revenue", ZOVA.Adjust | ZOVA.ThinkingData);
    }
}
