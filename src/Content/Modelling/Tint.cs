/*
 * Unpacks 0xRRGGBB into a vector of 0 to 1 per channel, reckons on that, and packs the result
 * back, clamped and rounded to whole bytes.
 */
using System;

namespace Quillmar.Content;

/// <summary>Arithmetic on colours written as 0xRRGGBB.</summary>
public static class Tint
{
    public static Vector3 ToVector(uint color) =>
        new Vector3(color >> 16 & 255, color >> 8 & 255, color & 255) / 255;

    public static uint FromVector(Vector3 color)
    {
        color = Vector3.Clamp(color, Vector3.Zero, Vector3.One) * 255;
        return (uint)MathF.Round(color.X) << 16 | (uint)MathF.Round(color.Y) << 8 | (uint)MathF.Round(color.Z);
    }

    public static uint Mix(uint from, uint to, float share) =>
        FromVector(Vector3.Lerp(ToVector(from), ToVector(to), share));

    /// <summary>Towards warm white: what the sun does to a surface.</summary>
    public static uint Lighter(uint color, float share = 0.25f) => Mix(color, 0xFFF6D8, share);

    /// <summary>Darker and more saturated, never grey.</summary>
    public static uint Darker(uint color, float share = 0.25f) => FromVector(Shade(ToVector(color), share));

    public static Vector3 Shade(Vector3 color, float share)
    {
        var gray = (color.X + color.Y + color.Z) / 3;
        // The target keeps the mean, since 1.35 - 0.35 = 1, but spreads the channels around it;
        // then 1 - share darkens. (0.8, 0.4, 0.3) with share 0.25 gives about (0.62, 0.29, 0.21).
        // A weak channel can fall below zero, hence the Max.
        return Vector3.Max(Vector3.Zero, Vector3.Lerp(color, (color * 1.35f) - new Vector3(gray * 0.35f), share) * (1 - share));
    }
}
