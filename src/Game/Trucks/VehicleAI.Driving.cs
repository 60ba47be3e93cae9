/*
 * Turns the current target into throttle, steering and brake, and stacks the visible load.
 * MoveVehicle runs each frame while the engine is on, just after CheckWaypoints has moved the
 * targets on. It resets the speed limit, lowers it for bends, and lets MindOthers lower it further
 * or take over the wheels.
 */
using System;
using System.Linq;
using Quillmar.Engine;

namespace Quillmar.Game;

public partial class VehicleAI
{
    readonly Cargo m_LstObjDelivers = new();

    public void AddDeliverObj(SceneObject obj)
    {
        // Three abreast, then a layer up: the fifth piece has count 4, so it lies in the middle at
        // height 1.3 if a Block, else 1.1.
        var count = m_LstObjDelivers.Count;
        m_LstObjDelivers.Add(obj, Transform,
            new((count % 3 - 1) * 0.4f, 0.9f + count / 3 * (obj.Name.Contains("Block") ? 0.4f : 0.2f), -0.5f));
    }

    public void CleanDeliverObjs()
    {
        m_CurrentTarget = m_FutureTarget = default;
        m_LstObjDelivers.Clear();
    }

    void MoveVehicle()
    {
        // Starts anew from the initial limit, or the cuts below would add up from frame to frame.
        m_WheelDrive.maxSpeed = m_InitMaxSpeed;
        if (vehicleStatus == VehicleStatus.STOP)
        {
            m_WheelDrive.maxSpeed = MathF.Min(m_InitMaxSpeed * 0.5f, 5);
            m_WheelDrive.Move(0, 0, 1);
            return;
        }
        if (IsBendAhead())
            m_WheelDrive.maxSpeed = MathF.Min(m_WheelDrive.maxSpeed, m_WheelDrive.steeringSpeedMax);
        var acceleration = vehicleStatus == VehicleStatus.SLOW_DOWN ? 0.3f : 1;
        if (!MindOthers(ref acceleration))
            m_WheelDrive.Move(acceleration, PlaceOf(m_CurrentTarget) is { } goal ? SideOf(goal - Transform.Position) : 0, 0);
    }

    /// <summary>How far a way leads to the right, from -1 to 1.</summary>
    float SideOf(Vector3 way) => way == default ? 0 : Math.Clamp(Transform.DirectionToLocal(Vector3.Normalize(way)).X, -1, 1);

    /// <summary>
    /// Compares the leg after the current way point with the car's own heading; 0.3 is about 17
    /// degrees on level ground.
    /// </summary>
    bool IsBendAhead() =>
        PlaceOf(m_FutureTarget) is { } beyond && PlaceOf(m_CurrentTarget) is { } goal && MathF.Abs(SideOf(beyond - goal)) > 0.3f;

    /// <summary>Keeps the distance to other cars of its kind. True if there is no driving on for now.</summary>
    bool MindOthers(ref float acceleration)
    {
        // DefaultIfEmpty supplies an obstacle without a collider when no ray hits, as MinBy throws
        // on an empty sequence of structs. Only the nearest hit is judged.
        var obstacle = new ObstacleSensor(raycastAnchor, raycastLength, raySpacing, raysNumber)
            .Look(Transform.Forward).DefaultIfEmpty().MinBy(seen => seen.Distance);
        if (obstacle.Collider?.Object.GetAbove<WheelDrive>() is not { } other || other.Object.Name != Object.Name)
            return false;
        var (along, speed) = (Vector3.Dot(Transform.Forward, other.Transform.Forward), m_WheelDrive.maxSpeed);
        if (along > 0.8f && other.maxSpeed <= speed)
            speed = WheelDrive.GetSpeedUnit(MathF.Max(m_WheelDrive.minSpeed, WheelDrive.GetSpeedMS(other.maxSpeed) - 0.5f));
        m_WheelDrive.maxSpeed = speed;
        if (obstacle.Distance < slowDownThresh)
            acceleration = 0.5f;
        if (obstacle.Distance >= emergencyBrakeThresh)
            return false;

        // With headings 0.9 alike, a car 20 degrees aside is passed; at 0.7 the same angle brakes,
        // and at 0.2 this car backs out.
        var isInTheWay = MathF.Abs(obstacle.Angle) is var angle
            && (along > 0.8f && angle < 13 || along is > 0.6f and <= 0.8f && angle < 31);
        if (!isInTheWay && along > 0.5f)
            return false;
        m_WheelDrive.maxSpeed = MathF.Max(m_WheelDrive.minSpeed, speed * 0.5f);
        if (isInTheWay)
            m_WheelDrive.Move(0, 0, 1);
        else
            // Backs out, away from the other's side.
            m_WheelDrive.Move(-0.3f,
                Vector3.Dot(Transform.Forward, other.Transform.Right) switch { > 0.1f => -0.3f, < -0.1f => 0.3f, _ => -0.7f }, 0);
        return true;
    }
}
