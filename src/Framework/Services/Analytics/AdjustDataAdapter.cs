/*
 * Starts the Adjust service, finds out through it where the player came from, and hands it events
 * and ad income. InitWithConfig starts it and calls RequestAttribution, which sets a timer for
 * SendAttribution; without an answer that goes back to RequestAttribution until the requests are
 * used up. An answer goes through Forward to ThinkingData as user properties, and a record in
 * Preferences then ends the asking for later starts too. Events take another path: CustomEventDic
 * looks up a token and parts the income from the other parameters.
 */
using System;
using System.Collections.Generic;
using System.Text.Json.Nodes;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Which advertisement has led the player here. Empty: not known.</summary>
public sealed record AdjustAttribution
{
    public string adid { get; init; } = "";
    /// <summary>
    /// Decides the branch in Forward: a text with "unattributed" in it leads to the Facebook
    /// referrer, any other is sent as the media source itself.
    /// </summary>
    public string network { get; init; } = "";
    public string adgroup { get; init; } = "";
    public string campaign { get; init; } = "";
    public string creative { get; init; } = "";
    public string clickLabel { get; init; } = "";
    public string trackerName { get; init; } = "";
    /// <summary>
    /// JSON text, not a plain name; ForwardReferrer takes it apart.
    /// </summary>
    public string fbInstallReferrer { get; init; } = "";
}

/// <summary>The other service that finds out where players come from. It only takes events that have a token.</summary>
public sealed class AdjustDataAdapter : IDataAnalysisAdapter
{
    const string RecordKey = "s_adjust_conversionData";
    /// <summary>
    /// The waits are 3, 13, 23 and 33 seconds, each counted from the request before, so the last
    /// one comes about 72 seconds after the start.
    /// </summary>
    const int MostRequests = 4;

    static readonly LocalService service = LocalService.Adjust;

    /// <summary>
    /// Counts requests, not seconds. It goes up when the timer is set, so it is already 1 when the
    /// first request runs.
    /// </summary>
    int m_AttributeRequestTime;

    /// <summary>
    /// Attribution is static and would outlive a reset of the game, so an old answer could be taken
    /// for a new one.
    /// </summary>
    static AdjustDataAdapter() => Statics.OnReset(() => Attribution = null);

    /// <summary>What the service answers from the second time on; none: nobody has led the player here.</summary>
    internal static AdjustAttribution? Attribution { get; set; }

    public int GetPlatformEnum() => ZOVA.Adjust;

    public bool InitWithConfig(SDKConfig config, SDKAdapterConfig? adapterConfig)
    {
        // A config of another type starts nothing here, yet attribution is still requested and the
        // result is still true.
        if (adapterConfig is AdjustDataAdapterConfig block)
            service.Call("Start", new Secret(block.appToken), SettingsOf(block));
        RequestAttribution();
        return true;
    }

    /// <summary>
    /// Most values go over as they are. The URL strategy becomes a lower-case name, DataResidencyEU
    /// for instance "dataresidencyeu", and the secret's five numbers travel as one Secret.
    /// </summary>
    static Dictionary<string, object?> SettingsOf(AdjustDataAdapterConfig block) => new()
    {
        ["environment"] = block.environment, ["logLevel"] = block.logLevel,
        ["allowSuppressLogLevel"] = block.logLevel == AdjustLogLevel.Suppress,
        ["eventBuffering"] = block.eventBuffering, ["sendInBackground"] = block.sendInBackground,
        ["launchDeferredDeeplink"] = block.launchDeferredDeeplink, ["needsCost"] = block.needsCost,
        ["coppaCompliant"] = block.coppaCompliant, ["linkMe"] = block.linkMe, ["defaultTracker"] = block.defaultTracker,
        ["urlStrategy"] = block.urlStrategy.ToString().ToLowerInvariant(), ["startDelay"] = block.startDelay,
        ["appSecret"] = new Secret((block.secretId, block.info1, block.info2, block.info3, block.info4)),
        ["preinstallTracking"] = block.preinstallTracking, ["preinstallFilePath"] = block.preinstallFilePath,
        ["playStoreKidsApp"] = block.playStoreKidsApp, ["iadInfoReading"] = block.iadInfoReading,
        ["adServicesInfoReading"] = block.adServicesInfoReading, ["idfaInfoReading"] = block.idfaInfoReading,
        ["skAdNetworkHandling"] = block.skAdNetworkHandling,
    };

    /// <summary>The service needs a while to find out.</summary>
    void RequestAttribution()
    {
        if (m_AttributeRequestTime < MostRequests)
            Timer.S.Post2Really(_ => SendAttribution(), m_AttributeRequestTime++ * 10 + 3);
    }

    /// <summary>
    /// Null means "ask again". The first request ends in null even on success, as the counter is
    /// still 1; from the second on, a success without a set Attribution counts as "Organic" under
    /// the device's own id.
    /// </summary>
    AdjustAttribution? GetAttribution()
    {
        service.Call("GetAttribution");
        return service.Outcome != Outcome.Success || m_AttributeRequestTime < 2 ? null
            : Attribution ?? new AdjustAttribution { adid = DeviceInfoHelper.GetUUID(), network = "Organic" };
    }

    void SendAttribution()
    {
        if (Preferences.GetText(RecordKey) != "")
            return;
        // An exception ends the asking for this run, because RequestAttribution is not reached;
        // without the record the next start begins anew.
        try
        {
            if (GetAttribution() is not { } attribution)
            {
                RequestAttribution();
                return;
            }
            Forward(attribution);
            // Not before: what fails is tried again at the next start.
            Preferences.Set(RecordKey, "recorded");
            SavedGame.Save();
        }
        catch (Exception exception)
        {
            Log.e("onConversionDataFailed:" + exception.Message);
        }
    }

    /// <summary>
    /// The order matters for s_creative: the referrer may set it first, and the attribution's own
    /// creative, if not empty, is sent after it.
    /// </summary>
    static void Forward(AdjustAttribution attribution)
    {
        SetUserProp("s_adid", attribution.adid);
        SetUserProp("s_adgroup", attribution.adgroup);
        if (attribution.network.Contains("unattributed", StringComparison.OrdinalIgnoreCase))
        {
            SetUserProp("s_media_source", "Facebook");
            if (attribution.fbInstallReferrer != "")
                ForwardReferrer(attribution.fbInstallReferrer);
        }
        else
        {
            SetUserProp("s_campaign", attribution.campaign);
            SetUserProp("s_media_source", attribution.network);
        }
        SetUserProp("s_creative", attribution.creative);
        SetUserProp("s_clickLabel", attribution.clickLabel);
        SetUserProp("s_trackerName", attribution.trackerName);
    }

    /// <summary>A text within a text, both from outside.</summary>
    static void ForwardReferrer(string referrer)
    {
        try
        {
            // The outer JSON holds the inner one as a string, hence two parses. A missing inner
            // text becomes "", which is no valid JSON and ends in the catch below.
            var data = JsonNode.Parse(JsonNode.Parse(referrer)?["fb_install_referrer"]?.ToString() ?? "");
            SetUserProp("s_campaign", data?["campaign_name"]?.ToString());
            SetUserProp("s_campaignGroup", data?["campaign_group_name"]?.ToString());
            SetUserProp("s_creative", data?["adgroup_name"]?.ToString());
        }
        catch (Exception exception) when (exception is System.Text.Json.JsonException or InvalidOperationException)
        {
            Log.e(exception);
        }
        // Stands outside the try, so the raw referrer is reported even when it could not be read.
        DataAnalysisMgr.S.ResetEventMap().AddEventParam("prop_data", referrer).CustomEventDic("FB_INSTALL_REF", ZOVA.ThinkingData);
    }

    /// <summary>
    /// Null and empty values are skipped, so an unknown detail does not replace one that was set
    /// before.
    /// </summary>
    static void SetUserProp(string name, string? value)
    {
        if (!string.IsNullOrEmpty(value))
            DataAnalysisMgr.S.SetUserProp(name, ZOVA.ThinkingData, value);
    }

    public void CustomEvent(string eventID, object? label) => CustomEventDic(eventID, []);

    public void CustomEventDic(string eventID, Dictionary<string, object?>? dic)
    {
        if (TDAdjustEvtTokenTable.GetData(eventID) is not { } row)
            return;
        // A number under one of three names becomes the revenue, the last one winning; a string
        // under the same name stays a parameter. With revenue = 2 and value = "x", 2 is the
        // revenue and "x" is sent as value.
        var (revenue, parameters) = (0.0, new Dictionary<string, object?> { ["event_name"] = eventID });
        foreach (var (key, value) in dic ?? [])
            if (key is "purchase_value" or "value" or "revenue" && value is IConvertible and not string)
                revenue = Convert.ToDouble(value, System.Globalization.CultureInfo.InvariantCulture);
            else if (value != null)
                parameters[key] = AppsflyerDataAdapter.TextOf(value);
        service.Call("TrackEvent", row.token, revenue, "USD", parameters);
    }

    public void CustomAdRevenueEvent(string eventID, double revenue)
    {
        // Zero, negative and NaN amounts all fail this test and are not sent.
        if (revenue > 0)
            service.Call("TrackAdRevenue", "applovin_max_sdk", revenue, "USD");
    }

    public void CustomAdValueEvent(string eventID, AdHandlerInfo info)
    {
        if (info.adInfo is { } ad)
            service.Call("TrackEvent", DataAnalysisDefine.AF_SDK_VALUE, ad.Revenue, "USD");
    }
}
