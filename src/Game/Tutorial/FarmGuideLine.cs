using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Shows the way on the ground, from the player to the goal and around all that stands between them.</summary>
public class FarmGuideLine : SceneComponent
{
    const float Height = 0.9f;

    Vector3 m_TargetPos;
    bool m_NeedPath;
    /// <summary>Where the way that is shown begins.</summary>
    Vector3? start;

    // Both stand on its own object.
    LineRenderer m_LineRender => Object.Get<LineRenderer>()!;
    PathRequester m_Seeker => Object.Get<PathRequester>()!;

    public void SetCurrentGuide(bool open, Vector3 tarPos)
    {
        (m_NeedPath, m_TargetPos, start) = (open, tarPos, null);
        if (!open)
            Clear();
        Object.SetActive(open);
    }

    public void Clear()
    {
        m_Seeker.Cancel();
        m_LineRender.Points.Clear();
    }

    protected override void OnFrame()
    {
        if (!m_NeedPath || m_Seeker.IsRunning || FarmMgr.S.TrsPlayer is not { } player || player.Position == start)
            return;
        start = player.Position;
        m_Seeker.Request(player.Position, m_TargetPos, OnPathComplete);
    }

    void OnPathComplete(Route p)
    {
        m_LineRender.Points.Clear();
        foreach (var point in p.Points)
            m_LineRender.Points.Add(point + Vector3.UnitY * Height);
    }
}
