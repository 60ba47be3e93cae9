namespace Tolvane;

/// <summary>Durations, in seconds, and numbers of days in the words of the current language.</summary>
public static partial class DateFormatHelper
{
    const long Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    static long Hours(long s) => s % Day / Hour;
    static long Minutes(long s) => s % Hour / Minute;
    static long Seconds(long s) => s % Minute;

    static string Words(long number, string unit) => number + TDLanguageTable.Get(unit);

    static (long Large, string LargeUnit, long Small, string SmallUnit) TwoUnits(long s) => s switch
    {
        >= Day => (s / Day, "Day", Hours(s), "Hours"),
        >= Hour => (Hours(s), "Hours", Minutes(s), "Minute"),
        _ => (Minutes(s), "Minute", Seconds(s), "Second"),
    };

    /// <summary>The two largest units, the smaller one only if there is any of it.</summary>
    public static string FormatSecOutTwoEx(long s, bool shorFormat, bool lower)
    {
        var (large, largeUnit, small, smallUnit) = TwoUnits(s);
        var text = Unit(large, largeUnit) + (small == 0 ? "" : Unit(small, smallUnit));
        return lower ? text.ToLowerInvariant() : text;

        string Unit(long number, string unit) =>
            shorFormat ? $"{number}{unit[0]}" : Words(number, unit is "Minute" or "Second" ? unit[..3] : unit);
    }

    /// <summary>"05:30", or "01:05:30" from an hour on or if the hours are always wanted.</summary>
    public static string FormatTime(int seconds, bool showHour)
    {
        var text = $"{seconds % 3600 / 60:D2}:{seconds % 60:D2}";
        return showHour || seconds is >= 3600 or <= -3600 ? $"{seconds / 3600:D2}:{text}" : text;
    }
}
