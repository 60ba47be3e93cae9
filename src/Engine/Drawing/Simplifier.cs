using System;
using System.Collections.Generic;
using System.Runtime.InteropServices;

namespace Quillmar.Engine;

/// <summary>Finds fewer triangles between the corners of a model that show nearly the same: corners slide into a neighbour for as long as the surface stays where it was.</summary>
public sealed class Simplifier
{
    /// <summary>Of the width of a shape, at most so much is given up: an eye must not vanish for being small.</summary>
    const float ShareOfShape = 0.1f;

    /// <summary>Colours and facings that lie farther apart are not mistaken for each other.</summary>
    const float OtherColor = 0.12f, OtherFacing = 0.9f;

    /// <summary>All corners that lie at one place of one bone.</summary>
    sealed class Knot(Vector3 place)
    {
        public readonly Vector3 Place = place;
        public readonly List<int> Corners = [], Triangles = [];

        /// <summary>What it stands for, with all that slid into it.</summary>
        public readonly List<Vector4> Planes = [];
        public float Tolerance;
    }

    readonly Vertex[] vertices;
    readonly int[] corners;
    readonly Knot[] knotOf;
    readonly List<Knot> knots = [];
    readonly bool keepsPaint;

    /// <summary>For shadows: only the shape counts.</summary>
    /// <param name="tolerance">How far the surface may move, in units.</param>
    public static ushort[] Shape(Mesh mesh, float tolerance) => new Simplifier(mesh, keepsPaint: false).Simplify(tolerance);

    /// <summary>For the eye: colours and shading stay where they are, too.</summary>
    public static ushort[] Look(Mesh mesh, float tolerance) => new Simplifier(mesh, keepsPaint: true).Simplify(tolerance);

    Simplifier(Mesh mesh, bool keepsPaint)
    {
        (vertices, corners, knotOf, this.keepsPaint) = (mesh.Vertices, new int[mesh.Indices.Length], new Knot[mesh.Vertices.Length], keepsPaint);
        var known = new Dictionary<(Vector3, uint), Knot>();
        for (var i = 0; i < vertices.Length; i++)
        {
            ref var knot = ref CollectionsMarshal.GetValueRefOrAddDefault(known, (Vector3.Round(vertices[i].Position * 2000) + Vector3.One, vertices[i].Facing >> 24), out _);
            if (knot == null)
                knots.Add(knot = new(vertices[i].Position));
            (knotOf[i] = knot).Corners.Add(i);
        }
        for (var i = 0; i < corners.Length; i++)
            corners[i] = keepsPaint ? mesh.Indices[i] : knotOf[mesh.Indices[i]].Corners[0];
        for (var triangle = 0; triangle < corners.Length / 3; triangle++)
            if (At(triangle, 0) == At(triangle, 1) || At(triangle, 1) == At(triangle, 2) || At(triangle, 2) == At(triangle, 0))
                corners[triangle * 3] = -1;
            else
                for (var i = 0; i < 3; i++)
                    At(triangle, i).Triangles.Add(triangle);
    }

    ushort[] Simplify(float tolerance)
    {
        Measure(tolerance);
        for (var triangle = 0; triangle < corners.Length / 3; triangle++)
            if (!IsGone(triangle))
                Hold(triangle);
        // What changes least goes first.
        foreach (var share in (ReadOnlySpan<float>)[0.3f, 0.6f, 1, 1])
            foreach (var knot in knots)
                if (BestNeighbour(knot, knot.Tolerance * share) is { } neighbour)
                    Slide(knot, neighbour);
        var left = new List<ushort>();
        for (var i = 0; i < corners.Length; i++)
            if (!IsGone(i / 3))
                left.Add((ushort)corners[i]);
        return [.. left];
    }

    Knot At(int triangle, int corner) => knotOf[corners[triangle * 3 + corner % 3]];
    bool IsGone(int triangle) => corners[triangle * 3] < 0;
    int CornerAt(int triangle, Knot knot) => At(triangle, 0) == knot ? 0 : At(triangle, 1) == knot ? 1 : At(triangle, 2) == knot ? 2 : -1;
    Vector3 Facing(int triangle) => Facing(At(triangle, 0).Place, At(triangle, 1).Place, At(triangle, 2).Place);
    static Vector3 Facing(Vector3 a, Vector3 b, Vector3 c) => Unit(Vector3.Cross(b - a, c - a));
    static Vector3 Unit(Vector3 way) => way / MathF.Max(way.Length(), 1e-9f);
    static Vector4 Plane(Vector3 facing, Vector3 place) => new(facing, -Vector3.Dot(facing, place));

    /// <summary>Gives all knots that hang together the tolerance of their shape.</summary>
    void Measure(float tolerance)
    {
        var shape = new List<Knot>();
        foreach (var first in knots)
        {
            if (first.Tolerance > 0)
                continue;
            shape.Clear();
            Join(first);
            var (low, high) = (first.Place, first.Place);
            for (var i = 0; i < shape.Count; i++)
            {
                (low, high) = (Vector3.Min(low, shape[i].Place), Vector3.Max(high, shape[i].Place));
                foreach (var triangle in shape[i].Triangles)
                    for (var corner = 0; corner < 3; corner++)
                        Join(At(triangle, corner));
            }
            if (keepsPaint)
                foreach (var knot in shape)
                    knot.Tolerance = Math.Clamp(Vector3.Distance(low, high) * ShareOfShape, float.Epsilon, tolerance);
        }

        void Join(Knot knot)
        {
            if (knot.Tolerance == 0)
                shape.Add(knot);
            knot.Tolerance = tolerance;
        }
    }

    /// <summary>Its knots keep to its plane, and to those of its edges where the surface ends, folds back or changes colour.</summary>
    void Hold(int triangle)
    {
        var facing = Facing(triangle);
        for (var i = 0; i < 3; i++)
        {
            var (from, to) = (At(triangle, i), At(triangle, i + 1));
            from.Planes.Add(Plane(facing, from.Place));
            if (GoesOn(from, to, corners[triangle * 3 + i]))
                continue;
            var edge = Plane(Unit(Vector3.Cross(to.Place - from.Place, facing)), from.Place);
            from.Planes.Add(edge);
            to.Planes.Add(edge);
        }

        bool GoesOn(Knot from, Knot to, int corner)
        {
            foreach (var other in from.Triangles)
                if (other != triangle && CornerAt(other, to) >= 0 && Vector3.Dot(Facing(other), facing) > -0.5f
                    && (!keepsPaint || Vector3.Distance(vertices[corner].Paint, vertices[corners[other * 3 + CornerAt(other, from)]].Paint) < OtherColor))
                    return true;
            return false;
        }
    }

    Knot? BestNeighbour(Knot knot, float least)
    {
        Knot? best = null;
        foreach (var triangle in knot.Triangles)
        {
            var neighbour = At(triangle, CornerAt(triangle, knot) + 1);
            var (place, error) = (new Vector4(neighbour.Place, 1), 0f);
            for (var i = 0; i < knot.Planes.Count && error < least; i++)
                error = MathF.Max(error, MathF.Abs(Vector4.Dot(knot.Planes[i], place)));
            if (error < least && MaySlide(knot, neighbour))
                (best, least) = (neighbour, error);
        }
        return best;
    }

    /// <summary>No triangle that stays turns over or loses its paint.</summary>
    bool MaySlide(Knot knot, Knot to)
    {
        foreach (var triangle in knot.Triangles)
        {
            if (CornerAt(triangle, to) >= 0)
                continue;
            var i = CornerAt(triangle, knot);
            if (Vector3.Dot(Facing(triangle), Facing(to.Place, At(triangle, i + 1).Place, At(triangle, i + 2).Place)) < 0.3f || Likest(corners[triangle * 3 + i], to) < 0)
                return false;
        }
        return true;
    }

    /// <summary>The corner of a knot that can stand in for another one; below zero if there is none.</summary>
    int Likest(int corner, Knot knot)
    {
        if (!keepsPaint)
            return knot.Corners[0];
        var (best, least) = (-1, 1f);
        foreach (var other in knot.Corners)
        {
            var (one, two) = (vertices[corner], vertices[other]);
            var unlike = MathF.Max(Vector3.Distance(one.Paint, two.Paint) / (2 * OtherColor), Vector3.Distance(one.Normal, two.Normal) / OtherFacing);
            if (unlike < least)
                (best, least) = (other, unlike);
        }
        return best;
    }

    void Slide(Knot knot, Knot to)
    {
        foreach (var triangle in knot.Triangles)
        {
            var i = CornerAt(triangle, knot);
            if (CornerAt(triangle, to) < 0)
            {
                corners[triangle * 3 + i] = Likest(corners[triangle * 3 + i], to);
                to.Triangles.Add(triangle);
                continue;
            }
            At(triangle, i + 1).Triangles.Remove(triangle);
            At(triangle, i + 2).Triangles.Remove(triangle);
            corners[triangle * 3] = -1;
        }
        knot.Triangles.Clear();
        to.Planes.AddRange(knot.Planes);
    }
}
