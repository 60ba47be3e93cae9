using System;
using System.Diagnostics;

namespace Quillmar.Engine;

public enum Work { Scripts, Physics, Drawing }

/// <summary>
/// What the last frame has cost, whatever its length on the game's clocks. Looking at the clock
/// costs time, too, so somebody must want it.
/// </summary>
public static class Effort
{
    static readonly long[] counting = new long[3], counted = new long[3];
    static long start, last;

    static Effort() => Statics.OnReset(() => IsMeasured = false);

    public static bool IsMeasured { get; set; }

    public static TimeSpan OfFrame { get; private set; }
    public static TimeSpan Of(Work work) => Stopwatch.GetElapsedTime(0, counted[(int)work]);

    internal static void Begin()
    {
        if (!IsMeasured)
            return;
        start = last = Stopwatch.GetTimestamp();
        Array.Clear(counting);
    }

    /// <summary>Everything since the last call was this kind of work.</summary>
    internal static void Count(Work work)
    {
        if (!IsMeasured)
            return;
        var now = Stopwatch.GetTimestamp();
        counting[(int)work] += now - last;
        last = now;
    }

    internal static void End()
    {
        if (!IsMeasured)
            return;
        OfFrame = Stopwatch.GetElapsedTime(start);
        counting.CopyTo(counted, 0);
    }
}
