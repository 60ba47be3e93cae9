/*
 * Turns boxes, posts, lumps, cones and blades into triangles for the model under construction.
 * Each shape works out its corners in local space and hands them to Triangle or Quad, which only
 * collect them; Close then shades, paints and places the batch and empties the list, so a shape
 * must end with it or its corners would join the next one. Beam, Tube and Limb instead build along
 * the y axis in a borrowed frame, and put the shared frame back afterwards.
 */
using System;
using System.Collections.Concurrent;
using System.Collections.Generic;

namespace Quillmar.Content;

public sealed partial class ModelBuilder
{
    /// <summary>A box with soft edges. Taper scales its top, for things that should stand sturdily.</summary>
    public ModelBuilder Box(Vector3 center, Vector3 size, float bevel = 0.04f, float taper = 1)
    {
        var half = size / 2;
        // The bevel stays just under the smallest half size, or the inner corners would cross
        // over. A board 0.1 thick with a bevel of 0.06 gets 0.049, which leaves 0.001 of flat
        // face.
        bevel = MathF.Min(bevel, 0.98f * MathF.Min(half.X, MathF.Min(half.Y, half.Z)));
        var inner = half - new Vector3(bevel);
        for (var axis = 0; axis < 3; axis++)
        {
            var (u, v) = ((axis + 1) % 3, (axis + 2) % 3);
            for (var side = -1; side <= 1; side += 2)
            {
                // The face, then one bevel strip along each edge it shares with the next axis.
                Convex(At(axis, side, u, -1, v, -1), At(axis, side, u, 1, v, -1), At(axis, side, u, 1, v, 1), At(axis, side, u, -1, v, 1));
                // Only the edges towards u are bevelled here. Six faces with two strips each make
                // twelve, one for each edge of the box; doing v as well would lay them double.
                for (var edge = -1; edge <= 1; edge += 2)
                    Convex(At(axis, side, u, edge, v, -1), At(axis, side, u, edge, v, 1),
                        At(u, edge, v, 1, axis, side), At(u, edge, v, -1, axis, side));
            }
        }
        for (var corner = 0; corner < 8; corner++)
        {
            // The three bits of the number choose the sides: 5 is binary 101 and gives x = 1, y =
            // -1, z = 1.
            var (x, y, z) = ((corner & 1) * 2 - 1, (corner & 2) - 1, (corner & 4) / 2 - 1);
            // The same corner as its three faces see it; the gap between these points is the small
            // triangle that closes the bevels.
            Convex(At(0, x, 1, y, 2, z), At(1, y, 2, z, 0, x), At(2, z, 0, x, 1, y));
        }
        return Close();

        // The corner of the face that looks along the first axis.
        Vector3 At(int a, int sideA, int b, int sideB, int c, int sideC)
        {
            var place = Vector3.Zero;
            place[a] = half[a] * sideA;
            place[b] = inner[b] * sideB;
            place[c] = inner[c] * sideC;
            // The scale runs from 1 at the bottom to taper at the top: a taper of 0.5 gives 0.75
            // at half height. It acts before the center is added, so the box narrows about its own
            // axis.
            var scale = 1 + (taper - 1) * (place.Y / size.Y + 0.5f);
            return center + place * new Vector3(scale, 1, scale);
        }

        void Convex(params ReadOnlySpan<Vector3> face)
        {
            // The box surrounds its center, so a face whose normal points away from there is wound
            // rightly. Any other is reversed below, which lets callers give corners in either
            // direction.
            var outwards = Vector3.Dot(Vector3.Cross(face[1] - face[0], face[2] - face[0]), face[0] + face[2] - 2 * center) > 0;
            for (var i = 2; i < face.Length; i++)
                if (outwards)
                    Triangle(face[0], face[i - 1], face[i]);
                else
                    Triangle(face[0], face[i], face[i - 1]);
        }
    }

    /// <summary>A beam or board between two points.</summary>
    public ModelBuilder Beam(Vector3 from, Vector3 to, float width, float thickness, float bevel = 0.025f)
    {
        var outer = frame;
        // Vectors multiply from the left, so the shape is first laid along the line and then put
        // into the outer frame. Swapping the factors would misplace it in a turned frame.
        frame = Along(from, to) * outer;
        Box(new(0, Vector3.Distance(from, to) / 2, 0), new(width, Vector3.Distance(from, to), thickness), bevel);
        frame = outer;
        return this;
    }

    /// <summary>A round post, log or pipe between two points.</summary>
    public ModelBuilder Tube(Vector3 from, Vector3 to, float radius, float endRadius = -1, int sides = 10, float bevel = 0.03f)
    {
        // A negative end radius means the same as at the start; 0 is kept and lets the tube run to
        // a point.
        if (endRadius < 0)
            endRadius = radius;
        var length = Vector3.Distance(from, to);
        var outer = frame;
        frame = Along(from, to) * outer;
        // The profile starts and ends on the axis, which closes both ends. A bevel wider than the
        // radius stops at 0 instead of crossing to the other side.
        Lathe([new(0, 0), new(MathF.Max(0, radius - bevel), 0), new(radius, bevel),
            new(endRadius, length - bevel), new(MathF.Max(0, endRadius - bevel), length), new(0, length)], sides);
        frame = outer;
        return this;
    }

    /// <summary>An arm, leg or sausage: a tube with round ends that reach beyond both points.</summary>
    public ModelBuilder Limb(Vector3 from, Vector3 to, float radius, float endRadius, int sides = 8)
    {
        var length = Vector3.Distance(from, to);
        var outer = frame;
        frame = Along(from, to) * outer;
        // The middle points of the caps lie on the round, as 0.75² + 0.66² is about 1. A crease of
        // 180 lets all faces at a corner blend.
        Lathe([new(0, -radius), new(radius * 0.75f, -radius * 0.66f), new(radius, 0),
            new(endRadius, length), new(endRadius * 0.75f, length + endRadius * 0.66f), new(0, length + endRadius)], sides, 180);
        frame = outer;
        return this;
    }

    /// <summary>Turns a profile (distance from the axis, height) about the y axis, from bottom to top.</summary>
    public ModelBuilder Lathe(ReadOnlySpan<Vector2> profile, int sides = 12, float crease = 50)
    {
        // A profile that rises turns its faces outwards; one that falls would turn them in. Where
        // it touches the axis, one triangle of the quad has no area and Close drops it.
        for (var side = 0; side < sides; side++)
            for (var i = 1; i < profile.Length; i++)
                Quad(Ring(profile[i - 1], side), Ring(profile[i], side), Ring(profile[i], side + 1), Ring(profile[i - 1], side + 1));
        // Upright walls differ by 360 / sides degrees: at the default crease, 12 sides (30
        // degrees) look round and 6 (60 degrees) keep their edges.
        return Close(crease);

        Vector3 Ring(Vector2 point, int side)
        {
            // The remainder brings the last ring back to exactly the angle of the first, so no
            // seam opens.
            var (sin, cos) = MathF.SinCos(MathF.Tau * (side % sides) / sides);
            return new(point.X * cos, point.Y, point.X * sin);
        }
    }

    /// <summary>A lumpy ball: leaves, bushes, stones, clouds, heads.</summary>
    public ModelBuilder Blob(Vector3 center, Vector3 radius, float lumps = 0, int detail = 2, int seed = 0, float softness = 0.55f)
    {
        foreach (var (a, b, c) in Sphere(detail))
            Triangle(Place(a), Place(b), Place(c));
        return Close(180, softness);

        // The place depends on the direction alone, so triangles that share a corner still meet
        // after the lumps are applied.
        Vector3 Place(Vector3 direction) => center + direction * radius * Lump(direction, lumps, seed);
    }

    public ModelBuilder Blob(Vector3 center, float radius, float lumps = 0, int detail = 2, int seed = 0, float softness = 0.55f) =>
        Blob(center, new Vector3(radius), lumps, detail, seed, softness);

    /// <summary>Round lumps grown together; what lies inside another lump is left out.</summary>
    public ModelBuilder Blobs(float lumps, float softness, int seed, params ReadOnlySpan<(Vector3 Center, float Radius, int Detail)> blobs)
    {
        for (var i = 0; i < blobs.Length; i++)
        {
            var (center, radius, detail) = blobs[i];
            foreach (var (a, b, c) in Sphere(detail))
            {
                var (first, second, third) = (Place(a), Place(b), Place(c));
                var hidden = false;
                // One other lump must cover all three corners; a triangle covered only by two
                // lumps together stays.
                for (var other = 0; other < blobs.Length && !hidden; other++)
                    hidden = other != i && Covers(blobs[other], first) && Covers(blobs[other], second) && Covers(blobs[other], third);
                if (!hidden)
                    Triangle(first, second, third);
            }

            Vector3 Place(Vector3 direction) => center + direction * radius * Lump(direction, lumps, seed + i);
        }
        // Closing once after all lumps spreads the colour gradient over the whole group, not over
        // each ball.
        return Close(180, softness);

        // Lumps can pull a surface in to 1 - lumps of its radius, so the test stays 0.06 further
        // inside. With lumps of 0.1, corners count as covered within 0.84 of the radius.
        bool Covers((Vector3 Center, float Radius, int Detail) blob, Vector3 place) =>
            Vector3.Distance(blob.Center, place) < blob.Radius * (0.94f - lumps);
    }

    /// <summary>
    /// Three sines divided by three keep the factor between 1 - lumps and 1 + lumps. The same seed
    /// gives the same shape again.
    /// </summary>
    static float Lump(Vector3 direction, float lumps, int seed) =>
        1 + lumps / 3 * (MathF.Sin(direction.X * 3.1f + seed * 1.7f)
            + MathF.Sin(direction.Y * 4.3f + seed * 2.9f) + MathF.Sin(direction.Z * 3.7f + seed));

    /// <summary>A cone whose hem is cut into drooping points: branches of a fir, a tent, a skirt.</summary>
    public ModelBuilder Skirt(float radius, float height, int points)
    {
        for (var i = 0; i < points; i++)
        {
            var tip = Hem(i, radius, 0);
            // The notches lie half a point to either side, further in and higher than the tip, and
            // neighbouring points share them.
            var left = Hem(i - 0.5f, radius * 0.76f, height * 0.16f);
            var right = Hem(i + 0.5f, radius * 0.76f, height * 0.16f);
            var peak = new Vector3(0, height, 0);
            Triangle(left, peak, tip);
            Triangle(tip, peak, right);
            // The underside rises to a point inside the cone; its corners run the other way so
            // that it faces down.
            var inside = new Vector3(0, height * 0.3f, 0);
            Triangle(tip, inside, left);
            Triangle(right, inside, tip);
        }
        return Close(35, 0.5f);

        Vector3 Hem(float point, float distance, float y)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * point / points);
            return new(cos * distance, y, sin * distance);
        }
    }

    /// <summary>A blade of grass, visible from both sides.</summary>
    public ModelBuilder Blade(Vector3 foot, Vector3 tip, float width)
    {
        var side = new Vector3(tip.Z - foot.Z, 0, foot.X - tip.X);
        // An upright blade has no lean to stand across, and normalizing nothing would give no
        // direction, so it takes the x axis. The width is added on both sides: the foot is twice
        // as wide.
        side = side.LengthSquared() < 1e-6f ? new(width, 0, 0) : Vector3.Normalize(side) * width;
        Triangle(foot - side, tip, foot + side);
        Triangle(foot + side, tip, foot - side);
        return Close(0, 0);
    }

    /// <summary>
    /// Maps the y axis onto the line and the origin onto its start, without scaling, so lengths
    /// hold. Both points must differ.
    /// </summary>
    static Matrix4x4 Along(Vector3 from, Vector3 to)
    {
        var up = Vector3.Normalize(to - from);
        // Near the vertical the cross product fades away, so x steps in. Otherwise this axis is
        // level, and so is the width of a beam.
        var right = MathF.Abs(up.Y) > 0.99f ? Vector3.UnitX : Vector3.Normalize(Vector3.Cross(up, Vector3.UnitY));
        var forward = Vector3.Cross(right, up);
        return new(right.X, right.Y, right.Z, 0, up.X, up.Y, up.Z, 0, forward.X, forward.Y, forward.Z, 0, from.X, from.Y, from.Z, 1);
    }

    /// <summary>
    /// Shared by all builders, also across threads, so the arrays must only be read.
    /// </summary>
    static readonly ConcurrentDictionary<int, (Vector3 A, Vector3 B, Vector3 C)[]> spheres = [];

    /// <summary>An icosahedron with each edge cut into so many pieces: 20, 80, 180, 320 triangles.</summary>
    static (Vector3 A, Vector3 B, Vector3 C)[] Sphere(int detail) => spheres.GetOrAdd(detail, static pieces =>
    {
        var sphere = new List<(Vector3, Vector3, Vector3)>();
        var up = 1 / MathF.Sqrt(5);
        for (var i = 0; i < 5; i++)
        {
            var a = Ring(i, up);
            var b = Ring(i + 1, up);
            var c = Ring(i + 0.5f, -up);
            var d = Ring(i + 1.5f, -up);
            Split(Vector3.UnitY, b, a);
            Split(a, b, c);
            Split(b, d, c);
            Split(-Vector3.UnitY, c, d);
        }
        return [.. sphere];

        void Split(Vector3 a, Vector3 b, Vector3 c)
        {
            // Row n holds 2n + 1 triangles, which makes pieces² for each face: with 2 pieces 4,
            // and 80 in all.
            for (var row = 0; row < pieces; row++)
                for (var i = 0; i <= row; i++)
                {
                    sphere.Add((At(row, i), At(row + 1, i), At(row + 1, i + 1)));
                    if (i < row)
                        sphere.Add((At(row, i), At(row + 1, i + 1), At(row, i + 1)));
                }

            // Steps across the flat face, then pushes the point out to length 1.
            Vector3 At(int row, int i) => Vector3.Normalize(a + (b - a) * (row - i) / pieces + (c - a) * i / pieces);
        }

        static Vector3 Ring(float fifth, float y)
        {
            var (sin, cos) = MathF.SinCos(fifth * MathF.Tau / 5);
            return new Vector3(cos, 0, sin) * MathF.Sqrt(1 - y * y) + new Vector3(0, y, 0);
        }
    });
}
