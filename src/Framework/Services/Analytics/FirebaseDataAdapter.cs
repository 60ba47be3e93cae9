/*
 * Passes events to the analytics handler of FirebaseMgr once that exists. InitWithConfig only
 * subscribes to OnFirebaseReady; OnSDKInited then opens the gate m_Init, which is checked before
 * an event is sent. Custom events go through CustomEventDic, which adds the send count, while
 * level, purchase and level-up events go through Send without it.
 */
using System.Collections.Generic;

namespace Tolvane;

/// <summary>The analytics of the cloud services. What is reported before they are ready is lost.</summary>
public sealed class FirebaseDataAdapter : IDataAnalysisAdapter
{
    readonly Dictionary<string, object?> m_EventMap = [];
    bool m_Init;

    /// <summary>
    /// Use it only behind m_Init, which becomes true only when the handler was found.
    /// </summary>
    static FirebaseAnalyticsHandler Handler => FirebaseMgr.S.analyticsHandler!;

    public int GetPlatformEnum() => ZOVA.Firebase;

    public bool InitWithConfig(SDKConfig config, SDKAdapterConfig? adapterConfig)
    {
        EventSystem.S.Register(SDKEventID.OnFirebaseReady, OnSDKInited);
        (AdValueEvtMgr.FIREBASE_PARAM_VALUE, AdValueEvtMgr.FIREBASE_PARAM_CURRENCY) = ("value", "currency");
        return true;
    }

    void OnSDKInited(int key, params object[] args)
    {
        m_Init = FirebaseMgr.S.analyticsHandler != null;
        if (!m_Init)
            return;
        Handler.SetUserProperty("user_app_id", DeviceInfoHelper.GetUUID());
        Handler.FetchAnalyticsInstanceId(static id => Handler.SetUserProperty("message_token", id), null);
    }

    public void CustomEvent(string eventID, object? label)
    {
        // The map is reused and AddTo never overwrites, so without clearing, the next event would
        // carry the old send count and perhaps the old label.
        m_EventMap.Clear();
        if (label != null)
            m_EventMap["description"] = label;
        CustomEventDic(eventID, m_EventMap);
    }

    public void CustomEventDic(string eventID, Dictionary<string, object?>? dic)
    {
        if (!m_Init)
            return;
        dic ??= [];
        // The number leaves out the send under way, because DataAnalysisMgr counts after
        // forwarding: a stored 2 goes out as 2 and then becomes 3.
        EventSendTimesRecorder.S.AddTo(dic, eventID);
        Handler.AnalyticsCustom(eventID, dic);
    }

    public void CustomValueEvent(string eventID, float value, string? label, Dictionary<string, object?>? dic)
    {
        // Value and label are not sent; only the map is, and without one there is no event.
        if (dic != null)
            CustomEventDic(eventID, dic);
    }

    public void LevelBegin(string levelID) => Send(DataAnalysisDefine.EVENTID_STARTLEVEL, ("levelID", levelID));
    public void LevelComplate(string levelID) => Send(DataAnalysisDefine.EVENTID_OVERLEVEL, ("levelID", levelID));
    public void LevelFailed(string levelID, string reason) =>
        Send(DataAnalysisDefine.EVENTID_DYING, ("levelID", levelID), ("reason", reason));
    public void Pay(double cash, double coin) => Send("purchase", ("purchase", cash), ("itemNumber", coin));
    public void SetUserLevel(int level) => Send("LevelUp", ("level_up", level));

    void Send(string eventID, params (string Name, object Value)[] parameters)
    {
        if (m_Init)
            Handler.AnalyticsCustom(eventID, parameters);
    }
}
