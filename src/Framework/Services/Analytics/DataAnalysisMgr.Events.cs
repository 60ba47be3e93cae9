/*
 * Builds the framework's own events and sends them to the platforms the caller or the method
 * names. Most methods follow one chain: ResetEventMap, then AddEventParam for each detail, then
 * SendMap, which sends the shared m_EvtParamDict. The reset has to come first, or details of an
 * earlier event would be sent again. CheckRetention, ReportFirstOpen and PushStartApp also keep
 * flags and counters in Preferences, so that days and starts are counted across runs.
 */
using Quillmar.Engine;

namespace Tolvane;

/// <summary>The events that the framework itself reports.</summary>
public sealed partial class DataAnalysisMgr
{
    const string TotalStarts = "totalstartappcount", LastStartDay = "lastsaveevtdate", DailyStarts = "dailystartappcount";
    /// <summary>
    /// Days 0 to 3 go to AppsFlyer as well, each as an event of its own.
    /// </summary>
    const int AttributedDays = 3;

    /// <summary>Sends the parameters added before, also for fake users.</summary>
    void SendMap(string eventID, int sendPlatform) => CustomEventDic(eventID, sendPlatform, m_EvtParamDict);

    /// <summary>Each day on which the game runs is told once, counted from the first.</summary>
    /// <param name="isPauseCheck">The player comes back to a running game; that counts as well.</param>
    public void CheckRetention(bool isPauseCheck = false)
    {
        // Without a stamp this is the first day: now is stored as the beginning and the day comes
        // out as 0.
        if (KeptValues.GetStamp(DataAnalysisDefine.FIRST_INSTALL_TIMESTAMP) is not { } first)
        {
            first = Clock.UtcTime;
            Preferences.Set(DataAnalysisDefine.FIRST_INSTALL_TIMESTAMP, CustomExtensions.GetTimeStampUni());
        }
        // Counts calendar days in UTC, not spans of 24 hours: first run at 23:50 and back at 00:10
        // makes day 1.
        var day = (Clock.UtcTime.Date - first.Date).Days;
        Log.i("FPS:" + ShowFps.S.fps);
        var key = $"retention_day_{day}";
        // A clock set back before the first day gives a negative number, which is not reported.
        // Each day has its own key, so a second visit on day 2 ends here.
        if (day < 0 || Preferences.GetInt(key) != 0)
            return;
        // Marked and saved before sending, so a game that ends in between does not tell the same
        // day twice.
        Preferences.Set(key, 1);
        SavedGame.Save();
        ResetEventMap().AddEventParam("retention_day", day).SendMap(DataAnalysisDefine.S_RETENTION_DAY, ZOVA.ThinkingData);
        // There is no reset in between, as retention_day is needed here too. Day 2 is sent as
        // "s_retention_day_2".
        if (day <= AttributedDays)
            SendMap($"{DataAnalysisDefine.S_RETENTION_DAY}_{day}", ZOVA.Appsflyer);
    }

    void ReportFirstOpen()
    {
        // The event's name serves as the key as well, and this method only reads it. Once it is
        // set, the install version and date are not sent again.
        if (Preferences.GetInt(DataAnalysisDefine.S_FIRST_OPEN) == 0)
        {
            SetUserProp("prop_install_version", ZOVA.ThinkingData, App.Version);
            SetUserProp("prop_install_date", ZOVA.ThinkingData, Clock.WallTime);
        }
        ResetEventMap().AddEventParam("install_version", App.Version).AddEventParam("fps", ShowFps.S.fps);
        CustomEventDicLifeCircleSingle(DataAnalysisDefine.S_FIRST_OPEN, ZOVA.ALL, m_EvtParamDict);
    }

    /// <summary>The game was started once more.</summary>
    public void PushStartApp()
    {
        var today = Clock.WallTime.DayOfYear;
        var total = Preferences.GetInt(TotalStarts) + 1;
        // Starts on days 40, 40 and 41 of the year give a daily count of 1, 2 and 1, and a total
        // of 1, 2 and 3.
        var daily = Preferences.GetInt(LastStartDay) == today ? Preferences.GetInt(DailyStarts) + 1 : 1;
        Preferences.Set(TotalStarts, total);
        Preferences.Set(LastStartDay, today);
        Preferences.Set(DailyStarts, daily);
        SavedGame.Save();
        ResetEventMap().AddEventParam("total_count", total).AddEventParam("daily_count", daily).AddEventParam("fps", ShowFps.S.fps)
            .AddEventParam("opengl", DeviceInfo.GetOpenGL()).SendMap(DataAnalysisDefine.S_START_APP, ZOVA.ThinkingData);
    }

    /// <summary>A step of a guide starts or ends.</summary>
    public void PushGuideEvt(int guideId, int sendPlatform, bool finish) => ResetEventMap().AddEventParam("id", guideId)
        .AddEventParam("status", finish ? "finish" : "start").AddEventParam("fps", ShowFps.S.fps)
            .SendMap(DataAnalysisDefine.S_GUIDE, sendPlatform);

    public void PushSoundStateChange(bool musicEnable, bool soundEnable) =>
        ResetEventMap().AddEventParam("music_state", musicEnable).AddEventParam("sound_state", soundEnable)
            .SendMap(DataAnalysisDefine.S_SOUND_STATE, ZOVA.ThinkingData);

    public void PushBindSocial(string platform, int sendPlatform) =>
        ResetEventMap().AddEventParam("platform", platform).SendMap(DataAnalysisDefine.S_SOCIAL_BIND, sendPlatform);

    /// <summary>
    /// Takes its frame rate from DataAnalysisFPS, unlike the other events here, which ask ShowFps.
    /// It is 0 until the first window has been measured, more than five seconds into the run.
    /// </summary>
    public void PushOpenPanel(string panelName, int sendPlatform) =>
        ResetEventMap().AddEventParam("panel_name", panelName).AddEventParam("fps", DataAnalysisFPS.S.FPS)
            .SendMap(DataAnalysisDefine.S_PANEL_OPEN, sendPlatform);

    public void PushButtonClick(string panelName, int sendPlatform, string buttonName) =>
        ResetEventMap().AddEventParam("panel_name", panelName).AddEventParam("button_name", buttonName)
            .SendMap(DataAnalysisDefine.S_PANEL_BUTTON, sendPlatform);

    public void PushSignInEvt(int day, int sendPlatform) =>
        ResetEventMap().AddEventParam("id", day).SendMap(DataAnalysisDefine.S_CHECK_IN, sendPlatform);

    public void PushShowADBanner(int sendPlatform) => CustomEvent(DataAnalysisDefine.S_SHOW_AD_BANNER, sendPlatform);

    public void AF_PushShare(string platform) =>
        ResetEventMap().AddEventParam("platform", platform).AddEventParam("af_description", "share to " + platform)
            .SendMap(DataAnalysisDefine.AF_SHARE, ZOVA.ALL);

    public void AF_PushShowAd(string adType, int sendPlatform) =>
        ResetEventMap().AddEventParam("af_adrev_ad_type", adType).SendMap(DataAnalysisDefine.AF_AD_SHOW, sendPlatform);

    /// <summary>
    /// The arguments stand the other way round than in AF_PushShowAd; as their types differ, a
    /// mix-up does not compile.
    /// </summary>
    public void AF_PushClickAd(int sendPlatform, string adType) =>
        ResetEventMap().AddEventParam("af_adrev_ad_type", adType).SendMap(DataAnalysisDefine.AF_AD_CLICK, sendPlatform);

    /// <summary>
    /// Sent for a start as well as for an end: af_success is then false.
    /// </summary>
    public void AF_PushGuide(int sendPlatform, int id, bool finish) =>
        ResetEventMap().AddEventParam("af_content_id", id).AddEventParam("af_success", finish)
            .SendMap(DataAnalysisDefine.AF_GUIDE, sendPlatform);

    /// <summary>
    /// Opening sends s_panel_open whatever the event type is; the type decides just what LogPanel
    /// adds. Closing has no such event of its own.
    /// </summary>
    public void LogPanelOpen(string name, int sendPlatform, PanelEventLogType eventType)
    {
        PushOpenPanel(name, sendPlatform);
        LogPanel(name + "_open", sendPlatform, eventType);
    }

    public void LogPanelClose(string name, int sendPlatform, PanelEventLogType eventType) =>
        LogPanel(name + "_close", sendPlatform, eventType);

    /// <summary>
    /// Single and Repeat send one event each with the text as label, and Mix sends both.
    /// LifeCircleSingle uses the text itself as the event's name, such as "Shop_open". Any other
    /// type sends nothing.
    /// </summary>
    void LogPanel(string what, int sendPlatform, PanelEventLogType eventType)
    {
        if (eventType is PanelEventLogType.Single or PanelEventLogType.Mix)
            CustomEventSingleton(DataAnalysisDefine.SINGLE_PANEL_EVENT, sendPlatform, what);
        if (eventType is PanelEventLogType.Repeat or PanelEventLogType.Mix)
            CustomEvent(DataAnalysisDefine.PANEL_EVENT, sendPlatform, what);
        if (eventType == PanelEventLogType.LifeCircleSingle)
            CustomEventLifeCircleSingle(what, sendPlatform);
    }
}
