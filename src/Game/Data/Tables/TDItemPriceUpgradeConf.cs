using System;
using System.Collections.Generic;
using System.Linq;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A level of the price of an item. The rows of one variant, in the order of the file, are its levels from 1 on.</summary>
public class TDItemPriceUpgradeConf : TableRow<TDItemPriceUpgradeConf>
{
    /// <summary>An <see cref="ItemTypeEnum"/>.</summary>
    public int typeId { get; private set; }
    /// <summary>The variant: a production line or the model of the item.</summary>
    public int extraId { get; private set; }
    public string sellVal { get; private set; } = "";
    /// <summary>The value is that of so many items.</summary>
    public int pieces { get; private set; }

    public long sellPrice { get; private set; }

    public override void Reset() => sellPrice = Decode(sellVal, long.Parse);
}

public class TDItemPriceUpgradeConfTable : Table<TDItemPriceUpgradeConf>
{
    static readonly View<Dictionary<int, Dictionary<int, List<TDItemPriceUpgradeConf>>>> m_DictConfsByType =
        new(rows => rows.ListsBy(row => row.typeId).ToDictionary(type => type.Key, type => type.Value.ListsBy(row => row.extraId)));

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
