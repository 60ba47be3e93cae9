/*
 * Runs a TaskLoop on a thread of its own. Posting adds work and sets an event; LoopFunc makes
 * passes until one finds nothing, then waits for the event. StopAll, registered with Statics, ends
 * all handlers and waits for them.
 */
using System;
using System.Collections.Generic;
using System.Threading;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A background thread that sleeps until something is posted.</summary>
public sealed class ThreadHandler : IThreadHandler
{
    static readonly List<ThreadHandler> all = [];

    readonly TaskLoop m_TaskLoop = new();
    /// <summary>
    /// Remembers a signal that comes while nobody waits, so work posted between an empty pass and
    /// the wait is not missed.
    /// </summary>
    readonly AutoResetEvent m_ResetEvent = new(false);
    readonly Thread m_Thread;
    volatile bool m_IsRunning = true;

    static ThreadHandler() => Statics.WaitFor(StopAll);

    public ThreadHandler(string threadName)
    {
        m_Thread = new(LoopFunc) { IsBackground = true, Name = threadName };
        m_Thread.Start();
        lock (all)
            all.Add(this);
    }

    /// <summary>Once switched off, the thread ends after its current pass.</summary>
    public bool isRunning
    {
        get => m_IsRunning;
        set
        {
            if (m_IsRunning == value)
                return;
            m_IsRunning = value;
            // Wakes a sleeping thread, which would otherwise not see the changed flag.
            m_ResetEvent.Set();
        }
    }

    public void PostTask(IThreadTask task) => Post(m_TaskLoop.PostTask, task);
    public void PostAction(Action action) => Post(m_TaskLoop.PostAction, action);

    void Post<T>(Action<T> post, T work)
    {
        if (!m_IsRunning)
        {
            Log.w("Work Thread Not Start.");
            return;
        }
        // The work must be queued before the signal, or the woken pass could find nothing and
        // sleep again.
        post(work);
        m_ResetEvent.Set();
    }

    void LoopFunc()
    {
        // A task that is not done yet counts as work, so the thread keeps running passes without
        // sleeping.
        while (m_IsRunning)
            if (!m_TaskLoop.OnceLoop())
                m_ResetEvent.WaitOne();
    }

    static void StopAll()
    {
        lock (all)
        {
            foreach (var handler in all)
            {
                handler.isRunning = false;
                handler.m_Thread.Join();
            }
            all.Clear();
        }
    }
}
