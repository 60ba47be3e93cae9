using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>The dice of the game: one sequence for the whole process, the same on every computer. Main thread only.</summary>
public static class RandomHelper
{
    public static int seed;

    const float precisionFactor = 1f / 65535;

    static RandomHelper()
    {
        Statics.OnReset(SeedFromClock);
        SeedFromClock();
    }

    static void SeedFromClock() => seed = (int)Clock.WallTime.Ticks;

    /// <summary>The state that follows on this one.</summary>
    public static int CalSeed(int inputSeed) => unchecked(inputSeed * 214013 + 2531011);

    /// <summary>From min up to, but not including, max.</summary>
    public static int Range(int min, int max)
    {
        var value = Next();
        return max <= min ? min : unchecked(min + value % (max - min));
    }

    /// <summary>From min up to, but not including, max.</summary>
    public static long Range(long min, long max)
    {
        var value = Next();
        return max <= min ? min : unchecked(min + value % (max - min));
    }

    /// <summary>From min to max, both included: never use it to pick from a list.</summary>
    public static float Range(float min, float max)
    {
        Next();
        return max > min ? min + (max - min) * (precisionFactor * (seed >>> 16)) : min;
    }

    /// <summary>Anywhere within a circle around zero, each place as likely as any other.</summary>
    public static Vector2 InDisc(float radius)
    {
        var (sin, cos) = MathF.SinCos(Range(0, MathF.Tau));
        return MathF.Sqrt(Range(0f, 1)) * radius * new Vector2(cos, sin);
    }

    /// <summary>Depends on the given seed alone; the common sequence does not move.</summary>
    public static int Range(int min, int max, int newSeed)
    {
        var kept = seed;
        seed = newSeed;
        var result = Range(min, max);
        seed = kept;
        return result;
    }

    /// <summary>Depends on the given seed alone; the common sequence does not move.</summary>
    public static float Range(float min, float max, int newSeed)
    {
        var kept = seed;
        seed = newSeed;
        var result = Range(min, max);
        seed = kept;
        return result;
    }

    /// <summary>Moves the sequence on by one. Never negative.</summary>
    static int Next()
    {
        seed = CalSeed(seed);
        return seed ^ (seed >> 15);
    }
}
