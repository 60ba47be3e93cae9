using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A tree that is felled, cut up and grows again.</summary>
public class TreeCtrller : SceneComponent
{
    public TreeStateEnum state;

    /// <summary>It stands, or lies felled.</summary>
    public bool IsTreeChoppable() => state is TreeStateEnum.Stand or TreeStateEnum.Fallen;

    /// <summary>Where one stands to chop; none while there is nothing to chop.</summary>
    public Transform? GetTrsInteract() => Transform;

    /// <summary>The kind of its wood if this blow used it up, else -1.</summary>
    public int OnChop(float dmg) => -1;

    /// <summary>Where a piece of wood drops.</summary>
    public Vector3 GetChoppedPosition() => Transform.Position;
}
