using System;
using SkiaSharp;

namespace Quillmar.Content;

static class Pixels
{
    /// <summary>With a picture that is painted for the canvas's own pixels. Told their numbers across and down.</summary>
    public static void Fill(this SKCanvas canvas, SKRect area, Func<int, int, SKBitmap> paint)
    {
        var frame = canvas.TotalMatrix;
        var scale = MathF.Sqrt(frame.ScaleX * frame.ScaleX + frame.SkewY * frame.SkewY);
        using var painted = paint((int)MathF.Ceiling(area.Width * scale), (int)MathF.Ceiling(area.Height * scale));
        using var picture = SKImage.FromBitmap(painted);
        canvas.DrawImage(picture, area, new SKSamplingOptions(SKFilterMode.Linear));
    }
}
