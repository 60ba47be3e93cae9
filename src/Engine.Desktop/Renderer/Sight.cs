using System;

namespace Quillmar.Engine.Desktop;

/// <summary>What a camera sees, and whose shadows fall into that.</summary>
readonly struct Sight
{
    /// <summary>A shadow ends in the ground or in water, and its soft edge reaches a little beyond it.</summary>
    const float Floor = -1, SoftEdge = 0.15f;

    /// <summary>While a unit has no more pixels, a figure's plainer form cannot be told from its own.</summary>
    const float PixelsOfAfar = 75;

    public readonly Frustum Camera;
    public readonly uint Layers;
    public readonly bool HasShadows, IsFromAfar;

    readonly Frustum sun;

    /// <summary>The light's way while it falls by one unit. None for a camera that does not look down on the ground.</summary>
    readonly Vector3? fall;

    public Sight(Camera camera, Matrix4x4 view, Matrix4x4 sunView, Vector3 toSun)
    {
        Camera = new(view);
        sun = new(sunView);
        Layers = camera.Layers;
        HasShadows = camera.Settings.HasShadows;
        var focus = camera.Focus.Place;
        if (MathF.Abs(focus.Y) > 0.01f || camera.Transform.Forward.Y > -0.3f)
            return;
        fall = toSun.Y > 0.1f ? toSun / -toSun.Y : null;
        IsFromAfar = camera.ToScreen(focus + camera.Transform.Right).X - camera.ToScreen(focus).X <= PixelsOfAfar;
    }

    public bool SeesShadowOf(Vector3 middle, float radius) => sun.Touches(middle, radius)
        && (fall is not { } way || Camera.Touches(middle, middle + way * MathF.Max(0, middle.Y + radius - Floor), radius + SoftEdge));
}
