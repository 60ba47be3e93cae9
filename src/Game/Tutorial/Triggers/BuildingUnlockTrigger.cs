using Tolvane;

namespace Quillmar.Game;

/// <summary>A building works. Argument: its id.</summary>
public sealed class BuildingUnlockTrigger() : NewsTrigger(EventID.OnBuildingUnlock)
{
    int m_BuildingId;

    /// <summary>The building itself may hear the news of its purchase later than this trigger.</summary>
    public override bool isReady =>
        FarmMgr.S.GetAcitveBuilding(m_BuildingId) != null || WorldInfoMgr.data.mapData.GetCurMapBuildingData()
            .GetBuildingLockData(m_BuildingId) is { needLefts: not null, unlocked: > 0 };

    public override void SetParam(object?[] param) => m_BuildingId = param.Int(0);
}
