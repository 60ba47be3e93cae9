/*
 * Rides through every stage at a fixed frame rate and checks that each pays exactly what its
 * things were worth at the start. Worth and purse are read before the first frame of a stage, the
 * distances between cars after each frame, and the purse again after the stage. NextStage then
 * leads to the next round of the loop.
 */
using System;
using System.Diagnostics;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

/// <summary>Long rides, to be started by hand: all stages one after the other, with cars, payment and time on record.</summary>
public class RailwayRun(Xunit.ITestOutputHelper output) : RailwayGame
{
    [Theory(Explicit = true)]
    [InlineData(1, 8, false, 20)]
    [InlineData(1, 8, false, 60)]
    [InlineData(1, 8, false, 144)]
    [InlineData(12, 8, true, 20)]
    [InlineData(12, 8, true, 60)]
    [InlineData(12, 8, true, 144)]
    public void All_stages(int managers, int level, bool isAtFullSteam, int framesASecond)
    {
        StartRailway(managers, level);
        for (var stage = 1; stage <= TDRailwayLevelConfTable.count; stage++)
        {
            var (start, watch, frames) = (Clock.Now, Stopwatch.StartNew(), 0);
            var expected = WorthOfStage();
            var before = Purse();
            // These starting values give way to the first measured gap. Min and Max need at least
            // two cars.
            var (least, most) = (float.MaxValue, 0f);
            while (!RailwayMgr.S.isStageOver)
            {
                if (isAtFullSteam)
                {
                    Rail.AddFuelNum(60);
                    RailwayMgr.S.m_Touching = true;
                }
                Frames(1, 1.0 / framesASecond);
                frames++;
                var gaps = Gaps();
                (least, most) = (MathF.Min(least, gaps.Min()), MathF.Max(most, gaps.Max()));
                Assert.True(Clock.Now - start < 100_000, $"Stage {stage} does not end");
            }
            // One more simulated second passes before the purse is compared, for example 20 frames
            // of 1/20. It is part of the time that is printed.
            Frames(framesASecond, 1.0 / framesASecond);
            output.WriteLine($"{stage,2}: {Clock.Now - start,6:0} s, cars {least:0.00} to {most:0.00} apart, {watch.Elapsed.TotalMilliseconds / frames:0.000} ms a frame");
            Assert.Equal(expected, Purse().Zip(before, (now, then) => now - then));
            NextStage();
        }
        // After the last stage the railway is back at its first map.
        Assert.Equal((1, 1), (Rail.railwayMapIndex, Rail.railwayMapRound));
    }
}
