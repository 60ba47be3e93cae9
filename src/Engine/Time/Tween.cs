using System;

namespace Quillmar.Engine;

public enum TweenClock
{
    Scaled,
    /// <summary>Goes on at its own pace while the game runs faster or stands still.</summary>
    Real,
    /// <summary>Moves within the fixed steps, for what bodies can touch.</summary>
    FixedStep,
}

/// <summary>
/// Something that glides for a while. It starts by itself, and reads where it starts from when its delay is over. It ends
/// after its time, when it is killed, or silently when what it moves is destroyed. Say how it moves right after making it.
/// </summary>
public abstract class Tween
{
    /// <summary>Sums of frames never hit a moment exactly.</summary>
    private protected const double Hair = 1e-5;

    Ease ease;
    float strength, period;
    Func<float, float>? curve;
    double delay;
    int loops = 1;
    bool swings;
    bool isCompleting;
    Action? onStep, onComplete;

    readonly int frame = Clock.FrameCount, step = Clock.IsInFixedStep ? Clock.StepCount : -1;
    SceneObject? owner;
    SceneComponent? part;
    double time;

    private protected Tween(double seconds)
    {
        Seconds = seconds;
        Tweens.Add(this);
    }

    /// <summary>Of one loop, without the delay.</summary>
    public double Seconds { get; private protected set; }

    public string? Name { get; private set; }
    public object? Target { get; private set; }

    /// <summary>Neither ended nor killed.</summary>
    public bool IsActive { get; private set; } = true;
    public bool IsPaused { get; private set; }
    public bool IsPlaying => IsActive && !IsPaused;

    /// <summary>It reached its end; a killed one never does.</summary>
    public bool IsComplete { get; private set; }

    internal TweenClock Pace { get; private set; }
    internal TweenSequence? Sequence { get; set; }
    internal bool IsBegun { get; private set; }
    private protected bool IsSwinging => swings;
    internal double Length => loops < 0 ? double.PositiveInfinity : delay + Seconds * loops;

    // Its neighbours among those with the same target, and its number among all.
    internal Tween next = null!, previous = null!;
    internal long number;

    /// <param name="strength">See <see cref="Eases.At"/>.</param>
    public Tween Eased(Ease ease, float strength = 0, float period = 0)
    {
        (this.ease, this.strength, this.period) = (ease, strength, period);
        return this;
    }

    /// <summary>By a line of one's own, from 0 to 1.</summary>
    public Tween Eased(Func<float, float> curve)
    {
        this.curve = curve;
        return this;
    }

    public Tween Delayed(float seconds)
    {
        delay = seconds;
        return this;
    }

    /// <summary>-1 goes on for ever. Each loop starts from the beginning, or swings back from where the last one ended.</summary>
    public Tween Looped(int times = -1, bool swings = false)
    {
        (loops, this.swings) = (times, swings);
        return this;
    }

    public Tween OnClock(TweenClock clock)
    {
        Pace = clock;
        return this;
    }

    /// <summary>For <see cref="Tweens.KillNamed"/>, which does not look into sequences.</summary>
    public Tween Named(string name)
    {
        Name = name;
        return this;
    }

    /// <summary>Whose tween it is: it dies with it, and with all others of that target. A scene object and its transform are one.</summary>
    public Tween For(object? target)
    {
        if (!IsActive)
            return this;
        if (Target != null)
            Tweens.Forget(this);
        Target = target is SceneObject thing ? thing.Transform : target;
        part = target as SceneComponent;
        owner = (Target as Transform)?.Object;
        if (Target != null)
            Tweens.Remember(this);
        return this;
    }

    /// <summary>In every frame in which it moves, after the move.</summary>
    public Tween OnStep(Action call)
    {
        onStep += call;
        return this;
    }

    /// <summary>At the end of the last loop; within a sequence, whenever the sequence gets there.</summary>
    public Tween OnComplete(Action call)
    {
        onComplete += call;
        return this;
    }

    public void Pause() => IsPaused = true;
    public void Resume() => IsPaused = false;

    /// <summary>Back to the first moment, with its delay.</summary>
    public void Restart()
    {
        if (!IsActive)
            return;
        Rewind();
        (time, IsPaused) = (0, false);
    }

    /// <summary>Stops where it is, without its last call; or completes it first, unless it has no end.</summary>
    public void Kill(bool complete = false)
    {
        if (complete && !double.IsInfinity(Length))
            Complete();
        Die();
    }

    /// <summary>Jumps to the end, as if its time were over. One that loops for ever goes on.</summary>
    public void Complete()
    {
        // Its own step may ask for it, and that last step asks again.
        if (!IsActive || isCompleting || double.IsInfinity(Length))
            return;
        isCompleting = true;
        Seek(Length);
        isCompleting = false;
    }

    internal void Advance()
    {
        // Made in this very moment: its time begins now.
        var isNew = Pace == TweenClock.FixedStep ? step == Clock.StepCount : frame == Clock.FrameCount;
        if (!isNew && (!IsPaused || IsGone()))
            Seek(time + Pace switch { TweenClock.Scaled => Clock.FrameDelta, TweenClock.Real => Clock.UnscaledDelta, _ => Clock.Step });
    }

    bool IsGone() => owner is { IsDestroyed: true } || part is { IsDestroyed: true };

    /// <summary>Goes to the moment so many seconds after its making. What fails ends here, alone.</summary>
    internal void Seek(double to, bool silently = false)
    {
        time = to;
        if (IsGone())
            Die();
        else if (IsBegun || to >= delay - Hair)
            try
            {
                GoTo(to - delay, silently);
            }
            catch (Exception exception)
            {
                EngineLog.Exception(exception, $"a tween of {Target ?? Name}");
                Die();
            }
    }

    void GoTo(double played, bool silently)
    {
        if (!IsBegun)
        {
            if (Seconds <= 0 && loops < 0)
                loops = 1;
            Begin();
            IsBegun = true;
        }
        var isOver = played >= Length - delay - Hair;
        var all = isOver ? Math.Max(1, loops) : Math.Max(0, played) / Seconds;
        var loop = isOver ? (int)all - 1 : (int)all;
        var share = (float)(all - loop);
        Show(loop, Bend(swings && loop % 2 == 1 ? 1 - share : share), silently);
        if (IsActive && !silently && onStep != null)
            Guard.Run(onStep);
        if (!IsActive)
            return;
        var isNews = isOver && !IsComplete && !silently;
        IsComplete = isOver;
        if (isOver && Sequence == null)
            Die();
        if (isNews && onComplete != null)
            Guard.Run(onComplete);
    }

    float Bend(float share) => curve != null ? curve(share) : ease.At(share, strength, period);

    internal void Rewind()
    {
        if (IsBegun)
            ShowStart();
        IsComplete = false;
    }

    private protected virtual void ShowStart() => Show(0, Bend(0), silently: true);

    internal virtual void Die()
    {
        if (!IsActive)
            return;
        IsActive = false;
        if (Target != null)
            Tweens.Forget(this);
        Sequence?.Lose(this);
    }

    /// <summary>It really starts: the time to read where it starts from.</summary>
    private protected abstract void Begin();

    /// <param name="share">Of the way, from 0 to 1 and a little beyond.</param>
    private protected abstract void Show(int loop, float share, bool silently);
}
