/*
 * Switches between the tabs of the railway and keeps their look in step with m_CurType. A click
 * goes through Choose, which sends Back2Stage, opens the panel of the tab if it has one and then
 * marks the tab. The reset event only marks the Stage tab and sends nothing.
 */
using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Tabs at the foot of the railway's screen: what improves the train, the train alone, and who rides on it.</summary>
public class RailwayBottomPanel : AbstractPanel
{
    [Authored] public Button m_BtnUpgrade = null!, m_BtnStage = null!, m_BtnMgr = null!;
    [Authored] public RailwayMainPanel_BottomItem[] m_Items = null!;

    RailwayBottomFuncType m_CurType;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnUpgrade.Clicked.Add(() => Choose(RailwayBottomFuncType.Upgrade));
        m_BtnStage.Clicked.Add(() => Choose(RailwayBottomFuncType.Stage));
        m_BtnMgr.Clicked.Add(() => Choose(RailwayBottomFuncType.Mgr));
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.ResetBottom2Stage, ResetBottom2Stage);
        // Without this m_CurType would start as Upgrade, the enum's zero value, and the first
        // click on that tab would be ignored.
        SetItemState(RailwayBottomFuncType.Stage);
    }

    /// <summary>A window of another tab was closed.</summary>
    void ResetBottom2Stage(int key, params object[] args) => SetItemState(RailwayBottomFuncType.Stage);

    void Choose(RailwayBottomFuncType type)
    {
        if (type == m_CurType)
            return;
        EventSystem.S.Send(EventID.Back2Stage);
        if (type == RailwayBottomFuncType.Upgrade)
            UIMgr.S.OpenPanel(UIID.RailwayUpgradePanel);
        else if (type == RailwayBottomFuncType.Mgr)
            OpenDependPanel(UIID.RailwaySettlePanel, -2);
        // Comes last, so that a reset to Stage raised during the steps above does not win over the
        // chosen tab.
        SetItemState(type);
    }

    void SetItemState(RailwayBottomFuncType type)
    {
        m_CurType = type;
        Array.ForEach(m_Items, tab => tab.SetSelect(type));
    }
}
