namespace Quillmar.Engine;

public sealed class BoxCollider : Collider
{
    [Authored] Vector3 size = Vector3.One;

    /// <summary>From face to face.</summary>
    public Vector3 Size { get => size; set => size = value; }
}
