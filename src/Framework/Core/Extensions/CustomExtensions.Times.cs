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
    public static long CurrentTimeMillis(long ticks) => (ticks - DateTime.UnixEpoch.Ticks) / TimeSpan.TicksPerMillisecond;

    public static string GetTimeStamp() => Stamp(Clock.WallTime, isMilliSec: true);
    public static string GetTimeStampUni() => Stamp(Clock.UtcTime, isMilliSec: true);

    static string Stamp(DateTime time, bool isMilliSec)
    {
        var since = time - DateTime.UnixEpoch;
        return ((long)Math.Round(isMilliSec ? since.TotalMilliseconds : since.TotalSeconds)).ToString(CultureInfo.InvariantCulture);
    }

    static DateTime TimeOf(string stamp, bool isMilliSec)
    {
        var count = long.Parse(stamp, CultureInfo.InvariantCulture);
        return new DateTime(1970, 1, 1) + (isMilliSec ? TimeSpan.FromMilliseconds(count) : TimeSpan.FromSeconds(count));
    }

    /// <summary>Whole seconds since then.</summary>
    public static long GetSecFromTimestamps(string stamp, bool isMilliSec) =>
        (long)(Clock.WallTime - TimeOf(stamp, isMilliSec)).TotalSeconds;
}
