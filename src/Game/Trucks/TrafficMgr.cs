using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

public enum ArrowDraw { FixedCount, ByLength, Off }

/// <summary>Knows the roads of the world. It belongs to a world's content and ends with it.</summary>
public sealed class TrafficMgr : TMonoSingleton<TrafficMgr>
{
    /// <summary>How far from a lane one may be and still be on it.</summary>
    [Authored] public float segDetectThresh = 0.1f;
    /// <summary>What cars brake for, besides each other.</summary>
    [Authored] public List<string> collisionLayers = [];

    // How a tool draws the lanes for whoever lays them out.
    [Authored] public bool hideGizmos;
    [Authored] public ArrowDraw arrowDrawType = ArrowDraw.ByLength;
    [Authored] public int arrowCount = 1;
    [Authored] public float arrowDistance = 5, arrowSizeWaypoint = 1, arrowSizeIntersection = 0.5f, waypointSize = 0.5f;
    [Authored] public Segment? curSegment;

    /// <summary>A lane's id is its place here.</summary>
    public List<Segment> segments { get; private set; } = [];
    public List<Intersection> intersections { get; private set; } = [];

    /// <summary>The mask of the layers that cars brake for.</summary>
    public int obstacles => Layers.Mask([.. collisionLayers, "AutonomousVehicle"]);

    /// <summary>A world was loaded: collects its lanes.</summary>
    public void RestructureSystem() => (segments, intersections) = (Object.GetAllBelow<Segment>(), Object.GetAllBelow<Intersection>());

    /// <summary>Lane by lane.</summary>
    public List<Waypoint> GetAllWaypoints() => [.. segments.SelectMany(lane => lane.waypoints)];
}
