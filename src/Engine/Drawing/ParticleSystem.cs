using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>
/// A burst or a stream of small models. It costs nothing while it does not play, and next to nothing while no camera sees
/// it. Playing, stopping and clearing include all systems below the object.
/// </summary>
public sealed class ParticleSystem : SwarmRenderer, IAnimated
{
    /// <summary>Particles are born from its start to its end, but none before the first moment.</summary>
    record struct Run(double Start, double First, double End, int Number);

    [Authored] public Flight Flight = null!;
    [Authored] public bool PlaysWhenEnabled = true;
    [Authored] public float StartDelay;

    /// <summary>Seconds in which a stream emits, or from one burst to the next; 0: the life of a particle.</summary>
    [Authored] public float Duration;

    /// <summary>An endless one begins as if it had been playing for long.</summary>
    [Authored] public bool Prewarms;

    /// <summary>Particles stay where they were born while the object moves on.</summary>
    [Authored] public bool StaysBehind;
    [Authored] bool? loops;

    readonly List<Run> runs = [];
    readonly List<(double Time, Matrix4x4 Frame)> trail = [];

    /// <summary>The last one that was asked for, whether or not it emits.</summary>
    Run play;
    bool emits = true;

    /// <summary>Streams do, bursts do not, unless they are told. Set to false, it ends with the duration that has begun.</summary>
    public bool Loops
    {
        get => loops ?? Flight.Every > 0;
        set
        {
            loops = value;
            var end = value ? double.PositiveInfinity : play.Start + Round * Math.Ceiling(Math.Max(1e-6, Clock.Now - play.Start) / Round);
            if (play.End > Clock.Now)
                play.End = end;
            for (var i = 0; i < runs.Count; i++)
                if (runs[i].End > Clock.Now)
                    runs[i] = runs[i] with { End = end };
        }
    }

    double Round => Duration > 0 ? Duration : Flight.Life;

    /// <summary>Switched off, no new particles are born; those that live go on.</summary>
    public bool Emits
    {
        get => emits;
        set
        {
            if (emits == value)
                return;
            emits = value;
            if (!value)
                End();
            else if (play.End > Clock.Now)
                Add(play with { First = Math.Max(play.First, Clock.Now) });
        }
    }

    /// <summary>Particles live, or are still to come.</summary>
    public bool IsPlaying => runs.Count > 0 && runs[^1].End + Flight.Life > Clock.Now;

    public void Play() => PlayBelow(Object);
    public void Stop() => StopBelow(Object);
    public void Clear() => ClearBelow(Object);

    /// <summary>Each burst once more, while the last one still flies; what streams for ever just goes on.</summary>
    public static void PlayBelow(SceneObject root) => root.GetAllBelow<ParticleSystem>().ForEach(static system => system.PlayThis());

    /// <summary>No new particles; those that live go on.</summary>
    public static void StopBelow(SceneObject root) => root.GetAllBelow<ParticleSystem>().ForEach(static system =>
    {
        system.play.End = 0;
        system.End();
    });

    /// <summary>Removes all that live.</summary>
    public static void ClearBelow(SceneObject root) => root.GetAllBelow<ParticleSystem>().ForEach(static system =>
    {
        for (var i = 0; i < system.runs.Count; i++)
            system.runs[i] = system.runs[i] with { First = Clock.Now + 1e-6 };
    });

    protected internal override void OnEnabled()
    {
        // One that is added to a live object gets its flight only later.
        if (PlaysWhenEnabled && Flight != null)
            PlayThis();
    }

    protected internal override void OnDisabled()
    {
        play.End = 0;
        Leave();
    }

    void PlayThis()
    {
        if (!IsActiveAndEnabled || Loops && play.End > Clock.Now)
            return;
        var start = Loops && Prewarms ? Clock.Now - Math.Ceiling(Flight.Life / Round) * Round : Clock.Now + StartDelay;
        play = new(start, start, Loops ? double.PositiveInfinity : start + Round, play.Number + Flight.Count);
        if (emits)
            Add(play);
    }

    /// <summary>Only those that have something to show are shown to the cameras.</summary>
    void Add(Run run)
    {
        if (runs.Count == 0)
        {
            base.OnEnabled();
            Animations.Add(this);
        }
        runs.Add(run);
        Trace();
    }

    void Leave()
    {
        if (runs.Count == 0)
            return;
        runs.Clear();
        trail.Clear();
        base.OnDisabled();
        Animations.Remove(this);
    }

    int IAnimated.AnimationIndex { get; set; }

    void IAnimated.Advance(float seconds)
    {
        while (runs.Count > 1 && runs[0].End + Flight.Life <= Clock.Now)
            runs.RemoveAt(0);
        if (!IsPlaying)
            Leave();
    }

    void End()
    {
        for (var i = 0; i < runs.Count; i++)
            runs[i] = runs[i] with { End = Math.Min(runs[i].End, Clock.Now) };
    }

    /// <summary>Remembers where the object is now, for those who stay there.</summary>
    void Trace()
    {
        if (!StaysBehind)
            return;
        while (trail.Count > 1 && trail[1].Time <= Clock.Now - Flight.Life)
            trail.RemoveAt(0);
        // It may have been put in its place only after it began to play.
        if (trail.Count > 0 && trail[^1].Time == Clock.Now)
            trail.RemoveAt(trail.Count - 1);
        trail.Add((Clock.Now, Transform.Drawn));
    }

    public override void Place(List<Placement> places)
    {
        Trace();
        var frame = Transform.Drawn;
        // A stream bears one at a time.
        var (count, apart) = Flight.Every > 0 ? (1, Flight.Every) : (Flight.Count, Round);
        foreach (var run in runs)
        {
            var played = Clock.Now - run.Start;
            for (var burst = Math.Max(0, (int)((played - Flight.Life) / apart)); burst * apart <= played; burst++)
            {
                var birth = run.Start + burst * apart;
                var age = (float)(Clock.Now - birth);
                if (birth < run.First || birth >= run.End || age >= Flight.Life)
                    continue;
                var at = StaysBehind ? FrameAt(birth) : frame;
                for (var i = 0; i < count; i++)
                    places.Add(new(Flight.Place(run.Number + burst * count + i, age) * at, Tint));
            }
        }
    }

    Matrix4x4 FrameAt(double time)
    {
        var last = trail.Count - 1;
        while (last > 0 && trail[last].Time > time)
            last--;
        return trail[last].Frame;
    }

    public override (Vector3 Middle, float Radius) Reach
    {
        get
        {
            var (middle, scale) = (Transform.Drawn.Translation, Transform.WorldScale);
            var behind = trail.Count > 0 ? Vector3.Distance(trail[0].Frame.Translation, middle) : 0;
            return (middle, Flight.Reach * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)) + behind);
        }
    }
}
