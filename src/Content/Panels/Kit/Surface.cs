using System;
using System.Collections.Concurrent;
using SkiaSharp;

namespace Quillmar.Content;

/// <summary>
/// A picture that is painted once and stretched from its middle to the size of a box. Its ink line and shadow
/// lie outside the box: the picture is larger by that margin on every side, and so are its borders.
/// </summary>
public sealed record Surface(string Name, float Width, float Height, Border Border, int Outside, Action<SKCanvas, SKRect> Paint)
{
    static readonly ConcurrentDictionary<(string, float), SKImage> pictures = [];
    static readonly ConcurrentDictionary<string, Picture> sliced = [];

    /// <summary>The same for the interface, one for all surfaces of that name.</summary>
    public Picture Sliced => sliced.GetOrAdd(Name, static (name, surface) => new(name, surface.Width, surface.Height, surface.Paint) { Border = surface.Border, Outside = surface.Outside }, this);

    public void Draw(SKCanvas canvas, SKRect area)
    {
        var frame = canvas.TotalMatrix;
        var scale = MathF.Sqrt(frame.ScaleX * frame.ScaleX + frame.SkewY * frame.SkewY);
        var picture = pictures.GetOrAdd((Name, scale), _ => Picture(scale));
        var (left, top) = ((int)((Outside + Border.Left) * scale), (int)((Outside + Border.Top) * scale));
        var middle = new SKRectI(left, top,
            Math.Max(left + 1, picture.Width - (int)MathF.Ceiling((Outside + Border.Right) * scale)), Math.Max(top + 1, picture.Height - (int)MathF.Ceiling((Outside + Border.Bottom) * scale)));
        // Whole pixels keep the edges sharp.
        var target = SKRect.Inflate(area, Outside, Outside);
        target = new(MathF.Round(target.Left * scale), MathF.Round(target.Top * scale), MathF.Round(target.Right * scale), MathF.Round(target.Bottom * scale));
        canvas.Save();
        canvas.Scale(1 / scale);
        canvas.DrawImageNinePatch(picture, middle, target, SKFilterMode.Linear);
        canvas.Restore();
    }

    /// <summary>At the given pixels a canvas unit.</summary>
    public SKImage Picture(float scale)
    {
        using var bitmap = new SKBitmap(new SKImageInfo((int)MathF.Ceiling((Width + 2 * Outside) * scale),
            (int)MathF.Ceiling((Height + 2 * Outside) * scale), SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(scale);
        Paint(canvas, SKRect.Create(Outside, Outside, Width, Height));
        return SKImage.FromBitmap(bitmap);
    }
}
