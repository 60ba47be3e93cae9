using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A tap beside the panel's content closes it.</summary>
public class ClosePanelMask : TipsBehaviour
{
    /// <summary>Not while another panel lies over it.</summary>
    [Authored] public bool m_CheckOnlyTop = true;

    /// <summary>It hides in style instead of closing at once.</summary>
    [Authored] public bool m_UseAnimPackage;

    /// <summary>So many seconds after it has appeared, taps do not count yet.</summary>
    [Authored] public float m_Delay = 1;

    /// <summary>None: that on its own object.</summary>
    [Authored] public AbstractPanel? m_Panel;

    Action? m_Listener;
    int m_PanelEventFrame = -1;
    double time;

    /// <summary>Called instead of closing.</summary>
    public void SetOnClickEmptyListener(Action l) => m_Listener = l;

    protected override void OnStarted()
    {
        m_Panel ??= Object.Get<AbstractPanel>();
        time = Clock.RealNow;
        EventSystem.S.Register(EngineEventID.OnPanelUpdate, OnPanelUpdate);
    }

    protected override void OnDestroyed() => EventSystem.S?.UnRegister(EngineEventID.OnPanelUpdate, OnPanelUpdate);

    void OnPanelUpdate(int key, params object[] args) => m_PanelEventFrame = Clock.FrameCount;

    protected override void OnClickEmptyArea()
    {
        if (m_PanelEventFrame == Clock.FrameCount || Clock.RealNow - time < m_Delay
            || m_Panel is not { hasOpen: true, isLeaving: false } panel || panel.lastOpenFrame >= Clock.FrameCount
            || m_CheckOnlyTop && !IsOnTop(panel))
            return;
        if (m_Listener != null)
            m_Listener();
        else if (m_UseAnimPackage && panel is AbstractAnimPanel moving)
            moving.HideSelfWithAnim();
        else
            UIMgr.S.ClosePanel(panel);
    }
}
