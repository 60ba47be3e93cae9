using System;
using System.Globalization;
using System.IO;
using System.Linq;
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
    /// <summary>Many more are killed by hand.</summary>
    static readonly int times = int.Parse(Environment.GetEnvironmentVariable("QUILLMAR_KILLS") ?? "4", CultureInfo.InvariantCulture);

    [Fact]
    public void Nothing_is_lost_or_paid_twice_when_a_busy_game_is_killed()
    {
        GameContent.Register();
        var (random, folder) = (new Random(), DataFolder.Path);
        for (var round = 0; round < times; round++)
        {
            var told = PlayUntilKilled(folder, random.Next(1500));
            Statics.Reset();
            DataFolder.Path = folder;
            Check(told);
        }
    }

    /// <summary>Answers how many deeds were safe, as far as he could still tell.</summary>
    static int PlayUntilKilled(string folder, int milliseconds)
    {
        using var game = OtherProcess.Start(nameof(BusyPlayer.Earn), folder);
        try
        {
            for (var line = game.StandardOutput.ReadLine(); line != "ready"; line = game.StandardOutput.ReadLine())
                Assert.True(line != null, game.StandardError.ReadToEnd());
            Thread.Sleep(milliseconds);
        }
        finally
        {
            game.Kill();
        }
        var said = game.StandardOutput.ReadToEnd().Split('\n')[..^1];
        Assert.DoesNotContain(said, line => !line.StartsWith("deeds "));
        return said.Select(line => int.Parse(line.AsSpan(6), CultureInfo.InvariantCulture)).LastOrDefault();
    }

    static void Check(int told)
    {
        // Whatever was begun is finished by the next start.
        SavedGame.Open();
        Assert.False(File.Exists(DataFolder.Of("progress")));
        if (!File.Exists(DataFolder.Of(BusyPlayer.Note)))
            return;
        var (deeds, world) = (Preferences.GetInt(BusyPlayer.Deeds), Read<WorldData>(out var worldText));
        _ = (Read<GameData>(out var player), Read<RailwayData>(out var railway), Read<HometownData>(out var hometown));
        Assert.Equal(File.ReadAllText(DataFolder.Of(BusyPlayer.Note)), $"{deeds} {worldText}{player}{railway}{hometown}");
        Assert.True(deeds >= told, $"{told} deeds were safe, and {deeds} are there");

        var purse = world.packData.lstPackItem.SelectMany(pack => pack.lstStackItems).Where(stack => stack.propType == BusyPlayer.Pay).Sum(stack => stack.stackCount);
        Assert.Equal(Preferences.GetInt(BusyPlayer.Earned), purse + world.owedData.lstRewards.Where(reward => reward.type == BusyPlayer.Pay).Sum(reward => reward.amount));
    }

    static T Read<T>(out string text) where T : IDataClass, new()
    {
        text = EncryptUtil.UnAesStr(File.ReadAllText(DataClassHandler<T>.GetDataFilePathByType(typeof(T)), Encoding.ASCII), AppConfig.S.saveKeyText, AppConfig.S.saveIvText);
        return RecordJson.Read<T>(text);
    }
}
