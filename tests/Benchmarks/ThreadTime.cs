using System;
using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Quillmar.Benchmarks;

/// <summary>
/// The processor time of the calling thread, which other programs hardly change. Where the system
/// does not tell it, the time on the wall.
/// </summary>
static class ThreadTime
{
    const int ThreadClock = 3;

    public static double Milliseconds => OperatingSystem.IsLinux() && ReadClock(ThreadClock, out var time) == 0
        ? time.Seconds * 1e3 + time.Nanoseconds / 1e6
        : Stopwatch.GetElapsedTime(0).TotalMilliseconds;

    record struct Time(long Seconds, long Nanoseconds);

    [DllImport("libc", EntryPoint = "clock_gettime")]
    static extern int ReadClock(int clock, out Time time);
}
