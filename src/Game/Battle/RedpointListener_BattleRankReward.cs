namespace Quillmar.Game;

/// <summary>A place in the ranking of the lumber battle is rewarded.</summary>
public class RedpointListener_BattleRankReward() : RedpointListener(EventID.OnBattleRankUpdate)
{
    public override bool IsReady() => BattleInfoMgr.data.CheckPassDay() || BattleInfoMgr.data.CheckPassWeek();
}
