/*
 * Keeps the level reached in one kind of upgrade, and raises it one step at a time up to the
 * table's last row.
 */
using Tolvane;

namespace Quillmar.Game;

public sealed class RailwayUpgradeInfoRecorder : DataDirtyHandler
{
    public int typeId;
    /// <summary>From 0 on.</summary>
    [Reach(0, nameof(TopLevel))]
    public int level;

    /// <summary>-1 for an upgrade that does not exist.</summary>
    public int TopLevel => (TDRailwayUpgradeConfTable.GetConfsByType(typeId)?.Count ?? 0) - 1;

    public bool IsLevelMax() => level >= TopLevel;

    public void Upgrade()
    {
        // Three rows make TopLevel 2; an unknown typeId makes it -1, so level 0 already counts as
        // the last.
        if (IsLevelMax())
            return;
        level++;
        SetDataDirty();
        EventSystem.S.Send(EventID.OnRailwayItemLvlUp, typeId);
    }
}
