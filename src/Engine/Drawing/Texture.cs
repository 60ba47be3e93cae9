using SkiaSharp;

namespace Quillmar.Engine;

/// <summary>Pixels as they are, for shaders: the map of a ground, a seamless pattern, a photograph.</summary>
public sealed class Texture(SKBitmap pixels, bool repeats = false) : IShared
{
    public SKBitmap Pixels { get; private set; } = pixels;
    public bool Repeats { get; } = repeats;

    /// <summary>Grows when the pixels were painted anew.</summary>
    public int Version { get; private set; }

    public void Changed() => Version++;

    /// <summary>Shows others from now on.</summary>
    public void Change(SKBitmap pixels)
    {
        Pixels = pixels;
        Changed();
    }
}
