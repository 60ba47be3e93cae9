using System;
using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>
/// A sprung wheel of a tumbling body. Its object stands where the wheel hangs when nothing presses it up; the spring
/// suits the weight of the car by itself.
/// </summary>
public sealed class Wheel : SceneComponent
{
    [Authored] public float Radius = 0.4f;

    /// <summary>How far the ground can press it up.</summary>
    [Authored] public float Travel = 0.3f;

    /// <summary>In degrees, to the right.</summary>
    public float SteerAngle;
    public float MotorTorque, BrakeTorque;

    Body? body;
    List<Wheel> axles = [];
    float lift, roll;

    protected internal override void OnStarted()
    {
        body = Object.GetAbove<Body>();
        axles = body?.Object.GetAllBelow<Wheel>() ?? [];
    }

    /// <summary>Where the wheel itself is, turned by steering and rolling.</summary>
    public (Vector3 Position, Quaternion Rotation) Pose => (
        Transform.Position + Transform.Up * lift,
        Transform.Rotation * Transform.FromAngles(new(0, SteerAngle, 0)) * Quaternion.CreateFromAxisAngle(Vector3.UnitX, roll));

    protected internal override void OnFixedStep()
    {
        // The first wheel works for all: each must feel the speed that the car had before any of them pushed it.
        if (body == null || axles[0] != this)
            return;
        Span<Vector3> pushes = stackalloc Vector3[axles.Count];
        for (var i = 0; i < axles.Count; i++)
            pushes[i] = axles[i].Push(body, body.Mass / axles.Count);
        for (var i = 0; i < axles.Count; i++)
            body.AddForceAt(pushes[i], axles[i].Pose.Position);
    }

    /// <summary>What spring, motor, brake and tyre do to the car, of whose mass the wheel carries a share.</summary>
    Vector3 Push(Body body, float share)
    {
        var up = Transform.Up;
        lift = 0;
        if (!Physics.RayCast(Transform.Position + up * Travel, -up, Travel + Radius, Layers.StoppedBy(body.Object.Layer), out var ground))
            return default;
        lift = Travel + Radius - ground.Distance;
        var speed = body.VelocityAt(ground.Point);
        // At rest the spring is pressed halfway.
        var stiffness = -2 * Physics.Gravity.Y / Travel;
        var load = MathF.Max(0, share * (stiffness * lift - MathF.Sqrt(stiffness) * Vector3.Dot(speed, up)));

        var forward = Vector3.Transform(Vector3.UnitZ, Transform.Rotation * Transform.FromAngles(new(0, SteerAngle, 0)));
        var side = Vector3.Cross(up, forward);
        var (ahead, drift) = (Vector3.Dot(speed, forward), Vector3.Dot(speed, side));
        roll = (roll + ahead / Radius * Clock.Step) % MathF.Tau;
        // Taking away all speed in one step would make the car shiver.
        var calm = share / Clock.Step / 2;
        var brake = MathF.Min(BrakeTorque / Radius, calm * MathF.Abs(ahead));
        var grip = forward * (MotorTorque / Radius - MathF.Sign(ahead) * brake) - side * (calm * drift);
        if (grip.Length() > load)
            grip *= load / grip.Length();
        return up * load + grip;
    }
}
