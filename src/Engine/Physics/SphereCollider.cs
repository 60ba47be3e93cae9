namespace Quillmar.Engine;

public sealed class SphereCollider : Collider
{
    [Authored] float radius = 0.5f;

    /// <summary>Grows with the largest scale of the object.</summary>
    public float Radius { get => radius; set => radius = value; }
}
