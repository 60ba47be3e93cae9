using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Goods that are only counted: a stack for each <see cref="ItemTypeEnum"/>.</summary>
public abstract class ResourceStacks : DataDirtyHandler
{
    readonly RecordIndex<int, StackableItemData> m_StackItems;

    protected ResourceStacks() => m_StackItems = new(this, () => Stored, stack => (int)stack.propType);

    protected abstract List<StackableItemData> Stored { get; }

    public StackableItemData? GetStackItemByType(int type) => m_StackItems.Find(type);
    public long GetItemCount(int type) => GetStackItemByType(type)?.stackCount ?? 0;

    /// <summary>False, and nothing changes, if there is less than is to be taken.</summary>
    public bool AddItem(long value, int type)
    {
        if (value == 0)
            return false;
        var stack = GetStackItemByType(type) ?? m_StackItems.Add(new() { index = Define.PLAYER_ROLE_ID, propType = (ItemTypeEnum)type });
        if (stack.stackCount + value < 0)
            return false;
        Change(stack, value);
        return true;
    }

    /// <summary>Takes what there is if there is less. Does nothing for what has never been here.</summary>
    public void UpdateItem(long value, int type)
    {
        if (value != 0 && GetStackItemByType(type) is { } stack)
            Change(stack, value);
    }

    protected virtual void Change(StackableItemData stack, long value) => stack.UpdateNum(value);
}
