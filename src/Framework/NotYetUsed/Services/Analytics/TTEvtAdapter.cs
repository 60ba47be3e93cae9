/*
 * Wraps an event's label for TTEventSender, which also keeps the values of trials. OnABTestConfs
 * fills the static dictionary from a text of pairs and sets a flag that makes it ignore later
 * answers; GetABTestConf reads the values by key. A reset clears dictionary and flag together, so
 * that a new answer is accepted again.
 */
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>No mask reaches it, and its service takes no events.</summary>
public sealed class TTEvtAdapter : AbstractSDKAdapter, IDataAnalysisAdapter
{
    public string Platform => "tea";
    public int GetPlatformEnum() => ZOVA.NONE;

    public void CustomEvent(string eventID, object? label) =>
        TTEventSender.TTEventSendV3(eventID, new() { ["label"] = label?.ToString() ?? "null" });
}

/// <summary>Knows what the player's group of a trial gets.</summary>
public static class TTEventSender
{
    static readonly Dictionary<string, string> m_ABConfDic = [];
    static bool m_HasFetchLibraIos;

    static TTEventSender() => Statics.OnReset(() =>
    {
        m_ABConfDic.Clear();
        m_HasFetchLibraIos = false;
    });

    public static void TTEventSendV3(string name, Dictionary<string, string> dic) { }
    public static void GetABTestConfs() { }

    /// <summary>
    /// A fetched value comes first, then the one in the preferences; defaultValue is handed on as
    /// the last resort.
    /// </summary>
    public static string GetABTestConf(string key, string defaultValue) =>
        m_ABConfDic.GetValueOrDefault(key) ?? Preferences.GetText("LibraABConfig_" + key, defaultValue);

    /// <summary>Takes pairs such as a=1=b=2. The first answer that can be read counts.</summary>
    public static void OnABTestConfs(string result)
    {
        if (string.IsNullOrEmpty(result) || m_HasFetchLibraIos)
            return;
        // An answer that broke off at a duplicate key leaves its first pairs behind; they must not
        // mix with this one.
        m_ABConfDic.Clear();
        // The text a=1=b=2 gives the pairs (a, 1) and (b, 2). In a=1=b the last chunk has one part
        // only and is dropped.
        var pairs = Helper.String2ListString(result.Replace("\"", ""), "=").ConvertAll(static part => part.Trim()).Chunk(2)
            .Where(static pair => pair.Length == 2).ToList();
        foreach (var pair in pairs)
            if (!m_ABConfDic.TryAdd(pair[0], pair[1]))
            {
                Log.e("abconfs exception:" + pair[0] + " comes twice");
                // Leaves the flag unset and sends no event, so the next answer is still read.
                return;
            }
        if (pairs.Count > 0)
            EventSystem.S.Send(SDKEventID.OnLibraABAllFetch);
        m_HasFetchLibraIos = true;
    }
}
