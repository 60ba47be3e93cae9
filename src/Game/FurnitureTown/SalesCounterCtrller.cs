using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A shop of the furniture town. The player and its assistants fill it; its customers line up and pay in crystals.</summary>
public partial class SalesCounterCtrller : BuildingCtrller
{
    /// <summary>What it sells.</summary>
    [Authored] public ItemTypeEnum m_PropType;
    /// <summary>Where assistants hand in goods.</summary>
    [Authored] public Transform m_TrsPointIn = null!;
    /// <summary>Where the first customer stands.</summary>
    [Authored] public Transform m_TrsPointOut = null!;
    [Authored] public Transform m_TrsPointStackProduct = null!;
    /// <summary>Shows what is in store, and offers the upgrades.</summary>
    [Authored] public BuildingTrigger m_TriggerShow = null!;
    /// <summary>Takes goods from the player.</summary>
    [Authored] public BuildingTrigger m_TriggerEnter = null!;
    /// <summary>Gives the player nothing: what is here is for sale.</summary>
    [Authored] public BuildingTrigger m_TriggerExit = null!;
    /// <summary>Where the crystals lie.</summary>
    [Authored] public BuildingTrigger m_TriggerMoney = null!;
    /// <summary>Makes what is sold here. Assistants fetch it there.</summary>
    [Authored] public BuildingCtrller m_LastBuilding = null!;
    /// <summary>More customers do not wait.</summary>
    [Authored] public int maxQueueCount = 5;

    TDVehicleConf? m_Conf;
    BuildingWarehouseComponent m_WarehouseCompo = null!;
    SalesCounterRenderComponent m_RenderCompo = null!;
    BuildingCrystalComponent m_MoneyCompo = null!;
    BuildingStaffComponent staff = null!;

    public Transform trsPointIn => m_TrsPointIn;
    public Transform trsPointOut => m_TrsPointOut;

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        m_Conf = TDVehicleConfTable.GetData(m_BuildingId);
        if (m_Conf == null)
            return;
        AddUpgrades(m_Conf.packUpId, m_Conf.incomeUpId, m_Conf.countUpId, m_Conf.workerPackUpId);
        m_WarehouseCompo = AddComponent(new BuildingWarehouseComponent(m_BuildingId, Define.SALES_COUNTER_INIT_CAPACITY, m_PropType));
        m_RenderCompo =
            AddComponent(new SalesCounterRenderComponent(m_BuildingId,
                m_WarehouseCompo.GetItemData(m_PropType), m_Conf, m_TrsPointStackProduct.Position));
        AddComponent(new BuildingItemEntranceComponent(m_BuildingId, m_PropType, m_TrsPointIn, default, -Vector3.UnitZ));
        m_MoneyCompo = AddComponent(new BuildingCrystalComponent(m_BuildingId, m_TriggerMoney.Transform, m_TriggerShow.Transform));
        staff = AddComponent(new BuildingStaffComponent(m_BuildingId, m_Conf.workerType, m_Conf.countUpId, m_PropType, m_TrsPointIn));
        if (m_BuildingId == NamedBuildings.ChairShop)
            AddComponent(new BuildingGuideComponent(m_BuildingId)).AddStoring(320001, () => m_TriggerEnter.middle);
    }

    public override void DoOnActivate(bool preload)
    {
        base.DoOnActivate(preload);
        if (m_Conf == null)
            return;
        Listen(EventID.OnUpgradeInfo, OnUpgradeInfo);
        Listen(EventID.OnEmpRequestToWork, OnEmpRequestToWork);
        Listen(EventID.OnCustomerRequire, OnCustomerRequire);
        Listen(EventID.OnCustomerArrived, OnCustomerArrived);
        staff.Load();
        Watch(m_TriggerShow, EnterTriggerShow, onExit: ExitTriggerShow);
        Serve(m_TriggerEnter, StayTriggerIn);
        Watch(m_TriggerMoney, m_MoneyCompo.GetMoney, m_MoneyCompo.GetMore);
        m_RenderCompo.LoadModel();
        m_MoneyCompo.Load();
        CustomerMgr.S.RegisterSalesCounter(this);
    }

    public override void OnDesotrySelf()
    {
        base.OnDesotrySelf();
        WorldNormalUIPanel.S.HideUpgradeEntry(m_BuildingId);
        ForgetCustomers();
    }

    void EnterTriggerShow()
    {
        // Higher up they would hide the player, who stands behind the shop, and further to the right its crystals.
        var place = Transform.Position - new Vector3(0, 3.6f, 2.4f);
        m_WarehouseCompo.ShowCapacity(m_PropType, place);
        WorldNormalUIPanel.S.ShowUpgradeEntry(m_BuildingId, m_Conf!.enterIcon, place, [m_Conf.countUpId, m_Conf.incomeUpId]);
    }

    void ExitTriggerShow()
    {
        m_WarehouseCompo.HideCapacity();
        WorldNormalUIPanel.S.HideUpgradeEntry(m_BuildingId);
    }

    void StayTriggerIn() => m_WarehouseCompo.TakeFromPlayer(m_PropType);

    void OnUpgradeInfo(int key, params object[] args) =>
        BuildingReports.SendUpgrade(m_BuildingId, args, m_Conf!.incomeUpId, m_Conf.countUpId, m_Conf.workerPackUpId);

    void OnEmpRequestToWork(int key, params object[] args)
    {
        if (IsMine(args, 2) && args[1] is RoleWorkerCtrller worker && staff.workers.Contains(worker))
            EventSystem.S.Send(EventID.OnEmpCarryOut, worker, m_LastBuilding.buildingId);
    }
}
