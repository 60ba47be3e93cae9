using System;
using SkiaSharp;

namespace Quillmar.Engine;

/// <summary>Widths of the strips of a picture that keep their size when it is stretched.</summary>
public readonly record struct Border(float Left, float Top, float Right, float Bottom);

/// <summary>
/// A drawing without pixels: whoever shows it has it painted as sharp as the screen needs it. Painting happens on a
/// worker thread; until then nothing is shown, and no frame waits.
/// </summary>
/// <param name="width">Its natural size, in canvas units.</param>
/// <param name="paint">Fills the given area of the canvas; must work on any thread.</param>
public sealed class Picture(string name, float width, float height, Action<SKCanvas, SKRect> paint) : IShared
{
    public string Name { get; } = name;
    public float Width { get; } = width;
    public float Height { get; } = height;

    /// <summary>Stretched from its middle if there is one.</summary>
    public Border Border { get; init; }

    /// <summary>Ink line and shadow lie outside the area: the picture is larger by that margin on every side.</summary>
    public float Outside { get; init; }

    /// <summary>Small enough to be painted within the frame that first shows it: a letter.</summary>
    public bool IsQuick { get; init; }

    public void Paint(SKCanvas canvas, SKRect area) => paint(canvas, area);

    /// <summary>With its margins, at the given pixels a canvas unit.</summary>
    public SKBitmap Paint(float scale)
    {
        var bitmap = new SKBitmap(new SKImageInfo(Math.Max(1, (int)MathF.Ceiling((Width + 2 * Outside) * scale)),
            Math.Max(1, (int)MathF.Ceiling((Height + 2 * Outside) * scale)), SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Scale(scale);
        paint(canvas, SKRect.Create(Outside, Outside, Width, Height));
        return bitmap;
    }

    public override string ToString() => Name;
}
