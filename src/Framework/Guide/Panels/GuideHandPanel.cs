using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// A hand that points at something and taps the air. Arguments: what it points at, where it stands from there, whether it is
/// turned over. Without any it stands in the middle and can be pressed itself.
/// </summary>
public class GuideHandPanel : AbstractPanel
{
    [Authored] public Transform m_HandImage = null!;
    [Authored] public Button m_Button = null!;
    /// <summary>From the hand to the target, in canvas units.</summary>
    [Authored] public Vector3 m_OffsetPos;
    /// <summary>How far it moves, again and again.</summary>
    [Authored] public Vector3 m_MoveToPos = new(0, 30, 0);

    /// <summary>So far its back reaches to the side, in canvas units.</summary>
    const float Back = 145;

    Vector3? m_OldPos;
    Transform? m_Target;

    protected internal override void OnUIInit()
    {
        base.OnUIInit();
        m_Button.Clicked.Add(OnClickHand);
    }

    void OnClickHand()
    {
        if (m_Target == null || m_Target == Transform)
            EventSystem.S.Send(EngineEventID.OnWorldHandBeClick);
    }

    protected internal override void OnPanelOpen(params object[] args)
    {
        if (args.Length == 0)
            (m_Target, m_OffsetPos) = (Transform, new(0, -150, 0));
        else
        {
            m_Target = args[0] as Transform;
            if (args.Length > 1)
                m_OffsetPos = args.Get<Vector3>(1);
            m_HandImage.LocalScale = new(args.Length > 2 && args.Get<bool>(2) ? -1 : 1);
        }
        // Else it would take the touches that it asks for.
        m_Button.Object.SetActive(m_Target == null || m_Target == Transform);
        m_OldPos = null;
        Place();
    }

    /// <summary>Where it points to. When that has gone, the next of its kind has taken its place.</summary>
    public Vector3 GetHandPos() => !m_Target.Exists() && m_OldPos is { } place ? place
        : m_Target is RectTransform control ? control.ToWorld(new(control.Rect.Middle, 0)) : m_Target?.Position ?? default;

    protected override void OnLateFrame()
    {
        if (hasOpen)
            Place();
    }

    /// <summary>Near the edge of the window the other hand points.</summary>
    void StayInWindow()
    {
        var (turn, place) = (m_HandImage.LocalScale, (Interface.ToScreen(GetHandPos()) / Interface.Scale).X + m_OffsetPos.X);
        if (place + Back * turn.Y is var back && (back < 0 || back > Interface.Size.X))
            m_HandImage.LocalScale = turn with { X = -turn.Y };
        else
            m_HandImage.LocalScale = turn with { X = turn.Y };
    }

    /// <summary>Only when the target has moved.</summary>
    void Place()
    {
        if (!m_Target.Exists() || GetHandPos() == m_OldPos)
            return;
        m_OldPos = m_HandImage.Position = GetHandPos();
        StayInWindow();
        m_HandImage.LocalPosition += m_OffsetPos;
        Tweens.Kill(m_HandImage);
        if (m_MoveToPos != default)
            m_HandImage.MoveLocallyTo(m_HandImage.LocalPosition + m_MoveToPos * m_HandImage.LocalScale.Y, 1).Looped();
    }
}
