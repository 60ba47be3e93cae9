using System;
using System.Collections.Generic;
using System.Linq;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What the player or a worker carries: counted stacks, where all currencies are, and single items.</summary>
public sealed class PackItemData : DataDirtyHandler
{
    /// <summary>1 for the player, else the worker's id.</summary>
    [Reach(int.MinValue, int.MaxValue)]
    public int index;
    /// <summary>The upgrade that sets the capacity.</summary>
    public int groupId;
    /// <summary>Below 0 there is no limit.</summary>
    [Reach(-1, int.MaxValue)]
    public long maxNum;
    /// <summary>In the order of arrival.</summary>
    public List<UnstackableItemData> lstUnstackItems = [];
    public List<StackableItemData> lstStackItems = [];

    readonly RecordIndex<ItemTypeEnum, StackableItemData> m_StackItems;
    Dictionary<ItemTypeEnum, List<UnstackableItemData>>? m_DictUnstackItemsByType;

    public PackItemData() => m_StackItems = new(this, () => lstStackItems, stack => stack.propType);

    public Dictionary<ItemTypeEnum, StackableItemData> GetStackItemDict() => m_StackItems.Map;
    public StackableItemData? GetStackItemByType(ItemTypeEnum type) => m_StackItems.Find(type);

    /// <summary>For reading only.</summary>
    public Dictionary<ItemTypeEnum, List<UnstackableItemData>> GetUnstackItemDict() =>
        m_DictUnstackItemsByType ??= lstUnstackItems.GroupBy(item => item.propType)
            .ToDictionary(items => items.Key, items => items.ToList());

    public List<UnstackableItemData>? GetUnstackItemsByType(ItemTypeEnum type) => GetUnstackItemDict().GetValueOrDefault(type);

    /// <summary>How much room is taken. Currencies take none.</summary>
    public long GetCurNum() => StackLoad() + lstUnstackItems.Count;

    long StackLoad()
    {
        var load = 0L;
        foreach (var stack in lstStackItems)
            if (stack.propType != ItemTypeEnum.None && !stack.propType.IsCurrency())
                load += stack.stackCount;
        return load;
    }

    public bool IsPackFull() => maxNum >= 0 && GetCurNum() >= maxNum;
    public bool IsPackEmpty() => GetCurNum() <= 0;
    /// <summary>Means nothing in a pack without a limit.</summary>
    public long GetLeftSpace() => maxNum - GetCurNum();

    public void UpdateMaxNum(int capacity)
    {
        maxNum = capacity;
        SetDataDirty();
        EventSystem.S.Send(EventID.OnPackMaxAdd, index);
    }

    /// <summary>
    /// Answers by how much the stack changed: it never goes below 0, and goods stop at the room that other stacks leave.
    /// Listeners are told the change that was asked for.
    /// </summary>
    public long UpdateStackableItemNum(long change, ItemTypeEnum type)
    {
        var stack = m_StackItems.Find(type) ?? m_StackItems.Add(new() { index = index, propType = type });
        var applied = 0L;
        if (change != 0)
        {
            var room = type.IsCurrency() || maxNum < 0 ? long.MaxValue : maxNum - StackLoad();
            applied = Math.Max(Math.Min(change, room), -stack.stackCount);
            stack.UpdateNum(applied);
        }
        SetDataDirty();
        EventSystem.S.Send(EventID.OnPackItemStack, index, type, change);
        return applied;
    }

    /// <summary>Whoever adds an item asks first whether the pack is full.</summary>
    public void AddUnstackItem(ItemTypeEnum type, int extraIndex) => AddUnstackItem(new() { propType = type, extraIndex = extraIndex });

    /// <summary>The item must have been taken out of where it was.</summary>
    public void AddUnstackItem(UnstackableItemData item)
    {
        if (GetUnstackItemsByType(item.propType) is { } items)
            items.Add(item);
        else
            GetUnstackItemDict().Add(item.propType, [item]);
        lstUnstackItems.Add(Join(item));
        item.index = index;
        SetDataDirty();
        EventSystem.S.Send(EventID.OnPackItemAdd, index, 1);
    }

    /// <summary>The last item of the kind.</summary>
    public UnstackableItemData? PopUnstackItem(ItemTypeEnum type)
    {
        if (GetUnstackItemsByType(type) is not [.., var item])
            return null;
        var place = lstUnstackItems.LastIndexOf(item);
        lstUnstackItems.RemoveAt(place);
        OnTaken(item, place);
        return item;
    }

    /// <summary>The last item of all. Those who hear of it still find it in the list.</summary>
    public UnstackableItemData? PopUnstackItem()
    {
        if (lstUnstackItems is not [.., var item])
            return null;
        OnTaken(item, lstUnstackItems.Count - 1);
        lstUnstackItems.Remove(item);
        return item;
    }

    void OnTaken(UnstackableItemData item, int place)
    {
        GetUnstackItemsByType(item.propType)?.Remove(item);
        SetDataDirty();
        EventSystem.S.Send(EventID.OnPackItemAdd, index, -1, place);
    }

    public void CleanData()
    {
        lstStackItems = [];
        CleanUnstackableData();
        SetDataDirty();
    }

    public void CleanUnstackableData()
    {
        lstUnstackItems = [];
        m_DictUnstackItemsByType = null;
    }
}
