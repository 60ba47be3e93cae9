using System;
using System.Runtime.InteropServices;

namespace Quillmar.Engine.Desktop;

/// <summary>What all shaders know of a camera's picture, as <see cref="Surfaces.World"/> reads it.</summary>
[StructLayout(LayoutKind.Sequential)]
struct WorldInputs
{
    /// <summary>Half the width of the ground that gets shadows, in units, and how deep light reaches.</summary>
    const float ShadowReach = 27, ShadowDepth = 45;

    /// <summary>System.Numerics gives depths from 0 to 1, OpenGL clips from -1 to 1.</summary>
    static readonly Matrix4x4 clipDepth = new(1, 0, 0, 0, 0, 1, 0, 0, 0, 0, 2, 0, 0, 0, -1, 1);

    public Matrix4x4 View, SunView;
    public Vector3 Eye; public float Reach;
    public Vector3 Sun; public float Time;
    public Vector3 SunColor; public float Shadows;
    public Vector3 SkyColor; public float Haze;
    public Vector3 BounceColor; public float Near;
    public Vector3 HazeColor; public float Far;
    /// <summary>Where the map of lamps lies, its width (none: there is no map) and how much lamps can be seen.</summary>
    public Vector4 Lights;
    public float Reflection;
    /// <summary>Blocks are read in steps of 16 bytes.</summary>
    readonly Vector3 rest;

    public static WorldInputs Of(Camera camera, int shadowSize, out Sight sight)
    {
        var light = Daylight.Current;
        var view = camera.View * camera.Projection;
        var sunView = LookFromSun(camera, light.Sun, shadowSize);
        sight = new(camera, view, sunView, light.Sun);
        return new()
        {
            View = view * clipDepth, SunView = sunView * clipDepth,
            Eye = camera.Eye, Reach = camera.Reach, Near = camera.Near, Far = camera.Far,
            Sun = light.Sun, SunColor = light.SunColor, SkyColor = light.SkyColor,
            BounceColor = light.BounceColor, HazeColor = light.HazeColor,
            Time = (float)(Clock.Now % 3600), Shadows = camera.Settings.HasShadows ? 1 : 0,
            Haze = camera.Settings.HasHaze ? 1 : 0, Reflection = light.Reflection, Lights = new(0, 0, 0, light.Dusk),
        };
    }

    /// <summary>Looks down with the sun on the part of the ground that the camera shows.</summary>
    static Matrix4x4 LookFromSun(Camera camera, Vector3 sun, int shadowSize)
    {
        var reach = camera.Reach;
        var ahead = camera.Transform.Forward with { Y = 0 };
        // More of the ground lies behind the middle of the picture than before it.
        var middle = camera.Focus.Place + (ahead.LengthSquared() > 0.01f ? Vector3.Normalize(ahead) * 2.9f * reach : default);
        var turn = Matrix4x4.CreateLookAtLeftHanded(sun, Vector3.Zero, MathF.Abs(sun.Y) > 0.999f ? Vector3.UnitZ : Vector3.UnitY);
        var center = Vector3.Transform(middle, turn);
        // Wide windows show more ground at both sides.
        var half = ShadowReach * reach * MathF.Max(1, camera.Aspect / (16f / 9));
        // It follows in whole texels, or the shadows' edges would shimmer.
        var texel = half * 2 / shadowSize;
        center = new(MathF.Round(center.X / texel) * texel, MathF.Round(center.Y / texel) * texel, center.Z);
        return turn * Matrix4x4.CreateTranslation(-center)
            * Matrix4x4.CreateOrthographicLeftHanded(half * 2, half * 2, -ShadowDepth * reach, ShadowDepth * reach);
    }
}
