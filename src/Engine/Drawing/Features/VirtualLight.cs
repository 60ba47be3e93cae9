using System;
using Quillmar.Engine;

namespace Game.Core.Rendering;

public enum VirtualLightType { Point }

/// <summary>
/// A cheap light: a flat model seen from above, whose brightness falls on whatever stands there. Only the map of lights shows
/// it, never the picture itself.
/// </summary>
public sealed class VirtualLight : SceneComponent
{
    public static readonly Material Glow = new("VirtualLight");

    /// <summary>From the middle of the square to its edges, the light goes from 1 to nothing.</summary>
    public static readonly Mesh Pool = new([Corner(-1, -1), Corner(1, -1), Corner(-1, 1), Corner(1, 1)], [0, 2, 1, 1, 2, 3]);

    [Authored] public MeshRenderer m_MeshRenderer = null!;
    [Authored] public VirtualLightType LightType;
    [Authored] public float Radius = 1;
    [Authored] public float Intensity = 1;
    [Authored] public Vector3 Color = Vector3.One;
    /// <summary>How steeply it falls off, and how bright it would be in its middle if 1 were not the most.</summary>
    [Authored] public Vector2 fallout = Vector2.One;

    static Vertex Corner(float x, float z) => new(new(x, 0, z), Vertex.PackFacing(Vector3.UnitY, 0), 0);

    protected internal override void OnFrame() => m_MeshRenderer.Tint = new(Color * Intensity, Pack(fallout));

    /// <summary>
    /// Copies are drawn together, and each brings only four numbers: two share the last one, as eighths of 65535. The limits keep it
    /// an ordinary number.
    /// </summary>
    static float Pack(Vector2 pair) => BitConverter.UInt32BitsToSingle(Part(pair.X) << 16 | Part(pair.Y));

    static uint Part(float value) => (uint)(Math.Clamp(value, 0.02f, 3.9f) / 8 * 65535);
}
