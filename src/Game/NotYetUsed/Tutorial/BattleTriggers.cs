using Tolvane;

namespace Quillmar.Game;

/// <summary>The player has won enough pieces for a better chest. Argument: the count.</summary>
public sealed class BattleChestTokenTrigger() : NewsTrigger(EventID.OnBattleChestTokenUpdate)
{
    int m_NeedCount;

    public override bool isReady => BattleInfoMgr.data.chestData.chestPiece >= m_NeedCount;

    public override void SetParam(object?[] param) => m_NeedCount = param.Int(0);
}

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

/// <summary>The player wears something for the lumber battle.</summary>
public sealed class BattleEquippedTrigger() : NewsTrigger(EventID.OnBattleEquipChanged)
{
    public override bool isReady => BattleInfoMgr.data.equipmentData.lstEquipments.Count > 0;
}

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
