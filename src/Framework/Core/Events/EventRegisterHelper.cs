using System;
using System.Collections.Generic;

namespace Tolvane;

/// <summary>Remembers what it registered and drops it all in one call, when a page closes or a state ends.</summary>
public sealed class EventRegisterHelper : ICacheAble
{
    readonly record struct EventRegisterUnit(int Key, OnEvent Listener)
    {
        public void UnRegister(EventSystem es) => es.UnRegister(Key, Listener);
    }

    readonly List<EventRegisterUnit> m_DataList = [];

    public EventRegisterHelper() { }
    public EventRegisterHelper(EventSystem eventSystem) => this.eventSystem = eventSystem;

    public EventSystem? eventSystem { get; set; }
    public bool cacheFlag { get; set; }

    public void Register<T>(T key, OnEvent l) where T : struct, Enum
    {
        // A handler that somebody else had registered before is not ours to remove.
        if (eventSystem!.Register(key, l))
            m_DataList.Add(new(EventSystem.NumberOf(key), l));
    }

    public void UnRegisterAll()
    {
        for (var i = m_DataList.Count - 1; i >= 0; i--)
            m_DataList[i].UnRegister(eventSystem!);
        m_DataList.Clear();
    }

    public void Reset()
    {
        UnRegisterAll();
        eventSystem = null;
    }

    public void OnCacheReset() => Reset();
}
