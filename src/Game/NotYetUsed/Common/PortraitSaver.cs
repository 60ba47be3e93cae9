/*
 * Writes render targets and pictures as PNG files into the portrait folder, and reads them back as
 * pictures. Saving, reading and deleting all go through PathOf, so the same name leads to the same
 * file. Loading gives null both for a missing file and for bytes that cannot be decoded.
 */
using System;
using System.IO;
using Quillmar.Engine;
using SkiaSharp;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Keeps pictures of the player as PNG files.</summary>
public static class PortraitSaver
{
    static string PathOf(string filename)
    {
        // Only the last part of the name counts: "a/me" and "b/me" both become "me.png", while
        // "me.PNG" keeps its ending.
        var name = Path.GetFileName(filename);
        return FilePath.GetPersistentPath("portrait/") + (name.EndsWith(".png", StringComparison.OrdinalIgnoreCase) ? name : name + ".png");
    }

    public static bool Save(RenderTarget rt, string filename)
    {
        SafeFile.Write(PathOf(filename), rt.ToPng());
        return true;
    }

    public static void SaveSprite(Picture sp, string filename)
    {
        using var pixels = sp.Paint(1);
        using var data = pixels.Encode(SKEncodedImageFormat.Png, 100);
        SafeFile.Write(PathOf(filename), data.ToArray());
    }

    /// <summary>As the target looks now.</summary>
    public static Picture GetSprite(RenderTarget rt)
    {
        using var pixels = rt.Read();
        // The image stays usable after the bitmap is disposed at the end of this method.
        return ToPicture("portrait", SKImage.FromBitmap(pixels));
    }

    /// <summary>
    /// The drawing callback holds the image and uses it at each painting, so it must not be
    /// disposed while the picture is in use.
    /// </summary>
    static Picture ToPicture(string name, SKImage image) =>
        new(name, image.Width, image.Height, (canvas, area) =>
            canvas.DrawImage(image, area, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear)));

    public static void Delete(string filename) => SafeFile.Delete(PathOf(filename));

    /// <summary>None if there is no such file.</summary>
    public static byte[]? GetImageByte(string filename) => SafeFile.Read(PathOf(filename), static bytes => bytes);

    /// <summary>None if there is no such picture.</summary>
    public static Picture? LoadTexture2Sprite(string filename) =>
        GetImageByte(filename) is { } bytes && SKImage.FromEncodedData(bytes) is { } image ? ToPicture(filename, image) : null;
}
