/*
 * Makes a plain texture by filling a bitmap with a colour whose channels run from 0 to 1.
 */
using Quillmar.Engine;
using SkiaSharp;

namespace Quillmar.Game;

public static class DebugToolsets
{
    /// <summary>All of one colour.</summary>
    public static Texture MakeTex(int width, int height, Vector4 col)
    {
        var pixels = new SKBitmap(width, height);
        pixels.Erase((SKColor)new SKColorF(col.X, col.Y, col.Z, col.W));
        return new(pixels);
    }
}
