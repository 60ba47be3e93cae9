using System;

namespace Quillmar.Engine;

/// <summary>
/// The clocks of the game. Scaled time follows <see cref="Scale"/> and stands still at 0; unscaled time runs on.
/// Both advance at most 0.1 s a frame. Real time also counts what a slow frame lost.
/// </summary>
public static class Clock
{
    /// <summary>The length of a fixed step, in scaled seconds.</summary>
    public const float Step = 0.02f;
    const float LongestFrame = 0.1f;

    static double untilStep;
    static TimeSpan calendarShift;

    static Clock() => Statics.OnReset(Reset);

    public static float Scale { get; set; } = 1;

    /// <summary>Scaled seconds since the start.</summary>
    public static double Now { get; private set; }
    /// <summary>Scaled seconds of this frame; within a fixed step the length of the step.</summary>
    public static float Delta => IsInFixedStep ? Step : FrameDelta;
    public static float FrameDelta { get; private set; }

    public static double UnscaledNow { get; private set; }
    public static float UnscaledDelta { get; private set; }

    /// <summary>Real seconds since the start.</summary>
    public static double RealNow { get; private set; }

    public static int FrameCount { get; private set; }
    public static int StepCount { get; private set; }
    public static bool IsInFixedStep { get; private set; }

    /// <summary>How far this frame lies between the last fixed step and the next, from 0 to 1.</summary>
    public static float StepShare => (float)Math.Clamp(untilStep / Step, 0, 1);

    /// <summary>The date and time on the wall. Without a window it follows the played time, and tests may move it.</summary>
    public static DateTime WallTime => UtcTime.ToLocalTime();

    /// <summary>For all that lasts: the clock on the wall jumps when summer time begins and ends.</summary>
    public static DateTime UtcTime =>
        (IsSimulated ? simulatedStart + TimeSpan.FromSeconds(RealNow) : DateTime.UtcNow) + calendarShift;

    /// <summary>How long it takes until the clock on the wall shows this; below 0 once it has.</summary>
    public static TimeSpan Until(DateTime wallTime) => wallTime.ToUniversalTime() - UtcTime;

    static DateTime simulatedStart = DateTime.UtcNow;

    /// <summary>The wall clock follows the played time instead of the computer's.</summary>
    public static bool IsSimulated { get; private set; }

    public static void Simulate(DateTime start) =>
        (IsSimulated, simulatedStart, calendarShift) = (true, start.ToUniversalTime() - TimeSpan.FromSeconds(RealNow), default);

    /// <summary>As if the player had set the computer's clock, or had been away.</summary>
    public static void ShiftCalendar(TimeSpan time) => calendarShift += time;

    internal static void BeginFrame(double seconds)
    {
        FrameCount++;
        RealNow += seconds;
        UnscaledDelta = (float)Math.Min(seconds, LongestFrame);
        UnscaledNow += UnscaledDelta;
        FrameDelta = UnscaledDelta * Scale;
        Now += FrameDelta;
        untilStep += FrameDelta;
    }

    internal static bool BeginStep()
    {
        // A hair early rather than a step late: sums of frames never hit the step exactly.
        if (untilStep < Step - 1e-6)
            return false;
        untilStep -= Step;
        StepCount++;
        IsInFixedStep = true;
        return true;
    }

    internal static void EndStep() => IsInFixedStep = false;

    static void Reset()
    {
        Scale = 1;
        Now = 0;
        FrameDelta = 0;
        UnscaledNow = 0;
        UnscaledDelta = 0;
        RealNow = 0;
        FrameCount = 0;
        StepCount = 0;
        IsInFixedStep = false;
        untilStep = 0;
        (IsSimulated, calendarShift) = (false, default);
    }
}
