/*
 * Drives the railway for a long time and writes down what it measures. RideAllStages steps frame
 * by frame through each stage, records the gaps between cars and compares the earnings with the
 * stage's worth; Journeys changes maps again and again and counts riders.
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
    /// <summary>The best of all managers, on three wagons.</summary>
    [Theory(Explicit = true)]
    [InlineData(20)]
    [InlineData(60)]
    [InlineData(144)]
    public void One_manager(int framesASecond) => RideAllStages(1, false, framesASecond);

    [Theory(Explicit = true)]
    [InlineData(20)]
    [InlineData(60)]
    [InlineData(144)]
    public void Twelve_at_full_steam(int framesASecond) => RideAllStages(12, true, framesASecond);

    void RideAllStages(int managers, bool isAtFullSteam, int framesASecond)
    {
        StartRailway(managers, 8);
        for (var stage = 1; stage <= TDRailwayLevelConfTable.count; stage++)
        {
            // Clock.Now measures game time, the Stopwatch the real time spent on computing frames.
            var (start, watch, frames) = (Clock.Now, Stopwatch.StartNew(), 0);
            var expected = WorthOfStage();
            var before = Purse();
            var (least, most) = (float.MaxValue, 0f);
            while (!RailwayMgr.S.isStageOver)
            {
                if (isAtFullSteam)
                {
                    // Refilled and pressed before every frame, so that the steam never runs out.
                    Rail.AddFuelNum(60);
                    RailwayMgr.S.m_Touching = true;
                }
                Frames(1, 1.0 / framesASecond);
                frames++;
                var gaps = Gaps();
                (least, most) = (MathF.Min(least, gaps.Min()), MathF.Max(most, gaps.Max()));
                // Keeps a train that cannot finish from running forever.
                Assert.True(Clock.Now - start < 100_000, $"Stage {stage} does not end");
            }
            // One more second of game time, so that the last rewards are in the purse before it is
            // compared.
            Frames(framesASecond, 1.0 / framesASecond);
            output.WriteLine($"{stage,2}: {Clock.Now - start,6:0} s, cars {least:0.00} to {most:0.00} apart, "
                + $"{watch.Elapsed.TotalMilliseconds / frames:0.000} ms a frame");
            Assert.Equal(expected, Earned(before));
            NextStage();
        }
        // After the last stage the count is back at the first, one round further.
        Assert.Equal((1, 1), (Rail.railwayMapIndex, Rail.railwayMapRound));
    }

    [Fact(Explicit = true)]
    public void Journeys()
    {
        StartRailway(3, 8);
        for (var i = 0; i < 25; i++)
        {
            if (RailwayMgr.S.isStageOver)
                NextStage();
            // From map 0 he goes to 1 when i is even and to 2 when it is odd. From elsewhere he
            // returns to 0, except at i = 9, 19 and so on, when he goes to the furniture world.
            GoTo(Maps.curMapIndex == 0 ? 1 + i % 2 : i % 5 == 4 ? MapData.FurnitureWorld : 0);
            if (i % 8 == 7 && Maps.curMapIndex != MapData.FurnitureWorld)
                DigAndReturn();
            Play(2);
            output.WriteLine($"map {Maps.curMapIndex}: {Riders} riders, "
                + $"{Things.Count} things, cars {Gaps().Min():0.00} to {Gaps().Max():0.00} apart");
            // The train rests while the player is in the town, and its riders with it.
            Assert.Equal(Maps.curMapIndex == MapData.FurnitureWorld ? 0 : 3, Riders);
        }
    }
}
