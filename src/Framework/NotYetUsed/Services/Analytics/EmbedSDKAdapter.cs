/*
 * Sends custom events to the publisher's analytics. The adapter drops ignored events, turns all
 * values into text and hands them to the EmbedSDKMgr singleton, which owns the client.
 * DoAdapterInit has to run first: it fills the ignore list and makes the manager create its
 * client. Calls made on the manager directly do not pass the ignore list.
 */
using System;
using System.Collections.Generic;
using EmbedSDK;

namespace Tolvane;

/// <summary>The publisher's own analytics.</summary>
public sealed class EmbedSDKAdapter : AbstractSDKAdapter, IDataAnalysisAdapter
{
    List<string> m_LstEmbedIgnore = [];

    public int GetPlatformEnum() => ZOVA.Embed;

    protected override bool DoAdapterInit(SDKConfig config, SDKAdapterConfig? adapterConfig)
    {
        // A missing config, or one of another type, counts as one with default values.
        var block = adapterConfig as EmbedSDKConfig ?? new();
        if (block.enableAF && block.afAppKey != "")
            AppsFlyerInstance.S.StartService(block.afAppKey, block.isDebugMode);
        // Checked in Report, apart from the lists that the library itself gets.
        m_LstEmbedIgnore = [DataAnalysisDefine.S_AD_IMP];
        EmbedSDKMgr.S.Init(block);
        return true;
    }

    /// <param name="adapter">Part of the name of the adapter that is meant.</param>
    public void AddIgnoreEvent(string adapter, List<string> events)
    {
        // Case counts: "Embed" or "SDK" matches, "embed" does not. The events go to the library,
        // not into m_LstEmbedIgnore.
        if (nameof(EmbedSDKAdapter).Contains(adapter))
            EmbedSDKMgr.S.SetBlacklist(events);
    }

    public void AddWhiteListEvent(string adapter, List<string> events)
    {
        if (nameof(EmbedSDKAdapter).Contains(adapter))
            EmbedSDKMgr.S.SetWhitelist(events);
    }

    /// <summary>
    /// A null label is left out, so the event goes without values.
    /// </summary>
    public void CustomEvent(string eventID, object? label) => Report(eventID, [], ("label", label));

    public void CustomEventDic(string eventID, Dictionary<string, object?>? dic)
    {
        // Null reports nothing, while an empty dictionary still reports the bare event.
        if (dic != null)
            Report(eventID, dic);
    }

    public void CustomValueEvent(string eventID, float value, string? label, Dictionary<string, object?>? dic) =>
        Report(eventID, dic ?? [], (AppsflyerDataAdapter.ValueName(eventID), value), ("label", label));

    /// <summary>
    /// The values in first are written before those of dic, so on the same name dic wins: a label
    /// "a" and an entry "label" = "b" send "b".
    /// </summary>
    void Report(string eventID, Dictionary<string, object?> dic, params ReadOnlySpan<(string Name, object? Value)> first)
    {
        if (m_LstEmbedIgnore.Contains(eventID))
            return;
        var values = new Dictionary<string, string>();
        // A null is left out here, but in dic it keeps its name and becomes the text of "".
        foreach (var (name, value) in first)
            if (value != null)
                values[name] = AppsflyerDataAdapter.TextOf(value);
        foreach (var (name, value) in dic)
            values[name] = AppsflyerDataAdapter.TextOf(value ?? "");
        EmbedSDKMgr.S.ReportCustomEvent(eventID, values);
    }
}

/// <summary>Holds the client. Before <see cref="Init"/> nothing is reported.</summary>
public sealed class EmbedSDKMgr : TSingleton<EmbedSDKMgr>
{
    /// <summary>
    /// Null until Init. Calls before that are lost, not queued for later.
    /// </summary>
    EmbedSDKClient? m_Client;

    public void Init(EmbedSDKConfig config)
    {
        // A second Init replaces the client with a new one.
        m_Client = new();
        m_Client.Init(config);
    }

    public void SetWhitelist(List<string> events) => m_Client?.SetWhitelist(events);
    public void SetBlacklist(List<string> events) => m_Client?.SetBlacklist(events);
    public void SetUserProperty(string key, string value) => m_Client?.SetUserProperty(key, value);
    public void SetUserAppId(string userAppId) => m_Client?.SetUserAppId(userAppId);
    public void ReportSignUpSuccess(string type) => m_Client?.ReportSignUpSuccess(type);
    public void ReportSignUpFailed(string type, string description) => m_Client?.ReportSignUpFailed(type, description);
    public void ReportLogInSuccess(string type) => m_Client?.ReportLogInSuccess(type);
    public void ReportLogInFailed(string type, string description) => m_Client?.ReportLogInFailed(type, description);
    public void ReportLogOutSuccess(string context) => m_Client?.ReportLogOutSuccess(context);
    public void ReportLogOutFailed(string description) => m_Client?.ReportLogOutFailed(description);
    public void ReportUserADReward(string itemId, string itemType, string description, string value) =>
        m_Client?.ReportUserADReward(itemId, itemType, description, value);
    public void ReportCustomEvent(string eventName, Dictionary<string, string>? eventValues) =>
        m_Client?.ReportCustomEvent(eventName, eventValues);
    public void SetEventProperty(string key, string value) => m_Client?.SetEventProperty(key, value);
    public void RemoveEventProperty(string key) => m_Client?.RemoveEventProperty(key);
}
