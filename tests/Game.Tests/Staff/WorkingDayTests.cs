/*
 * Lets the fully staffed first line run for an hour and counts the loads of each worker, to find
 * anybody who gets stuck. The staff levels are saved first, since the restart turns them into
 * people.
 */
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

/// <summary>The first line of the first world with all its people. The player only watches.</summary>
public class WorkingDayTests : YardTest
{
    const int Yard = 101, Debarker = 1001, Saw = 2001, Dock = 5001;

    /// <summary>Lumberjacks, two teams of carriers, loaders: as many as there can be.</summary>
    static readonly (int Upgrade, int Level)[] staff = [(10101, 7), (100101, 5), (200101, 5), (500101, 6)];

    [Fact]
    public void For_an_hour_everybody_brings_load_after_load()
    {
        foreach (var (upgrade, level) in staff)
        {
            Maps.GetCurMapUpgradeData().AddUpgradeItem(upgrade);
            Maps.GetCurMapUpgradeData().GetUpgradeInfoDict()[upgrade].level = level;
        }
        RestartWith(Yard, Debarker, Saw);
        var workers = new[] { Yard, Debarker, Saw, Dock }.SelectMany(building => EmployeeMgr.S.GetBuildingWorkers(building)!).ToArray();
        // A level stands for one worker less than its number: 7, 5, 5 and 6 give 6, 4, 4 and 5.
        Assert.Equal(6 + 4 + 4 + 5, workers.Length);

        var loads = new Dictionary<int, int>();
        // Each emptied pack counts as one load for the worker in the first argument.
        EventSystem.S.Register(EventID.OnRolePackEmpty, (_, args) => loads[args.Int(0)] = loads.GetValueOrDefault(args.Int(0)) + 1);
        for (var minutes = 0; minutes < 60; minutes += 10)
        {
            // Counting anew every ten minutes also finds a worker who stops late, whom a total for
            // the hour would hide.
            loads.Clear();
            Frames(10 * 60 * 30, 1.0 / 30);
            Assert.All(workers, worker =>
                Assert.True(loads.GetValueOrDefault(worker.workerId) >= 5, $"{worker}, {worker.workerId}, after {minutes} minutes"));
        }
    }
}
