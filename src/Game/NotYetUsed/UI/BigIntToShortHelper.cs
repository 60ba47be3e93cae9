using System.Globalization;
using System.Linq;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Numbers that outgrow a long, as the screens show them: 15678 is "15.6K".</summary>
public static class BigIntToShortHelper
{
    public enum ShortType { ShortLine, LongLine }

    /// <summary>The letters up to this unit stand right behind their number.</summary>
    const int LastClose = 12;

    /// <summary>Above so many zeros, counted in units of so many.</summary>
    static readonly (int Above, int Zeros, string Letter, string Word)[] units =
    [
        (33, 30, "G", "GG"), (30, 30, "N", "Nonillion"), (27, 27, "Y", "Octillion"),
        (24, 24, "Z", "Septillion"), (21, 21, "E", "Sextillion"), (18, 18, "P", "Quintillion"),
        (15, 15, "Q", "Quadrillion"), (12, 12, "T", "Trillion"), (9, 9, "B", "Billion"), (6, 6, "M", "Million"), (4, 3, "K", "Thousand"),
    ];

    static BigInteger One(int zeros) => new("1" + new string('0', zeros));

    /// <summary>The separator stands before the unit.</summary>
    public static string BigToShortString(BigInteger num, string seq = "", ShortType showtype = ShortType.ShortLine)
    {
        foreach (var (above, zeros, letter, word) in units)
            if (num > One(above))
                return showtype == ShortType.LongLine ? GetString(num, One(zeros), word, seq)
                    : GetString(num, One(zeros), letter, zeros > LastClose ? seq : "");
        return num.ToString();
    }

    public static string GetString(BigInteger num, BigInteger index, string sympol, string seg = "\n") =>
        $"{num / index}.{num % index / (index / 10)}{seg}{sympol}";

    /// <summary>The number before the unit.</summary>
    public static float BigToShortFloat(BigInteger num) =>
        float.TryParse(string.Concat(BigToShortString(num).Where(character => !char.IsAsciiLetterUpper(character))),
            NumberStyles.Float, CultureInfo.InvariantCulture, out var value) ? value : 0;
}
