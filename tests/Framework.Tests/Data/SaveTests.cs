/*
 * Tests that a saved game survives changes, damage, failed writes and a sudden end of the process.
 * Hero is the saved root, and HeroMgr loads it into static data and turns on automatic saving.
 * Restart plays a new start of the game by resetting the statics while keeping the data folder, so
 * whatever is read afterwards comes from disk. The tests change files between a save and a
 * restart. The last one starts this same program as a second process, which saves in a loop until
 * it is killed.
 */
using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using System.Linq;
using System.Runtime.CompilerServices;
using System.Text;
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

    public void Earn()
    {
        // The change comes first and the mark after it; automatic saving goes by the mark.
        coins++;
        SetDataDirty();
    }
}

public class Hero : IDataClass
{
    /// <summary>
    /// A loaded level outside this range is brought to it: -1000000 becomes 1.
    /// </summary>
    [Reach(1, 1000)]
    public int level = 1;
    public string name = "";
    public double speed = 1.5;
    public long wealth;
    public bool isAwake;
    public Mood mood;
    public List<Purse> purses = [];
    public int[] scores = [];
    public Purse? belt;
    /// <summary>
    /// Left out of the saved text, even when it is set.
    /// </summary>
    public Dictionary<int, Purse>? m_Cache;

    /// <summary>
    /// Runs for a new game, so the tests know by the name "new" that no save was used.
    /// </summary>
    public override void InitWithEmptyData() => name = "new";
    /// <summary>
    /// Join ties the purse to this hero, so that Earn marks the whole save as changed. A new game
    /// or a save without a belt gets an empty purse here.
    /// </summary>
    public override void OnDataLoadFinish() => belt = Join(belt ?? new());
}

public class HeroMgr : DataClassHandler<Hero>
{
    /// <summary>
    /// Data and saving are static, which is why callers can drop the instance. Load comes first so
    /// that automatic saving starts with the loaded game.
    /// </summary>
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
        // Read before the reset and put back after it, and both before HeroMgr loads, or it would
        // look elsewhere. Nothing is saved here, so unsaved changes are lost as in a crash.
        var folder = DataFolder.Path;
        Statics.Reset();
        (DataFolder.Path, Assets.IsImmediate) = (folder, true);
        _ = new HeroMgr();
    }

    [Fact]
    public void The_text_of_a_save_has_a_fixed_form_and_reads_back()
    {
        var hero = new Hero { name = "Ä\"\n\\~\u007f", speed = 3, wealth = 1L << 60,
            mood = Mood.Angry, purses = [new() { coins = -1 }], scores = [1, 2], m_Cache = [] };
        // The fixed form: letters outside ASCII and control characters are escaped, a double keeps
        // its decimal point as in 3.0, an enum is its number, null is written and m_Cache is
        // absent.
        const string Text = """
            {"level":1,"name":"\u00C4\"\n\\~\u007F","speed":3.0,"wealth":1152921504606846976,"isAwake":false,"mood":5,"purses":[{"coins":-1,"note":null}],"scores":[1,2],"belt":null}
            """;
        Assert.Equal(Text, RecordJson.Write(hero));
        Assert.Equal(Text, RecordJson.Write(RecordJson.Read<Hero>(Text)));

        // Missing fields and a null for a number keep their defaults, unknown names are skipped,
        // and 2.0 is accepted for a whole number.
        var changed = RecordJson.Read<Hero>("""{"name":"x","unknown":{"a":1},"speed":null,"wealth":2.0}""");
        Assert.Equal((1, "x", 1.5, 2), (changed.level, changed.name, changed.speed, changed.wealth));

        // JSON has no NaN, so 0.0 is written and the log tells of it.
        Assert.Contains("\"speed\":0.0", RecordJson.Write(new Hero { speed = double.NaN }));
        ExpectLog("NaN cannot be saved");
    }

    [Fact]
    public void A_file_is_locked_with_the_key_of_the_settings()
    {
        // The text of a new hero, as another implementation of AES locks it with the shipped key.
        const string Locked = "nSBQbjuegqIbGZ2kB704y5RwZzYcb+dYaFZyF2KsEzJB7SkDJaOSfBxfbQqnOMymCONfMdy8klxF/5wuUo7Tg9c4uOmdbMvlBDiiMGUvQnE1PDLLV4Hj+lEPXgOmvj9G7XaceEkGTfwR44Xw7fHs0xELefwBV4QsRLR88wXNFds=";
        _ = new HeroMgr();
        HeroMgr.Save();
        Assert.Equal(Encoding.ASCII.GetBytes(Locked), File.ReadAllBytes(HeroMgr.Path));

        (AppConfig.S.saveKeyText, AppConfig.S.saveIvText) = ("another key", "another one");
        // Nothing in the hero has changed, so only a forced save writes the file anew with the
        // other key.
        HeroMgr.Save(force: true);
        Assert.Equal(RecordJson.Write(HeroMgr.data), EncryptUtil.UnAesStr(File.ReadAllText(HeroMgr.Path), "another key", "another one"));
        Assert.ThrowsAny<Exception>(() => EncryptUtil.AesStr("a", "short", "sunny-woods"));
    }

    [Fact]
    public void No_cut_and_no_slip_of_the_hand_passes_for_another_save()
    {
        var hero = new Hero { name = new('x', 100), wealth = 1234567890123456789, scores = [.. Enumerable.Range(100_000, 20)] };
        var text = SerializeHelper.ToText(hero, encrypt: true);
        // Each position is tried five ways: cut there, letter removed, and letter replaced by A, 7
        // or z.
        for (var i = 0; i < text.Length; i++)
            foreach (var damaged in (string[])[text[..i], text.Remove(i, 1),
                .. "A7z".Select(letter => text[..i] + letter + text[(i + 1)..])])
                if (ERunner.Run(out _, () => hero = SerializeHelper.FromText<Hero>(damaged, encrypt: true)))
                    Assert.Equal(text, SerializeHelper.ToText(hero, encrypt: true));
    }

    [Fact]
    public void What_changed_is_written_within_two_seconds_and_when_the_player_leaves()
    {
        _ = new HeroMgr();
        Assert.Equal("new", HeroMgr.data.name);
        Assets.IsImmediate = false;
        Play(2);
        Restart();
        Assert.Equal("new", HeroMgr.data.name);
        var written = File.GetLastWriteTimeUtc(HeroMgr.Path);
        // Over two minutes without a change must not touch the file.
        Play(130);
        Assert.Equal(written, File.GetLastWriteTimeUtc(HeroMgr.Path));

        for (var i = 0; i < 3; i++)
        {
            HeroMgr.data.belt!.Earn();
            Play(2);
        }
        Restart();
        Assert.Equal(3, HeroMgr.data.belt!.coins);

        HeroMgr.data.belt.Earn();
        // Losing the focus has to save at once, as no frame is played before the restart.
        App.SetFocus(false);
        Restart();
        Assert.Equal(4, HeroMgr.data.belt!.coins);

        // What the game does at its end counts, too, and what fails there harms nobody.
        new HeroMgr().DisableAutoSave();
        // Earn runs only while App.Close raises Quitting, so the last save has to come after the
        // game's handlers, and in spite of the one that throws.
        App.Quitting += HeroMgr.data.belt.Earn;
        App.Quitting += () => throw new InvalidOperationException("late");
        _ = new HeroMgr();
        App.Close();
        ExpectLog("late");
        Restart();
        Assert.Equal(5, HeroMgr.data.belt!.coins);
    }

    [Fact]
    public void A_save_that_is_wanted_while_another_is_written_follows_it()
    {
        new HeroMgr().DisableAutoSave();
        SavedGame.SaveNow();
        // From here on writing no longer finishes inside Save, so the second Save can meet the
        // first one still at work.
        Assets.IsImmediate = false;
        for (var i = 0; i < 2; i++)
        {
            HeroMgr.data.belt!.Earn();
            HeroMgr.Save();
        }
        // Must return only when the newest state is on disk, since the restart follows directly;
        // one coin instead of two would mean the second wish was lost.
        SavedGame.SaveNow();
        Restart();
        Assert.Equal(2, HeroMgr.data.belt!.coins);
    }

    [Fact]
    public void A_forced_save_writes_what_has_not_changed()
    {
        _ = new HeroMgr();
        HeroMgr.Save();
        File.Delete(HeroMgr.Path);
        // Nothing has changed since the last save, so the missing file is not even noticed.
        HeroMgr.Save();
        Assert.False(File.Exists(HeroMgr.Path));
        HeroMgr.Save(force: true);
        Assert.True(File.Exists(HeroMgr.Path));
    }

    [Fact]
    public void A_write_that_fails_is_tried_again()
    {
        _ = new HeroMgr();
        HeroMgr.Save();
        HeroMgr.data.belt!.Earn();
        // A folder with the name of the file that a save writes first makes each attempt fail.
        var obstacle = Directory.CreateDirectory(DataFolder.Of("progress.new"));
        var complaints = 0;
        SavedGame.Failed += () => complaints++;
        HeroMgr.Save();
        Play(20);
        ExpectLog("The game cannot be saved");
        // The data stays marked as changed so that it is tried again, but Failed is raised once,
        // not for each attempt.
        Assert.Equal((true, 1), (HeroMgr.data.GetIsDataDirty(), complaints));

        // The folder comes back empty.
        obstacle.Delete();
        // The whole folder goes, so the next attempt must also create it again.
        Directory.Delete(DataFolder.Path, recursive: true);
        Play(6);
        Assert.False(HeroMgr.data.GetIsDataDirty());
        Restart();
        Assert.Equal(1, HeroMgr.data.belt!.coins);
    }

    /// <summary>
    /// The first three are names for kinds of damage, made in the switch below. The others are
    /// properly locked texts with wrong content: a wrong type, a null purse, a number beyond int,
    /// nothing at all, and the hero one level too deep.
    /// </summary>
    [Theory]
    [InlineData("emptied")]
    [InlineData("cut short")]
    [InlineData("a letter changed")]
    [InlineData("""{"level":8,"purses":"many"}""")]
    [InlineData("""{"level":8,"purses":[null]}""")]
    [InlineData("""{"level":3000000000}""")]
    [InlineData("{}")]
    [InlineData("""{"hero":{"level":8}}""")]
    public void A_damaged_save_is_put_aside_and_a_good_copy_used(string damage)
    {
        _ = new HeroMgr();
        // Saving twice leaves copies besides the main file; the restart must find 8, the newer
        // level.
        foreach (var level in (int[])[7, 8])
        {
            HeroMgr.data.level = level;
            HeroMgr.Save(force: true);
        }
        var text = File.ReadAllText(HeroMgr.Path);
        var damaged = damage switch
        {
            "emptied" => "",
            "cut short" => text[..40],
            "a letter changed" => text[..60] + (text[60] == 'A' ? 'B' : 'A') + text[61..],
            // By somebody who knows the key.
            _ => EncryptUtil.AesStr(damage, AppConfig.S.saveKeyText, AppConfig.S.saveIvText),
        };
        File.WriteAllText(HeroMgr.Path, damaged);
        var complaints = new List<string>();
        EngineLog.Written += Hear;
        Restart();
        EngineLog.Written -= Hear;
        // One complaint for one damage; messages of kind Information are not counted.
        Assert.Contains("is damaged", Assert.Single(complaints));
        Assert.Equal(8, HeroMgr.data.level);
        // The damaged file is kept unchanged beside the new one. A second one gets a number, so
        // the first is not overwritten.
        Assert.Equal(damaged, File.ReadAllText(HeroMgr.Path + ".damaged"));

        // Not even a good one: a new game, and the player is told.
        HeroMgr.data.level = 9;
        HeroMgr.Save(force: true);
        File.WriteAllText(HeroMgr.Path, damaged);
        foreach (var copy in (string[])["progress.last", "progress.before"])
            File.WriteAllText(DataFolder.Of(copy), damaged);
        Restart();
        ExpectLog("Save_Damaged");
        Assert.Equal("new", HeroMgr.data.name);
        Assert.True(File.Exists(HeroMgr.Path + ".damaged2"));

        void Hear(string line, string stack, LogKind kind)
        {
            if (kind != LogKind.Information)
                complaints.Add(line);
        }
    }

    /// <summary>Files are cut, emptied, overwritten, swapped for others and changed letter by letter, one of them each time.</summary>
    [Fact]
    public void No_damaged_file_begins_a_new_game()
    {
        _ = new HeroMgr();
        // The fixed seed gives the same damage in each run, so a failing round can be repeated.
        var random = new Random(1);
        for (var round = 1; round <= 500; round++)
        {
            HeroMgr.data.level = 1 + round;
            Preferences.Set("round", round);
            HeroMgr.Save();
            // Files already put aside are left out, as damaging them would test nothing.
            string[] files =
                [.. Directory.GetFiles(DataFolder.Path, "*", SearchOption.AllDirectories).Where(path => !path.Contains(".damaged"))];
            var file = files[random.Next(files.Length)];
            var content = File.ReadAllBytes(file);
            var place = random.Next(content.Length);
            // Turning all bits of a byte round always changes it, while swapping may pick the same
            // file and do no harm. The next round goes on with what this restart has repaired.
            File.WriteAllBytes(file, random.Next(6) switch
            {
                0 => [],
                1 => content[..place],
                2 => new byte[content.Length],
                3 => "{}"u8.ToArray(),
                4 => File.ReadAllBytes(files[random.Next(files.Length)]),
                _ => [.. content[..place], (byte)~content[place], .. content[(place + 1)..]],
            });
            Restart();
            Assert.Equal((1 + round, round), (HeroMgr.data.level, Preferences.GetInt("round")));
        }
    }

    [Fact]
    public void A_number_that_the_game_cannot_reach_is_brought_back()
    {
        _ = new HeroMgr();
        Assert.True(HeroMgr.LoadFromDataString(
            EncryptUtil.AesStr("""{"level":-1000000,"wealth":9223372036854775807,"purses":[{"coins":-2147483648}],"scores":[-1]}""",
            AppConfig.S.saveKeyText, AppConfig.S.saveIvText)));
        ExpectLog("Hero.level was saved as -1000000, which cannot be; it is 1 now");
        // Coins have no Reach and still come back from below zero to 0, while the -1 inside scores
        // is kept. The wealth must shrink far enough that doubling it does not overflow.
        Assert.Equal((1, 0, -1), (HeroMgr.data.level, HeroMgr.data.purses[0].coins, HeroMgr.data.scores[0]));
        // More can still be earned.
        Assert.True(HeroMgr.data.wealth > 0 && HeroMgr.data.wealth + HeroMgr.data.wealth > 0);
    }

    [Fact]
    public void A_text_that_cannot_be_read_does_not_replace_the_game()
    {
        _ = new HeroMgr();
        HeroMgr.data.level = 5;
        var text = HeroMgr.GetDataString();
        Assert.False(HeroMgr.LoadFromDataString("nonsense"));
        Assert.Equal(5, HeroMgr.data.level);
        // An empty text counts as a new game and succeeds; an unreadable one answers false and
        // leaves the current game alone.
        Assert.True(HeroMgr.LoadFromDataString(""));
        Assert.Equal(1, HeroMgr.data.level);
        Assert.True(HeroMgr.LoadFromDataString(text));
        Assert.Equal(5, HeroMgr.data.level);
    }

    /// <summary>The moments between two steps are too short for a kill to find them.</summary>
    [Fact]
    public void A_game_that_ended_between_two_files_goes_on()
    {
        _ = new HeroMgr();
        HeroMgr.data.level = 7;
        HeroMgr.Save();
        var older = File.ReadAllBytes(HeroMgr.Path);
        HeroMgr.data.level = 8;
        HeroMgr.Save(force: true);
        // Sets up the state between two steps: the newest save is not yet under its final name,
        // the hero's own file still holds level 7, and progress.new is unfinished. Level 8 can
        // therefore come only from the progress files.
        File.Move(DataFolder.Of("progress.last"), DataFolder.Of("progress"));
        File.WriteAllBytes(HeroMgr.Path, older);
        File.WriteAllText(DataFolder.Of("progress.new"), "what came next");
        Restart();
        Assert.Equal(8, HeroMgr.data.level);

        // Older releases kept one copy beside each file.
        foreach (var copy in Directory.GetFiles(DataFolder.Path, "progress*"))
            File.Delete(copy);
        // With the progress files gone, the .bak copy is the only source left.
        File.Move(HeroMgr.Path, HeroMgr.Path + ".bak");
        Restart();
        Assert.Equal(8, HeroMgr.data.level);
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
            // Set after the reset, which would undo it, and before HeroMgr loads; that is why
            // Restart is not used here.
            AppConfig.S.usePlayerPrefsSave = usesPreferences;
            _ = new HeroMgr();
            Assert.Equal(5, HeroMgr.data.level);
            SavedGame.SaveNow();
            // After each move the root is in one place only; an old copy left in the other could
            // later be taken for the current game.
            Assert.Equal(usesPreferences, !SafeFile.Exists(HeroMgr.Path));
            Assert.Equal(usesPreferences, Preferences.Has("wdhzb_vdzh_dnrQuillmar.Framework.Tests.Hero"));
        }
    }

    [Fact]
    public void Files_are_found_by_the_name_of_the_class()
    {
        // The file name is a number made from the full class name and may be negative. It must be
        // the same in each run, which string.GetHashCode does not promise in .NET.
        Assert.EndsWith("/cache/704716707", HeroMgr.GetDataFilePathByType(typeof(Game.BattleData)));
        Assert.EndsWith("/cache/-1229496481", HeroMgr.GetDataFilePathByType(typeof(Game.WorldData)));
    }

    /// <summary>A second process saves as fast as it can and is killed somewhere in between.</summary>
    [Fact]
    public void Whenever_the_game_is_killed_the_last_save_is_there()
    {
        for (var round = 0; round < 40; round++)
        {
            // Two to six saves are awaited, and the growing pause shifts the kill to ever other
            // points within a save.
            var last = SaveUntilKilled(round % 5 + 2, round * 700);
            Restart();
            // The writer may finish one more save and die before printing it, hence last + 1.
            // Scores all equal to the level show that no two saves were mixed.
            Assert.InRange(HeroMgr.data.level, last, last + 1);
            Assert.All(HeroMgr.data.scores, score => Assert.Equal(HeroMgr.data.level, score));
        }
        Assert.Empty(Directory.GetFiles(HeroMgr.persistentDataPath4Recorder, "*.damaged*"));
    }

    /// <summary>Answers the last save of which the process could still tell.</summary>
    static int SaveUntilKilled(int saves, int spins)
    {
        using var writer = StartWriter(DataFolder.Path);
        var last = 0;
        try
        {
            for (var i = 0; i < saves; i++)
                last = int.Parse(writer.StandardOutput.ReadLine()!);
            Thread.SpinWait(spins);
        }
        finally
        {
            // The writer never ends by itself, so it is killed even if reading its output fails.
            writer.Kill();
        }
        // Lines printed between the last read and the kill count, too. The piece after the final
        // line break is empty or a number cut short and is dropped; if no whole line came, last
        // itself is the answer.
        return writer.StandardOutput.ReadToEnd().Split('\n')[..^1].Select(int.Parse).Prepend(last).Last();
    }

    /// <summary>
    /// The variable both makes a process the writer and tells it the folder to save in.
    /// </summary>
    const string WriterFolder = "QUILLMAR_TEST_WRITER";

    static Process StartWriter(string folder)
    {
        var program = Environment.ProcessPath!;
        var start = new ProcessStartInfo(program) { RedirectStandardOutput = true };
        // When the tests run through dotnet, that program needs the path of this assembly as its
        // argument.
        if (Path.GetFileNameWithoutExtension(program) == "dotnet")
            start.ArgumentList.Add(typeof(SaveTests).Assembly.Location);
        start.Environment[WriterFolder] = folder;
        return Process.Start(start)!;
    }

    /// <summary>
    /// Runs when the assembly is loaded, before any test. Normally it returns at once; in the
    /// writer it never does, so no test starts there.
    /// </summary>
    [ModuleInitializer]
    internal static void WriteUntilKilled()
    {
        if (Environment.GetEnvironmentVariable(WriterFolder) is not { } folder)
            return;
        (DataFolder.Path, Assets.IsImmediate) = (folder, true);
        // Registered here as well, so the settings are found whether or not the other module
        // initializer has already run.
        Assets.Register(typeof(SaveTests).Assembly);
        _ = new HeroMgr();
        while (true)
        {
            HeroMgr.data.level++;
            // Between 0 and 1800 numbers, so the size of the save keeps changing and a mixture of
            // two saves would show.
            HeroMgr.data.scores = [.. Enumerable.Repeat(HeroMgr.data.level, HeroMgr.data.level % 7 * 300)];
            HeroMgr.Save(force: true);
            // Printed only after Save has returned, since the other process takes each line as
            // proof that this level is on disk.
            Console.WriteLine(HeroMgr.data.level);
        }
    }
}
