using System;

namespace Quillmar.Content;

public sealed partial class ModelBuilder
{
    /// <summary>
    /// A bent surface given by its points: sails, awnings, staves, hills. Seen from outside,
    /// columns run to the right and rows upwards.
    /// </summary>
    public ModelBuilder Sheet(int columns, int rows, Func<float, float, Vector3> at, float crease = 50, float softness = 1)
    {
        for (var row = 0; row < rows; row++)
            for (var column = 0; column < columns; column++)
            {
                var (left, right) = (column / (float)columns, (column + 1) / (float)columns);
                var (low, high) = (row / (float)rows, (row + 1) / (float)rows);
                Quad(at(left, low), at(left, high), at(right, high), at(right, low));
            }
        return Close(crease, softness);
    }

    /// <summary>
    /// Draws a cross-section (to the right, up; from left to right over the top) along a level line: rails, dams, gutters.
    /// The ends stay open, so that pieces laid end to end join without a seam.
    /// </summary>
    public ModelBuilder Sweep(ReadOnlySpan<Vector2> section, params ReadOnlySpan<Vector3> line)
    {
        for (var i = 1; i < line.Length; i++)
        {
            var (from, to) = (Side(line, i - 1), Side(line, i));
            for (var edge = 1; edge < section.Length; edge++)
                Quad(At(line[i - 1], from, section[edge - 1]), At(line[i], to, section[edge - 1]),
                    At(line[i], to, section[edge]), At(line[i - 1], from, section[edge]));
        }
        return Close();

        static Vector3 At(Vector3 place, Vector3 side, Vector2 point) => place + side * point.X + new Vector3(0, point.Y, 0);

        // To the right of the line's direction. At an end, a curve goes on as it began.
        static Vector3 Side(ReadOnlySpan<Vector3> line, int i)
        {
            var last = line.Length - 1;
            var along = Vector3.Normalize(line[Math.Min(i + 1, last)] - line[Math.Max(i - 1, 0)]);
            if (last > 1 && (i == 0 || i == last))
            {
                var next = Vector3.Normalize(i == 0 ? line[2] - line[0] : line[last] - line[last - 2]);
                along = 2 * Vector3.Dot(next, along) * along - next;
            }
            return new(along.Z, 0, -along.X);
        }
    }

    /// <summary>One flat square of a chessboard.</summary>
    public ModelBuilder Tile(float x, float z, float y)
    {
        Quad(new(x - 0.5f, y, z - 0.5f), new(x - 0.5f, y, z + 0.5f), new(x + 0.5f, y, z + 0.5f), new(x + 0.5f, y, z - 0.5f));
        return Close(0, 0);
    }

    /// <summary>A flat outline (x, z; counter-clockwise from above) given a height: terraces, slabs, floors.</summary>
    public ModelBuilder Slab(ReadOnlySpan<Vector2> outline, float foot, float height, float bevel = 0.05f)
    {
        var outer = frame;
        // Plates stand upright; laying one down turns its y into -z, and the outline the other way round.
        frame = Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateTranslation(0, foot + height / 2, 0) * outer;
        Span<Vector2> flat = stackalloc Vector2[outline.Length];
        for (var i = 0; i < flat.Length; i++)
            flat[i] = outline[^(i + 1)] * new Vector2(1, -1);
        Plate(flat, height, bevel);
        frame = outer;
        return this;
    }
}
