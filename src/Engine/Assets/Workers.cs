using System;
using System.Threading;
using System.Threading.Tasks;

namespace Quillmar.Engine;

/// <summary>Work that no frame waits for. It leaves some of the processor to the game.</summary>
public static class Workers
{
    static readonly SemaphoreSlim free = new(Math.Max(1, Environment.ProcessorCount - 2));
    static int running;

    static Workers()
    {
        Statics.WaitFor(() => SpinWait.SpinUntil(() => Volatile.Read(ref running) == 0));
        Statics.OnReset(() => IsImmediate = false);
    }

    /// <summary>All work is done in the next frame on the main thread: the same run every time.</summary>
    public static bool IsImmediate { get; set; }

    /// <summary>
    /// Answers on the main thread in a later frame, never inside the call; with none if the work failed, which is logged.
    /// </summary>
    public static void Run<T>(Func<T?> work, Action<T?> answer, string what) where T : class
    {
        if (IsImmediate)
        {
            MainThread.Post(() => answer(Guard.Try(work, what)));
            return;
        }
        Interlocked.Increment(ref running);
        Task.Run(async () =>
        {
            await free.WaitAsync();
            try
            {
                var result = Guard.Try(work, what);
                MainThread.Post(() => answer(result));
            }
            finally
            {
                free.Release();
                Interlocked.Decrement(ref running);
            }
        });
    }
}
