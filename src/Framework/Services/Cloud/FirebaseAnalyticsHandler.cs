/*
 * Brings event parameters to the types the service takes and logs them. The overloads for a single
 * value and for a dictionary both end in the one with name and value pairs, which sends only while
 * isInited is true and converts each value with Typed.
 */
using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;

namespace Tolvane;

/// <summary>Takes events with whole numbers, fractions and texts.</summary>
public sealed class FirebaseAnalyticsHandler(bool enabled) : AbstractFirebaseFuncHandler(enabled)
{
    static readonly LocalService service = LocalService.CloudAnalytics;

    public override void RegisterFunc()
    {
        service.Call("SetAnalyticsCollectionEnabled", true);
        service.Call("SetSessionTimeoutDuration", TimeSpan.FromMinutes(30));
    }

    public void SetUserId(string id) => service.Call("SetUserId", id);
    public void SetUserProperty(string name, string value) => service.Call("SetUserProperty", name, value);

    public void AnalyticsCustom(string name, params (string Name, object Value)[] parameters)
    {
        // Names must differ, since ToDictionary throws on a repeated one. An event without pairs
        // is still logged, as for login.
        if (isInited)
            service.Call("LogEvent", name, parameters.ToDictionary(static part => part.Name, static part => (object?)Typed(part.Value)));
    }

    /// <summary>Nothing is sent without a value, and a single-precision one goes as text.</summary>
    public void AnalyticsCustom(string name, string paramName, object? value)
    {
        if (value != null)
            AnalyticsCustom(name, (paramName, value is float ? Text(value) : value));
    }

    public void AnalyticsCustom(string name, Dictionary<string, object?> dic)
    {
        // One null value stops the whole event. If there is none, or the map is empty,
        // FirstOrDefault gives a default pair whose Key is null, so the pattern fails and the
        // event is sent.
        if (dic.FirstOrDefault(static part => part.Value == null).Key is { } missing)
            Log.e($"FirebaseCustomEventDic error: {name} has no {missing}");
        else
            AnalyticsCustom(name, [.. dic.Select(static part => (part.Key, part.Value!))]);
    }

    /// <summary>
    /// 3 becomes 3L and 0.5f becomes 0.5 as a double; other types go as text, so true is sent as
    /// "True".
    /// </summary>
    static object Typed(object value) => value switch
    {
        int number => (long)number,
        float number => (double)number,
        long or double => value,
        _ => Text(value),
    };

    static string Text(object value) => Convert.ToString(value, CultureInfo.InvariantCulture) ?? "";

    public void AnalyticsLogin() => AnalyticsCustom("login");
    public void AnalyticsScore(int score) => AnalyticsCustom("post_score", ("score", score));
    public void AnalyticsGroupJoin(string groupName) { }
    public void AnalyticsLevelUp(int level, string targetName) => AnalyticsCustom("level_up", ("level", level), ("character", targetName));

    public void ResetAnalyticsData()
    {
        Log.i("Reset analytics data.");
        service.Call("ResetAnalyticsData");
    }

    /// <summary>
    /// Cancellation and failure are tested first because reading Result would throw then. A
    /// cancelled fetch calls neither callback, and a failure goes unreported if onFail is null.
    /// </summary>
    public void FetchAnalyticsInstanceId(Action<string> onSuccess, Action<string>? onFail) =>
        service.Ask("GetAnalyticsInstanceId", DeviceInfoHelper.GetUUID).ContinueWithOnMainThread(task =>
        {
            if (task.IsCanceled)
                Log.i("App instance ID fetch was canceled.");
            else if (task.Problem() is { } problem)
                onFail?.Invoke(problem);
            else
                onSuccess(task.Result);
        });
}
