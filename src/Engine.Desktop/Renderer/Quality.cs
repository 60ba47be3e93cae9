using System;

namespace Quillmar.Engine.Desktop;

/// <summary>What the picture may cost.</summary>
/// <param name="Samples">A pixel's samples along edges; 1 leaves them rough.</param>
/// <param name="ShadowSize">The shadow map's edge, in texels.</param>
/// <param name="Scale">Pixels drawn for each pixel of the window, along one edge.</param>
/// <param name="MostPixels">A larger window is drawn more coarsely, and stretched.</param>
/// <param name="HasFeatures">Soft shade, lamps and whatever else is drawn besides the world itself.</param>
public sealed record Quality(int Samples, int ShadowSize, float Scale = 1, int MostPixels = int.MaxValue, bool HasFeatures = true)
{
    public static readonly Quality Full = new(4, 2048);

    /// <summary>For computers that draw with their processor.</summary>
    public static readonly Quality Software = new(1, 1024, MostPixels: 1_100_000, HasFeatures: false);

    static readonly string[] softwareNames = ["llvmpipe", "softpipe", "swrast", "SwiftShader", "Software", "GDI Generic", "Basic Render"];

    /// <summary>The size of the picture of the world for a window.</summary>
    public (int Width, int Height) For(int width, int height)
    {
        var scale = MathF.Min(Scale, MathF.Sqrt(MostPixels / ((float)width * height)));
        return (Math.Max(1, (int)MathF.Round(width * scale)), Math.Max(1, (int)MathF.Round(height * scale)));
    }

    /// <param name="renderer">The name that the graphics driver gives itself.</param>
    public static Quality For(string renderer) =>
        Array.Exists(softwareNames, name => renderer.Contains(name, StringComparison.OrdinalIgnoreCase)) ? Software : Full;
}
