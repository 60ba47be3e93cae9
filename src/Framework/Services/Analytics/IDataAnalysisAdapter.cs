using System.Collections.Generic;

namespace Tolvane;

/// <summary>
/// Translates what the game reports into the words of one analytics service. What the service has no use for does nothing.
/// </summary>
public interface IDataAnalysisAdapter : ISDKAdapter
{
    /// <summary>Its bit of <see cref="ZOVA"/>.</summary>
    int GetPlatformEnum();

    void OnApplicationQuit() { }
    void OnApplicationFocus() { }
    void LevelBegin(string levelID) { }
    void LevelComplate(string levelID) { }
    void LevelFailed(string levelID, string reason) { }
    void CustomEvent(string eventID, object? label) { }
    void CustomEventDic(string eventID, Dictionary<string, object?>? dic) { }
    void CustomValueEvent(string eventID, float value, string? label, Dictionary<string, object?>? dic) { }
    void CustomAdRevenueEvent(string eventID, double revenue) { }
    void CustomEventDuration(string eventID, long duration) { }
    void CustomEventMapValue(string key, string value) { }
    void CustomEventMapSend(string eventID) { }
    void Pay(double cash, double coin) { }
    void SetUserLevel(int level) { }
    void SetUserProp(string name, object? value) { }
    /// <summary>Adds to a number.</summary>
    void AddUserProp(string name, object value) { }
    void BeginTrackTimeEvent(string eventID) { }
}
