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

    /// <summary>How far the hand is drawn from its tip, in canvas units: to both sides, along itself, and ahead with its ring.</summary>
    const float Thumb = 75, Back = 145, Length = 235, Ahead = 105;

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

    Vector2 tip => Interface.ToScreen(GetHandPos()) / Interface.Scale + new Vector2(m_OffsetPos.X, m_OffsetPos.Y);

    /// <summary>What it covers, in canvas units from the lower left corner of the window. It moves a little, but stays within.</summary>
    public (Vector2 Low, Vector2 High) area
    {
        get
        {
            var turn = new Vector2(m_HandImage.LocalScale.X, m_HandImage.LocalScale.Y);
            var (one, other) = (tip - new Vector2(Thumb, Length) * turn, tip + new Vector2(Back, Ahead) * turn);
            return (Vector2.Min(one, other), Vector2.Max(one, other));
        }
    }

    /// <summary>Where the window would cut its arm off, it points from the other side; where its back, the other hand points.</summary>
    void StayInWindow()
    {
        var turn = m_HandImage.LocalScale;
        if (tip.Y < Length)
            turn.Y = -1;
        else if (tip.Y > Interface.Size.Y - Length)
            turn.Y = 1;
        var back = tip.X + Back * turn.Y;
        m_HandImage.LocalScale = turn with { X = back < 0 || back > Interface.Size.X ? -turn.Y : turn.Y };
    }

    /// <summary>Only when the target has moved. As long as the target's window comes, there is nothing to point at.</summary>
    void Place()
    {
        var isComing = m_Target.Exists() && m_Target!.Object.GetAbove<Entrance>() is { IsVisible: true, IsMoving: true };
        m_HandImage.Object.GetOrAdd<CanvasGroup>().Alpha = isComing ? 0 : 1;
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
