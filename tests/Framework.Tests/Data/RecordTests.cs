/*
 * Tests the small stores around the game's data: named values, daily signing, item pairs, tables,
 * settings, binary records and file paths. Most tests write through one object or file and read
 * back through a fresh one, so that what is compared has really been stored. Those with dates move
 * a simulated calendar, and those with damaged input also check that the rest survives and what
 * the log says.
 */
using System;
using System.IO;
using System.Linq;
using System.Text;
using Quillmar.Engine;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Framework.Tests;

public class RecordTests : GameTest
{
    [Fact]
    public void Named_values_live_in_one_text()
    {
        // Asking with a default stores nothing, so "count" does not appear in the text below.
        Assert.Equal(7, DataRecord.S.GetInt("count", 7));
        DataRecord.S.SetBool("guide_1", true);
        DataRecord.S.AddInt("guidekey_2", 5);
        DataRecord.S.SetString("time", "1:2");
        DataRecord.S.SetString("empty", "");
        DataRecord.S.SetFloat("half", 0.5f);
        DataRecord.S.Save();
        // Each entry is a bar, the name, a colon and the value, in the order of setting. A value
        // may hold colons itself, so only the first one separates: "time:1:2" reads back as "1:2".
        Assert.Equal("|guide_1:1|guidekey_2:5|time:1:2|empty:|half:0.5", Preferences.GetText("DataRecord"));

        // A new instance knows nothing until Init reads the saved text.
        DataRecord.SetInstance(new DataRecord_Default());
        DataRecord.S.Init();
        // An empty value is still a value: GetInt answers 0 for it, not the default 9.
        Assert.Equal((1, "1:2", 0, 0.5f), (DataRecord.S.GetInt("guide_1", 9),
            DataRecord.S.GetString("time"), DataRecord.S.GetInt("empty", 9), DataRecord.S.GetFloat("half")));
    }

    [Fact]
    public void Each_day_of_the_week_is_signed_once()
    {
        Clock.Simulate(new(2026, 2, 27, 20, 0, 0));
        // The seven days have indexes 0 to 6, and starting on 27 February they run over the end of
        // the month. On the eighth day the week begins again with 0, and no day counts as signed.
        for (var day = 0; day < 7; day++)
        {
            // A restart of the game on the same day costs nothing.
            Assert.Equal(day, new SignSystem.SignState("week", 6).signAbleIndex);
            var week = new SignSystem.SignState("week", 6);
            // The tuple is evaluated from left to right: the first Sign succeeds, the second on
            // the same day is refused.
            Assert.Equal((true, false, day), (week.Sign(), week.Sign(), week.lastSignIndex));
            Assert.False(new SignSystem.SignState("week", 6).isSignAble);
            Clock.ShiftCalendar(TimeSpan.FromDays(1));
        }
        var next = new SignSystem.SignState("week", 6);
        Assert.Equal((0, -1), (next.signAbleIndex, next.lastSignIndex));
        next.Sign();
        next.Reset2NextSignDay();
        Assert.False(next.isSignAble);
        Clock.ShiftCalendar(TimeSpan.FromDays(1));
        next.Check();
        // The day after a signing offers the next index. That day passes unsigned, so a day later
        // the row is broken and Check goes back to 0.
        Assert.Equal(1, next.signAbleIndex);
        Clock.ShiftCalendar(TimeSpan.FromDays(1));
        next.Check();
        Assert.Equal(0, next.signAbleIndex);
    }

    [Fact]
    public void Pairs_of_items_mark_their_save_root()
    {
        var recorder = new DataDirtyRecorder();
        var items = RecordJson.Read<ItemPairHandler>("""{"a":[{"a":3,"b":4}]}""", recorder);
        // Reading must not mark anything as changed, and an unknown item counts as 0.
        Assert.Equal((4, 0, false), (items.GetItemCount(3), items.GetItemCount(5), recorder.GetIsDirty()));
        // Taking away all 4 leaves a pair with count 0, which is empty but still written.
        items.GetItemPair(3)!.AddItemCount(-4);
        Assert.True(items.GetIsDataDirty());
        items.ResetDataDirty();
        // The first call creates the pair for item 5 and the second adds to it, giving one pair
        // with 4 rather than two pairs.
        items.AddItemCount(5, 2);
        items.AddItemCount(5, 2);
        Assert.Equal((true, true, 4), (recorder.GetIsDirty(), items.GetItemPair(3)!.GetIsEmpty(), items.GetItemCount(5)));
        Assert.Equal("""{"a":[{"a":3,"b":0},{"a":5,"b":4}]}""", RecordJson.Write(items));
    }

    [Fact]
    public void Tables_are_loaded_one_after_the_other_and_a_bad_one_costs_no_other()
    {
        var log = new StringBuilder();
        DTableOnParse Parser(string name) => data => log.Append(name).Append(data.Length).Append(' ');
        foreach (var name in (string[])["a", "b", "d"])
            File.WriteAllText(FilePath.GetPersistentPath("Res/config/") + name + ".txt", name);
        var host = new SceneObject("Host").Add<Host>();
        // Three tables fail in different ways: b throws while parsing, c has no file and x has no
        // parser. Only a and d may reach the log, each with its length of one byte.
        TDTableMetaData[] tables = [new(Parser("a"), "a"), new(_ => throw new InvalidDataException("b is bad"), "b"),
            new(Parser("c"), "c"), new(null, "x"), new(Parser("d"), "d")];
        host.StartRoutine(TableMgr.S.ReadAll(tables, () => log.Append("done")));
        // With immediate assets the routine is through before StartRoutine returns, so no frame is
        // needed here.
        Assert.Equal("a1 d1 done", log.ToString());
        Assert.Equal((1, false), (TableMgr.S.tableReadProgress, TableMgr.S.isLoading));
        ExpectLog("Parse table error TDb");

        // In the game nobody waits.
        Assets.IsImmediate = false;
        var thread = 0;
        // Zero stands for not called yet; the loop below plays frames until the callback has noted
        // its thread.
        var callback = 0;
        // The pause of 20 milliseconds keeps the parser busy, so that isLoading can be seen as
        // true. Parsing must happen on another thread, the callback on this one.
        host.StartRoutine(
            TableMgr.S.ReadAll([new(_ => { thread = Environment.CurrentManagedThreadId; System.Threading.Thread.Sleep(20); }, "a")],
                () => callback = Environment.CurrentManagedThreadId));
        Assert.True(TableMgr.S.isLoading);
        while (callback == 0)
            Frames(1);
        Assert.NotEqual(thread, callback);
        Assert.Equal(Environment.CurrentManagedThreadId, callback);
    }

    [Fact]
    public void A_damaged_line_of_settings_costs_that_line_and_is_never_quoted()
    {
        var log = new StringBuilder();
        EngineLog.Written += Hear;
        // The secret word stands once as a name, once as the value of a number and once behind a
        // closed text, so each way of failing could carry it into the log.
        File.WriteAllText(FilePath.GetPersistentPath("Res/config/") + "MailConfig.json", """
            {
              "m_MailSender": "game@example.com",
              "hunter2": "m_MailPWD",
              "m_SmtpPort": "hunter2",
              "m_MailReceiver": "studio@example.com" hunter2,
              "m_CustomSmtp": "mail.example.com"
            }
            """);
        var config = ConfigFile.Read<MailConfig>("MailConfig")!;
        EngineLog.Written -= Hear;
        // The port is no number and stays at 587, and the receiver's line is lost as a whole, yet
        // the line after it is still read.
        Assert.Equal(("game@example.com", "", 587, "", "mail.example.com"),
            (config.m_MailSender, config.m_MailPWD, config.m_SmtpPort, config.m_MailReceiver, config.m_CustomSmtp));
        Assert.DoesNotContain("hunter2", log.ToString());
        ExpectLog("config/MailConfig.json, line 3 cannot be read and is left out");

        void Hear(string text, string stack, LogKind kind) => log.Append(text).Append(stack);
    }

    class Host : SceneComponent;

    class Catalogue
    {
        public string m_Key = "";
        public Entry?[] m_Entries = [];
        public long m_BuildTime;
        public int[] m_Numbers = [];
    }

    /// <summary>
    /// depends may be null and the array of entries may hold null, so the binary form has to tell
    /// null from empty.
    /// </summary>
    class Entry
    {
        public string name = "";
        public string[]? depends;
        public short kind;
        public bool isOld;
    }

    [Fact]
    public void Binary_records_read_back()
    {
        var path = DataFolder.Of("catalogue.bin");
        // The values go to the edges of a simple format: a letter outside ASCII, a number beyond
        // 32 bits and a null between two entries.
        var catalogue = new Catalogue { m_Key = "Ä", m_BuildTime = 1L << 40, m_Numbers = [1, 2],
            m_Entries = [new() { name = "a", kind = 3 }, null, new() { name = "b", depends = ["a", "c"], isOld = true }] };
        Assert.True(SerializeHelper.SerializeBinary(path, catalogue));
        var copy = SerializeHelper.DeserializeBinary<Catalogue>(File.OpenRead(path))!;
        // Compared as text because Entry has no equality by value.
        Assert.Equal(RecordJson.Write(catalogue.m_Entries), RecordJson.Write(copy.m_Entries));
        Assert.Equal((catalogue.m_Key, catalogue.m_BuildTime, 2), (copy.m_Key, copy.m_BuildTime, copy.m_Numbers[1]));

        // A file written for another class is refused with null, and so are three bytes that hold
        // no record.
        Assert.Null(SerializeHelper.DeserializeBinary<Entry>(File.OpenRead(path)));
        Assert.Null(SerializeHelper.DeserializeBinary<Catalogue>(new MemoryStream([1, 2, 3])));
        ExpectLog("DeserializeBinary Failed!");
    }

    [Fact]
    public void Files_and_paths()
    {
        // The name begins after the last slash and loses its ending only in the first case; a
        // leading slash stays, and "maps.old/file" is cut at its dot.
        Assert.Equal(["ShopPanel", "UIRoot", "/UIRoot", "maps"],
            new[] { "Art/UI/ShopPanel.png", "UIRoot", "/UIRoot", "maps.old/file" }.Select(path => PathHelper.FullAssetPath2Name(path)!));
        Assert.Equal("a", FilePath.GetParentDir("a/b/c", 2));
        // WriteAllText creates no folders, so these must exist once GetPersistentPath has
        // returned.
        var folder = FilePath.GetPersistentPath("Res/one/two/");
        // Each file contains its own path, which lets the checks below tell from the text which
        // one was found.
        foreach (var path in (string[])["Res/one/two/x.txt", "Res/x.txt", "Res/one/x.txt.old"])
            File.WriteAllText(FilePath.persistentDataPath + path, path);
        // The link leads back to the folder being searched; a search that followed it would go
        // round in circles or find files twice.
        if (!OperatingSystem.IsWindows())
            Directory.CreateSymbolicLink(folder + "back", FilePath.persistentDataPath4Res);
        System.Collections.Generic.List<string> found = [];
        FilePath.GetFileInFolder(FilePath.persistentDataPath4Res, "x.txt", found);
        // The whole file name must match, so "x.txt.old" is left out, and the file nearer to the
        // top comes first.
        Assert.Equal(["Res/x.txt", "Res/one/two/x.txt"], found.ConvertAll(File.ReadAllText));
        Assert.Equal("Res/one/two/x.txt", Encoding.UTF8.GetString(FileMgr.S.ReadSync("one/two/x.txt")!));
        Assert.Null(FileMgr.S.ReadSync("none.txt"));
        ExpectLog("Can't Find File none.txt");
    }
}
