/*
 * Measures what the railway adds to a frame while it runs in the background. Measure opens the
 * game, buys the wagons, gives them managers and raises the stage; then it times frames in three
 * rounds, without and with the railway, and prints the differences. MeasureFrames does the timing,
 * and Play lets frames pass unmeasured, so that clearing and loading can settle first.
 */
using System;
using Quillmar.Content;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Benchmarks;

/// <summary>What the longest train costs on a large stage while the player looks at his first yard.</summary>
static class BackgroundRailway
{
    const int Frames = 3600, Stage = 19;

    static RailwayData Rail => RailwayInfoMgr.data;

    public static void Measure()
    {
        Assets.IsImmediate = true;
        Preferences.Set("IsGuide", 1);
        FirstScene.Open();
        Play(600);
        Rail.SetUnlock();
        while (!Rail.upgradeData.GetItemInfo((int)RailwayUpgradeTypeEnum.WagonCount).IsLevelMax())
            Rail.upgradeData.GetItemInfo((int)RailwayUpgradeTypeEnum.WagonCount).Upgrade();
        for (var i = 1; i <= Define.RAILWAY_WAGON_MAX_COUNT; i++)
        {
            // Wagons count from 1 and the list from 0, so wagon 1 gets the manager of entry 0.
            var id = TDManagerConfTable.dataList[i - 1].id;
            WorldInfoMgr.data.mapData.commonMgrData.AddMgrTickets(id, 1);
            Rail.wagonData.GetWagonInfo(i)!.SetSettleId(id);
        }
        while (Rail.railwayMapIndex < Stage)
            Rail.AddMapLvl();
        var window = new SilentWindow();
        // Until all is compiled well.
        MeasureFrames(window);
        for (var round = 0; round < 3; round++)
        {
            RailwayMgr.S.CleanRailway();
            Play(600);
            // The baseline is taken anew in each round, right before its counterpart, so that a
            // slow drift over the rounds hardly enters the difference.
            var without = MeasureFrames(window);
            RailwayMgr.S.PreloadRaiwayItem();
            Play(600);
            var with = MeasureFrames(window);
            Console.WriteLine($"the railway in the background: logic {with.Logic - without.Logic:F3} ms, "
                + $"drawing {with.Drawing - without.Drawing:F3} ms, {with.Bytes - without.Bytes} bytes a frame");
        }
    }

    static (double Logic, double Drawing, long Bytes) MeasureFrames(SilentWindow window)
    {
        var (bytes, start, drawing) = (GC.GetAllocatedBytesForCurrentThread(), ThreadTime.Milliseconds, 0.0);
        for (var i = 0; i < Frames; i++)
        {
            GameLoop.Frame();
            drawing += window.Milliseconds;
        }
        // The thread's time covers both kinds of work, so what the window reports as drawing is
        // taken off: 18,000 ms with 7,200 ms of drawing leave 10,800, or 3 ms of logic a frame.
        var logic = ThreadTime.Milliseconds - start - drawing;
        return (logic / Frames, drawing / Frames, (GC.GetAllocatedBytesForCurrentThread() - bytes) / Frames);
    }

    static void Play(int frames)
    {
        for (var i = 0; i < frames; i++)
            GameLoop.Frame();
    }
}
