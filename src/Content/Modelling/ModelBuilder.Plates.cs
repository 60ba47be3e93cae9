/*
 * Turns a flat outline into a solid plate with bevelled edges. Plate shrinks the outline by the
 * bevel for the two faces, has Triangulate cut them into triangles, and joins them to the full
 * outline with a wall and two slanted strips. Shrink keeps number and order of the points, so one
 * index means the same corner in both outlines.
 */
using System;
using System.Collections.Generic;

namespace Quillmar.Content;

public sealed partial class ModelBuilder
{
    /// <summary>A flat outline (x, y; counter-clockwise) given thickness along z, around z = 0.</summary>
    public ModelBuilder Plate(ReadOnlySpan<Vector2> outline, float thickness, float bevel = 0.03f)
    {
        var front = Shrink(outline, bevel);
        foreach (var (a, b, c) in Triangulate(front))
        {
            Triangle(At(front[a], thickness / 2), At(front[b], thickness / 2), At(front[c], thickness / 2));
            // Two corners are swapped, so that the back face looks the other way.
            Triangle(At(front[a], -thickness / 2), At(front[c], -thickness / 2), At(front[b], -thickness / 2));
        }
        // Half the height of the upright wall, so the bevel has to stay below half the thickness.
        // With 0.12 and 0.02 the wall reaches from -0.04 to 0.04.
        var depth = thickness / 2 - bevel;
        for (var i = 0; i < outline.Length; i++)
        {
            var next = (i + 1) % outline.Length;
            Quad(At(outline[i], depth), At(outline[i], -depth), At(outline[next], -depth), At(outline[next], depth));
            Quad(At(front[i], thickness / 2), At(outline[i], depth), At(outline[next], depth), At(front[next], thickness / 2));
            Quad(At(outline[i], -depth), At(front[i], -thickness / 2), At(front[next], -thickness / 2), At(outline[next], -depth));
        }
        return Close();

        static Vector3 At(Vector2 point, float z) => new(point, z);
    }

    static Vector2[] Shrink(ReadOnlySpan<Vector2> outline, float distance)
    {
        var result = new Vector2[outline.Length];
        for (var i = 0; i < outline.Length; i++)
        {
            var before = Inward(outline[(i + outline.Length - 1) % outline.Length], outline[i]);
            var after = Inward(outline[i], outline[(i + 1) % outline.Length]);
            // Moves both adjoining edges inwards by the distance: at a right angle the dot product
            // is 0 and the corner moves by the full distance along both normals. The floor of 0.4
            // keeps very sharp corners from shooting far away.
            result[i] = outline[i] + (before + after) * distance / MathF.Max(0.4f, 1 + Vector2.Dot(before, after));
        }
        return result;

        // The left-hand normal, which points inwards only if the outline runs counter-clockwise.
        // Neighbouring points must differ, or there is no direction to normalize.
        static Vector2 Inward(Vector2 from, Vector2 to) => Vector2.Normalize(new(from.Y - to.Y, to.X - from.X));
    }

    /// <summary>Cuts one ear after the other off the outline.</summary>
    static IEnumerable<(int, int, int)> Triangulate(Vector2[] outline)
    {
        var left = new List<int>();
        for (var i = 0; i < outline.Length; i++)
            left.Add(i);
        // Going on after each cut spreads the ears around: a square gives (0, 1, 2), then (2, 3,
        // 0). The limit ends the search if no ear can be found.
        for (var i = 0; left.Count > 2 && i < 1000; i++)
        {
            var (a, b, c) = (left[i % left.Count], left[(i + 1) % left.Count], left[(i + 2) % left.Count]);
            if (left.Count > 3 && (Turn(outline[a], outline[b], outline[c]) <= 0 || Covers(a, b, c)))
                continue;
            yield return (a, b, c);
            left.Remove(b);
        }

        bool Covers(int a, int b, int c)
        {
            foreach (var i in left)
                if (i != a && i != b && i != c
                    && Turn(outline[a], outline[b], outline[i]) > 0
                    && Turn(outline[b], outline[c], outline[i]) > 0 && Turn(outline[c], outline[a], outline[i]) > 0)
                    return true;
            return false;
        }

        // Twice the signed area of the triangle, positive for a turn to the left.
        static float Turn(Vector2 a, Vector2 b, Vector2 c) => (b.X - a.X) * (c.Y - a.Y) - (b.Y - a.Y) * (c.X - a.X);
    }
}
