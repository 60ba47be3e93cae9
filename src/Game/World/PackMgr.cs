using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The one way in which the game pays, charges, gives and takes currencies and carried goods.</summary>
public sealed class PackMgr : TSingleton<PackMgr>
{
    public long AddPlayerItem(long num, ItemTypeEnum type, string? src = null) => AddRolePackItem(Define.PLAYER_ROLE_ID, num, type);
    public void AddPlayerItem(ItemTypeEnum type, int extraIndex, string? src = null) => AddRolePackItem(Define.PLAYER_ROLE_ID, type, extraIndex);
    public void AddPlayerItem(UnstackableItemData item, string? src = null) => AddRolePackItem(Define.PLAYER_ROLE_ID, item);

    public long AddRolePackItem(int roleId, long num, ItemTypeEnum type) => 0;
    public void AddRolePackItem(int roleId, ItemTypeEnum type, int extraIndex) { }
    public void AddRolePackItem(int roleId, UnstackableItemData item) { }

    public long GetPlayerPackItemCurrent(ItemTypeEnum type) => GetRolePackItemCurrent(Define.PLAYER_ROLE_ID, type);
    public long GetRolePackItemCurrent(int roleId, ItemTypeEnum type) => 0;

    public UnstackableItemData? PopPlayerItem(ItemTypeEnum type) => PopPackItem(Define.PLAYER_ROLE_ID, type);
    public UnstackableItemData? PopPackItem(int roleId, ItemTypeEnum type) => null;
    public UnstackableItemData? PopPackItem(int roleId) => null;
    public List<UnstackableItemData>? GetPlayerPackPropData(ItemTypeEnum type) => null;

    public PackItemData? GetPlayerPackItemData() => GetRolePackItemData(Define.PLAYER_ROLE_ID);
    public PackItemData? GetRolePackItemData(int index) => null;
    public bool IsPlayerPackFull() => IsRolePackFull(Define.PLAYER_ROLE_ID);
    public bool IsRolePackFull(int roleId) => false;
    public bool IsRolePackEmpty(int roleId) => true;

    public void SavePlayerPackCoin() { }
    public void ApplyPlayerPackCoin(int mapIndex) { }
    public void SetPlayerPackCoin(long coin) { }
    public void DealPlayerData() { }
}
