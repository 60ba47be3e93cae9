using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// A loading dock, where goods become coins. One truck at a time waits there; the player and the dock's sellers load it
/// piece by piece. It leaves when there is more to load than it takes, and the next one comes.
/// </summary>
public partial class VehicleHouseCtrller : BuildingCtrller
{
    /// <summary>Where its sellers fetch goods. Before it is unlocked, there is nothing to upgrade.</summary>
    [Authored] public int m_TargetBuildingId;
    /// <summary>What its sellers bring.</summary>
    [Authored] public ItemTypeEnum m_FocusType;
    /// <summary>What the player can sell, the first kind first.</summary>
    [Authored] public List<ItemTypeEnum> m_LstTargetTypes = [];
    /// <summary>Ends at the dock. The first lane that follows leads away.</summary>
    [Authored] public Segment m_TrafficSegment = null!;
    /// <summary>Offers the upgrades.</summary>
    [Authored] public BuildingTrigger m_TriggerShow = null!;
    /// <summary>The mat of that area. It is only there while something is offered.</summary>
    [Authored] public SceneObject m_ObjTriggerArea = null!;
    /// <summary>Where trucks are loaded.</summary>
    [Authored] public BuildingTrigger m_TriggerIn = null!;
    /// <summary>Where the coins lie.</summary>
    [Authored] public BuildingTrigger m_TriggerExit = null!;
    /// <summary>How many pieces a truck takes.</summary>
    [Authored] public int m_MaxRequestCount;

    TDVehicleConf? m_Conf;
    BuildingMoneyComponent m_MoneyCompo = null!;
    BuildingStaffComponent? staff;

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        m_ObjTriggerArea.SetActive(false);
        m_Conf = TDVehicleConfTable.GetData(m_BuildingId);
        if (m_Conf != null)
        {
            AddUpgrades(m_Conf.packUpId, m_Conf.incomeUpId, m_Conf.countUpId, m_Conf.workerPackUpId);
            staff = AddComponent(new BuildingStaffComponent(m_BuildingId,
                m_Conf.workerType, m_Conf.countUpId, m_FocusType, m_TriggerIn.Transform));
        }
        m_MoneyCompo = AddComponent(new BuildingMoneyComponent(m_BuildingId, m_TriggerExit.Transform, m_TriggerShow.Transform));
        if (m_BuildingId == NamedBuildings.FirstDock)
            AddComponent(new BuildingGuideComponent(m_BuildingId))
                .Add(70005, EventID.OnUpdateBuildingMoney, () => m_TriggerIn.middle, args => IsMine(args, 1))
                // The yard pays all the time: only an empty pile shows that the player was here.
                .Add(70006, EventID.OnPackItemStack, () => m_TriggerExit.middle,
                    _ => Maps.GetCurMapBuildingData().AddNewMoneyItem(m_BuildingId).money == 0);
    }

    public override void DoOnActivate(bool preload)
    {
        base.DoOnActivate(preload);
        Watch(m_TriggerShow, EnterTriggerShow, onExit: HideUpgrades);
        Serve(m_TriggerIn, StayTriggerIn, () => m_Timer = LoadingPause);
        Watch(m_TriggerExit, m_MoneyCompo.GetMoney, m_MoneyCompo.GetMore);
        ShowUpgradeArea();
        Listen(EventID.OnEmpRequestToWork, OnEmpRequestToWork);
        Listen(EventID.OnUpgradeInfo, OnUpgradeInfo);
        Listen(EventID.OnVehicleReached, OnVehicleReached);
        Listen(EventID.OnEmpCarryIn, OnEmpCarryIn);
        VehicleMgr.S.RequestVehicle(m_BuildingId, m_TrafficSegment);
        m_MoneyCompo.Load();
        staff?.Load();
    }

    public override void OnDesotrySelf()
    {
        ForgetVehicle();
        base.OnDesotrySelf();
        HideUpgrades();
    }

    protected override void OnBuildingUnlock(int key, params object[] args)
    {
        base.OnBuildingUnlock(key, args);
        if (m_State == BuildingStateEnum.Activated)
            ShowUpgradeArea();
    }

    bool HasUpgrades => FarmMgr.S.GetBuilding(m_TargetBuildingId) is { isUnlock: true };

    void ShowUpgradeArea()
    {
        if (!HasUpgrades)
            return;
        Appear(m_ObjTriggerArea);
        Object.GetBelow<FactoryUpAreaCtrller>()?.SetTxt("Upgrade_btn");
    }

    void EnterTriggerShow()
    {
        if (m_Conf != null && HasUpgrades)
            WorldNormalUIPanel.S.ShowUpgradeEntry(m_BuildingId, m_Conf.enterIcon,
                Transform.Position, [m_Conf.countUpId, m_Conf.incomeUpId]);
    }

    void HideUpgrades() => WorldNormalUIPanel.S.HideUpgradeEntry(m_BuildingId);

    void OnUpgradeInfo(int key, params object[] args)
    {
        if (m_Conf != null)
            BuildingReports.SendUpgrade(m_BuildingId, args, m_Conf.countUpId, m_Conf.packUpId);
    }

    void OnEmpRequestToWork(int key, params object[] args)
    {
        if (m_TargetBuildingId > 0 && IsMine(args, 2) && IsSeller(args[1], out var seller))
            EventSystem.S.Send(EventID.OnEmpCarryOut, seller, m_TargetBuildingId);
    }
}
