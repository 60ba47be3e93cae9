/*
 * Holds models in the form in which they are drawn. Vertex packs normal, bone, colour and gloss
 * into two integers and unpacks them again, with a small loss from rounding; Mesh joins such
 * corners to triangles and measures its bounding ball on first use, then keeps it.
 */
using System;
using System.Runtime.InteropServices;

namespace Quillmar.Engine;

/// <summary>A corner as the graphics card reads it: place, facing and bone, colour and gloss. 20 bytes.</summary>
[StructLayout(LayoutKind.Sequential)]
public record struct Vertex(Vector3 Position, uint Facing, uint Color)
{
    /// <summary>
    /// The bone gets the top eight bits, so it must lie between 0 and 255; 256 would wrap to 0.
    /// </summary>
    public static uint PackFacing(Vector3 normal, int bone) =>
        Signed(normal.X) | Signed(normal.Y) << 8 | Signed(normal.Z) << 16 | (uint)bone << 24;

    public static uint PackColor(Vector3 color, float gloss) =>
        Unsigned(color.X) | Unsigned(color.Y) << 8 | Unsigned(color.Z) << 16 | Unsigned(gloss) << 24;

    /// <summary>
    /// The sbyte casts restore the sign and drop the higher bytes: 0x81 becomes -127, thus -1.
    /// </summary>
    public readonly Vector3 Normal => new Vector3((sbyte)Facing, (sbyte)(Facing >> 8), (sbyte)(Facing >> 16)) / 127;

    /// <summary>Without its gloss.</summary>
    public readonly Vector3 Paint => new Vector3(Color & 255, Color >> 8 & 255, Color >> 16 & 255) / 255;

    /// <summary>
    /// Without the step through byte, a negative value would spread its sign over the neighbouring
    /// bytes.
    /// </summary>
    static uint Signed(float value) => (byte)(sbyte)MathF.Round(Math.Clamp(value, -1, 1) * 127);
    static uint Unsigned(float value) => (uint)MathF.Round(Math.Clamp(value, 0, 1) * 255);
}

/// <summary>A finished model: triangles with colours and baked occlusion, ready to be drawn.</summary>
public sealed record Mesh(Vertex[] Vertices, ushort[] Indices) : IShared
{
    (Vector3 Middle, float Radius)? reach;

    public int Triangles => Indices.Length / 3;

    /// <summary>A ball around all corners.</summary>
    public (Vector3 Middle, float Radius) Reach => reach ??= Measure();

    (Vector3, float) Measure()
    {
        // Without corners the box below would stay inside out.
        if (Vertices.Length == 0)
            return default;
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        foreach (var vertex in Vertices)
            (low, high) = (Vector3.Min(low, vertex.Position), Vector3.Max(high, vertex.Position));
        var (middle, radius) = ((low + high) / 2, 0f);
        // Holds the squared distance until the return, which saves a root per corner.
        foreach (var vertex in Vertices)
            radius = MathF.Max(radius, Vector3.DistanceSquared(middle, vertex.Position));
        return (middle, MathF.Sqrt(radius));
    }

    /// <summary>
    /// Identity replaces the record's own comparison, which would include the cached ball: the hash
    /// would change once Reach was read, and the mesh would be lost as a dictionary key.
    /// </summary>
    public bool Equals(Mesh? other) => ReferenceEquals(this, other);
    public override int GetHashCode() => System.Runtime.CompilerServices.RuntimeHelpers.GetHashCode(this);
}
