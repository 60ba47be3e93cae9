/*
 * Keeps the running routines and moves them on once per call of Advance. Start takes the first
 * step at once and lists only what still runs; stopping merely marks a routine, and the end of
 * Advance removes it.
 */
using System.Collections;
using System.Collections.Generic;

namespace Quillmar.Engine;

static class Routines
{
    static readonly List<Routine> running = [];

    static Routines() => Statics.OnReset(running.Clear);

    public static Routine Start(SceneComponent host, IEnumerator steps)
    {
        var routine = new Routine(host, steps);
        if (host.IsDestroyed || !host.Object.IsActive)
        {
            EngineLog.Warning($"A routine cannot start on {host}: it is switched off");
            routine.Stop();
            return routine;
        }
        routine.Advance();
        if (routine.IsRunning)
            running.Add(routine);
        return routine;
    }

    public static void StopAll(SceneComponent host)
    {
        // Stopping runs the steps' finally blocks, which may start routines; an index bears a
        // growing list, a foreach would throw.
        for (var i = 0; i < running.Count; i++)
            if (running[i].Host == host)
                running[i].Stop();
    }

    public static void Advance()
    {
        // Those that start meanwhile have done their first step already.
        var count = running.Count;
        for (var i = 0; i < count; i++)
        {
            if (!running[i].Host.Object.IsActive)
                running[i].Stop();
            running[i].Advance();
        }
        running.RemoveAll(static routine => !routine.IsRunning);
    }
}
