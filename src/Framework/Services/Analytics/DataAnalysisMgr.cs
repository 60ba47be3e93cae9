using System;
using System.Collections.Generic;
using System.Globalization;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// The way to all analytics services: a call goes to those of its mask (<see cref="ZOVA"/>) in the order in which they were
/// registered. Before that, events are only counted.
/// </summary>
[TMonoSingleton("[SDK]/DataAnalysisMgr")]
public sealed partial class DataAnalysisMgr : TMonoSingleton<DataAnalysisMgr>, IPanelEventLogger
{
    const string KEY_APP_INSTALL_TIME = "key_install1027", m_FakeUserTag = "fake_user_tag";
    const int CountedDays = 30, RetentionDelay = 5, FirstOpenDelay = 15;

    readonly List<IDataAnalysisAdapter> m_Adapters = [];
    readonly Dictionary<string, object?> m_EvtParamDict = [];
    readonly HashSet<string> m_SingleEventMap = [];
    int m_InstallDays;
    bool m_IsFakeUser;

    /// <summary>The services can be reached.</summary>
    public bool isAdapterInited { get; private set; }

    /// <summary>What services may add to every event.</summary>
    public Dictionary<string, object?>? EvtStaticParaDict { get; private set; }

    public void SetStaticEvtParaDict(Dictionary<string, object?>? dic) => EvtStaticParaDict = dic;

    string m_InstallDaysString => m_InstallDays.ToString(CultureInfo.InvariantCulture);
    string m_InstallDaysStringMax => m_InstallDays >= CountedDays ? "30" : m_InstallDaysString;

    public void Init()
    {
        m_IsFakeUser = Preferences.GetInt(m_FakeUserTag) > 0;
        UIMgr.S.panelEventLogger = this;
        InitInstallDays();
        EventSystem.S.Register(SDKEventID.OnDataAnalysisRegistered, static (_, _) => { });
        App.FocusChanged += OnFocusChange;
        App.Quitting += OnQuit;
        Log.i("Init[DataAnalysisMgr]：" + DataAnalysisFPS.S.Object.Name);
    }

    /// <summary>Counted from the midnight before the first start. A run that passes midnight keeps its day.</summary>
    void InitInstallDays()
    {
        var now = Clock.WallTime;
        if (KeptValues.GetTime(KEY_APP_INSTALL_TIME) is not { } installed)
        {
            installed = now.Date;
            KeptValues.Set(KEY_APP_INSTALL_TIME, installed);
            KeptValues.Set(DataAnalysisDefine.FIRST_INSTALL_TIME, now);
            SavedGame.Save();
        }
        m_InstallDays = (now - installed).Days;
    }

    public void InitSupplement()
    {
        InitSupportedAdapter(SDKConfig.S);
        isAdapterInited = true;
        Timer.S.Post2Really(_ => CheckRetention(), RetentionDelay);
    }

    void InitSupportedAdapter(SDKConfig config)
    {
        m_Adapters.Clear();
        var services = config.dataAnalysisConfig;
        if (!services.isEnable)
        {
            Log.w("DataAnalysis System Is Not Enable.");
            return;
        }
        RegisterAdapter(config, services.facebookConfig);
        RegisterAdapter(config, services.adjustAdapterConfig);
        RegisterAdapter(config, services.firebaseConfig);
        RegisterAdapter(config, services.thinkingDataAnalysisConfig);
        RegisterAdapter(config, services.appsflyerConfig);
        Timer.S.Post2Really(_ => ReportFirstOpen(), FirstOpenDelay);
    }

    void RegisterAdapter(SDKConfig config, SDKAdapterConfig service)
    {
        if (!service.isEnable)
            return;
        var name = service.adapterClassName;
        if (CustomExtensions.GetTypeByName(name) == null)
            Log.w("Not Support DataAnalysis:" + name);
        else if (CustomExtensions.CreateHandler<IDataAnalysisAdapter>(name) is not { } adapter)
            Log.e("DataAnalysis Adapter Create Failed:" + name);
        else if (!adapter.InitWithConfig(config, service))
            Log.w("Failed Register DataAnalysisAdapter:" + name);
        else
        {
            m_Adapters.Add(adapter);
            Log.i("Success Register DataAnalysisAdapter:" + name);
        }
    }

    void OnFocusChange(bool focus) => m_Adapters.ForEach(static adapter => adapter.OnApplicationFocus());

    /// <summary>The last moment in which a service can send what it holds back.</summary>
    void OnQuit() => m_Adapters.ForEach(static adapter => adapter.OnApplicationQuit());

    protected override void OnDestroyed()
    {
        App.FocusChanged -= OnFocusChange;
        App.Quitting -= OnQuit;
    }

    /// <summary>From now on, what is sent with the shared parameters goes nowhere.</summary>
    public void SetFakeUserTag(bool isFakeUser)
    {
        Preferences.Set(m_FakeUserTag, isFakeUser ? 1 : 0);
        m_IsFakeUser = isFakeUser;
    }

    public int GetPlatformEnum() => ZOVA.ALL;

    /// <summary>Begins the parameters of an event. All share one map: fill it and send it in one go.</summary>
    public DataAnalysisMgr ResetEventMap()
    {
        m_EvtParamDict.Clear();
        return this;
    }

    /// <summary>The first value of a key stays.</summary>
    public DataAnalysisMgr AddEventParam(string key, object? value)
    {
        if (key == null || !m_EvtParamDict.TryAdd(key, value))
            Log.w($"AddEventParam Error: key = {key} value = {value}");
        return this;
    }

    void Forward(int sendPlatform, Action<IDataAnalysisAdapter> call)
    {
        foreach (var adapter in m_Adapters)
            if (ZOVA.CheckIsActivePlatform(adapter.GetPlatformEnum(), sendPlatform))
                call(adapter);
    }

    void ForwardAndCount(string eventID, int sendPlatform, Action<IDataAnalysisAdapter> call)
    {
        Forward(sendPlatform, call);
        EventSendTimesRecorder.S.AddEventSendTimes(eventID);
    }

    public void CustomEvent(string eventID, int sendPlatform, object? label = null) =>
        ForwardAndCount(eventID, sendPlatform, adapter => adapter.CustomEvent(eventID, label));

    /// <summary>With the parameters added before.</summary>
    public void CustomEventDic(string eventID, int sendPlatform)
    {
        if (!m_IsFakeUser)
            CustomEventDic(eventID, sendPlatform, m_EvtParamDict);
    }

    /// <summary>Also for fake users.</summary>
    public void CustomEventDic(string eventID, int sendPlatform, Dictionary<string, object?>? dic) =>
        ForwardAndCount(eventID, sendPlatform, adapter => adapter.CustomEventDic(eventID, dic));

    public void CustomValueEvent(string eventID, int sendPlatform, float value, string? label, Dictionary<string, object?>? dic) =>
        ForwardAndCount(eventID, sendPlatform, adapter => adapter.CustomValueEvent(eventID, value, label, dic));

    /// <summary>The first ones are numbered: "name_0" to "name_max".</summary>
    public void CustomAutoSuffixEvent(string eventID, int sendPlatform, int maxTimes, object? label = null)
    {
        var name = Numbered(eventID, maxTimes);
        ForwardAndCount(eventID, sendPlatform, adapter => adapter.CustomEvent(name, label));
    }

    public void CustomAutoSuffixEventDic(string eventID, int sendPlatform, int maxTimes, Dictionary<string, object?>? dic)
    {
        var name = Numbered(eventID, maxTimes);
        ForwardAndCount(eventID, sendPlatform, adapter => adapter.CustomEventDic(name, dic));
    }

    static string Numbered(string eventID, int maxTimes) =>
        EventSendTimesRecorder.S.GetEventSendTimes(eventID) is var times && times > maxTimes ? eventID : $"{eventID}_{times}";

    /// <summary>Once since the game was installed, however it was sent.</summary>
    public void CustomEventLifeCircleSingle(string eventID, int sendPlatform, object? label = null)
    {
        if (IsFirstEver(eventID))
            CustomEvent(eventID, sendPlatform, label);
    }

    public void CustomEventDicLifeCircleSingle(string eventID, int sendPlatform, Dictionary<string, object?>? dic)
    {
        if (IsFirstEver(eventID))
            CustomEventDic(eventID, sendPlatform, dic);
    }

    static bool IsFirstEver(string eventID)
    {
        if (string.IsNullOrEmpty(eventID) || Preferences.GetInt(eventID) > 0)
            return false;
        Preferences.Set(eventID, 1);
        SavedGame.Save();
        return true;
    }

    /// <summary>Once with each label while the game runs.</summary>
    public void CustomEventSingleton(string eventID, int sendPlatform, string? label = null)
    {
        if (m_SingleEventMap.Add(eventID + label))
            CustomEvent(eventID, sendPlatform, label);
    }

    /// <summary>The label tells how many days ago the game was installed.</summary>
    /// <param name="max">From 30 on the days are not told apart.</param>
    public void CustomEventWithDate(string eventID, int sendPlatform, string? label = null, bool max = false)
    {
        var days = max ? m_InstallDaysStringMax : m_InstallDaysString;
        CustomEvent(eventID, sendPlatform, string.IsNullOrEmpty(label) ? days : $"{label}_{days}");
    }

    /// <summary>Once a day.</summary>
    public void CustomEventDailySingle(string eventID, int sendPlatform, string? label = null, bool max = false)
    {
        // The plain name is where its sends are counted.
        var key = eventID + label + "_day";
        if (Preferences.GetInt(key, -1) == m_InstallDays)
            return;
        Preferences.Set(key, m_InstallDays);
        SavedGame.Save();
        CustomEventWithDate(eventID, sendPlatform, label, max);
    }

    public void CustomEventDuration(string eventID, int sendPlatform, long duration) =>
        Forward(sendPlatform, adapter => adapter.CustomEventDuration(eventID, duration));
    public void CustomEventMapValue(string key, int sendPlatform, string value) =>
        Forward(sendPlatform, adapter => adapter.CustomEventMapValue(key, value));
    public void CustomEventMapSend(string eventID, int sendPlatform) =>
        Forward(sendPlatform, adapter => adapter.CustomEventMapSend(eventID));
    public void CustomAdRevenueEvent(string eventID, int sendPlatform, double revenue) =>
        Forward(sendPlatform, adapter => adapter.CustomAdRevenueEvent(eventID, revenue));

    /// <summary>Only one service wants to know of each ad.</summary>
    public void CustomAdValueEvent(string? eventID, int sendPlatform, AdHandlerInfo info) =>
        Forward(sendPlatform, adapter => (adapter as AppsflyerDataAdapter)?.CustomAdValueEvent(eventID, info));

    public void LevelBegin(string levelID, int sendPlatform) => Forward(sendPlatform, adapter => adapter.LevelBegin(levelID));
    public void LevelComplate(string levelID, int sendPlatform) => Forward(sendPlatform, adapter => adapter.LevelComplate(levelID));
    public void LevelFailed(string levelID, int sendPlatform, string reason) =>
        Forward(sendPlatform, adapter => adapter.LevelFailed(levelID, reason));
    public void Pay(int sendPlatform, double cash, double coin) => Forward(sendPlatform, adapter => adapter.Pay(cash, coin));
    public void SetUserLevel(int level, int sendPlatform) => Forward(sendPlatform, adapter => adapter.SetUserLevel(level));

    /// <summary>Something lasting about the player.</summary>
    public void SetUserProp(string name, int sendPlatform, object? value) =>
        Forward(sendPlatform, adapter => adapter.SetUserProp(name, value));

    /// <summary>Adds to a number about the player.</summary>
    public void AddUserProp(string name, int sendPlatform, object value) =>
        Forward(sendPlatform, adapter => adapter.AddUserProp(name, value));

    /// <summary>The next event of that name tells how long it took.</summary>
    public void BeginTrackTimeEvent(string eventID, int sendPlatform) =>
        Forward(sendPlatform, adapter => adapter.BeginTrackTimeEvent(eventID));
}
