using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>
/// Leads its character along ways to one goal after the other, by its move desire. While it walks, the way is searched
/// anew now and then; bends are cut a little.
/// </summary>
public class RolePathingComponent(PathRequester? seeker, float repathRate, float pathStopDis) : EntityComponent
{
    readonly List<Vector3> m_TarPoses = [];
    Action<Route>? answer;
    Vector3[]? m_CurPath;
    int m_PathingIndex, m_WaypointIndex;
    double m_LastRepath = double.NegativeInfinity;

    /// <summary>A way is there and its end not reached.</summary>
    public bool isPathing { get; private set; }
    public bool reachedEndOfPath { get; private set; }

    protected virtual bool cutsBends => true;

    /// <summary>The last goal is reached.</summary>
    public event Action? onTargetReachedEvt;

    public void SetTargetPos(Vector3 position) => SetPath([position]);

    public void SetPath(IReadOnlyList<Vector3> path)
    {
        StopPath();
        m_TarPoses.AddRange(path);
        m_PathingIndex = 0;
        Request();
    }

    public void StopPath()
    {
        seeker?.Cancel();
        Desire(default);
        m_TarPoses.Clear();
        m_CurPath = null;
        isPathing = reachedEndOfPath = false;
    }

    bool IsAsking => seeker is { IsRunning: true };

    void Request()
    {
        m_LastRepath = Clock.Now;
        if (seeker.Exists() && m_Owner.Exists() && m_PathingIndex < m_TarPoses.Count)
            seeker.Request(m_Owner.Transform.Position, m_TarPoses[m_PathingIndex], answer ??= OnPathComplete);
    }

    void OnPathComplete(Route path)
    {
        m_CurPath = path.Points;
        m_WaypointIndex = 0;
        isPathing = true;
    }

    public override void DoTick(float deltaTime)
    {
        if (isPathing && repathRate > 0 && Clock.Now > m_LastRepath + repathRate && !IsAsking)
            Request();
        if (m_CurPath == null || !m_Owner.Exists())
        {
            Desire(default);
            return;
        }
        Advance(m_Owner.Transform.Position);
        if (m_CurPath == null)
            return;
        var way = m_CurPath[m_WaypointIndex] - m_Owner.Transform.Position;
        Desire(Ways.Unit(way));
    }

    void Advance(Vector3 place)
    {
        reachedEndOfPath = false;
        while (m_CurPath != null && IsReached(place))
            if (m_WaypointIndex + 1 < m_CurPath.Length)
                m_WaypointIndex++;
            else
            {
                GoOn();
                return;
            }
    }

    /// <summary>To the next goal; the old way leads on until the new one is known.</summary>
    void GoOn()
    {
        if (IsAsking)
            return;
        if (++m_PathingIndex < m_TarPoses.Count)
        {
            Request();
            return;
        }
        (isPathing, reachedEndOfPath, m_CurPath) = (false, true, null);
        Desire(default);
        onTargetReachedEvt?.Invoke();
    }

    /// <summary>Near the point itself, or already near one of the next stretches behind it.</summary>
    bool IsReached(Vector3 place)
    {
        var path = m_CurPath!;
        if (Vector3.Distance(place, path[m_WaypointIndex]) < pathStopDis)
            return true;
        for (var i = m_WaypointIndex; cutsBends && i <= m_WaypointIndex + 2 && i + 1 < path.Length; i++)
            if (SquaredDistance(place, path[i], path[i + 1]) < 4 * pathStopDis * pathStopDis)
                return true;
        return false;
    }

    static float SquaredDistance(Vector3 place, Vector3 from, Vector3 to)
    {
        var way = to - from;
        var length = way.LengthSquared();
        var share = length > 0 ? Math.Clamp(Vector3.Dot(place - from, way) / length, 0, 1) : 0;
        return Vector3.DistanceSquared(place, from + way * share);
    }

    protected virtual void Desire(Vector3 way) => (m_Owner as RoleBaseCtrller)?.SetMoveDesire(way);

    public override void DoClean()
    {
        StopPath();
        base.DoClean();
        onTargetReachedEvt = null;
    }
}
