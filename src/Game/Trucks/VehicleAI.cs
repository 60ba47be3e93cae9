using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

public enum VehicleStatus { GO, STOP, SLOW_DOWN }

/// <summary>
/// Drives a car along the lanes, on real wheels. It slows down before bends, keeps its distance and obeys intersections.
/// Somebody must tell it where to go first.
/// </summary>
public partial class VehicleAI : SceneComponent
{
    const int None = -1;

    /// <summary>So near is close enough to a way point.</summary>
    [Authored] public float waypointThresh = 6;
    [Authored] public Transform raycastAnchor = null!;
    [Authored] public float raycastLength = 5;
    /// <summary>In degrees.</summary>
    [Authored] public int raySpacing = 2;
    [Authored] public int raysNumber = 6;
    [Authored] public float emergencyBrakeThresh = 2, slowDownThresh = 4;
    public VehicleStatus vehicleStatus;

    /// <summary>A lane, and a way point on it, by their numbers.</summary>
    record struct TargetIndex(int segment, int waypoint);

    WheelDrive m_WheelDrive = null!;
    Body m_Body = null!;
    float m_InitMaxSpeed;
    int m_PastTargetSegment = None, m_AudioId;
    TargetIndex m_CurrentTarget, m_FutureTarget;
    bool m_StartEngine;
    Action? m_ReachCallback;

    static List<Segment> Lanes => TrafficMgr.S.segments;

    protected override void OnCreated()
    {
        (m_WheelDrive, m_Body) = (Object.Get<WheelDrive>()!, Object.Get<Body>()!);
        m_InitMaxSpeed = m_WheelDrive.maxSpeed;
    }

    protected override void OnEnabled() => m_Body.IsKinematic = false;

    protected override void OnDisabled()
    {
        m_Body.IsKinematic = true;
        m_CurrentTarget = m_FutureTarget = default;
        if (m_AudioId > 0 && AudioMgr.S != null)
            AudioMgr.S.Pause(m_AudioId);
    }

    protected override void OnFrame()
    {
        if (!m_StartEngine)
            return;
        CheckWaypoints();
        MoveVehicle();
    }

    /// <summary>Drives to the end of a lane, from wherever it is.</summary>
    public void SetTargetSegment(Segment segment, Action? callback)
    {
        m_CurrentTarget.segment = segment.id;
        AimAhead();
        m_Body.IsKinematic = false;
        m_Body.Velocity = default;
        Go(callback);
    }

    /// <summary>Goes on to the end of the lane that follows.</summary>
    public void Go2NextSegment(Action? callback)
    {
        m_PastTargetSegment = m_CurrentTarget.segment;
        m_CurrentTarget = m_FutureTarget with { waypoint = 0 };
        Go(callback);
    }

    void Go(Action? callback)
    {
        (m_ReachCallback, vehicleStatus, m_StartEngine) = (callback, VehicleStatus.GO, true);
        if (m_AudioId > 0)
            AudioMgr.S.Resume(m_AudioId);
        else
            m_AudioId = AudioMgr.S.PlaySound3D(AudioID.AUDIO_TRUCK, Object, 5, 10, loop: true);
    }

    /// <summary>Looks on which lane it stands.</summary>
    public void FindWaypointOn()
    {
        if (Lanes.Find(lane => lane.IsOnSegment(Transform.Position)) is not { } lane)
            return;
        m_CurrentTarget.segment = lane.id;
        AimAhead();
    }

    /// <summary>At the nearest way point of the lane that lies before it. If all lie behind, the number of the last one stays.</summary>
    void AimAhead()
    {
        var way = Lanes[m_CurrentTarget.segment].GetWayPointPoses();
        var ahead = Enumerable.Range(0, way.Count).Where(i => Transform.ToLocal(way[i]).Z > 0).ToArray();
        if (ahead.Length > 0)
            m_CurrentTarget.waypoint = ahead.MinBy(i => Vector3.DistanceSquared(way[i], Transform.Position));
        LookBeyond();
    }

    /// <summary>To the way point after the current one, which may be on the next lane.</summary>
    void LookBeyond()
    {
        var next = m_CurrentTarget.waypoint + 1;
        m_FutureTarget = next < Lanes[m_CurrentTarget.segment].waypoints.Count
            ? m_CurrentTarget with { waypoint = next } : new(GetNextSegmentId(), 0);
    }

    /// <summary>Any of the lanes that may follow; -1 at the end of the road.</summary>
    public int GetNextSegmentId() =>
        Lanes[m_CurrentTarget.segment].nextSegments is { Count: > 0 } next ? next[RandomHelper.Range(0, next.Count)].id : None;

    /// <summary>Right after a change of lanes it may still be on the last one.</summary>
    public int GetSegmentVehicleIsIn() =>
        !IsOn(m_CurrentTarget.segment) && m_PastTargetSegment != None && IsOn(m_PastTargetSegment)
            ? m_PastTargetSegment : m_CurrentTarget.segment;

    bool IsOn(int lane) => (uint)lane < Lanes.Count && Lanes[lane].IsOnSegment(Transform.Position);

    void CheckWaypoints()
    {
        if (vehicleStatus == VehicleStatus.STOP || PlaceOf(m_CurrentTarget) is not { } place
            || Vector3.Distance(place with { Y = Transform.Position.Y }, Transform.Position) >= waypointThresh)
            return;
        m_CurrentTarget.waypoint++;
        if (PlaceOf(m_CurrentTarget) != null)
            LookBeyond();
        else
            Arrive();
    }

    /// <summary>None if there is no such way point.</summary>
    static Vector3? PlaceOf(TargetIndex target) =>
        (uint)target.segment < Lanes.Count && Lanes[target.segment].GetWayPointPoses() is var way
            && (uint)target.waypoint < way.Count ? way[target.waypoint] : null;

    void Arrive()
    {
        (vehicleStatus, m_StartEngine) = (VehicleStatus.STOP, false);
        if (m_AudioId > 0)
            AudioMgr.S.Pause(m_AudioId);
        var call = m_ReachCallback;
        m_ReachCallback = null;
        call?.Invoke();
    }
}
