/*
 * Carries analytics calls to an Android library by method name. EmbedSDKClient gets its inner
 * client from ClientFactory and forwards each call to it; EmbedSDKAndroidClient turns the call
 * into one on the Java class, with Utils converting dictionaries. Init has to come first, as it
 * fetches the application context that the user, report and property calls pass along.
 */
using System;
using System.Collections.Generic;
using Tolvane;

namespace EmbedSDK;

/// <summary>What the publisher's analytics understand.</summary>
public interface IEmbedSDKClient
{
    /// <summary>
    /// The empty bodies let a client implement only what it supports. The price is that a method
    /// whose signature no longer matches compiles all the same, and calls through the interface end
    /// silently here.
    /// </summary>
    void Init(EmbedSDKConfig config) { }
    /// <summary>Only these events are reported.</summary>
    void SetWhitelist(List<string> events) { }
    /// <summary>These events are not.</summary>
    void SetBlacklist(List<string> events) { }
    void SetUserProperty(string key, string value) { }
    void SetUserAppId(string userAppId) { }
    void ReportSignUpSuccess(string type) { }
    void ReportSignUpFailed(string type, string description) { }
    void ReportLogInSuccess(string type) { }
    void ReportLogInFailed(string type, string description) { }
    void ReportLogOutSuccess(string context) { }
    void ReportLogOutFailed(string description) { }
    void ReportUserADReward(string itemId, string itemType, string description, string value) { }
    void ReportCustomEvent(string eventName, Dictionary<string, string>? eventValues) { }
    void SetEventProperty(string key, string value) { }
    void RemoveEventProperty(string key) { }
}

/// <summary>The way to the library of whatever system the game runs on.</summary>
public sealed class EmbedSDKClient : IEmbedSDKClient
{
    /// <summary>
    /// Typed as the interface, because the default bodies cannot be reached through a class type.
    /// </summary>
    readonly IEmbedSDKClient mClient = ClientFactory.GetEmbedSDKClient();

    /// <summary>
    /// Each method needs its own forwarder: without one, a call through the interface would stop at
    /// the empty default body.
    /// </summary>
    public void Init(EmbedSDKConfig config) => mClient.Init(config);
    public void SetWhitelist(List<string> events) => mClient.SetWhitelist(events);
    public void SetBlacklist(List<string> events) => mClient.SetBlacklist(events);
    public void SetUserProperty(string key, string value) => mClient.SetUserProperty(key, value);
    public void SetUserAppId(string userAppId) => mClient.SetUserAppId(userAppId);
    public void ReportSignUpSuccess(string type) => mClient.ReportSignUpSuccess(type);
    public void ReportSignUpFailed(string type, string description) => mClient.ReportSignUpFailed(type, description);
    public void ReportLogInSuccess(string type) => mClient.ReportLogInSuccess(type);
    public void ReportLogInFailed(string type, string description) => mClient.ReportLogInFailed(type, description);
    public void ReportLogOutSuccess(string context) => mClient.ReportLogOutSuccess(context);
    public void ReportLogOutFailed(string description) => mClient.ReportLogOutFailed(description);
    public void ReportUserADReward(string itemId, string itemType, string description, string value) =>
        mClient.ReportUserADReward(itemId, itemType, description, value);
    public void ReportCustomEvent(string eventName, Dictionary<string, string>? eventValues) =>
        mClient.ReportCustomEvent(eventName, eventValues);
    public void SetEventProperty(string key, string value) => mClient.SetEventProperty(key, value);
    public void RemoveEventProperty(string key) => mClient.RemoveEventProperty(key);
}

public static class ClientFactory
{
    /// <summary>
    /// Needs no check of the system, since the Android client does nothing when the class is not
    /// found.
    /// </summary>
    public static IEmbedSDKClient GetEmbedSDKClient() => new EmbedSDKAndroidClient();
}

public static class Utils
{
    /// <summary>As the library takes it; none for none.</summary>
    public static AndroidObject? DictToMap(Dictionary<string, string>? dic)
    {
        // Also null if the Java class is not found; the loop then runs without effect.
        var map = dic == null ? null : AndroidObject.Class("java.util.HashMap");
        // A null dictionary is walked as an empty one, as foreach over null would throw.
        foreach (var (key, value) in dic ?? [])
            map?.Call("put", key, value);
        return map;
    }
}

/// <summary>
/// Takes all its methods from the interface, so it accepts every call and does nothing.
/// </summary>
public sealed class EmbedSDKDummyClient : IEmbedSDKClient;

/// <summary>Silent if the system lacks the library.</summary>
public sealed class EmbedSDKAndroidClient : IEmbedSDKClient
{
    /// <summary>
    /// The class receives the reporting calls, the instance only the setup in Init. Either may be
    /// null, which is why calls on them use "?.".
    /// </summary>
    readonly AndroidObject? mEmbedMgrClass = AndroidObject.Class("fenwarde.embed.EmbedSDK"), mEmbedMgrInstance;
    /// <summary>
    /// Null until Init; calls made earlier pass null in its place.
    /// </summary>
    AndroidObject? mContext;

    public EmbedSDKAndroidClient() => mEmbedMgrInstance = mEmbedMgrClass?.Call("getInstance");

    public void Init(EmbedSDKConfig config)
    {
        // Fetched before the chain below, whose last call hands it over.
        mContext = AndroidObject.Class("activity")?.Call("getApplication");
        // Each call is made on what the one before returned, with init last, after the switches.
        // If the instance is null, the "?." skips the whole chain. Only debug mode and AppsFlyer
        // follow the config.
        mEmbedMgrInstance?.Call("enableDebugMode", config.isDebugMode).Call("enableAppsFlyer", config.enableAF).Call("enableUmeng", false)
            .Call("enableFacebook", false).Call("enableFireBase", false).Call("init", mContext);
    }

    /// <summary>
    /// Puts the context in front: Call("setUserAppId", "x") becomes setUserAppId(mContext, "x").
    /// </summary>
    void Call(string method, params ReadOnlySpan<object?> arguments) => mEmbedMgrClass?.Call(method, [mContext, .. arguments]);

    /// <summary>
    /// Goes to the class directly, without the context. The list travels as one text: "a" and "b"
    /// become "a,b", an empty list "".
    /// </summary>
    public void SetWhitelist(List<string> events) => mEmbedMgrClass?.Call("setWhitelist", string.Join(",", events));
    public void SetBlacklist(List<string> events) => mEmbedMgrClass?.Call("setBlacklist", string.Join(",", events));
    public void SetUserProperty(string key, string value) => Call("setUserProperty", key, value);
    public void SetUserAppId(string userAppId) => Call("setUserAppId", userAppId);
    public void ReportSignUpSuccess(string type) => Call("reportSignUpSuccess", type);
    public void ReportSignUpFailed(string type, string description) => Call("reportSignUpFailed", type, description);
    public void ReportLogInSuccess(string type) => Call("reportLogInSuccess", type);
    public void ReportLogInFailed(string type, string description) => Call("reportLogInFailed", type, description);
    public void ReportLogOutSuccess(string context) => Call("reportLogOutSuccess");
    public void ReportLogOutFailed(string description) => Call("reportLogOutFailed", description);
    public void ReportUserADReward(string itemId, string itemType, string description, string value) =>
        Call("reportUserADReward", itemId, itemType, description, value);
    /// <summary>
    /// Null values reach the library as a null map, not an empty one.
    /// </summary>
    public void ReportCustomEvent(string eventName, Dictionary<string, string>? eventValues) =>
        Call("reportCustomEvent", eventName, Utils.DictToMap(eventValues));
    public void SetEventProperty(string key, string value) => Call("setEventProperty", key, value);
    public void RemoveEventProperty(string key) => Call("removeEventProperty", key);
}
