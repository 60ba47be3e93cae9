/*
 * Each late frame the rope's picture is centred between two drawn points, stretched to their
 * distance and turned along the line between them.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>The rope from the crane to the digger.</summary>
public sealed class DigRope : SceneComponent
{
    const float Width = 0.33f;

    [Authored] public PictureRenderer rope = null!;
    [Authored] public Transform startRoot = null!, endRoot = null!;

    protected override void OnLateFrame()
    {
        var (from, to) = (startRoot.Drawn.Translation, endRoot.Drawn.Translation);
        var way = from - to;
        rope.Size = new(Width, way.Length());
        rope.Transform.Position = ((from + to) / 2) with { Z = rope.Transform.Position.Z };
        // With the start straight above the end, Atan2 gets (0, length) and gives no turn.
        rope.Transform.Rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, System.MathF.Atan2(-way.X, way.Y));
    }
}
