using System;
using SkiaSharp;

namespace Quillmar.Engine;

/// <summary>Pictures from files and from the network, which may hold anything.</summary>
public static class Photograph
{
    /// <summary>In pixels, on either side.</summary>
    const int Largest = 4096;

    /// <summary>None if it is no picture, a damaged one or far too large.</summary>
    public static Texture? Read(ReadOnlySpan<byte> file)
    {
        using var data = SKData.CreateCopy(file);
        using var codec = SKCodec.Create(data);
        if (codec == null || codec.Info.Width > Largest || codec.Info.Height > Largest)
            return null;
        var pixels = new SKBitmap(new SKImageInfo(codec.Info.Width, codec.Info.Height, SKColorType.Rgba8888, SKAlphaType.Premul));
        if (codec.GetPixels(pixels.Info, pixels.GetPixels()) == SKCodecResult.Success)
            return new(pixels);
        pixels.Dispose();
        return null;
    }

    public static byte[] ToPng(this Texture texture) => Encode(texture, SKEncodedImageFormat.Png, 100);
    public static byte[] ToJpeg(this Texture texture) => Encode(texture, SKEncodedImageFormat.Jpeg, 90);

    static byte[] Encode(Texture texture, SKEncodedImageFormat format, int quality)
    {
        using var data = texture.Pixels.Encode(format, quality);
        return data.ToArray();
    }

    /// <summary>One canvas unit a pixel.</summary>
    public static Picture ToPicture(this Texture texture, string name)
    {
        var image = SKImage.FromBitmap(texture.Pixels);
        return new(name, image.Width, image.Height,
            (canvas, area) => canvas.DrawImage(image, area, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)));
    }
}
