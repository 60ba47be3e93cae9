using System;

namespace Tolvane;

/// <summary>Points around a place.</summary>
public static class OstwenMathHelper
{
    const float Degree = 0.0175f, GoldenAngle = 2.3999631f;

    /// <summary>On a level circle; 0 degrees is +x, 90 is +z.</summary>
    public static Vector3 GetCirlePosByRadius(Vector3 origin, float angle, float r)
    {
        var (sin, cos) = MathF.SinCos(angle * Degree);
        return origin + new Vector3(cos, 0, sin) * r;
    }

    /// <summary>So many points spread evenly over a ball.</summary>
    public static Vector3[] CalualteSphere(int divid, float radius)
    {
        var points = new Vector3[Math.Max(0, divid)];
        for (var i = 0; i < points.Length; i++)
        {
            var y = (2f * i + 1) / divid - 1;
            var (sin, cos) = MathF.SinCos(i * GoldenAngle);
            var ring = MathF.Sqrt(1 - y * y);
            points[i] = new Vector3(cos * ring, y, sin * ring) * radius;
        }
        return points;
    }

    /// <summary>A ball's points by longitude and latitude, denser towards its poles.</summary>
    public static Vector3[] GenerateSphereVectro3(float radius, int thetaPortion, int phiPortion)
    {
        var points = new Vector3[thetaPortion * phiPortion];
        for (var i = 0; i < points.Length; i++)
        {
            var (line, place) = Math.DivRem(i, phiPortion);
            var (sinTheta, cosTheta) = MathF.SinCos(MathF.Tau * line / thetaPortion);
            var (sinPhi, cosPhi) = MathF.SinCos(MathF.Tau * place / phiPortion);
            points[i] = new Vector3(sinTheta * cosPhi, sinTheta * sinPhi, cosTheta) * radius;
        }
        return points;
    }
}
