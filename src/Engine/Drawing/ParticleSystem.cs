using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>A particle at a moment of its life.</summary>
/// <param name="Number">Among those of its burst, from 0.</param>
/// <param name="Seed">Another one in every burst, for <see cref="Chance"/>.</param>
/// <param name="Age">In seconds.</param>
/// <param name="Share">Of its life, from 0 to 1.</param>
public readonly record struct Particle(int Number, int Seed, float Age, float Share);

/// <summary>
/// Small models that burst out, or stream for ever. Where a particle is follows from its age alone, so they need no memory
/// and cost next to nothing while no camera sees them, and nothing while they do not play. Playing, stopping and clearing include all systems below the object.
/// </summary>
public sealed class ParticleSystem : SwarmRenderer, IAnimated
{
    /// <summary>Particles are born from its start to its end, but none before the first moment.</summary>
    record struct Run(double Start, double First, double End, int Seed);

    /// <summary>The place of a particle within the object's frame.</summary>
    [Authored] public Func<Particle, Matrix4x4> Shape = null!;

    /// <summary>How many are born in each duration.</summary>
    [Authored] public int Count = 10;
    [Authored] public float Duration = 1;
    [Authored] public float Lifetime = 1;
    [Authored] public float StartDelay;

    /// <summary>The seconds over which they are born; 0: all at once.</summary>
    [Authored] public float Spread;

    /// <summary>A looping one begins as if it had been playing for long.</summary>
    [Authored] public bool Prewarms;
    [Authored] public bool PlaysWhenEnabled = true;

    /// <summary>Particles stay where they were born while the object moves on.</summary>
    [Authored] public bool StaysBehind;
    [Authored] bool loops;

    readonly List<Run> runs = [];
    readonly List<(double Time, Matrix4x4 Frame)> trail = [];
    (Vector3 Middle, float Radius)? reach;

    /// <summary>The last one that was asked for, whether or not it emits.</summary>
    Run play;
    bool emits = true;

    /// <summary>Set to false, it ends with the duration that has begun.</summary>
    public bool Loops
    {
        get => loops;
        set
        {
            if (loops == value)
                return;
            loops = value;
            var end = value ? double.PositiveInfinity : play.Start + Duration * Math.Ceiling(Math.Max(1e-6, Clock.Now - play.Start) / Duration);
            if (play.End > Clock.Now)
                play.End = end;
            for (var i = 0; i < runs.Count; i++)
                if (runs[i].End > Clock.Now)
                    runs[i] = runs[i] with { End = end };
        }
    }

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
    public bool IsPlaying => runs.Count > 0 && runs[^1].End + Lifetime > Clock.Now;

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
        if (PlaysWhenEnabled)
            PlayThis();
    }

    protected internal override void OnDisabled()
    {
        play.End = 0;
        Leave();
    }

    void PlayThis()
    {
        if (!IsActiveAndEnabled || loops && play.End > Clock.Now)
            return;
        var start = loops && Prewarms ? Clock.Now - Math.Ceiling(Lifetime / Duration) * Duration : Clock.Now + StartDelay;
        play = new(start, start, loops ? double.PositiveInfinity : start + Duration, play.Seed + 1000);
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
        while (runs.Count > 1 && runs[0].End + Lifetime <= Clock.Now)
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
        while (trail.Count > 1 && trail[1].Time <= Clock.Now - Lifetime)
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
        foreach (var run in runs)
        {
            var age = Clock.Now - run.Start;
            for (var cycle = Math.Max(0, (int)((age - Lifetime - Spread) / Duration)); cycle * Duration <= age; cycle++)
                for (var i = 0; i < Count; i++)
                {
                    var birth = run.Start + cycle * Duration + Spread * i / Count;
                    var (lived, share) = ((float)(Clock.Now - birth), (float)((Clock.Now - birth) / Lifetime));
                    if (birth >= run.First && birth < run.End && share is >= 0 and < 1)
                        places.Add(new(Shape(new(i, run.Seed + 10 * cycle, lived, share)) * (StaysBehind ? FrameAt(birth) : frame), Tint));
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
            var (middle, radius) = reach ??= Measure();
            var (frame, scale) = (Transform.Drawn, Transform.WorldScale);
            var place = Vector3.Transform(middle, frame);
            var behind = trail.Count > 0 ? Vector3.Distance(trail[0].Frame.Translation, frame.Translation) : 0;
            return (place, radius * MathF.Max(scale.X, MathF.Max(scale.Y, scale.Z)) + behind);
        }
    }

    /// <summary>A ball around the places of one burst, with room for the chance in others.</summary>
    (Vector3, float) Measure()
    {
        const int Moments = 8;
        var (low, high, size) = (new Vector3(float.MaxValue), new Vector3(float.MinValue), 0f);
        for (var i = 0; i < Count; i++)
            for (var moment = 0; moment < Moments; moment++)
            {
                var share = moment / (Moments - 1f);
                var frame = Shape(new(i, 0, share * Lifetime, share));
                (low, high) = (Vector3.Min(low, frame.Translation), Vector3.Max(high, frame.Translation));
                size = MathF.Max(size, Vector3.TransformNormal(Vector3.UnitX, frame).Length());
            }
        var (center, radius) = Mesh.Reach;
        return ((low + high) / 2, Vector3.Distance(low, high) * 0.6f + size * (center.Length() + radius));
    }
}
