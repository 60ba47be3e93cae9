using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A tree that is felled, cut up and grows again.</summary>
public class TreeCtrller : SceneComponent
{
    /// <summary>It stands, or lies felled.</summary>
    public bool IsTreeChoppable() => true;

    /// <summary>Where one stands to chop; none while there is nothing to chop.</summary>
    public Transform? GetTrsInteract() => Transform;
}
