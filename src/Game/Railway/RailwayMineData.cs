/*
 * Finds a mine's saved record by id through an index over the list, and adds one at level 0 when
 * there is none.
 */
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

public sealed class RailwayMineData : DataDirtyHandler
{
    public List<RailwayMineItemInfoRecorder> lstItems = [];

    readonly RecordIndex<int, RailwayMineItemInfoRecorder> m_Items;

    public RailwayMineData() => m_Items = new(this, () => lstItems, mine => mine.id);

    /// <summary>Made if it is missing.</summary>
    public RailwayMineItemInfoRecorder GetItemInfo(int id) => m_Items.Find(id) ?? m_Items.Add(new() { id = id });
}
