using System;
using System.Globalization;

namespace Tolvane;

public static partial class CustomExtensions
{
    public static float Parse2Float(this string text) => float.Parse(text, NumberStyles.Any, CultureInfo.InvariantCulture);
    public static DateTime Parse2DateTime(this string text) => DateTime.Parse(text, CultureInfo.InvariantCulture);

    public static string ToStringEx(this double value) => value.ToString(CultureInfo.InvariantCulture);
    public static string ToStringEx(this float value) => value.ToString(CultureInfo.InvariantCulture);

    /// <summary>Without the item, a single character, however often it stands at the beginning.</summary>
    public static string TrimHeadChar(this string text, string item) => item.Length == 1 ? text.TrimStart(item[0]) : text;

    /// <summary>From "RRGGBB", or "RRGGBBAA" if alpha counts.</summary>
    public static Vector4 HexToColor(string hex, bool alpha = false)
    {
        var parts = Convert.FromHexString(hex.AsSpan(0, alpha ? 8 : 6));
        return new Vector4(parts[0], parts[1], parts[2], alpha ? parts[3] : 255) / 255;
    }
}
