using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>Places that never change, within one object.</summary>
public sealed record Standing(Matrix4x4[] Places) : IShared;

/// <summary>Copies of one model that stand still for ever: woods, grass, fences. They follow only their object.</summary>
public sealed class StillSwarm : SwarmRenderer
{
    [Authored] public Standing Standing = null!;

    Placement[] placed = [];
    (Vector3 Middle, float Radius) reach;
    int version = -1;

    public override (Vector3 Middle, float Radius) Reach
    {
        get
        {
            Follow();
            return reach;
        }
    }

    public override void Place(List<Placement> places)
    {
        Follow();
        places.AddRange(placed);
    }

    void Follow()
    {
        // Asked first, since only a known place reports its changes.
        var world = Transform.World;
        if (version == Transform.Version)
            return;
        version = Transform.Version;
        placed = new Placement[Standing.Places.Length];
        var (low, high) = (new Vector3(float.MaxValue), new Vector3(float.MinValue));
        for (var i = 0; i < placed.Length; i++)
        {
            var place = Standing.Places[i] * world;
            placed[i] = new(place);
            var middle = Vector3.Transform(Mesh.Reach.Middle, place);
            var radius = new Vector3(Mesh.Reach.Radius * Frustum.LargestScale(place));
            (low, high) = (Vector3.Min(low, middle - radius), Vector3.Max(high, middle + radius));
        }
        reach = ((low + high) / 2, Vector3.Distance(low, high) / 2);
    }
}
