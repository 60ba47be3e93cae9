/*
 * Checks the lanes that trucks and cars drive on: how those of the worlds join up, which points a
 * lane gives out and what counts as being on it. PutLane builds a lane from bare points and also
 * serves the tests of cars and docks.
 */
using System.Linq;
using Quillmar.Content;
using Quillmar.Engine;

namespace Quillmar.Game.Tests;

public class LaneTests : RolesTest
{
    public static Segment PutLane(params Vector3[] points)
    {
        // The points become children of the lane and are listed in the order given, which is the
        // direction of driving. Neither an id nor a next lane is set; callers see to that.
        var lane = new SceneObject("Lane").Add<Segment>();
        foreach (var point in points)
        {
            var place = new SceneObject("Waypoint", null, lane.Object).Add<Waypoint>();
            place.Transform.Position = point;
            lane.waypoints.Add(place);
        }
        return lane;
    }

    /// <summary>Trucks start and end below a roof, and those that come stop where the others leave.</summary>
    [Theory]
    [InlineData(0, 6)]
    [InlineData(1, 6)]
    [InlineData(2, 6)]
    [InlineData(888, 2)]
    public void The_lanes_of_a_world_are_in_order(int map, int lanes)
    {
        var world = Worlds.Build(map);
        // Collects the segments of the world just built; the counts and ids below are read from
        // its result.
        TrafficMgr.S.RestructureSystem();
        Assert.Equal(lanes, TrafficMgr.S.segments.Count);
        Assert.Equal(Enumerable.Range(0, lanes), TrafficMgr.S.segments.Select(lane => lane.id));
        Assert.All(TrafficMgr.S.GetAllWaypoints(), point => Assert.Contains(point, point.segment.waypoints));
        // Inactive docks and stores are included, so buildings not yet unlocked are checked too.
        // Each lane must have one successor, which starts exactly at its last point.
        foreach (var lane in world.GetAllBelow<VehicleHouseCtrller>(includeInactive: true).Select(dock => dock.m_TrafficSegment)
            .Concat(world.GetAllBelow<FurnitureWarehouseCtrller>(includeInactive: true).Select(store => store.m_TrafficSegment)))
            Assert.Equal(lane.GetWayPointPoses()[^1], Assert.Single(lane.nextSegments).GetWayPointPoses()[0]);
    }

    [Fact]
    public void A_lane_leaves_out_the_places_where_others_wait()
    {
        var lane = PutLane(default, new(0, 0, 10), new(0, 0, 20), new(0, 0, 30));
        Assert.Equal(lane.GetWayPointPoses(), lane.GetWayPointPoses(0));
        // The number is how many points to drop from the end: 4 - 2 leaves the first two.
        Assert.Equal([default, new(0, 0, 10)], lane.GetWayPointPoses(2));
    }

    [Theory]
    [InlineData(0, 0, true)]
    [InlineData(0, -0.04f, true)]
    [InlineData(0, -0.06f, false)]
    [InlineData(0, 100.04f, true)]
    [InlineData(1, 50, true)]
    [InlineData(4, 50, false)]
    public void A_lane_is_widest_in_its_middle(float x, float z, bool isOn) =>
        Assert.Equal(isOn, PutLane(default, new(0, 0, 100)).IsOnSegment(new(x, 0, z)));
}
