using System.Collections.Generic;

namespace Quillmar.Engine;

public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance);

/// <summary>Moves bodies, tells triggers who came and went, and answers what is where.</summary>
public static class Physics
{
    /// <summary>The mask of all layers.</summary>
    public const int Everything = -1;

    public static readonly Vector3 Gravity = new(0, -9.81f, 0);

    internal static void Step()
    {
        // What came to life in this step has started before it hears of contacts.
        HookLists.Start();
        Body.StepAll();
        Contacts.Step();
    }

    /// <summary>The nearest solid on the layers of the mask. What the ray begins in does not count.</summary>
    public static bool RayCast(Vector3 origin, Vector3 direction, float distance, int mask, out RayHit hit) =>
        ColliderTree.RayCast(origin, Vector3.Normalize(direction), distance, mask, out hit);

    /// <summary>All solids on the way, the nearest first.</summary>
    public static void RayCastAll(Vector3 origin, Vector3 direction, float distance, int mask, List<RayHit> hits)
    {
        hits.Clear();
        ColliderTree.RayCastAll(origin, Vector3.Normalize(direction), distance, mask, hits);
        hits.Sort(static (one, other) => one.Distance.CompareTo(other.Distance));
    }

    /// <summary>Solids and triggers that touch the ball.</summary>
    public static void FindInSphere(Vector3 center, float radius, int mask, List<Collider> found) =>
        Find(new(center, default, default, default), radius, mask, found);

    /// <summary>Solids and triggers that touch the box.</summary>
    public static void FindInBox(Vector3 center, Vector3 size, Quaternion rotation, int mask, List<Collider> found)
    {
        var half = size / 2;
        Find(new(center, Vector3.Transform(new(half.X, 0, 0), rotation),
            Vector3.Transform(new(0, half.Y, 0), rotation), Vector3.Transform(new(0, 0, half.Z), rotation)), 0, mask, found);
    }

    static void Find(Block core, float roundness, int mask, List<Collider> found)
    {
        found.Clear();
        var reach = core.Reach + new Vector3(roundness);
        var (low, high) = (core.Middle - reach, core.Middle + reach);
        ColliderTree.Find(low, high, mask, found);
        for (var i = found.Count - 1; i >= 0; i--)
            if (!found[i].Touches(core, roundness, low, high))
                found.RemoveAt(i);
    }
}
