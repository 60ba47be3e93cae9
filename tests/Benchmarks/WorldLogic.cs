/*
 * Times GameLoop.Frame on two maps and prints the mean milliseconds and allocated bytes per frame.
 * Each map is opened, everything on it is bought, the game is closed and the map opened again.
 * Then 36,000 frames are played unmeasured and as many measured. The saved state lies in a
 * temporary folder, which has to be set before the first GoTo and is deleted at the end.
 */
using System;
using System.Diagnostics;
using System.IO;
using Quillmar.Content;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;

namespace Quillmar.Benchmarks;

/// <summary>A frame of the game without its drawing, on maps where everything has been bought.</summary>
static class WorldLogic
{
    const int Frames = 36_000;

    public static void Measure()
    {
        DataFolder.Path = Directory.CreateTempSubdirectory("quillmar-benchmark").FullName;
        foreach (var map in (int[])[0, MapData.FurnitureWorld])
        {
            GoTo(map);
            DevelopedMap.Buy();
            App.Close();
            GoTo(map);
            // Until all stores are full and all code has been compiled for speed.
            Play(Frames);
            var (bytes, start) = (GC.GetAllocatedBytesForCurrentThread(), Stopwatch.GetTimestamp());
            Play(Frames);
            Console.WriteLine($"{$"map {map}, all bought: a frame of logic",-44}{Stopwatch.GetElapsedTime(start).TotalMilliseconds / Frames,8:F3}{(GC.GetAllocatedBytesForCurrentThread() - bytes) / Frames,10}");
        }
        Statics.Reset();
        Directory.Delete(DataFolder.Path, recursive: true);
    }

    /// <summary>
    /// Starts the game afresh. The first 600 frames let it come up before the current map is read;
    /// another map is loaded only if the game did not start on the wanted one.
    /// </summary>
    static void GoTo(int map)
    {
        Statics.Reset();
        Assets.IsImmediate = true;
        Preferences.Set("IsGuide", 1);
        FirstScene.Open();
        Play(600);
        if (map == WorldInfoMgr.data.mapData.curMapIndex)
            return;
        FarmMgr.S.LoadMap(map);
        Play(600);
    }

    static void Play(int frames)
    {
        for (var i = 0; i < frames; i++)
            GameLoop.Frame();
    }
}
