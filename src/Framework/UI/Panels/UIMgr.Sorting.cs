using System;
using System.Collections.Generic;
using System.Runtime.InteropServices;

namespace Tolvane;

public sealed partial class UIMgr
{
    /// <summary>Between the canvases within a panel, in the order of drawing.</summary>
    public const int CANVAS_OFFSET = 10;

    bool m_PanelSortingOrderDirty, m_IsPanelInfoListChange;
    PanelHideMask m_TopPanelHideMask;

    /// <summary>As if a panel with this mask lay above all others.</summary>
    public PanelHideMask topPanelHideMask
    {
        get => m_TopPanelHideMask;
        set
        {
            if (m_TopPanelHideMask != value)
                SetPanelSortingOrderDirty();
            m_TopPanelHideMask = value;
        }
    }

    /// <summary>Something changed that decides about order or sight: the panels are sorted within this frame.</summary>
    public void SetPanelSortingOrderDirty() => m_PanelSortingOrderDirty = true;

    /// <summary>When the panels are sorted next, its touches are set again: for a caster that it got meanwhile.</summary>
    public void SetPanelStateDirtyByPanelId(int panelId) => FindPanelInfoByPanelID(panelId)?.SetStateDirty();

    void ReSortPanelIfDirty()
    {
        if (m_PanelSortingOrderDirty || m_IsPanelInfoListChange)
            ReSortPanel();
    }

    public void ReSortPanel()
    {
        do
        {
            m_PanelSortingOrderDirty = m_IsPanelInfoListChange = false;
            SortByIndex();
            var (siblingIndex, sortingOrder) = (0, 0);
            foreach (var info in m_ActivePanelInfoList)
                if (info.isReady)
                {
                    info.SetSiblingIndexAndSortingOrder(siblingIndex++, sortingOrder);
                    sortingOrder = info.maxSortingOrder;
                }
            UpdateVisibleState();
        }
        while (!OpenAll());
        EventSystem.S.Send(EngineEventID.OnPanelUpdate);
    }

    /// <summary>For something that lies above all panels in this place and below the next one.</summary>
    internal int FindOrderAbove(int place)
    {
        var order = 0;
        foreach (var info in m_ActivePanelInfoList)
            if (info.isReady && info.sortIndex <= place)
                order = Math.Max(order, info.maxSortingOrder);
        return order - 1;
    }

    /// <summary>Equal ones keep the order in which they were opened.</summary>
    void SortByIndex()
    {
        var list = CollectionsMarshal.AsSpan(m_ActivePanelInfoList);
        for (var i = 1; i < list.Length; i++)
            for (var k = i; k > 0 && list[k].sortIndex < list[k - 1].sortIndex; k--)
                (list[k], list[k - 1]) = (list[k - 1], list[k]);
    }

    void UpdateVisibleState()
    {
        var mask = m_TopPanelHideMask;
        // A hook may close a panel; the next round takes notice.
        foreach (var info in Reversed(m_ActivePanelInfoList))
        {
            if (info.sortIndex < 0)
            {
                info.SetActive(false, false);
                continue;
            }
            info.SetActive(!mask.HasFlag(PanelHideMask.Hide), mask == PanelHideMask.None);
            mask |= info.hideMask;
        }
    }

    /// <summary>False if one of them opened or closed others: then all begins anew.</summary>
    bool OpenAll()
    {
        for (var i = 0; i < m_ActivePanelInfoList.Count; i++)
        {
            m_ActivePanelInfoList[i].OpenPanel();
            if (m_PanelSortingOrderDirty || m_IsPanelInfoListChange)
                return false;
        }
        return true;
    }

    /// <summary>Hidden panels stay open.</summary>
    public void SetPanelVisible(AbstractPanel? panel, bool visible)
    {
        if (panel != null && FindPanelInfoByPanelID(panel.GetParentPanelID()) is { } info)
            info.customVisibleFlag = visible;
    }

    public void SetPanelVisible<T>(T uiID, bool visible) where T : struct, Enum
    {
        foreach (var info in m_ActivePanelInfoList)
            if (info.uiID == EventSystem.NumberOf(uiID))
                info.customVisibleFlag = visible;
    }
}
