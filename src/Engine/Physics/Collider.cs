namespace Quillmar.Engine;

/// <summary>A shape that is solid, or a trigger that notices who comes in.</summary>
public abstract class Collider : SceneComponent
{
    [Authored] public bool IsTrigger;
}
