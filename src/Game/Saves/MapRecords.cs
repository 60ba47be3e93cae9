using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The records of one kind, one for each map. A map that has none yet gets it when it is asked for.</summary>
public abstract class MapRecords<T> : DataDirtyHandler where T : MapRecord, new()
{
    readonly RecordIndex<int, T> m_Index;

    protected MapRecords() => m_Index = new(this, () => Stored, record => record.mapId);

    protected abstract List<T> Stored { get; }

    protected Dictionary<int, T> ByMap => m_Index.Map;
    protected T Of(int mapId) => m_Index.Find(mapId) ?? Adopt(new(), mapId);

    /// <summary>Makes it the record of the map, unless that has one.</summary>
    public T Adopt(T record, int mapId)
    {
        if (m_Index.Find(mapId) is { } known)
            return known;
        record.SetMapIndex(mapId);
        return m_Index.Add(record);
    }
}
