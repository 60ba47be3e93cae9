/*
 * Checks how daily tasks count, follow each other and start over, without any panels. The
 * constructor puts small chains of its own into the task configuration and starts TaskMgr on them.
 * The tests then send game events, claim through Claim and read the state through Shown and Task.
 * Dispose releases the changed configuration.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class TaskTests : RecordsTest
{
    const string Config = "Config/TaskItemConfig";

    public TaskTests()
    {
        // The lists are changed in the loaded asset itself, so this must come before Init, which
        // picks the current tasks from them.
        var tasks = Assets.Get<TaskItemSO>(Config)!;
        tasks.dailyTasks = [Chain(100, nameof(UpgradeTaskHandler), 5, 20, 50),
            Chain(200, nameof(VehicleGoTaskHandler), 3), Chain(300, nameof(HireMgrTaskHandler), 2, 8)];
        tasks.extraDailyTasks = Chain(401, nameof(DailyCompleteTaskHandler), 3, 6).groupTasks;
        // Upgrade 7 is bound to nothing, while upgrade 8 is bound to 7; the chain test relies on
        // this difference.
        Parse(TDUpgradeConfTable.metaData, "Id BindUpgradeIds", "7 ", "8 7");
        TaskMgr.S.Init();
        Heard();
    }

    public override void Dispose()
    {
        // Lets go of the asset that the constructor changed, so that its chains do not stay loaded
        // for other tests.
        Assets.Release<TaskItemSO>(Config);
        base.Dispose();
    }

    /// <summary>
    /// Ids run on from the first one: Chain(100, handler, 5, 20, 50) makes tasks 100, 101 and 102
    /// with the goals 5, 20 and 50, each worth 5.
    /// </summary>
    static GroupTaskItemConf Chain(int first, string handler, params int[] goals) =>
        new() { groupTasks =
            [.. goals.Select((goal, i) =>
                new TaskItemConf { uid = first + i, handlerName = handler, goalInfo = $"{goal}", rewardAmount = 5 })] };

    static string Shown => string.Join(" ", TaskMgr.S.currentDailys.Select(task => task.uid));
    static TaskInfoRecorder Task(int id) => World.taskData.GetTaskInfo(id)!;

    static void Upgrade(int times, int id = 7)
    {
        for (var i = 0; i < times; i++)
            EventSystem.S.Send(EventID.OnUpgradeInfo, id, 0L, "");
    }

    /// <summary>
    /// GetReward alone does not renew the list; LoadCurrentDailys puts the next task of the chain
    /// in place.
    /// </summary>
    static void Claim(int id)
    {
        Assert.True(Task(id).GetReward());
        TaskMgr.S.LoadCurrentDailys();
    }

    [Fact]
    public void The_next_task_of_a_chain_goes_on_with_what_was_counted()
    {
        Assert.Equal("100 200 300", Shown);
        // Bound upgrades do not count. Otherwise 3 + 4 = 7 would already meet the goal of 5.
        Upgrade(3, id: 8);
        Upgrade(4);
        Assert.False(Task(100).IsCompleteCanReward());
        // 4 + 21 = 25 goes over to task 101, which is therefore complete at once with its goal of
        // 20.
        Upgrade(21);
        Claim(100);
        Assert.Equal("101 200 300", Shown);
        Assert.Equal((25, true), (Task(101).current, Task(101).IsCompleteCanReward()));
        Claim(101);
        Upgrade(30);
        Restart();
        TaskMgr.S.Init();
        Assert.Equal("102 200 300", Shown);
        Claim(102);
        // The last task of a chain has no successor and stays listed, finished.
        Assert.Equal("102 200 300", Shown);
        Assert.True(Task(102).IsFinished());
    }

    [Fact]
    public void Trucks_managers_and_finished_tasks_count_each_in_its_own_way()
    {
        EventSystem.S.Send(EventID.OnVehicleGo);
        // Managers are added up over the whole dictionary: 2 + 1 = 3.
        EventSystem.S.Send(EventID.OnMgrHire, new Dictionary<int, int> { [101] = 2, [1001] = 1 });
        Assert.Equal((1, 3), (Task(200).current, Task(300).current));
        Claim(300);
        Assert.Equal((1, 1), (Task(401).current, Task(402).current));
        // The claim of task 401 adds to the day's count of 2, but not to the progress of 402,
        // which stays at 1.
        Task(401).Complete();
        Claim(401);
        Assert.Equal(1, Task(402).current);
        Assert.Equal(2, World.taskData.dailyTaskCount);
    }

    [Fact]
    public void A_new_day_brings_new_tasks_that_count_from_zero_and_only_once()
    {
        Upgrade(5);
        Claim(100);
        // After this second Init one upgrade must still count as one, so the handlers may not
        // listen twice.
        TaskMgr.S.Init();
        Clock.ShiftCalendar(TimeSpan.FromDays(1));
        World.ResetDailyData();
        World.ResetDailyData();
        Assert.Equal("100 200 300", Shown);
        Upgrade(1);
        Assert.Equal((1, 0, 1), (Task(100).current, World.taskData.dailyTaskCount, World.taskData.totalTaskCount));
        Assert.Single(Heard(), "OnNewDay()");
    }
}
