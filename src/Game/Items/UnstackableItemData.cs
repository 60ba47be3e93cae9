using Tolvane;

namespace Quillmar.Game;

/// <summary>A single log, board or piece of furniture. The same record goes from hand to hand, between packs and stores.</summary>
public sealed class UnstackableItemData : DataDirtyHandler
{
    /// <summary>The pack it was last put into; -1 if it began in a store.</summary>
    [Reach(int.MinValue, int.MaxValue)]
    public int index;
    public ItemTypeEnum propType;
    /// <summary>Which of the kind's models it has; -1 for none.</summary>
    public int extraIndex = -1;
    /// <summary>It has been in a store before, and was paid for then.</summary>
    public bool hasStoreIn;

    public void SetStoreState()
    {
        hasStoreIn = true;
        SetDataDirty();
    }
}
