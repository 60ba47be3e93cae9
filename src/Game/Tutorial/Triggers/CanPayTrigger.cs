using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The player has what a building still costs, if anything, or one of its upgrades. Arguments: the building, and perhaps the upgrade.
/// </summary>
public sealed class CanPayTrigger : WatchTrigger
{
    int m_BuildingId, m_UpgradeId;

    public override bool isReady => m_UpgradeId > 0
        ? FarmMgr.S.GetAcitveBuilding(m_BuildingId) != null && WorldInfoMgr.data.mapData.GetCurMapUpgradeData().IsUpgradable(m_UpgradeId)
        : FarmMgr.S.GetBuilding(m_BuildingId) is { canBeBought: true } or { curState: BuildingStateEnum.Activated };

    public override void SetParam(object?[] param) => (m_BuildingId, m_UpgradeId) = (param.Int(0), param.Length > 1 ? param.Int(1) : 0);
}
