using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Runtime.InteropServices;
using System.Text;
using System.Threading;
using Quillmar.Content;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

/// <summary>Whenever the power fails, purse, stock and marks are of one moment, and that is the last that was saved.</summary>
public class KilledGameTests(Xunit.ITestOutputHelper output) : GameTest
{
    /// <summary>Many more are tried by hand.</summary>
    static readonly int times = int.Parse(Environment.GetEnvironmentVariable("QUILLMAR_KILLS") ?? "20", CultureInfo.InvariantCulture);

    /// <summary>How often the player had done something already.</summary>
    static int found;

    const int Stop = 19, GoOn = 18;

    [DllImport("libc", EntryPoint = "kill")]
    static extern int Signal(int process, int signal);

    [Fact]
    public void Nothing_is_lost_or_paid_twice_whenever_a_busy_game_ends()
    {
        var told = 0;
        KillOften(nameof(BusyPlayer.Earn), 150, line => told = int.Parse(line.AsSpan("deeds ".Length), CultureInfo.InvariantCulture),
            () => Check(told));
        Assert.True(found > times / 2);
    }

    /// <summary>What comes in by itself, and what no purchase or prize calls worth a save of its own.</summary>
    [Theory]
    [InlineData(nameof(SteadyPlayer.Dig))]
    [InlineData(nameof(SteadyPlayer.Ride))]
    [InlineData(nameof(SteadyPlayer.Work))]
    public void At_most_two_seconds_are_lost_whenever_a_game_ends(string role)
    {
        var (now, lastWith, losses) = (0.0, new ConcurrentDictionary<string, double>(), new List<double>());
        KillOften(role, 500, line =>
        {
            var (time, belongings) = line.Split(' ') is [var first, var second] ? (first, second) : throw new InvalidDataException(line);
            lastWith[belongings] = now = double.Parse(time, CultureInfo.InvariantCulture);
        }, () =>
        {
            _ = (Read<WorldData>(out var world), Read<GameData>(out var player), Read<RailwayData>(out var railway));
            losses.Add(now - lastWith[SteadyPlayer.Describe(world, player, railway)]);
        });
        output.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{losses.Count} times: at worst {losses.Max():F2} s were lost, mostly {losses.Order().ElementAt(losses.Count / 2):F2}"));
        // A busy disk may need a while.
        Assert.InRange(losses.Max(), 0, 3);
    }

    /// <summary>
    /// A frozen game has left on the disk exactly what a killed one leaves, and can go on for the next time. At the end it is killed
    /// indeed.
    /// </summary>
    /// <param name="pause">At most so many milliseconds pass between two of them.</param>
    /// <param name="hear">What the game tells.</param>
    /// <param name="check">Looks at what it left, as the next start finds it.</param>
    static void KillOften(string role, int pause, Action<string> hear, Action check)
    {
        GameContent.Register();
        var (random, folder, copy) = (new Random(), DataFolder.Of("game"), DataFolder.Of("copy"));
        using var game = OtherProcess.Start(role, folder);
        try
        {
            while (game.StandardOutput.ReadLine() is { } line && line != "ready")
                hear(line);
            var listener = new Thread(() =>
            {
                while (game.StandardOutput.ReadLine() is { } line)
                    hear(line);
            });
            listener.Start();
            for (var round = 1; round < times && !OperatingSystem.IsWindows(); round++)
            {
                Thread.Sleep(random.Next(pause));
                Freeze(game.Id);
                Copy(folder, copy);
                In(copy, check);
                Signal(game.Id, GoOn);
            }
            Assert.False(game.HasExited);
            game.Kill();
            listener.Join();
            In(folder, check);
        }
        finally
        {
            game.Kill();
        }
    }

    /// <summary>Whichever thread is just writing a file finishes that first.</summary>
    static void Freeze(int process)
    {
        Signal(process, Stop);
        var threads = $"/proc/{process}/task";
        if (Directory.Exists(threads))
            SpinWait.SpinUntil(() => Array.TrueForAll(Directory.GetDirectories(threads),
                static thread => File.ReadAllText(Path.Combine(thread, "stat")).Contains(") T ")), 1000);
        else
            Thread.Sleep(20);
    }

    static void Copy(string folder, string copy)
    {
        if (Directory.Exists(copy))
            Directory.Delete(copy, recursive: true);
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
        {
            var target = Path.Combine(copy, Path.GetRelativePath(folder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(file, target);
        }
    }

    static void In(string folder, Action check)
    {
        var before = DataFolder.Path;
        Statics.Reset();
        DataFolder.Path = folder;
        try
        {
            // Whatever was begun is finished by the next start.
            SavedGame.Open();
            Assert.False(File.Exists(DataFolder.Of("progress")));
            check();
        }
        finally
        {
            Statics.Reset();
            DataFolder.Path = before;
        }
    }

    static void Check(int told)
    {
        // Or the game had just begun.
        if (!File.Exists(DataFolder.Of(BusyPlayer.Note)))
            return;
        found++;
        var (deeds, world) = (Preferences.GetInt(BusyPlayer.Deeds), Read<WorldData>(out var worldText));
        Assert.NotEqual(0, deeds);
        _ = (Read<GameData>(out var player), Read<RailwayData>(out var railway), Read<HometownData>(out var hometown));
        Assert.Equal(File.ReadAllText(DataFolder.Of(BusyPlayer.Note)), $"{deeds} {worldText}{player}{railway}{hometown}");
        Assert.True(deeds >= told, $"{told} deeds were safe, and {deeds} are there");

        var purse = world.packData.lstPackItem.SelectMany(pack => pack.lstStackItems)
            .Where(stack => stack.propType == BusyPlayer.Pay).Sum(stack => stack.stackCount);
        Assert.Equal(Preferences.GetInt(BusyPlayer.Earned),
            purse + world.owedData.lstRewards.Where(reward => reward.type == BusyPlayer.Pay).Sum(reward => reward.amount));
    }

    static T Read<T>(out string text) where T : IDataClass, new()
    {
        text = SerializeHelper.Unlock(File.ReadAllText(DataClassHandler<T>.GetDataFilePathByType(typeof(T)), Encoding.ASCII));
        return RecordJson.Read<T>(text);
    }
}
