using System;
using System.Globalization;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Moments as the records keep them, in local time: "12/31/2030 23:59:59". An empty text is no moment.</summary>
static class SavedTime
{
    public static string In(double seconds) => Clock.WallTime.AddSeconds(seconds).ToStringEx();

    /// <summary>None also if the text cannot be read.</summary>
    public static DateTime? Read(string? time) => DateTime.TryParse(time, CultureInfo.InvariantCulture, out var moment) ? moment : null;

    /// <summary>0 if there is no moment, below 0 once it has passed.</summary>
    public static double SecondsUntil(string? time) => Read(time) is { } moment ? (moment - Clock.WallTime).TotalSeconds : 0;
}
