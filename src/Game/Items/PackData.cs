using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The packs of the player and of all workers.</summary>
public sealed class PackData : DataDirtyHandler
{
    public long totalCostCoin;
    public long totalCostGem;
    public long totalGetCoin;
    public long totalGetGem;
    /// <summary>1 once the player has got what he starts with.</summary>
    public int newPlayer;
    public List<PackItemData> lstPackItem = [];

    readonly RecordIndex<int, PackItemData> m_PackItems;

    public PackData() => m_PackItems = new(this, () => lstPackItem, pack => pack.index);

    public Dictionary<int, PackItemData> GetPackDict() => m_PackItems.Map;
    public PackItemData? GetPackDataByIndex(int index) => m_PackItems.Find(index);

    /// <summary>By the upgrade that sets their capacity; made anew each time.</summary>
    public Dictionary<int, List<PackItemData>> GetPackGroupDict() => lstPackItem.ListsBy(pack => pack.groupId);

    /// <summary>The packs whose capacity comes from this upgrade.</summary>
    public List<PackItemData>? GetPackDatasByGroupId(int groupId) => GetPackGroupDict().GetValueOrDefault(groupId);

    /// <summary>A pack that is there already keeps its group and gets the capacity.</summary>
    public PackItemData AddPackItemData(int index, int groupId, long maxNum)
    {
        var pack = m_PackItems.Find(index) ?? m_PackItems.Add(new() { index = index, groupId = groupId });
        pack.maxNum = maxNum;
        return pack;
    }

    /// <summary>Counts what the player got and paid in all his time.</summary>
    public void AddTotalValue(ItemTypeEnum type, long change)
    {
        switch (type)
        {
            case ItemTypeEnum.Gem when change > 0: totalGetGem += change; break;
            case ItemTypeEnum.Gem: totalCostGem -= change; break;
            case ItemTypeEnum.Coin when change > 0: totalGetCoin += change; break;
            case ItemTypeEnum.Coin: totalCostCoin -= change; break;
        }
        SetDataDirty();
    }

    /// <summary>True the first time only.</summary>
    public bool CheckPlayerPackState()
    {
        if (newPlayer != 0)
            return false;
        newPlayer = 1;
        SetDataDirty();
        return true;
    }

    public void CleanData()
    {
        newPlayer = 0;
        lstPackItem.ForEach(pack => pack.CleanData());
        lstPackItem = [];
    }
}
