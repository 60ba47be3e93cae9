/*
 * Checks how preferences, saved games and the log get along with damaged, forged, linked, locked
 * or unwritable files. A test puts real files into DataFolder.Path, starts anew by resetting the
 * statics, and looks at what is read and what lies on the disk afterwards. Without that reset a
 * value could come from memory instead of a file. Tests that move DataFolder.Path put it back at
 * the end.
 */
using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Security.Cryptography;
using System.Threading;
using Quillmar.Tests;

namespace Quillmar.Engine.Tests;

public class StorageTests : GameTest
{
    [Theory]
    [InlineData("")]
    [InlineData("{\"music\":\"0\",\"na")]
    [InlineData("[1, 2]")]
    [InlineData("null")]
    [InlineData("{\"music\":null}")]
    public void Damaged_preferences_are_kept_aside_and_the_defaults_hold(string content)
    {
        File.WriteAllText(DataFolder.Of("preferences.json"), content);
        Assert.Equal("on", Preferences.GetText("music", "on"));
        ExpectLog("is damaged");
        Preferences.Set("music", "off");
        // Closing brings the new value to the disk. After the reset below, "off" can only have
        // come from there.
        App.Close();
        Statics.Reset();
        Assert.Equal("off", Preferences.GetText("music", "on"));
        // The damaged text is kept unchanged under another name, even though a good file has taken
        // its place.
        Assert.Equal(content, File.ReadAllText(DataFolder.Of("preferences.json.damaged")));
    }

    /// <summary>Somebody may have made it, with the right checksum, for a player who copies his saved game.</summary>
    [Theory]
    [InlineData("../x")]
    [InlineData("cache/../../x")]
    [InlineData("/x")]
    [InlineData("cache/x.sh")]
    [InlineData("cache/1", "cache/1")]
    [InlineData("cache/1", -1)]
    [InlineData("cache/1", int.MaxValue)]
    [InlineData("cache/1", 9 << 20)]
    [InlineData("many")]
    public void A_hostile_copy_writes_no_file_and_the_player_keeps_his_game(params object[] content)
    {
        var home = DataFolder.Path;
        foreach (var copy in (string[])["progress", "progress.last"])
        {
            // Each copy is tried in a fresh folder, one level below home/copy. "../x" and
            // "cache/../../x" would both end up as home/copy/x, where the check for stray files
            // looks.
            DataFolder.Path = Path.Combine(home, copy, "game");
            foreach (var song in (string[])["first", "second"])
            {
                // Two saves with different songs, so that the song read later tells which save it
                // came from.
                Preferences.Set("song", song);
                SavedGame.SaveNow();
            }
            // "many" stands for 200 names, cache/1 to cache/200. "/x" becomes an absolute path to
            // home/copy/x, so that a write there would be found too. A row without a number gets
            // the length 1.
            var names = content is ["many"] ? Enumerable.Range(1, 200).Select(static number => $"cache/{number}")
                : content.OfType<string>().Select(name => name == "/x" ? Path.Combine(home, copy, "x") : name);
            Forge(DataFolder.Of(copy), names, content.OfType<int>().FirstOrDefault(1));
            Restart();
            // preferences.json is still whole, so the newest song holds whatever the forged copy
            // says.
            Assert.Equal("second", Preferences.GetText("song"));
            ExpectLog($"{copy} is damaged");

            // The next good copy.
            File.Delete(DataFolder.Of("preferences.json"));
            Restart();
            // With preferences.json gone, the song must come from a saved game. If "progress" was
            // forged, the newest save is still found; if "progress.last" was, only the older one
            // with "first" is left.
            Assert.Equal(copy == "progress" ? "second" : "first", Preferences.GetText("song"));
            SavedGame.SaveNow();
            // Nothing was written above the game's folder.
            Assert.Empty(Directory.GetFiles(Path.Combine(home, copy)));
            // Within the folder, cache included, only the game's own four names may occur.
            Assert.Empty(Directory.GetFiles(DataFolder.Path, "*", SearchOption.AllDirectories)
                .Select(Path.GetFileName).Except(["preferences.json", "progress", "progress.last", "progress.before"]));
            Restart();
        }
        DataFolder.Path = home;
    }

    /// <summary>The player may keep his game elsewhere. Other links may be a trap, for a player who copies his saved game.</summary>
    [Fact]
    public void Links_lead_to_a_saved_game_but_nothing_is_written_through_them()
    {
        Assert.SkipWhen(OperatingSystem.IsWindows(), "Not everybody may make links there");
        var (home, outside) = (DataFolder.Path, Directory.CreateTempSubdirectory("quillmar-outside").FullName);
        Preferences.Set("music", "off");
        SavedGame.SaveNow();
        // A known text, so that a log written through one of the links below would show up as a
        // change.
        File.WriteAllText(DataFolder.Of("log.txt"), "own");
        foreach (var name in (string[])["progress.last", "preferences.json", "log.txt"])
        {
            // The real files now lie outside, and links with their old names lead to them. Reading
            // through them is allowed, writing is not.
            File.Move(DataFolder.Of(name), Path.Combine(outside, name));
            File.CreateSymbolicLink(DataFolder.Of(name), Path.Combine(outside, name));
        }
        // The folder has to go first, since a link cannot take a name that is in use. Through this
        // link cache/1 would land directly in the outside folder.
        Directory.Delete(DataFolder.Of("cache"));
        foreach (var name in (string[])["cache", "running", "progress.new", "preferences.json.new", "Photos/mine"])
            File.CreateSymbolicLink(DataFolder.Of(name), name == "cache" ? outside : Path.Combine(outside, "none"));
        // A link to itself: whoever follows it gets an error and never a file.
        File.CreateSymbolicLink(DataFolder.Of("progress"), "progress");
        // A hard link is no link to the eye, but a second name of the outside log.txt. Writing
        // into it in place would change that file.
        var hardLink = DataFolder.Of("tolvane_notifications.bin.new");
        System.Diagnostics.Process.Start("ln", [Path.Combine(outside, "log.txt"), hardLink]).WaitForExit();
        // Taken after all the links are made, so that only what the game does can make a
        // difference.
        var files = FilesOutside();

        // The folder itself may lie on another disk.
        DataFolder.Path = Directory.CreateSymbolicLink(Path.Combine(home, "game"), home).FullName;
        Assert.True(DataFolder.Claim());
        using (LogFile.Open())
        {
            Restart();
            Assert.Equal("off", Preferences.GetText("music"));
            Preferences.Set("music", "on");
            // Adds a file of its own to the save, so that something must be written below cache.
            SavedGame.Join(new("cache/1", static () => "1"));
            SavedGame.SaveNow();
            SafeFile.Write(DataFolder.Of("tolvane_notifications.bin"), "none"u8);
        }
        Assert.Equal(files, FilesOutside());
        // As nothing new lies outside, cache must now be a real folder in place of the link.
        Assert.Equal("1", File.ReadAllText(Path.Combine(home, "cache", "1")));
        // A link that the game has no need to write to stays as it was.
        Assert.NotNull(new FileInfo(Path.Combine(home, "Photos", "mine")).LinkTarget);
        DataFolder.Path = home;
        Directory.Delete(outside, recursive: true);

        string[] FilesOutside() => [.. Directory.GetFiles(outside).Order().Select(static path => $"{path} {File.ReadAllText(path)}")];
    }

    [Fact]
    public void What_cannot_be_a_file_of_the_game_stops_no_start()
    {
        foreach (var song in (string[])["first", "second"])
        {
            Preferences.Set("song", song);
            SavedGame.SaveNow();
        }
        foreach (var name in (string[])["progress", "cache/1"])
            using (var hole = File.Create(DataFolder.Of(name)))
                hole.SetLength(100 << 20);
        foreach (var name in (string[])["progress.last", "preferences.json"])
        {
            File.Delete(DataFolder.Of(name));
            // Whoever opens a pipe waits for somebody to write into it.
            if (name == "progress.last" && OperatingSystem.IsLinux())
                System.Diagnostics.Process.Start("mkfifo", DataFolder.Of(name)).WaitForExit();
            else
                Directory.CreateDirectory(DataFolder.Of(name));
        }
        foreach (var name in (string[])["progress.new", "log.txt"])
            Directory.CreateDirectory(DataFolder.Of(name));
        using var log = LogFile.Open();
        Assert.NotNull(log);
        // The second start shows that the first one left the folder in order. The names set aside
        // must not grow in number either, as the list below is exact.
        for (var start = 1; start <= 2; start++)
        {
            Restart();
            // The newest save and the preferences are out of reach, which leaves the save before.
            Assert.Equal("first", Preferences.GetText("song"));
            Assert.True(SavedGame.SaveNow());
        }
        // The pattern also finds names with something after ".damaged". What stood at
        // progress.last is not among those kept.
        Assert.Equal(["1.damaged", "log.txt.damaged", "preferences.json.damaged", "progress.damaged", "progress.new.damaged"], Directory
            .GetFileSystemEntries(DataFolder.Path, "*.damaged*", SearchOption.AllDirectories).Select(Path.GetFileName).Order());
    }

    static void Restart()
    {
        // Carried over the reset by hand, so that a folder chosen by the test stays the one in
        // use.
        var folder = DataFolder.Path;
        Statics.Reset();
        DataFolder.Path = folder;
    }

    static void Forge(string path, IEnumerable<string> names, int length)
    {
        // The layout is a SHA-256 hash of all that follows, then the number of files, and for each
        // its name, length and bytes. As the hash is right, only the content itself can give the
        // copy away.
        using var content = new MemoryStream();
        using var writer = new BinaryWriter(content);
        writer.Write(names.Count());
        foreach (var name in names)
        {
            writer.Write(name);
            writer.Write(length);
            // A length from 1 to below 16 MB gets all its bytes, 9 << 20 among them. For -1 or
            // int.MaxValue a single byte follows, so the length promises something that is not
            // there.
            writer.Write(new byte[length is > 0 and < 1 << 24 ? length : 1]);
        }
        File.WriteAllBytes(path, [.. SHA256.HashData(content.ToArray()), .. content.ToArray()]);
    }

    [Fact]
    public void The_log_holds_the_last_run_and_does_not_grow_without_end()
    {
        using (LogFile.Open())
            EngineLog.Information("yesterday");
        using (LogFile.Open())
            for (var i = 0; i < 5000; i++)
                EngineLog.Warning($"today {new string('x', 1000)}");
        var log = File.ReadAllText(DataFolder.Of("log.txt"));
        Assert.Contains("Warning: today", log);
        Assert.DoesNotContain("yesterday", log);
        // The loop writes more than 5 million characters. At most 2.1 million may stay, and at
        // least a million, so that the log is not simply emptied.
        Assert.InRange(log.Length, 1_000_000, 2_100_000);
    }

    [Fact]
    public void A_busy_file_is_no_damaged_one()
    {
        Preferences.Set("music", "off");
        SavedGame.SaveNow();
        var file = DataFolder.Of("preferences.json");
        Statics.Reset();
        // FileShare.None keeps the file from being opened a second time. The value must then come
        // from a saved game, not from the default "on".
        using (new FileStream(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Equal("off", Preferences.GetText("music", "on"));

        // No copy of it either: nobody may begin anew.
        Statics.Reset();
        foreach (var copy in Directory.GetFiles(DataFolder.Path, "progress*"))
            File.Delete(copy);
        // With no copy left, opening has to fail. Going on with defaults would later overwrite
        // preferences that are only locked for now.
        using (new FileStream(file, FileMode.Open, FileAccess.ReadWrite, FileShare.None))
            Assert.Throws<IOException>(SavedGame.Open);
        Assert.Equal("off", Preferences.GetText("music", "on"));
        // Nothing was set aside as damaged.
        Assert.Single(Directory.GetFiles(DataFolder.Path, "preferences*"));
    }

    [Fact]
    public void Whoever_looks_into_a_save_for_a_moment_does_no_harm()
    {
        Preferences.Set("music", "off");
        // On this system only a folder keeps others from taking a name.
        var name = Directory.CreateDirectory(DataFolder.Of("progress"));
        var moment = new Thread(() =>
        {
            Thread.Sleep(300);
            name.Delete();
        });
        moment.Start();
        // The name is taken for the first 300 ms, so the save succeeds only if it tries again for
        // at least that long.
        var isSaved = SavedGame.SaveNow();
        moment.Join();
        Assert.True(isSaved);
        Statics.Reset();
        Assert.Equal("off", Preferences.GetText("music", "on"));
    }

    [Fact]
    public void A_home_that_nobody_may_write_to_is_noticed()
    {
        Assert.SkipUnless(OperatingSystem.IsLinux(), "Only there the test can move it");
        var (folder, home) = (DataFolder.Path, Environment.GetEnvironmentVariable("XDG_DATA_HOME"));
        // Nobody can make a folder in /proc, not even root, so this works whoever runs the tests.
        Environment.SetEnvironmentVariable("XDG_DATA_HOME", "/proc/nobody");
        // Makes DataFolder look for its place again, this time with the changed variable.
        DataFolder.Path = null!;
        try
        {
            // Claiming still succeeds, so the game could start; the log is what does without a
            // file.
            Assert.True(DataFolder.Claim());
            Assert.Null(LogFile.Open());
            Assert.Equal("/proc/nobody/Quillmar", DataFolder.Path);
        }
        finally
        {
            // The variable belongs to the whole process and would reach other tests if it were not
            // put back, even after a failed check.
            Environment.SetEnvironmentVariable("XDG_DATA_HOME", home);
            DataFolder.Path = folder;
        }
    }

    [Fact]
    public void A_folder_that_takes_no_files_is_noticed()
    {
        var home = DataFolder.Path;
        // The path is worked out from the old folder before it is assigned. From then on the data
        // folder is in truth a file, and nothing can be created below it.
        File.WriteAllText(DataFolder.Path = DataFolder.Of("file"), "");
        Assert.Null(LogFile.Open());
        DataFolder.Path = home;
    }
}
