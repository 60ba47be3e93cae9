/*
 * Keeps the ad counts of this installation in memory and in the preferences. OnSingletonInit loads
 * them, and the two Add methods raise one, save it and then let CheckADTime look at the sum of
 * both. AdDisplayer calls AddInterShowCount when an interstitial is shown and AddRewardShowCount
 * when a reward arrives, so no interstitial is counted in both.
 */
using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>The names under which the preferences keep the counts.</summary>
public static class AdsAnalysisDefine
{
    public const string
        PLAY_MINTIME = "Play_MinTime", REWARD_SHOW_COUNT = "Reward_Show_Count", INTER_SHOW_COUNT = "Inter_Show_Count",
        GAME_PROCESS = "Game_Process", LAST_VIDEO_SHOW_TIME = "video_showtime";
}

/// <summary>Counts the ads of this installation, and tells the attribution service about a few of the first ones.</summary>
public sealed class AdsAnalysisMgr : TSingleton<AdsAnalysisMgr>
{
    const string m_AdjustIPUEvtKey = "adjust_ipu_";

    /// <summary>
    /// Totals of both kinds of ads together, not of one kind.
    /// </summary>
    static readonly int[] milestones = [4, 8, 13, 18, 30];

    int m_PlayMinTime, m_RewardShowCount, m_InterShowCount, m_GameProcess, m_LastShowVideoTime;

    public override void OnSingletonInit()
    {
        m_PlayMinTime = Preferences.GetInt(AdsAnalysisDefine.PLAY_MINTIME);
        m_RewardShowCount = Preferences.GetInt(AdsAnalysisDefine.REWARD_SHOW_COUNT);
        m_InterShowCount = Preferences.GetInt(AdsAnalysisDefine.INTER_SHOW_COUNT);
        m_GameProcess = Preferences.GetInt(AdsAnalysisDefine.GAME_PROCESS);
        m_LastShowVideoTime = Preferences.GetInt(AdsAnalysisDefine.LAST_VIDEO_SHOW_TIME);
    }

    public int lastVideoShowTime
    {
        get => m_LastShowVideoTime;
        set => Preferences.Set(AdsAnalysisDefine.LAST_VIDEO_SHOW_TIME, m_LastShowVideoTime = value);
    }

    public int lastShowVideoPassTime => m_PlayMinTime - m_LastShowVideoTime;

    public bool IsInterAvailable() => true;

    /// <summary>One that has earned its reward.</summary>
    public void AddRewardShowCount()
    {
        Preferences.Set(AdsAnalysisDefine.REWARD_SHOW_COUNT, ++m_RewardShowCount);
        // Must come after nothing but the play time: lastShowVideoPassTime is 0 from here on.
        lastVideoShowTime = m_PlayMinTime;
        CheckADTime();
    }

    public void AddInterShowCount()
    {
        Preferences.Set(AdsAnalysisDefine.INTER_SHOW_COUNT, ++m_InterShowCount);
        CheckADTime();
    }

    public void SetGameProcess() => Preferences.Set(AdsAnalysisDefine.GAME_PROCESS, ++m_GameProcess);

    void CheckADTime()
    {
        var total = m_RewardShowCount + m_InterShowCount;
        // The count is already raised, so 5 rewarded and 3 interstitial ads make "adjust_ipu_8".
        // That is sent, as 8 is a milestone, if the token table has a row of this name; a total of
        // 9 sends nothing.
        var name = m_AdjustIPUEvtKey + total;
        if (Array.IndexOf(milestones, total) >= 0 && TDAdjustEvtTokenTable.GetData(name) != null)
            Guard.Run(() => DataAnalysisMgr.S.ResetEventMap().AddEventParam("event_name", name).CustomEventDic(name, ZOVA.Adjust));
    }
}
