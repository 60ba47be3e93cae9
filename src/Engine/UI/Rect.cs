namespace Quillmar.Engine;

/// <summary>An upright rectangle, y up.</summary>
public readonly record struct Rect(float Left, float Bottom, float Width, float Height)
{
    public float Right => Left + Width;
    public float Top => Bottom + Height;
    public Vector2 Low => new(Left, Bottom);
    public Vector2 High => new(Right, Top);
    public Vector2 Size => new(Width, Height);
    public Vector2 Middle => new(Left + Width / 2, Bottom + Height / 2);

    public static Rect Between(Vector2 low, Vector2 high) => new(low.X, low.Y, high.X - low.X, high.Y - low.Y);

    public bool Contains(Vector2 point) => point.X >= Left && point.X <= Right && point.Y >= Bottom && point.Y <= Top;

    /// <summary>Larger by so much on every side.</summary>
    public Rect Grow(float margin) => new(Left - margin, Bottom - margin, Width + 2 * margin, Height + 2 * margin);

    /// <summary>The point at these shares of width and height.</summary>
    public Vector2 At(Vector2 share) => Low + Size * share;
}
