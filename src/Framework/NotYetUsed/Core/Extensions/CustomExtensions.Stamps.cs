using System;
using System.Globalization;
using Quillmar.Engine;

namespace Tolvane;

public static partial class CustomExtensions
{
    public static long CurrentTimeMillis() => CurrentTimeMillis(Clock.UtcTime.Ticks);
    public static long CurrentTimeMillis(long ticks) => (ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerMillisecond;

    public static string GetTimeStampSec() => Stamp(Clock.WallTime, isMilliSec: false);
    public static string GetTimeStampUniSec() => Stamp(Clock.UtcTime, isMilliSec: false);

    /// <summary>It may carry a fraction.</summary>
    public static string GetTimeStamp(DateTime dateTime) => (dateTime - DateTime.UnixEpoch).TotalMilliseconds.ToStringEx();

    public static DateTime GetTimeFromTimestamp(string stamp) => TimeOf(stamp, isMilliSec: true);

    static DateTime TimeOf(string stamp, bool isMilliSec)
    {
        var count = long.Parse(stamp, CultureInfo.InvariantCulture);
        return new DateTime(1970, 1, 1) + (isMilliSec ? TimeSpan.FromMilliseconds(count) : TimeSpan.FromSeconds(count));
    }

    /// <summary>Whole seconds since then.</summary>
    public static long GetSecFromTimestamps(string stamp, bool isMilliSec) =>
        (long)SecondsSince(TimeOf(stamp, isMilliSec));

    /// <summary>Whole seconds until then.</summary>
    public static long GetSecToTimestamps(string stamp, bool isMilliSec) => (long)Clock.Until(TimeOf(stamp, isMilliSec)).TotalSeconds;

    public static string GetTimeStampAfterSec(string stamp, double sec, bool isMilliSec) =>
        Stamp(TimeOf(stamp, isMilliSec).AddSeconds(sec), isMilliSec);

    /// <summary>
    /// Days since the day that is remembered under the key: 0 on the same day, 999999 the first time, -1 if it cannot be
    /// read. A new day is remembered.
    /// </summary>
    public static int CheckIsNewDay(string dayKey)
    {
        const string form = "MM/dd/yyyy";
        var today = Clock.WallTime.Date;
        var stored = Preferences.GetText(dayKey);
        var isKnown = DateTime.TryParseExact(stored, form, CultureInfo.InvariantCulture, DateTimeStyles.None, out var last);
        var days = isKnown ? (today - last).Days : stored == "" ? 999999 : -1;
        // A day that lies ahead is left alone: the player has put his clock back.
        if (days > 0 || !isKnown)
            Preferences.Set(dayKey, today.ToString(form, CultureInfo.InvariantCulture));
        return days;
    }
}
