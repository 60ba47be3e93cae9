/*
 * Finds the saved record of an upgrade by its typeId, and adds one at level 0 when there is none.
 */
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

public sealed class RailwayUpgradeData : DataDirtyHandler
{
    public List<RailwayUpgradeInfoRecorder> lstItems = [];

    readonly RecordIndex<int, RailwayUpgradeInfoRecorder> m_Items;

    /// <summary>
    /// The lambda reads lstItems when it is called, so it yields a list assigned later too.
    /// </summary>
    public RailwayUpgradeData() => m_Items = new(this, () => lstItems, upgrade => upgrade.typeId);

    /// <summary>By <see cref="RailwayUpgradeTypeEnum"/>; made if it is missing.</summary>
    public RailwayUpgradeInfoRecorder GetItemInfo(int typeId) => m_Items.Find(typeId) ?? m_Items.Add(new() { typeId = typeId });
}
