using System;

namespace Tolvane;

/// <summary>A panel or page that can be opened by its id.</summary>
public class UIData
{
    readonly string m_Name;
    readonly int m_CacheCount;
    readonly bool m_IsABMode;

    public UIData(int uiID, Type? pType, string pName, bool abMode) : this(uiID, pType, pName, true, 0, abMode) { }

    public UIData(int uiID, Type? pType, string pName, bool singleton, int cacheCount, bool abMode)
    {
        this.uiID = uiID;
        panelClassType = pType;
        isSingleton = singleton;
        m_CacheCount = cacheCount;
        m_IsABMode = abMode;
        m_Name = abMode ? PathHelper.FullAssetPath2Name(pName) : pName;
    }

    public int uiID { get; }

    /// <summary>The class that the template must carry; none: any.</summary>
    public Type? panelClassType { get; }

    /// <summary>At most one of it is open.</summary>
    public bool isSingleton { get; }

    /// <summary>With its folders, unless templates are found by their bare names.</summary>
    public string name => m_Name;
    public string shortName => m_Name[(m_Name.LastIndexOf('/') + 1)..];
    public string fullPath => m_IsABMode ? m_Name : string.Format(prefixPath, m_Name);

    /// <summary>How many closed ones are kept for reuse.</summary>
    public int cacheCount => m_CacheCount + shortCacheCount;

    /// <summary>Added for a while.</summary>
    public int shortCacheCount { get; set; }

    protected virtual string prefixPath => "{0}";

    /// <summary>Another class is an error, but is used all the same.</summary>
    internal void CheckClass(AbstractPage page)
    {
        if (panelClassType != null && page.GetType() != panelClassType)
            Log.e("The Panel Class In Prefab Is Not The Registered One:" + name);
    }
}

public sealed class PanelData : UIData
{
    /// <summary>Where templates lie that are found by their path; "{0}" is the name.</summary>
    public static string PREFIX_PATH = "{0}";

    static PanelData() => Quillmar.Engine.Statics.OnReset(() => PREFIX_PATH = "{0}");

    public PanelData(int uiID, Type? pType, string pName, bool abMode) : base(uiID, pType, pName, abMode) { }
    public PanelData(int uiID, Type? pType, string pName, bool singleton,
        int cacheCount, bool abMode) : base(uiID, pType, pName, singleton, cacheCount, abMode) { }

    protected override string prefixPath => PREFIX_PATH;
}

/// <summary>A page that is attached to panels.</summary>
public sealed class PageData(int uiID, Type? pType, string pName, bool abMode) : UIData(uiID, pType, pName, false, -1, abMode)
{
    /// <inheritdoc cref="PanelData.PREFIX_PATH"/>
    public static string PREFIX_PATH = "{0}";

    static PageData() => Quillmar.Engine.Statics.OnReset(() => PREFIX_PATH = "{0}");

    protected override string prefixPath => PREFIX_PATH;
}
