using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>Many copies of one model that come and go too fast to be objects: particles, tufts of grass.</summary>
public abstract class SwarmRenderer : Renderer
{
    [Authored] public Mesh Mesh = null!;

    /// <summary>A ball in the world around all copies; they are left out when no camera sees it.</summary>
    public abstract override (Vector3 Middle, float Radius) Reach { get; }

    /// <summary>Adds the places of this moment, in the world. Asked only when they are drawn.</summary>
    public abstract void Place(List<Placement> places);
}
