using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>Makes values glide. Ready-made movements of objects are in <see cref="TweenMoves"/>.</summary>
public static class Tweens
{
    static readonly List<Tween> made = [], inFrames = [], inSteps = [];

    /// <summary>The oldest tween of each target; the others follow it in a ring.</summary>
    static readonly Dictionary<object, Tween> targets = new(ReferenceEqualityComparer.Instance);
    static long lastNumber;

    static Tweens() => Statics.OnReset(() =>
    {
        made.Clear();
        inFrames.Clear();
        inSteps.Clear();
        targets.Clear();
    });

    internal static int Count => made.Count + inFrames.Count + inSteps.Count;

    /// <summary>From where the value is when it starts. With static lambdas nothing but the tween itself is allocated.</summary>
    public static Tween Value<TTarget, TValue>(TTarget target, Func<TTarget, TValue> get,
        Action<TTarget, TValue> set, TValue to, float seconds) where TTarget : class =>
        Along(target, get, set, (start, share) => Mix<TValue>.Between(start, to, share), seconds);

    public static Tween Value<TValue>(Func<TValue> get, Action<TValue> set, TValue to, float seconds) =>
        new TweenValue<(Func<TValue> Get, Action<TValue> Set), TValue>((get, set),
            static value => value.Get(), static (value, now) => value.Set(now),
            (start, share) => Mix<TValue>.Between(start, to, share), seconds);

    public static Tween Value(float from, float to, float seconds, Action<float> set) => Value(() => from, set, to, seconds);

    /// <summary>By a rule of its own: the value for a start and a share of the way.</summary>
    public static Tween Along<TTarget, TValue>(TTarget target, Func<TTarget, TValue> get,
        Action<TTarget, TValue> set, Func<TValue, float, TValue> way, float seconds) where TTarget : class =>
        new TweenValue<TTarget, TValue>(target, get, set, way, seconds).For(target);

    /// <summary>Later, unless the answer is killed before.</summary>
    public static Tween Call(float seconds, Action call, TweenClock clock = TweenClock.Scaled) =>
        new TweenDelay(seconds).OnClock(clock).OnComplete(call);

    public static TweenSequence Sequence() => new();

    /// <summary>Ends all tweens of a target, also those within sequences; those made by their last calls live on.</summary>
    public static void Kill(object? target, bool complete = false)
    {
        target = target is SceneObject thing ? thing.Transform : target;
        var last = lastNumber;
        while (target != null && targets.TryGetValue(target, out var tween) && tween.number <= last)
        {
            while (tween.Sequence is { } sequence && sequence.IsOnlyFor(target))
                tween = sequence;
            tween.Kill(complete);
        }
    }

    public static void KillNamed(string name, bool complete = false)
    {
        foreach (var list in (ReadOnlySpan<List<Tween>>)[inFrames, inSteps, made])
            for (int i = 0, count = list.Count; i < count; i++)
                if (list[i].Name == name)
                    list[i].Kill(complete);
    }

    internal static void Add(Tween tween)
    {
        tween.number = ++lastNumber;
        made.Add(tween);
    }

    internal static void Remember(Tween tween)
    {
        if (!targets.TryGetValue(tween.Target!, out var oldest))
            targets[tween.Target!] = tween.next = tween.previous = tween;
        else
            (tween.next, tween.previous, oldest.previous.next, oldest.previous) = (oldest, oldest.previous, tween, tween);
    }

    internal static void Forget(Tween tween)
    {
        if (tween.next == tween)
            targets.Remove(tween.Target!);
        else if (targets[tween.Target!] == tween)
            targets[tween.Target!] = tween.next;
        (tween.previous.next, tween.next.previous) = (tween.next, tween.previous);
    }

    /// <summary>Those that run in fixed steps.</summary>
    internal static void AdvanceStep() => Advance(inSteps);

    internal static void Advance() => Advance(inFrames);

    static void Advance(List<Tween> list)
    {
        foreach (var tween in made)
            (tween.Pace == TweenClock.FixedStep ? inSteps : inFrames).Add(tween);
        made.Clear();
        var kept = 0;
        for (var i = 0; i < list.Count; i++)
        {
            var tween = list[i];
            if (tween is { IsActive: true, Sequence: null })
                tween.Advance();
            if (tween is { IsActive: true, Sequence: null })
                list[kept++] = tween;
        }
        list.RemoveRange(kept, list.Count - kept);
    }
}
