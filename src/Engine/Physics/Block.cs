using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Quillmar.Engine;

/// <summary>
/// A box by its middle and the ways to its faces. Without any extent it is a point, with one a line: rounded by a
/// radius, these are balls and capsules.
/// </summary>
readonly record struct Block(Vector3 Middle, Vector3 X, Vector3 Y, Vector3 Z) : ISupportMappable
{
    public Vector3 Farthest(Vector3 direction) =>
        Middle + (Vector3.Dot(direction, X) < 0 ? -X : X)
            + (Vector3.Dot(direction, Y) < 0 ? -Y : Y) + (Vector3.Dot(direction, Z) < 0 ? -Z : Z);

    /// <summary>How far it reaches along each axis of the world.</summary>
    public Vector3 Reach => Vector3.Abs(X) + Vector3.Abs(Y) + Vector3.Abs(Z);

    void ISupportMappable.SupportMap(in JVector direction, out JVector result) => result = Farthest(direction);
    void ISupportMappable.GetCenter(out JVector point) => point = Middle;
}
