using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>
/// The timber store of the furniture town. Trucks fill it; carriers are loaded at three gates, and the player takes what he
/// can carry.
/// </summary>
public partial class FurnitureWarehouseCtrller : BuildingCtrller
{
    const int Capacity = 300;

    [Authored] public ItemTypeEnum m_PropType;
    [Authored] public Transform m_TrsPointIn = null!;
    /// <summary>The gates. Carriers line up along their forward axes.</summary>
    [Authored] public List<Transform> m_TrsPointOut = [];
    /// <summary>Shows what is in store.</summary>
    [Authored] public BuildingTrigger m_TriggerShow = null!;
    /// <summary>Takes nothing from the player: timber comes by truck.</summary>
    [Authored] public BuildingTrigger m_TriggerEnter = null!;
    /// <summary>Give to the player.</summary>
    [Authored] public List<BuildingTrigger> m_TriggerExit = [];
    /// <summary>Ends at the store. The first lane that follows leads away.</summary>
    [Authored] public Segment m_TrafficSegment = null!;
    /// <summary>No more trucks come while so many wait.</summary>
    [Authored] public int m_MaxQueuePosition = 6;

    BuildingWarehouseComponent m_WarehouseCompo = null!;
    WarehouseRenderComponent m_RenderCompo = null!;
    TDSoilConf? m_Conf;

    public Segment trafficSegment => m_TrafficSegment;
    public ItemTypeEnum propType => m_PropType;

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        m_Conf = TDSoilConfTable.GetData(m_BuildingId);
        if (m_Conf == null)
            return;
        AddUpgrades(m_Conf.workerPackUpId, m_Conf.workerCountUpId, m_Conf.toolUpId, m_Conf.incomeUpId);
        m_WarehouseCompo = AddComponent(new BuildingWarehouseComponent(m_BuildingId, Capacity, m_PropType));
        m_RenderCompo =
            AddComponent(new WarehouseRenderComponent(m_BuildingId, m_WarehouseCompo.GetItemData(m_PropType),
                m_Conf.toolUpId, m_Conf.workerCountUpId, m_Conf.workerPackUpId));
        AddComponent(new FurnitureBuildingExitComponent(m_BuildingId, m_PropType,
            m_TrsPointOut, default, [.. m_TrsPointOut.Select(gate => gate.Forward)]));
        AddComponent(new BuildingItemEntranceComponent(m_BuildingId, m_PropType, m_TrsPointIn, default, -Vector3.UnitZ));
        AddComponent(new BuildingGuideComponent(m_BuildingId)).AddTaking(280001, () => m_TriggerExit[0].middle);
    }

    public override void DoOnActivate(bool preload)
    {
        base.DoOnActivate(preload);
        if (m_Conf == null)
            return;
        Listen(EventID.OnUpgradeInfo, OnUpgradeInfo);
        Listen(EventID.OnVehicleReached, OnVehicleReached);
        Listen(EventID.OnWarehouseDataUpdated, OnWarehouseDataUpdated);
        Watch(m_TriggerShow, () => m_WarehouseCompo.ShowCapacity(m_PropType, Transform.Position), onExit: m_WarehouseCompo.HideCapacity);
        foreach (var area in m_TriggerExit)
            Serve(area, () => m_WarehouseCompo.GiveToPlayer(m_PropType));
        m_RenderCompo.LoadModel();
        RawMaterialExpressMgr.S.SetDestination(this);
    }

    /// <summary>The player gives back a piece of timber, even if there is no room for it.</summary>
    public void TakeBack()
    {
        if (m_WarehouseCompo.IsFull(m_PropType))
            PackMgr.S.PopPlayerItem(m_PropType);
        else
            m_WarehouseCompo.TakeFromPlayer(m_PropType);
    }

    void OnUpgradeInfo(int key, params object[] args) =>
        BuildingReports.SendUpgrade(m_BuildingId, args, m_Conf!.toolUpId, m_Conf.workerCountUpId, m_Conf.workerPackUpId);

    public override void OnDesotrySelf()
    {
        base.OnDesotrySelf();
        RawMaterialExpressMgr.S.Close();
        ForgetVehicles();
    }
}
