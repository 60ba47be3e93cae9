/*
 * Sends analytics events to a client that calls the Android class "rangers". RangersAdapter checks
 * its configuration block and initialises the client; its events go through the one instance that
 * RangersClientMgr creates on first use and keeps. InitConf has to come before user ids and
 * events, because RangersAndroidClient holds no service until then and drops those calls without a
 * message.
 */
using System.Collections.Generic;

namespace Tolvane;

public sealed class RangersAdapter : AbstractSDKAdapter, IDataAnalysisAdapter
{
    public string Platform => "rangers";
    public int GetPlatformEnum() => ZOVA.Ranger;

    static IRangersClient Client => RangersClientMgr.S.GetInstance();

    protected override bool DoAdapterInit(SDKConfig config, SDKAdapterConfig? adapterConfig)
    {
        // A missing block, one of another type or an empty appId ends in false before the client
        // is created.
        if (adapterConfig is not RangersConfig { appId: not "" } block)
            return false;
        // A channel in the block wins; only an empty one falls back to the channelID of the whole
        // game.
        Client.InitConf(block.appId, block.channel == "" ? config.channelID : block.channel);
        return true;
    }

    /// <summary>
    /// The dictionary is never null here: label 5 is sent as label="5", a null label as
    /// null="null".
    /// </summary>
    public void CustomEvent(string eventID, object? label) =>
        Client.SendEvent(eventID, label == null ? new() { ["null"] = "null" } : new() { ["label"] = label.ToString() });

    public void CustomEventDic(string eventID, Dictionary<string, object?>? dic) => Client.SendEvent(eventID, dic);
}

/// <summary>Takes events, and knows what the player's group of a trial gets.</summary>
public interface IRangersClient
{
    /// <summary>
    /// Thanks to these default bodies a client may implement only what it supports.
    /// RangersAndroidClient overrides none of the trial queries, so like RangersDummyClient it
    /// answers them with the caller's default.
    /// </summary>
    void InitConf(string appId, string channel) { }
    void SetUserId(string uuid) { }
    void SendEvent(string label, Dictionary<string, object?>? dic) { }
    int GetABIntValue(string key, int defaultValue) => defaultValue;
    string GetABStringValue(string key, string defaultValue) => defaultValue;
    bool GetABBoolValue(string key, bool defaultValue) => defaultValue;
    string? GetABVersion() => null;
}

public sealed class RangersClientMgr : TSingleton<RangersClientMgr>
{
    IRangersClient? m_RangersInstance;

    public IRangersClient GetInstance() => m_RangersInstance ??= new RangersAndroidClient();
}

/// <summary>Takes nothing before it is initialised.</summary>
public sealed class RangersAndroidClient : IRangersClient
{
    AndroidObject? service;

    public void InitConf(string appId, string channel)
    {
        service = AndroidObject.Class("rangers");
        service?.Call("init", appId, channel, "uri config 1", "picker", "ab test", "play tracking", "auto start");
    }

    public void SetUserId(string uuid) => service?.Call("setUserUniqueID", uuid);

    public void SendEvent(string label, Dictionary<string, object?>? dic)
    {
        if (dic == null)
            service?.Call("onEventV3", label);
        else
            service?.Call("onEventV3", label, dic);
    }
}

public sealed class RangersDummyClient : IRangersClient;
