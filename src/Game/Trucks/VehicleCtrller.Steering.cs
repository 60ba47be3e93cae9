using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

// The truck as its own driver. While it follows a lane it wants to go nowhere, and all this rests.
public partial class VehicleCtrller
{
    const float Degree = MathF.PI / 180;

    float m_TarDegree = 90, m_DeltaDegree, roll, lastYaw;
    Vector3 lastPlace;
    float m_CurSpd, m_RotSpd = 110;
    float m_SpdMulMod = 1, m_SpdAddMod, m_RotSpdMulMod = 1, m_RotSpdAddMod;
    Vector3 m_MoveDirection, m_MoveDesire;
    bool m_Movable = true;

    public float maxSpeed => m_MaxSpeed * m_SpdMulMod + m_SpdAddMod;
    /// <summary>Degrees a second. It turns only while it drives.</summary>
    public float rotSpd => (m_RotSpd * m_RotSpdMulMod + m_RotSpdAddMod) * (m_CurSpd / maxSpeed);

    /// <summary>Drives to a place at its own height. The call comes once, on arrival; at once if it stands there already.</summary>
    /// <param name="disThreshold">Counts as arrived so much earlier.</param>
    public void PathMove(Vector3 destination, Action? once = null, float disThreshold = 0) =>
        PathMove([destination with { Y = Transform.Position.Y }], once, disThreshold);

    /// <summary>To all of these places, one after the other.</summary>
    public void PathMove(IReadOnlyList<Vector3> path, Action? once = null, float disThreshold = 0)
    {
        if (m_PathFinder == null)
            Log.e("No pathfinder component on this role: " + Object.Name);
        if (m_PathFinder == null || path.Count == 0 || Vector3.Distance(Transform.Position, path[^1]) < m_PathingStopDis + disThreshold)
        {
            once?.Invoke();
            return;
        }
        m_PathFinder.SetPath(path);
        m_OncePathMoveOver = once;
    }

    public void StopPath() => m_PathFinder?.StopPath();

    protected virtual void OnPathMoveOver()
    {
        var call = m_OncePathMoveOver;
        m_OncePathMoveOver = null;
        call?.Invoke();
    }

    public void SetMovableState(bool state) => m_Movable = state;
    public void SetMoveDesire(Vector3 desire) => m_MoveDesire = desire;
    public void SetSpdModParams(float mul, float add) => (m_SpdMulMod, m_SpdAddMod) = (mul, add);
    public void SetRotSpdModParams(float mul, float add) => (m_RotSpdMulMod, m_RotSpdAddMod) = (mul, add);

    protected override void OnFixedStep()
    {
        if (m_Body == null || !m_Movable)
            return;
        m_MoveDirection = m_MoveDesire.LengthSquared() < 1e-10f ? default : m_MoveDesire;
        m_CurSpd = float.Lerp(m_CurSpd, m_MoveDirection == default ? 0 : maxSpeed, Clock.Step);
        if (MathF.Abs(m_CurSpd) > 0.01f)
            m_Body.MoveTo(Transform.Position + Transform.Forward * (m_MoveDirection.Length() * Clock.Step * m_CurSpd));
    }

    public override void TickOnActive(float deltaTime)
    {
        base.TickOnActive(deltaTime);
        if (m_Movable && m_MoveDirection != default)
            Turn(deltaTime);
        TurnWheels();
    }

    void Turn(float deltaTime)
    {
        m_TarDegree = MathF.Atan2(m_MoveDirection.X, m_MoveDirection.Z) / Degree;
        var yaw = Transform.Angles.Y;
        m_DeltaDegree = MathF.IEEERemainder(m_TarDegree - yaw, 360);
        var step = MathF.Min(MathF.Abs(m_DeltaDegree), rotSpd * deltaTime);
        Transform.Angles = new(0, yaw + MathF.CopySign(step, m_DeltaDegree), 0);
    }

    /// <summary>As far as it has come since the last time, whoever drives it.</summary>
    void TurnWheels()
    {
        const float Radius = 0.38f, Axles = 2.6f, Farthest = 2;
        var (place, yaw) = (Transform.Position, Transform.Angles.Y);
        var (way, turn) = (Vector3.Distance(place, lastPlace), MathF.IEEERemainder(yaw - lastYaw, 360) * Degree);
        if (way < 0.01f)
            return;
        (lastPlace, lastYaw) = (place, yaw);
        // Else it was put there.
        if (way > Farthest)
            return;
        roll = (roll + way / Radius / Degree) % 360;
        var steering = Math.Clamp(MathF.Atan(Axles * turn / way) / Degree, -35, 35);
        m_TrsWheelFL.LocalAngles = m_TrsWheelFR.LocalAngles = new(roll, steering, 0);
        m_TrsWheelRL.LocalAngles = m_TrsWheelRR.LocalAngles = new(roll, 0, 0);
    }
}
