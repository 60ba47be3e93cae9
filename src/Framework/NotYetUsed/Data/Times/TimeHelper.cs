using System;
using System.Globalization;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Compares stored moments with now, in local time. A stored moment is its tick count as text.</summary>
public static class TimeHelper
{
    public static DateTime TicksToDateTime(string? text) =>
        string.IsNullOrEmpty(text) ? DateTime.MinValue : new(long.Parse(text, CultureInfo.InvariantCulture));

    /// <summary>Seconds since then; the largest number if there is no moment.</summary>
    public static int PassSecond(string? text) =>
        string.IsNullOrEmpty(text) ? int.MaxValue : (int)GetPastTime(TicksToDateTime(text)).TotalSeconds;

    public static TimeSpan GetSurplusTime(DateTime dateTime) => Clock.Until(dateTime);
    public static TimeSpan GetPastTime(DateTime dateTime) => -Clock.Until(dateTime);

    /// <summary>Only the day of the month counts.</summary>
    public static bool IsToday(DateTime dateTime) => dateTime.Day == Clock.WallTime.Day;
    /// <summary>Only the day of the month counts: the first has no yesterday.</summary>
    public static bool IsYesterday(DateTime dateTime) => Clock.WallTime.Day - dateTime.Day == 1;
}
