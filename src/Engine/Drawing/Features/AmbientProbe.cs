using System;

namespace Game.Core.Rendering;

/// <summary>Light that comes from all around, as nine coefficients for each colour: the light of every direction, very softly.</summary>
public sealed class AmbientProbe : Quillmar.Engine.IShared
{
    public readonly Vector3[] Coefficients = new Vector3[9];

    public void Clear() => Array.Clear(Coefficients);

    /// <summary>What a surface with this facing gets.</summary>
    public Vector3 LightOn(Vector3 facing)
    {
        var (c, x, y, z) = (Coefficients, facing.X, facing.Y, facing.Z);
        return c[0] + c[1] * y + c[2] * z + c[3] * x + c[4] * (x * y) + c[5] * (y * z) + c[6] * (3 * z * z - 1)
            + c[7] * (x * z) + c[8] * (x * x - y * y);
    }
}
