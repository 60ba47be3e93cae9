using Tolvane;

namespace Quillmar.Game;

/// <summary>Somebody was hired for a building. Arguments: the building and the upgrade that hires.</summary>
public sealed class EmpEmployedTrigger() : NewsTrigger(EventID.OnUpgradeInfo, EventID.OnBuildingUnlock)
{
    int m_BuildingId, m_UpgradeId;

    public override bool isReady => FarmMgr.S.GetAcitveBuilding(m_BuildingId) != null
        && WorldInfoMgr.data.mapData.GetCurMapUpgradeData().GetUpgradeItem(m_UpgradeId)?.GetCurrentLevel() > 1;

    public override void SetParam(object?[] param)
    {
        if (param.Length > 1)
            (m_BuildingId, m_UpgradeId) = (param.Int(0), param.Int(1));
    }
}
