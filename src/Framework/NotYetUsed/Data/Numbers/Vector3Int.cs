/*
 * Holds three whole numbers, read and changed by name or by place. The operators work on each part
 * alone and return a new value. As a record struct it is copied on assignment, and two are equal
 * when all three parts are.
 */
namespace Tolvane;

/// <summary>Dividing by 0 gives 0, and other places than 0 to 2 read 0.</summary>
public record struct Vector3Int(int x, int y, int z)
{
    public static readonly Vector3Int zero;

    public int x = x, y = y, z = z;

    public Vector3Int(Vector3Int other) : this(other.x, other.y, other.z) { }

    public void Set(int x, int y, int z) => (this.x, this.y, this.z) = (x, y, z);

    public int this[int index]
    {
        readonly get => index switch { 0 => x, 1 => y, 2 => z, _ => 0 };
        set
        {
            // An index other than 0 to 2 matches none of these tests, so the write changes
            // nothing.
            if (index == 0)
                x = value;
            if (index == 1)
                y = value;
            if (index == 2)
                z = value;
        }
    }

    public static Vector3Int operator +(Vector3Int a, Vector3Int b) => new(a.x + b.x, a.y + b.y, a.z + b.z);
    public static Vector3Int operator -(Vector3Int a, Vector3Int b) => new(a.x - b.x, a.y - b.y, a.z - b.z);
    public static Vector3Int operator -(Vector3Int a) => new(-a.x, -a.y, -a.z);
    public static Vector3Int operator *(Vector3Int a, int factor) => new(a.x * factor, a.y * factor, a.z * factor);
    public static Vector3Int operator *(int factor, Vector3Int a) => a * factor;
    /// <summary>
    /// The test comes first because whole division by 0 throws. Parts round towards zero: -7 / 2 is
    /// -3.
    /// </summary>
    public static Vector3Int operator /(Vector3Int a, int divisor) =>
        divisor == 0 ? zero : new(a.x / divisor, a.y / divisor, a.z / divisor);
}
