using System;
using System.Collections.Generic;
using System.Linq;
using System.Runtime.CompilerServices;

namespace Tolvane;

/// <summary>Called with the event's key and its arguments; read them through <see cref="EventArguments"/>.</summary>
public delegate void OnEvent(int key, params object[] param);

/// <summary>
/// Calls everybody who registered for a key, at once and in the order of registration. Who registers during a send is
/// called in that same send; who is removed before his turn is not. What a handler throws reaches the sender. Main thread only.
/// </summary>
public sealed class EventSystem : TSingleton<EventSystem>, ICacheAble
{
    static readonly object[] s_EmptyParam = [];

    readonly Dictionary<int, ListenerWrap> m_AllListenerMap = new(50);

    public bool cacheFlag { get; set; }

    internal int ListenerCount => m_AllListenerMap.Values.Sum(static wrap => wrap.Count);

    public bool Register(int kv, OnEvent fun) => Register(kv, fun, null);
    public bool Register<T>(T key, OnEvent fun) where T : struct, Enum => Register(NumberOf(key), fun, key);

    bool Register(int key, OnEvent fun, Enum? name)
    {
        if (!m_AllListenerMap.TryGetValue(key, out var wrap))
            m_AllListenerMap.Add(key, wrap = new());
        if (wrap.Add(fun))
            return true;
        Log.w("Already Register Same Event:" + (name?.ToString() ?? key.ToString()));
        return false;
    }

    public void UnRegister(int key, OnEvent fun) => m_AllListenerMap.GetValueOrDefault(key)?.Remove(fun);
    public void UnRegister<T>(T key, OnEvent fun) where T : struct, Enum => UnRegister(NumberOf(key), fun);

    /// <summary>Whether anybody has ever registered for the key.</summary>
    public bool Send(int kv, params object[] param)
    {
        if (!m_AllListenerMap.TryGetValue(kv, out var wrap))
            return false;
        wrap.Fire(kv, param);
        return true;
    }

    public bool Send(int kv) => Send(kv, s_EmptyParam);
    public bool Send<T>(T key, params object[] param) where T : struct, Enum => Send(NumberOf(key), param);

    public void OnCacheReset()
    {
        foreach (var wrap in m_AllListenerMap.Values)
            wrap.Clear();
        m_AllListenerMap.Clear();
    }

    internal static int NumberOf<T>(T key) where T : struct, Enum => Unsafe.BitCast<T, int>(key);

    /// <summary>The handlers of one key.</summary>
    sealed class ListenerWrap
    {
        sealed class Listener(OnEvent call)
        {
            public readonly OnEvent Call = call;
            public Listener? Previous, Next;
            public bool IsRemoved;
        }

        readonly Dictionary<OnEvent, Listener> places = [];
        Listener? first, last;

        public int Count => places.Count;

        public bool Add(OnEvent fun)
        {
            var listener = new Listener(fun) { Previous = last };
            if (!places.TryAdd(fun, listener))
                return false;
            if (last == null)
                first = listener;
            else
                last.Next = listener;
            last = listener;
            return true;
        }

        public void Remove(OnEvent fun)
        {
            if (!places.Remove(fun, out var listener))
                return;
            listener.IsRemoved = true;
            if (listener.Previous == null)
                first = listener.Next;
            else
                listener.Previous.Next = listener.Next;
            if (listener.Next == null)
                last = listener.Previous;
            else
                listener.Next.Previous = listener.Previous;
            // It keeps its own way on: a send that is just here finds the next one that is left.
        }

        public void Fire(int key, object[] param)
        {
            for (var listener = first; listener != null; listener = listener.Next)
                if (!listener.IsRemoved)
                    listener.Call(key, param);
        }

        public void Clear()
        {
            foreach (var listener in places.Values)
                listener.IsRemoved = true;
            places.Clear();
            first = last = null;
        }
    }
}
