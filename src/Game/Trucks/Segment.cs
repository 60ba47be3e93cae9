using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A lane of the world's roads. Trucks go from one way point to the next.</summary>
public class Segment : SceneComponent
{
    /// <summary>Those that may follow. Trucks take the first.</summary>
    [Authored] public List<Segment> nextSegments = [];
    /// <summary>Its place among the lanes of <see cref="TrafficMgr"/>.</summary>
    [Authored] public int id;
    /// <summary>In driving order.</summary>
    [Authored] public List<Waypoint> waypoints = [];

    Vector3[]? places;

    /// <summary>As they were when first asked for.</summary>
    public IReadOnlyList<Vector3> GetWayPointPoses() => places ??= [.. waypoints.Select(point => point.Transform.Position)];

    /// <summary>Ends before the places where so many others wait.</summary>
    public List<Vector3> GetWayPointPoses(int queuePosition) => [.. GetWayPointPoses().SkipLast(queuePosition)];

    /// <summary>The lane is widest in the middle between two way points.</summary>
    public bool IsOnSegment(Vector3 pos)
    {
        var way = GetWayPointPoses();
        for (var i = 1; i < way.Count; i++)
            if (MathF.Abs(Vector3.Distance(pos, way[i - 1]) + Vector3.Distance(pos, way[i])
                - Vector3.Distance(way[i - 1], way[i])) < TrafficMgr.S.segDetectThresh)
                return true;
        return false;
    }
}
