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
    public static string GetTimeStamp() => Stamp(Clock.WallTime, isMilliSec: true);
    public static string GetTimeStampUni() => Stamp(Clock.UtcTime, isMilliSec: true);

    static string Stamp(DateTime time, bool isMilliSec)
    {
        var since = time - DateTime.UnixEpoch;
        return ((long)Math.Round(isMilliSec ? since.TotalMilliseconds : since.TotalSeconds)).ToString(CultureInfo.InvariantCulture);
    }

    /// <summary>None if the text is no time stamp in milliseconds.</summary>
    public static DateTime? ReadTimeStamp(string? stamp) =>
        Helper.TryLong(stamp, out var count) && count > 0 && count < LastStamp ? new DateTime(1970, 1, 1).AddMilliseconds(count) : null;

    static readonly double LastStamp = (DateTime.MaxValue - DateTime.UnixEpoch).TotalMilliseconds;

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
}
