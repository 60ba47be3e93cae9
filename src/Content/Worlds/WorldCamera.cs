using System;

namespace Quillmar.Content;

/// <summary>The game's view of the world: fixed direction, following a target.</summary>
public sealed record WorldCamera(Vector3 Target, float Aspect, float Zoom = 1)
{
    public Vector3 Eye => Target + GameView.Eye * Zoom;

    /// <summary>From afar the view, the shadows and the clear air must reach farther.</summary>
    public float Reach => MathF.Max(1, Zoom);

    public Matrix4x4 View => Matrix4x4.CreateLookAtLeftHanded(Eye, Target, Vector3.UnitY)
        * Matrix4x4.CreatePerspectiveFieldOfViewLeftHanded(35 * MathF.PI / 180, Aspect, 4, 120 * Reach) * ClipDepth;

    /// <summary>System.Numerics gives depths from 0 to 1, OpenGL clips from -1 to 1.</summary>
    public static Matrix4x4 ClipDepth { get; } = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

    /// <summary>Where a point of the world appears, from (0, 0) at the top left to (1, 1).</summary>
    public Vector2 ToScreen(Vector3 place)
    {
        var clip = Vector4.Transform(new Vector4(place, 1), View);
        return new(clip.X / clip.W / 2 + 0.5f, 0.5f - clip.Y / clip.W / 2);
    }
}
