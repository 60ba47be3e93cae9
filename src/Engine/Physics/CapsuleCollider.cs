namespace Quillmar.Engine;

/// <summary>Stands upright in its object.</summary>
public sealed class CapsuleCollider : Collider
{
    [Authored] float radius = 0.5f, height = 2;

    public float Radius { get => radius; set => radius = value; }

    /// <summary>From end to end, both round caps included.</summary>
    public float Height { get => height; set => height = value; }
}
