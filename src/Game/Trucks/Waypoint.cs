using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A place on a lane.</summary>
public class Waypoint : SceneComponent
{
    [Authored] public Segment segment = null!;

    /// <summary>For whoever lays out lanes: puts it in order after it was moved to another lane or place.</summary>
    public void Refresh(int newId, Segment newSegment)
    {
        segment = newSegment;
        (Object.Name, Object.Tag, Object.Layer) = ($"Waypoint-{newId}", "Waypoint", Layers.Default);
        RemoveCollider();
    }

    /// <summary>While lanes are laid out, it is what one takes hold of.</summary>
    public void RemoveCollider() => Object.Get<SphereCollider>()?.Destroy();

    public Vector3 GetVisualPos() => Transform.Position + new Vector3(0, 0.5f, 0);
}
