/*
 * Forwards events to the social network's SDK, with labels, reasons and coins under its parameter
 * names. InitWithConfig starts the SDK only if it is not yet initialized, and returns true without
 * looking at the outcome. Custom events therefore check IsInitialized on each call, and those that
 * come too early are dropped, not queued.
 */
using System.Collections.Generic;
using System.Globalization;

namespace Tolvane;

/// <summary>What the social network wants to know of the game.</summary>
public sealed class FacebookDataAdapter : IDataAnalysisAdapter
{
    const string Description = "fb_description", Level = "fb_level";

    public int GetPlatformEnum() => ZOVA.Facebook;

    public bool InitWithConfig(SDKConfig config, SDKAdapterConfig? adapterConfig)
    {
        if (!SocialNetwork.IsInitialized)
            SocialNetwork.Init(null);
        return true;
    }

    public void CustomEvent(string eventID, object? label) => CustomEventDic(eventID, label == null ? [] : new() { [Description] = label });

    public void CustomEventDic(string eventID, Dictionary<string, object?>? dic)
    {
        if (SocialNetwork.IsInitialized && dic != null)
            SocialNetwork.LogAppEvent(eventID, 1, dic);
    }

    public void CustomValueEvent(string eventID, float value, string? label, Dictionary<string, object?>? dic)
    {
        if (!SocialNetwork.IsInitialized)
            return;
        dic ??= [];
        // A description already in the map is kept; otherwise the label is written into the
        // caller's own map, or into the new one if null was passed.
        if (!string.IsNullOrEmpty(label))
            dic.TryAdd(Description, label);
        SocialNetwork.LogAppEvent(eventID, value, dic);
    }

    public void LevelBegin(string levelID) =>
        SocialNetwork.LogAppEvent(DataAnalysisDefine.EVENTID_STARTLEVEL, 1, new() { [Level] = levelID });
    public void LevelComplate(string levelID) =>
        SocialNetwork.LogAppEvent(DataAnalysisDefine.EVENTID_OVERLEVEL, 1, new() { [Level] = levelID });

    public void LevelFailed(string levelID, string reason) =>
        SocialNetwork.LogAppEvent(DataAnalysisDefine.EVENTID_DYING, 1, new() { [Level] = levelID, [Description] = reason });

    /// <summary>
    /// The invariant culture keeps the text the same on every device: 2.5 coins is "2.5", never
    /// "2,5".
    /// </summary>
    public void Pay(double cash, double coin) =>
        SocialNetwork.LogPurchase(cash, "USD", new() { [Description] = coin.ToString(CultureInfo.InvariantCulture) });
}
