/*
 * Reduces a view matrix to six planes and tests balls against them. The constructor scales each
 * plane so that its dot product with a point is a distance in world units, which both tests
 * compare with the radius.
 */
using System;

namespace Quillmar.Engine;

/// <summary>The space that a camera or a light sees, as six planes that look inwards.</summary>
public readonly struct Frustum
{
    readonly Vector4 left, right, bottom, top, near, far;

    public Frustum(Camera camera) : this(camera.View * camera.Projection)
    {
    }

    /// <param name="view">From the world to the screen, with depths from 0 to 1.</param>
    public Frustum(Matrix4x4 view)
    {
        // Points are row vectors, so these columns yield a point's clip coordinates. It is inside
        // while -w <= x <= w, -w <= y <= w and 0 <= z <= w; each plane below is one of these
        // conditions.
        var (x, y, z, w) = (Column(view.M11, view.M21, view.M31, view.M41), Column(view.M12, view.M22, view.M32, view.M42),
            Column(view.M13, view.M23, view.M33, view.M43), Column(view.M14, view.M24, view.M34, view.M44));
        left = Plane(w + x);
        right = Plane(w - x);
        bottom = Plane(w + y);
        top = Plane(w - y);
        near = Plane(z);
        far = Plane(w - z);

        static Vector4 Column(float a, float b, float c, float d) => new(a, b, c, d);
        static Vector4 Plane(Vector4 plane) => plane / new Vector3(plane.X, plane.Y, plane.Z).Length();
    }

    public bool Touches(Vector3 middle, float radius)
    {
        var point = new Vector4(middle, 1);
        // Near an edge a ball outside may still pass, so only false is certain.
        return Vector4.Dot(left, point) >= -radius && Vector4.Dot(right, point) >= -radius && Vector4.Dot(bottom, point) >= -radius
            && Vector4.Dot(top, point) >= -radius && Vector4.Dot(near, point) >= -radius && Vector4.Dot(far, point) >= -radius;
    }

    /// <summary>A ball may touch it on its way between two places.</summary>
    public bool Touches(Vector3 from, Vector3 to, float radius)
    {
        var (start, end) = (new Vector4(from, 1), new Vector4(to, 1));
        return Reaches(left) && Reaches(right) && Reaches(bottom) && Reaches(top) && Reaches(near) && Reaches(far);

        // Only a plane with both ends behind it rules the way out; leaving on the left and ending
        // on the right still counts.
        bool Reaches(Vector4 plane) => Vector4.Dot(plane, start) >= -radius || Vector4.Dot(plane, end) >= -radius;
    }

    /// <summary>
    /// Rows are the carried axes; lengths 1, 2 and 3 give 3.
    /// </summary>
    public static float LargestScale(in Matrix4x4 frame) =>
        MathF.Sqrt(MathF.Max(frame.M11 * frame.M11 + frame.M12 * frame.M12 + frame.M13 * frame.M13,
        MathF.Max(frame.M21 * frame.M21 + frame.M22 * frame.M22 + frame.M23 * frame.M23,
            frame.M31 * frame.M31 + frame.M32 * frame.M32 + frame.M33 * frame.M33)));
}
