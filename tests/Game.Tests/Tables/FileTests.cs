/*
 * Checks the shipped config tables on disk against the classes that read them, and the texts
 * against the languages on offer. The column test finds the row classes by reflection, asks each
 * for its column index and compares names and types with the head of the file before it looks at
 * single cells. The text tests go through TDLanguageTable, whose current table depends on the
 * language set in I18Mgr.S, so the English rows are fetched before the first switch. PlacesIn
 * measures for both text tests how many arguments a text takes.
 */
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
        // Repeated names count once. The number is fixed, so a table added to or taken from the
        // preloaded ones must be counted here too.
        Assert.Equal(53, tables.Distinct().Count());
        foreach (var table in tables)
            Rule(table, File.Exists(Path.Combine(folder, table + ".txt")));
    }

    [Fact]
    public void Every_file_has_the_columns_of_its_table_and_full_rows()
    {
        // Without a file name in its attribute, a class is filed under its own name less two
        // letters: TDItemConf becomes "ItemConf". Two classes for one file make ToDictionary
        // throw.
        var rowClasses = RowClasses().ToDictionary(row => row.GetCustomAttribute<TableAttribute>()?.FileName ?? row.Name[2..]);
        (rowClasses["const"], rowClasses["language"]) = (typeof(TDConst), typeof(TDLanguageEn));
        // The walk goes from the files to the classes, so a file that no row class claims fails at
        // the lookup in rowClasses.
        foreach (var path in Directory.GetFiles(folder, "*.txt"))
        {
            var table = Path.GetFileNameWithoutExtension(path);
            // GetString keeps a byte order mark, which File.ReadAllText would swallow before the
            // next check could see it.
            var text = Encoding.UTF8.GetString(File.ReadAllBytes(path));
            // Exactly one line feed must end the file, because the split below cuts off one
            // character and would otherwise lose a letter or gain an empty row.
            Rule(table, text[0] != '\uFEFF' && !text.Contains('\r') && text.EndsWith('\n') && !text.EndsWith("\n\n"));
            var lines = text[..^1].Split('\n').Select(line => line.Split('\t')).ToArray();
            // The second line holds the types and the third the names; the first is only held to
            // the same width.
            var (types, names) = (lines[1], lines[2]);
            var isOfTexts = table.StartsWith("language");
            // Zip stops at the shorter side, so the lengths are compared first. All language files
            // share the columns of one class.
            Rule(table, types.Length == names.Length
                && ColumnsOf(rowClasses[isOfTexts ? "language" : table]).SequenceEqual(names.Zip(types)));
            for (var i = 0; i < lines.Length; i++)
            {
                // Blanks around a text may be meant, so only the other tables must have trimmed
                // cells.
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

    /// <summary>
    /// FlattenHierarchy is needed to find a public static method that a row class inherits from its
    /// base.
    /// </summary>
    const BindingFlags Inherited = BindingFlags.Static | BindingFlags.Public | BindingFlags.FlattenHierarchy;

    /// <summary>
    /// The two types only stand for their assemblies. These must differ, or each row class would
    /// turn up twice and break the dictionary.
    /// </summary>
    static IEnumerable<Type> RowClasses() => new[] { typeof(TDConst), typeof(TDItemConf) }.SelectMany(type => type.Assembly.GetTypes())
        .Where(type => !type.IsAbstract && type.GetMethod(nameof(TDConst.GetFieldHeadIndex), Inherited) != null);

    /// <summary>
    /// A column is matched to the property with a small first letter: "CostVal" to costVal. An enum
    /// has the type code of its number and so counts as "int", while a long falls through to
    /// "string".
    /// </summary>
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
            // Only English may use the base table; any other language that ends up there has no
            // table of its own.
            Rule(language, I18Mgr.S.language == language
                && (language == Language.English || TDLanguageTable.GetLanguageMetaData() != TDLanguageTable.metaData));
            var table = TDLanguageTable.GetLanguageMetaData();
            table.onParse!(File.ReadAllBytes(Path.Combine(folder, table.tableName + ".txt")));
            // A translation must take as many arguments as the English text, whatever order it
            // names them in.
            foreach (var text in english)
                Rule($"{language}, {text.id}", TDLanguageTable.TryGet(text.id, out var own)
                    && own != "" && PlacesIn(own) == PlacesIn(text.value));
        }
        // English words fill the gaps of a translation; nobody is to read them.
        var translations = Directory.GetFiles(folder, "language_*.txt")
            .ToDictionary(path => Path.GetFileName(path), path => File.ReadLines(path).Select(line => line.Split('\t')[0]).ToHashSet());
        // A key that one translation has and another lacks is reported against the one that lacks
        // it.
        foreach (var (file, keys) in translations)
            foreach (var key in translations.Values.SelectMany(static keys => keys).Distinct().Except(keys))
                Rule($"{file}, {key}", false, "is translated into other languages");
    }

    /// <summary>Neither a table names them nor does another test show them: that would fail without its text.</summary>
    static readonly string[] rare =
    [
        "dig_tips", "Freecrystal_des2", "Freemoney_des2", "Inter_des1", "Map_unlocktip", "Match_chest", "Match_nochest", "Match_nodiamond",
        "Match_noequipcoin", "Save_Damaged", "Second", "Task_triple_des", "Task_triple_pic", "Task_triple_yes", "Upgrade_backpack",
        "Upgrade_movespd",
    ];

    [Fact]
    public void Every_text_is_there_and_can_be_filled()
    {
        foreach (var key in rare)
            HasText("the game", key);
        foreach (var text in TDLanguageTable.dataList)
            Rule(text, text.value != "" && PlacesIn(text.value) >= 0);
        // The count alone is not enough: "{2}" by itself already needs three arguments. So each
        // place is also looked for, without its closing brace, to let a format such as "{0:N0}"
        // pass.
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
            // This is the highest index plus one, so "{0} of {0}" gives 1.
            return CompositeFormat.Parse(text).MinimumArgumentCount;
        }
        catch (FormatException)
        {
            // A lone brace, as in "50} off", ends here.
            return -1;
        }
    }
}
