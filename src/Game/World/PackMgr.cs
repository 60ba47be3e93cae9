using System;
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The one way in which the game pays, charges, gives and takes currencies and carried goods. Charging more than there is
/// takes all of it: ask first. The source says where a change comes from.
/// </summary>
public sealed class PackMgr : TSingleton<PackMgr>
{
    const long FewestCoins = 5;

    static PackData Packs => WorldInfoMgr.data.packData;
    static MapData Maps => WorldInfoMgr.data.mapData;

    /// <summary>Answers the change that was made.</summary>
    public long AddPlayerItem(long num, ItemTypeEnum type, string? src = null)
    {
        if (num == 0)
            return 0;
        if (type == ItemTypeEnum.Coin && num > 0)
            PlayerInfoMgr.data.guideData.RecordPlayerCoin(num);
        Packs.AddTotalValue(type, num);
        return AddRolePackItem(Define.PLAYER_ROLE_ID, num, type);
    }

    public void AddPlayerItem(ItemTypeEnum type, int extraIndex, string? src = null) =>
        AddRolePackItem(Define.PLAYER_ROLE_ID, type, extraIndex);
    public void AddPlayerItem(UnstackableItemData item, string? src = null) => AddRolePackItem(Define.PLAYER_ROLE_ID, item);

    public long AddRolePackItem(int roleId, long num, ItemTypeEnum type) =>
        num == 0 ? 0 : GetRolePackItemData(roleId)?.UpdateStackableItemNum(num, type) ?? 0;
    public void AddRolePackItem(int roleId, ItemTypeEnum type, int extraIndex) =>
        GetRolePackItemData(roleId)?.AddUnstackItem(type, extraIndex);
    public void AddRolePackItem(int roleId, UnstackableItemData item) => GetRolePackItemData(roleId)?.AddUnstackItem(item);

    public long GetPlayerPackItemCurrent(ItemTypeEnum type) => GetRolePackItemCurrent(Define.PLAYER_ROLE_ID, type);

    public long GetRolePackItemCurrent(int roleId, ItemTypeEnum type)
    {
        var pack = GetRolePackItemData(roleId);
        return pack?.GetStackItemByType(type)?.stackCount ?? pack?.GetUnstackItemsByType(type)?.Count ?? 0;
    }

    /// <summary>The last one that came.</summary>
    public UnstackableItemData? PopPlayerItem(ItemTypeEnum type) => PopPackItem(Define.PLAYER_ROLE_ID, type);
    public UnstackableItemData? PopPackItem(int roleId, ItemTypeEnum type) => GetRolePackItemData(roleId)?.PopUnstackItem(type);
    public UnstackableItemData? PopPackItem(int roleId) => GetRolePackItemData(roleId)?.PopUnstackItem();

    /// <summary>None if the player never had any.</summary>
    public List<UnstackableItemData>? GetPlayerPackPropData(ItemTypeEnum type) => GetPlayerPackItemData()?.GetUnstackItemsByType(type);

    /// <summary>
    /// What the player has more or less of, if <see cref="EventID.OnPackItemStack"/> with these arguments is about him; else none.
    /// </summary>
    public static ItemTypeEnum ChangedOfPlayer(object[] args) =>
        args.Length > 1 && args.Int(0) == Define.PLAYER_ROLE_ID ? args.Enum<ItemTypeEnum>(1) : ItemTypeEnum.None;

    public PackItemData? GetPlayerPackItemData() => GetRolePackItemData(Define.PLAYER_ROLE_ID);
    public PackItemData? GetRolePackItemData(int index) => Packs.GetPackDataByIndex(index);

    public bool IsPlayerPackFull() => IsRolePackFull(Define.PLAYER_ROLE_ID);
    public bool IsRolePackFull(int roleId) => GetRolePackItemData(roleId)?.IsPackFull() == true;
    public bool IsRolePackEmpty(int roleId) => GetRolePackItemData(roleId)?.IsPackEmpty() != false;

    /// <summary>Each map keeps its own coins.</summary>
    public void SavePlayerPackCoin() =>
        Maps.mapCoinData.GetMapCoinsData(Maps.curMapIndex).UpdateCoin(GetPlayerPackItemCurrent(ItemTypeEnum.Coin));

    public void ApplyPlayerPackCoin(int mapIndex) => SetPlayerPackCoin(Maps.mapCoinData.GetMapCoinsData(mapIndex).coin);

    /// <summary>Tells nobody, and the map's own count stays.</summary>
    public void SetPlayerPackCoin(long coin) =>
        GetPlayerPackItemData()?.GetStackItemByType(ItemTypeEnum.Coin)?.SetNum(Math.Max(FewestCoins, coin));

    /// <summary>Another world begins: everybody there has empty hands, and the player that map's coins.</summary>
    public void DealPlayerData()
    {
        Packs.lstPackItem.ForEach(static pack => pack.CleanUnstackableData());
        ApplyPlayerPackCoin(Maps.curMapIndex);
    }
}
