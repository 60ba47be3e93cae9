/*
 * Paints flat shapes into four one-byte bitmaps that cover a square of the world, and hands them
 * to the ground's material as one picture. The painting methods take world units, build a Skia
 * path with Line or Area and end in Draw, which also drops the picture cached in shapes. Shapes
 * combines the layers when asked, and Lay puts a mesh with that picture below a scene object.
 * IsVerge and IsGrass read the layers directly, so they see new paint at once. Painting, copying
 * and reading need the layers and must come before Dispose.
 */
using System;
using System.Numerics;
using System.Runtime.InteropServices;
using SkiaSharp;

namespace Quillmar.Content;

/// <summary>
/// The painted ground of a world, in world units. Shapes are stored softly, eight pixels a unit;
/// the shader cuts them sharp, so roads and shores stay crisp and round at any zoom.
/// </summary>
public sealed class GroundMap : IDisposable, IShared
{
    const int PixelsPerUnit = 8, Rim = 40;

    /// <summary>Paths, yards, water, shade: the channels of the finished picture.</summary>
    readonly SKBitmap[] layers = new SKBitmap[4];
    readonly SKCanvas[] canvases = new SKCanvas[4];
    /// <summary>
    /// Null until Shapes is read, and again after a Draw. A picture handed out earlier keeps its
    /// old content.
    /// </summary>
    SKBitmap? shapes;

    public GroundMap(Land land, float left, float near, float size)
    {
        (Land, Left, Near, Size) = (land, left, near, size);
        var pixels = (int)(size * PixelsPerUnit);
        for (var i = 0; i < layers.Length; i++)
        {
            layers[i] = new(new SKImageInfo(pixels, pixels, SKColorType.Alpha8));
            canvases[i] = new(layers[i]);
            canvases[i].Clear();
            // Skia applies the later call to a point first: it is moved by the corner, then
            // scaled. With left at -54, x = -50 lands on pixel 32, which is what PixelAt reckons
            // too.
            canvases[i].Scale(PixelsPerUnit);
            canvases[i].Translate(-left, -near);
        }
    }

    /// <summary>To paint on, while the first one stays as it is.</summary>
    public GroundMap Copy()
    {
        // The same size gives layers with the same number of bytes, so whole spans can be copied.
        // The copy starts without a cached picture.
        var copy = new GroundMap(Land, Left, Near, Size);
        for (var i = 0; i < layers.Length; i++)
            layers[i].GetPixelSpan().CopyTo(copy.layers[i].GetPixelSpan());
        return copy;
    }

    public Land Land { get; }
    public float Left { get; }
    public float Near { get; }
    public float Size { get; }

    public GroundMap Path(float width, params ReadOnlySpan<Vector2> points) => Draw(0, Line(points), width);

    /// <summary>
    /// Goes to the path layer, so a paved square and the paths that meet it become one shape.
    /// </summary>
    public GroundMap Square(float x, float z, float width, float depth) => Draw(0, Area(x, z, width, depth, 2.5f));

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
            Draw(3, Line(track), 0.46f, 0.07f, 0.2f);
        }
        return this;
    }

    /// <summary>A road is darker than the paths that join it.</summary>
    public GroundMap Road(float width, Vector2 from, Vector2 to) =>
        Path(width, from, to).Draw(3, Line([from, to]), width - 0.5f, 0.06f, Land.IsPaved ? 0.42f : 0.12f);

    /// <summary>
    /// A stroke of 0 fills the path; above 0 it is the line's width in units. Soft is the blur in
    /// units, and strength runs from 0 to 1: 0.75 becomes an alpha of 191. Paint laid over paint
    /// builds up towards 255, so overlapping shades grow stronger.
    /// </summary>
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
        canvases[layer].DrawPath(path, paint);
        shapes = null;
        return this;
    }

    /// <summary>A smooth line through the points.</summary>
    static SKPath Line(ReadOnlySpan<Vector2> points, bool closed = false)
    {
        // A piece is a cubic curve whose control points follow the neighbours on both sides, so
        // the line passes through the points without corners. At least one point is needed.
        var path = new SKPathBuilder();
        var count = points.Length;
        path.MoveTo(points[0].X, points[0].Y);
        for (var i = 0; i < (closed ? count : count - 1); i++)
        {
            var (a, b) = (points[i], points[(i + 1) % count]);
            // An open line has no neighbour beyond its ends; the end point takes its place.
            var before = closed || i > 0 ? points[(i + count - 1) % count] : a;
            var after = closed || i + 2 < count ? points[(i + 2) % count] : b;
            // A sixth of the way between the neighbours sets the direction. For before (0, 0), a
            // (3, 0), b (6, 0) and after (9, 6), the control points are (4, 0) and (5, -1).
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

    /// <summary>
    /// Index of a byte in a layer: whole rows first, then the column. The casts come before the
    /// multiplication, or a fraction of a row would shift the column. The place must lie on the
    /// map, since a column past the edge lands in another row.
    /// </summary>
    int PixelAt(float x, float z) => (int)((z - Near) * PixelsPerUnit) * layers[0].RowBytes + (int)((x - Left) * PixelsPerUnit);

    /// <summary>Just beside a path.</summary>
    public bool IsVerge(float x, float z) => layers[0].GetPixelSpan()[PixelAt(x, z)] is > 8 and < 130
        && layers[1].GetPixelSpan()[PixelAt(x, z)] < 8 && layers[2].GetPixelSpan()[PixelAt(x, z)] < 8;

    /// <summary>
    /// The layers hold 0 to 255, so up to about a third of path or yard and under a quarter of
    /// water or shade still pass as grass.
    /// </summary>
    public bool IsGrass(float x, float z)
    {
        var at = PixelAt(x, z);
        return layers[0].GetPixelSpan()[at] < 90 && layers[1].GetPixelSpan()[at] < 90
            && layers[2].GetPixelSpan()[at] < 60 && layers[3].GetPixelSpan()[at] < 60;
    }

    /// <summary>The four layers as the channels of one picture.</summary>
    public SKBitmap Shapes => shapes ??= Combine();

    SKBitmap Combine()
    {
        // Unpremultiplied, because alpha holds shade here and must not scale the other three
        // channels.
        var picture = new SKBitmap(new SKImageInfo(layers[0].Width, layers[0].Height, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        Combine(layers[0].GetPixelSpan(), layers[1].GetPixelSpan(), layers[2].GetPixelSpan(), layers[3].GetPixelSpan(),
            MemoryMarshal.Cast<byte, uint>(picture.GetPixelSpan()));
        return picture;
    }

    /// <summary>Many pixels at a time: there are millions.</summary>
    static void Combine(
        ReadOnlySpan<byte> path, ReadOnlySpan<byte> yard, ReadOnlySpan<byte> water, ReadOnlySpan<byte> shade, Span<uint> pixels)
    {
        var x = 0;
        // Whole vectors first, the rest below one by one. With vectors of 32 bytes, 100 pixels
        // take three rounds and leave 4.
        for (; x <= pixels.Length - Vector<byte>.Count; x += Vector<byte>.Count)
        {
            Vector<byte> red = new(path[x..]), green = new(yard[x..]), blue = new(water[x..]), alpha = new(shade[x..]);
            Store(Pair(Vector.WidenLower(red), Vector.WidenLower(green)), Pair(Vector.WidenLower(blue), Vector.WidenLower(alpha)),
                pixels[x..]);
            Store(Pair(Vector.WidenUpper(red), Vector.WidenUpper(green)), Pair(Vector.WidenUpper(blue), Vector.WidenUpper(alpha)),
                pixels[(x + Vector<ushort>.Count)..]);
        }
        // Bytes 0x12, 0x34, 0x56 and 0x78 become 0x78563412, which lies in memory as red, green,
        // blue, alpha on a little-endian machine.
        for (; x < pixels.Length; x++)
            pixels[x] = path[x] | (uint)yard[x] << 8 | (uint)water[x] << 16 | (uint)shade[x] << 24;

        static Vector<ushort> Pair(Vector<ushort> first, Vector<ushort> second) => first | second << 8;

        static void Store(Vector<ushort> first, Vector<ushort> second, Span<uint> pixels)
        {
            (Vector.WidenLower(first) | Vector.WidenLower(second) << 16).CopyTo(pixels);
            (Vector.WidenUpper(first) | Vector.WidenUpper(second) << 16).CopyTo(pixels[Vector<uint>.Count..]);
        }
    }

    /// <summary>The ground as it is drawn, with this picture of its shapes.</summary>
    public Material Surface(Texture map) => new Material("Ground").Set("area", new Vector4(Left, Near, Size, Size))
        .Set("map", map).Set("detail", detail).Set("paving", Land.IsPaved ? 1 : 0)
        .Set("grass", Tint.ToVector(Land.Grass)).Set("meadow", Tint.ToVector(Land.Meadow))
        .Set("path", Tint.ToVector(Land.Path)).Set("yard", Tint.ToVector(Land.Yard))
        .Set("_WaterColor", Tint.ToVector(Land.Water)).Set("_WaveColor", Tint.ToVector(Land.Foam)).Set("bank", Tint.ToVector(Land.Bank));

    /// <summary>Lays the ground down below an object.</summary>
    public MeshRenderer Lay(SceneObject place)
    {
        var surface = new SceneObject("Ground", null, place).Add<MeshRenderer>();
        var up = Vertex.PackFacing(Vector3.UnitY, 0);
        // Its rim goes on for a while, for the corners of very wide windows.
        var left = Left - Rim;
        var near = Near - Rim;
        var right = Left + Size + Rim;
        var far = Near + Size + Rim;
        surface.Mesh =
            new([new(new(left, 0, near), up, 0), new(new(left, 0, far), up, 0),
                new(new(right, 0, far), up, 0), new(new(right, 0, near), up, 0)], [0, 1, 2, 0, 2, 3]);
        (surface.SharedMaterial, surface.CastsShadow) = (Surface(new(Shapes)), false);
        // The area is given as if the world stood in the middle; GroundPlace adds the position
        // when it starts.
        surface.Object.Add<GroundPlace>().Area = new(Left, Near, Size, Size);
        return surface;
    }

    /// <summary>The finished picture stays.</summary>
    public void Dispose()
    {
        for (var i = 0; i < layers.Length; i++)
        {
            canvases[i].Dispose();
            layers[i].Dispose();
        }
    }

    /// <summary>A seamless tile: red holds blades of grass, green grain of earth, blue large soft patches.</summary>
    static readonly Texture detail = new(PaintDetail(), repeats: true);

    static SKBitmap PaintDetail()
    {
        const int Size = 512;
        var bitmap = new SKBitmap(new SKImageInfo(Size, Size, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(new SKColor(0, 0, 0));
        using var soft = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, 5);
        // Plus adds colours up to 255 instead of covering: a blade in red leaves the green and
        // blue below it as they are.
        using var paint = new SKPaint { IsAntialias = true, BlendMode = SKBlendMode.Plus, StrokeCap = SKStrokeCap.Round, StrokeWidth = 4 };
        for (var i = 0; i < 300; i++)
            for (var tile = 0; tile < 9; tile++)
            {
                // The mark is drawn nine times, shifted by whole tiles, so what sticks out at one
                // edge comes in at the opposite one. Tile 5 moves it by one tile in x and none in
                // y. This needs Chance.At to give the same number for the same arguments.
                canvas.Save();
                canvas.Translate(Chance.At(i, 1) * Size + (tile % 3 - 1) * Size, Chance.At(i, 2) * Size + (tile / 3 - 1) * Size);
                var strength = Chance.At(i, 3);
                if (i < 16)
                {
                    // The paint is shared, so the blur is taken off again below, or grains and
                    // blades would blur too.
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
