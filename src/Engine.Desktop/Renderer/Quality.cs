using System;

namespace Quillmar.Engine.Desktop;

/// <summary>What the picture may cost.</summary>
/// <param name="Samples">A pixel's samples along edges; 1 leaves them rough.</param>
/// <param name="ShadowSize">The shadow map's edge, in texels.</param>
/// <param name="Scale">Pixels drawn for each pixel of the window, along one edge.</param>
public sealed record Quality(int Samples, int ShadowSize, float Scale)
{
    public static readonly Quality Full = new(4, 2048, 1);

    /// <summary>For computers that draw with their processor.</summary>
    public static readonly Quality Software = new(1, 1024, 1);

    static readonly string[] softwareNames = ["llvmpipe", "softpipe", "swrast", "SwiftShader", "Software", "GDI Generic", "Basic Render"];

    /// <param name="renderer">The name that the graphics driver gives itself.</param>
    public static Quality For(string renderer) =>
        Array.Exists(softwareNames, name => renderer.Contains(name, StringComparison.OrdinalIgnoreCase)) ? Software : Full;
}
