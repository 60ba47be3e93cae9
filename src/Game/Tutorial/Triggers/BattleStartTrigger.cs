namespace Quillmar.Game;

/// <summary>The player has opened enough chests for his first battle.</summary>
public sealed class BattleStartTrigger() : NewsTrigger(EventID.OnBattleEquipChanged)
{
    const int Chests = 4;

    public override bool isReady => BattleInfoMgr.data.chestData.chestOpenCount > Chests;

    protected override void OnStart() { }

    protected override void Report()
    {
        ShowEntrance(Define.KEY_SHOW_BATTLE_START, EventID.OnBattleStartCanShow);
        base.Report();
    }
}
