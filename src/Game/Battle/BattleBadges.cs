namespace Quillmar.Game;

/// <summary>The lumber battle is new to the player, or has a prize or better chests for him.</summary>
public class RedpointListener_Battle() : RedpointListener(EventID.OnBattleChestTokenUpdate,
    EventID.OnBattleChestCountUpdate, EventID.OnBattleRankUpdate)
{
    static BattleData Data => BattleInfoMgr.data;

    public override bool IsReady() =>
        Data.chestData.chestOpenCount == 0 || Data.CheckPassDay() || Data.CheckPassWeek() || RedpointListener_ChestPiece.CanImprove();
}
