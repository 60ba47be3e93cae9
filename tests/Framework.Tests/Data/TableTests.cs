using System.Collections.Generic;
using System.Text;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Framework.Tests;

public class TableTests : GameTest
{
    class TDPriceConf : TableRow<TDPriceConf>
    {
        public int upgradeId { get; private set; }
        /// <summary>
        /// Header has no Price column, so this 7 must survive parsing; the lost-names test fills
        /// the property from a cell instead.
        /// </summary>
        public float price { get; private set; } = 7;
        public string pieces { get; private set; } = "";
        public bool isOpen { get; private set; }

        public long Longest;

        /// <summary>
        /// Runs once the cells are in place, since it derives Longest from pieces: "20" gives 20.
        /// With "many" long.Parse throws, and the table answers by leaving out that row alone.
        /// </summary>
        public override void Reset() => Longest = Decode(pieces, long.Parse);
    }

    class TDPriceConfTable : Table<TDPriceConf>
    {
        /// <summary>
        /// Groups the current rows by upgradeId. The grouping has to be built anew after another
        /// Parse, or the lookup would still hand out rows of the old table.
        /// </summary>
        static readonly View<Dictionary<int, List<TDPriceConf>>> s_ByUpgrade = new(rows => rows.ListsBy(row => row.upgradeId));

        public static List<TDPriceConf>? GetConfsByUpgradeId(int id) => s_ByUpgrade.Value.GetValueOrDefault(id);
    }

    const string Header = "a\tb\tc\td\nint\tint\tstring\tbool\nUpgradeId\tId\tPieces\tIsOpen\n";

    static byte[] File(string text) => Encoding.UTF8.GetBytes(text);

    [Fact]
    public void Rows_are_found_by_id_and_by_other_columns()
    {
        Assert.Equal("PriceConf", TDPriceConfTable.metaData.tableName);
        // Three ways to end a row: a plain cell, a carriage return before the line feed, and an
        // empty last cell. None of them may cost the row, hence the count of 3.
        TDPriceConfTable.Parse(File(Header + "5\t1\t10\t1\n6\t2\t20\ttrue\r\n5\t3\t30\t\n"));
        Assert.Equal((3, 20, true, 7), (TDPriceConfTable.count, TDPriceConfTable.GetData(2)!.Longest,
            TDPriceConfTable.GetData(2)!.isOpen, TDPriceConfTable.GetData(2)!.price));
        Assert.Equal([1, 3], TDPriceConfTable.GetConfsByUpgradeId(5)!.ConvertAll(row => row.id));
        Assert.Null(TDPriceConfTable.GetConfsByUpgradeId(7));
        Assert.Null(TDPriceConfTable.GetData(9));
        ExpectLog("Can't find key 9 in TDPriceConf");

        // Upgrade 5 had rows 1 and 3 a moment ago. Getting only row 4 shows that both the rows and
        // the view were replaced, not added to.
        TDPriceConfTable.Parse(File(Header + "5\t4\t1\t0\n"));
        Assert.Equal([4], TDPriceConfTable.GetConfsByUpgradeId(5)!.ConvertAll(row => row.id));
    }

    [Theory]
    [InlineData("5\t1\t10\t1\n5\t2\t20\n5\t3\t30\t0\n", "config/PriceConf.txt, line 5, column IsOpen: the row ends before it", 1, 3)]
    [InlineData("5\t1\t10\t1\n5\t2\tmany\t1\n5\t3\t30\t0\n",
        "config/PriceConf.txt, line 5, column Pieces: the row is left out, \"many\" cannot be read", 1, 3)]
    [InlineData("5\t1\t10\t1\n\n5\t2\t20\t0\nx.5\t3\t30\t0\n",
        "config/PriceConf.txt, line 7, column UpgradeId: \"x.5\" is not a whole number", 1, 2, 3)]
    [InlineData("5\t1\t10\t1\n5\t1\t20\t1\n5\t3\t30\t0\n", "Invaild,  TDPriceConfTable Id already exists 1", 1, 3)]
    [InlineData("5\t1\t10\t1\n5\t2\t20\t1", "config/PriceConf.txt, line 5, column IsOpen: the last line has no line feed", 1, 2)]
    [InlineData("5\t1\t10\t1\n5\t2\t2", "config/PriceConf.txt, line 5, column Pieces: the last line has no line feed", 1)]
    public void A_bad_row_is_named_and_costs_no_other_row(string rows, string message, params int[] left)
    {
        TDPriceConfTable.Parse(File(Header + rows));
        ExpectLog(message);
        Assert.Equal(left, TDPriceConfTable.dataList.ConvertAll(row => row.id));
    }

    /// <summary>A separator that is damaged may cost the row after it.</summary>
    [Fact]
    public void A_damaged_header_costs_at_most_a_row()
    {
        // Puts an "x" and then a tab in place of each character of Header in turn, separators and
        // line feeds included.
        for (var i = 0; i < Header.Length; i++)
            foreach (var letter in "x\t")
            {
                // Replacing the last line feed of Header glues the first row to the names, so two
                // of the three rows are enough below.
                TDPriceConfTable.Parse(File(Header[..i] + letter + Header[(i + 1)..] + "5\t1\t10\t1\n6\t2\t20\t1\n7\t3\t30\t1\n"));
                // Rows with id 0 are passed over here. The others must fit the pattern of the
                // input, where row 2 has upgradeId 6 and Longest 20.
                var rows = TDPriceConfTable.dataList.FindAll(row => row.id > 0);
                Assert.True(rows.Count >= 2 && rows.TrueForAll(row =>
                    (row.upgradeId, row.Longest, row.isOpen) == (row.id + 4, row.id * 10, true)), $"{letter} at {i}");
            }
        ExpectLog("config/PriceConf.txt, line 3, column Pieces: the column's name is damaged");
    }

    /// <summary>Its columns are in the usual order then, if there are as many.</summary>
    [Theory]
    [InlineData("")]
    [InlineData("\n")]
    [InlineData("#\t#\t#\t#\t#\n")]
    [InlineData("Id\tUpgra\ndeId\tPrice\tPieces\tIsOpen\n")]
    [InlineData("UpgradeId\tI#\tPieces\tPr##e\tIsOpen\n", 5, 1, 10, 2)]
    public void A_table_whose_names_are_lost_is_still_read(string names, params int[] order)
    {
        // Id, UpgradeId, Price, Pieces and IsOpen of the row without a given order. The last case
        // moves the first four cells, and the types line below moves with them.
        string[] cells = ["1", "5", "2", "10", "1"];
        var row = order is [] ? string.Join('\t', cells) : $"{string.Join('\t', order)}\t1";
        var types = order is [] ? "int\tint\tfloat\tstring\tbool" : "int\tint\tstring\tfloat\tbool";
        TDPriceConfTable.Parse(File($"a\tb\tc\td\te\n{types}\n{names}{row}\n{row.Replace("1\t", "2\t")}\n"));
        ExpectLog("config/PriceConf.txt, line 3");
        Assert.True(TDPriceConfTable.GetData(1) is { upgradeId: 5, price: 2, Longest: 10, isOpen: true });
    }

    [Fact]
    public void Of_two_columns_with_one_name_the_first_counts()
    {
        // The row holds 1 and 2 under the two Id columns; an id of 2 would mean that the later
        // column had overwritten the first.
        TDPriceConfTable.Parse(File("a\tb\tc\nint\tstring\tint\nId\tPieces\tId\n1\t5\t2\n"));
        Assert.Equal(1, Assert.Single(TDPriceConfTable.dataList).id);
    }

    [Fact]
    public void Cells_are_read_by_line_and_column_name()
    {
        var reader = new TxtReader();
        Assert.True(reader.ParseData("a\tb\r\nint\tstring\nId\tList\n3\r\t1|2||3\n4\tnull\t\n", 0, 2));
        Assert.Equal((5, 2, 1, -1), (reader.GetRows(), reader.GetCols(), reader.GetColIndex("List"), reader.GetColIndex("list")));
        Assert.Equal("3\r", reader.GetField(3, 0));
        // The empty piece between the two bars becomes 0, so later numbers keep their positions; a
        // cell reading "null" gives an empty array instead.
        Assert.Equal([1, 2, 0, 3], reader.ReadIntArray(3, "List", '|'));
        Assert.Empty(reader.ReadStringArray(4, "List", '|'));
        Assert.Equal(3, reader.GetARow(4).Length);
        Assert.Equal("", reader.ReadString(9, "List"));
    }

    /// <summary>
    /// Second has the value 3 but is found under Id 0 below, so the match goes by Key and not by
    /// number.
    /// </summary>
    enum Names { First, Second = 3, Missing }

    [Fact]
    public void Constants_are_asked_for_by_name()
    {
        Assert.Equal(4, TDConstTable.QueryInt(Names.First, 4));
        ExpectLog("Can't find key 0 in TDConst");
        TDConstTable.Parse(File("a\tb\tc\tNote\nint\tstring\tstring\tstring\nId\tKey\tValue\tNote\n0\tSecond\t1.5\t\n1\tOther\t2\t\n"));
        // Has to follow Parse, as it ties the enum's names to the rows just read.
        TDConstTable.InitArrays(typeof(Names));
        // "1.5" is no whole number, so QueryInt gives 0 and not the default 7; the default is for
        // names without a row, such as Missing.
        Assert.Equal((0, 1.5f, "1.5"),
            (TDConstTable.QueryInt(Names.Second, 7), TDConstTable.QueryFloat(Names.Second, 7), TDConstTable.QueryString(Names.Second, "")));
        Assert.Equal(7, TDConstTable.QueryInt(Names.Missing, 7));
    }

    [Fact]
    public void Texts_become_values()
    {
        Assert.Equal([42, 0, 0, 0], System.Array.ConvertAll(new[] { " 42 ", "4.0", "4,000", "3000000000" }, Helper.String2Int));
        // The comma counts as a group separator, so "1,5" is 15, and brackets mean a negative
        // number. What cannot be read, and NaN, become 0.
        Assert.Equal([15, 150, -2, 0, 0], System.Array.ConvertAll(new[] { "1,5", "1.5e2", "(2)", "word", "NaN" }, Helper.String2Float));
        Assert.Equal([true, true, true, false, false, false, false],
            System.Array.ConvertAll(new[] { "1", "5", "TRUE", "0", "-1", "yes", "" }, Helper.String2Bool));
        Assert.Equal([1, 0, 2], Helper.String2ListInt("1,,2", ","));
        Assert.Empty(Helper.String2ListInt("", ","));
        // Unlike String2ListInt, the array version turns an empty text into a single 0; only null
        // gives it no elements.
        Assert.Equal([0], Helper.String2IntArray("", ","));
        Assert.Empty(Helper.String2IntArray(null, ","));
        Assert.Equal(new(1, 2, 0), Helper.String2Vector3("1,2"));
        Assert.Equal(new(1, 2), Helper.String2Vector2("1|2|3", '|'));
        // The leading space makes this differ from the word "null", which is refused whatever its
        // case.
        Assert.True(Helper.IsConfigStringValid(" null"));
        Assert.False(Helper.IsConfigStringValid("NULL"));
    }

    [Fact]
    public void Placeholders_are_replaced()
    {
        var texts = new RegexHelper();
        texts.RegisterKeyProcess("<coin>", () => "7");
        Assert.Equal("7 and 7 <gem>", texts.ProcessString("<coin> and <coin> <gem>"));
    }
}
