/*
 * Gives Collider a box with sharp edges, measured along the object's scaled axes.
 */
namespace Quillmar.Engine;

public sealed class BoxCollider : Collider
{
    [Authored] Vector3 size = Vector3.One;

    /// <summary>From face to face.</summary>
    public Vector3 Size { get => size; set => Set(ref size, value); }

    /// <summary>
    /// Block wants the ways from the middle to the faces, hence the halves: size 2 on an axis
    /// scaled by 3 reaches 3 each way.
    /// </summary>
    private protected override (Block, float) Measure(Vector3 middle, Vector3 x, Vector3 y, Vector3 z) =>
        (new(middle, x * size.X / 2, y * size.Y / 2, z * size.Z / 2), 0);
}
