/*
 * Moves a car along a list of nodes, one fixed step at a time. StartEngine sets the route; each
 * step first checks whether the current node is reached, then brakes or speeds up, turns and moves
 * the body, and finally poses the wheels. The wheels are only for show: the heading comes from the
 * direction to the node, not from the steering angle. At the last node the engine goes off and the
 * callback runs, which may start a new route.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Drives a car straight from place to place, and lets others pass. It starts by itself, and stops at the last place.</summary>
public class CarEngine : SceneComponent
{
    /// <summary>In degrees.</summary>
    [Authored] public float maxSteerAngle = 45;
    [Authored] public float turnSpeed = 5;
    /// <summary>Those in front sit under pivots that steer them.</summary>
    [Authored] public Transform trsWheelFL = null!, trsWheelFR = null!, trsWheelRL = null!, trsWheelRR = null!;
    [Authored] public float maxSpeed = 100;
    [Authored] public Transform raycastAnchor = null!;
    [Authored] public float raycastLength = 5;
    /// <summary>In degrees.</summary>
    [Authored] public int raySpacing = 2;
    [Authored] public int raysNumber = 6;
    [Authored] public List<Transform> nodes = [];

    public float currentSpeed;
    public bool isBraking;

    Body? m_Body;
    int m_CurNodeIndex;
    float steering, roll;
    bool engineStart;
    Action? arriveCallback;

    protected override void OnStarted()
    {
        m_Body = Object.Get<Body>();
        // A route given before this point is kept; only otherwise does the car take the authored
        // nodes.
        if (!engineStart)
            StartEngine(nodes, static () => Log.e(123231));
    }

    /// <summary>
    /// The list is kept, not copied, so later changes to it alter the running route. An empty one
    /// leaves the engine off.
    /// </summary>
    public void StartEngine(List<Transform> way, Action? callback) =>
        (nodes, arriveCallback, m_CurNodeIndex, isBraking, engineStart) = (way, callback, 0, false, way.Count > 0);

    protected override void OnFixedStep()
    {
        if (!engineStart)
            return;
        CheckWaypointDistance();
        // Asked again because the check may just have ended the route, and then the index lies
        // past the last node.
        if (!engineStart)
            return;
        Drive((nodes[m_CurNodeIndex].Position - Transform.Position) with { Y = 0 });
        Steer();
    }

    void CheckWaypointDistance()
    {
        // Height counts here although Drive ignores it, so a node must lie within half a unit of
        // the car's own height to be reached.
        if (Vector3.Distance(Transform.Position, nodes[m_CurNodeIndex].Position) >= 0.5f || ++m_CurNodeIndex < nodes.Count)
            return;
        (engineStart, isBraking, currentSpeed) = (false, true, 0);
        // Called after the state is set, so that a callback that calls StartEngine is not
        // overruled.
        arriveCallback?.Invoke();
    }

    void Drive(Vector3 way)
    {
        const float EmergencyDistance = 2;
        var sensor = new ObstacleSensor(raycastAnchor, raycastLength, raySpacing, raysNumber);
        // Only the first result counts, and it brakes the car only when nearer than 2, even if the
        // rays reach farther.
        isBraking = sensor.Look(Transform.Forward).FirstOrDefault() is { Collider: not null, Distance: < EmergencyDistance };
        // Each step closes a share of the gap: with a step of 0.02 the speed goes from 0 to 2,
        // then 3.96 of 100. Braking therefore only nears zero, and the threshold of 0.1 below ends
        // the creeping.
        currentSpeed = float.Lerp(currentSpeed, isBraking ? 0 : maxSpeed, Clock.Step);
        var direction = Vector3.Normalize(way);
        Turn(MathF.Atan2(direction.X, direction.Z) * 180 / MathF.PI);
        if (currentSpeed > 0.1f)
            m_Body?.MoveTo(Transform.Position + direction * (Clock.Step * currentSpeed));
    }

    void Turn(float yaw)
    {
        // The remainder picks the shorter way round: from 350 to 10 degrees it makes 20 out of
        // -340. The clamp then limits the turn of one step.
        var (now, most) = (Transform.Angles.Y, Clock.Step * turnSpeed * 0.35f);
        Transform.Angles = new(0, now + Math.Clamp(MathF.IEEERemainder(yaw - now, 360), -most, most), 0);
    }

    void Steer()
    {
        // X over the length is the sine of the angle to the node: 0 straight ahead, 1 directly to
        // the right, which asks for the full maxSteerAngle.
        var goal = Transform.ToLocal(nodes[m_CurNodeIndex].Position);
        steering = float.Lerp(steering, goal.X / goal.Length() * maxSteerAngle, Math.Clamp(turnSpeed * Clock.Step, 0, 1));
        // The pivots take the steering, because the wheels' own angles are overwritten with the
        // roll below.
        trsWheelFL.Parent!.LocalAngles = trsWheelFR.Parent!.LocalAngles = new(0, steering, 0);
        roll = (roll + 1.5f * currentSpeed) % 360;
        foreach (var wheel in (ReadOnlySpan<Transform>)[trsWheelFL, trsWheelFR, trsWheelRL, trsWheelRR])
            wheel.LocalAngles = new(roll, 0, 0);
    }
}
