using System;

namespace Quillmar.Engine;

/// <summary>Shows a model. A part that moves for ever, such as a saw blade, gets a motion instead of a component of its own.</summary>
public class MeshRenderer : Renderer
{
    [Authored] public Mesh Mesh = null!;

    /// <summary>The part's own frame after so many seconds of its clock, within its place.</summary>
    [Authored] public Func<float, Matrix4x4>? Motion;

    /// <summary>Parts of one machine share a clock; without one the motion follows the game's time.</summary>
    [Authored] public PartClock? PartClock;

    public override (Vector3 Middle, float Radius) Reach => Mesh == null ? default : Around(Mesh.Reach);
}
