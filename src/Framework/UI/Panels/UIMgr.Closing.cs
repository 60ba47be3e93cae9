using System;
using System.Collections.Generic;

namespace Tolvane;

/// <summary>Whether a panel is meant.</summary>
public delegate bool PanelCloseFilter(int panelID, int uiID);

public sealed partial class UIMgr
{
    /// <summary>It stays open if another open panel has asked for it too.</summary>
    public void ClosePanel(AbstractPanel? panel)
    {
        // Its way out may end in the very frame in which somebody else has closed it.
        if (panel == null || panel.Object.IsDoomed)
            return;
        if (FindPanelInfoByPanelID(panel.GetParentPanelID()) is { } info)
        {
            ClosePanelInfo(info);
            SetPanelSortingOrderDirty();
        }
        else if (GetPanelFromCache(panel.uiID, false) == null)
        {
            Log.e("Not Find PanelInfo For Panel:" + panel.Object.Name);
            panel.OnPanelClose();
            panel.Object.Destroy();
        }
    }

    /// <summary>All open ones of that id.</summary>
    public void ClosePanelAsUIID<T>(T uiID) where T : struct, Enum => ClosePanelAsUIID(EventSystem.NumberOf(uiID));

    void ClosePanelAsUIID(int uiID)
    {
        for (var i = m_ActivePanelInfoList.Count - 1; i >= 0; i--)
            // Closing one can close several.
            if (i < m_ActivePanelInfoList.Count && m_ActivePanelInfoList[i].uiID == uiID)
            {
                ClosePanelInfo(m_ActivePanelInfoList[i]);
                SetPanelSortingOrderDirty();
            }
    }

    /// <summary>The master no longer needs its panels of that id.</summary>
    public void CloseDependPanel<T>(int master, T uiID) where T : struct, Enum => CloseDependPanel(master, EventSystem.NumberOf(uiID));

    internal void CloseDependPanel(int master, int uiID)
    {
        DropMaster(master, uiID);
        SetPanelSortingOrderDirty();
    }

    /// <summary>Closes the panel that this one belongs to, or the first of all to which they belong.</summary>
    public void CloseParentPanel(AbstractPanel panel, bool allParent)
    {
        var info = FindPanelInfoByPanelID(panel.GetParentPanelID());
        while (info != null && info.currentMaster != info.panelID && FindPanelInfoByPanelID(info.currentMaster) is { } master)
        {
            info = master;
            if (!allParent)
                break;
        }
        ClosePanel(info?.abstractPanel);
    }

    void ClosePanelInfo(PanelInfo info)
    {
        // Without a master it no longer knows its place. Only one that stands alone has got it from a layer.
        var place = info.nextMaster == info.panelID ? info.sortIndex : -1;
        info.RemoveMaster(info.panelID);
        if (info.nextMaster > 0)
            return;
        var (panelID, count) = (info.panelID, UIDataTable.Get(info.uiID)?.cacheCount ?? 0);
        var destroy = count <= 0 || count < GetActiveAndCachedUICount(info.uiID);
        RemovePanelInfo(info);
        uiRoot.ReleasePanelSortingOrder(place);
        if (!destroy)
            m_CachedPanelList.Add(info);
        info.ClosePanel(destroy);
        DropMaster(panelID);
        if (destroy)
            ObjectPool<PanelInfo>.S.Recycle(info);
    }

    void RemovePanelInfo(PanelInfo info)
    {
        if (!m_ActivePanelInfoMap.Remove(info.panelID))
        {
            Log.w("Already Remove Panel:" + info.uiID);
            return;
        }
        m_ActivePanelInfoList.Remove(info);
        m_IsPanelInfoListChange = true;
    }

    /// <summary>Closes what nobody else has asked for.</summary>
    void DropMaster(int master, int uiID = -1)
    {
        foreach (var info in Reversed(m_ActivePanelInfoList))
            if (uiID < 0 || info.uiID == uiID)
                info.RemoveMaster(master);
        List<int> orphans = [];
        foreach (var info in m_ActivePanelInfoList)
            if (info.nextMaster < 1 && (uiID < 0 || info.uiID == uiID))
                orphans.Add(info.panelID);
        foreach (var orphan in orphans)
            if (FindPanelInfoByPanelID(orphan) is { } info)
                ClosePanelInfo(info);
    }

    /// <summary>All that the filter accepts, and everything that was kept for reuse.</summary>
    public void DestroyAllPanel(PanelCloseFilter? filter = null)
    {
        List<int> closed = [];
        foreach (var info in Reversed(m_ActivePanelInfoList))
        {
            if (FindPanelInfoByPanelID(info.panelID) != info || filter != null && !filter(info.panelID, info.uiID))
                continue;
            closed.Add(info.panelID);
            RemovePanelInfo(info);
            uiRoot.ReleasePanelSortingOrder(info.sortIndex);
            info.ClosePanel(true);
            ObjectPool<PanelInfo>.S.Recycle(info);
        }
        // A veil whose dialog is gone would block the screen.
        foreach (var master in closed)
            DropMaster(master);
        foreach (var info in m_CachedPanelList.ToArray())
            DestroyCached(info);
    }

    void DestroyCached(PanelInfo info)
    {
        m_CachedPanelList.Remove(info);
        info.abstractPanel?.Object.Destroy();
        ObjectPool<PanelInfo>.S.Recycle(info);
    }

    /// <summary>Its object was destroyed without asking.</summary>
    internal void OnPanelForceDestroy(AbstractPanel panel)
    {
        if (FindPanelInfoByPanelID(panel.panelID) is not { } info || info.abstractPanel != panel)
            return;
        RemovePanelInfo(info);
        DropMaster(info.panelID);
        ObjectPool<PanelInfo>.S.Recycle(info);
        SetPanelSortingOrderDirty();
    }

    /// <summary>One more closed panel of that id is kept for a while.</summary>
    public void ShortCachePanel<T>(T uiID) where T : struct, Enum
    {
        if (UIDataTable.Get(uiID) is { } data)
            data.shortCacheCount++;
    }

    /// <param name="clean">Destroys those that nobody wants to be kept any more.</param>
    public void UnShortCachePanel<T>(T uiID, bool clean) where T : struct, Enum
    {
        if (UIDataTable.Get(uiID) is not { } data)
            return;
        data.shortCacheCount--;
        if (data.cacheCount > 0 || !clean)
            return;
        foreach (var info in m_CachedPanelList.ToArray())
            if ((UIDataTable.Get(info.uiID)?.cacheCount ?? 0) <= 0)
                DestroyCached(info);
    }
}
