using System;
using System.Collections.Generic;
using System.Globalization;
using System.Linq;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The price of an item. Its levels from 1 on are the rows of one variant, in the order of the file, and a row may stand for
/// many levels: then it gives the first price, how much dearer each level is, and the pieces at the top.
/// </summary>
public class TDItemPriceUpgradeConf : TableRow<TDItemPriceUpgradeConf>
{
    /// <summary>An <see cref="ItemTypeEnum"/>.</summary>
    public int typeId { get; private set; }
    /// <summary>The variant: a production line or the model of the item.</summary>
    public int extraId { get; private set; }
    public string sellVal { get; private set; } = "";
    /// <summary>The value is that of so many items.</summary>
    public int pieces { get; private set; }
    /// <summary>So many levels the row stands for.</summary>
    public int levels { get; private set; } = 1;
    /// <summary>In hundredths.</summary>
    public int growth { get; private set; }

    public long sellPrice { get; private set; }

    double firstPrice;

    public override void Reset()
    {
        if (levels > 1)
            firstPrice = Decode(sellVal, static text => double.Parse(text, CultureInfo.InvariantCulture));
        else
            sellPrice = Decode(sellVal, long.Parse);
    }

    /// <summary>A row for each level. A piece is dearer by one at least.</summary>
    internal List<TDItemPriceUpgradeConf> Unfold()
    {
        if (levels <= 1)
            return [this];
        var (rows, price, exact) = (new List<TDItemPriceUpgradeConf>(levels), 0L, firstPrice);
        for (var level = 1; level <= levels; level++, exact *= 1 + growth / 100.0)
        {
            price = Math.Max(price + 1, (long)Math.Round(exact));
            var row = (TDItemPriceUpgradeConf)MemberwiseClone();
            // Rewards count all pieces, so that they grow faster than prices.
            row.pieces = Math.Min(pieces, 1 + (int)Math.Round(level * level / 150.0));
            row.sellPrice = price * row.pieces;
            rows.Add(row);
        }
        return rows;
    }
}

public class TDItemPriceUpgradeConfTable : Table<TDItemPriceUpgradeConf>
{
    static readonly View<Dictionary<int, Dictionary<int, List<TDItemPriceUpgradeConf>>>> m_DictConfsByType =
        new(rows => rows.SelectMany(row => row.Unfold()).ToList()
            .ListsBy(row => row.typeId).ToDictionary(type => type.Key, type => type.Value.ListsBy(row => row.extraId)));

    public static Dictionary<int, Dictionary<int, List<TDItemPriceUpgradeConf>>> GetConfsDictByType() => m_DictConfsByType.Value;

    public static List<TDItemPriceUpgradeConf>? GetConfsById(int typeId, int extraId) =>
        GetConfsDictByType().GetValueOrDefault(typeId)?.GetValueOrDefault(extraId);

    /// <summary>Of one item; 0 if nobody buys it. Beyond the last level the price stays.</summary>
    public static long GetPriceByLevel(int type, int extraId, int level) =>
        AtLevel(type, extraId, level) is { } row ? (long)((float)row.sellPrice / row.pieces) : 0;

    /// <summary>As the price, but for all pieces together.</summary>
    public static long GetBonusPriceByLevel(int type, int extraId, int level) => AtLevel(type, extraId, level)?.sellPrice ?? 0;

    static TDItemPriceUpgradeConf? AtLevel(int type, int extraId, int level) =>
        GetConfsById(type, extraId) is { } levels ? levels[Math.Clamp(level, 1, levels.Count) - 1] : null;
}
