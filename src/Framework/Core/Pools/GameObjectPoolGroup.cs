using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Pools of scene objects by name, below one parent.</summary>
public sealed class GameObjectPoolGroup(Transform? parent, IGameObjectPoolStrategy? strategy = null)
{
    readonly Dictionary<string, GameObjectPool> m_PoolMap = [];

    public bool HasPool(string name) => m_PoolMap.ContainsKey(name);

    public void AddPool(string name, SceneObject? prefab, int maxCount, int initCount, int maxCreateCount = -1)
    {
        if (HasPool(name))
        {
            Log.w("Already Init GameObjectPool:" + name);
            return;
        }
        var pool = new GameObjectPool();
        pool.InitPool(name, parent, prefab, maxCount, initCount, strategy);
        pool.maxCreateCount = maxCreateCount;
        m_PoolMap.Add(name, pool);
    }

    public void AddPool(GameObjectPool pool) => m_PoolMap.Add(pool.poolName, pool);

    public void RemovePool(string name, bool destroyPrefab)
    {
        if (m_PoolMap.Remove(name, out var pool))
            pool.RemoveAllObject(true, destroyPrefab);
    }

    public void RemoveAllPool(bool destroyPrefab)
    {
        foreach (var pool in m_PoolMap.Values)
            pool.RemoveAllObject(true, destroyPrefab);
        m_PoolMap.Clear();
    }

    public SceneObject? Allocate(string name, bool activate = true) => Find(name, "Allocate")?.Allocate(activate);

    public void Recycle(string name, SceneObject? instance) => Find(name, "Recycle")?.Recycle(instance);

    /// <summary>Into the pool of its name.</summary>
    public void Recycle(SceneObject instance) => Recycle(instance.Name, instance);

    GameObjectPool? Find(string name, string operation)
    {
        if (m_PoolMap.TryGetValue(name, out var pool))
            return pool;
        Log.e($"{operation} Not Find Pool:{name}");
        return null;
    }
}
