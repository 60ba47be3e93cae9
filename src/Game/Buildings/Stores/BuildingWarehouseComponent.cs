using System.Collections.Generic;

namespace Quillmar.Game;

/// <summary>What a building has in store, a store for each kind of goods. The stores are saved.</summary>
public class BuildingWarehouseComponent(int buildingId, int initCapacity, params ItemTypeEnum[] types) : EntityComponent
{
    readonly int m_BuildingId = buildingId;
    readonly List<ItemTypeEnum> m_LstContainType = [.. types];

    public override void DoTick(float deltaTime) { }

    /// <summary>True for every item, even if there was no room for it and it is gone: ask first.</summary>
    public bool AddItem(UnstackableItemData? item) => item != null;

    /// <summary>The last one. The request id tells those who listen who took it.</summary>
    public UnstackableItemData? PopItem(ItemTypeEnum type, int requestId) => null;

    public WarehouseItemData? GetItemData(ItemTypeEnum type) => null;
    public int GetCurrentNum(ItemTypeEnum type) => 0;

    /// <summary>Also for goods that the building does not hold.</summary>
    public bool IsFull(ItemTypeEnum type) => true;

    /// <summary>Below 0: whether so many can be taken. Else whether there is room for one more.</summary>
    public bool IsNumAvailable(ItemTypeEnum type, int num) => false;

    public void UpdateCapacity(ItemTypeEnum type, int count) { }

    /// <summary>Shows how much there is and how much fits, or refreshes what is shown.</summary>
    public void ShowCapacity(ItemTypeEnum type, Vector3 pos) { }
    public void HideCapacity() { }
}
