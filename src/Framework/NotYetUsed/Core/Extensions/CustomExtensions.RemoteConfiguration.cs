/*
 * Asks a configuration service for a single value. FetchRemoteConfParams builds the request, sends
 * it from a pool thread and posts the answer to the main thread, where TakeAnswer checks it before
 * the callback runs.
 */
using System;
using System.Collections.Generic;
using System.Text.Json;
using System.Threading.Tasks;
using Quillmar.Engine;

namespace Tolvane;

public static partial class CustomExtensions
{
    /// <summary>
    /// Name, channel and key are escaped so that each stays one segment of the path: "a/b" becomes
    /// "a%2Fb". The base address goes in as it stands.
    /// </summary>
    public static RemoteRequest GetRequestHelper_GetRemoteConf(string appName, string key,
        string channelId, string baseUrl, IReadOnlyDictionary<string, string>? headers = null) =>
        new("GET", $"{baseUrl}/v1/kv/{Uri.EscapeDataString(appName)}/{Uri.EscapeDataString(channelId)}/{Uri.EscapeDataString(key)}") { Headers = headers ?? new Dictionary<string, string>() };

    /// <summary>The callback gets the value on the main thread; it is not called if there is none, or if asking fails.</summary>
    public static void FetchRemoteConfParams(string appName, string key, Action<string> responseCallback,
        string channelId, string baseUrl, IReadOnlyDictionary<string, string>? headers = null)
    {
        // Built before the task starts, so a null name, channel or key throws at the caller and is
        // not just logged.
        var request = GetRequestHelper_GetRemoteConf(appName, key, channelId, baseUrl, headers);
        Task.Run(async () =>
        {
            try
            {
                var (status, body) = await request.Send();
                MainThread.Post(() => TakeAnswer(status, body, responseCallback));
            }
            catch (Exception exception)
            {
                EngineLog.Error(exception.Message);
            }
        });
    }

    internal static void TakeAnswer(int status, string body, Action<string> responseCallback)
    {
        if (status != 200)
        {
            EngineLog.Error($"{status} >>> {body}");
            return;
        }
        // This covers the callback too: what it throws is logged here and goes no further.
        try
        {
            // An answer without success, or with a missing or empty value, ends here with neither
            // a log entry nor a call.
            if (JsonSerializer.Deserialize<RemoteConfResponse>(body) is { success: true, data.v: { Length: > 0 } value })
                responseCallback(value);
        }
        catch (Exception exception)
        {
            EngineLog.Error("remote conf :" + exception);
        }
    }
}
