using System;
using System.Collections.Generic;
using System.Globalization;
using System.IO;
using System.Linq;
using System.Reflection;
using System.Text;
using System.Text.RegularExpressions;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class FileTests : ShippedTest
{
    static readonly string folder = Path.Combine(DataFolder.Shipped, "config");

    [Fact]
    public void Every_table_that_is_read_at_the_start_has_its_file()
    {
        var tables = GameTables.PreLoaded.Select(table => table.tableName).ToArray();
        Assert.Equal(53, tables.Distinct().Count());
        foreach (var table in tables)
            Rule(table, File.Exists(Path.Combine(folder, table + ".txt")));
    }

    [Fact]
    public void Every_file_has_the_columns_of_its_table_and_full_rows()
    {
        var rowClasses = RowClasses().ToDictionary(row => row.GetCustomAttribute<TableAttribute>()?.FileName ?? row.Name[2..]);
        (rowClasses["const"], rowClasses["language"]) = (typeof(TDConst), typeof(TDLanguageEn));
        foreach (var path in Directory.GetFiles(folder, "*.txt"))
        {
            var table = Path.GetFileNameWithoutExtension(path);
            var text = Encoding.UTF8.GetString(File.ReadAllBytes(path));
            Rule(table, text[0] != '\uFEFF' && !text.Contains('\r') && text.EndsWith('\n') && !text.EndsWith("\n\n"));
            var lines = text[..^1].Split('\n').Select(line => line.Split('\t')).ToArray();
            var (types, names) = (lines[1], lines[2]);
            var isOfTexts = table.StartsWith("language");
            Rule(table, types.Length == names.Length
                && ColumnsOf(rowClasses[isOfTexts ? "language" : table]).SequenceEqual(names.Zip(types)));
            for (var i = 0; i < lines.Length; i++)
            {
                Rule($"{table}, line {i + 1}", lines[i].Length == names.Length && (isOfTexts || lines[i].All(cell => cell == cell.Trim())));
                if (i > 2)
                    foreach (var (cell, type, name) in lines[i].Zip(types, names))
                        Rule($"{table}, line {i + 1}, {name} \"{cell}\"",
                            IsPlain(cell, type) && ((name, type) != ("CostVal", "float") || IsExact(cell)));
            }
        }
    }

    /// <summary>The reader would also take "1,5" for 15 and "null" for 0.</summary>
    static bool IsPlain(string cell, string type) => Regex.IsMatch(cell, type switch
    {
        "int" => @"^-?\d+$",
        "float" => @"^-?\d+(\.\d+)?$",
        "bool" => "^(true|false|0|1)$",
        _ => "",
    });

    /// <summary>Prices are read in single precision.</summary>
    static bool IsExact(string cell) => float.Parse(cell, CultureInfo.InvariantCulture) == double.Parse(cell, CultureInfo.InvariantCulture);

    const BindingFlags Inherited = BindingFlags.Static | BindingFlags.Public | BindingFlags.FlattenHierarchy;

    static IEnumerable<Type> RowClasses() => new[] { typeof(TDConst), typeof(TDItemConf) }.SelectMany(type => type.Assembly.GetTypes())
        .Where(type => !type.IsAbstract && type.GetMethod(nameof(TDConst.GetFieldHeadIndex), Inherited) != null);

    static IEnumerable<(string Name, string Type)> ColumnsOf(Type row) =>
        ((IReadOnlyDictionary<string, int>)row.GetMethod(nameof(TDConst.GetFieldHeadIndex), Inherited)!.Invoke(null, null)!).Keys
            .Select(name => (name, Type.GetTypeCode(row.GetProperty(char.ToLowerInvariant(name[0]) + name[1..])!.PropertyType) switch
            {
                TypeCode.Int32 => "int",
                TypeCode.Single => "float",
                TypeCode.Boolean => "bool",
                _ => "string",
            }));

    [Fact]
    public void Every_language_on_offer_has_its_texts_with_room_for_the_same_values()
    {
        var english = TDLanguageTable.dataList;
        I18Mgr.S.hasLetters = static _ => true;
        foreach (var language in LocalizationConfig.availableLanguages!)
        {
            I18Mgr.S.SwitchLanguage(language);
            Rule(language, I18Mgr.S.language == language
                && (language == Language.English || TDLanguageTable.GetLanguageMetaData() != TDLanguageTable.metaData));
            var table = TDLanguageTable.GetLanguageMetaData();
            table.onParse!(File.ReadAllBytes(Path.Combine(folder, table.tableName + ".txt")));
            foreach (var text in english)
                Rule($"{language}, {text.id}", TDLanguageTable.TryGet(text.id, out var own)
                    && own != "" && PlacesIn(own) == PlacesIn(text.value));
            // English words fill the gaps of a translation; nobody is to read them.
            var translated = File.ReadLines(Path.Combine(folder, table.tableName + ".txt")).Select(line => line.Split('\t')[0]).ToHashSet();
            foreach (var key in WordsIn(Texts))
                Rule($"{language}, {key}", translated.Contains(key));
        }
    }

    /// <summary>Those that no table names.</summary>
    const string Texts = """
        AD_Not_Ready Agreement_Tip2 Agreement_Title Agreement_des2 Boost_des2 Boost_mine Custom_unlocked Customer_Count Customer_Freequence Day Freecrystal_des1 Freecrystal_des2 Freemoney_des1
        Freemoney_des2 Hours Icon_signin Inter_des1 Inter_des2 Inter_des3 Map_areainfo_supply Map_areainfo_yield Map_title Map_unlocktip Map_worldname1 Map_worldname2 Map_worldname3 Match_chest
        Match_curlevel Match_nextlevel Match_nochest Match_nodiamond Match_noequipcoin Match_remain Match_remain_des Match_skill1_des Match_skill1_title Match_skill2_des Match_skill2_title
        Match_skill3_des Match_skill3_title Min Minute Need_More Offlinebonus_claim PressAgaintoQuit Push_notification1 Push_notification2 Push_notification3 Push_notification4
        Research_project_btn_boost Research_project_btn_boostmax Research_project_need Research_project_transform Save_Damaged Sec Second Shop_money_countdown Shop_vip_activited Sign_claimed Signin_claimagain
        Task_daily Task_double Task_double_des Task_double_yes Task_refreshdes Task_triple_des Task_triple_yes Text_AdCardWait Tips_full Tips_max Tips_useadticket
        Unlock_tip2 Up_Speed Upgrade_backpack Upgrade_btn Upgrade_btn_lackgem Upgrade_capacity Upgrade_carnum Upgrade_efficiency Upgrade_free Upgrade_income Upgrade_movespd Upgrade_power
        Upgrade_research_tip1 Upgrade_research_tip2 Upgrade_workernum dig_tips new_unlock_tip unsupport_tips
        """;

    /// <summary>These need no translation.</summary>
    const string SameEverywhere = """
        Task_double_pic Task_triple_pic
        English Danish German Spanish French Indonesian ChineseSimplified ChineseTraditional Japanese Korean Norwegian Portuguese Swedish Russian
        """;

    static string[] WordsIn(string text) => text.Split((char[])[' ', '\n'], StringSplitOptions.RemoveEmptyEntries);

    [Fact]
    public void Every_text_is_there_and_can_be_filled()
    {
        foreach (var key in WordsIn(Texts + " " + SameEverywhere))
            HasText("the game", key);
        foreach (var text in TDLanguageTable.dataList)
            Rule(text, text.value != "" && PlacesIn(text.value) >= 0);
        foreach (var (key, places) in new Dictionary<string, int>
        {
            ["Upgrade_research_tip2"] = 1, ["Freemoney_des1"] = 1, ["Freecrystal_des1"] = 1,
            ["Boost_des2"] = 1, ["Boost_mine"] = 1, ["Task_refreshdes"] = 1, ["Shop_money_countdown"] = 1,
            ["Shop_vip_activited"] = 1, ["Text_AdCardWait"] = 1, ["Unlock_tip2"] = 1, ["new_unlock_tip"] = 2,
            ["Map_areainfo_yield"] = 1, ["Map_areainfo_supply"] = 3, ["Agreement_Title"] = 1, ["Agreement_des2"] = 1,
        })
            Rule(key, PlacesIn(TDLanguageTable.Get(key)) == places
                && Enumerable.Range(0, places).All(place => TDLanguageTable.Get(key).Contains("{" + place)));
        foreach (var key in (string[])["Upgrade_workernum", "Upgrade_carnum"])
            Rule(key, !TDLanguageTable.Get(key).Contains(' '), "is one word");
    }

    /// <summary>How many values fill it; below 0 if none can.</summary>
    static int PlacesIn(string text)
    {
        try
        {
            return CompositeFormat.Parse(text).MinimumArgumentCount;
        }
        catch (FormatException)
        {
            return -1;
        }
    }
}
