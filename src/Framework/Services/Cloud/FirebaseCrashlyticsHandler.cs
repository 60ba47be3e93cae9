/*
 * Passes each call straight on to the local crash service, without keeping anything or checking
 * whether this handler was enabled or started.
 */
using System;

namespace Tolvane;

/// <summary>What helps to understand a crash.</summary>
public sealed class FirebaseCrashlyticsHandler(bool enabled) : AbstractFirebaseFuncHandler(enabled)
{
    static readonly LocalService service = LocalService.CloudCrashes;

    public void Log(string message) => service.Call("Log", message);
    /// <summary>
    /// Only the message text goes along, not the exception's type or stack.
    /// </summary>
    public void LogException(Exception exception) => service.Call("LogException", exception.Message);
    public void SetCustomKey(string key, string value) => service.Call("SetCustomKey", key, value);
    public void SetUserID(string id) => service.Call("SetUserId", id);
}
