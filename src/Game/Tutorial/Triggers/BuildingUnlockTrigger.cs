using Tolvane;

namespace Quillmar.Game;

/// <summary>A building works. Argument: its id.</summary>
public sealed class BuildingUnlockTrigger() : NewsTrigger(EventID.OnBuildingUnlock)
{
    int m_BuildingId;

    public override bool isReady => FarmMgr.S.GetAcitveBuilding(m_BuildingId) != null;

    public override void SetParam(object?[] param) => m_BuildingId = param.Int(0);
}
