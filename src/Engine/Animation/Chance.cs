namespace Quillmar.Engine;

/// <summary>Random numbers that depend only on their arguments, so models and worlds look the same on every start.</summary>
public static class Chance
{
    /// <summary>From 0 up to 1.</summary>
    public static float At(int index, int seed = 0)
    {
        var hash = (uint)index * 0x9E3779B1 ^ (uint)seed * 0x85EBCA77;
        hash = (hash ^ hash >> 15) * 0x2C1B3C6D;
        hash = (hash ^ hash >> 12) * 0x297A2D39;
        return ((hash ^ hash >> 15) & 0xFFFFFF) / (float)0x1000000;
    }

    public static float Between(float low, float high, int index, int seed = 0) => low + (high - low) * At(index, seed);
}
