using System;
using System.Collections.Generic;
using System.Diagnostics;
using System.IO;
using Quillmar.Engine;

namespace Quillmar.Benchmarks;

/// <summary>
/// Measures what the budgets name. Run by hand: dotnet run -c Release --project tests/Benchmarks [start | hour | crowd | railway]
/// </summary>
static class Program
{
    static readonly Dictionary<string, Action> benchmarks = new() { ["start"] = FirstMinutes.Measure,
        ["hour"] = DevelopedWorld.MeasureHour, ["crowd"] = DevelopedWorld.MeasureCrowd, ["railway"] = BackgroundRailway.Measure };

    static void Main(string[] words)
    {
        if (words is [var name] && benchmarks.TryGetValue(name, out var measure))
        {
            Run(measure);
            return;
        }
        // Each in a process of its own: nothing is compiled or made beforehand.
        foreach (var each in benchmarks.Keys)
            Process.Start(Environment.ProcessPath!, each).WaitForExit();
    }

    static void Run(Action measure)
    {
        DataFolder.Path = Directory.CreateTempSubdirectory("quillmar-benchmark").FullName;
        EngineLog.Written += (text, stack, kind) =>
        {
            if (kind >= LogKind.Error)
                Console.Error.WriteLine($"{text}\n{stack}");
        };
        measure();
        Statics.Reset();
        Directory.Delete(DataFolder.Path, recursive: true);
    }
}
