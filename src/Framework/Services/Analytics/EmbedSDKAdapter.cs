/*
 * Turns game events into name and text pairs and hands them to the SDK client. DataAnalysisMgr
 * reaches the adapter through ZOVA.Embed, and the event methods end in Report, which filters and
 * converts. DoAdapterInit has to run first, since it sets the ignore list and has EmbedSDKMgr
 * create the client. Without a client, events and list changes are dropped silently.
 */
using System;
using System.Collections.Generic;

namespace Tolvane;

/// <summary>The publisher's own analytics.</summary>
public sealed class EmbedSDKAdapter : AbstractSDKAdapter, IDataAnalysisAdapter
{
    List<string> m_LstEmbedIgnore = [];

    public int GetPlatformEnum() => ZOVA.Embed;

    protected override bool DoAdapterInit(SDKConfig config, SDKAdapterConfig? adapterConfig)
    {
        var block = adapterConfig as EmbedSDKConfig ?? new();
        if (block.enableAF && block.afAppKey != "")
            AppsFlyerInstance.S.StartService(block.isDebugMode);
        m_LstEmbedIgnore = [DataAnalysisDefine.S_AD_IMP];
        EmbedSDKMgr.S.Init(block);
        return true;
    }

    /// <param name="adapter">Part of the name of the adapter that is meant.</param>
    public void AddIgnoreEvent(string adapter, List<string> events)
    {
        // Any part of the class name matches, case-sensitively: "Embed" reaches this adapter,
        // "Firebase" does not.
        if (nameof(EmbedSDKAdapter).Contains(adapter))
            EmbedSDKMgr.S.Client?.SetBlacklist(events);
    }

    public void AddWhiteListEvent(string adapter, List<string> events)
    {
        if (nameof(EmbedSDKAdapter).Contains(adapter))
            EmbedSDKMgr.S.Client?.SetWhitelist(events);
    }

    public void CustomEvent(string eventID, object? label) => Report(eventID, [], ("label", label));

    public void CustomEventDic(string eventID, Dictionary<string, object?>? dic)
    {
        if (dic != null)
            Report(eventID, dic);
    }

    public void CustomValueEvent(string eventID, float value, string? label, Dictionary<string, object?>? dic) =>
        Report(eventID, dic ?? [], (AppsflyerDataAdapter.ValueName(eventID), value), ("label", label));

    /// <summary>
    /// The named pairs go in before the map, so a map entry of the same name wins: label "a" with a
    /// map entry label = "b" reports "b". A null among the pairs is left out, while a null in the
    /// map keeps its key.
    /// </summary>
    void Report(string eventID, Dictionary<string, object?> dic, params ReadOnlySpan<(string Name, object? Value)> first)
    {
        if (m_LstEmbedIgnore.Contains(eventID))
            return;
        var values = new Dictionary<string, string>();
        foreach (var (name, value) in first)
            if (value != null)
                values[name] = AppsflyerDataAdapter.TextOf(value);
        foreach (var (name, value) in dic)
            values[name] = AppsflyerDataAdapter.TextOf(value ?? "");
        EmbedSDKMgr.S.Client?.ReportCustomEvent(eventID, values);
    }
}

public sealed class EmbedSDKMgr : TSingleton<EmbedSDKMgr>
{
    /// <summary>None before <see cref="Init"/>.</summary>
    public IEmbedSDKClient? Client { get; private set; }

    public void Init(EmbedSDKConfig config)
    {
        Client = new EmbedSDKAndroidClient();
        Client.Init(config);
    }
}
