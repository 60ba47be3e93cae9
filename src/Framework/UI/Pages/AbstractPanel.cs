using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// A screen, dialog or layer of its own, opened by its id through <see cref="UIMgr"/>. Its object is cloned from the template
/// of its name. Hidden and kept panels stay active: whatever they do in frames goes on.
/// </summary>
public abstract class AbstractPanel : AbstractPage
{
    [Authored] PanelHideMask m_HideMask;

    bool m_CustomVisibleFlag = true;

    /// <summary>Of its lowest canvas.</summary>
    public int sortingOrder { get; private set; } = -1;

    /// <summary>The first order above all its canvases.</summary>
    public int maxSortingOrder { get; private set; } = -1;
    public bool isOrderDirty { get; private set; }

    /// <summary>The frame of the last opening: a tap in that frame does not mean the panel.</summary>
    public int lastOpenFrame { get; private set; } = -1;

    /// <summary>A fixed place among all panels; below 1: where it was opened.</summary>
    public virtual int sortIndex => -1;

    /// <summary>On its way out, and closed when it is gone.</summary>
    public virtual bool isLeaving => false;

    /// <summary>Leaving, and not yet gone: some stay open afterwards.</summary>
    internal virtual bool isOnItsWayOut => isLeaving;

    /// <summary>How much of it is seen while it comes or goes, 1 at most.</summary>
    internal virtual float presence => 1;

    public PanelHideMask hideMask
    {
        get => m_HideMask;
        set
        {
            if (m_HideMask == value)
                return;
            m_HideMask = value;
            if (parentPage == null)
                UIMgr.S.SetPanelSortingOrderDirty();
        }
    }

    /// <summary>Whether code wants it to be seen.</summary>
    public bool customVisibleFlag
    {
        get => m_CustomVisibleFlag;
        set
        {
            if (m_CustomVisibleFlag == value)
                return;
            m_CustomVisibleFlag = value;
            if (parentPage != null)
                return;
            UIMgr.S.SetPanelVisible(this, value);
            UIMgr.S.SetPanelSortingOrderDirty();
        }
    }

    protected internal virtual void OnBecomeVisible() { }
    protected internal virtual void OnBecomeHide() { }

    /// <returns>A value of <see cref="BackKeyCodeResult"/>.</returns>
    protected internal virtual int OnBackKeyDown() => BackKeyCodeResult.NONE;
    protected internal virtual void OnTransitionFinish(int mode) { }

    /// <summary>With the arguments of whoever opened it; again when it is opened while it is open.</summary>
    protected internal virtual void OnPanelOpen(params object[] args) => EventSystem.S.Send(EngineEventID.OnPanelOpened, uiID);

    protected override void OnStarted()
    {
        if (parentPage != null)
            return;
        // Canvases may have come with the first frame.
        SetSortingOrderDirty();
        UIMgr.S.SetPanelSortingOrderDirty();
    }

    internal void Open(object[] args)
    {
        lastOpenFrame = Clock.FrameCount;
        Stay();
        SendViewEvent(ViewEvent.OnPanelOpen);
        ERunner.Run(() => OnPanelOpen(args));
        SendViewEvent(ViewEvent.OnParamUpdate);
    }

    /// <summary>Somebody wants it while it may be on its way out.</summary>
    internal virtual void Stay() { }

    internal void OnPanelClose()
    {
        SendViewEvent(ViewEvent.OnPanelClose);
        EventSystem.S.Send(EngineEventID.OnPanelClosed, uiID);
    }

    protected internal override void OnViewEvent(ViewEvent e, object[]? args)
    {
        if (parentPage != null)
            return;
        switch (e)
        {
            case ViewEvent.Action_ShowPanel: customVisibleFlag = true; break;
            case ViewEvent.Action_HidePanel: customVisibleFlag = false; break;
            case ViewEvent.Action_ClosePanel: UIMgr.S.ClosePanel(this); break;
        }
    }

    protected internal override void BeforDestroy()
    {
        if (parentPage == null)
            UIMgr.S.OnPanelForceDestroy(this);
    }

    public void SetSortingOrderDirty() => isOrderDirty = true;

    public void SetSiblingIndexAndSortingOrder(int siblingIndex, int sortingOrder)
    {
        if (!isOrderDirty && this.sortingOrder == sortingOrder)
            return;
        this.sortingOrder = sortingOrder;
        Transform.SiblingIndex = siblingIndex;
        UpdateCanvasSortingOrder();
    }

    /// <summary>One above the other, in the order in which they lie in the panel.</summary>
    public void UpdateCanvasSortingOrder()
    {
        maxSortingOrder = sortingOrder;
        foreach (var canvas in Object.GetAllBelow<Canvas>(includeInactive: true))
        {
            (canvas.OverridesSorting, canvas.SortingOrder) = (true, maxSortingOrder);
            maxSortingOrder += UIMgr.CANVAS_OFFSET;
        }
        SendViewEvent(ViewEvent.OnSortingLayerUpdate);
        foreach (var observer in Object.GetAllBelow<SortingOrderObserver>())
            observer.OnSortingOrderUpdate();
        isOrderDirty = false;
    }
}
