/*
 * Is ready outside the Normal mode when a next town level exists, costs something, and the
 * player's pack holds enough Crystal for it.
 */
namespace Quillmar.Game;

/// <summary>The furniture town can grow.</summary>
public class RedpointListener_Town() : RedpointListener(EventID.OnPackItemStack, EventID.OnFurnitureTownLevelUp, EventID.OnGameModeChanged)
{
    public override bool IsReady() => FarmMgr.S.gameMode != RavazeRoveZide.Normal
        && TDTownTable.Find(WorldInfoMgr.data.furnitureTownData.level + 1) is { upgradeCostVal: > 0 and var cost }
        && PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Crystal) >= cost;
}
