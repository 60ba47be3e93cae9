using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>
/// Tweens and calls in a fixed order; made by <see cref="Tweens.Sequence"/>. What it takes in must be set up before, and
/// must have an end. When all that it moves is gone, it ends silently.
/// </summary>
public sealed class TweenSequence : Tween
{
    readonly record struct Part(double Start, Tween Tween);

    readonly List<Part> parts = [];
    double lastStart, shown;
    int shownLoop;

    internal TweenSequence() : base(0) { }

    /// <summary>After all that is there so far.</summary>
    public TweenSequence Append(Tween tween) => Insert(Seconds, tween);
    public TweenSequence Append(Action call) => Insert(Seconds, call);

    /// <summary>Together with the one added last.</summary>
    public TweenSequence Join(Tween tween) => Insert(lastStart, tween);
    public TweenSequence Join(Action call) => Insert(lastStart, call);

    public TweenSequence Insert(double at, Action call) => Insert(at, Tweens.Call(0, call));

    public TweenSequence Insert(double at, Tween tween)
    {
        if (double.IsInfinity(tween.Length))
            throw new ArgumentException("A sequence cannot get past a tween that has no end");
        tween.Sequence = this;
        lastStart = at;
        var place = parts.Count;
        while (place > 0 && parts[place - 1].Start > at)
            place--;
        parts.Insert(place, new(at, tween));
        Seconds = Math.Max(Seconds, at + tween.Length);
        return this;
    }

    public TweenSequence Interval(float seconds)
    {
        lastStart = Seconds;
        Seconds += seconds;
        return this;
    }

    private protected override void Begin() { }

    private protected override void Show(int loop, float share, bool silently)
    {
        if (loop < shownLoop)
            Rewind(loop);
        for (; shownLoop < loop; shownLoop++)
            if (IsSwinging)
                Walk(shownLoop % 2 == 1 ? 0 : Seconds, silently);
            else
            {
                Walk(Seconds, silently);
                Rewind(shownLoop);
            }
        Walk(Math.Clamp(share, 0, 1) * Seconds, silently);
    }

    /// <summary>Passes over all moments up to that one, in either direction.</summary>
    void Walk(double to, bool silently)
    {
        if (to >= shown)
        {
            for (var i = 0; i < parts.Count && parts[i].Start <= to + Hair && IsActive; i++)
                if (parts[i].Tween is { IsActive: true, IsComplete: false } tween)
                    tween.Seek(to - parts[i].Start, silently);
        }
        else
            for (var i = parts.Count - 1; i >= 0 && IsActive; i--)
            {
                var (start, tween) = parts[i];
                if (!tween.IsActive || !tween.IsBegun || to >= start + tween.Length)
                    continue;
                if (to < start)
                    tween.Rewind();
                else
                    tween.Seek(to - start, silently);
            }
        shown = to;
    }

    private protected override void ShowStart() => Rewind(0);

    void Rewind(int loop)
    {
        for (var i = parts.Count - 1; i >= 0; i--)
            if (parts[i].Tween.IsActive)
                parts[i].Tween.Rewind();
        (shown, shownLoop) = (0, loop);
    }

    internal override void Die()
    {
        if (!IsActive)
            return;
        base.Die();
        foreach (var part in parts)
            part.Tween.Die();
    }

    /// <summary>Calls alone are not worth going on for.</summary>
    internal void Lose(Tween lost)
    {
        if (lost is TweenDelay)
            return;
        foreach (var part in parts)
            if (part.Tween is { IsActive: true } and not TweenDelay)
                return;
        Die();
    }

    /// <summary>It moves that target and nothing else.</summary>
    internal bool IsOnlyFor(object target)
    {
        foreach (var part in parts)
            if (part.Tween is TweenSequence inner ? !inner.IsOnlyFor(target) : part.Tween.Target != target && part.Tween is not TweenDelay)
                return false;
        return Target == null || Target == target;
    }
}
