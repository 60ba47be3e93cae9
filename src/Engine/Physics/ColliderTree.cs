/*
 * Keeps colliders in a tree of bounding boxes and answers box and ray queries from it. Renew only
 * queues a collider; Refresh, which the queries run first, measures the queued ones that are
 * active and places them in the tree. Placed colliders also go into News, which fills up until
 * ForgetNews empties it. The lists and the ray mask are shared by all calls, so two queries must
 * not overlap.
 */
using System;
using System.Collections.Generic;
using System.Runtime.InteropServices;
using Jitter2.Collision;
using Jitter2.LinearMath;

namespace Quillmar.Engine;

/// <summary>Knows which colliders are near a place. What stands still costs nothing.</summary>
static class ColliderTree
{
    static readonly List<Collider> stale = [];
    static readonly List<IDynamicTreeProxy> near = [];
    /// <summary>
    /// One delegate serves all casts, so it cannot capture a mask; RayCast leaves it in rayMask
    /// first.
    /// </summary>
    static readonly DynamicTree.RayCastFilterPre isSolid = static proxy => IsSolid((Collider)proxy, rayMask);
    static DynamicTree tree = null!;
    static int rayMask;

    static ColliderTree()
    {
        Statics.OnReset(Reset);
        Reset();
    }

    /// <summary>Those that changed since the last look for contacts.</summary>
    public static readonly List<Collider> News = [];

    static void Reset()
    {
        // Turns down all pairs, as overlaps are looked up by query alone.
        tree = new((_, _) => false);
        stale.Clear();
        News.Clear();
    }

    /// <summary>It is measured when somebody wants to know.</summary>
    public static void Renew(Collider collider)
    {
        if (collider.IsStale)
            return;
        collider.IsStale = true;
        stale.Add(collider);
    }

    public static void Remove(Collider collider)
    {
        if (collider.IsInTree)
            tree.RemoveProxy(collider);
    }

    /// <summary>Measures what has changed.</summary>
    public static void Refresh()
    {
        foreach (var collider in stale)
        {
            collider.IsStale = false;
            // One switched off while it waited is dropped from the queue unmeasured, and needs
            // another Renew.
            if (collider.IsActiveAndEnabled)
                Place(collider);
        }
        stale.Clear();
    }

    static void Place(Collider collider)
    {
        collider.Measure();
        // A newcomer takes no room to spare. One that has outgrown its room takes 0.5, so that
        // later small moves skip the tree update.
        if (!collider.IsInTree)
        {
            collider.TakeRoom(0);
            tree.AddProxy(collider, active: false);
        }
        else if (!collider.HasRoom)
        {
            // What has moved will go on moving.
            collider.TakeRoom(0.5f);
            tree.Update(collider);
        }
        // The flag keeps a collider from being listed twice, however often it is placed before
        // ForgetNews.
        if (collider.IsNews)
            return;
        collider.IsNews = true;
        News.Add(collider);
    }

    public static void ForgetNews()
    {
        foreach (var collider in News)
            collider.IsNews = false;
        News.Clear();
    }

    /// <summary>Adds all on the layers of the mask whose boxes meet the given one, the oldest first: every run is the same.</summary>
    public static void Find(Vector3 low, Vector3 high, int mask, List<Collider> found)
    {
        Refresh();
        near.Clear();
        tree.Query(near, new JBoundingBox(low, high));
        // The list may already hold finds of the caller. With 3 in it, sorting starts at index 3
        // and leaves those alone. Boxes in the tree can have room to spare, hence the second test
        // with IsWithin.
        var first = found.Count;
        foreach (Collider collider in near)
            if (Layers.Has(mask, collider.Object.Layer) && !collider.IsEmpty && collider.IsWithin(low, high))
                found.Add(collider);
        CollectionsMarshal.AsSpan(found)[first..].Sort(static (one, other) => one.Object.Id.CompareTo(other.Object.Id));
    }

    public static bool RayCast(Vector3 origin, Vector3 direction, float distance, int mask, out RayHit hit)
    {
        Refresh();
        rayMask = mask;
        // The point is origin plus direction times way, so the direction must have length 1 for
        // way to be a distance.
        var isHit = tree.RayCast(origin, direction, distance, isSolid, null, out var collider, out var normal, out var way);
        hit = isHit ? new((Collider)collider!, origin + direction * way, normal, way) : default;
        return isHit;
    }

    public static void RayCastAll(Vector3 origin, Vector3 direction, float distance, int mask, List<RayHit> hits)
    {
        Refresh();
        near.Clear();
        // This query knows no length, so farther hits are dropped below. Hits are appended
        // unsorted.
        tree.Query(near, (JVector)origin, (JVector)direction);
        foreach (var proxy in near)
            if (IsSolid((Collider)proxy, mask) && ((IRayCastable)proxy)
                .RayCast(origin, direction, out var normal, out var way) && way < distance)
                hits.Add(new((Collider)proxy, origin + direction * way, normal, way));
    }

    static bool IsSolid(Collider collider, int mask) => !collider.IsTrigger && !collider.IsEmpty && Layers.Has(mask, collider.Object.Layer);
}
