using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>A burst or a stream of small models.</summary>
public sealed class ParticleSystem : SwarmRenderer
{
    [Authored] public Flight Flight = null!;
    [Authored] public bool PlaysWhenEnabled = true;

    /// <summary>A burst follows the other.</summary>
    [Authored] public bool Loops;
    [Authored] public float Delay;

    double start = double.MaxValue, end;
    int bursts;

    /// <summary>From the start of a burst until its last particle is gone.</summary>
    public float Seconds => Flight.Life;

    /// <summary>New ones still come, or some are still in the air.</summary>
    public bool IsPlaying => start < double.MaxValue && Clock.Now < end + Flight.Life;

    public override (Vector3 Middle, float Radius) Reach => Around((default, IsPlaying ? Flight.Reach : 0));

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        if (PlaysWhenEnabled)
            Play();
    }

    /// <summary>From the beginning, never quite as before.</summary>
    public void Play()
    {
        start = Clock.Now + Delay;
        end = Loops || Flight.Every > 0 ? double.MaxValue : start;
        bursts++;
    }

    /// <summary>What is in the air flies on.</summary>
    public void Stop() => end = Math.Min(end, Clock.Now);

    /// <summary>Everything is gone at once.</summary>
    public void Clear() => start = double.MaxValue;

    public override void Place(List<Placement> places)
    {
        if (!IsPlaying || Clock.Now < start)
            return;
        var (world, time, until) = (Transform.Drawn, Clock.Now - start, end - start);
        if (Flight.Every > 0)
        {
            var last = (int)(Math.Min(time, until) / Flight.Every);
            for (var number = Math.Max(0, (int)Math.Ceiling((time - Flight.Life) / Flight.Every)); number <= last; number++)
                places.Add(new(Flight.Place(number, (float)(time - number * Flight.Every)) * world, Tint));
            return;
        }
        // The last burst that began before the end.
        var burst = (int)(Math.Min(time, until) / Flight.Life);
        if (time - burst * Flight.Life > Flight.Life)
            return;
        for (var i = 0; i < Flight.Count; i++)
            places.Add(new(Flight.Place((bursts + burst) * Flight.Count + i, (float)(time - burst * Flight.Life)) * world, Tint));
    }
}
