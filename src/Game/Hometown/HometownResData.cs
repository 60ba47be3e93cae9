using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What the trucks of the main world have brought to the hometown.</summary>
public sealed class HometownResData : ResourceStacks
{
    public List<StackableItemData> lstStackItems = [];

    protected override List<StackableItemData> Stored => lstStackItems;

    protected override void Change(StackableItemData stack, long value)
    {
        base.Change(stack, value);
        EventSystem.S.Send(EventID.OnHometownResUpdated, stack.propType);
    }
}
