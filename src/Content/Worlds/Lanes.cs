/*
 * Turns the world file's lanes into a scene object with a TrafficMgr, a child with a Segment for
 * each lane, and waypoints below that. The segments exist before they are linked, so a lane can
 * lead to one further down the list.
 */
using System;
using System.Linq;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>The ways of the trucks: each lane knows its way points and the lane that follows.</summary>
static class Lanes
{
    public static void Put(WorldFile world, SceneObject root)
    {
        var traffic = new SceneObject("TrafficMgr", null, root);
        traffic.Add<TrafficMgr>();
        var segments = Array.ConvertAll(world.Lanes, lane => new SceneObject(lane.Name, null, traffic).Add<Segment>());
        foreach (var (id, lane) in world.Lanes.Index())
        {
            var segment = segments[id];
            segment.id = id;
            segment.waypoints = [.. lane.Points.Select((point, i) => PutPoint(point, i, segment))];
            if (lane.Next == null)
                continue;
            // Takes the first lane of that name; an unknown name is logged and leaves this lane
            // without a follower.
            if (Array.Find(segments, other => other.Object.Name == lane.Next) is { } next)
                segment.nextSegments.Add(next);
            else
                EngineLog.Error($"{world.Source}: {lane.Name} leads to {lane.Next}, which is not there");
        }
    }

    static Waypoint PutPoint(float[] point, int number, Segment segment)
    {
        var place = new SceneObject($"Waypoint-{number}", null, segment.Object) { Tag = "Waypoint" };
        place.Transform.LocalPosition = new(point[0], 0, point[1]);
        var waypoint = place.Add<Waypoint>();
        waypoint.segment = segment;
        return waypoint;
    }
}
