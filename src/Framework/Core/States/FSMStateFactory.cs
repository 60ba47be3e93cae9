/*
 * Hands out states by integer id, from a cache or from registered creators. GetState looks in the
 * cache first, then runs the creator and keeps its result, unless a new state was asked for.
 */
using System;
using System.Collections.Generic;
using System.Globalization;

namespace Tolvane;

/// <summary>Finds states by id, a number or an enumeration member.</summary>
/// <param name="alwaysCreate">Every look-up makes a new state instead of keeping one for each id.</param>
public sealed class FSMStateFactory<T>(bool alwaysCreate)
{
    public delegate FSMState<T> StateCreator();

    readonly Dictionary<int, FSMState<T>> m_StateCache = [];
    readonly Dictionary<int, StateCreator> m_CreatorMap = [];

    public IReadOnlyDictionary<int, FSMState<T>> GetStatesMap() => m_StateCache;

    /// <summary>
    /// A second creator for the same id throws, whereas RegisterState replaces the state silently.
    /// </summary>
    public void RegisterCreator<K>(K key, StateCreator? creator) where K : IConvertible
    {
        if (creator == null)
            Log.e("Can not register null State Creator.");
        else
            m_CreatorMap.Add(IdOf(key), creator);
    }

    /// <summary>
    /// A state already cached under the id can still be found.
    /// </summary>
    public void UnRegisterCreator<K>(K key) where K : IConvertible => m_CreatorMap.Remove(IdOf(key));

    public void RegisterState<K>(K k, FSMState<T>? state) where K : IConvertible
    {
        if (state != null)
            m_StateCache[IdOf(k)] = state;
    }

    public FSMState<T>? GetState<K>(K k, bool forceCreate = false) where K : IConvertible
    {
        var id = IdOf(k);
        var isNew = forceCreate || alwaysCreate;
        if (!isNew && m_StateCache.TryGetValue(id, out var cached))
            return cached;
        // Without any creators a miss is silent; with some, a missing id is logged.
        if (m_CreatorMap.Count == 0)
            return null;
        if (!m_CreatorMap.TryGetValue(id, out var creator))
        {
            Log.w("Not Find State Creator For: " + k);
            return null;
        }
        var state = creator();
        // A forced state is not stored, so the cached one stays in use.
        if (!isNew)
            m_StateCache[id] = state;
        return state;
    }

    /// <summary>
    /// An enumeration member of value 3 and the number 3 are the same id.
    /// </summary>
    static int IdOf<K>(K key) where K : IConvertible => key.ToInt32(CultureInfo.InvariantCulture);
}
