using System.Collections.Generic;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>What a driver sees in front of the car.</summary>
/// <param name="Angle">In degrees from straight on.</param>
public readonly record struct Obstacle(Collider Collider, float Distance, float Angle);

/// <summary>A fan of rays before a car.</summary>
public readonly record struct ObstacleSensor(Transform Anchor, float Length, int Spacing, int Count)
{
    /// <summary>All that the rays hit, from the left to the right.</summary>
    public IEnumerable<Obstacle> Look(Vector3 forward)
    {
        var half = Count * 0.5f * Spacing;
        for (var angle = -half; angle <= half; angle += Spacing)
            if (Physics.RayCast(Anchor.Position, Vector3.Transform(forward, Transform.FromAngles(new(0, angle, 0))),
                Length, TrafficMgr.S.obstacles, out var hit))
                yield return new(hit.Collider, hit.Distance, angle);
    }
}
