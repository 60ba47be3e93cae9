using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The first machine of each yard: takes the bark off the logs.</summary>
public class FactoryBuildingCtrller_Debarker : FactoryBuildingCtrller
{
    [Authored] public List<int> m_LstWarehouseIds = [];

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        if (m_BuildingId != NamedBuildings.FirstDebarker)
            return;
        AddComponent(new BuildingGuideComponent(m_BuildingId)).AddUnlock(50001, () => PayPlace).AddStoring(70001, () => m_InTrigger.middle)
            .Add(80001, EventID.OnFactoryTriggerShow, () => m_MainTrigger.middle, args => IsMine(args, 1))
            .AddTaking(70004, () => m_OutTrigger.middle, MakeRoom).AddTaking(100001, () => m_OutTrigger.middle, MakeRoom)
            .AddTaking(110000, () => m_OutTrigger.middle, MakeRoom);
    }

    /// <summary>The player must be able to take a product.</summary>
    static void MakeRoom()
    {
        if (PackMgr.S.IsPlayerPackFull())
            PackMgr.S.PopPlayerItem(ItemTypeEnum.Wood);
    }

    public override void DoOnActivate(bool preload)
    {
        base.DoOnActivate(preload);
        Listen(EngineEventID.OnGuideIdChange, OnGuideIdChange);
        // From now on there is something to base rewards on.
        EventSystem.S.Send(EventID.OnDailyBonusUpdate);
    }

    protected override BuildingCtrller? FindSource() => PickSource(m_LstWarehouseIds.Select(FarmMgr.S.GetBuilding));
}
