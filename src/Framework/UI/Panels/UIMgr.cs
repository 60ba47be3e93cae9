using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Opens panels by their ids, sorts them, and decides which are seen and touched. A panel belongs to the highest open panel
/// that asked for it, or to itself, and closes with the last of them.
/// </summary>
[TMonoSingleton("[Tools]/UIMgr")]
public sealed partial class UIMgr : TMonoSingleton<UIMgr>
{
    readonly List<PanelInfo> m_ActivePanelInfoList = [], m_CachedPanelList = [];
    readonly Dictionary<int, PanelInfo> m_ActivePanelInfoMap = [];
    int m_NextPanelID;

    public UIRoot uiRoot { get; private set; } = null!;

    /// <summary>Between a panel and its pages only.</summary>
    public EventSystem uiEventSystem { get; } = ObjectPool<EventSystem>.S.Allocate();

    public IPanelEventLogger? panelEventLogger { get; set; }

    /// <summary>Another one each time.</summary>
    public int nextPanelID => ++m_NextPanelID;

    public override void OnSingletonInit()
    {
        uiRoot = Scenes.FindComponent<UIRoot>() ?? LoadUIRoot()!;
        if (uiRoot == null)
            Log.e("Error:UIRoot Is Null.");
        else
            Cameras.UI = uiRoot.uiCamera;
        ObjectPool<PanelInfo>.S.maxCacheCount = 10;
        ObjectPool<OpenParam>.S.maxCacheCount = 20;
        EventSystem.S.Register(EngineEventID.BackKeyDown, OnBackKeyDownEvent);
    }

    static UIRoot? LoadUIRoot()
    {
        var loader = ResLoader.Allocate("UIMgr");
        var template = loader.LoadSync<SceneObject>(ProjectPathConfig.uiRootPath);
        var root = template == null ? null : Templates.Instantiate(template);
        if (root != null)
            Scenes.KeepForever(root);
        loader.Recycle2Cache();
        return root?.Get<UIRoot>();
    }

    protected override void OnFrame() => ReSortPanelIfDirty();
    protected override void OnLateFrame() => ReSortPanelIfDirty();

    public void LogPanelOpen(string panelName, PanelEventLogType eventType) { }
    public void LogPanelClose(string panelName, PanelEventLogType eventType) { }

    /// <summary>The last open one of that id; none while it loads.</summary>
    public AbstractPanel? FindPanel<T>(T uiID) where T : struct, Enum => GetPanelFromActive(EventSystem.NumberOf(uiID))?.abstractPanel;

    /// <summary>All open ones of a kind, from the top downwards.</summary>
    public List<T> FindPanels<T>() where T : AbstractPanel =>
        [.. Reversed(m_ActivePanelInfoList).Select(info => info.abstractPanel).OfType<T>()];

    /// <summary>Open, or about to open.</summary>
    public bool IsPanelWanted<T>(T uiID) where T : struct, Enum => GetPanelFromActive(EventSystem.NumberOf(uiID)) != null;

    public bool IsPanelVisible<T>(T uiID) where T : struct, Enum =>
        GetPanelFromActive(EventSystem.NumberOf(uiID)) is { panelState: ePanelState.OnlyVisible or ePanelState.Interactive };

    /// <summary>The id of the topmost panel that is on the list, or that is not; -1 if there is none.</summary>
    /// <param name="filter">Members of any enumerations of ids. None: every panel counts.</param>
    public int FindTopPanel(Array? filter = null, bool white = true)
    {
        for (var i = m_ActivePanelInfoList.Count - 1; i >= 0; i--)
            if (filter == null || IsValueInArray(filter, m_ActivePanelInfoList[i].uiID) == white)
                return m_ActivePanelInfoList[i].uiID;
        return -1;
    }

    public static bool IsValueInArray(Array array, int id)
    {
        // Arrays of one enumeration are that too. Guides ask many times a second.
        if (array is int[] numbers)
            return numbers.AsSpan().Contains(id);
        foreach (var value in array)
            if (Convert.ToInt32(value) == id)
                return true;
        return false;
    }

    /// <summary>Somebody has opened a panel that is not there yet.</summary>
    internal bool isPanelComing => m_ActivePanelInfoList.Exists(static info => info.isComing);

    public PanelInfo? FindPanelInfoByPanelID(int panelID) => m_ActivePanelInfoMap.GetValueOrDefault(panelID);

    public PanelInfo? GetPanelFromActive(int uiID)
    {
        for (var i = m_ActivePanelInfoList.Count - 1; i >= 0; i--)
            if (m_ActivePanelInfoList[i].uiID == uiID)
                return m_ActivePanelInfoList[i];
        return null;
    }

    /// <summary>The one that was closed last.</summary>
    public PanelInfo? GetPanelFromCache(int uiID, bool remove)
    {
        var info = m_CachedPanelList.FindLast(info => info.uiID == uiID);
        if (remove && info != null)
            m_CachedPanelList.Remove(info);
        return info;
    }

    public int GetActiveAndCachedUICount(int uiID)
    {
        var count = 0;
        foreach (var list in (ReadOnlySpan<List<PanelInfo>>)[m_ActivePanelInfoList, m_CachedPanelList])
            foreach (var info in list)
                count += info.uiID == uiID ? 1 : 0;
        return count;
    }

    /// <summary>From the topmost panel downwards, those out of sight too.</summary>
    void OnBackKeyDownEvent(int key, params object[] args)
    {
        if (args is not [KeyCodeEventInfo press, ..])
            return;
        // Panels may close each other on the way.
        foreach (var info in Reversed(m_ActivePanelInfoList))
        {
            if (info.abstractPanel is not { } panel)
                continue;
            var result = BackKeyCodeResult.NONE;
            // It has had its answer; a second one might pay twice.
            if (panel.isOnItsWayOut)
                result = BackKeyCodeResult.PROCESS_AND_BLOCK;
            else
                ERunner.Run(() => result = panel.OnBackKeyDown());
            if ((result & BackKeyCodeResult.PROCESS) != 0)
                press.Process();
            if ((result & BackKeyCodeResult.BLOCK) != 0)
                return;
        }
    }

    static PanelInfo[] Reversed(List<PanelInfo> list)
    {
        var copy = list.ToArray();
        Array.Reverse(copy);
        return copy;
    }
}
