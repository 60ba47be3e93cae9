namespace Quillmar.Engine;

/// <summary>A shape that is solid, or a trigger that notices who comes in. It follows its object, scale included.</summary>
public abstract class Collider : SceneComponent
{
    [Authored] bool isTrigger;
    [Authored] Vector3 center;

    public bool IsTrigger { get => isTrigger; set => isTrigger = value; }

    /// <summary>In the object's own coordinates.</summary>
    public Vector3 Center { get => center; set => center = value; }
}
