using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Shows how much lies in the pools, to whoever looks into a running game.</summary>
public sealed class ObjectPoolObserver : SceneComponent
{
    readonly List<CountObserverAble> m_ObserverObjectList = [];

    public List<string> m_PoolTypeArray { get; } = [];
    public List<int> m_PoolCount { get; } = [];

    public void AddObserver(string name, CountObserverAble pool)
    {
        m_ObserverObjectList.Add(pool);
        m_PoolTypeArray.Add(name);
        m_PoolCount.Add(pool.currentCount);
    }

    public void Refresh()
    {
        for (var i = 0; i < m_PoolCount.Count; i++)
            m_PoolCount[i] = m_ObserverObjectList[i].currentCount;
    }
}
