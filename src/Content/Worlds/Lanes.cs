using System.Linq;
using System.Text.Json;

namespace Quillmar.Content;

/// <summary>The ways of the trucks: each lane knows its way points and the lane that follows.</summary>
static class Lanes
{
    public static void Put(WorldFile world, SceneObject root, Rules rules)
    {
        var traffic = new SceneObject("TrafficMgr", null, root);
        rules.Add(traffic, "TrafficMgr", []);
        foreach (var (id, lane) in world.Lanes.Index())
        {
            var segment = new SceneObject(lane.Name, null, traffic);
            foreach (var (i, point) in lane.Points.Index())
            {
                var place = new SceneObject($"Waypoint-{i}", null, segment) { Tag = "Waypoint" };
                place.Transform.LocalPosition = new(point[0], 0, point[1]);
                rules.Add(place, "Waypoint", new() { ["segment"] = JsonSerializer.SerializeToElement(lane.Name) });
            }
            rules.Add(segment, "Segment", new()
            {
                ["id"] = JsonSerializer.SerializeToElement(id),
                ["nextSegments"] = JsonSerializer.SerializeToElement(lane.Next == null ? [] : new[] { lane.Next }),
                ["waypoints"] = JsonSerializer.SerializeToElement(lane.Points.Select((_, i) => $"Waypoint-{i}")),
            });
        }
    }
}
