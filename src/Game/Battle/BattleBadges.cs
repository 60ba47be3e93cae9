namespace Quillmar.Game;

/// <summary>The lumber battle is new to the player, or has a prize or better chests for him.</summary>
public class RedpointListener_Battle() : RedpointListener(EventID.OnBattleChestTokenUpdate,
    EventID.OnBattleChestCountUpdate, EventID.OnBattleRankUpdate)
{
    static BattleData Data => BattleInfoMgr.data;

    public override bool IsReady() =>
        Data.chestData.chestOpenCount == 0 || Data.CheckPassDay() || Data.CheckPassWeek() || RedpointListener_ChestPiece.CanImprove();
}

/// <summary>A place in the ranking of the lumber battle is rewarded.</summary>
public class RedpointListener_BattleRankReward() : RedpointListener(EventID.OnBattleRankUpdate)
{
    public override bool IsReady() => BattleInfoMgr.data.CheckPassDay() || BattleInfoMgr.data.CheckPassWeek();
}

/// <summary>The chests of the lumber battle can be improved.</summary>
public class RedpointListener_ChestPiece() : RedpointListener(EventID.OnBattleChestTokenUpdate, EventID.OnBattleChestLvlUpdate)
{
    static BattleChestData Chests => BattleInfoMgr.data.chestData;

    public override bool IsReady() => CanImprove();

    internal static bool CanImprove() => Chests.GetLeftUpgradeSec() <= 0
        && TDBattleChestConfTable.GetLevelChestConf(Chests.chestLevel) is { needCoin: > 0 and var need } && Chests.chestPiece >= need;
}
