using System;
using System.Collections;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>
/// Steers a leader, by a joystick or by clicks on the ground. The characters below this object follow him in rows of three.
/// </summary>
public sealed class GroupMoveCtrller : SceneComponent
{
    const int Columns = 3, RightButton = 1;
    const float Spacing = 1.5f, FirstFollowDelay = 0.2f;

    [Authored] public RoleBaseCtrller m_LeaderAgent = null!;
    /// <summary>By the joystick; else by clicks.</summary>
    [Authored] public bool m_IsManualCtrl = true;
    [Authored] public string m_JoystickName = "";
    /// <summary>A push up to this share of the stick's reach walks at this share of the full speed.</summary>
    [Authored] public float m_ConstantSpdRatio = 0.3f;
    /// <summary>While the leader moves, the others get new places after so many seconds.</summary>
    [Authored] public float m_FollowResetTime = 0.3f;

    List<RoleBaseCtrller> m_LstAgents = [];
    Vector3 m_InputVec;
    float m_FollowDelay;

    protected override void OnStarted()
    {
        m_LstAgents = Object.GetAllBelow<RoleBaseCtrller>();
        m_LstAgents.Remove(m_LeaderAgent);
    }

    protected override void OnFrame()
    {
        if (m_IsManualCtrl)
            m_LeaderAgent.SetMoveInput(ReadJoystick());
        else if (Input.PointerWentDown(RightButton) && Cameras.Main?.RayThrough(Input.Pointer) is var (origin, direction)
            && Physics.RayCast(origin, direction, 1000, 1 << Layers.Ground | 1 << Layers.Building, out var hit))
            StartRoutine(Gather(hit.Point));
    }

    Vector3 ReadJoystick()
    {
        if (Joystick.Find(m_JoystickName) is not { IsHeld: true } stick || stick is { Horizontal: 0, Vertical: 0 })
            return default;
        var push = new Vector3(stick.Horizontal, 0, stick.Vertical);
        m_InputVec = Vector3.Normalize(push) * (push.Length() <= m_ConstantSpdRatio ? m_ConstantSpdRatio : 1);
        if (m_FollowDelay <= 0)
            m_FollowDelay = FirstFollowDelay;
        return m_InputVec;
    }

    protected override void OnLateFrame()
    {
        if (m_FollowDelay <= 0 || (m_FollowDelay -= Clock.Delta) > 0)
            return;
        LineUp(m_LeaderAgent.Transform.Position - m_LeaderAgent.Transform.Forward * Spacing, m_InputVec);
        if (m_LeaderAgent.curSpeed > 0)
            m_FollowDelay = m_FollowResetTime;
    }

    /// <summary>The leader goes first; the others line up behind his goal, as he will face there.</summary>
    IEnumerator Gather(Vector3 goal)
    {
        const float Behind = 1.2f;
        var corners = PathGrid.Way(m_LeaderAgent.Transform.Position, goal).Points;
        m_LeaderAgent.PathMove(goal);
        yield return Wait.Seconds(0.1f);
        var facing = Ways.Unit(corners[^1] - corners[^2]);
        if (facing != default)
            LineUp(corners[^1] - facing * Behind, facing);
    }

    /// <summary>The first row stands around the place, the others behind it; a row that is not full keeps to the middle.</summary>
    void LineUp(Vector3 place, Vector3 facing)
    {
        var yaw = float.RadiansToDegrees(MathF.Atan2(facing.X, facing.Z));
        foreach (var (row, agents) in m_LstAgents.Where(agent => agent.Exists()).Chunk(Columns).Index())
            foreach (var (column, agent) in agents.Index())
                agent.PathMove(place + ApplyRotationToVector(new Vector3(column - (agents.Length - 1) / 2f, 0, -row) * Spacing,
                    yaw, Vector3.UnitY));
    }

    /// <summary>The start itself, then ring after ring around it.</summary>
    public static List<Vector3> GetPositionListAround(Vector3 start, float[] ringDistances, int[] ringCounts) =>
        [start, .. ringDistances.Zip(ringCounts).SelectMany(ring => GetPositionListAround(start, ring.First, ring.Second))];

    public static List<Vector3> GetPositionListAround(Vector3 start, float distance, int count) =>
        [.. Enumerable.Range(0, count)
            .Select(i => start + ApplyRotationToVector(Vector3.UnitZ, 360f / count * i, Vector3.UnitY) * distance)];

    public static Vector3 ApplyRotationToVector(Vector3 vector, float angle, Vector3 axis) =>
        Vector3.Transform(vector, Transform.FromAngles(axis * angle));
}
