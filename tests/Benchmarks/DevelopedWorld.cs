/*
 * Measures a fully bought first map in two forms. MeasureHour plays an hour of frames without a
 * window and reports time, garbage and memory; MeasureCrowd first fills the map with copies of
 * trees and buildings and with walkers. Both begin with Open and end with MeasureFrames, which
 * adds a silent window and splits each frame into logic and drawing. Lengths are counted in
 * frames, 3,600 to the minute, so a run takes as long as the machine needs and not as long as the
 * game's clock says.
 */
using System;
using System.Linq;
using Quillmar.Content;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;

namespace Quillmar.Benchmarks;

/// <summary>The first map with everything bought: as it is, and grown to 3,000 trees, 300 people and 60 buildings.</summary>
static class DevelopedWorld
{
    const int Minute = 3600;

    public static void MeasureHour()
    {
        Open();
        Play(5 * Minute);
        var memory = GC.GetTotalMemory(forceFullCollection: true);
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        var start = ThreadTime.Milliseconds;
        Play(60 * Minute);
        // Both are read before Census, so that its searches and strings do not count. Divided by
        // 60 * 3,600 = 216,000 frames, 108,000 ms would come out as 0.500 ms a frame.
        var (time, garbage) = (ThreadTime.Milliseconds - start, GC.GetAllocatedBytesForCurrentThread() - bytes);
        Console.WriteLine($"\n{Census()}");
        Console.WriteLine(
            $"  an hour without a window: {time / 1000:F1} s; a frame: {time / 60 / Minute:F3} ms, {garbage / 60 / Minute} bytes");
        Console.WriteLine($"  memory: {memory >> 20} MB in use before, {GC.GetTotalMemory(forceFullCollection: true) >> 20} MB after; the whole process {Environment.WorkingSet >> 20} MB");
        MeasureFrames();
    }

    public static void MeasureCrowd()
    {
        Open();
        Multiply(Scenes.FindComponents<TreeCtrller>().Select(tree => tree.Object).ToArray(), 3000);
        Multiply(Scenes.FindComponents<BuildingCtrller>().Where(building => building is not ForestAreaCtrller)
            .Select(building => building.Object).ToArray(), 60);
        for (var people = Scenes.FindComponents<FigureRenderer>().Count; people < 300; people++)
            Walker.Add(people);
        Play(2 * Minute);
        Console.WriteLine($"\n{Census()}");
        MeasureFrames();
    }

    static void Open()
    {
        Start();
        DevelopedMap.Buy();
        // Closed and started again, so that the figures are those of a world that was loaded, not
        // of one that was just bought piece by piece.
        App.Close();
        Start();
    }

    static void Start()
    {
        Statics.Reset();
        Assets.IsImmediate = true;
        Preferences.Set("IsGuide", 1);
        FirstScene.Open();
        Play(600);
    }

    static string Census() =>
        $"{Scenes.FindComponents<TreeCtrller>().Count} trees, {Scenes.FindComponents<FigureRenderer>().Count} people, "
        + $"{Scenes.FindComponents<BuildingCtrller>().Count(building => building is not ForestAreaCtrller)} buildings";

    static void Multiply(SceneObject[] things, int count)
    {
        // The count includes the things already there: with 200 of them and 3,000 wanted, i runs
        // from 200 to 2,999 and makes 2,800 copies, taking the originals in turn. The array must
        // not be empty, or the remainder by its length throws.
        for (var i = things.Length; i < count; i++)
            Templates.Instantiate(things[i % things.Length], Walker.Anywhere(), Quaternion.Identity);
    }

    static void MeasureFrames()
    {
        var window = new SilentWindow();
        Play(Minute);
        var logic = new double[Minute];
        var drawing = new double[Minute];
        var bytes = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < Minute; i++)
        {
            var start = ThreadTime.Milliseconds;
            GameLoop.Frame();
            (logic[i], drawing[i]) = (ThreadTime.Milliseconds - start - window.Milliseconds, window.Milliseconds);
        }
        Console.WriteLine($"  in a window: logic {Describe(logic)}, drawing {Describe(drawing)}");
        Console.WriteLine($"  {window.DrawCalls} draw calls, {window.Triangles} triangles and {window.ShadowTriangles} for shadows, {(GC.GetAllocatedBytesForCurrentThread() - bytes) / Minute} bytes a frame; the whole process {Environment.WorkingSet >> 20} MB");

        // With 3,600 times the index is 3,564 in ascending order, so 35 frames took as long as the
        // printed time or longer.
        static string Describe(double[] times) =>
            $"{times.Average():F3} ms (one in a hundred {times.Order().ElementAt(times.Length * 99 / 100):F2})";
    }

    static void Play(int frames)
    {
        for (var i = 0; i < frames; i++)
            GameLoop.Frame();
    }
}
