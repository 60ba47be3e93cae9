using System.Collections.Generic;

namespace Tolvane;

/// <summary>What a table holds. The first row of a key stays; later ones are reported and left out.</summary>
sealed class TableRows<TKey, TRow>(string rowClass) where TKey : notnull
{
    public readonly Dictionary<TKey, TRow> ByKey = [];
    public readonly List<TRow> InFileOrder = [];

    public void OnAddRow(TKey key, TRow row)
    {
        if (ByKey.TryAdd(key, row))
            InFileOrder.Add(row);
        else
            Log.e("Invaild,  {0}Table Id already exists {1}", rowClass, key);
    }
}
