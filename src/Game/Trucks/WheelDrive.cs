/*
 * Drives a car's physics from acceleration, steering and brake. OnCreated collects the body and
 * the wheels; the public Move then eases the steering, sets each wheel, caps the body's speed and
 * presses it down. Without a body the wheels are still set, but the last two steps are left out.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Quillmar.Game;

public enum DriveType { RearWheelDrive, FrontWheelDrive, AllWheelDrive }

/// <summary>Turns a driver's wishes into what the wheels of a car do. Speeds are in km/h.</summary>
public class WheelDrive : SceneComponent
{
    [Authored] public float downForce = 100;
    /// <summary>In degrees.</summary>
    [Authored] public float maxAngle = 30;
    /// <summary>How fast the steering wheel follows.</summary>
    [Authored] public float steeringLerp = 5;
    /// <summary>In bends.</summary>
    [Authored] public float steeringSpeedMax = 20;
    [Authored] public float maxTorque = 300, brakeTorque = 30000;
    [Authored] public float minSpeed = 5, maxSpeed = 50;
    [Authored] public DriveType driveType;

    List<Wheel> m_Wheels = [];
    Body? m_Body;
    float m_CurrentSteering;

    protected override void OnCreated() => (m_Body, m_Wheels) = (Object.Get<Body>(), Object.GetAllBelow<Wheel>());

    public static float GetSpeedUnit(float metresPerSecond) => metresPerSecond * 3.6f;
    public static float GetSpeedMS(float speed) => speed / 3.6f;

    /// <summary>Once a frame.</summary>
    /// <param name="acceleration">From -1 to 1; below 0 backwards.</param>
    /// <param name="steering">From -1, left, to 1.</param>
    /// <param name="brake">Above 0 it brakes.</param>
    public void Move(float acceleration, float steering, float brake)
    {
        // With Delta 0.02 and steeringLerp 5 a tenth of the gap closes: from 0 towards 1 it
        // reaches 0.1, then 0.19. The clamp keeps a long frame from overshooting.
        m_CurrentSteering = float.Lerp(m_CurrentSteering, steering, Math.Clamp(Clock.Delta * steeringLerp, 0, 1));
        foreach (var wheel in m_Wheels)
            Move(wheel, acceleration, brake);
        if (m_Body == null)
            return;
        var speed = m_Body.Velocity.Length();
        // At 20 m/s, which is 72 km/h, and a limit of 50 the velocity is scaled by 13.89 / 20, so
        // its direction stays the same.
        if (GetSpeedUnit(speed) > maxSpeed)
            m_Body.Velocity *= GetSpeedMS(maxSpeed) / speed;
        m_Body.AddForce(-Transform.Up * (downForce * speed));
    }

    void Move(Wheel wheel, float acceleration, float brake)
    {
        var isFront = wheel.Transform.LocalPosition.Z >= 0;
        if (isFront)
            wheel.SteerAngle = maxAngle * m_CurrentSteering;
        else
            wheel.BrakeTorque = brake > 0 ? brakeTorque : 0;
        // Each axle is left out only by the type that drives the other one, so AllWheelDrive gives
        // torque to both.
        if (driveType != (isFront ? DriveType.RearWheelDrive : DriveType.FrontWheelDrive))
            wheel.MotorTorque = maxTorque * acceleration;
        if (wheel.Transform.ChildCount > 0)
            (wheel.Transform.GetChild(0).Position, wheel.Transform.GetChild(0).Rotation) = wheel.Pose;
    }
}
