using System;
using System.Collections.Generic;

namespace Tolvane;

/// <summary>Panels that lead from one to the next: only the last one is seen, and closing it brings the one before back.</summary>
public sealed class PanelChain
{
    readonly List<OpenAction> m_Stack = [];

    public AbstractPanel? rootPanel { get; set; }
    public int panelCount => m_Stack.Count;

    /// <param name="masterPanel">The panel closes with it; none: it stands alone.</param>
    public void Open<T>(T uiID, AbstractPanel? masterPanel, params object[] args) where T : struct, Enum
    {
        var action = new OpenAction(EventSystem.NumberOf(uiID), masterPanel);
        action.SetParam(args);
        foreach (var below in m_Stack)
            below.Hide();
        m_Stack.Add(action);
        action.Show();
    }

    public void CloseTopPanel()
    {
        if (m_Stack.Count == 0)
            return;
        var top = m_Stack[^1];
        m_Stack.RemoveAt(m_Stack.Count - 1);
        top.Close();
        if (m_Stack.Count > 0)
            m_Stack[^1].Show();
    }

    public void CloseRootPanel() => UIMgr.S.ClosePanel(rootPanel);

    public sealed class OpenAction(int uiID, AbstractPanel? masterPanel)
    {
        AbstractPanel? m_Panel;
        bool m_VisibleFlag = true;
        object[] m_Args = [];

        public void SetParam(object[] args) => m_Args = args;

        /// <summary>Opens it again if somebody has closed it meanwhile.</summary>
        public void Show()
        {
            m_VisibleFlag = true;
            if (m_Panel is not { IsDestroyed: false, hasOpen: true })
            {
                if (masterPanel == null)
                    UIMgr.S.OpenPanel(uiID, PanelType.Auto, OnPanelOpen, m_Args);
                else
                    UIMgr.S.OpenDependPanel(uiID, UIMgr.S.FindPanelInfoByPanelID(masterPanel.panelID), OnPanelOpen, 1, m_Args);
            }
            m_Panel?.customVisibleFlag = true;
        }

        public void Hide()
        {
            m_VisibleFlag = false;
            m_Panel?.customVisibleFlag = false;
        }

        public void Close()
        {
            if (m_Panel == null)
                return;
            if (masterPanel == null)
                UIMgr.S.ClosePanel(m_Panel);
            else
                UIMgr.S.CloseDependPanel(masterPanel.panelID, uiID);
        }

        /// <summary>It may have been hidden while it was on its way.</summary>
        public void OnPanelOpen(AbstractPanel panel)
        {
            m_Panel = panel;
            panel.customVisibleFlag = m_VisibleFlag;
        }
    }
}
