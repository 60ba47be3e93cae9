using System;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

public class RailwayTests(Xunit.ITestOutputHelper output) : RailwayGame
{
    [Fact]
    public void Probe()
    {
        StartRailway();
        output.WriteLine($"{Things.Count} things, {Cars.Count} cars, worth {string.Join(" ", WorthOfStage())}");
        for (var i = 0; i < 40 && !RailwayMgr.S.isStageOver; i++)
        {
            Play(15);
            output.WriteLine($"{Clock.Now:0}: things {Things.Count} track {Rail.railroadData.lstRailroads.Count} gaps {string.Join(" ", Gaps().Select(g => g.ToString("0.00")))} at {Cars[0].Transform.LocalPosition}");
        }
    }
}
