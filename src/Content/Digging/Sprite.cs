using SkiaSharp;

namespace Quillmar.Content;

/// <summary>A picture in the flat world. Glow is the light it has of its own; below 0 only its shadow is drawn, that dark.</summary>
public readonly record struct Sprite(SKBitmap Picture, Vector2 Middle, Vector2 Size, float Degrees = 0, float Glow = 0)
{
    /// <summary>What lies below it on the wall behind.</summary>
    public Sprite Shadow => this with { Middle = Middle + new Vector2(0.09f, -0.13f), Glow = -0.4f };
}
