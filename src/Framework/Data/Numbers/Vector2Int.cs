/*
 * Holds two whole numbers that are compared by value. The operators build their results through
 * the constructor and leave their operands as they were.
 */
namespace Tolvane;

/// <summary>Dividing by 0 gives 0, and other places than 0 and 1 read 0.</summary>
public record struct Vector2Int(int x, int y)
{
    public static readonly Vector2Int zero;

    public int x = x, y = y;

    public Vector2Int(Vector2Int other) : this(other.x, other.y) { }

    public void Set(int x, int y) => (this.x, this.y) = (x, y);

    public int this[int index]
    {
        readonly get => index switch { 0 => x, 1 => y, _ => 0 };
        // Setting an index other than 0 and 1 changes nothing.
        set
        {
            if (index == 0)
                x = value;
            if (index == 1)
                y = value;
        }
    }

    public static Vector2Int operator +(Vector2Int a, Vector2Int b) => new(a.x + b.x, a.y + b.y);
    public static Vector2Int operator -(Vector2Int a, Vector2Int b) => new(a.x - b.x, a.y - b.y);
    public static Vector2Int operator -(Vector2Int a) => new(-a.x, -a.y);
    public static Vector2Int operator *(Vector2Int a, int factor) => new(a.x * factor, a.y * factor);
    public static Vector2Int operator *(int factor, Vector2Int a) => a * factor;
    /// <summary>
    /// Each part is rounded towards zero: (-3, 3) / 2 gives (-1, 1).
    /// </summary>
    public static Vector2Int operator /(Vector2Int a, int divisor) => divisor == 0 ? zero : new(a.x / divisor, a.y / divisor);
}
