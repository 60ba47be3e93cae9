using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// Darkens all but a round hole that shrinks onto a control and then breathes. The player stands still meanwhile. Arguments:
/// who wants to know its place among all canvases, and the control. When the control vanishes, so does the mask.
/// </summary>
public class CircleMaskPanel : AbstractPanel
{
    [Authored] public RawImage m_RawImage = null!;
    [Authored] public float m_StartRadius = 1500, m_StartAniTime = 0.3f;
    /// <summary>The share by which the hole grows while it breathes.</summary>
    [Authored] public float m_RadiusRange = 0.4f;

    RectTransform? m_TargetNode;
    Action<int>? onSorted;

    protected override void OnOpen()
    {
        base.OnOpen();
        JoystickMgr.S.LockJoystick(JoystickMgr.Movement);
    }

    protected override void OnClose()
    {
        base.OnClose();
        JoystickMgr.S.FreeJoystick(JoystickMgr.Movement);
        Tweens.Kill(this);
        m_TargetNode = null;
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        if (args is not [Action<int> listener, var node])
            return;
        (onSorted, m_TargetNode) = (listener, node as RectTransform);
        OnSortingLayerUpdate();
        Follow();
        Tweens.Kill(this);
        SetRadius(m_StartRadius);
        Glide(m_StartRadius, GetRadius(), m_StartAniTime)
            .OnComplete(() => Glide(GetRadius(), GetRadius() * (1 + m_RadiusRange), 1).Looped(swings: true));
    }

    protected override void OnSortingLayerUpdate() => onSorted?.Invoke(sortingOrder);

    Tween Glide(float from, float to, float seconds) => Tweens.Value(from, to, seconds, SetRadius).For(this);

    void SetRadius(float radius) => m_RawImage.Material?.Set("_Radius", radius);

    public float GetRadius() => m_TargetNode == null ? 0 : Math.Max(m_TargetNode.Height, Math.Max(0, m_TargetNode.Width));

    protected override void OnLateFrame()
    {
        if (!hasOpen || m_TargetNode == null)
            return;
        if (m_TargetNode is { Object: { IsActive: true, Layer: not Interface.HiddenLayer } })
            Follow();
        else
            CloseSelfPanel();
    }

    void Follow()
    {
        if (m_TargetNode == null)
            return;
        var place = m_TargetNode.ToWorld(new(m_TargetNode.Rect.Middle, 0)) * Interface.UnitsPerWorldUnit;
        m_RawImage.Material?.Set("_Position", new Vector4(place.X, place.Y, 0, 0));
    }
}
