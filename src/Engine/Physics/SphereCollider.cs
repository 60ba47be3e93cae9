/*
 * A ball, given as a core without extent and a roundness around it.
 */
using System;

namespace Quillmar.Engine;

public sealed class SphereCollider : Collider
{
    [Authored] float radius = 0.5f;

    /// <summary>Grows with the largest scale of the object.</summary>
    public float Radius { get => radius; set => Set(ref radius, value); }

    /// <summary>
    /// Axes of length 1, 3 and 2 with radius 0.5 give roundness 1.5.
    /// </summary>
    private protected override (Block, float) Measure(Vector3 middle, Vector3 x, Vector3 y, Vector3 z) =>
        (new(middle, default, default, default), radius * MathF.Max(x.Length(), MathF.Max(y.Length(), z.Length())));
}
