/*
 * Turns events and level progress into calls by name on one shared LocalService. Custom events go
 * out as NewDesignEvent, levels as NewProgressionEvent with the stage reached as first argument.
 */
using System.Collections.Generic;
using System.Globalization;

namespace Tolvane;

/// <summary>Counts events of design, and how players get on.</summary>
public sealed class GameAnalysisAdapter : IDataAnalysisAdapter
{
    static readonly LocalService service = LocalService.GameAnalytics;

    public string Platform => "gameanalysis";
    public int GetPlatformEnum() => ZOVA.GameAnalysis;

    public bool InitWithConfig(SDKConfig config, SDKAdapterConfig? adapterConfig)
    {
        // A config of another type gives a Secret around null, and the result is still true.
        service.Call("Initialize", new Secret((adapterConfig as GameAnalysisConfig)?.setting));
        return true;
    }

    public void CustomEvent(string eventID, object? label)
    {
        // Only a float is sent as a number. Other labels join the name: "shop" with the int 3
        // gives "shop:3", with null or "" just "shop". The invariant culture keeps 1.5 from
        // becoming "1,5" on some devices.
        if (label is float value)
            service.Call("NewDesignEvent", eventID, value);
        else if (string.Create(CultureInfo.InvariantCulture, $"{label}") is not "" and var text)
            service.Call("NewDesignEvent", $"{eventID}:{text}");
        else
            service.Call("NewDesignEvent", eventID);
    }

    public void CustomEventDic(string eventID, Dictionary<string, object?>? dic) => service.Call("NewDesignEvent", eventID, dic);

    public void LevelBegin(string levelID) => service.Call("NewProgressionEvent", "Start", levelID);
    public void LevelComplate(string levelID) => service.Call("NewProgressionEvent", "Complete", levelID);
    public void LevelFailed(string levelID, string reason) => service.Call("NewProgressionEvent", "Fail", levelID, reason);
}
