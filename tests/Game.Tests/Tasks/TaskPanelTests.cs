/*
 * Plays the daily tasks through their panels: events count a task up, taps claim its reward, and
 * then the rows, the gems and the records are checked. SendTrucks feeds the counters, and Claim
 * leads from a finished row to the reward panel. Rows, Row and Tasks look everything up anew at
 * each call, so they stay right after a claim or a restart.
 */
using System;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class TaskPanelTests : OfferTest
{
    const int Trucks = 200, MoreTrucks = 201, Claims = 401;

    static TaskData Tasks => WorldInfoMgr.data.taskData;

    /// <summary>
    /// The SignPanel must be open; without it FindPanel gives null and the lookup throws.
    /// </summary>
    static TaskPanelItem[] Rows => [.. UIMgr.S.FindPanel(UIID.SignPanel)!.Object.GetAllBelow<TaskPanelItem>()];
    /// <summary>
    /// Single throws if no row or more than one shows the task, so each lookup also checks that it
    /// is listed once.
    /// </summary>
    static TaskPanelItem Row(int task) => Rows.Single(row => row.m_ItemRedpoint.taskId == task);

    static void SendTrucks(int count)
    {
        for (var i = 0; i < count; i++)
            EventSystem.S.Send(EventID.OnVehicleGo);
    }

    static TaskRewardPanel Claim(int task)
    {
        // The second tap must change nothing: the tests compare the exact sum that is paid.
        Tap(Row(task).m_BtnComplete, times: 2);
        Play(1);
        return (TaskRewardPanel)UIMgr.S.FindPanel(UIID.TaskRewardPanel)!;
    }

    [Fact]
    public void A_done_task_is_paid_once_and_the_next_of_its_chain_takes_its_place()
    {
        Open<SignPanel>(UIID.SignPanel, 0);
        var rows = Rows.Length;
        SendTrucks(2);
        Assert.Equal(("2/3", false), (Row(Trucks).m_TxtProgress.Text, Row(Trucks).m_BtnComplete.IsInteractable));
        // 2 + 14 = 16 events. Three reach the goal of this task, but all 16 count for the next
        // one, whose row stops at its goal of 15.
        SendTrucks(14);
        var panel = Claim(Trucks);
        // Three taps pay 5 gems once, and the tap on the other button after them must not start an
        // ad.
        Tap(panel.m_BtnReward, times: 3);
        Tap(panel.m_BtnDouble);
        Play(1);
        Assert.Equal((5, false, null), (Gems, IsOpen(UIID.TaskRewardPanel), Ad));
        // What the first task had counted beyond its goal is enough for the next one.
        Assert.Equal((rows, "15/15", true), (Rows.Length, Row(MoreTrucks).m_TxtProgress.Text, Row(MoreTrucks).m_BtnComplete.IsInteractable));
        Assert.Equal("1/3", Row(Claims).m_TxtProgress.Text);
    }

    [Fact]
    public void For_an_ad_the_reward_is_doubled_and_kept_even_if_the_game_ends_before_it_is_taken()
    {
        Open<SignPanel>(UIID.SignPanel, 0);
        SendTrucks(3);
        var panel = Claim(Trucks);
        Assert.Equal(("x5", "x10", "x2", "(ad) Double"),
            (panel.m_TxtReward.Text, panel.m_TxtDouble.Text, panel.m_TxtPic.Text, panel.m_TxtBtnDouble.Text));
        Play(1);
        // The first ad fails, so the task must stay unfinished and the panel must allow another
        // try.
        LocalAds.S.FailNext();
        Tap(panel.m_BtnDouble);
        Play(1);
        Assert.False(Tasks.GetTaskInfo(Trucks)!.IsFinished());
        Tap(panel.m_BtnDouble, times: 2);
        WatchAd();
        // The ad is over but the reward is not taken yet, so there are still 0 gems. The 2 × 5 =
        // 10 gems after the restart show that it was saved by then.
        Assert.Equal((0, true), (Gems, IsOpen(UIID.RewardAgainPanel)));
        Restart();
        Assert.Equal((10, true), (Gems, Tasks.GetTaskInfo(Trucks)!.IsFinished()));
    }

    [Fact]
    public void At_midnight_the_tasks_go_and_new_ones_come()
    {
        var panel = Open<TaskPanel>(UIID.TaskPanel);
        Clock.ShiftCalendar(TimeSpan.FromHours(11));
        Play(2);
        // An hour is left, less the seconds played, hence 00:59:5 and any last digit.
        Assert.Matches("^New tasks in 00:59:5.$", panel.m_DailyBaseGroup.m_TxtTime.Text);
        SendTrucks(3);
        Clock.ShiftCalendar(TimeSpan.FromHours(1));
        Play(1);
        // Past midnight the countdown rests at zero instead of turning negative, and the panel
        // closes within the next 61 seconds.
        Assert.Equal("New tasks in 00:00:00", panel.m_DailyBaseGroup.m_TxtTime.Text);
        Play(61);
        Assert.False(IsOpen(UIID.TaskPanel));
        Open<SignPanel>(UIID.SignPanel, 0);
        Assert.Equal("0/3", Row(Trucks).m_TxtProgress.Text);
    }

    [Fact]
    public void Whoever_has_done_three_tasks_is_asked_once_whether_he_likes_the_game()
    {
        // Where a shop wants to know.
        AppConfig.S.appMode = APP_MODE.DebugMode;
        for (var i = 0; i < 2; i++)
        {
            var panel = Open<TaskPanel>(UIID.TaskPanel);
            // Set in both rounds, so the condition holds again in the second one and yet the
            // question must not return.
            Tasks.dailyTaskCount = 3;
            Tap(panel.m_BtnClose!);
            Play(1);
            Assert.Equal(i == 0, UIMgr.S.FindPanel(EngineUI.RatePanel) != null);
            UIMgr.S.ClosePanelAsUIID(EngineUI.RatePanel);
        }
    }
}
