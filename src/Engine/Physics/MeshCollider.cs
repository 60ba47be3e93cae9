namespace Quillmar.Engine;

/// <summary>The convex hull of a mesh.</summary>
public sealed class MeshCollider : Collider
{
    [Authored] Mesh? mesh;

    /// <summary>Without one, it takes that of the object's renderer.</summary>
    public Mesh? Mesh { get => mesh; set => mesh = value; }
}
