/*
 * Turns found ways into a direction that other code can read from curVelocity. SetTargetPos asks
 * the PathRequester on the same object for a way, and the answer arrives in a callback. Each frame
 * then renews the request when it is due, skips the points already close and points at the next
 * one. At the end the state is cleared and the event is raised.
 */
using System;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Tells a thing without an entity which way to go to its target. It moves nothing itself.</summary>
public sealed class RoleAIPath : SceneComponent
{
    /// <summary>Seconds after which the way is searched anew.</summary>
    [Authored] public float repathRate = 0.5f;
    [Authored] public float nextWaypointDistance = 1;

    PathRequester? m_Seeker;
    Vector3 m_TarPos;
    Vector3[]? m_CurPath;
    int m_WaypointIndex;
    double m_LastRepath;
    bool m_IsPathing;

    /// <summary>One long; zero when there is nowhere to go.</summary>
    public Vector3 curVelocity { get; private set; }
    public bool reachedEndOfPath { get; private set; }
    public event Action? onTargetReachedEvt;

    protected override void OnCreated() => m_Seeker = Object.Get<PathRequester>();

    public void SetTargetPos(Vector3 position)
    {
        (m_TarPos, m_IsPathing, reachedEndOfPath) = (position, true, false);
        Request();
    }

    void Request()
    {
        m_LastRepath = Clock.Now;
        // Until the answer comes, the old way stays in use; the new one is followed from its first
        // point.
        m_Seeker?.Request(Transform.Position, m_TarPos, way => (m_CurPath, m_WaypointIndex) = (way.Points, 0));
    }

    public void StopPath()
    {
        m_Seeker?.Cancel();
        m_IsPathing = false;
        m_CurPath = null;
        reachedEndOfPath = false;
        curVelocity = default;
    }

    protected override void OnFrame()
    {
        // A search still running is left to finish, even when it takes longer than repathRate.
        if (m_IsPathing && Clock.Now > m_LastRepath + repathRate && m_Seeker is { IsRunning: false })
            Request();
        if (m_CurPath == null)
            return;
        // A loop, as several points may lie within reach at once; all of them are passed in the
        // same frame.
        while (Vector3.Distance(Transform.Position, m_CurPath[m_WaypointIndex]) < nextWaypointDistance)
            if (++m_WaypointIndex == m_CurPath.Length)
            {
                // StopPath clears reachedEndOfPath, so the flag must be set after it. The event
                // comes last, so that a listener can set a new target without losing it.
                StopPath();
                reachedEndOfPath = true;
                onTargetReachedEvt?.Invoke();
                return;
            }
        curVelocity = Vector3.Normalize(m_CurPath[m_WaypointIndex] - Transform.Position);
    }
}
