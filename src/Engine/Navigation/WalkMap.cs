using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>
/// Free and blocked cells, and the shortest ways over the free ones. Places are measured in cells. Whoever walks the
/// shortest way turns only where something blocked sticks out, so a search looks at these corners alone.
/// </summary>
sealed class WalkMap
{
    sealed class Corner(Vector2 place)
    {
        public readonly Vector2 Place = place;
        public readonly List<Corner> Seen = [];
        public float Way;
        public Corner? Before;
    }

    readonly int width, depth;
    readonly bool[] isFree;
    readonly List<Corner> corners = [];
    readonly PriorityQueue<Corner, float> open = new();

    public WalkMap(int width, int depth)
    {
        (this.width, this.depth, isFree) = (width, depth, new bool[width * depth]);
        Array.Fill(isFree, true);
    }

    /// <summary>How many lines of sight all searches have drawn.</summary>
    public static long Effort { get; private set; }

    public int Cell(Vector2 place) => Math.Clamp((int)place.Y, 0, depth - 1) * width + Math.Clamp((int)place.X, 0, width - 1);

    public void Block(int x, int z) => isFree[z * width + x] = false;
    bool IsFree(int x, int z) => (uint)x < (uint)width && (uint)z < (uint)depth && isFree[z * width + x];
    public bool IsFree(Vector2 place) => IsFree((int)MathF.Floor(place.X), (int)MathF.Floor(place.Y));

    /// <summary>Makes it ready for searches when all is blocked that should be.</summary>
    public void Finish()
    {
        CloseIslands();
        for (var cell = 0; cell < isFree.Length; cell++)
            if (isFree[cell] && IsCorner(cell % width, cell / width))
                corners.Add(new(new(cell % width + 0.5f, cell / width + 0.5f)));
        for (var i = 0; i < corners.Count; i++)
            for (var j = 0; j < i; j++)
                if (IsStraight(corners[i].Place, corners[j].Place))
                {
                    corners[i].Seen.Add(corners[j]);
                    corners[j].Seen.Add(corners[i]);
                }
    }

    /// <summary>Keeps the largest connected region: where nobody can get to, nobody shall go.</summary>
    void CloseIslands()
    {
        var region = new int[isFree.Length];
        var (largest, most, reached) = (0, 0, new Stack<int>());
        for (var start = 0; start < isFree.Length; start++)
        {
            if (!isFree[start] || region[start] != 0)
                continue;
            var size = 0;
            Reach(start % width, start / width);
            while (reached.TryPop(out var cell))
            {
                size++;
                var (x, z) = (cell % width, cell / width);
                Reach(x - 1, z);
                Reach(x + 1, z);
                Reach(x, z - 1);
                Reach(x, z + 1);
            }
            if (size > most)
                (largest, most) = (start + 1, size);

            void Reach(int x, int z)
            {
                if (!IsFree(x, z) || region[z * width + x] != 0)
                    return;
                region[z * width + x] = start + 1;
                reached.Push(z * width + x);
            }
        }
        for (var cell = 0; cell < isFree.Length; cell++)
            isFree[cell] &= region[cell] == largest;
    }

    bool IsCorner(int x, int z)
    {
        for (var dx = -1; dx <= 1; dx += 2)
            for (var dz = -1; dz <= 1; dz += 2)
                if (!IsFree(x + dx, z + dz) && IsFree(x + dx, z) && IsFree(x, z + dz))
                    return true;
        return false;
    }

    /// <summary>The place itself if it is free, else the middle of the nearest free cell.</summary>
    public Vector2 NearestFree(Vector2 place)
    {
        if (IsFree(place))
            return place;
        var (x, z) = (Math.Clamp((int)place.X, 0, width - 1), Math.Clamp((int)place.Y, 0, depth - 1));
        var (best, nearest) = (place, float.MaxValue);
        // Rings of cells around it; a corner of one ring lies farther away than the sides of the next ones.
        for (var ring = 0; ring <= Math.Max(width, depth) && (ring - 1) * (ring - 1) <= nearest; ring++)
            for (var dz = -ring; dz <= ring; dz++)
                for (var dx = -ring; dx <= ring; dx += Math.Abs(dz) == ring ? 1 : 2 * ring)
                {
                    var middle = new Vector2(x + dx + 0.5f, z + dz + 0.5f);
                    var distance = Vector2.DistanceSquared(place, middle);
                    if (distance < nearest && IsFree(x + dx, z + dz))
                        (best, nearest) = (middle, distance);
                }
        return best;
    }

    /// <summary>Whether the straight line touches free cells only.</summary>
    public bool IsStraight(Vector2 from, Vector2 to)
    {
        Effort++;
        var (x, z, way) = ((int)MathF.Floor(from.X), (int)MathF.Floor(from.Y), to - from);
        var (stepX, stepZ) = (Math.Sign(way.X), Math.Sign(way.Y));
        // How far along the line the next borders lie, and how far apart they are.
        var (gapX, gapZ) = (MathF.Abs(1 / way.X), MathF.Abs(1 / way.Y));
        var nextX = stepX == 0 ? float.MaxValue : gapX * (stepX > 0 ? x + 1 - from.X : from.X - x);
        var nextZ = stepZ == 0 ? float.MaxValue : gapZ * (stepZ > 0 ? z + 1 - from.Y : from.Y - z);
        for (var left = Math.Abs((int)MathF.Floor(to.X) - x) + Math.Abs((int)MathF.Floor(to.Y) - z); IsFree(x, z); left--)
            if (left == 0)
                return true;
            else if (nextX < nextZ)
                (x, nextX) = (x + stepX, nextX + gapX);
            else
                (z, nextZ) = (z + stepZ, nextZ + gapZ);
        return false;
    }

    /// <summary>Where the shortest way turns between two free places that do not see each other.</summary>
    public Vector2[] Find(Vector2 from, Vector2 to)
    {
        open.Clear();
        foreach (var corner in corners)
        {
            corner.Way = float.MaxValue;
            if (IsStraight(from, corner.Place))
                Reach(corner, null, Vector2.Distance(from, corner.Place), to);
        }
        // The goal itself takes part as soon as a corner sees it.
        var goal = new Corner(to) { Way = float.MaxValue };
        while (open.TryDequeue(out var corner, out var total))
        {
            if (corner == goal)
                break;
            if (total > corner.Way + Vector2.Distance(corner.Place, to))
                continue;
            foreach (var next in corner.Seen)
                Reach(next, corner, corner.Way + Vector2.Distance(corner.Place, next.Place), to);
            if (IsStraight(corner.Place, to))
                Reach(goal, corner, corner.Way + Vector2.Distance(corner.Place, to), to);
        }
        var turns = new List<Vector2>();
        for (var corner = goal.Before; corner != null; corner = corner.Before)
            turns.Add(corner.Place);
        turns.Reverse();
        return [.. turns];
    }

    void Reach(Corner corner, Corner? before, float way, Vector2 to)
    {
        if (way >= corner.Way)
            return;
        (corner.Way, corner.Before) = (way, before);
        open.Enqueue(corner, way + Vector2.Distance(corner.Place, to));
    }
}
