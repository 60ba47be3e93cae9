namespace Quillmar.Engine.Desktop;

/// <summary>A picture as pixels, painted for one size. Letters are also painted for their place between two pixels.</summary>
sealed class PicturesVersion(Picture picture, float sharpness, Vector2 shift)
{
    public readonly Picture Picture = picture;

    /// <summary>Pixels for each unit of the picture.</summary>
    public readonly float Sharpness = sharpness;

    /// <summary>How far right of and below the corner of its first pixel the picture begins, from 0 to 1.</summary>
    public readonly Vector2 Shift = shift;

    /// <summary>The pixels that it touches.</summary>
    public int Width, Height;

    /// <summary>Where its first pixel lies, in the sheet or in a texture of its own.</summary>
    public int Left, Top;
    public int Layer;
    public uint OwnTexture;
    public int TextureWidth, TextureHeight;

    public bool IsReady;

    /// <summary>The frame in which somebody last wanted it.</summary>
    public volatile int LastWanted;

    public bool IsFor(float sharpness, Vector2 shift) => System.MathF.Abs(Sharpness - sharpness) < sharpness * 0.0005f && Shift == shift;
}
