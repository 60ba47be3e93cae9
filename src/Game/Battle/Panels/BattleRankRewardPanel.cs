/*
 * Lists the prizes of the day or the week and counts down to the end of that period. OnPanelOpen
 * picks the period and its prizes, fills the list through the renderer set in OnUIInit, and starts
 * a timer that calls ShowTime each second. OnClose stops it again.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What each place of the ranking pays, and until when. Argument: 0 for the day, 1 for the week.</summary>
public class BattleRankRewardPanel : FeaturePanel
{
    [Authored] public Label m_TxtTitle = null!, m_TxtTimeLeft = null!;
    [Authored] public USimpleListView m_ListView = null!;

    List<TDBattleRankRewardConf> m_Prizes = [];
    /// <summary>
    /// -1 means that no timer is running.
    /// </summary>
    int m_Timer = -1, m_TimeType;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_ListView.SetCellRenderer((cell, i) =>
            cell.Object.Get<BattleRankRewardItem>()!.SetRewardItem(m_Prizes[i].rank, m_Prizes[i].rewardGem, m_Prizes[i].rewardChest));
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        // A missing argument, or one that is not an int, counts as the day.
        m_TimeType = args.FirstOrDefault() as int? ?? 0;
        m_Prizes = TDBattleRankRewardConfTable.GetTypeRewards(m_TimeType) ?? [];
        m_TxtTitle.Text = TDLanguageTable.Get(m_TimeType == 0 ? "Button_BattleDayTake" : "Button_BattleWeekTake");
        m_ListView.SetDataCount(m_Prizes.Count);
        // Shown at once, as the timer first fires after a second.
        ShowTime();
        // Opening again without a close in between would otherwise leave a second timer running,
        // whose number is lost.
        StopTimer();
        m_Timer = Timer.S.Post2Really(_ => ShowTime(), 1, -1);
    }

    void ShowTime() =>
        m_TxtTimeLeft.Text = FormatTime(m_TimeType == 0 ? GetRemainingSecondsUntilMidnight() : GetRemainingSecondsUntilNextSunday());

    public static int GetRemainingSecondsUntilMidnight() => SecondsUntilEndOf(Clock.WallTime.Date);

    /// <summary>To the end of the player's own week, when the next prize comes.</summary>
    public static int GetRemainingSecondsUntilNextSunday() =>
        SecondsUntilEndOf(Clock.WallTime.Date.AddDays(BattleInfoMgr.data.DaysLeftOfWeek - 1));

    /// <summary>
    /// The end of a day is the midnight after it. With 3 days left of the week, the day passed in
    /// is the one after tomorrow. Fractions of a second are cut off.
    /// </summary>
    static int SecondsUntilEndOf(DateTime day) => (int)Clock.Until(day.AddDays(1)).TotalSeconds;

    /// <summary>
    /// Days, hours, minutes and seconds without leading zeros: 93784 gives (time)1:2:3:4.
    /// </summary>
    public static string FormatTime(int sec) => $"(time){sec / 86400}:{sec % 86400 / 3600}:{sec % 3600 / 60}:{sec % 60}";

    void StopTimer()
    {
        Timer.S.Cancel(m_Timer);
        m_Timer = -1;
    }

    protected override void OnClose()
    {
        base.OnClose();
        StopTimer();
    }
}
