using System.Collections.Generic;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>
/// Where roads cross. Cars on priority lanes only slow down; all others wait until nobody is inside. Whatever else comes
/// here is none of its business.
/// </summary>
public class Intersection : SceneComponent
{
    [Authored] public int id;
    /// <summary>Whoever comes from there need not stop.</summary>
    [Authored] public List<Segment> prioritySegments = [];

    readonly List<VehicleAI> vehiclesQueue = [], vehiclesInIntersection = [];
    double loaded;

    protected override void OnCreated() => loaded = Clock.Now;

    protected override void OnEnabled()
    {
        vehiclesQueue.Clear();
        vehiclesInIntersection.Clear();
    }

    protected override void OnTriggerEntered(Collider other)
    {
        const float Settling = 0.5f;
        if (Clock.Now - loaded < Settling || other.Object.GetAbove<VehicleAI>() is not { } car
            || vehiclesQueue.Contains(car) || vehiclesInIntersection.Contains(car))
            return;
        var lane = car.GetSegmentVehicleIsIn();
        var isFree = vehiclesQueue.Count + vehiclesInIntersection.Count == 0;
        var mayPass = isFree || prioritySegments.Exists(segment => segment.id == lane);
        (mayPass ? vehiclesInIntersection : vehiclesQueue).Add(car);
        car.vehicleStatus = mayPass ? VehicleStatus.SLOW_DOWN : VehicleStatus.STOP;
    }

    protected override void OnTriggerLeft(Collider other)
    {
        if (other.Object.GetAbove<VehicleAI>() is not { } car)
            return;
        car.vehicleStatus = VehicleStatus.GO;
        vehiclesInIntersection.Remove(car);
        vehiclesQueue.Remove(car);
        if (vehiclesInIntersection.Count == 0 && vehiclesQueue is [var next, ..])
            next.vehicleStatus = VehicleStatus.GO;
    }
}
