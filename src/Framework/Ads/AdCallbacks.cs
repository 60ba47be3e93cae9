using System;
using System.Collections.Concurrent;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>What the networks tell, on whatever thread, reaches the game on its main thread and in the same order.</summary>
public static class AdCallbacks
{
    static readonly ConcurrentQueue<Action> waiting = [];

    static AdCallbacks() => Statics.OnReset(waiting.Clear);

    public static void Post(Action action)
    {
        waiting.Enqueue(action);
        // That queue turns the order of a frame around, so all it gets is the wish to go through this one.
        ThreadMgr.S.mainThread.PostAction(Run);
    }

    /// <summary>Everything told so far. Only for the main thread.</summary>
    internal static void Run()
    {
        for (var count = waiting.Count; count > 0 && waiting.TryDequeue(out var action); count--)
            Guard.Run(action);
    }
}
