using System;

namespace Quillmar.Content;

/// <summary>Movements without end, for parts of buildings and for everything that lives in the meadows.</summary>
public static class Motion
{
    const float Degree = MathF.PI / 180;

    /// <summary>Turns about an axis, in degrees a second.</summary>
    public static Func<float, Matrix4x4> Spin(Vector3 axis, float speed) =>
        time => Matrix4x4.CreateFromAxisAngle(axis, time * speed * Degree);

    /// <summary>Swings to both sides of its rest.</summary>
    public static Func<float, Matrix4x4> Sway(Vector3 axis, float degrees, float seconds, float phase = 0) =>
        time => Matrix4x4.CreateFromAxisAngle(axis, degrees * Degree * MathF.Sin((time / seconds + phase) * MathF.Tau));

    /// <summary>Moves to and fro between both ends of a line through its rest.</summary>
    public static Func<float, Matrix4x4> Slide(Vector3 reach, float seconds, float phase = 0) =>
        time => Matrix4x4.CreateTranslation(reach * MathF.Sin((time / seconds + phase) * MathF.Tau));

    /// <summary>Goes round in a circle, looking ahead.</summary>
    public static Func<float, Matrix4x4> Circle(float radius, float seconds, float phase = 0) => time =>
    {
        var angle = (time / seconds + phase) * MathF.Tau;
        var (sin, cos) = MathF.SinCos(angle);
        return Matrix4x4.CreateRotationY(angle + MathF.PI / 2) * Matrix4x4.CreateTranslation(sin * radius, 0, cos * radius);
    };

    /// <summary>Runs on along a line and starts again; both ends should lie under something.</summary>
    public static Func<float, Matrix4x4> Run(Vector3 way, float seconds, float phase) =>
        time => Matrix4x4.CreateTranslation(way * ((time / seconds + phase) % 1));

    /// <summary>Two movements at once, the second around the first.</summary>
    public static Func<float, Matrix4x4> Then(this Func<float, Matrix4x4> first, Func<float, Matrix4x4> second) =>
        time => first(time) * second(time);
}
