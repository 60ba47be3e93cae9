using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The tabs at the foot of the screen. Each has a panel of its own, and that of the chosen one is open. Argument: the tab to
/// begin with; none: the world. Others choose a tab by an event: <see cref="EventID.OnJump2Menu"/>, or
/// <see cref="EventID.OnOpenShopPage"/> with the item that the player wants to buy.
/// </summary>
public class BottomBarPanel : AbstractAnimPanel
{
    const float TapSeconds = 0.3f;

    static readonly UIID[] panels = [UIID.MgrListPanel, UIID.ResearchPanel, UIID.GamingPanel, UIID.MapLevelPanel, UIID.ShopPanel];
    static readonly float[] m_SelectPos = [-432, -216, 0, 216, 432];

    /// <summary>In the order of the tabs.</summary>
    [Authored] public List<BottomBtnItem> m_LstBotBtns = null!;
    [Authored] public SceneObject m_GoAll = null!;

    /// <summary>Slides below the chosen tab, a little too far and back.</summary>
    [Authored] public Transform m_TrsSelect = null!;
    [Authored] public Curve m_Curve = new((0, 0), (0.62f, 1.06f), (1, 1));

    BottomMenuType m_CurSelect = BottomMenuType.Shop;
    double lockTime = -TapSeconds;
    bool hasTabs = true;

    /// <summary>A page stays until the next one lies over it, the display until a page is seen: the world would flash up.</summary>
    bool isTurningPages;

    /// <summary>It lies with its page above the world and below every window, also below one that came while it was closed.</summary>
    public override int sortIndex => 5;

    /// <summary>Other worlds have no tabs. The shop can open there all the same, and then they lead back.</summary>
    public void ShowAll(bool show)
    {
        hasTabs = show;
        UpdateTabs();
    }

    void UpdateTabs() => m_GoAll.SetActive(hasTabs || m_CurSelect != BottomMenuType.Stage);

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnClickMenu, OnClickMenu);
        RegisterEvent(EventID.OnJump2Menu, OnJump2Menu);
        RegisterEvent(EventID.OnOpenShopPage, OpenShopPage);
        RegisterEvent(EngineEventID.OnPanelClosed, OnPanelClosed);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        var before = m_CurSelect;
        m_CurSelect = BottomMenuType.Shop;
        if (!SelectMenu(args.Length > 0 ? args.Enum<BottomMenuType>(0) : BottomMenuType.Stage))
            m_CurSelect = before;
    }

    protected override void OnPanelHideComplete()
    {
        base.OnPanelHideComplete();
        CloseSelfPanel();
    }

    void OnClickMenu(int key, params object[] args)
    {
        if (args.Length == 0 || !IsTapAccepted())
            return;
        var tab = args.Enum<BottomMenuType>(0);
        // The page fades like with its cross, and then the world is chosen. Gone at once, it would leave its veil behind for a moment.
        if (tab == BottomMenuType.Stage && UIMgr.S.FindPanel(panels[(int)m_CurSelect]) is DialogPanel page)
            page.CloseSelfPanel();
        else
            SelectMenu(tab);
    }

    void OnJump2Menu(int key, params object[] args)
    {
        if (args.Length > 0)
            SelectMenu(args.Enum<BottomMenuType>(0));
    }

    void OpenShopPage(int key, params object[] args)
    {
        if (args.Length > 0 && IsTapAccepted() && m_CurSelect != BottomMenuType.Shop)
            Select(BottomMenuType.Shop, args[0]);
    }

    /// <summary>Whoever leaves a page by its cross or the back key is in the world again.</summary>
    void OnPanelClosed(int key, params object[] args)
    {
        if (m_CurSelect != BottomMenuType.Stage && args.Int(0) == (int)panels[(int)m_CurSelect])
            Select(BottomMenuType.Stage);
    }

    bool IsTapAccepted()
    {
        if (Clock.Now - lockTime < TapSeconds)
            return false;
        lockTime = Clock.Now;
        return true;
    }

    /// <summary>False if this world has no tabs.</summary>
    bool SelectMenu(BottomMenuType tab)
    {
        if (tab == m_CurSelect)
            return true;
        if (FarmMgr.S.gameMode != RavazeRoveZide.Normal && !IsWayBack(tab))
        {
            FloatMessage.S.ShowMsg(TDLanguageTable.Get("unsupport_tips"));
            return false;
        }
        Select(tab);
        return true;
    }

    static bool IsWayBack(BottomMenuType tab) => tab == BottomMenuType.Stage && FarmMgr.S.gameMode == RavazeRoveZide.Furniture;

    void Select(BottomMenuType tab, params object[] args)
    {
        m_CurSelect = tab;
        isTurningPages = tab != BottomMenuType.Stage;
        UpdateTabs();
        Tweens.Kill(m_TrsSelect);
        m_TrsSelect.MoveLocalXTo(m_SelectPos[(int)tab], 0.4f).Eased(m_Curve.At);
        foreach (var button in m_LstBotBtns)
            button.LoadInfo(tab);
        for (var i = 0; i < panels.Length; i++)
            if (i == (int)tab)
                OpenDependPanel(panels[i], -1, args);
            else if (tab == BottomMenuType.Stage)
                UIMgr.S.ClosePanelAsUIID(panels[i]);
        if (tab == BottomMenuType.Stage)
            return;
        // A page lies below the bar, and so below every window: those from which the player comes make way.
        foreach (var window in UIMgr.S.FindPanels<DialogPanel>())
            if (!IsPage(window))
                window.CloseSelfPanel();
    }

    static bool IsPage(AbstractPanel panel) => Array.IndexOf(panels, (UIID)panel.uiID) >= 0;

    protected override void OnLateFrame()
    {
        if (!isTurningPages || UIMgr.S.FindPanel(panels[(int)m_CurSelect]) is not DialogPanel page)
            return;
        if (page.isSeen)
            UIMgr.S.ClosePanelAsUIID(UIID.GamingPanel);
        if (!page.hasArrived)
            return;
        isTurningPages = false;
        foreach (var window in UIMgr.S.FindPanels<DialogPanel>())
            if (window != page && IsPage(window))
                UIMgr.S.ClosePanel(window);
    }
}
