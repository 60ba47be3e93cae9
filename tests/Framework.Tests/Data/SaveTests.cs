using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Runtime.CompilerServices;
using System.Threading;
using Quillmar.Engine;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Framework.Tests;

public enum Mood { Calm, Angry = 5 }

public class Purse : DataDirtyHandler
{
    public int coins;
    public string? note;

    public void Pay()
    {
        coins--;
        SetDataDirty();
    }
}

public class Hero : IDataClass
{
    public int level = 1;
    public string name = "";
    public double speed = 1.5;
    public long wealth;
    public bool isAwake;
    public Mood mood;
    public List<Purse> purses = [];
    public int[] scores = [];
    public Purse? belt;
    public Dictionary<int, Purse>? m_Cache;

    public override void InitWithEmptyData() => name = "new";
    public override void OnDataLoadFinish() => belt = Join(belt ?? new());
}

public class HeroMgr : DataClassHandler<Hero>
{
    public HeroMgr()
    {
        Load();
        EnableAutoSave();
    }

    public static string Path => dataFilePath;
}

public class SaveTests : GameTest
{
    static void Restart()
    {
        var folder = DataFolder.Path;
        Statics.Reset();
        (DataFolder.Path, Assets.IsImmediate) = (folder, true);
        _ = new HeroMgr();
    }

    [Fact]
    public void The_text_of_a_save_has_a_fixed_form_and_reads_back()
    {
        var hero = new Hero { name = "Ä\"\n\\~\u007f", speed = 3, wealth = 1L << 60, mood = Mood.Angry, purses = [new() { coins = -1 }], scores = [1, 2], m_Cache = [] };
        const string Text = """
            {"level":1,"name":"\u00C4\"\n\\~\u007F","speed":3.0,"wealth":1152921504606846976,"isAwake":false,"mood":5,"purses":[{"coins":-1,"note":null}],"scores":[1,2],"belt":null}
            """;
        Assert.Equal(Text, RecordJson.Write(hero));
        Assert.Equal(Text, RecordJson.Write(RecordJson.Read<Hero>(Text)));

        var changed = RecordJson.Read<Hero>("""{"level":[],"name":"x","unknown":{"a":1},"speed":null,"wealth":2.0}""");
        ExpectLog("Hero.level is no Int32");
        Assert.Equal((1, "x", 1.5, 2), (changed.level, changed.name, changed.speed, changed.wealth));

        Assert.Contains("\"speed\":0.0", RecordJson.Write(new Hero { speed = double.NaN }));
        ExpectLog("NaN cannot be saved");
    }

    [Fact]
    public void A_text_is_locked_with_the_key()
    {
        var locked = EncryptUtil.AesStr("{\"a\":1}", "timberlands", "sunny-woods");
        Assert.Equal("{\"a\":1}", EncryptUtil.UnAesStr(locked, "timberlands", "sunny-woods"));
        Assert.Equal("DGLTYMVYBGFUZHM="u8.ToArray(), EncryptUtil.FormatByte("timberlands", System.Text.Encoding.UTF8));
        Assert.ThrowsAny<Exception>(() => EncryptUtil.UnAesStr(locked, "timberlandz", "sunny-woods"));
        Assert.ThrowsAny<Exception>(() => EncryptUtil.AesStr("a", "short", "sunny-woods"));
    }

    [Fact]
    public void What_changed_is_written_each_minute_and_when_the_player_leaves()
    {
        _ = new HeroMgr();
        Assert.Equal("new", HeroMgr.data.name);
        Assets.IsImmediate = false;
        Play(61);
        Restart();
        Assert.Equal("new", HeroMgr.data.name);
        var written = File.GetLastWriteTimeUtc(HeroMgr.Path);
        Play(130);
        Assert.Equal(written, File.GetLastWriteTimeUtc(HeroMgr.Path));

        HeroMgr.data.belt!.Pay();
        App.SetFocus(false);
        Restart();
        Assert.Equal(-1, HeroMgr.data.belt!.coins);

        // What the game does at its end counts, too, and what fails there harms nobody.
        new HeroMgr().DisableAutoSave();
        App.Quitting += HeroMgr.data.belt.Pay;
        App.Quitting += () => throw new InvalidOperationException("late");
        _ = new HeroMgr();
        App.Close();
        ExpectLog("late");
        Restart();
        Assert.Equal(-2, HeroMgr.data.belt!.coins);
    }

    [Fact]
    public void A_write_that_fails_is_tried_again()
    {
        _ = new HeroMgr();
        HeroMgr.Save();
        HeroMgr.data.belt!.Pay();
        var obstacle = Directory.CreateDirectory(HeroMgr.Path + ".new");
        HeroMgr.Save();
        ExpectLog("SerializeJson Failed!");
        Assert.True(HeroMgr.data.GetIsDataDirty());
        obstacle.Delete();
        HeroMgr.Save();
        Assert.False(HeroMgr.data.GetIsDataDirty());
        Restart();
        Assert.Equal(-1, HeroMgr.data.belt!.coins);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(40)]
    [InlineData(-1)]
    public void A_damaged_save_is_put_aside_and_the_last_good_one_used(int length)
    {
        _ = new HeroMgr();
        foreach (var level in (int[])[7, 8])
        {
            HeroMgr.data.level = level;
            HeroMgr.Save(force: true);
        }
        var text = File.ReadAllText(HeroMgr.Path);
        // Cut short, or changed by hand.
        var damaged = length >= 0 ? text[..length] : text[..60] + (text[60] == 'A' ? 'B' : 'A') + text[61..];
        File.WriteAllText(HeroMgr.Path, damaged);
        Restart();
        ExpectLog("is damaged");
        Assert.Equal(7, HeroMgr.data.level);
        Assert.Equal(damaged, File.ReadAllText(HeroMgr.Path + ".damaged"));

        // Not even a good one: a new game, and the player is told.
        HeroMgr.data.level = 9;
        HeroMgr.Save(force: true);
        File.WriteAllText(HeroMgr.Path, damaged);
        File.Delete(HeroMgr.Path + ".bak");
        Restart();
        ExpectLog("Save_Damaged");
        Assert.Equal("new", HeroMgr.data.name);
        Assert.True(File.Exists(HeroMgr.Path + ".damaged2"));
    }

    [Fact]
    public void A_root_moves_between_file_and_preferences()
    {
        _ = new HeroMgr();
        HeroMgr.data.level = 5;
        HeroMgr.Save(force: true);
        foreach (var usesPreferences in (bool[])[true, false])
        {
            var folder = DataFolder.Path;
            Statics.Reset();
            DataFolder.Path = folder;
            AppConfig.S.usePlayerPrefsSave = usesPreferences;
            _ = new HeroMgr();
            Assert.Equal(5, HeroMgr.data.level);
            Assert.Equal(usesPreferences, !SafeFile.Exists(HeroMgr.Path));
            Assert.Equal(usesPreferences, Preferences.Has("wdhzb_vdzh_dnrQuillmar.Framework.Tests.Hero"));
        }
    }

    [Fact]
    public void Files_are_found_by_the_name_of_the_class()
    {
        Assert.EndsWith("/cache/704716707", HeroMgr.GetDataFilePathByType(typeof(Game.BattleData)));
        Assert.EndsWith("/cache/-1229496481", HeroMgr.GetDataFilePathByType(typeof(Game.WorldData)));
    }

    /// <summary>A second process saves as fast as it can and is killed somewhere in between.</summary>
    [Fact]
    public void Whenever_the_game_is_killed_the_last_save_is_there()
    {
        for (var round = 0; round < 12; round++)
        {
            var last = SaveUntilKilled(round + 1, round % 4);
            Restart();
            Assert.InRange(HeroMgr.data.level, last, last + 1);
            Assert.All(HeroMgr.data.scores, score => Assert.Equal(HeroMgr.data.level, score));
        }
    }

    /// <summary>Answers the last save of which the process could still tell.</summary>
    static int SaveUntilKilled(int saves, int milliseconds)
    {
        using var writer = StartWriter(DataFolder.Path);
        var last = 0;
        try
        {
            for (var i = 0; i < saves; i++)
                last = int.Parse(writer.StandardOutput.ReadLine()!);
            Thread.Sleep(milliseconds);
        }
        finally
        {
            writer.Kill();
        }
        return writer.StandardOutput.ReadToEnd().Split('\n')[..^1].Select(int.Parse).Prepend(last).Last();
    }

    const string WriterFolder = "QUILLMAR_TEST_WRITER";

    static Process StartWriter(string folder)
    {
        var program = Environment.ProcessPath!;
        var start = new ProcessStartInfo(program) { RedirectStandardOutput = true };
        if (Path.GetFileNameWithoutExtension(program) == "dotnet")
            start.ArgumentList.Add(typeof(SaveTests).Assembly.Location);
        start.Environment[WriterFolder] = folder;
        return Process.Start(start)!;
    }

    [ModuleInitializer]
    internal static void WriteUntilKilled()
    {
        if (Environment.GetEnvironmentVariable(WriterFolder) is not { } folder)
            return;
        (DataFolder.Path, Assets.IsImmediate) = (folder, true);
        Assets.Register(typeof(SaveTests).Assembly);
        _ = new HeroMgr();
        while (true)
        {
            HeroMgr.data.level++;
            HeroMgr.data.scores = [.. Enumerable.Repeat(HeroMgr.data.level, HeroMgr.data.level % 7 * 3000)];
            HeroMgr.Save(force: true);
            Console.WriteLine(HeroMgr.data.level);
        }
    }
}
