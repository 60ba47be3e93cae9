using Quillmar.Engine;
using SkiaSharp;

namespace Tolvane;

public static partial class CustomExtensions
{
    /// <summary>What a camera drew, as a square picture of its own. What lies outside the square is cut off.</summary>
    public static Texture toTexture2D(this RenderTarget target, int size)
    {
        var square = new SKBitmap(new SKImageInfo(size, size, SKColorType.Rgba8888, SKAlphaType.Premul));
        using var pixels = target.Read();
        using var canvas = new SKCanvas(square);
        canvas.Clear();
        canvas.DrawBitmap(pixels, 0, size - pixels.Height, SKSamplingOptions.Default);
        return new(square);
    }
}
