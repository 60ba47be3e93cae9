using System;
using System.Globalization;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Moments as the records keep them, in local time: "12/31/2030 23:59:59". An empty text is no moment. Here they are universal, so that
/// what lasts an hour does so in the nights in which summer time begins and ends.
/// </summary>
static class SavedTime
{
    public static string In(double seconds) => Write(Clock.UtcTime.AddSeconds(seconds));

    public static string Write(DateTime moment)
    {
        var local = moment.ToLocalTime();
        // One hour of the year comes twice.
        return local.ToStringEx() + (TimeZoneInfo.Local.IsAmbiguousTime(local) ? local.ToString(" zzz", CultureInfo.InvariantCulture) : "");
    }

    /// <summary>None also if the text cannot be read.</summary>
    public static DateTime? Read(string? time) => DateTime.TryParse(time, CultureInfo.InvariantCulture,
        DateTimeStyles.AssumeLocal | DateTimeStyles.AdjustToUniversal, out var moment) ? moment : null;

    /// <summary>0 if there is no moment, below 0 once it has passed.</summary>
    public static double SecondsUntil(string? time) => Read(time) is { } moment ? (moment - Clock.UtcTime).TotalSeconds : 0;

    /// <summary>None if the text is no time stamp; below 0 if the player has put his clock back.</summary>
    public static double? SecondsSinceStamp(string? stamp) =>
        CustomExtensions.ReadTimeStamp(stamp) is { } time ? CustomExtensions.SecondsSince(time) : null;

    /// <summary>The player may have put his clock back: the wait then begins anew, instead of lasting until that day comes again.</summary>
    /// <param name="longest">The whole wait.</param>
    public static double SecondsUntil(this DataDirtyHandler record, ref string? time, double longest)
    {
        if (SecondsUntil(time) is var left && left <= longest + 1)
            return left;
        time = In(longest);
        record.SetDataDirty();
        return longest;
    }
}
