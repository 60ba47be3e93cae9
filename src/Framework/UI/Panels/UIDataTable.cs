using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>All panels and pages that can be opened.</summary>
public static class UIDataTable
{
    static readonly Dictionary<int, UIData> m_UIDataMap = [];
    static readonly Dictionary<string, UIData> m_UINameDataMap = [];
    static bool s_IsABMode;

    static UIDataTable() => Statics.OnReset(() =>
    {
        m_UIDataMap.Clear();
        m_UINameDataMap.Clear();
        s_IsABMode = false;
    });

    /// <summary>Whether templates registered from now on are found by their bare names.</summary>
    public static void SetABMode(bool abMode) => s_IsABMode = abMode;

    public static void AddPanelData<T>(T uiID, Type? pType, string pName, bool singleton = true, int cacheCount = 0)
        where T : struct, Enum =>
        Add(new PanelData(EventSystem.NumberOf(uiID), pType, pName, singleton, cacheCount, s_IsABMode));

    public static void AddPageData<T>(T uiID, Type? pType, string pName) where T : struct, Enum =>
        Add(new PageData(EventSystem.NumberOf(uiID), pType, pName, s_IsABMode));

    /// <summary>The first of an id stays.</summary>
    public static void Add(UIData? data)
    {
        if (data == null)
            return;
        if (m_UIDataMap.TryAdd(data.uiID, data))
            m_UINameDataMap[data.shortName] = data;
        else
            Log.w("Already Add UIData:" + data.uiID);
    }

    public static UIData? Get<T>(T uiID) where T : struct, Enum => Get(EventSystem.NumberOf(uiID));
    public static UIData? Get(int uiID) => m_UIDataMap.GetValueOrDefault(uiID);

    /// <summary>By its short name.</summary>
    public static UIData? Get(string name) => m_UINameDataMap.GetValueOrDefault(name);

    /// <summary>-1 if nobody knows the name.</summary>
    public static int PanelName2UIID(string name) => Get(name)?.uiID ?? -1;
}
