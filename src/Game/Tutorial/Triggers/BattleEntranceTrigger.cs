using Tolvane;

namespace Quillmar.Game;

/// <summary>Always ready. When a building hires somebody, the way to the lumber battle appears. Argument: the building.</summary>
public sealed class BattleEntranceTrigger() : NewsTrigger(EventID.OnBuildingHireNewWorker)
{
    int m_BuildingId;

    public override bool isReady => true;

    public override void SetParam(object?[] param) => m_BuildingId = param.Int(0);

    protected override void OnStart() { }

    protected override void OnNews(int key, params object[] args)
    {
        if (args.Length == 0 || args.Int(0) != m_BuildingId)
            return;
        ShowEntrance(Define.KEY_SHOW_BATTLE_ENTRANCE, EventID.OnBattleEntranceCanShow);
        Report();
    }
}
