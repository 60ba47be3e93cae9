namespace Quillmar.Engine.Desktop;

/// <summary>A picture as pixels, painted for one size.</summary>
sealed class PicturesVersion(Picture picture, float sharpness)
{
    public readonly Picture Picture = picture;

    /// <summary>Pixels for each unit of the picture.</summary>
    public readonly float Sharpness = sharpness;

    /// <summary>Where its first pixel lies, in a layer of the sheet or in a texture of its own.</summary>
    public int Left, Top, Layer;
    public uint OwnTexture;

    /// <summary>With the rim around it, and that of the texture in which it lies.</summary>
    public int Width, TextureWidth, TextureHeight;

    public bool IsReady;

    /// <summary>The frame in which somebody last wanted it.</summary>
    public volatile int LastWanted;

    /// <summary>With its margins, in pixels; the last one need not be full.</summary>
    public Vector2 Extent => new Vector2(Picture.Width + 2 * Picture.Outside, Picture.Height + 2 * Picture.Outside) * Sharpness;

    /// <summary>Left, top, right and bottom of the whole picture, as shares of the texture.</summary>
    public Vector4 Region =>
        new(Left / (float)TextureWidth, Top / (float)TextureHeight, (Left + Extent.X) / TextureWidth, (Top + Extent.Y) / TextureHeight);
}
