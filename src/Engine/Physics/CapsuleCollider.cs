/*
 * Gives Collider a capsule: a line along the object's y axis, rounded by a radius.
 */
using System;

namespace Quillmar.Engine;

/// <summary>Stands upright in its object.</summary>
public sealed class CapsuleCollider : Collider
{
    [Authored] float radius = 0.5f, height = 2;

    public float Radius { get => radius; set => Set(ref radius, value); }

    /// <summary>From end to end, both round caps included.</summary>
    public float Height { get => height; set => Set(ref height, value); }

    private protected override (Block, float) Measure(Vector3 middle, Vector3 x, Vector3 y, Vector3 z)
    {
        var (round, length) = (radius * MathF.Max(x.Length(), z.Length()), y.Length());
        // Height 2 and radius 0.5 leave a line of 0.5 each way. At height 1 or less it shrinks to
        // a point, a ball; this also keeps a y axis of length 0 from being divided by.
        var half = MathF.Max(0, height / 2 * length - round);
        return (new(middle, default, half == 0 ? default : y / length * half, default), round);
    }
}
