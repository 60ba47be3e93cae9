/*
 * Runs the work on the caller's thread and logs its milliseconds; if it throws, nothing is logged.
 */
using System;
using System.Diagnostics;
using Quillmar.Engine;

namespace Tolvane;

public static partial class CustomExtensions
{
    public static void ProcessFuncRunTime(string tag, Action run)
    {
        var start = Stopwatch.GetTimestamp();
        run();
        EngineLog.Information($"{tag} 运行用时 : {Stopwatch.GetElapsedTime(start).TotalMilliseconds.ToStringEx()} ");
    }
}
