using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>
/// Where people can walk in the loaded world: a grid, scanned from the solids of the layers Building and Edge. It finds
/// a way from anywhere to anywhere; ends that nobody can reach are replaced by the nearest free place. Its object stands
/// at the height of the ground.
/// </summary>
public sealed class PathGrid : SceneComponent
{
    const int MostRoutes = 20_000;

    /// <summary>Corners of the scanned area (x, z). Without them it is what the solids of the layer Edge enclose.</summary>
    [Authored] public Vector2 Low, High;
    [Authored] public float CellSize = 0.5f;

    /// <summary>The distance that walkers keep from solids.</summary>
    [Authored] public float Margin = 0.4f;

    readonly Dictionary<(int From, int To), Vector2[]> routes = [];

    /// <summary>Without one all is free: nothing was scanned, or nothing stands there.</summary>
    WalkMap? map;
    Vector2 corner;

    static PathGrid() => Statics.OnReset(() => Current = null);

    /// <summary>The one that was scanned last.</summary>
    public static PathGrid? Current { get; private set; }

    protected internal override void OnDestroyed()
    {
        if (Current == this)
            Current = null;
    }

    public void Scan()
    {
        foreach (var _ in ScanSteps()) ;
    }

    /// <summary>Scans bit by bit and reports how far it is, from 0 to 1. Until the end the last scan holds.</summary>
    public IEnumerable<float> ScanSteps()
    {
        const int Steps = 20;
        var solids = new List<Collider>();
        var all = new Vector3(float.MaxValue / 4);
        ColliderTree.Find(-all, all, 1 << Layers.Building | 1 << Layers.Edge, solids);
        solids.RemoveAll(static solid => solid.IsTrigger);
        var (low, high) = Low == High ? Enclosed(solids) : (Low, High);
        var size = (high - low) / CellSize;
        var scanned = solids.Count == 0 ? null : new WalkMap((int)MathF.Ceiling(size.X) + 1, (int)MathF.Ceiling(size.Y) + 1);
        for (var step = 0; step < Steps; step++)
        {
            for (var i = step; i < solids.Count; i += Steps)
                Block(scanned!, low, high, solids[i]);
            yield return (step + 1) / (Steps + 1f);
        }
        scanned?.Finish();
        (map, corner, Current) = (scanned, low, this);
        routes.Clear();
        yield return 1;
    }

    static (Vector2, Vector2) Enclosed(List<Collider> solids)
    {
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        var edges = solids.FindAll(static solid => solid.Object.Layer == Layers.Edge);
        foreach (var solid in edges.Count > 0 ? edges : solids)
            (low, high) = (Vector2.Min(low, new(solid.Low.X, solid.Low.Z)), Vector2.Max(high, new(solid.High.X, solid.High.Z)));
        // Without a wall around it the world goes on behind its last building.
        var around = new Vector2(edges.Count > 0 ? 0 : 50);
        return (low - around, high + around);
    }

    /// <summary>Blocks all cells in which somebody upright would come too near. What is lower than a step blocks nobody.</summary>
    void Block(WalkMap scanned, Vector2 low, Vector2 high, Collider solid)
    {
        var from = Vector2.Max(Vector2.Zero, (new Vector2(solid.Low.X - Margin, solid.Low.Z - Margin) - low) / CellSize);
        var to = (Vector2.Min(high, new(solid.High.X + Margin, solid.High.Z + Margin)) - low) / CellSize;
        for (var z = (int)from.Y; z <= to.Y; z++)
            for (var x = (int)from.X; x <= to.X; x++)
            {
                var middle = new Vector3(low.X + (x + 0.5f) * CellSize, Transform.Position.Y + 1, low.Y + (z + 0.5f) * CellSize);
                var reach = new Vector3(Margin, 0.7f, Margin);
                if (solid.Touches(new Block(middle, default, new(0, 0.7f - Margin, 0), default), Margin, middle - reach, middle + reach))
                    scanned.Block(x, z);
            }
    }

    Vector2 ToMap(Vector3 place) => (new Vector2(place.X, place.Z) - corner) / CellSize;
    Vector3 ToWorld(Vector2 place, float height) => new(corner.X + place.X * CellSize, height, corner.Y + place.Y * CellSize);

    public bool IsFree(Vector3 place) => map == null || map.IsFree(ToMap(place));

    /// <summary>The place itself if people can walk there.</summary>
    public Vector3 NearestFree(Vector3 place) => IsFree(place) ? place : ToWorld(map!.NearestFree(ToMap(place)), place.Y);

    /// <summary>In the world that was scanned last; straight if there is none.</summary>
    public static Route Way(Vector3 from, Vector3 to) => Current?.Find(from, to) ?? new([from, to with { Y = from.Y }]);

    /// <summary>All at the height of the start. A way between the same cells is not searched twice.</summary>
    public Route Find(Vector3 from, Vector3 to)
    {
        var height = from.Y;
        if (map == null)
            return new([from, to with { Y = height }]);
        var (start, goal) = (map.NearestFree(ToMap(from)), map.NearestFree(ToMap(to)));
        var turns = map.IsStraight(start, goal) ? [] : Turns(start, goal);
        var points = new List<Vector3>(turns.Length + 3) { from };
        if (!IsFree(from))
            points.Add(ToWorld(start, height));
        foreach (var turn in turns)
            points.Add(ToWorld(turn, height));
        points.Add(IsFree(to) ? to with { Y = height } : ToWorld(goal, height));
        return new([.. points]);
    }

    Vector2[] Turns(Vector2 start, Vector2 goal)
    {
        var ends = (map!.Cell(start), map.Cell(goal));
        if (routes.TryGetValue(ends, out var known) && known.Length > 0
            && map.IsStraight(start, known[0]) && map.IsStraight(known[^1], goal))
            return known;
        if (routes.Count >= MostRoutes)
            routes.Clear();
        return routes[ends] = map.Find(start, goal);
    }
}
