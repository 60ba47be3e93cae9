using System;

namespace Quillmar.Content;

/// <summary>
/// Draws triangles without a graphics card. Corners come in threes; x and y are pixels, y down, z grows away from the viewer.
/// </summary>
static class Raster
{
    /// <summary>The nearest triangle at every pixel, -1 for none, and how far away it is.</summary>
    public static (int[] Winners, float[] Depths) Cover(Vector3[] corners, int width, int height)
    {
        var (winners, depths) = (new int[width * height], new float[width * height]);
        Array.Fill(winners, -1);
        Array.Fill(depths, float.MaxValue);
        for (var i = 0; i < corners.Length; i += 3)
        {
            var (a, b, c) = (corners[i], corners[i + 1], corners[i + 2]);
            var area = (b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y);
            if (area <= 0)
                continue;
            var left = Math.Max(0, (int)MathF.Min(a.X, MathF.Min(b.X, c.X)));
            var right = Math.Min(width - 1, (int)MathF.Max(a.X, MathF.Max(b.X, c.X)));
            var top = Math.Max(0, (int)MathF.Min(a.Y, MathF.Min(b.Y, c.Y)));
            var bottom = Math.Min(height - 1, (int)MathF.Max(a.Y, MathF.Max(b.Y, c.Y)));
            for (var y = top; y <= bottom; y++)
                for (var x = left; x <= right; x++)
                {
                    var (u, v) = Share(a, b, c, area, x, y);
                    var depth = u * a.Z + v * b.Z + (1 - u - v) * c.Z;
                    if (u >= 0 && v >= 0 && u + v <= 1 && depth < depths[y * width + x])
                        (depths[y * width + x], winners[y * width + x]) = (depth, i / 3);
                }
        }
        return (winners, depths);
    }

    /// <summary>How much the first and the second corner have to say in the middle of a pixel.</summary>
    public static (float First, float Second) Share(Vector3 a, Vector3 b, Vector3 c, int x, int y) =>
        Share(a, b, c, (b.X - a.X) * (c.Y - a.Y) - (c.X - a.X) * (b.Y - a.Y), x, y);

    static (float, float) Share(Vector3 a, Vector3 b, Vector3 c, float area, int x, int y) =>
        (((c.X - b.X) * (y + 0.5f - b.Y) - (c.Y - b.Y) * (x + 0.5f - b.X)) / area,
            ((a.X - c.X) * (y + 0.5f - c.Y) - (a.Y - c.Y) * (x + 0.5f - c.X)) / area);
}
