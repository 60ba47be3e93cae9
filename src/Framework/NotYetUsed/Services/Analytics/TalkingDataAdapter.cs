/*
 * Starts a TalkingData session and forwards events to the local service as TrackEvent calls.
 * DoAdapterInit needs no matching block to report success: without a TalkingDataConfig the app id
 * is passed as null.
 */
using System.Collections.Generic;

namespace Tolvane;

/// <summary>No mask reaches it.</summary>
public sealed class TalkingDataAdapter : AbstractSDKAdapter, IDataAnalysisAdapter
{
    static readonly LocalService service = LocalService.TalkingData;

    public string Platform => "talkingData";
    public int GetPlatformEnum() => ZOVA.NONE;

    protected override bool DoAdapterInit(SDKConfig config, SDKAdapterConfig? adapterConfig)
    {
        service.Call("SessionStarted", (adapterConfig as TalkingDataConfig)?.appId, "GP");
        service.Call("SetExceptionReportEnabled", true);
        return true;
    }

    public void CustomEvent(string eventID, object? label)
    {
        if (label == null)
            service.Call("TrackEvent", eventID);
        else
            service.Call("TrackEvent", eventID, label.ToString());
    }

    /// <summary>
    /// The whole dictionary travels as the value of "label", even when it is null; CustomEvent
    /// leaves a null label out.
    /// </summary>
    public void CustomEventDic(string eventID, Dictionary<string, object?>? dic) => service.Call("TrackEvent", eventID, "label", dic);
}
