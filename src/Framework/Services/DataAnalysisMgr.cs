using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>The way to the analytics services. None is connected yet: events are only counted.</summary>
[TMonoSingleton("[SDK]/DataAnalysisMgr")]
public sealed class DataAnalysisMgr : TMonoSingleton<DataAnalysisMgr>
{
    readonly Dictionary<string, object?> m_EvtParamDict = [];

    public DataAnalysisMgr ResetEventMap()
    {
        m_EvtParamDict.Clear();
        return this;
    }

    /// <summary>The first value of a key stays.</summary>
    public DataAnalysisMgr AddEventParam(string key, object? value)
    {
        if (!m_EvtParamDict.TryAdd(key, value))
            Log.w($"AddEventParam Error: key = {key} value = {value}");
        return this;
    }

    /// <summary>Something lasting about the player.</summary>
    public void SetUserProp(string name, int sendPlatform, object? value) { }

    /// <summary>Adds to a number about the player.</summary>
    public void AddUserProp(string name, int sendPlatform, double value) { }

    /// <summary>With the parameters added before.</summary>
    public void CustomEventDic(string eventName, int sendPlatform) => Preferences.Set(eventName, Preferences.GetInt(eventName) + 1);

    public void CustomEvent(string eventName, int sendPlatform, string? label = null) => CustomEventDic(eventName, sendPlatform);

    public void PushOpenPanel(string panelName, int sendPlatform) => ResetEventMap().AddEventParam("panel_name", panelName).CustomEventDic("s_panel_open", sendPlatform);

    public void PushSoundStateChange(bool musicEnable, bool soundEnable) =>
        ResetEventMap().AddEventParam("music_state", musicEnable).AddEventParam("sound_state", soundEnable).CustomEventDic("s_sound_state", ZOVA.ThinkingData);

    /// <summary>A step of a guide starts or ends.</summary>
    public void PushGuideEvt(int guideId, int sendPlatform, bool finish) =>
        ResetEventMap().AddEventParam("id", guideId).AddEventParam("status", finish ? "finish" : "start").AddEventParam("fps", ShowFps.S.fps).CustomEventDic("s_guide", sendPlatform);
}
