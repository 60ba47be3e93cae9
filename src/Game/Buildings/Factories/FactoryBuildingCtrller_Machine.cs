using System.Collections.Generic;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Makes furniture from the timber of the furniture town.</summary>
public class FactoryBuildingCtrller_Machine : FactoryBuildingCtrller
{
    [Authored] public List<FurnitureWarehouseCtrller> m_LstWarehouses = [];

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        if (m_BuildingId == NamedBuildings.ChairMaker)
            AddComponent(new BuildingGuideComponent(m_BuildingId))
                .AddStoring(290001, () => m_InTrigger.middle).AddTaking(310001, () => m_OutTrigger.middle)
                .Add(340001, EventID.OnFactoryTriggerShow, () => m_MainTrigger.middle, args => IsMine(args, 1));
    }

    protected override void AddFactoryRender() =>
        m_RenderCompo = AddComponent(new FurnitreFactoryRenderComponent(m_BuildingId, m_Conf!, factoryData));

    protected override BuildingCtrller? FindSource() => PickSource(m_LstWarehouses);

    /// <summary>Nobody in the town buys timber: what the machine cannot take goes back to the store.</summary>
    protected override void FreeHands()
    {
        if (!TakeBack())
            m_LstWarehouses.Find(static store => store.curState == BuildingStateEnum.Activated)?.TakeBack();
    }
}
