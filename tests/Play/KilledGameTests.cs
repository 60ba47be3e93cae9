/*
 * Checks that a game stopped at a random moment leaves files that agree with each other and hold
 * all it had reported. A second process plays and prints its number of deeds, which a listener
 * thread keeps in told. Each round freezes that process, copies its folder, lets it go on and
 * opens the copy here. The last check is made on the real folder after a kill. Check swaps the
 * data folder and the static state of this process, so only one can run at a time.
 */
using System;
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
public class KilledGameTests : GameTest
{
    /// <summary>Many more are tried by hand.</summary>
    static readonly int times = int.Parse(Environment.GetEnvironmentVariable("QUILLMAR_KILLS") ?? "20", CultureInfo.InvariantCulture);

    /// <summary>How often the player had done something already.</summary>
    static int found;

    /// <summary>
    /// On Linux these are SIGSTOP, which a process can neither catch nor ignore, and SIGCONT.
    /// </summary>
    const int Stop = 19, GoOn = 18;

    [DllImport("libc", EntryPoint = "kill")]
    static extern int Signal(int process, int signal);

    /// <summary>
    /// A frozen game has left on the disk exactly what a killed one leaves, and can go on for the next time. At the end it is killed
    /// indeed.
    /// </summary>
    [Fact]
    public void Nothing_is_lost_or_paid_twice_whenever_a_busy_game_ends()
    {
        GameContent.Register();
        var (random, folder, copy) = (new Random(), DataFolder.Of("game"), DataFolder.Of("copy"));
        using var game = OtherProcess.Start(nameof(BusyPlayer.Earn), folder);
        try
        {
            var told = 0;
            // Deeds reported before "ready" are read but not kept, so told begins at 0. The loop
            // also ends if the process closes its output.
            while (game.StandardOutput.ReadLine() is { } line && line != "ready")
                Assert.StartsWith("deeds", line);
            // Reading all the time keeps the pipe from filling up, which would block the player in
            // the middle of his work.
            var listener = new Thread(() =>
            {
                while (game.StandardOutput.ReadLine() is { } line)
                    told = int.Parse(line.AsSpan("deeds ".Length), CultureInfo.InvariantCulture);
            });
            listener.Start();
            // Counts from 1 because the kill below is the last trial: 20 times are 19 freezes and
            // one kill. On Windows only the kill remains.
            for (var round = 1; round < times && !OperatingSystem.IsWindows(); round++)
            {
                Thread.Sleep(random.Next(150));
                // Read before the freeze: what was reported by now has to be in the copy, while
                // later deeds may or may not be.
                var safe = told;
                Freeze(game.Id);
                Copy(folder, copy);
                Signal(game.Id, GoOn);
                Check(copy, safe);
            }
            Assert.False(game.HasExited);
            game.Kill();
            // The listener ends when the dead process's output is read to its end, so told is then
            // the last number it reported.
            listener.Join();
            Check(folder, told);
            // Copies without a note pass unchecked, so more than half must have had one: at least
            // 11 of 20.
            Assert.True(found > times / 2);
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
        // Files of the round before must not mix with the new ones, and File.Copy throws if its
        // target exists.
        if (Directory.Exists(copy))
            Directory.Delete(copy, recursive: true);
        foreach (var file in Directory.GetFiles(folder, "*", SearchOption.AllDirectories))
        {
            var target = Path.Combine(copy, Path.GetRelativePath(folder, file));
            Directory.CreateDirectory(Path.GetDirectoryName(target)!);
            File.Copy(file, target);
        }
    }

    static void Check(string folder, int told)
    {
        var before = DataFolder.Path;
        // Without the reset, data loaded in an earlier round would be checked instead of the files
        // in this folder.
        Statics.Reset();
        DataFolder.Path = folder;
        try
        {
            Check(told);
        }
        finally
        {
            Statics.Reset();
            DataFolder.Path = before;
        }
    }

    static void Check(int told)
    {
        // Whatever was begun is finished by the next start.
        SavedGame.Open();
        Assert.False(File.Exists(DataFolder.Of("progress")));
        // Or the game had just begun.
        if (!File.Exists(DataFolder.Of(BusyPlayer.Note)))
            return;
        found++;
        var (deeds, world) = (Preferences.GetInt(BusyPlayer.Deeds), Read<WorldData>(out var worldText));
        Assert.NotEqual(0, deeds);
        _ = (Read<GameData>(out var player), Read<RailwayData>(out var railway), Read<HometownData>(out var hometown));
        // The note holds the number of deeds and the plain text of four records as they were
        // together. If one file came from another moment, the texts would differ.
        Assert.Equal(File.ReadAllText(DataFolder.Of(BusyPlayer.Note)), $"{deeds} {worldText}{player}{railway}{hometown}");
        Assert.True(deeds >= told, $"{told} deeds were safe, and {deeds} are there");

        var purse = world.packData.lstPackItem.SelectMany(pack => pack.lstStackItems)
            .Where(stack => stack.propType == BusyPlayer.Pay).Sum(stack => stack.stackCount);
        // Pay that is still owed counts as earned: 30 earned may be 20 in the packs and 10 among
        // the rewards. Less means a loss, more a double payment.
        Assert.Equal(Preferences.GetInt(BusyPlayer.Earned),
            purse + world.owedData.lstRewards.Where(reward => reward.type == BusyPlayer.Pay).Sum(reward => reward.amount));
    }

    /// <summary>
    /// Hands out the decrypted text as well as the record, because the note is compared letter by
    /// letter.
    /// </summary>
    static T Read<T>(out string text) where T : IDataClass, new()
    {
        text = EncryptUtil.UnAesStr(File.ReadAllText(DataClassHandler<T>.GetDataFilePathByType(typeof(T)), Encoding.ASCII),
            AppConfig.S.saveKeyText, AppConfig.S.saveIvText);
        return RecordJson.Read<T>(text);
    }
}
