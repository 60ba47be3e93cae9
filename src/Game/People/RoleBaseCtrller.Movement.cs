using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

public partial class RoleBaseCtrller
{
    /// <summary>So far from their places people in a line stand at most.</summary>
    public const float Looseness = 0.4f;

    /// <summary>Where somebody who has arrived is still to step, and where to look from there.</summary>
    (Vector3 Place, float Yaw)? stand;

    protected override void OnFixedStep()
    {
        if (m_Body == null || !m_Movable)
            return;
        m_MoveDirection = m_MoveInput != default ? m_MoveInput : m_MoveDesire;
        if (m_MoveDirection == default)
        {
            StepInPlace(m_Body);
            return;
        }
        var velocity = m_ForwardMovement ? Transform.Forward * (m_MoveDirection.Length() * Grip) : m_MoveDirection;
        m_Body.MoveTo(Transform.Position + velocity * (Clock.Step * maxSpeed));
    }

    /// <summary>Whoever turns slowly brakes for it. On his scooter he would else circle around what he wants to reach.</summary>
    float Grip => m_RotSpdAddMod >= 0 ? 1
        : MathF.Pow(MathF.Max(0, Vector3.Dot(Transform.Forward, Vector3.Normalize(m_MoveDirection))), 2);

    void StepInPlace(Body body)
    {
        if (stand?.Place - Transform.Position is { } way && way.Length() is > 0.01f and var left)
            body.MoveTo(Transform.Position + way * MathF.Min(1, Clock.Step * m_WalkSpeed / left));
    }

    public override void TickOnActive(float deltaTime)
    {
        if (!m_Movable)
            return;
        m_MainFSM?.SetState(m_MoveDirection.LengthSquared() * maxSpeed <= 0 ? RoleStateEnum.Idle
            : curSpeed > m_WalkSpeed + 0.01f ? RoleStateEnum.Run : RoleStateEnum.Walk);
        if (m_MoveDirection.LengthSquared() >= 1e-10f)
            TurnTo(YawOf(m_MoveDirection), deltaTime);
        else if (stand is { } goal)
        {
            TurnTo(goal.Yaw, deltaTime);
            if (MathF.Abs(deltaDegree) < 0.01f && Vector3.Distance(goal.Place, Transform.Position) <= 0.01f)
                stand = null;
        }
        else
            deltaDegree = 0;
    }

    /// <summary>0 for +z, 90 for +x.</summary>
    static float YawOf(Vector3 direction)
    {
        var yaw = MathF.Atan2(direction.X, direction.Z) / Degree;
        return yaw < 0 ? yaw + 360 : yaw;
    }

    void TurnTo(float yaw, float seconds)
    {
        tarDegree = yaw;
        var now = Transform.Angles.Y;
        deltaDegree = MathF.IEEERemainder(yaw - now, 360);
        if (MathF.Abs(deltaDegree) < 0.01f)
            return;
        var step = MathF.Min(MathF.Abs(deltaDegree), rotSpd * seconds);
        Transform.Angles = new(0, now + MathF.CopySign(step, deltaDegree), 0);
    }

    /// <summary>
    /// Walks to a place, at the character's own height. The call comes once, on arrival; at once if it stands there already.
    /// </summary>
    /// <param name="disThreshold">Counts as arrived so much earlier.</param>
    public void PathMove(Vector3 destination, Action? once = null, float disThreshold = 0)
    {
        if (m_PathFinder == null)
        {
            Log.w("No pathfinder component on this role: " + Object.Name);
            return;
        }
        destination.Y = Transform.Position.Y;
        if (Vector3.Distance(Transform.Position, destination) < m_PathingStopDis + disThreshold)
        {
            // Else it would go on to where it was sent before.
            StopPath();
            once?.Invoke();
            return;
        }
        m_PathFinder.SetTargetPos(destination);
        (m_OncePathMoveOver, stand) = (once, null);
    }

    /// <summary>
    /// Walks to a place, and once arrived steps exactly onto it and looks in a direction: people in a line keep their distance.
    /// </summary>
    public void TakePlace(Vector3 place, Vector3 facing, Action? once = null) => PathMove(place, () =>
    {
        // A place that cannot be reached may lie in a wall.
        const float Step = 0.5f;
        var (here, there) = (Transform.Position, place with { Y = Transform.Position.Y });
        stand = (Vector3.Distance(here, there) < Step ? there : here, YawOf(facing));
        once?.Invoke();
    }, 0.05f);

    /// <summary>
    /// Takes a place in a line. Nobody waits there like a soldier: all but the first one stand a little aside,
    /// and look past the one before them.
    /// </summary>
    public void LineUp(int number, Vector3 place, Vector3 facing, Action? once = null)
    {
        const float MostDegrees = 25;
        if (number > 0)
        {
            var ahead = Vector3.Normalize(facing);
            var aside = new Vector3(ahead.Z, 0, -ahead.X);
            place += Looseness * (0.35f * Chance.Between(-1, 1, m_EntityId) * ahead + 0.9f * Chance.Between(-1, 1, m_EntityId, 1) * aside);
            facing = ahead + MathF.Tan(MostDegrees * Degree) * Chance.Between(-1, 1, m_EntityId, 2) * aside;
        }
        TakePlace(place, facing, once);
    }

    /// <summary>Walks to all of these places, one after the other.</summary>
    public void PathMove(IReadOnlyList<Vector3> path, Action? once = null, float disThreshold = 0)
    {
        if (m_PathFinder == null)
            Log.e("No pathfinder component on this role: " + Object.Name);
        if (m_PathFinder == null || path.Count == 0 || Vector3.Distance(Transform.Position, path[^1]) < m_PathingStopDis + disThreshold)
        {
            StopPath();
            once?.Invoke();
            return;
        }
        m_PathFinder.SetPath(path);
        (m_OncePathMoveOver, stand) = (once, null);
    }

    /// <summary>Stands still; nobody is told.</summary>
    public void StopPath()
    {
        m_PathFinder?.StopPath();
        stand = null;
    }

    protected virtual void OnPathMoveOver()
    {
        var call = m_OncePathMoveOver;
        m_OncePathMoveOver = null;
        call?.Invoke();
    }
}
