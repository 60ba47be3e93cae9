using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>The way to what the player's system offers for sharing, rating and competing. It also knows how long he has played.</summary>
public sealed class SocialMgr : TSingleton<SocialMgr>, ISocialAdapter
{
    const string RATE_RECORD_KEY = "record_rate_1202", APP_RUNTIME_RECORD_KEY = "record_runtime_12143",
        SHARE_TIME_RECORD_KEY = "share_key100";
    const int RateGapSeconds = 1200, ImageSeconds = 5;

    /// <summary>None before <see cref="Init"/>.</summary>
    ISocialAdapter? m_Adapter;
    long m_StartRunningSecond;

    public void Init()
    {
        var adapter = new AndroidSocialAdapter();
        adapter.InitWithConfig(SDKConfig.S, null);
        m_Adapter = adapter;
        m_StartRunningSecond = Helper.GetCurrentTimeSecond();
        EventSystem.S.Register(EngineEventID.OnApplicationFocusChange, OnApplicationFocusChange);
        Log.i("Init[SocialMgr]");
    }

    void OnApplicationFocusChange(int key, params object[] args)
    {
        if (args is [false, ..])
        {
            Preferences.Set(APP_RUNTIME_RECORD_KEY, GetGameTotalPlayingTime());
            SavedGame.Save();
        }
        m_StartRunningSecond = Helper.GetCurrentTimeSecond();
    }

    /// <summary>In seconds, as long as the window had the focus.</summary>
    public float GetGameTotalPlayingTime() =>
        Preferences.GetFloat(APP_RUNTIME_RECORD_KEY) + Math.Max(0, Helper.GetCurrentTimeSecond() - m_StartRunningSecond);

    /// <summary>The player has played on for a while since he was asked, and has never gone to the shop.</summary>
    public bool NeedShowRatePanel() =>
        Preferences.GetFloat(RATE_RECORD_KEY, 1) is >= 0 and var asked && GetGameTotalPlayingTime() - asked > RateGapSeconds;

    /// <summary>He was asked.</summary>
    public void RecordOpenRatePanel() => Record(GetGameTotalPlayingTime());

    /// <summary>He went to the shop: he is never asked again.</summary>
    public void RecordShowRatePanel()
    {
        Record(-1);
        DataAnalysisMgr.S.CustomEvent(DataAnalysisDefine.OPEN_MARKET, ZOVA.ALL);
    }

    static void Record(float time)
    {
        Preferences.Set(RATE_RECORD_KEY, time);
        SavedGame.Save();
    }

    public bool supportShare2Social => m_Adapter is { supportShare2Social: true };

    public int GetShareTime() => Preferences.GetInt(SHARE_TIME_RECORD_KEY);

    public void ShareTextWithURL(string title, string msg, string url)
    {
        m_Adapter?.ShareTextWithURL(title, msg, url);
        CountShare();
    }

    public void ShareTextWithURLByPackage(string title, string msg, string url, string package)
    {
        m_Adapter?.ShareTextWithURLByPackage(title, msg, url, package);
        CountShare();
    }

    void CountShare()
    {
        Preferences.Set(SHARE_TIME_RECORD_KEY, GetShareTime() + 1);
        EventSystem.S.Send(EngineEventID.OnShare2Social);
        DataAnalysisMgr.S.AF_PushShare("unknown");
    }

    /// <summary>Nobody tells when it is done; a while later is taken for it.</summary>
    public void ShareImage(string title, string path)
    {
        m_Adapter?.ShareImage(title, path);
        Timer.S.Post2Really(static _ => EventSystem.S.Send(SDKEventID.OnShareImageFinish), ImageSeconds);
        DataAnalysisMgr.S.AF_PushShare("unknown");
    }

    public void OpenMarketRatePage()
    {
        m_Adapter?.OpenMarketRatePage();
        RecordShowRatePanel();
    }

    public void OpenMarketDownloadPage(string identifier)
    {
        m_Adapter?.OpenMarketDownloadPage(identifier);
        DataAnalysisMgr.S.CustomEvent(DataAnalysisDefine.CROSS_EXT, ZOVA.ALL, identifier);
    }

    public string GetMarketDetailPageURL() => m_Adapter?.GetMarketDetailPageURL() ?? "";
    public void RecommandApp(string identifier) => m_Adapter?.RecommandApp(identifier);
    public void ShowLeaderboardUI() => m_Adapter?.ShowLeaderboardUI();
    public void ReportScore(string leaderboard, long score) => m_Adapter?.ReportScore(leaderboard, score);
    public void ShowAchievmentsUI() => m_Adapter?.ShowAchievmentsUI();
    public void ReportAchievementsUI(string id, double progress) => m_Adapter?.ReportAchievementsUI(id, progress);
    public void NotificationMessage(string title, string message, DateTime date) => m_Adapter?.NotificationMessage(title, message, date);
    public void CleanNotification() => m_Adapter?.CleanNotification();

    /// <summary>One of several texts of that name, in the player's language if there are any; none if there are no texts.</summary>
    public string? GetRandomLanguageConfig(string prefix)
    {
        var name = prefix + I18Mgr.S.langugePrefix;
        var count = TDSocialAdapterTable.GetData(name + "_Count");
        if (count == null)
        {
            name = prefix;
            count = TDSocialAdapterTable.GetData(name + "_Count");
        }
        if (count == null)
        {
            Log.e("Not Find RandomLanguageConfig:" + prefix);
            return null;
        }
        var text = TDSocialAdapterTable.GetData($"{name}_{RandomHelper.Range(0, Helper.String2Int(count.param1))}")?.param1;
        if (text == null)
            Log.e("Invalid Count Config For RandomLanguageConfig:" + prefix);
        return text;
    }
}
