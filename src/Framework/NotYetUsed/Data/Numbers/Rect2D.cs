namespace Tolvane;

/// <summary>A rectangle around its centre (x, y). Its edges belong to it.</summary>
public sealed class Rect2D(float x, float y, float width, float height)
{
    public float x { get; set; } = x;
    public float y { get; set; } = y;
    public float width { get; set; } = width;
    public float height { get; set; } = height;

    public float xMin => x - width * 0.5f;
    public float xMax => width * 0.5f + x;
    public float yMin => y - height * 0.5f;
    public float yMax => height * 0.5f + y;

    public bool IsInRect(float x, float y) => x >= xMin && x <= xMax && y >= yMin && y <= yMax;
}
