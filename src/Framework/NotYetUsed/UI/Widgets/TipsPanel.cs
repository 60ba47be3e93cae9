using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>On a panel: a tap beside it closes it.</summary>
public class TipsPanel : TipsBehaviour
{
    /// <summary>None: the one on the same object.</summary>
    [Authored] public AbstractPanel? m_Panel;
    /// <summary>A tap counts only while no other panel lies above.</summary>
    [Authored] public bool m_CheckOnlyTop = true;
    /// <summary>Needs an <see cref="AbstractAnimPanel"/>, which then closes itself.</summary>
    [Authored] public bool m_UseAnimHide;

    Action? m_Listener;
    int m_PanelEventFrame;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_Panel ??= Object.Get<AbstractPanel>();
        if (m_Panel != null)
            UIMgr.S.uiEventSystem.Register(m_Panel.GetParentPanelID(), OnParentPanelEvent);
        EventSystem.S.Register(EngineEventID.OnPanelUpdate, OnPanelUpdate);
    }

    protected override void OnDestroyed()
    {
        if (MonoSingleton.isApplicationQuit)
            return;
        if (m_Panel != null)
            UIMgr.S.uiEventSystem.UnRegister(m_Panel.GetParentPanelID(), OnParentPanelEvent);
        EventSystem.S.UnRegister(EngineEventID.OnPanelUpdate, OnPanelUpdate);
    }

    /// <summary>Called instead of closing the panel.</summary>
    public void SetOnClickEmptyListener(Action? listener) => m_Listener = listener;

    void OnParentPanelEvent(int key, params object[] args)
    {
        if (args is [ViewEvent.OnPanelOpen, ..])
            IsEnabled = true;
        else if (args is [ViewEvent.OnPanelClose, ..])
            IsEnabled = false;
    }

    void OnPanelUpdate(int key, params object[] args) => m_PanelEventFrame = Clock.FrameCount;

    protected override void OnClickEmptyArea()
    {
        // The tap that brings a panel does not take it away.
        if (m_PanelEventFrame == Clock.FrameCount || m_Panel is not { hasOpen: true, isLeaving: false }
            || m_Panel.lastOpenFrame >= Clock.FrameCount)
            return;
        if (m_CheckOnlyTop && !IsOnTop(m_Panel))
            return;
        if (m_Listener != null)
            m_Listener();
        else if (m_UseAnimHide)
            (m_Panel as AbstractAnimPanel)?.HideSelfWithAnim();
        else
            UIMgr.S.ClosePanel(m_Panel);
    }
}
