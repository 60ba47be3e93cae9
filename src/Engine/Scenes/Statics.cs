using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>
/// The game is one per process, so much of its state is static. Whoever keeps such state registers here how to
/// bring it back to that of a fresh process; tests then start the game again and again.
/// </summary>
public static class Statics
{
    static readonly List<Action> waits = [], resets = [];

    /// <summary>Called once for each state, usually from a static constructor.</summary>
    public static void OnReset(Action reset)
    {
        lock (resets)
            resets.Add(reset);
    }

    /// <summary>Runs before all resets: blocks until a worker has come to rest.</summary>
    public static void WaitFor(Action wait)
    {
        lock (resets)
            waits.Add(wait);
    }

    public static void Reset()
    {
        foreach (var action in Snapshot(waits))
            action();
        foreach (var action in Snapshot(resets))
            action();
    }

    static Action[] Snapshot(List<Action> actions)
    {
        lock (resets)
            return [.. actions];
    }
}
