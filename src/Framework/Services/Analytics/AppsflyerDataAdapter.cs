/*
 * Passes events on to the AppsFlyer service with their values turned into text. The event methods
 * gather name and value pairs and leave the rest to Send, which fills one shared dictionary and
 * calls the service. Starting the service and hearing about the player's origin are left to
 * AppsFlyerInstance, and income from a single ad goes straight to the service.
 */
using System.Collections.Generic;
using System.Globalization;

namespace Tolvane;

/// <summary>Finds out which advertisement has led a player to the game, and what he brings. It takes texts only.</summary>
public sealed class AppsflyerDataAdapter : IDataAnalysisAdapter
{
    /// <summary>
    /// Used again for each event, so Send has to empty it first or parameters of the last event
    /// would go along.
    /// </summary>
    readonly Dictionary<string, object?> m_EventMap = [];

    public int GetPlatformEnum() => ZOVA.Appsflyer;

    public bool InitWithConfig(SDKConfig config, SDKAdapterConfig? adapterConfig)
    {
        // The debug flag comes from the base config, so it counts even where the cast fails;
        // without a config it is off.
        AppsFlyerInstance.S.StartService((adapterConfig as AppsflyerConfig)?.appKey ?? "", adapterConfig is { isDebugMode: true });
        return true;
    }

    /// <summary>How a service of texts calls the value of an event.</summary>
    internal static string ValueName(string eventID) =>
        eventID == DataAnalysisDefine.S_AD_IMP ? DataAnalysisDefine.AF_SDK_VALUE : "revenue";

    /// <summary>
    /// Independent of the player's language: 1.5 becomes "1.5", not "1,5". The Adjust adapter uses
    /// it too.
    /// </summary>
    internal static string TextOf(object value) => System.Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    /// <summary>A later value of a name replaces the first.</summary>
    void Send(string eventID, IEnumerable<KeyValuePair<string, object?>>? dic, params (string Name, object? Value)[] first)
    {
        m_EventMap.Clear();
        foreach (var (name, value) in first)
            Add(name, value);
        foreach (var (name, value) in dic ?? [])
            Add(name, value);
        LocalService.Appsflyer.Call("SendEvent", eventID, m_EventMap);

        void Add(string name, object? value)
        {
            // A null neither adds a name nor removes one that an earlier value has set.
            if (value != null)
                m_EventMap[name] = TextOf(value);
        }
    }

    public void CustomEvent(string eventID, object? label) => Send(eventID, null, ("description", label));

    public void CustomEventDic(string eventID, Dictionary<string, object?>? dic)
    {
        // Null sends no event at all, while an empty dictionary sends the event without
        // parameters.
        if (dic != null)
            Send(eventID, dic);
    }

    /// <summary>
    /// The dictionary comes after the value and can replace it: value 2 with "revenue" = 3 in the
    /// dictionary sends "3". For S_AD_IMP the value is named af_revenue instead.
    /// </summary>
    public void CustomValueEvent(string eventID, float value, string? label, Dictionary<string, object?>? dic) =>
        Send(eventID, dic, (ValueName(eventID), value), ("description", string.IsNullOrEmpty(label) ? null : label));

    public void CustomAdRevenueEvent(string eventID, double revenue)
    {
        if (revenue > 0)
            Send(eventID, null, (DataAnalysisDefine.AF_SDK_VALUE, revenue));
    }

    /// <summary>One ad that was paid for.</summary>
    public void CustomAdValueEvent(string? eventID, AdHandlerInfo info)
    {
        if (info.adInfo is { } ad)
            LocalService.Appsflyer.Call("LogAdRevenue", ad.NetworkName, "max", "USD", ad.Revenue, new Dictionary<string, object?>
            {
                ["country"] = DeviceInfo.GetCountryCode(), ["ad_unit"] = ad.AdUnitId, ["ad_type"] = ad.AdFormat,
                ["placement"] = ad.Placement,
            });
    }
}
