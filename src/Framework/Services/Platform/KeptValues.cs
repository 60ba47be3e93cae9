using System;
using System.Globalization;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Times and exact numbers among the preferences. The player's computer may damage them: what cannot be read counts as
/// missing, and one line is logged.
/// </summary>
static class KeptValues
{
    const string TimeForm = "MM/dd/yyyy HH:mm:ss";

    public static void Set(string key, DateTime time) => Preferences.Set(key, time.ToString(TimeForm, CultureInfo.InvariantCulture));
    public static void Set(string key, double number) => Preferences.Set(key, number.ToString("R", CultureInfo.InvariantCulture));

    public static DateTime? GetTime(string key) => Read<DateTime>(key, static text =>
        DateTime.TryParseExact(text, TimeForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time) ? time : null);

    public static double GetNumber(string key) =>
        Read<double>(key, static text => Helper.TryDouble(text, out var number) ? number : null) ?? 0;

    /// <summary>A time stamp in milliseconds.</summary>
    public static DateTime? GetStamp(string key) => Read<DateTime>(key, CustomExtensions.ReadTimeStamp);

    static T? Read<T>(string key, Func<string, T?> parse) where T : struct
    {
        var text = Preferences.GetText(key);
        var value = text == "" ? null : parse(text);
        if (text != "" && value == null)
            Log.w("The preference {0} is damaged and begins anew.", key);
        return value;
    }
}
