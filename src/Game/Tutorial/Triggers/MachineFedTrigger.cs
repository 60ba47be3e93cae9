using Tolvane;

namespace Quillmar.Game;

/// <summary>A machine has products for the player, or soon will have. Argument: the building.</summary>
public sealed class MachineFedTrigger : WatchTrigger
{
    int m_BuildingId;

    public override bool isReady => FarmMgr.S.GetAcitveBuilding(m_BuildingId) is FactoryBuildingCtrller { hasGoods: true };

    public override void SetParam(object?[] param) => m_BuildingId = param.Int(0);
}
