using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What a building has in store of one kind.</summary>
public sealed class WarehouseItemData : DataDirtyHandler
{
    public ItemTypeEnum type;
    /// <summary>The last one is taken next.</summary>
    public List<UnstackableItemData> lstUnstackItems = [];
    public int buildId;
    public int maxNum;

    /// <summary>Below 0: whether so many can be taken. Else whether there is any room, however many are to come.</summary>
    public bool IsNumAvailable(int num) => num < 0 ? lstUnstackItems.Count + num >= 0 : !IsFull();
    public bool IsFull() => lstUnstackItems.Count >= maxNum;
    public bool IsNumOverLimit(int num) => lstUnstackItems.Count + num > maxNum;
    public int GetRestSpace() => maxNum - lstUnstackItems.Count;

    public UnstackableItemData? GetLastItem() => GetIndexItem(lstUnstackItems.Count - 1);
    public UnstackableItemData? GetIndexItem(int place) => place >= 0 && place < lstUnstackItems.Count ? lstUnstackItems[place] : null;

    public void AddItem(ItemTypeEnum itemType, int extraIndex) =>
        AddItem(new() { index = -1, propType = itemType, extraIndex = extraIndex });

    /// <summary>A full store takes nothing, and the item is lost: ask first.</summary>
    public void AddItem(UnstackableItemData item)
    {
        if (IsFull())
            return;
        lstUnstackItems.Add(Join(item));
        SetDataDirty();
        EventSystem.S.Send(EventID.OnWarehouseDataUpdated, buildId, item, true);
    }

    /// <summary>The request id tells those who listen whose request this is.</summary>
    public UnstackableItemData? PopItem(int requestId)
    {
        var item = GetLastItem();
        if (item != null)
            TakeAt(lstUnstackItems.Count - 1, requestId);
        return item;
    }

    public void RemoveItem(UnstackableItemData item, int requestId)
    {
        var place = lstUnstackItems.IndexOf(item);
        if (place >= 0)
            TakeAt(place, requestId);
    }

    void TakeAt(int place, int requestId)
    {
        var item = lstUnstackItems[place];
        lstUnstackItems.RemoveAt(place);
        SetDataDirty();
        EventSystem.S.Send(EventID.OnWarehouseDataUpdated, buildId, item, false, requestId);
    }

    /// <summary>What is over the limit stays.</summary>
    public void UpdateMaxNum(int capacity)
    {
        maxNum = capacity;
        SetDataDirty();
        EventSystem.S.Send(EventID.OnWarehouseDataUpdated, buildId);
    }
}
