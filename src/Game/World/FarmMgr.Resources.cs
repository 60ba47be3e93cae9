using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

public sealed partial class FarmMgr
{
    static readonly string[] named =
    [
        "Pre_LockFrame", "Pre_RoleTrigger", "Pre_ToolBag", "Pre_Vehicle01_Vespa", "Pre_Cash", "Pre_UnlockNeedItems", "Pre_UnlockAddExpItem",
        "GuideArrowPrefab", "GuideArrowPrefab1", "Pre_GuideLine", "Pre_Car_Truck1",
    ];

    readonly Dictionary<(ItemTypeEnum, int), SceneObject?> m_DictItemsPrefabs = [];
    readonly Dictionary<string, SceneObject> m_DictNamedPrefabs = [];
    int m_TotalPreloadCount, m_PreloadedCount;

    /// <summary>Loads what the world shows again and again: goods, tags and arrows.</summary>
    public void LoadItemRes()
    {
        m_TotalPreloadCount += named.Length + TDItemConfTable.dataList.Sum(static item => item.prefabs?.Count ?? 0);
        foreach (var item in TDItemConfTable.dataList)
            for (var i = 0; i < item.prefabs?.Count; i++)
                LoadModel((ItemTypeEnum)item.id, i);
        foreach (var name in named)
            AddressableResMgr.S.LoadAssetAsyncByName<SceneObject>(name, (template, _) => KeepNamed(name, template));
    }

    void LoadModel(ItemTypeEnum type, int index) =>
        TDItemConfTable.GetItemPrefab(type, model =>
        {
            m_DictItemsPrefabs.TryAdd((type, index), model);
            CountPreloaded();
        }, index);

    void KeepNamed(string name, SceneObject? template)
    {
        if (template == null)
            Log.e(">>>>>>>>>>>> res preload failed:" + name);
        else
            m_DictNamedPrefabs.TryAdd(name, template);
        CountPreloaded();
    }

    void CountPreloaded() => LogoPanel.UpdateProgress((float)++m_PreloadedCount / m_TotalPreloadCount);

    /// <summary>Forgets it all, until it is loaded again.</summary>
    public void ResetLoadItemRes()
    {
        m_TotalPreloadCount = m_PreloadedCount = 0;
        m_DictItemsPrefabs.Clear();
        m_DictNamedPrefabs.Clear();
        TDItemConfTable.ResetItemPrefabs();
    }

    /// <summary>The model of a piece of goods; the index is the kind of wood. None if there is no such model.</summary>
    public SceneObject? GetItemRes(ItemTypeEnum type, int extraIndex) => m_DictItemsPrefabs.GetValueOrDefault((type, extraIndex));

    /// <summary>A loaded template by name.</summary>
    public SceneObject? GetNameRes(string name) => m_DictNamedPrefabs.GetValueOrDefault(name);
}
