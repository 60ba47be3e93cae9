using System;
using Matrix3x2 = System.Numerics.Matrix3x2;

namespace Quillmar.Engine;

/// <summary>What everything above a control does to the way it is seen. The clip is left, bottom, right and top in pixels.</summary>
record struct View(Vector4 Clip, float Alpha, bool IsGray, bool TakesTouches, Canvas Canvas, Matrix3x2? Motion, float Light = 0)
{
    public readonly Matrix3x2 ToPixels(RectTransform rect) => Motion is { } motion ? rect.ToPixels * motion : rect.ToPixels;

    /// <summary>Nothing below is seen beyond the rectangle.</summary>
    public void Cut(RectTransform rect)
    {
        var (low, high) = Bounds(rect.Rect, ToPixels(rect));
        Clip = new(MathF.Max(Clip.X, low.X), MathF.Max(Clip.Y, low.Y), MathF.Min(Clip.Z, high.X), MathF.Min(Clip.W, high.Y));
    }

    /// <summary>False if nothing is to be seen of it yet.</summary>
    public bool Pass(RectTransform rect)
    {
        var (scale, offset, alpha) = rect.Passage;
        var frame = ToPixels(rect);
        Motion = (Motion ?? Matrix3x2.Identity) * Matrix3x2.CreateScale(scale, Vector2.Transform(rect.Rect.Middle, frame))
            * Matrix3x2.CreateTranslation(Vector2.TransformNormal(offset, frame));
        Alpha *= alpha;
        return alpha > 0 && scale > 0;
    }

    /// <summary>About its middle, wherever it is hung up.</summary>
    public void Grow(RectTransform rect) => Motion =
        (Motion ?? Matrix3x2.Identity) * Matrix3x2.CreateScale(rect.Motion.Scale, Vector2.Transform(rect.Rect.Middle, ToPixels(rect)));

    public void Shift(RectTransform rect)
    {
        var frame = ToPixels(rect);
        var shift = Vector2.TransformNormal(rect.Motion.ChildrenOffset, frame);
        Motion = (Motion ?? Matrix3x2.Identity) * Matrix3x2.CreateTranslation(shift);
    }

    /// <summary>Moves everything by less than a pixel, so that the rectangle's pivot lies on a whole one.</summary>
    public void Round(RectTransform rect)
    {
        var frame = ToPixels(rect);
        Motion = (Motion ?? Matrix3x2.Identity)
            * Matrix3x2.CreateTranslation(MathF.Round(frame.M31) - frame.M31, MathF.Round(frame.M32) - frame.M32);
    }

    /// <summary>The upright rectangle around a rectangle that may be turned.</summary>
    public static (Vector2 Low, Vector2 High) Bounds(Rect rect, Matrix3x2 frame)
    {
        var middle = Vector2.Transform(rect.Middle, frame);
        var reach = new Vector2(MathF.Abs(rect.Width * frame.M11) + MathF.Abs(rect.Height * frame.M21),
            MathF.Abs(rect.Width * frame.M12) + MathF.Abs(rect.Height * frame.M22)) / 2;
        return (middle - reach, middle + reach);
    }
}
