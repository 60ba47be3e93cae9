using System;
using System.Collections.Generic;

namespace Tolvane;

/// <summary>The game's one pool of plain objects of a type. Main thread only.</summary>
public sealed class ObjectPool<T> : TSingleton<ObjectPool<T>>, CountObserverAble where T : class, ICacheAble, new()
{
    readonly Stack<T> m_CacheStack = [];
    int m_MaxCount, m_CreateCount;

    public int currentCount => m_CacheStack.Count;

    /// <summary>0 or less: it keeps any number.</summary>
    public int maxCacheCount
    {
        get => m_MaxCount;
        set
        {
            m_MaxCount = value;
            while (value > 0 && m_CacheStack.Count > value)
                m_CacheStack.Pop();
        }
    }

    /// <summary>0: it makes any number; negative: it makes none.</summary>
    public int maxCreateCount { get; set; }

    /// <summary>Fills the pool up to a number of objects. They do not count as made.</summary>
    public void Init(int maxCount, int initCount)
    {
        maxCacheCount = maxCount;
        if (maxCount > 0)
            initCount = Math.Min(maxCount, initCount);
        while (m_CacheStack.Count < initCount)
            Recycle(new T());
    }

    /// <summary>
    /// None if the pool is empty and <see cref="maxCreateCount"/> forbids another; without that limit there is always one.
    /// </summary>
    public T Allocate()
    {
        if (!m_CacheStack.TryPop(out var item))
        {
            if (maxCreateCount != 0 && m_CreateCount >= maxCreateCount)
                return null!;
            m_CreateCount++;
            item = new T();
        }
        item.cacheFlag = false;
        return item;
    }

    /// <summary>False if it lies in the pool already, or if the pool is full; then it is reset all the same.</summary>
    public bool Recycle(T? t)
    {
        if (t == null || t.cacheFlag)
            return false;
        if (m_MaxCount > 0 && m_CacheStack.Count >= m_MaxCount)
        {
            t.OnCacheReset();
            return false;
        }
        t.cacheFlag = true;
        t.OnCacheReset();
        m_CacheStack.Push(t);
        return true;
    }
}
