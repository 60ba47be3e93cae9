/*
 * Registers what is needed to open a panel under the number of its enum value, where UIMgr looks
 * it up. AddPanelData has to come before the panel is opened, for Get gives null for an unknown
 * number.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A panel that can be opened.</summary>
public sealed record UIData(int uiID, Type? panelClassType, string name, bool isSingleton, int cacheCount)
{
    /// <summary>
    /// In "Shop/Main" the last slash is at 4, so "Main" remains; without a slash, -1 + 1 = 0 keeps
    /// the whole name.
    /// </summary>
    public string shortName => name[(name.LastIndexOf('/') + 1)..];
}

/// <summary>All panels that can be opened, by number.</summary>
public static class UIDataTable
{
    static readonly Dictionary<int, UIData> m_UIDataMap = [];

    static UIDataTable() => Statics.OnReset(m_UIDataMap.Clear);

    public static void SetABMode(bool abMode) { }

    public static void AddPanelData<T>(T uiID, Type? pType, string pName, bool singleton = true, int cacheCount = 0) where T : struct, Enum
    {
        var id = EventSystem.NumberOf(uiID);
        // The first entry of a number stays, even if the second comes from another enum.
        if (!m_UIDataMap.TryAdd(id, new(id, pType, pName, singleton, cacheCount)))
            Log.w("Already Add UIData:" + id);
    }

    public static UIData? Get<T>(T uiID) where T : struct, Enum => m_UIDataMap.GetValueOrDefault(EventSystem.NumberOf(uiID));
}

public static class PanelData
{
    public static string PREFIX_PATH = "";
}

public static class PageData
{
    public static string PREFIX_PATH = "";
}
