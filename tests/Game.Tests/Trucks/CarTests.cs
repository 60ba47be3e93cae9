/*
 * Drives two kinds of cars on roads laid out by the tests. VehicleAI steers a body with wheels
 * along Segments and minds other cars and crossings, while CarEngine moves a kinematic body
 * through a list of places. The constructor sets up the TrafficMgr that both rely on. Lanes have
 * to be laid before the cars are put, because PutCar has the TrafficMgr collect them.
 */
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class CarTests : RolesTest
{
    readonly SceneObject roads;

    public CarTests()
    {
        roads = new("Roads");
        roads.Add<TrafficMgr>();
    }

    Segment PutLane(params Vector3[] points)
    {
        // LaneTests builds the lane; here it is hung below the roads, and its id becomes its index
        // among their children: 0 for the first, 1 for the second.
        var lane = LaneTests.PutLane(points);
        lane.Transform.SetParent(roads.Transform);
        lane.id = roads.Transform.ChildCount - 1;
        return lane;
    }

    VehicleAI PutCar(Vector3 place)
    {
        // Makes the lanes laid so far known to the TrafficMgr. A lane added after the last car
        // would be missing.
        TrafficMgr.S.RestructureSystem();
        var car = new SceneObject("Car") { Layer = Layers.Vehicle };
        car.Transform.Position = place with { Y = 0.4f };
        car.Add(new BoxCollider { Size = new(1.6f, 0.8f, 3.6f), Center = new(0, 0.7f, 0) });
        car.Add(new Body { Tumbles = true, Mass = 800 });
        foreach (var (x, z) in new[] { (-0.8f, 1.2f), (0.8f, 1.2f), (-0.8f, -1.2f), (0.8f, -1.2f) })
            new SceneObject("Wheel", new() { LocalPosition = new(x, 0.2f, z) }, car).Add<Wheel>();
        car.Add(new WheelDrive { maxSpeed = 30 });
        // The box reaches 3.6 / 2 = 1.8 ahead of the centre. At 1.9 the rays start just outside
        // it, so the car does not see itself.
        var eyes = new SceneObject("Eyes", new() { LocalPosition = new(0, 0.8f, 1.9f) }, car);
        var driver = (VehicleAI)car.Add(new VehicleAI { raycastAnchor = eyes.Transform, waypointThresh = 4 });
        // One second to settle on the wheels before a test reads its position.
        Play(1);
        return driver;
    }

    [Fact]
    public void A_car_follows_its_lane_through_a_bend_and_goes_on_when_it_is_told()
    {
        var first = PutLane(new(0, 0, 10), new(0, 0, 40), new(15, 0, 55), new(45, 0, 55));
        // The second lane begins 10 units beyond the end of the first, so the car has a gap to
        // cross.
        first.nextSegments.Add(PutLane(new(55, 0, 55), new(85, 0, 55)));
        var (car, arrivals) = (PutCar(default), 0);
        Play(2);
        // Without a target the car must stay where it was put.
        Assert.Equal(0, car.Transform.Position.Z, 0.2f);
        car.SetTargetSegment(first, () => arrivals++);
        Assert.True(PlayUntil(() => arrivals > 0, 60));
        // Six more seconds to brake. The arrival may not be reported again during them.
        Play(6);
        Assert.Equal((1, VehicleStatus.STOP), (arrivals, car.vehicleStatus));
        var place = car.Transform.Position;
        // It rolls on a little after arriving, so it may stand up to 8 units from the end of the
        // lane.
        Assert.True(Vector3.Distance(place, new(45, 0, 55)) < 8);
        Play(2);
        Assert.True(Vector3.Distance(place, car.Transform.Position) < 0.1f);
        car.Go2NextSegment(() => arrivals++);
        Assert.True(PlayUntil(() => arrivals > 1, 60));
        Assert.True(car.Transform.Position.X > 78);
    }

    [Fact]
    public void Cars_wait_for_each_other()
    {
        var lane = PutLane(new(0, 0, 10), new(0, 0, 90));
        // Only the rear car gets a target; the front one stands 12 units ahead in the same lane as
        // an obstacle.
        var (last, first) = (PutCar(default), PutCar(new(0, 0, 12)));
        last.SetTargetSegment(lane, null);
        Play(15);
        // Centres 3.6 apart mean bumpers touching, as that is the length of a car. The lower bound
        // of 3 proves that the rear car did set off.
        Assert.InRange(last.Transform.Position.Z, 3, first.Transform.Position.Z - 3.6f);
        Assert.Equal(12, first.Transform.Position.Z, 0.5f);
    }

    [Fact]
    public void Who_comes_to_a_busy_crossing_waits_unless_his_road_has_priority()
    {
        // Both lanes run through (0, 0, 30), where the crossing lies; only the main one is in its
        // priority list.
        var (main, side) = (PutLane(new(0, 0, 0), new(0, 0, 60)), PutLane(new(-30, 0, 30), new(30, 0, 30)));
        var crossing = new SceneObject("Crossing");
        crossing.Transform.Position = new(0, 1, 30);
        crossing.Add(new BoxCollider { IsTrigger = true, Size = new(10, 2, 10) });
        crossing.Add(new Intersection { prioritySegments = [main] });
        var (one, other, third) = (PutCar(new(0, 0, 5)), PutCar(new(-40, 0, 30)), PutCar(new(0, 0, -20)));
        foreach (var (car, lane) in new[] { (one, main), (other, side), (third, main) })
        {
            // The target comes first, since the crossing judges a car by the lane it is on.
            car.SetTargetSegment(lane, null);
            Enter(car);
        }
        // The third car arrives after the waiting one and may still pass slowly, because it is on
        // the main lane.
        Assert.Equal([VehicleStatus.SLOW_DOWN, VehicleStatus.STOP, VehicleStatus.SLOW_DOWN],
            new[] { one, other, third }.Select(car => car.vehicleStatus));
        Leave(one);
        // The side road has to wait until both main cars have left, not just the first.
        Assert.Equal((VehicleStatus.GO, VehicleStatus.STOP), (one.vehicleStatus, other.vehicleStatus));
        Leave(third);
        Assert.Equal(VehicleStatus.GO, other.vehicleStatus);

        void Enter(VehicleAI car) => Put(car, crossing.Transform.Position with { Y = 0.4f });
        void Leave(VehicleAI car) => Put(car, new(0, 0.4f, -60));

        // Moves the car without driving; 0.1 seconds are enough for the trigger to notice who came
        // or went.
        static void Put(VehicleAI car, Vector3 place)
        {
            car.Transform.Position = place;
            Play(0.1);
        }
    }

    [Fact]
    public void A_simple_car_drives_from_place_to_place_and_stops_for_whatever_stands_in_its_way()
    {
        var car = new SceneObject("Car");
        car.Add<Body>().IsKinematic = true;
        // Hangs the part below the car unless a parent is given. The front wheels get a pivot
        // each, the rear ones do not.
        Transform Part(string name, SceneObject? parent = null) => new SceneObject(name, null, parent ?? car).Transform;
        var engine = (CarEngine)car.Add(new CarEngine
        {
            maxSpeed = 1.5f, turnSpeed = 500, raycastAnchor = Part("Eyes"), trsWheelRL = Part("Wheel"), trsWheelRR = Part("Wheel"),
            trsWheelFL = Part("Wheel", Part("Pivot").Object), trsWheelFR = Part("Wheel", Part("Pivot").Object),
        });
        engine.raycastAnchor.LocalPosition = new(0, 1, 1);
        // The car stops for what is on the layers named here, so the wall must be on one of them.
        TrafficMgr.S.collisionLayers.Add("Building");
        var wall = new SceneObject("Wall") { Layer = Layers.Building };
        wall.Transform.Position = new(0, 1, 8);
        wall.Add(new BoxCollider { Size = new(4, 2, 1) });
        var arrivals = 0;
        List<Transform> way = [LaneTests.PutLane(new Vector3(0, 0, 12)).waypoints[0].Transform,
            LaneTests.PutLane(new Vector3(5, 0, 16)).waypoints[0].Transform];
        engine.StartEngine(way, () => arrivals++);
        Play(20);
        // In 20 seconds at 1.5 it could drive 30 units, more than the whole way of about 18.4. It
        // is the wall, whose near face is at 7.5, that holds it before 7.
        Assert.InRange(car.Transform.Position.Z, 4, 7);
        wall.SetActive(false);
        Assert.True(PlayUntil(() => arrivals > 0, 20));
        Play(3);
        // The arrival is reported once for the whole way, not for each place on it.
        Assert.Equal(1, arrivals);
        Assert.True(Vector3.Distance(car.Transform.Position, new(5, 0, 16)) < 0.6f);
    }
}
