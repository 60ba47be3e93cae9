/*
 * Shortens a number by the largest unit that fits and cuts it to two decimals, without rounding
 * up.
 */
using System.Globalization;

namespace Quillmar.Game;

/// <summary>Large numbers as the screens show them: 15678 is "15.67K".</summary>
public static class LongToShortHelper
{
    public enum ShortType { ShortLine, LongLine }

    /// <summary>
    /// Must run from large to small, as the first unit that fits is taken.
    /// </summary>
    static readonly (long From, string Letter, string Word)[] units =
    [
        (1_000_000_000_000_000, "Q", "Quadrillion"), (1_000_000_000_000, "T", "Trillion"),
        (1_000_000_000, "B", "Billion"), (1_000_000, "M", "Million"), (1_000, "K", "Thousand"),
    ];

    /// <summary>The separator stands before the unit.</summary>
    public static string Long2ShortStr(long num, string seq = "", ShortType showtype = ShortType.ShortLine)
    {
        foreach (var (from, letter, word) in units)
            if (num >= from)
                return GetString(num, from, showtype == ShortType.ShortLine ? letter : word, seq);
        // Below 1000, and for negative numbers, all digits are shown.
        return num.ToString(CultureInfo.InvariantCulture);
    }

    public static string GetString(long num, long index, string sympol, string seg)
    {
        // For 15678 and 1000: 678 * 10 / 100 = 67. An index below 10 would divide by zero.
        var hundredths = num % index * 10 / (index / 10);
        // 15050 gives "15.05K", 15000 just "15K".
        return hundredths == 0 ? $"{num / index}{seg}{sympol}" : $"{num / index}.{hundredths:00}{seg}{sympol}";
    }
}
