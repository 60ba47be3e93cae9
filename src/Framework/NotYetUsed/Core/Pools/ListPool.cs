/*
 * Keeps returned lists, separately for each element type, so that their storage serves again.
 */
using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Lists that are needed for a moment. Main thread only.</summary>
public static class ListPool<T>
{
    static readonly Stack<List<T>> m_CacheStack = [];

    static ListPool() => Statics.OnReset(m_CacheStack.Clear);

    public static List<T> Allocate() => m_CacheStack.TryPop(out var list) ? list : [];

    public static void Recycle(List<T>? list)
    {
        if (list == null)
            return;
        // Allocate relies on lists being empty here. Whoever returns one must let go of it.
        list.Clear();
        m_CacheStack.Push(list);
    }
}
