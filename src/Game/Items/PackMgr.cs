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
    /// <summary>A new player begins with them, and nobody begins in a new world with fewer.</summary>
    public const int FirstCoins = 5;

    static PackData Packs => WorldInfoMgr.data.packData;
    static MapData Maps => WorldInfoMgr.data.mapData;

    /// <summary>Answers the change that was made.</summary>
    public long AddPlayerItem(long num, ItemTypeEnum type, string? src = null)
    {
        if (num == 0)
            return 0;
        Note(num, type, src);
        if (type == ItemTypeEnum.Coin && num > 0)
            PlayerInfoMgr.data.guideData.RecordPlayerCoin(num);
        Packs.AddTotalValue(type, num);
        return AddRolePackItem(Define.PLAYER_ROLE_ID, num, type);
    }

    public void AddPlayerItem(ItemTypeEnum type, int extraIndex, string? src = null)
    {
        Note(1, type, src);
        AddRolePackItem(Define.PLAYER_ROLE_ID, type, extraIndex);
    }

    public void AddPlayerItem(UnstackableItemData item, string? src = null)
    {
        Note(1, item.propType, src);
        AddRolePackItem(Define.PLAYER_ROLE_ID, item);
    }

    /// <summary>For those who balance the game: with --debug, the log tells where everything comes from and goes.</summary>
    static void Note(long change, ItemTypeEnum type, string? source)
    {
        if (source != null && AppConfig.S.appMode == APP_MODE.DebugMode)
            Log.i("{0:+#;-#} {1}: {2}", change, type, source);
    }

    public long AddRolePackItem(int roleId, long num, ItemTypeEnum type)
    {
        if (num == 0 || GetRolePackItemData(roleId) is not { } pack)
            return 0;
        var change = pack.UpdateStackableItemNum(num, type);
        if (type == ItemTypeEnum.Coin)
            SavePlayerPackCoin();
        return change;
    }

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
        GetPlayerPackItemData()?.GetStackItemByType(ItemTypeEnum.Coin)?.SetNum(Math.Max(FirstCoins, coin));

    /// <summary>
    /// Another world begins: everybody there has empty hands. Only the player has what was his there when he left: that map's coins, and
    /// what he carried.
    /// </summary>
    /// <param name="left">The map that he comes from.</param>
    public void DealPlayerData(int left)
    {
        Maps.mapCoinData.GetMapCoinsData(left).lstCarried = GetPlayerPackItemData()?.lstUnstackItems ?? [];
        Packs.lstPackItem.ForEach(static pack => pack.CleanUnstackableData());
        var here = Maps.mapCoinData.GetMapCoinsData(Maps.curMapIndex);
        GetPlayerPackItemData()?.lstUnstackItems = here.lstCarried;
        here.lstCarried = [];
        here.SetDataDirty();
        ApplyPlayerPackCoin(Maps.curMapIndex);
    }
}
