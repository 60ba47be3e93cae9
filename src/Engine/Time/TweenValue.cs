using System;

namespace Quillmar.Engine;

/// <summary>Writes a value that depends on where it started and how much of the way is done.</summary>
sealed class TweenValue<TTarget, TValue>(TTarget target, Func<TTarget, TValue> get,
    Action<TTarget, TValue> set, Func<TValue, float, TValue> way, float seconds) : Tween(seconds)
{
    TValue start = default!;

    private protected override void Begin() => start = get(target);
    private protected override void Show(int loop, float share, bool silently) => set(target, way(start, share));
}
