using System;
using System.Collections.Concurrent;
using System.IO;
using System.Linq;
using Quillmar.Engine;

// The game is one per process.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]

namespace Quillmar.Tests;

/// <summary>A fresh game in an empty data folder. An error in the log that the test did not expect fails it.</summary>
public abstract class GameTest : IDisposable
{
    /// <summary>Lets the game go on by so many seconds.</summary>
    protected static Action<double> OneFrame = GameLoop.Frame;

    readonly ConcurrentQueue<string> errors = [], warnings = [];

    protected GameTest()
    {
        Statics.Reset();
        DataFolder.Path = Directory.CreateTempSubdirectory("quillmar-test").FullName;
        Assets.IsImmediate = true;
        EngineLog.Written += Hear;
    }

    void Hear(string text, string stack, LogKind kind)
    {
        if (kind == LogKind.Warning)
            warnings.Enqueue(text);
        if (kind is LogKind.Error or LogKind.Exception)
            errors.Enqueue($"{text}\n{stack}");
    }

    /// <summary>Since the last question, an error or a warning was logged that contains the text.</summary>
    protected void ExpectLog(string part)
    {
        var lines = errors.Concat(warnings).ToArray();
        Assert.Contains(lines, line => line.Contains(part));
        errors.Clear();
        warnings.Clear();
    }

    protected static void Frames(int count, double seconds = 1.0 / 60)
    {
        for (var i = 0; i < count; i++)
            OneFrame(seconds);
    }

    protected static void Play(double seconds) => Frames((int)Math.Round(seconds * 60));

    public virtual void Dispose()
    {
        Statics.Reset();
        EngineLog.Written -= Hear;
        Directory.Delete(DataFolder.Path, recursive: true);
        Assert.True(errors.IsEmpty, string.Join("\n", errors));
        GC.SuppressFinalize(this);
    }
}
