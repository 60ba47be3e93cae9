using System;

namespace Quillmar.Engine;

/// <summary>
/// Where a model, or one bone of it, stands; the tint covers its colours by the share in W. 64 bytes, as the shaders read it.
/// </summary>
public struct Placement(Matrix4x4 frame, Vector4 tint = default)
{
    public Vector4 X = new(frame.M11, frame.M21, frame.M31, frame.M41);
    public Vector4 Y = new(frame.M12, frame.M22, frame.M32, frame.M42);
    public Vector4 Z = new(frame.M13, frame.M23, frame.M33, frame.M43);
    public Vector4 Tint = tint;

    /// <summary>A ball of the model as it lies in the world, with its radius in W.</summary>
    public readonly Vector4 Carry(Vector3 middle, float radius)
    {
        var (point, scales) = (new Vector4(middle, 1), X * X + Y * Y + Z * Z);
        return new(Vector4.Dot(X, point), Vector4.Dot(Y, point), Vector4.Dot(Z, point),
            radius * MathF.Sqrt(MathF.Max(scales.X, MathF.Max(scales.Y, scales.Z))));
    }

    /// <summary>Yaw in degrees.</summary>
    public static Placement At(float x, float y, float z, float yaw = 0, float scale = 1) =>
        new(Matrix4x4.CreateScale(scale) * Matrix4x4.CreateRotationY(yaw * MathF.PI / 180) * Matrix4x4.CreateTranslation(x, y, z));
}
