using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>Moves an upright shape as far as solids let it, along them where it cannot go straight on.</summary>
static class Sliding
{
    const float Tolerance = 0.001f;

    static readonly List<Collider> near = [], solids = [];

    /// <summary>Answers the way it can go. Speed against a solid is lost.</summary>
    public static Vector3 Move(Body body, Collider shape, Vector3 way, ref Vector3 velocity)
    {
        FindSolids(body, shape, way);
        if (solids.Count == 0 || shape.IsEmpty)
            return way;
        // If something solid grew around it, it is let out first.
        var at = PushOut(shape, default, ref velocity, out var isOut);
        if (!isOut)
            return FindWayOut(body, shape);
        // Each step is shorter than the shape is thick, so it cannot get behind a wall, however thin that is.
        var count = 1 + (int)(way.Length() * 2 / shape.Thickness);
        for (var i = 0; i < count; i++)
        {
            var next = PushOut(shape, at + way / count, ref velocity, out var isFree);
            if (!isFree || Vector3.Distance(at, next) > shape.Thickness)
                break;
            at = next;
        }
        // Standing on the ground is no movement.
        return MathF.Abs(at.Y) < Tolerance ? at with { Y = 0 } : at;
    }

    /// <summary>Two solids push it towards each other, and would hold it for ever: it leaves by the shortest way.</summary>
    static Vector3 FindWayOut(Body body, Collider shape)
    {
        const float Farthest = 4;
        const int Ways = 16;
        FindSolids(body, shape, new(Farthest));
        for (var away = shape.Thickness / 2; away < Farthest; away += shape.Thickness / 2)
            for (var i = 0; i < Ways; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / Ways);
                var at = new Vector3(sin, 0, cos) * away;
                if (!solids.Exists(solid => solid.IsWithin(shape.Low + at, shape.High + at) && solid.Depth(shape, at, out _) >= Tolerance))
                    return at;
            }
        return default;
    }

    static void FindSolids(Body body, Collider shape, Vector3 way)
    {
        near.Clear();
        solids.Clear();
        ColliderTree.Refresh();
        var reach = Vector3.Abs(way) + new Vector3(shape.Thickness);
        ColliderTree.Find(shape.Low - reach, shape.High + reach, Layers.StoppedBy(shape.Object.Layer), near);
        foreach (var solid in near)
            if (!solid.IsTrigger && solid.Body != body)
                solids.Add(solid);
    }

    static Vector3 PushOut(Collider shape, Vector3 at, ref Vector3 velocity, out bool isFree)
    {
        isFree = false;
        for (var round = 0; round < 8 && !isFree; round++)
        {
            isFree = true;
            foreach (var solid in solids)
            {
                if (!solid.IsWithin(shape.Low + at, shape.High + at))
                    continue;
                var depth = solid.Depth(shape, at, out var normal);
                if (depth < Tolerance)
                    continue;
                at += normal * depth;
                velocity -= normal * MathF.Min(0, Vector3.Dot(velocity, normal));
                isFree = false;
            }
        }
        return at;
    }
}
