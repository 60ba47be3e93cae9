/*
 * Finds the two points around x and joins them by a cubic that leaves and reaches them at the
 * slopes from Slope. It needs at least one point.
 */
namespace Quillmar.Engine;

/// <summary>A smooth line through points drawn by hand, in order from left to right; beyond its ends it stays level.</summary>
public sealed class Curve(params (float At, float Value)[] points) : IShared
{
    public float At(float x)
    {
        var next = 0;
        while (next < points.Length && points[next].At <= x)
            next++;
        if (next == 0)
            return points[0].Value;
        if (next == points.Length)
            return points[^1].Value;
        // Here from.At <= x < to.At, so the width is above 0 even where two points share an At.
        var (from, to) = (points[next - 1], points[next]);
        var width = to.At - from.At;
        var t = (x - from.At) / width;
        var (square, cube) = (t * t, t * t * t);
        return (2 * cube - 3 * square + 1) * from.Value + (cube - 2 * square + t) * width * Slope(next - 1)
            + (3 * square - 2 * cube) * to.Value + (cube - square) * width * Slope(next);
    }

    float Slope(int point)
    {
        // An end point stands in for its missing neighbour: (0, 0), (1, 1), (3, 2) have slopes 1,
        // 2/3 and 1/2.
        var (before, after) = (points[int.Max(0, point - 1)], points[int.Min(points.Length - 1, point + 1)]);
        return (after.Value - before.Value) / (after.At - before.At);
    }
}
