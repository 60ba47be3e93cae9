using System;
using Quillmar.Engine;

namespace Tolvane;

public static partial class CustomExtensions
{
    const float Degree = MathF.PI / 180, OrdinaryDotsPerInch = 160;

    /// <summary>Turned about the other place in the horizontal plane.</summary>
    public static Vector3 RotatePosAroundPos(Vector3 pos1, Vector3 pos2, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle * Degree);
        var (x, z) = (pos1.X - pos2.X, pos1.Z - pos2.Z);
        return new(pos2.X + x * cos - z * sin, pos1.Y, pos2.Z + x * sin + z * cos);
    }

    public static float Pixel2DP(float pixel) => pixel * OrdinaryDotsPerInch / DotsPerInch;
    public static float DP2Pixel(float dp) => DotsPerInch / OrdinaryDotsPerInch * dp;

    /// <summary>Some screens do not know it.</summary>
    static float DotsPerInch => App.Device.DotsPerInch is > 0 and var dots ? dots : OrdinaryDotsPerInch;
}
