using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>
/// Clones of one template that are used again and again. What it hands out still hangs below the pool's root, which may be
/// switched off: give it another parent. Instances carry the pool's name and must keep it.
/// </summary>
public sealed class GameObjectPool : CountObserverAble
{
    readonly Stack<SceneObject> m_CacheStack = [];
    readonly HashSet<SceneObject> cached = [];
    SceneObject? m_Root, m_Prefab;
    IGameObjectPoolStrategy m_Strategy = DefaultPoolStrategy.S;
    int m_MaxCount = 10, m_CreateCount;

    public string poolName { get; private set; } = "";
    public int currentCount => m_CacheStack.Count;

    /// <summary>Below 1 it makes any number.</summary>
    public int maxCreateCount { get; set; } = -1;

    /// <summary>Below 1 it keeps any number.</summary>
    public int maxCacheCount
    {
        get => m_MaxCount;
        set
        {
            m_MaxCount = value;
            while (value > 0 && m_CacheStack.Count > value)
                Pop().Destroy();
        }
    }

    public void InitPool(string poolName, Transform? parent, SceneObject? prefab,
        int maxCount, int initCount, IGameObjectPoolStrategy? strategy = null)
    {
        if (m_Prefab != null)
        {
            Log.e("Already Init GameObjectPool.");
            return;
        }
        if (prefab == null)
            return;
        this.poolName = poolName;
        m_Prefab = prefab;
        m_MaxCount = maxCount;
        m_Strategy = strategy ?? DefaultPoolStrategy.S;
        m_Root = new(poolName);
        m_Root.Transform.SetParent(parent, keepPlace: false);
        m_Strategy.ProcessContainer(m_Root);
        while (m_CacheStack.Count < initCount && (maxCount < 1 || m_CacheStack.Count < maxCount))
            Recycle(Make(prefab));
    }

    /// <summary>None if the pool is empty and may not make any more.</summary>
    public SceneObject? Allocate(bool activate = true)
    {
        if (m_Prefab == null)
        {
            Log.e("GameObjectPool Not Init With Prefab.");
            return null;
        }
        SceneObject? instance = null;
        // Somebody else may have destroyed one that lay here.
        while (m_CacheStack.Count > 0 && !instance.Exists())
            instance = Pop();
        if (!instance.Exists())
        {
            if (maxCreateCount > 0 && m_CreateCount >= maxCreateCount)
                return null;
            instance = Make(m_Prefab);
        }
        m_Strategy.OnAllocate(instance);
        if (activate)
            instance.SetActive(true);
        return instance;
    }

    SceneObject Make(SceneObject prefab)
    {
        var instance = Templates.Instantiate(prefab, m_Root.Exists() ? m_Root.Transform : null);
        instance.Name = poolName;
        m_CreateCount++;
        return instance;
    }

    /// <summary>Destroyed instead if the pool is full or gone.</summary>
    public void Recycle(SceneObject? instance)
    {
        if (!instance.Exists())
            return;
        if (cached.Contains(instance))
        {
            Log.e("ERROR: objectpool Dup Recycle:" + poolName);
            return;
        }
        var isKept = m_Root.Exists() && (m_MaxCount < 1 || m_CacheStack.Count < m_MaxCount);
        if (isKept)
        {
            // As it was made: a canvas is a hundred times smaller than the pool.
            instance.Transform.SetParent(m_Root!.Transform, keepPlace: false);
            m_Strategy.OnRecycle(instance);
            m_CacheStack.Push(instance);
            cached.Add(instance);
        }
        instance.Get<PoolObjectComponent>()?.OnReset2Cache();
        if (!isKept)
            instance.Destroy();
    }

    SceneObject Pop()
    {
        var instance = m_CacheStack.Pop();
        cached.Remove(instance);
        return instance;
    }

    public void RemoveAllObject(bool destroySelf, bool destroyPrefab)
    {
        if (destroyPrefab)
        {
            // A template outside any scene is shared with whoever else uses it.
            if (m_Prefab?.Scene != null)
                m_Prefab.Destroy();
            m_Prefab = null;
        }
        while (m_CacheStack.Count > 0)
            Pop().Destroy();
        if (!destroySelf)
            return;
        m_Root?.Destroy();
        m_Root = null;
    }
}
