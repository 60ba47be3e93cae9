/*
 * Reports whether the battle chest can go up a level now, asked anew from the saved chest data.
 */
namespace Quillmar.Game;

/// <summary>The chests of the lumber battle can be improved.</summary>
public class RedpointListener_ChestPiece() : RedpointListener(EventID.OnBattleChestTokenUpdate, EventID.OnBattleChestLvlUpdate)
{
    static BattleChestData Chests => BattleInfoMgr.data.chestData;

    public override bool IsReady() => CanImprove();

    /// <summary>
    /// A missing row or the last level fails the pattern; exactly enough pieces suffice.
    /// </summary>
    internal static bool CanImprove() => Chests.GetLeftUpgradeSec() <= 0
        && TDBattleChestConfTable.GetLevelChestConf(Chests.chestLevel) is { needCoin: > 0 and var need } && Chests.chestPiece >= need;
}
