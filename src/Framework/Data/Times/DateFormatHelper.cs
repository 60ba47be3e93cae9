namespace Tolvane;

/// <summary>Durations, in seconds, and numbers of days in the words of the current language.</summary>
public static class DateFormatHelper
{
    const long Minute = 60, Hour = 60 * Minute, Day = 24 * Hour;

    static readonly string[] numbers = ["One", "Two", "Three", "Four", "Five", "Six", "Seven", "Eight", "Nine", "Ten"];

    static long Hours(long s) => s % Day / Hour;
    static long Minutes(long s) => s % Hour / Minute;
    static long Seconds(long s) => s % Minute;

    static string Words(long number, string unit) => number + TDLanguageTable.Get(unit);

    public static string FormatCaseOneToTen(int n) => n is >= 1 and <= 10 ? TDLanguageTable.Get(numbers[n - 1]) : "";

    /// <summary>Word by word: 21 is "two one".</summary>
    public static string FormatCaseDayNum(int n) => n switch
    {
        <= 10 => FormatCaseOneToTen(n),
        < 20 => FormatCaseOneToTen(10) + FormatCaseOneToTen(n % 10),
        _ => FormatCaseOneToTen(n / 10) + FormatCaseOneToTen(n % 10 == 0 ? 10 : n % 10),
    };

    /// <summary>1 is today.</summary>
    public static string FormatDateDayNum(int n) => n switch
    {
        1 => TDLanguageTable.Get("UI_Summon_Today"),
        2 => TDLanguageTable.Get("UI_Summon_Tomorrow"),
        _ => TDLanguageTable.GetFormat("UI_Summon_Days", FormatCaseDayNum(n - 1)),
    };

    /// <summary>The largest unit alone.</summary>
    public static string FormatMaxUnitDayOutOne(long s) => TwoUnits(s) switch
    {
        (0, "Minute", var seconds, var unit) => Words(seconds, unit),
        var (number, unit, _, _) => Words(number, unit),
    };

    /// <summary>The two largest units.</summary>
    public static string FormatMaxUnitDayOutTwo(long s) => Painted(s, "{0}{1}{2}{3}");
    public static string FormatUnitDayOutTwoEx(long s) => FormatMaxUnitDayOutTwo(s);
    public static string FormatColorMaxUnitDayOutTwo(long s) => Painted(s, "[a1ee3e]{0}[-]{1}[a1ee3e]{2}[-]{3}");
    public static string FormatColorMaxUnitDayOutTwoEx(long s) => Painted(s, "[a1ee3e]{0}{1}{2}{3}[-]");

    static string Painted(long s, string format)
    {
        var (large, largeUnit, small, smallUnit) = TwoUnits(s);
        return string.Format(format, large, TDLanguageTable.Get(largeUnit), small, TDLanguageTable.Get(smallUnit));
    }

    static (long Large, string LargeUnit, long Small, string SmallUnit) TwoUnits(long s) => s switch
    {
        >= Day => (s / Day, "Day", Hours(s), "Hours"),
        >= Hour => (Hours(s), "Hours", Minutes(s), "Minute"),
        _ => (Minutes(s), "Minute", Seconds(s), "Second"),
    };

    /// <summary>As a clock: hours and minutes below a day, minutes and seconds below an hour.</summary>
    public static string FormatMaxUnitTimeOutTwo(long s) => s switch
    {
        >= Day => $"{s / Day}:{Hours(s):D2}",
        >= Hour => $"{Hours(s):D2}:{Minutes(s):D2}",
        _ => $"{Minutes(s):D2}:{Seconds(s):D2}",
    };

    /// <summary>From the largest unit down to the seconds.</summary>
    public static string FormatRemainTime(long s)
    {
        var text = Words(Seconds(s), "Second");
        if (s >= Minute)
            text = Words(Minutes(s), "Minute") + text;
        if (s >= Hour)
            text = Words(Hours(s), "Hours") + text;
        return s >= Day ? Words(s / Day, "Day") + text : text;
    }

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
