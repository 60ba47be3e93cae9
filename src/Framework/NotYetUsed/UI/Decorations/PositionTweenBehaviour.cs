using Quillmar.Engine;

namespace Tolvane;

/// <summary>Moves its object to a place.</summary>
public class PositionTweenBehaviour : TweenBehaviour
{
    /// <summary>Where no other delay is asked for.</summary>
    [Authored] public float m_DelayTime;

    /// <summary>Places are those within the parent.</summary>
    [Authored] public bool m_IsLocalPosition;

    /// <summary>It starts from where the layout has put it.</summary>
    [Authored] public bool m_AutoSyncStartPosition;

    /// <summary>It goes back to its start before every move.</summary>
    [Authored] public bool m_AdjustStartPosition;
    [Authored] public float m_Duration;
    [Authored] public Ease m_EaseMode;

    /// <summary>Strength and period of the ease.</summary>
    [Authored] public float m_V0, m_V1;

    Tween? m_Tweener;

    [field: Authored]
    public Vector3 startPos { get; set; }

    [field: Authored]
    public Vector3 endPos { get; set; }

    protected override void OnCreated()
    {
        if (m_AutoSyncStartPosition)
            startPos = m_IsLocalPosition ? Transform.LocalPosition : Transform.Position;
    }

    public override void StartAnim(float delayTime)
    {
        StopAnim();
        if (m_AdjustStartPosition && m_IsLocalPosition)
            Transform.LocalPosition = startPos;
        else if (m_AdjustStartPosition)
            Transform.Position = startPos;
        m_Tweener = (m_IsLocalPosition ? Transform.MoveLocallyTo(endPos, m_Duration) : Transform.MoveTo(endPos, m_Duration))
            .Eased(m_EaseMode, m_V0, m_V1).Delayed(delayTime > 0 ? delayTime : m_DelayTime).Looped(m_IsLoop ? -1 : 1);
    }

    public override void StopAnim() => m_Tweener?.Kill();
}
