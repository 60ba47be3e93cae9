/*
 * Measures how costly a fully bought map is to run and how fast its coins come in. StartDeveloped
 * writes the purchases straight into the map's data and restarts the game, then Probe plays twelve
 * stretches of 60 seconds and prints one line for each. Nothing is asserted, so the figures are
 * there to be read.
 */
using System;
using System.Diagnostics;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

public class HourTests : PlayedGame
{
    /// <summary>Starts on a map where all land, machines and people have been bought.</summary>
    static void StartDeveloped(int map)
    {
        Start();
        if (Maps.curMapIndex != map)
            GoTo(map);
        foreach (var building in Maps.GetCurMapBuildingData().lstBuildingLockData)
            building.UpdateLockState(1);
        foreach (var upgrade in Maps.GetCurMapUpgradeData().lstUpgradeInfo)
            if (upgrade.GetHandler(false) is { levelMax: > 1 } handler)
                upgrade.level = handler.levelMax;
        Maps.mapStarData.GetMapStarData(0).AddMapExp(5000);
        // Taken before the game ends and handed to the next start, so that no time away lies
        // between the two.
        var now = Clock.WallTime;
        Quit();
        Start(now);
        if (Maps.curMapIndex != map)
            GoTo(map);
    }

    [Fact]
    public void Probe()
    {
        StartDeveloped(0);
        var people = Scenes.FindComponents<RoleWorkerCtrller>().Count;
        Console.WriteLine($"people {people}");
        for (var minute = 0; minute < 12; minute++)
        {
            var (start, cpu, bytes, coins) = (Stopwatch.GetTimestamp(), Process.GetCurrentProcess().TotalProcessorTime, GC.GetAllocatedBytesForCurrentThread(), Has(ItemTypeEnum.Coin));
            var piles = Maps.GetCurMapBuildingData().lstMoneyItems.Sum(p => p.money);
            Play(60);
            // Times and bytes are divided by 3600, 60 parts for each of the 60 seconds. The forced
            // collection stands last, after the other figures are read, so its cost doesn't count
            // in them.
            Console.WriteLine($"{minute}: {Stopwatch.GetElapsedTime(start).TotalMilliseconds / 3600:F3} ms wall, {(Process.GetCurrentProcess().TotalProcessorTime - cpu).TotalMilliseconds / 3600:F3} ms cpu, {(GC.GetAllocatedBytesForCurrentThread() - bytes) / 3600} bytes, {(Has(ItemTypeEnum.Coin) - coins)/60} c/s yards, {(Maps.GetCurMapBuildingData().lstMoneyItems.Sum(p => p.money) - piles)/60} c/s docks, {GC.GetTotalMemory(true) >> 20} MB");
        }
    }
}
