/*
 * Prints and pictures the railway for a person to judge; nothing here asserts a figure. Probe
 * follows one stage, Look draws a late map in a real window and takes pictures of it, and Cost
 * compares the time and memory of frames without and with the railway. Each starts its own railway
 * through the base class.
 */
using System;
using System.Linq;
using System.Reflection;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

public class RailwayTests(Xunit.ITestOutputHelper output) : RailwayGame
{
    [Fact]
    public void Probe()
    {
        StartRailway();
        output.WriteLine($"{Things.Count} things, {Cars.Count} cars, worth {string.Join(" ", WorthOfStage())}");
        // At most 40 reports, 15 apart, so the ride is watched for 600 at the longest and ends
        // sooner when the stage is over.
        for (var i = 0; i < 40 && !RailwayMgr.S.isStageOver; i++)
        {
            Play(15);
            output.WriteLine($"{Clock.Now:0}: things {Things.Count} track {Rail.railroadData.lstRailroads.Count} gaps {string.Join(" ", Gaps().Select(g => g.ToString("0.00")))} at {Cars[0].Transform.LocalPosition}");
        }
    }

    [Fact]
    public void Look()
    {
        App.Device = new NoDevice { Screen = (1280, 720) };
        StartRailway(12, 5);
        while (Rail.railwayMapIndex < 19)
            Rail.AddMapLvl();
        // The maps were skipped in the data only; the restart loads the railway anew at the map
        // that has been reached.
        Restart();
        RailwayMgr.S.Move2Railway();
        Play(3);
        ExpectLog("RailwayMainPanel");
        // The window's overlay is a private field, so it and its count of draws are reached by
        // reflection. Renaming either breaks this test only when it runs.
        var inside = System.Reflection.BindingFlags.NonPublic | System.Reflection.BindingFlags.Instance;
        using (var window = new Quillmar.Engine.Desktop.GameWindow(new() { Size = (1920, 1080) }))
        {
            GameLoop.Draw!();
            GameLoop.Draw();
            var overlay = window.GetType().GetField("overlay", inside)!.GetValue(window)!;
            output.WriteLine($"{window.Renderer.DrawCalls} world draws, {overlay.GetType().GetProperty("DrawCalls")!.GetValue(overlay)} for controls, {window.Renderer.Triangles} triangles, {window.Renderer.ShadowTriangles}");
        }
        Album.Take("rail-0");
        for (var i = 1; i < 6; i++)
        {
            // The first picture comes after a long ride without touch; from the second on the
            // screen counts as held.
            RailwayMgr.S.m_Touching = i > 1;
            Play(i == 1 ? 20 : 4.1);
            Album.Take("rail-" + i);
        }
    }

    [Fact]
    public void Cost()
    {
        StartRailway(12, 8);
        while (Rail.railwayMapIndex < 19)
        {
            Rail.AddMapLvl();
        }
        // The railway is taken away first, to learn what the rest of the game costs by itself.
        RailwayMgr.S.CleanRailway();
        var idle = Measure("without");
        Measure("without");
        RailwayMgr.S.PreloadRaiwayItem();
        Until(() => RailwayMgr.S.m_IsRunning);
        // Lets the train run for a while, so that the start is not part of what is measured.
        Frames(600);
        for (var i = 0; i < 5; i++)
            Measure("with   ");
        output.WriteLine($"{Things.Count} left");

        // Runs 60 rounds of 60 frames, hence the division by 3600. The best figure is the mean
        // frame of the quickest round: a round of 120 ms gives 2 ms. Processor time covers the
        // whole process, while the bytes are those of this thread alone.
        double Measure(string name)
        {
            var cpu = System.Diagnostics.Process.GetCurrentProcess().TotalProcessorTime;
            var bytes = GC.GetAllocatedBytesForCurrentThread();
            var watch = System.Diagnostics.Stopwatch.StartNew();
            var best = double.MaxValue;
            for (var i = 0; i < 60; i++)
            {
                var start = watch.Elapsed.TotalMilliseconds;
                Frames(60);
                best = Math.Min(best, (watch.Elapsed.TotalMilliseconds - start) / 60);
            }
            output.WriteLine($"{name}: {(System.Diagnostics.Process.GetCurrentProcess().TotalProcessorTime - cpu).TotalMilliseconds / 3600:0.0000} ms CPU, {watch.Elapsed.TotalMilliseconds / 3600:0.0000} wall, best second {best:0.0000}, {(GC.GetAllocatedBytesForCurrentThread() - bytes) / 3600} bytes");
            return best;
        }
    }
}
