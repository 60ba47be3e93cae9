using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The templates of the rows from which panels fill their lists. Every row is a new copy.</summary>
public sealed class PoolingMgr : TSingleton<PoolingMgr>
{
    readonly Dictionary<string, SceneObject> m_DictPoolUIObjs = [];

    /// <summary>In place of the one that had the name before.</summary>
    public void AddPoolingUI(string name, SceneObject obj) => m_DictPoolUIObjs[name] = obj;

    /// <summary>Switched on, and still without a parent. None if nobody knows the name, or if the row is of another kind.</summary>
    public T? GetUIPoolItem<T>(string name) where T : class
    {
        if (!m_DictPoolUIObjs.TryGetValue(name, out var template))
            return null;
        var row = Templates.Instantiate(template);
        row.SetActive(true);
        return row.Get<T>();
    }

    public void RecycleUIObj(SceneObject obj) => obj.Destroy();
}
