using System;
using System.Linq;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Quillmar.Content;

/// <summary>
/// The painted ground of a world, in world units. Shapes are stored softly, eight pixels a unit;
/// the shader cuts them sharp, so roads and shores stay crisp and round at any zoom.
/// </summary>
public sealed class GroundMap
{
    const int PixelsPerUnit = 8;

    readonly SKSurface[] layers;
    SKBitmap? shapes;

    public GroundMap(Land land, float left, float near, float size)
    {
        (Land, Left, Near, Size) = (land, left, near, size);
        var pixels = (int)(size * PixelsPerUnit);
        layers = [.. Enumerable.Range(0, 4).Select(_ => SKSurface.Create(new SKImageInfo(pixels, pixels, SKColorType.Alpha8)))];
        foreach (var layer in layers)
        {
            layer.Canvas.Scale(PixelsPerUnit);
            layer.Canvas.Translate(-left, -near);
        }
    }

    public Land Land { get; }
    public float Left { get; }
    public float Near { get; }
    public float Size { get; }

    public GroundMap Path(float width, params ReadOnlySpan<Vector2> points) => Draw(0, Line(points), width);

    public GroundMap Yard(float x, float z, float width, float depth) => Draw(1, Area(x, z, width, depth, 0.8f));

    public GroundMap Water(params ReadOnlySpan<Vector2> shore) => Draw(2, Line(shore, closed: true), soft: 0.35f);

    /// <summary>The soft darkness under a building or a tree.</summary>
    public GroundMap Shade(float x, float z, float width, float depth, float strength = 0.75f) =>
        Draw(3, Area(x, z, width, depth, MathF.Min(width, depth) * 0.4f), soft: 0.3f, strength: strength);

    /// <summary>Two worn tracks along a road.</summary>
    public GroundMap Tracks(params ReadOnlySpan<Vector2> points)
    {
        foreach (var side in (ReadOnlySpan<float>)[-0.8f, 0.8f])
        {
            var track = new Vector2[points.Length];
            for (var i = 0; i < points.Length; i++)
                track[i] = points[i] + new Vector2(side, 0);
            Draw(3, Line(track), 0.42f, 0.06f, 0.16f);
        }
        return this;
    }

    GroundMap Draw(int layer, SKPath path, float stroke = 0, float soft = 0.22f, float strength = 1)
    {
        using var paint = new SKPaint
        {
            IsAntialias = true,
            Style = stroke > 0 ? SKPaintStyle.Stroke : SKPaintStyle.Fill,
            StrokeWidth = stroke,
            StrokeCap = SKStrokeCap.Round,
            StrokeJoin = SKStrokeJoin.Round,
            Color = SKColors.White.WithAlpha((byte)(255 * strength)),
            MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, soft),
        };
        layers[layer].Canvas.DrawPath(path, paint);
        shapes = null;
        return this;
    }

    /// <summary>A smooth line through the points.</summary>
    static SKPath Line(ReadOnlySpan<Vector2> points, bool closed = false)
    {
        var path = new SKPathBuilder();
        var count = points.Length;
        path.MoveTo(points[0].X, points[0].Y);
        for (var i = 0; i < (closed ? count : count - 1); i++)
        {
            var (a, b) = (points[i], points[(i + 1) % count]);
            var before = closed || i > 0 ? points[(i + count - 1) % count] : a;
            var after = closed || i + 2 < count ? points[(i + 2) % count] : b;
            var (first, second) = (a + (b - before) / 6, b - (after - a) / 6);
            path.CubicTo(first.X, first.Y, second.X, second.Y, b.X, b.Y);
        }
        return path.Detach();
    }

    static SKPath Area(float x, float z, float width, float depth, float round)
    {
        var path = new SKPathBuilder();
        path.AddRoundRect(new SKRoundRect(new SKRect(x - width / 2, z - depth / 2, x + width / 2, z + depth / 2), round));
        return path.Detach();
    }

    public bool IsGrass(float x, float z)
    {
        var color = Shapes.GetPixel((int)((x - Left) * PixelsPerUnit), (int)((z - Near) * PixelsPerUnit));
        return color.Red < 90 && color.Green < 90 && color.Blue < 60 && color.Alpha < 60;
    }

    /// <summary>The four layers as the channels of one picture.</summary>
    public SKBitmap Shapes
    {
        get
        {
            if (shapes != null)
                return shapes;
            var pixels = (int)(Size * PixelsPerUnit);
            var bytes = new byte[pixels * pixels * 4];
            for (var channel = 0; channel < 4; channel++)
            {
                using var layer = layers[channel].PeekPixels();
                var source = layer.GetPixelSpan<byte>();
                for (var y = 0; y < pixels; y++)
                    for (var x = 0; x < pixels; x++)
                        bytes[(y * pixels + x) * 4 + channel] = source[y * layer.RowBytes + x];
            }
            shapes = new SKBitmap(new SKImageInfo(pixels, pixels, SKColorType.Rgba8888, SKAlphaType.Unpremul));
            Marshal.Copy(bytes, 0, shapes.GetPixels(), bytes.Length);
            return shapes;
        }
    }

    /// <summary>A seamless tile: red holds blades of grass, green grain of earth, blue large soft patches.</summary>
    public static SKBitmap Detail { get; } = PaintDetail();

    static SKBitmap PaintDetail()
    {
        const int Size = 512;
        var bitmap = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(new SKColor(0, 0, 0));
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5);
        using var paint = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.Plus, StrokeCap = SKStrokeCap.Round, StrokeWidth = 4 };
        for (var i = 0; i < 300; i++)
            for (var tile = 0; tile < 9; tile++)
            {
                canvas.Save();
                canvas.Translate(Chance.At(i, 1) * Size + (tile % 3 - 1) * Size, Chance.At(i, 2) * Size + (tile / 3 - 1) * Size);
                var strength = Chance.At(i, 3);
                if (i < 16)
                {
                    paint.MaskFilter = soft;
                    paint.Color = new SKColor(0, 0, 255);
                    canvas.DrawCircle(0, 0, 24 + 40 * strength, paint);
                    canvas.DrawCircle(30 + 20 * strength, 24, 18 + 26 * strength, paint);
                    paint.MaskFilter = null;
                }
                else if (i % 3 == 0)
                {
                    paint.Color = new SKColor(0, (byte)(90 + 160 * strength), 0);
                    canvas.DrawOval(0, 0, 3 + 5 * Chance.At(i, 4), 2 + 3 * Chance.At(i, 5), paint);
                }
                else
                {
                    // Two blades, upright for the camera.
                    paint.Color = new SKColor((byte)(110 + 140 * strength), 0, 0);
                    foreach (var lean in (ReadOnlySpan<float>)[-5, 3])
                        canvas.DrawLine(lean * 0.5f, lean * 0.9f, -10 + lean * 0.2f, 5 + lean * 1.5f, paint);
                }
                canvas.Restore();
            }
        return bitmap;
    }
}
