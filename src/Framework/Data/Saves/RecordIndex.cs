using System;
using System.Collections.Generic;

namespace Tolvane;

/// <summary>
/// Finds the records of a stored list by their key. The list is asked for anew each time, since loading replaces it. Of
/// two records with one key, the first is found.
/// </summary>
public sealed class RecordIndex<TKey, TRecord>(DataDirtyHandler owner, Func<List<TRecord>> stored, Func<TRecord, TKey> keyOf)
    where TKey : notnull where TRecord : DataDirtyHandler
{
    readonly Dictionary<TKey, TRecord> map = [];
    List<TRecord>? source;

    public Dictionary<TKey, TRecord> Map
    {
        get
        {
            if (source == stored())
                return map;
            source = stored();
            map.Clear();
            foreach (var record in source)
                map.TryAdd(keyOf(record), owner.Join(record));
            return map;
        }
    }

    public TRecord? Find(TKey key) => Map.GetValueOrDefault(key);

    /// <summary>The new record belongs to the save root from then on.</summary>
    public TRecord Add(TRecord record)
    {
        Map.Add(keyOf(record), owner.Join(record));
        stored().Add(record);
        owner.SetDataDirty();
        return record;
    }

    public bool Remove(TKey key)
    {
        if (!Map.Remove(key, out var record))
            return false;
        stored().Remove(record);
        owner.SetDataDirty();
        return true;
    }
}
