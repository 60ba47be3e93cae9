/*
 * Finds the pair of an item by its id through m_ItemMap; an unknown id counts as 0 and gets a pair
 * when an amount is added.
 */
using System.Collections.Generic;

namespace Tolvane;

/// <summary>Counts of items.</summary>
public sealed class ItemPairHandler : DataDirtyHandler
{
    public List<ItemPair> a = [];

    readonly RecordIndex<int, ItemPair> m_ItemMap;

    /// <summary>
    /// The lambda reads the field when called, so it sees a list assigned to a later.
    /// </summary>
    public ItemPairHandler() => m_ItemMap = new(this, () => a, pair => pair.a);

    public Dictionary<int, ItemPair> GetItemMap() => m_ItemMap.Map;
    public ItemPair? GetItemPair(int itemID) => m_ItemMap.Find(itemID);
    public int GetItemCount(int itemID) => GetItemPair(itemID)?.b ?? 0;
    public void AddItemCount(int itemID, int count) => (GetItemPair(itemID) ?? AddItemPair(itemID)).AddItemCount(count);
    public ItemPair AddItemPair(int itemID) => m_ItemMap.Add(new() { a = itemID });
}
