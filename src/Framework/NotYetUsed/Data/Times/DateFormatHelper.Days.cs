/*
 * Turns day numbers and lengths of time in seconds into texts for the player. Day numbers are put
 * together from the words for one to ten. For lengths of time, TwoUnits picks the two largest
 * units, and Painted looks up their names and fills a format; the clock and the remaining time
 * take the length apart by themselves.
 */
namespace Tolvane;

public static partial class DateFormatHelper
{
    static readonly string[] numbers = ["One", "Two", "Three", "Four", "Five", "Six", "Seven", "Eight", "Nine", "Ten"];

    /// <summary>
    /// The array starts at 0, so 1 reads the first key. Numbers outside 1 to 10 give an empty text
    /// instead of an exception.
    /// </summary>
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
    /// <summary>
    /// The marks enclose each number and leave the units outside; the Ex form below encloses the
    /// whole text.
    /// </summary>
    public static string FormatColorMaxUnitDayOutTwo(long s) => Painted(s, "[a1ee3e]{0}[-]{1}[a1ee3e]{2}[-]{3}");
    public static string FormatColorMaxUnitDayOutTwoEx(long s) => Painted(s, "[a1ee3e]{0}{1}{2}{3}[-]");

    static string Painted(long s, string format)
    {
        var (large, largeUnit, small, smallUnit) = TwoUnits(s);
        // TwoUnits gives the units as table keys, so they are looked up here before the format
        // places each behind its number.
        return string.Format(format, large, TDLanguageTable.Get(largeUnit), small, TDLanguageTable.Get(smallUnit));
    }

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
        // Grows from right to left: the seconds are there even for 0, and each larger unit goes in
        // front.
        var text = Words(Seconds(s), "Second");
        if (s >= Minute)
            text = Words(Minutes(s), "Minute") + text;
        if (s >= Hour)
            text = Words(Hours(s), "Hours") + text;
        return s >= Day ? Words(s / Day, "Day") + text : text;
    }
}
