using System;
using System.Numerics;

namespace Quillmar.Engine;

/// <summary>Writes a value that depends on where it started and how much of the way is done.</summary>
sealed class TweenValue<TTarget, TValue>(TTarget target, Func<TTarget, TValue> get, Action<TTarget, TValue> set, Func<TValue, float, TValue> way, float seconds) : Tween(seconds)
{
    TValue start = default!;

    private protected override void Begin() => start = get(target);
    private protected override void Show(int loop, float share, bool silently) => set(target, way(start, share));
}

/// <summary>How values of a type are mixed.</summary>
static class Mix<T>
{
    public static readonly Func<T, T, float, T> Between = (Func<T, T, float, T>)Find();

    static Delegate Find() => default(T) switch
    {
        float => (float a, float b, float share) => a + (b - a) * share,
        double => (double a, double b, float share) => a + (b - a) * share,
        int => (int a, int b, float share) => (int)Math.Round(a + ((double)b - a) * share),
        long => (long a, long b, float share) => (long)Math.Round(a + ((double)b - a) * share),
        Vector2 => (Vector2 a, Vector2 b, float share) => a + (b - a) * share,
        Vector3 => (Vector3 a, Vector3 b, float share) => a + (b - a) * share,
        Vector4 => (Vector4 a, Vector4 b, float share) => a + (b - a) * share,
        Quaternion => (Quaternion a, Quaternion b, float share) => Quaternion.Slerp(a, b, share),
        _ => throw new NotSupportedException($"Nothing lies between two values of {typeof(T).Name}"),
    };
}
