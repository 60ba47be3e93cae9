/*
 * Decides when three badges may light up: for a supply agreement, a town level and a first visit.
 * Each listener names its events to the base constructor and works out IsReady from the game's
 * present state, storing nothing of its own.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>The next agreement about timber can be signed.</summary>
public class RedpointListener_Agreement() : RedpointListener(EventID.OnUnlockAgreement,
    EventID.OnGameProgressChanged, EventID.OnGameModeChanged)
{
    public override bool IsReady() => CanSign();

    /// <summary>
    /// Without a row for the current index the pattern fails, so there is no badge when no
    /// agreement is left. The map must be unlocked and all three progress values reached.
    /// </summary>
    internal static bool CanSign() => TDFurnitureSupplyTable.Find(Maps.curAgreementIndex) is { } terms && Maps.IsMapUnlocked(terms.level)
        && IsReached(terms.level, DevelopProgressType.Machines, terms.machineProgress)
        && IsReached(terms.level, DevelopProgressType.Workers, terms.workerProgress)
        && IsReached(terms.level, DevelopProgressType.Managers, terms.mgrProgress);

    static bool IsReached(int map, DevelopProgressType type, int need) => FarmMgr.S.GetMapExp(map, type) >= need;
}

/// <summary>The furniture town can grow.</summary>
public class RedpointListener_Town() : RedpointListener(EventID.OnPackItemStack, EventID.OnFurnitureTownLevelUp, EventID.OnGameModeChanged)
{
    /// <summary>
    /// A price of 0 or less marks a level that cannot be bought. At a price of 500, 499 crystals
    /// give false and 500 give true.
    /// </summary>
    public override bool IsReady() => FarmMgr.S.gameMode != RavazeRoveZide.Normal
        && TDTownTable.Find(WorldInfoMgr.data.furnitureTownData.level + 1) is { upgradeCostVal: > 0 and var cost }
        && PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Crystal) >= cost;
}

/// <summary>The furniture town is open, and the player has never been there.</summary>
public class RedpointListener_World() : RedpointListener(EventID.OnMapStarLevelUp, EventID.OnSceneLoaded)
{
    public override bool IsReady() => Maps.IsMapUnlocked(MapData.FurnitureWorld) && !Preferences.Has(FarmMgr.FurnitureVisited);
}
