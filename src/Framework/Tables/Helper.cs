using System;
using System.Collections.Generic;
using System.Globalization;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Values from the texts of tables and settings. Nothing here throws: what cannot be read is 0 or false. A comma groups
/// thousands ("1,5" is 15); the decimal mark is a point.
/// </summary>
public static class Helper
{
    internal delegate bool Parser<T>(string? text, out T value);

    public static int String2Int(string? text) => Read<int>(text, TryInt);
    public static long String2Int64(string? text) => Read<long>(text, TryLong);
    public static float String2Float(string? text) => Read<float>(text, TryFloat);
    public static double String2Double(string? text) => Read<double>(text, TryDouble);
    /// <summary>True for numbers above 0 and the word itself.</summary>
    public static bool String2Bool(string? text) => Read<bool>(text, TryBool);

    static T Read<T>(string? text, Parser<T> parse) => parse(text, out var value) ? value : default!;

    internal static bool TryInt(string? text, out int value) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);
    internal static bool TryLong(string? text, out long value) =>
        long.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);
    internal static bool TryFloat(string? text, out float value) =>
        float.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out value) && float.IsFinite(value);
    internal static bool TryDouble(string? text, out double value) =>
        double.TryParse(text, NumberStyles.Any, CultureInfo.InvariantCulture, out value) && double.IsFinite(value);

    internal static bool TryBool(string? text, out bool value)
    {
        if (!TryInt(text, out var number))
            return bool.TryParse(text, out value);
        value = number > 0;
        return true;
    }

    /// <summary>Split at the first character of the separator; empty parts count.</summary>
    public static List<string> String2ListString(string? text, string? separator) => [.. Parts(text, separator)];
    public static List<int> String2ListInt(string? text, string? separator) => Parts(text, separator).ConvertAll(String2Int);
    public static List<float> String2ListFloat(string? text, string? separator) => Parts(text, separator).ConvertAll(String2Float);

    /// <summary>As the list, except that an empty text gives one 0.</summary>
    public static int[] String2IntArray(string? text, string? separator) => text == "" ? [0] : [.. String2ListInt(text, separator)];

    static List<string> Parts(string? text, string? separator) =>
        string.IsNullOrEmpty(text) || string.IsNullOrEmpty(separator) ? [] : [.. text.Split(separator[0])];

    public static Vector2 String2Vector2(string? text, char separator = ',') =>
        String2Vector3(text, separator) is var vector ? new(vector.X, vector.Y) : default;

    /// <summary>Missing parts are 0.</summary>
    public static Vector3 String2Vector3(string? text, char separator = ',')
    {
        var parts = (text ?? "").Split(separator);
        return new(String2Float(parts[0]), parts.Length > 1 ? String2Float(parts[1]) : 0, parts.Length > 2 ? String2Float(parts[2]) : 0);
    }

    /// <summary>False for the texts that stand for "no value".</summary>
    public static bool IsConfigStringValid(string? text) => text is not (null or "" or "-1" or "null" or "Null" or "NULL");

    /// <summary>Only the difference of two readings means anything.</summary>
    public static long GetCurrentTimeSecond() => Clock.UtcTime.Ticks / TimeSpan.TicksPerSecond;
}
