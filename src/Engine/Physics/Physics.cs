using System.Collections.Generic;

namespace Quillmar.Engine;

public readonly record struct RayHit(Collider Collider, Vector3 Point, Vector3 Normal, float Distance);

/// <summary>Bodies, triggers and ray casts.</summary>
public static class Physics
{
    public const int Everything = -1;

    internal static void Step() { }

    /// <summary>The nearest solid on the layers of the mask.</summary>
    public static bool RayCast(Vector3 origin, Vector3 direction, float distance, int mask, out RayHit hit)
    {
        hit = default;
        return false;
    }

    /// <summary>All solids on the way, the nearest first.</summary>
    public static void RayCastAll(Vector3 origin, Vector3 direction, float distance, int mask, List<RayHit> hits) => hits.Clear();

    /// <summary>Solids and triggers that touch the ball.</summary>
    public static void FindInSphere(Vector3 center, float radius, int mask, List<Collider> found) => found.Clear();

    /// <summary>Solids and triggers that touch the box.</summary>
    public static void FindInBox(Vector3 center, Vector3 size, Quaternion rotation, int mask, List<Collider> found) => found.Clear();
}
