using System;
using SkiaSharp;

namespace Quillmar.Engine;

/// <summary>
/// A picture that a camera draws. Its colours are premultiplied, so a camera that clears to nothing leaves a model with
/// clean edges. Without a window it stays blank.
/// </summary>
public sealed class RenderTarget(int width, int height) : IShared, IDisposable
{
    public int Width { get; } = Math.Max(1, width);
    public int Height { get; } = Math.Max(1, height);

    /// <summary>Blends neighbouring pixels when it is shown larger or smaller.</summary>
    public bool IsSmooth { get; init; } = true;
    public bool Repeats { get; init; }

    public bool IsDisposed { get; private set; }

    /// <summary>The pixels as they are now, upper row first.</summary>
    public SKBitmap Read()
    {
        var pixels = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        pixels.Erase(SKColors.Transparent);
        if (!IsDisposed)
            Cameras.Device?.Read(this, pixels);
        return pixels;
    }

    public byte[] ToPng() => Encode(SKEncodedImageFormat.Png, 100);
    public byte[] ToJpeg(int quality = 90) => Encode(SKEncodedImageFormat.Jpeg, quality);

    byte[] Encode(SKEncodedImageFormat format, int quality)
    {
        using var pixels = Read();
        using var data = pixels.Encode(format, quality);
        return data.ToArray();
    }

    /// <summary>Frees its memory on the graphics card; a camera that still draws into it draws nothing.</summary>
    public void Dispose()
    {
        if (IsDisposed)
            return;
        IsDisposed = true;
        Cameras.Device?.Release(this);
    }
}
