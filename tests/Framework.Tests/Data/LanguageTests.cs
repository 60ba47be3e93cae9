/*
 * Tests translated texts, the switch of language and the formatting of durations. The constructor
 * writes a common and a German table as text files, starts the language manager and lets a table
 * module load them over a few frames. Tests then switch the language, play frames until the tables
 * are read, and look at labels, pictures and listeners. The field switches counts the finished
 * switches.
 */
using System.IO;
using Quillmar.Engine;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Framework.Tests;

public class LanguageTests : GameTest
{
    class Tables : AbstractTableModule
    {
        protected override void InitPreLoadTableMetaData() => TableConfig.preLoadTableArray = [TDLanguageTable.GetLanguageMetaData()];
    }

    class Game : AbstractModuleMgr;

    readonly Tables tables;
    int switches;

    public LanguageTests()
    {
        // The file holds a backslash and an n for Lines, which reading turns into a line break.
        // Braces has an unclosed brace so that filling it fails.
        WriteTexts("language", "Hello\tHello\nPrice\t{0} coins\nLines\ta\\nb\nBraces\t{0} {\n");
        // Lines and Braces are missing here on purpose of the test: in German they must come from
        // the common table.
        WriteTexts("language_de", "Hello\tHallo\nPrice\t{0} Taler\n");
        I18Mgr.S.Init();
        EventSystem.S.Register(EngineEventID.OnLanguageTableSwitchFinish, (_, _) => switches++);
        tables = new SceneObject("Game").Add<Game>().AddCom<Tables>();
        Frames(3);
    }

    /// <summary>
    /// A table starts with three heading lines, for names, types and the Id mark; the rows follow,
    /// with tabs between the columns.
    /// </summary>
    static void WriteTexts(string table, string rows) =>
        File.WriteAllText(FilePath.GetPersistentPath("Res/config/") + table + ".txt", "Key\tText\nstring\tstring\nId\tId\n" + rows);

    static Label NewSign<T>(string key, T translation) where T : AutoTranslation
    {
        var sign = new SceneObject("Sign", new RectTransform()).Add<Label>();
        // The key has to be set before the translation joins the object, as the label is expected
        // to show its text without a frame being played.
        translation.m_Key = key;
        sign.Object.Add(translation);
        return sign;
    }

    [Fact]
    public void Texts_are_found_and_filled()
    {
        Assert.True(tables.isTableLoadFinish);
        // The key "null" gives an empty text without complaint, while an unknown key gives back
        // the key itself and is logged.
        Assert.Equal(("Hello", "a\nb", "5 coins", ""), (TDLanguageTable.Get("Hello"),
            TDLanguageTable.Get("Lines"), TDLanguageTable.GetFormat("Price", 5), TDLanguageTable.Get("null")));
        Assert.Equal("Nothing", TDLanguageTable.Get("Nothing"));
        ExpectLog("Can't find key Nothing in TDLanguage");
        // A text that cannot be filled comes back as it stands, placeholders included.
        Assert.Equal("{0} {", TDLanguageTable.GetFormat("Braces", 5));
        ExpectLog("cannot be filled");
        Assert.Equal("Hello", LocalizationHelper.GetStaticText("Hello"));
    }

    [Fact]
    public void A_new_language_comes_all_at_once_also_to_what_is_hidden()
    {
        var greeting = NewSign("Hello", new AutoTranslation { m_Type = TransTxtPostType.ToUpper });
        var price = NewSign("Price", new AutoTranslationTMP { m_Value = [3], m_Prefix = "+", m_Suffix = "!" });
        Assert.Equal(("HELLO", "+3 coins!"), (greeting.Text, price.Text));
        // Hidden before the switch, and its text must change all the same.
        price.Object.SetActive(false);

        I18Mgr.S.SwitchLanguage(Language.German);
        // Loading may or may not be over at this point; as long as it is not, the old language
        // must still answer in full.
        if (!tables.isTableLoadFinish)
            Assert.Equal("Hello", TDLanguageTable.Get("Hello"));
        Frames(3);
        Assert.Equal(("HALLO", "+3 Taler!", 1), (greeting.Text, price.Text, switches));
        Assert.Equal("a\nb", TDLanguageTable.Get("Lines"));

        // No texts of its own: the common ones.
        I18Mgr.S.SwitchLanguage(Language.Danish);
        Frames(3);
        // Danish has no file, so the common texts appear, but the switch is counted and the
        // language stays Danish.
        Assert.Equal(("HELLO", 2), (greeting.Text, switches));
        Assert.Equal(Language.Danish, I18Mgr.S.language);

        // Broken texts: the common ones again.
        File.WriteAllText(FilePath.persistentDataPath + "Res/config/language_de.txt", "Key\tText\n");
        I18Mgr.S.SwitchLanguage(Language.German);
        Frames(3);
        ExpectLog("config/language_de.txt, line 3: there are no column names");
        // A table that fails to parse must leave loading finished, or whoever waits for it would
        // wait on.
        Assert.Equal(("HELLO", true), (greeting.Text, tables.isTableLoadFinish));
    }

    class Computer(string language) : IDevice
    {
        public (int, int) Screen => default;
        public float DotsPerInch => 96;
        public string Clipboard { get; set; } = "";
        public string Language => language;
        public void OpenLink(string address) { }
        public void SetTitle(string title) { }
    }

    /// <summary>
    /// The codes come with a hyphen or an underscore. TW leads to traditional Chinese, while Hans
    /// gives simplified whatever the region, and a language without support becomes English. The
    /// prefix is the game's own and can differ from the code, as "fu" does for fi.
    /// </summary>
    [Theory]
    [InlineData("zh-TW", Language.ChineseTraditional, "tw")]
    [InlineData("zh-Hans-SG", Language.ChineseSimplified, "zh")]
    [InlineData("fi_FI", Language.Finnish, "fu")]
    [InlineData("nb-NO", Language.Norwegian, "nn")]
    [InlineData("hi-IN", Language.English, "en")]
    public void The_computer_s_language_is_understood(string code, Language language, string prefix)
    {
        // The constructor has already run Init with another device, so the device is replaced
        // first and Init is run again.
        App.Device = new Computer(code);
        I18Mgr.S.hasLetters = static _ => true;
        I18Mgr.S.Init();
        Assert.Equal((language, prefix), (I18Mgr.S.language, I18Mgr.S.langugePrefix));
    }

    [Fact]
    public void Durations()
    {
        // Hours appear only from 3600 seconds on or when the flag asks for them, and they do not
        // turn into days: 360000 seconds are 100 hours.
        Assert.Equal(("01:05", "01:00:00", "00:01:05", "100:00:00"),
            (DateFormatHelper.FormatTime(65, false), DateFormatHelper.FormatTime(3600, false),
                DateFormatHelper.FormatTime(65, true), DateFormatHelper.FormatTime(360000, false)));
        // At most two units are written: 90000 seconds are one day and one hour. A second unit of
        // zero is dropped, as in "1D", but the last flag keeps a leading zero, as in "0m5s".
        Assert.Equal(("1D1H", "1D", "0m5s", "2M"),
            (DateFormatHelper.FormatSecOutTwoEx(90000, true, false), DateFormatHelper.FormatSecOutTwoEx(86400, true, false),
                DateFormatHelper.FormatSecOutTwoEx(5, true, true), DateFormatHelper.FormatSecOutTwoEx(120, true, false)));
        WriteTexts("language", "Min\tmin\nSec\tsec\n");
        // Read at once on this thread, so the new unit names are there without playing frames.
        TableReadThreadWork.ReadSync(TDLanguageTable.Parse, "language");
        Assert.Equal("1min1sec", DateFormatHelper.FormatSecOutTwoEx(61, false, false));
    }

    [Fact]
    public void Listeners_and_pictures_follow_the_language()
    {
        var heard = new System.Collections.Generic.List<string>();
        var text = new LocalizeStringEvent { m_LocalizationID = "Hello" };
        text.m_UpdateAsset.Add(heard.Add);
        new SceneObject("Text").Add(text);

        var pictures = new SpritesData();
        foreach (var name in (string[])["3 coins", "3 Taler"])
            pictures.AddSprite(new(name, 20, 10, (_, _) => { }));
        var image = new SceneObject("Picture", new RectTransform()).Add<Image>();
        // The filled text serves as the name of the picture: Price with 3 gives "3 coins", and in
        // German "3 Taler".
        image.Object.Add(new AutoTranslationImg { m_Atlas = pictures, m_Key = "Price", m_Value = [3] });
        Assert.Equal(("3 coins", 20f), (image.Picture!.Name, image.RectTransform.Width));

        TDUIStaticTextTable.Parse("Key\tText\nstring\tstring\nId\tId\nHello\tHallo\n"u8.ToArray());
        I18Mgr.S.SwitchLanguage(Language.German);
        Frames(3);
        Assert.Equal("3 Taler", image.Picture.Name);
        text.IsEnabled = false;
        I18Mgr.S.SwitchLanguage(Language.English);
        Frames(3);
        text.IsEnabled = true;
        // While disabled, the listener misses the switch back to English, and enabling it again
        // adds no call either.
        Assert.Equal(["Hello", "Hallo"], heard);
        text.localizationID = LocalizeStringEvent.INVALID_KEY;
        Assert.False(text.IsVailid());
    }
}
