using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>A line through points, measured so that it can be walked at an even pace.</summary>
sealed class TweenPath
{
    readonly List<Vector3> line = [];
    readonly List<float> lengths = [];

    /// <param name="detail">Pieces from point to point; 1 leads straight on.</param>
    public TweenPath(ReadOnlySpan<Vector3> points, int detail)
    {
        var stops = new List<Vector3>();
        foreach (var point in points)
            if (stops.Count == 0 || Vector3.DistanceSquared(stops[^1], point) > 1e-8f)
                stops.Add(point);
        Add(stops[0]);
        for (var i = 1; i < stops.Count; i++)
            for (var piece = 1; piece <= detail; piece++)
                Add(piece == detail ? stops[i] : Bow(stops, i, piece / (float)detail));
    }

    public float Length => lengths[^1];

    void Add(Vector3 point)
    {
        lengths.Add(line.Count == 0 ? 0 : Length + Vector3.Distance(line[^1], point));
        line.Add(point);
    }

    /// <summary>
    /// Between the stop before and this one, bent by their neighbours. Near stops bend it less than far ones, so that the
    /// line never runs into a loop.
    /// </summary>
    static Vector3 Bow(List<Vector3> stops, int stop, float share)
    {
        var (from, to) = (stops[stop - 1], stops[stop]);
        var before = stop > 1 ? stops[stop - 2] : 2 * from - to;
        var after = stop + 1 < stops.Count ? stops[stop + 1] : 2 * to - from;
        var (a, b, c) = (Knot(before, from), Knot(from, to), Knot(to, after));
        var at = share * b;
        var first = Vector3.Lerp(Vector3.Lerp(before, from, (a + at) / a), Vector3.Lerp(from, to, share), (a + at) / (a + b));
        var second = Vector3.Lerp(Vector3.Lerp(from, to, share), Vector3.Lerp(to, after, (at - b) / c), at / (b + c));
        return Vector3.Lerp(first, second, share);

        static float Knot(Vector3 a, Vector3 b) => MathF.Sqrt(Vector3.Distance(a, b));
    }

    public Vector3 At(float share)
    {
        var length = share * Length;
        var next = lengths.BinarySearch(length);
        if (next >= 0)
            return line[next];
        next = ~next;
        if (next == 0 || next == line.Count)
            return line[next == 0 ? 0 : ^1];
        return Vector3.Lerp(line[next - 1], line[next], (length - lengths[next - 1]) / (lengths[next] - lengths[next - 1]));
    }

    /// <summary>The way to the point ahead; at the end the last way, and none if it leads nowhere.</summary>
    public Vector3? Facing(float share, float ahead)
    {
        var way = At(MathF.Min(1, share + ahead)) - At(MathF.Min(share, 1));
        if (way.LengthSquared() > 1e-6f)
            return way;
        return line.Count > 1 ? line[^1] - line[^2] : null;
    }
}
