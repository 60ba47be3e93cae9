using System;

namespace Tolvane;

public sealed partial class UIMgr
{
    /// <summary>
    /// Opens it in a later frame; opened again, it rises to the top of its layer and gets the new arguments. The callback
    /// gets the panel: at once if it is there already, else when it has opened.
    /// </summary>
    public void OpenPanel<T>(T uiID, params object[] args) where T : struct, Enum => OpenPanel(uiID, PanelType.Auto, null, args);
    public void OpenPanel<T>(T uiID, Action<AbstractPanel>? callBack, params object[] args) where T : struct, Enum =>
        OpenPanel(uiID, PanelType.Auto, callBack, args);

    /// <summary>Above all ordinary panels.</summary>
    public void OpenTopPanel<T>(T uiID, Action<AbstractPanel>? callBack, params object[] args) where T : struct, Enum =>
        OpenPanel(uiID, PanelType.Top, callBack, args);

    /// <summary>Below all others.</summary>
    public void OpenBottomPanel<T>(T uiID, Action<AbstractPanel>? callBack, params object[] args) where T : struct, Enum =>
        OpenPanel(uiID, PanelType.Bottom, callBack, args);

    public void OpenPanel<T>(T uiID, PanelType panelType, Action<AbstractPanel>? listener, params object[] args) where T : struct, Enum =>
        OpenPanel(EventSystem.NumberOf(uiID), panelType, listener, args);

    internal void OpenPanel(int uiID, PanelType panelType, Action<AbstractPanel>? listener, object[] args)
    {
        if (LoadPanelInfo(uiID) is not { } info)
            return;
        info.sortIndex = uiRoot.RequireNextPanelSortingOrder(panelType);
        info.AddMaster(info.panelID, 0, args);
        Show(info, listener);
    }

    /// <summary>
    /// For as long as the master is open. It lies above the master, or by another offset from it: a veil by -1 right below.
    /// </summary>
    public void OpenDependPanel<T>(int panelID, T uiID, Action<AbstractPanel>? callBack, params object[] args) where T : struct, Enum =>
        OpenDependPanel(panelID, uiID, callBack, 1, args);

    public void OpenDependPanel<T>(int panelID, T uiID, Action<AbstractPanel>? callBack, int sortIndexOffset, params object[] args)
        where T : struct, Enum
    {
        if (FindPanelInfoByPanelID(panelID) is { } master)
            OpenDependPanel(EventSystem.NumberOf(uiID), master, callBack, sortIndexOffset, args);
        else
            Log.e("OpenDependPanel Not Find PanelID:" + panelID);
    }

    public void OpenDependPanel(int uiID, PanelInfo? masterInfo, Action<AbstractPanel>? listener, int sortIndexOffset, params object[] args)
    {
        if (masterInfo == null)
        {
            Log.e("DependPanel Can not open with null Parent.");
            return;
        }
        if (LoadPanelInfo(uiID) is not { } info)
            return;
        info.AddMaster(masterInfo.panelID, sortIndexOffset, args);
        Show(info, listener);
    }

    void Show(PanelInfo info, Action<AbstractPanel>? listener)
    {
        if (info.abstractPanel is { } panel)
        {
            SetPanelSortingOrderDirty();
            panel.Stay();
        }
        info.AddOpenCallback(listener);
        info.LoadPanelResAsync();
    }

    /// <summary>A closed one that was kept, the open one if there can be only one, or a new one.</summary>
    public PanelInfo? LoadPanelInfo(int uiID)
    {
        if (UIDataTable.Get(uiID) is not { } data)
        {
            Log.e("Failed to OpenPanel, Not Find UIData for UIID:" + uiID);
            return null;
        }
        var info = GetPanelFromCache(uiID, true);
        if (info == null && data.isSingleton && GetPanelFromActive(uiID) is { } open)
            return open;
        if (info == null)
        {
            info = ObjectPool<PanelInfo>.S.Allocate();
            info.Set(uiID, nextPanelID);
        }
        AddPanelInfo(info);
        return info;
    }

    void AddPanelInfo(PanelInfo info)
    {
        if (!m_ActivePanelInfoMap.TryAdd(info.panelID, info))
        {
            Log.e("Already Add Panel to Mgr.");
            return;
        }
        m_ActivePanelInfoList.Add(info);
        m_IsPanelInfoListChange = true;
    }
}
