using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>A band through points of the world: a rope, a laser, the running row of arrows that shows the way.</summary>
public class LineRenderer : Renderer
{
    [Authored] public List<Vector3> Points = [];
    [Authored] public float Width = 0.1f;
    [Authored] public Vector4 Color = Vector4.One;

    /// <summary>Repeated along the line; its top points ahead. None: plain colour.</summary>
    [Authored] public Picture? Picture;

    /// <summary>From one picture to the next, in units; 0: as its shape wants it.</summary>
    [Authored] public float PictureLength;

    /// <summary>Units a second that the pictures run ahead.</summary>
    [Authored] public float Speed;

    /// <summary>Lies on the ground. Otherwise it turns its broad side to the camera.</summary>
    [Authored] public bool IsFlat;

    public LineRenderer() => CastsShadow = false;

    public override (Vector3 Middle, float Radius) Reach => Around(Points, Width);
}
