using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>How many there are of one kind: of a currency in a pack, or of what the hometown has.</summary>
public sealed class StackableItemData : DataDirtyHandler
{
    /// <summary>The pack it belongs to.</summary>
    [Reach(int.MinValue, int.MaxValue)]
    public int index;
    public ItemTypeEnum propType;
    public long stackCount;

    /// <summary>Never goes below 0.</summary>
    public void UpdateNum(long change)
    {
        SetNum(Math.Max(0, stackCount + change));
        if (propType == ItemTypeEnum.Crystal)
            EventSystem.S.Send(EventID.OnAddCrystal);
    }

    public void SetNum(long count)
    {
        stackCount = count;
        SetDataDirty();
    }

    public void ResetNum() => SetNum(0);
}
