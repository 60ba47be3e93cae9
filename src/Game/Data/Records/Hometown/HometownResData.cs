using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What the trucks of the main world have brought to the hometown.</summary>
public sealed class HometownResData : DataDirtyHandler
{
    public List<StackableItemData> lstStackItems = [];

    readonly RecordIndex<int, StackableItemData> m_StackItems;

    public HometownResData() => m_StackItems = new(this, () => lstStackItems, stack => (int)stack.propType);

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

    /// <summary>Takes what there is if there is less. Does nothing for what the hometown has never had.</summary>
    public void UpdateItem(long value, int type)
    {
        if (value != 0 && GetStackItemByType(type) is { } stack)
            Change(stack, value);
    }

    static void Change(StackableItemData stack, long value)
    {
        stack.UpdateNum(value);
        EventSystem.S.Send(EventID.OnHometownResUpdated, stack.propType);
    }
}
