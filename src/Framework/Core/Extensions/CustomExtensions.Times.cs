using System;
using System.Globalization;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Time stamps are decimal texts counted from the beginning of 1970. Those with "Uni" in their name count in universal
/// time; all others follow the clock on the wall and can be compared only with each other.
/// </summary>
public static partial class CustomExtensions
{
    public static long CurrentTimeMillis() => CurrentTimeMillis(Clock.UtcTime.Ticks);
    public static long CurrentTimeMillis(long ticks) => (ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerMillisecond;

    public static string GetTimeStamp() => Stamp(Clock.WallTime, isMilliSec: true);
    public static string GetTimeStampSec() => Stamp(Clock.WallTime, isMilliSec: false);
    public static string GetTimeStampUni() => Stamp(Clock.UtcTime, isMilliSec: true);
    public static string GetTimeStampUniSec() => Stamp(Clock.UtcTime, isMilliSec: false);

    /// <summary>It may carry a fraction.</summary>
    public static string GetTimeStamp(DateTime dateTime) => (dateTime - DateTime.UnixEpoch).TotalMilliseconds.ToStringEx();

    static string Stamp(DateTime time, bool isMilliSec)
    {
        var since = time - DateTime.UnixEpoch;
        return ((long)Math.Round(isMilliSec ? since.TotalMilliseconds : since.TotalSeconds)).ToString(CultureInfo.InvariantCulture);
    }

    public static DateTime GetTimeFromTimestamp(string stamp) => TimeOf(stamp, isMilliSec: true);

    /// <summary>None if the text is no time stamp in milliseconds.</summary>
    public static DateTime? ReadTimeStamp(string? stamp) =>
        Helper.TryLong(stamp, out var count) && count > 0 && count < LastStamp ? new DateTime(1970, 1, 1).AddMilliseconds(count) : null;

    static readonly double LastStamp = (DateTime.MaxValue - DateTime.UnixEpoch).TotalMilliseconds;

    static DateTime TimeOf(string stamp, bool isMilliSec)
    {
        var count = long.Parse(stamp, CultureInfo.InvariantCulture);
        return new DateTime(1970, 1, 1) + (isMilliSec ? TimeSpan.FromMilliseconds(count) : TimeSpan.FromSeconds(count));
    }

    /// <summary>Whole seconds since then.</summary>
    public static long GetSecFromTimestamps(string stamp, bool isMilliSec) =>
        (long)SecondsSince(TimeOf(stamp, isMilliSec));

    /// <summary>Since the clock on the wall has shown that.</summary>
    public static double SecondsSince(DateTime wallTime)
    {
        var passed = -Clock.Until(wallTime);
        // It shows one hour twice when summer time ends. The second one may still be to come.
        if (passed < TimeSpan.Zero && TimeZoneInfo.Local.IsAmbiguousTime(wallTime)
            && TimeZoneInfo.Local.GetAmbiguousTimeOffsets(wallTime) is [var one, var other])
            passed += (one - other).Duration();
        return passed.TotalSeconds;
    }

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
