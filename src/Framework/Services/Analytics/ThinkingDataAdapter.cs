/*
 * Sends events and player properties to a LocalService, adding to each event on the way. Events
 * end in CustomEventDic, which adds the send count, then the shared parameters of DataAnalysisMgr,
 * then the duration if BeginTrackTimeEvent started a timer under that name. Player properties skip
 * these steps and go straight to the service.
 */
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>What the players do in the game, for those who make it.</summary>
public sealed class ThinkingDataAdapter : IDataAnalysisAdapter
{
    static readonly LocalService service = LocalService.ThinkingData;

    /// <summary>When the events began that tell how long they took.</summary>
    readonly Dictionary<string, double> timers = [];
    readonly Dictionary<string, object?> m_EventMap = [];
    bool m_Init;

    public int GetPlatformEnum() => ZOVA.ThinkingData;

    public bool InitWithConfig(SDKConfig config, SDKAdapterConfig? adapterConfig)
    {
        // Must be set before the event at the end of this method, which CustomEventDic would
        // otherwise drop.
        m_Init = true;
        EventSystem.S.Register(SDKEventID.OnSDKConfSuccFetched, OnSDKConfSuccFetched);
        service.Call("EnableAutoTrack", "start", "end", "crash", "install", "scene load", "scene unload");
        service.Call("Start");
        service.Call("EnableThirdPartySharing", "appsflyer");
        LocalService.Appsflyer.Call("SetCustomerUserId", DeviceInfoHelper.GetUUID());
        CustomEvent("s_thinkingdata_init", null);
        return true;
    }

    /// <summary>
    /// Returns the one shared map, valid until the next call refills it; a null value leaves it
    /// empty.
    /// </summary>
    Dictionary<string, object?> Single(string key, object? value)
    {
        m_EventMap.Clear();
        if (value != null)
            m_EventMap[key] = value;
        return m_EventMap;
    }

    public void CustomEvent(string eventID, object? label) => CustomEventDic(eventID, Single("description", label));

    public void CustomEventDic(string eventID, Dictionary<string, object?>? dic)
    {
        if (!m_Init)
            return;
        dic ??= [];
        EventSendTimesRecorder.S.AddTo(dic, eventID);
        dic = WithStaticParameters(dic);
        // Removing the timer makes it count for one event only: begun at 12.0 and sent at 15.5,
        // that event gets 3.5. The copy keeps the duration out of the caller's map.
        if (timers.Remove(eventID, out var begin))
            dic = new(dic) { ["#duration"] = Clock.RealNow - begin };
        service.Call("Track", eventID, dic);
    }

    static Dictionary<string, object?> WithStaticParameters(Dictionary<string, object?> dic)
    {
        if (DataAnalysisMgr.S.EvtStaticParaDict == null)
            return dic;
        // Listeners may update the shared parameters here, so the property is read again
        // afterwards: it may be another map by then, or null.
        EventSystem.S.Send(SDKEventID.OnEvtStaticParaDictUpdate);
        var common = DataAnalysisMgr.S.EvtStaticParaDict ?? [];
        // Building a dictionary from the joined pairs throws on a repeated key, hence the check.
        // One clash leaves out all shared parameters: an event with a and b, against shared b and
        // c, goes out with just a and b.
        if (!common.Keys.Any(dic.ContainsKey))
            return new(dic.Concat(common));
        Log.e("AddEventParam Error");
        return dic;
    }

    public void CustomValueEvent(string eventID, float value, string? label, Dictionary<string, object?>? dic)
    {
        if (dic != null)
            CustomEventDic(eventID, dic);
    }

    public void LevelBegin(string levelID) => CustomEvent(DataAnalysisDefine.S_LEVEL_BEGIN, levelID);
    public void LevelComplate(string levelID) => CustomEvent(DataAnalysisDefine.S_LEVEL_COMPLATE, levelID);
    public void LevelFailed(string levelID, string reason) => CustomEvent(DataAnalysisDefine.S_LEVEL_FAILED, levelID);

    public void BeginTrackTimeEvent(string eventID) => timers[eventID] = Clock.RealNow;

    public void SetUserProp(string name, object? value) => service.Call("UserSet", Single(name, value));
    public void AddUserProp(string name, object value) => service.Call("UserAdd", Single(name, value));

    void OnSDKConfSuccFetched(int key, params object[] args)
    {
        if (Preferences.GetText("AppsFlyerAttr") is not "" and var attribution)
            service.Call("SetSuperProperties", Single("channel_info", attribution));
    }
}
