/*
 * Chooses the mixing function once for each T and keeps it in Between, so later mixes skip the
 * choice.
 */
using System;

namespace Quillmar.Engine;

/// <summary>How values of a type are mixed.</summary>
static class Mix<T>
{
    public static readonly Func<T, T, float, T> Between = (Func<T, T, float, T>)Find();

    /// <summary>
    /// A reference type has a null default and falls to the last case, whose throw surfaces as a
    /// TypeInitializationException. Whole numbers subtract as doubles, so distant ends do not
    /// overflow, and halves round to even: 0 to 5 at 0.5 gives 2.
    /// </summary>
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
