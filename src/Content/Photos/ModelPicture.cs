using System;
using SkiaSharp;

namespace Quillmar.Content;

/// <summary>
/// An icon made from a model, for buildings and machines that are too rich to be drawn by hand. It needs no graphics card:
/// a few milliseconds a picture. Light, direction and ink line match the world and the drawn icons.
/// </summary>
public static class ModelPicture
{
    static readonly Matrix4x4 view = Matrix4x4.CreateLookAtLeftHanded(GameView.Eye, Vector3.Zero, Vector3.UnitY);

    public static SKBitmap Paint(Structure structure, int pixels, float time = 0) =>
        Paint(new ModelBuilder().Add(structure, time).Build(0), pixels);

    /// <summary>What is shown larger than 250 units wants the finer ink line of large icons.</summary>
    public static SKBitmap Paint(Mesh mesh, int pixels, float line = Icon.Line)
    {
        // Twice as large as asked for, so that edges come out smooth.
        var size = pixels * 2;
        var places = Array.ConvertAll(mesh.Vertices, vertex => Vector3.Transform(vertex.Position, view));
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var place in places)
            (low, high) = (Vector3.Min(low, place), Vector3.Max(high, place));
        var (scale, middle) = (size * 0.86f / MathF.Max(high.X - low.X, high.Y - low.Y), (low + high) / 2);
        var corners = Array.ConvertAll(mesh.Indices,
            index => (places[index] - middle) * new Vector3(scale, -scale, 1) + new Vector3(size / 2f, size / 2f, 0));

        var (lit, colors) = (Array.ConvertAll(mesh.Vertices, Lit), new SKColor[size * size]);
        var (winners, _) = Raster.Cover(corners, size, size);
        for (var pixel = 0; pixel < winners.Length; pixel++)
        {
            var first = winners[pixel] * 3;
            if (first < 0)
                continue;
            var (u, v) = Raster.Share(corners[first], corners[first + 1], corners[first + 2], pixel % size, pixel / size);
            var color = lit[mesh.Indices[first]] * u + lit[mesh.Indices[first + 1]] * v + lit[mesh.Indices[first + 2]] * (1 - u - v);
            color = Vector3.Clamp(color, Vector3.Zero, Vector3.One) * 255;
            colors[pixel] = new((byte)color.X, (byte)color.Y, (byte)color.Z);
        }
        using var drawing = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Unpremul)) { Pixels = colors };
        return Ink(drawing, pixels, line / Icon.Line);
    }

    /// <summary>The world's noon without its shadows.</summary>
    static Vector3 Lit(Vertex vertex)
    {
        var color = vertex.Paint
            * (0.78f + 0.12f * vertex.Normal.Y + 0.30f * MathF.Max(0, Vector3.Dot(vertex.Normal, Land.GreenValley.Daylight.Sun)));
        return Vector3.Lerp(color, color * color * (new Vector3(3) - 2 * color), 0.3f);
    }

    /// <summary>The same line as around drawn icons, thicker below: the blurred outline, cut where it has almost faded.</summary>
    static SKBitmap Ink(SKBitmap drawing, int pixels, float line)
    {
        using var small = drawing.Resize(new SKImageInfo(pixels, pixels, SKColorType.Rgba8888, SKAlphaType.Premul),
            new SKSamplingOptions(SKFilterMode.Linear));
        using var image = SKImage.FromBitmap(small);
        var tone = Tint.ToVector(Skin.Ink);
        using var blur = SKImageFilter.CreateBlur(pixels * 0.021f * line, pixels * 0.021f * line);
        using var cut = SKColorFilter.CreateColorMatrix([0, 0, 0, 0, tone.X, 0, 0, 0, 0, tone.Y, 0, 0, 0, 0, tone.Z, 0, 0, 0, 20, -1.1f]);
        using var ink = new SKPaint { ImageFilter = SKImageFilter.CreateColorFilter(cut, blur) };
        var icon = new SKBitmap(small.Info);
        using var canvas = new SKCanvas(icon);
        canvas.DrawImage(image, 0, 0, new SKSamplingOptions(), ink);
        canvas.DrawImage(image, 0, pixels * 0.015f * line, new SKSamplingOptions(), ink);
        canvas.DrawImage(image, 0, 0, new SKSamplingOptions());
        return icon;
    }
}
