using System;
using System.Collections.Generic;

namespace Tolvane;

/// <summary>Indexes of a table's rows by another column than their id.</summary>
public static class TableViews
{
    /// <summary>The rows of each key, in file order.</summary>
    public static Dictionary<TKey, List<TRow>> ListsBy<TKey, TRow>(this List<TRow> rows, Func<TRow, TKey> key) where TKey : notnull
    {
        var lists = new Dictionary<TKey, List<TRow>>();
        foreach (var row in rows)
            if (lists.TryGetValue(key(row), out var list))
                list.Add(row);
            else
                lists.Add(key(row), [row]);
        return lists;
    }

    /// <summary>The first row of each key.</summary>
    public static Dictionary<TKey, TRow> FirstBy<TKey, TRow>(this List<TRow> rows, Func<TRow, TKey> key) where TKey : notnull
    {
        var first = new Dictionary<TKey, TRow>();
        foreach (var row in rows)
            first.TryAdd(key(row), row);
        return first;
    }
}
