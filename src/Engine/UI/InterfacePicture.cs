/*
 * Draws the quads of Interface into a bitmap with SkiaSharp, in their order from back to front.
 * Each is clipped, then drawn as a unit square that a matrix carries to its corners, filled with a
 * picture, a texture or plain colour. Painted pictures stay in a static dictionary until the
 * statics are reset.
 */
using System;
using System.Collections.Generic;
using SkiaSharp;

namespace Quillmar.Engine;

/// <summary>Paints the interface without a window, for tests and for pictures of it. Shaders of materials are left out.</summary>
public static class InterfacePicture
{
    static readonly Dictionary<(Picture, float), SKImage> pictures = [];

    /// <summary>A fifth of the colour is left, and all is a little paler: clearly off, still friendly.</summary>
    static readonly SKColorFilter gray = SKColorFilter.CreateColorMatrix(
    [
        0.35f, 0.41f, 0.06f, 0, 0.13f,
        0.16f, 0.58f, 0.06f, 0, 0.12f,
        0.16f, 0.41f, 0.22f, 0, 0.11f,
        0, 0, 0, 1, 0,
    ]);

    static InterfacePicture() => Statics.OnReset(pictures.Clear);

    /// <summary>As large as the window; without a background it is transparent where no control is.</summary>
    public static SKBitmap Paint(SKBitmap? background = null)
    {
        var bitmap =
            new SKBitmap(new SKImageInfo((int)Interface.Pixels.X, (int)Interface.Pixels.Y, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear();
        if (background != null)
            canvas.DrawBitmap(background, 0, 0, new SKSamplingOptions());
        foreach (var quad in Interface.Quads)
            Draw(canvas, quad, bitmap.Height);
        return bitmap;
    }

    static void Draw(SKCanvas canvas, in Quad quad, float height)
    {
        canvas.Save();
        // Quads count y upwards, Skia downwards: at a height of 100, a clip from 30 to 90 becomes
        // 10 to 70. It is in window pixels, so it must come before the matrix.
        canvas.ClipRect(new(quad.Clip.X, height - quad.Clip.W, quad.Clip.Z, height - quad.Clip.Y));
        var (right, down) = (quad.TopRight - quad.TopLeft, quad.BottomLeft - quad.TopLeft);
        canvas.Concat(new SKMatrix(right.X, down.X, quad.TopLeft.X, -right.Y, -down.Y, height - quad.TopLeft.Y, 0, 0, 1));
        // 0 means the whole quad. The wedge is cut in the unit square, hence after the matrix.
        if (quad.Sweep > 0)
            canvas.ClipPath(Wedge(quad.Sweep), antialias: true);
        var color = new SKColorF(quad.Color.X, quad.Color.Y, quad.Color.Z, quad.Color.W);
        using var paint = new SKPaint { ColorF = color, ColorFilter = quad.IsGray ? gray : null };
        var unit = new SKRect(0, 0, 1, 1);
        if (Image(quad) is not { } image)
            canvas.DrawRect(unit, paint);
        else
        {
            var size = quad.Picture is { } picture ? new SKSize(picture.Width + 2 * picture.Outside, picture.Height + 2 * picture.Outside)
                : new SKSize(image.Width, image.Height);
            var scale = quad.Picture == null ? 1 : quad.Sharpness;
            // Shares include the margins: 100 units wide, 10 outside and a sharpness of 2 make 240
            // pixels, so 0.5 lies at 120.
            var part = new SKRect(quad.Part.X * size.Width * scale, quad.Part.Y * size.Height * scale,
                quad.Part.Z * size.Width * scale, quad.Part.W * size.Height * scale);
            // The tint multiplies the image first, then gray acts on the result. The paint turns
            // white, or its alpha would count twice.
            using var tint = SKColorFilter.CreateBlendMode((SKColor)color, SKBlendMode.Modulate);
            using var both = quad.IsGray ? SKColorFilter.CreateCompose(gray, tint) : null;
            (paint.Color, paint.ColorFilter) = (SKColors.White, both ?? tint);
            canvas.DrawImage(image, part, unit, new SKSamplingOptions(SKFilterMode.Linear), paint);
        }
        canvas.Restore();
    }

    /// <summary>
    /// Null makes Draw paint plain colour. Images of pictures are shared by later quads, so a
    /// caller must not dispose them.
    /// </summary>
    static SKImage? Image(in Quad quad)
    {
        if (quad.Picture == null)
            return quad.Texture is Texture texture ? SKImage.FromBitmap(texture.Pixels) : null;
        if (pictures.TryGetValue((quad.Picture, quad.Sharpness), out var known))
            return known;
        using var bitmap = quad.Picture.Paint(quad.Sharpness);
        return pictures[(quad.Picture, quad.Sharpness)] = SKImage.FromBitmap(bitmap);
    }

    /// <summary>The part of a unit square that a hand has passed, clockwise from the top.</summary>
    static SKPath Wedge(float share)
    {
        var wedge = new SKPathBuilder();
        wedge.MoveTo(0.5f, 0.5f);
        // A radius of 1 reaches beyond the corners, which are 0.71 away. A share of 0.25 leaves
        // the upper right quarter. A full 360 would end on its start and could leave an empty arc.
        wedge.ArcTo(new(-0.5f, -0.5f, 1.5f, 1.5f), -90, MathF.Min(359.99f, 360 * share), false);
        wedge.Close();
        return wedge.Detach();
    }
}
