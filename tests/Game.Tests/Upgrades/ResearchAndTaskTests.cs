/*
 * Drives the saved records of research, factories and tasks without any panel and checks their
 * numbers and the events they send. Time is moved by shifting the calendar, and progress by
 * calling the records or by sending the events that a task listens to. Heard returns the events as
 * text and empties its list, so each check covers what happened since the one before. Many calls
 * are made twice on purpose, because repeating them must not count, pay or report again.
 */
using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class ResearchAndTaskTests : RecordsTest
{
    [Fact]
    public void Research_takes_its_time_unless_it_is_sped_up()
    {
        var research = World.researchData.itemData;
        Assert.Equal(0, research.GetTimeLeft());
        // Project 4 takes 600 s and allows one boost. The first boost takes off 60 s and the
        // second is ignored, which leaves 540.
        research.DoItemResearch(4, 600, 1);
        research.DoBoost(60);
        research.DoBoost(60);
        Assert.Equal((540, 0), (research.GetTimeLeft(), research.boostLimitCount));
        Clock.ShiftCalendar(TimeSpan.FromSeconds(550));
        // The time left runs below zero instead of stopping there: 540 - 550 = -10.
        Assert.Equal(-10, research.GetTimeLeft());
        // Learned meanwhile in another way.
        research.ForceAddItem(4);
        research.FinishCurResearch();
        // The project was already known and is finished twice, yet it is listed once and
        // OnResearchFinish is sent once.
        research.FinishCurResearch();
        Assert.Equal([4], research.lstItems);
        Assert.Equal((-1, 0), (research.currentItem, research.GetTimeLeft()));
        Assert.Equal(["OnResearchStart(4)", "OnResearchStart(4)", "OnResearchFinish(4)"], Heard());
    }

    [Theory]
    [InlineData(new int[0], true)]
    [InlineData(new[] { 3, 5 }, true)]
    [InlineData(new[] { 3, 4 }, false)]
    [InlineData(new[] { 3, 3 }, false)]
    public void Research_asks_for_what_comes_before(int[] before, bool isOpen)
    {
        var research = World.researchData.itemData;
        research.ForceAddItem(3);
        research.ForceAddItem(5);
        Assert.Equal(isOpen, research.IsResearchUnlock([.. before], 0));
        // The second argument is a condition of its own: 1001 closes the project even with an
        // empty list, while 0 asks for nothing more.
        Assert.False(research.IsResearchUnlock([.. before], 1001));
    }

    [Fact]
    public void A_factory_is_rebuilt_on_each_map()
    {
        Assert.Null(World.researchData.GetUpInfo(5001));
        var factory = World.researchData.GetUpInfo(1001)!;
        factory.lvl = 4;
        Assert.Equal(4, factory.GetCurLvl());
        factory.AddUpgradeLvl();
        factory.AddUpgradeLvl();
        // The level goes from 4 to 5 and stops there, so the second call changes nothing and sends
        // no event.
        Assert.Equal(["OnBuildingRetrofit(1001,5)"], Heard());
        World.mapData.curMapIndex = 2;
        Assert.Equal(0, factory.GetCurLvl());
        factory.SetUpgradeLvl(9);
        factory.SetUpgradeLvl(1);
        // Each map has its own slot: 5 on the first, 0 on the untouched second, 9 on the third.
        // SetUpgradeLvl does not lower a level, so the 1 is ignored.
        Assert.Equal([5, 0, 9], factory.lvInMap);
    }

    [Fact]
    public void A_task_is_done_rewarded_and_forgotten_the_next_day()
    {
        var conf = new TaskItemConf { uid = 100, handlerName = "CountedTask", goalInfo = "10" };
        var task = World.taskData.RecordTask(conf);
        Assert.Same(task, World.taskData.RecordTask(conf));
        foreach (var map in (int[])[4, 4])
            EventSystem.S.Send(EventID.OnMapExpUpdated, map);
        // Two events of 4 make 8 of the 10 wanted, so there is no reward yet.
        Assert.Equal((0.8, false), (task.GetCurProgress(), task.GetReward()));
        EventSystem.S.Send(EventID.OnMapExpUpdated, 3);
        task.AddCurrent(0);
        task.AddCurrent(1);
        Assert.True(task.IsCompleteCanReward());
        // The count goes to 11, stays there with 0 and reaches 12. Three calls at or above the
        // goal send two notices.
        Assert.Equal(2, Array.FindAll(Heard(), text => text == "OnTaskCanReward(True)").Length);
        Assert.True(task.GetReward());
        task.AddCurrent(1);
        Assert.Equal(["OnTaskRewarded(100)"], Heard());
        Assert.Equal((1, true), (World.taskData.dailyTaskCount, task.IsFinished()));

        World.taskData.ResetTask();
        EventSystem.S.Send(EventID.OnMapExpUpdated, 3);
        // The 13 is 4 + 4 + 3 + 0 + 1 and the 1 added after the reward. The event sent after
        // ResetTask is missing from it, so the old task no longer listens. The total outlives the
        // daily count.
        Assert.Equal((13, 0, 1), (task.current, World.taskData.dailyTaskCount, World.taskData.totalTaskCount));
        Assert.Null(World.taskData.GetTaskInfo(100));
        Assert.True(World.taskData.IsTasksAllComplete());
    }
}
