using System;
using System.Collections.Concurrent;

namespace Quillmar.Engine;

/// <summary>Work from other threads that must run between two frames, in the order of posting.</summary>
public static class MainThread
{
    static readonly ConcurrentQueue<Action> posted = [];

    static MainThread() => Statics.OnReset(posted.Clear);

    /// <summary>Runs at the beginning of a later frame, never inside this call.</summary>
    public static void Post(Action action) => posted.Enqueue(action);

    internal static void Run()
    {
        for (var count = posted.Count; count > 0 && posted.TryDequeue(out var action); count--)
            Guard.Run(action);
    }
}
