using System;
using System.Collections.Generic;
using System.Linq;
using System.Runtime.InteropServices;

namespace Quillmar.Engine;

/// <summary>
/// Finds fewer triangles between the corners of a model that show nearly the same: corners slide into a neighbour for as
/// long as the surface stays where it was, and what lies inside a solid shape is left out.
/// </summary>
public sealed class Simplifier
{
    /// <summary>Of the width of a part, at most so much is given up: an eye must not vanish for being small.</summary>
    const float ShareOfWidth = 0.07f;

    /// <summary>Larger parts lie close over each other, as hair and hats do. If they shrank, the lower one would show through.</summary>
    const float WidthOfLayers = 0.8f;

    /// <summary>A surface may shrink, but hardly swell: it would cast a shadow on the true one.</summary>
    const float MostSwelling = 0.004f;

    /// <summary>Colours and facings that lie farther apart are not mistaken for each other.</summary>
    const float OtherColor = 0.12f, OtherFacing = 0.9f;

    /// <summary>All corners that lie at one place of one bone.</summary>
    sealed class Knot(Vector3 place)
    {
        public readonly Vector3 Place = place;
        public readonly List<int> Corners = [], Triangles = [];

        /// <summary>The planes that it must keep to: its own, and those of all that slid into it.</summary>
        public readonly List<Vector4> Borders = [];
        public Part? Part;
    }

    /// <summary>Knots that hang together.</summary>
    sealed class Part
    {
        public readonly List<Knot> Knots = [];
        public Vector3 Low = new(float.MaxValue), High = new(float.MinValue);

        public bool Meets(Part other) => Vector3.LessThanOrEqualAll(Low, other.High) && Vector3.LessThanOrEqualAll(other.Low, High);
    }

    readonly Vertex[] vertices;
    readonly int[] corners;
    readonly Knot[] knotOf;
    readonly List<Knot> knots = [];
    readonly HashSet<int> hidden = [];
    readonly bool keepsPaint;

    /// <summary>For each triangle, the places of the knots that it stands in for.</summary>
    readonly List<Vector3>?[] covered;

    // What the knot under test has to cover, and the triangles that would be left around it.
    readonly List<Vector3> places = [];
    readonly List<(int Triangle, Vector3 Second, Vector3 Third, Vector3 Facing)> fan = [];

    /// <summary>For shadows: only the shape counts.</summary>
    /// <param name="tolerance">How far the surface may move, in units.</param>
    public static ushort[] Shape(Mesh mesh, float tolerance) => new Simplifier(mesh, keepsPaint: false).Simplify(tolerance);

    /// <summary>For the eye: colours and shading stay where they are, too.</summary>
    public static ushort[] Look(Mesh mesh, float tolerance) => new Simplifier(mesh, keepsPaint: true).Simplify(tolerance);

    Simplifier(Mesh mesh, bool keepsPaint)
    {
        vertices = mesh.Vertices;
        corners = new int[mesh.Indices.Length];
        knotOf = new Knot[mesh.Vertices.Length];
        this.keepsPaint = keepsPaint;
        covered = new List<Vector3>?[mesh.Triangles];
        var known = new Dictionary<(Vector3, uint), Knot>();
        for (var i = 0; i < vertices.Length; i++)
        {
            ref var knot = ref CollectionsMarshal.GetValueRefOrAddDefault(known,
                (Vector3.Round(vertices[i].Position * 2000) + Vector3.One, vertices[i].Facing >> 24), out _);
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
        var parts = FindParts();
        for (var triangle = 0; triangle < corners.Length / 3; triangle++)
            if (!IsGone(triangle))
                Hold(triangle);
        // What changes least goes first.
        foreach (var share in (ReadOnlySpan<float>)[0.35f, 0.7f, 1])
            foreach (var part in parts)
            {
                var width = Vector3.Distance(part.Low, part.High);
                var most = !keepsPaint ? tolerance : width < WidthOfLayers ? MathF.Min(tolerance, width * ShareOfWidth) : 0;
                foreach (var knot in part.Knots)
                    if (BestNeighbour(knot, most * share) is { } neighbour)
                        Slide(knot, neighbour);
            }
        // A surface without borders is closed.
        foreach (var solid in parts.Where(part => part.Knots.TrueForAll(knot => knot.Borders.Count == 0)))
            Hollow(solid, parts);
        var left = new List<ushort>();
        for (var i = 0; i < corners.Length; i++)
            if (!IsGone(i / 3) && !hidden.Contains(i / 3))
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

    List<Part> FindParts()
    {
        var parts = new List<Part>();
        foreach (var first in knots.Where(knot => knot.Part == null))
        {
            var part = new Part();
            parts.Add(part);
            Join(first, part);
            for (var i = 0; i < part.Knots.Count; i++)
                foreach (var triangle in part.Knots[i].Triangles)
                    for (var corner = 0; corner < 3; corner++)
                        Join(At(triangle, corner), part);
        }
        return parts;

        static void Join(Knot knot, Part part)
        {
            if (knot.Part != null)
                return;
            knot.Part = part;
            part.Low = Vector3.Min(part.Low, knot.Place);
            part.High = Vector3.Max(part.High, knot.Place);
            part.Knots.Add(knot);
        }
    }

    /// <summary>Leaves out what lies behind all faces of a closed part, and moves with it.</summary>
    void Hollow(Part solid, List<Part> parts)
    {
        Vector4[] faces = [.. solid.Knots.SelectMany(knot => knot.Triangles).Distinct()
            .Select(triangle => Plane(Facing(triangle), At(triangle, 0).Place))];
        foreach (var part in parts.Where(part => faces.Length > 0 && part != solid && part.Meets(solid) && BoneOf(part) == BoneOf(solid)))
        {
            var inside = part.Knots.Where(knot => knot.Triangles.Count > 0
                && Array.TrueForAll(faces, face => Vector4.Dot(face, new(knot.Place, 1)) < -MostSwelling)).ToHashSet();
            hidden.UnionWith(inside.SelectMany(knot => knot.Triangles).Where(triangle =>
                inside.Contains(At(triangle, 0)) && inside.Contains(At(triangle, 1)) && inside.Contains(At(triangle, 2))));
        }

        uint BoneOf(Part part) => vertices[part.Knots[0].Corners[0]].Facing >> 24;
    }

    /// <summary>Its knots keep to the edges where the surface ends, folds back or changes colour.</summary>
    void Hold(int triangle)
    {
        var facing = Facing(triangle);
        for (var i = 0; i < 3; i++)
        {
            var (from, to) = (At(triangle, i), At(triangle, i + 1));
            if (GoesOn(from, to, corners[triangle * 3 + i]))
                continue;
            var edge = Plane(Unit(Vector3.Cross(to.Place - from.Place, facing)), from.Place);
            from.Borders.Add(edge);
            to.Borders.Add(edge);
        }

        bool GoesOn(Knot from, Knot to, int corner)
        {
            foreach (var other in from.Triangles)
                if (other != triangle && CornerAt(other, to) >= 0 && Vector3.Dot(Facing(other), facing) > -0.5f
                    && (!keepsPaint || Vector3.Distance(vertices[corner].Paint,
                        vertices[corners[other * 3 + CornerAt(other, from)]].Paint) < OtherColor))
                    return true;
            return false;
        }
    }

    Knot? BestNeighbour(Knot knot, float least)
    {
        places.Clear();
        places.Add(knot.Place);
        foreach (var triangle in knot.Triangles)
            if (covered[triangle] is { } more)
                places.AddRange(more);
        Knot? best = null;
        foreach (var triangle in knot.Triangles)
        {
            var (neighbour, error) = (At(triangle, CornerAt(triangle, knot) + 1), 0f);
            foreach (var border in knot.Borders)
                error = MathF.Max(error, MathF.Abs(Vector4.Dot(border, new(neighbour.Place, 1))));
            if (error >= least || !Spread(knot, neighbour))
                continue;
            for (var i = 0; i < places.Count && error < least; i++)
                error = MathF.Max(error, Nearest(places[i], neighbour).Distance);
            if (error < least && KeepsPaint(knot, neighbour))
                (best, least) = (neighbour, error);
        }
        return best;
    }

    /// <summary>Lays out the fan that would be left. False if there is none, or a triangle of it would turn over or swell.</summary>
    bool Spread(Knot knot, Knot to)
    {
        fan.Clear();
        foreach (var triangle in knot.Triangles)
        {
            var i = CornerAt(triangle, knot);
            var (second, third) = (At(triangle, i + 1), At(triangle, i + 2));
            if (second == to || third == to)
                continue;
            var facing = Facing(to.Place, second.Place, third.Place);
            var before = Facing(triangle);
            if (Vector3.Dot(before, facing) < 0.3f || Vector3.Dot(before, to.Place - knot.Place) > MostSwelling)
                return false;
            fan.Add((triangle, second.Place, third.Place, facing));
        }
        return fan.Count > 0;
    }

    (int Triangle, float Distance) Nearest(Vector3 place, Knot hub)
    {
        var best = (Triangle: -1, Distance: float.MaxValue);
        foreach (var (triangle, second, third, facing) in fan)
        {
            var above = Vector3.Dot(place - second, facing);
            var beside = MathF.Max(Beyond(hub.Place, second), MathF.Max(Beyond(second, third), Beyond(third, hub.Place)));
            if (above * above + beside is var distance && distance < best.Distance)
                best = (triangle, distance);

            // How far the place lies outside an edge, squared.
            float Beyond(Vector3 from, Vector3 to)
            {
                var (edge, way) = (to - from, place - from - facing * Vector3.Dot(place - from, facing));
                return Vector3.Dot(Vector3.Cross(edge, facing), way) <= 0 ? 0
                    : (way - edge * Math.Clamp(Vector3.Dot(way, edge) / edge.LengthSquared(), 0, 1)).LengthSquared();
            }
        }
        return best with { Distance = MathF.Sqrt(best.Distance) };
    }

    bool KeepsPaint(Knot knot, Knot to)
    {
        foreach (var (triangle, _, _, _) in fan)
            if (Likest(corners[triangle * 3 + CornerAt(triangle, knot)], to) < 0)
                return false;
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
            var unlike = MathF.Max(Vector3.Distance(one.Paint, two.Paint) / (2 * OtherColor),
                Vector3.Distance(one.Normal, two.Normal) / OtherFacing);
            if (unlike < least)
                (best, least) = (other, unlike);
        }
        return best;
    }

    void Slide(Knot knot, Knot to)
    {
        Spread(knot, to);
        foreach (var triangle in knot.Triangles)
        {
            covered[triangle]?.Clear();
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
        to.Borders.AddRange(knot.Borders);
        foreach (var place in places)
            (covered[Nearest(place, to).Triangle] ??= []).Add(place);
    }
}
