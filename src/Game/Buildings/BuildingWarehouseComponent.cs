using System;
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What a building has in store, a store for each kind of goods. The stores are saved and find their building again.</summary>
public class BuildingWarehouseComponent : BuildingComponent
{
    readonly Dictionary<ItemTypeEnum, WarehouseItemData> m_DictDatas = [];
    (ItemTypeEnum Type, Vector3 Place)? label;

    /// <param name="initCapacity">A store that is there already keeps its own.</param>
    public BuildingWarehouseComponent(int buildingId, int initCapacity, params ItemTypeEnum[] types) : base(buildingId)
    {
        var stores = WorldInfoMgr.data.mapData.GetCurMapWarehouseData();
        foreach (var type in types)
            m_DictDatas[type] = stores.AddWareHouseData(buildingId, type, initCapacity);
    }

    public override void InitComponent(EntityMonoBase owner)
    {
        base.InitComponent(owner);
        Listen(EventID.OnItemToWarehouse, OnItemToWarehouse);
        Listen(EventID.RequestItemFromWarehouse, RequestItemFromWarehouse);
        Listen(EventID.OnWarehouseDataUpdated, OnWarehouseDataUpdated);
    }

    void OnItemToWarehouse(int key, params object[] args)
    {
        if (IsMine(args, 2))
            AddItem(args[1] as UnstackableItemData);
    }

    void RequestItemFromWarehouse(int key, params object[] args)
    {
        if (IsMine(args, 3))
            PopItem(args.Enum<ItemTypeEnum>(1), args.Int(2));
    }

    void OnWarehouseDataUpdated(int key, params object[] args)
    {
        if (label is { } shown && IsMine(args, 1))
            ShowCapacity(shown.Type, shown.Place);
    }

    /// <summary>True for every item, even if there was no room for it and it is gone: ask first.</summary>
    public bool AddItem(UnstackableItemData? item)
    {
        if (item == null)
            return false;
        item.SetStoreState();
        GetItemData(item.propType)?.AddItem(item);
        return true;
    }

    /// <summary>The last one. The request id tells those who listen who took it.</summary>
    public UnstackableItemData? PopItem(ItemTypeEnum type, int requestId) => GetItemData(type)?.PopItem(requestId);

    /// <summary>His last one, if there is room for it.</summary>
    /// <param name="beforeStoring">Sees it as he brought it.</param>
    public void TakeFromPlayer(ItemTypeEnum type, Action<UnstackableItemData>? beforeStoring = null)
    {
        if (!IsNumAvailable(type, 1) || PackMgr.S.PopPlayerItem(type) is not { } item)
            return;
        beforeStoring?.Invoke(item);
        Giver = FarmMgr.S.player;
        AddItem(item);
        Giver = null;
    }

    /// <summary>The last one, if the player has room for it.</summary>
    public void GiveToPlayer(ItemTypeEnum type)
    {
        if (!PackMgr.S.IsPlayerPackFull() && FarmMgr.S.player is { } player && PopItem(type, player.entityID) is { } item)
            PackMgr.S.AddPlayerItem(item);
    }

    /// <summary>None for goods that the building does not hold.</summary>
    public WarehouseItemData? GetItemData(ItemTypeEnum type) => m_DictDatas.GetValueOrDefault(type);
    public int GetCurrentNum(ItemTypeEnum type) => GetItemData(type)?.lstUnstackItems.Count ?? 0;

    /// <summary>Also for goods that the building does not hold.</summary>
    public bool IsFull(ItemTypeEnum type) => GetItemData(type)?.IsFull() ?? true;

    /// <summary>Below 0: whether so many can be taken. Else whether there is room for one more.</summary>
    public bool IsNumAvailable(ItemTypeEnum type, int num) => GetItemData(type)?.IsNumAvailable(num) ?? false;

    public void UpdateCapacity(ItemTypeEnum type, int count) => GetItemData(type)?.UpdateMaxNum(count);

    /// <summary>Shows how much there is and how much fits, until it is hidden again.</summary>
    public void ShowCapacity(ItemTypeEnum type, Vector3 pos)
    {
        if (m_Owner == null || GetItemData(type) is not { } store)
            return;
        label = (type, pos);
        WorldNormalUIPanel.S.ShowWarehouseDes(ownerId, pos, type, store.lstUnstackItems.Count, store.maxNum);
    }

    public void HideCapacity()
    {
        if (label != null && m_Owner != null)
            WorldNormalUIPanel.S.HideWarehouseDes(ownerId);
        label = null;
    }

    public override void Leave()
    {
        base.Leave();
        HideCapacity();
    }
}
