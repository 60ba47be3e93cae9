/*
 * Keeps the level of one railway upgrade type: with three rows it runs from 0 to 2, and a type
 * without rows counts as full.
 */
using Tolvane;

namespace Quillmar.Game;

public sealed class RailwayUpgradeInfoRecorder : DataDirtyHandler
{
    public int typeId;
    /// <summary>From 0 on.</summary>
    public int level;

    public bool IsLevelMax() => TDRailwayUpgradeConfTable.GetConfsByType(typeId) is not { } levels || level >= levels.Count - 1;

    public void Upgrade()
    {
        if (IsLevelMax())
            return;
        level++;
        SetDataDirty();
        EventSystem.S.Send(EventID.OnRailwayItemLvlUp, typeId);
    }
}
