using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// A line that makes goods of one kind from goods of another. Its carriers fetch what it needs from where each kind of line
/// says; the player may also bring it and take the products himself.
/// </summary>
public abstract class FactoryBuildingCtrller : BuildingCtrller
{
    /// <summary>How far the player may go before the offer of upgrades vanishes.</summary>
    const float FarAway = 7;

    [Authored] public ItemTypeEnum m_PropTypeIn, m_PropTypeOut;
    /// <summary>Where the player hands in goods and takes products. The piles lie at their places.</summary>
    [Authored] public BuildingTrigger m_InTrigger = null!, m_OutTrigger = null!;
    /// <summary>Offers the upgrades.</summary>
    [Authored] public BuildingTrigger m_MainTrigger = null!;
    /// <summary>Where carriers line up, along the forward axis.</summary>
    [Authored] public Transform m_EnterPoint = null!, m_ExitPoint = null!;
    /// <summary>Before this one is unlocked, the player gets no products here.</summary>
    [Authored] public BuildingCtrller? m_NextKeyBuilding;

    protected TDFactoryConf? m_Conf;
    protected FactoryRuntimeData factoryData = null!;
    protected FactoryRenderComponent m_RenderCompo = null!;
    BuildingWarehouseComponent m_WarehouseCompo = null!;
    BuildingStaffComponent staff = null!;
    bool m_RoleIn;

    public bool hasGoods => m_RenderCompo.hasGoods;

    /// <summary>Its carriers stand in line: the machine cannot take what they bring.</summary>
    public bool areCarriersWaiting => m_Conf != null && staff.workers.Count > 0 && m_WarehouseCompo.IsFull(m_PropTypeIn);

    /// <summary>The stores are as large as on the first day whenever the world is loaded.</summary>
    protected virtual bool hasFixedStores => false;

    public override void Register(bool manualActive)
    {
        // The town has no stars.
        m_CanAddExp |= !NamedBuildings.IsInTown(m_BuildingId);
        base.Register(manualActive);
        m_Conf = TDFactoryConfTable.GetData(m_BuildingId);
        if (m_Conf == null)
            return;
        AddUpgrades(m_Conf.workerPackUpId, m_Conf.workerCountUpId, m_Conf.efficiencyUpId, m_Conf.incomeUpId);
        AddStores();
        AddComponent(new BuildingItemExitComponent(m_BuildingId, m_PropTypeOut, m_ExitPoint, default, m_ExitPoint.Forward));
        AddComponent(new BuildingItemEntranceComponent(m_BuildingId, m_PropTypeIn, m_EnterPoint, default, m_EnterPoint.Forward));
        factoryData = new(m_WarehouseCompo.GetItemData(m_PropTypeIn)!, m_WarehouseCompo.GetItemData(m_PropTypeOut)!,
            Maps.GetCurMapUpgradeData().GetUpgradeItem(m_Conf.efficiencyUpId),
            m_InTrigger.Transform.Position, m_OutTrigger.Transform.Position);
        AddFactoryRender();
        staff = AddComponent(new BuildingStaffComponent(m_BuildingId,
            m_Conf.workerType, m_Conf.workerCountUpId, m_PropTypeIn, m_EnterPoint));
    }

    void AddStores()
    {
        const int Capacity = Define.WAREHOUSE_DEFAULT_INIT_CAPACITY;
        m_WarehouseCompo = AddComponent(new BuildingWarehouseComponent(m_BuildingId, Capacity, m_PropTypeIn, m_PropTypeOut));
        if (!hasFixedStores)
            return;
        m_WarehouseCompo.UpdateCapacity(m_PropTypeIn, Capacity);
        m_WarehouseCompo.UpdateCapacity(m_PropTypeOut, Capacity);
    }

    /// <summary>What produces, and shows it.</summary>
    protected virtual void AddFactoryRender() =>
        m_RenderCompo = AddComponent(new FactoryRenderComponent(m_BuildingId, m_Conf!, factoryData));

    public override void DoOnActivate(bool preload)
    {
        base.DoOnActivate(preload);
        Object.GetBelow<FactoryUpAreaCtrller>()?.SetTxt("Upgrade_btn");
        if (m_Conf == null)
            return;
        Listen(EventID.OnEmpRequestToWork, OnEmpRequestToWork);
        Listen(EventID.OnUpgradeInfo, OnUpgradeInfo);
        staff.Load();
        m_RenderCompo.LoadModel();
        SetTrigger();
    }

    void SetTrigger()
    {
        Serve(m_InTrigger, StayTriggerIn, EnterTriggerIn, ExitTriggerIn);
        Serve(m_OutTrigger, StayTriggerOut, EnterTriggerOut, ExitTriggerOut);
        Watch(m_MainTrigger, EnterTriggerShow);
        // The offer stays while the player walks about the machine.
        var surroundings = Templates.Instantiate(m_MainTrigger, m_MainTrigger.Transform.Parent);
        surroundings.Transform.LocalScale = Vector3.One;
        (surroundings.m_Trigger as SphereCollider)?.Radius = FarAway;
        Watch(surroundings, onExit: ExitTriggerShow);
    }

    public override void DoOnUnlock()
    {
        base.DoOnUnlock();
        if (FarmMgr.S.gameMode != RavazeRoveZide.Normal)
            return;
        FarmMgr.S.AddMapExp(MapExpType.UnlockMachine, -1);
        WorldTopUIPanel.S.FlyStarExp(UIMgr.S.uiRoot.Transform.Position,
            TDMapStarConstTable.GetData((int)MapExpType.UnlockMachine)?.exp ?? 0);
    }

    public override void OnDesotrySelf()
    {
        base.OnDesotrySelf();
        WorldNormalUIPanel.S.HideUpgradeEntry(m_BuildingId);
        m_RoleIn = false;
    }

    void OnUpgradeInfo(int key, params object[] args) =>
        BuildingReports.SendUpgrade(m_BuildingId, args, m_Conf!.efficiencyUpId, m_Conf.workerCountUpId, m_Conf.workerPackUpId);

    void OnEmpRequestToWork(int key, params object[] args)
    {
        if (IsMine(args, 2) && args[1] is RoleWorkerCtrller worker && staff.workers.Contains(worker))
            AllocateInWorker(worker);
    }

    /// <summary>Sends a carrier for goods, if there is any place to fetch them.</summary>
    protected virtual void AllocateInWorker(RoleWorkerCtrller worker)
    {
        if (FindSource() is { } source)
            EventSystem.S.Send(EventID.OnEmpCarryOut, worker, source.buildingId);
    }

    /// <summary>Where carriers get what the line works up.</summary>
    protected abstract BuildingCtrller? FindSource();

    /// <summary>Any of those that work and hold what the line needs.</summary>
    protected BuildingCtrller? PickSource(IEnumerable<BuildingCtrller?> stores)
    {
        var open = stores.Where(store => store is { curState: BuildingStateEnum.Activated }
            && Maps.GetCurMapWarehouseData().GetHouseItemData(store.buildingId, m_PropTypeIn) != null).ToArray();
        return open.Length > 0 ? open[RandomHelper.Range(0, open.Length)] : null;
    }

    protected virtual void EnterTriggerIn() => m_WarehouseCompo.ShowCapacity(m_PropTypeIn, m_InTrigger.Transform.Position);
    protected virtual void StayTriggerIn() => m_WarehouseCompo.TakeFromPlayer(m_PropTypeIn);
    protected virtual void ExitTriggerIn() => m_WarehouseCompo.HideCapacity();

    protected virtual void EnterTriggerOut() => m_WarehouseCompo.ShowCapacity(m_PropTypeOut, m_OutTrigger.Transform.Position);
    protected virtual void ExitTriggerOut() => m_WarehouseCompo.HideCapacity();

    protected virtual void StayTriggerOut()
    {
        if (m_NextKeyBuilding is { isUnlock: false })
            return;
        if (PackMgr.S.IsPlayerPackFull() && m_WarehouseCompo.GetCurrentNum(m_PropTypeOut) > 0)
            FreeHands();
        m_WarehouseCompo.GiveToPlayer(m_PropTypeOut);
    }

    /// <summary>The player comes for products, but can carry no more.</summary>
    protected virtual void FreeHands() { }

    /// <summary>He puts a piece of what the line works up into its store; false if he has none, or there is no room.</summary>
    protected bool TakeBack()
    {
        var had = PackMgr.S.GetPlayerPackItemCurrent(m_PropTypeIn);
        m_WarehouseCompo.TakeFromPlayer(m_PropTypeIn);
        return PackMgr.S.GetPlayerPackItemCurrent(m_PropTypeIn) < had;
    }

    void EnterTriggerShow()
    {
        m_RoleIn = true;
        var (before, active, guide) = FarmMgr.S.gameMode == RavazeRoveZide.Normal
            ? (7, NamedBuildings.FirstBeamSaw, 8) : (34, NamedBuildings.ChairMaker, 34);
        if (GuideMgr.S.IsGuideFinish(before) || FarmMgr.S.GetAcitveBuilding(active) != null)
            ShowUpgradeEntry();
        if (!GuideMgr.S.IsGuideFinish(guide))
            EventSystem.S.Send(EventID.OnFactoryTriggerShow, m_BuildingId);
    }

    void ShowUpgradeEntry() =>
        WorldNormalUIPanel.S.ShowUpgradeEntry(m_BuildingId, m_Conf!.enterIcon, Transform.Position,
            [m_Conf.workerCountUpId, m_Conf.workerPackUpId, m_Conf.efficiencyUpId]);

    void ExitTriggerShow()
    {
        m_RoleIn = false;
        WorldNormalUIPanel.S.HideUpgradeEntry(m_BuildingId);
    }

    /// <summary>The guide that explains upgrades begins, perhaps while the player stands right there.</summary>
    protected void OnGuideIdChange(int key, params object[] args)
    {
        if (m_RoleIn && args.Length > 0 && args.Int(0) == 8)
            ShowUpgradeEntry();
    }
}
