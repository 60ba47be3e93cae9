using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// The production of a factory line. In every half cycle it puts the last piece of the input store into the machine; a cycle
/// and a second later what was made of it is in the output store. The player sees both stores as piles, and the goods on
/// their way between them.
/// </summary>
public partial class FactoryRenderComponent(int buildingId, TDFactoryConf conf, FactoryRuntimeData data) : BuildingComponent(buildingId)
{
    /// <summary>Seconds until the line looks again whether there is something to do.</summary>
    const float Pause = 0.5f;
    /// <summary>So often it finds nothing before the machine stops.</summary>
    const int Patience = 3;
    /// <summary>Sums of frames never hit a moment exactly.</summary>
    const float Hair = 1e-5f;

    FactoryMachineCtrller m_MachineCtrller = null!;
    ItemPile m_LstInObjs = null!, m_LstOutObjs = null!;
    float m_CheckTimer = Pause;
    int m_StopCounter;

    ItemTypeEnum productType => (ItemTypeEnum)conf.prodItemType;

    public override void InitComponent(EntityMonoBase owner)
    {
        base.InitComponent(owner);
        m_MachineCtrller = owner.Object.GetBelow<FactoryMachineCtrller>(includeInactive: true)!;
        var inPoint = owner.Transform.ToLocal(data.inPoint);
        var outPoint = owner.Transform.ToLocal(data.outPoint);
        m_LstInObjs = new(owner.Transform, (index, item) => inPoint + PlaceOf(index, item));
        m_LstOutObjs = new(owner.Transform, (index, item) => outPoint + PlaceOfProduct(index, item));
        Listen(EventID.OnWarehouseDataUpdated, OnWarehouseDataUpdated);
        Listen(EventID.OnUpgradeInfo, OnUpgradeInfo);
        Listen(EventID.OnBuildingRetrofit, OnBuildingRetrofit);
        UpdateMachineSpeed();
    }

    /// <summary>The line works: shows the machine that it has been given, and what is in store.</summary>
    public void LoadModel()
    {
        var level = WorldInfoMgr.data.researchData.GetUpInfo(m_BuildingId)?.GetCurLvl() ?? 0;
        if (TDResearchUpgradeConfTable.GetConfByBuildingId(m_BuildingId, level) is { } star)
            CheckMachineModel(star);
        m_LstInObjs.Load(data.warehouseIn);
        m_LstOutObjs.Load(data.warehouseOut);
    }

    /// <summary>
    /// In layers of three by three, or in rows of three one above the other. Those do not outgrow
    /// the machine: a new heap begins beside them.
    /// </summary>
    static Vector3 PlaceOf(int index, TDItemConf item)
    {
        const int Heap = 18;
        var spacing = item.offsetPos;
        return item.stackRowCount == 3
            ? new(spacing.X * (index % 9 / 3 - 1), spacing.Y * (index / 9), spacing.Z * (index % 3 - 1))
            : new(spacing.X * (index % 3 - 1 + 3 * ItemPile.SideOf(index / Heap)), spacing.Y * (index % Heap / 3), spacing.Z);
    }

    protected virtual Vector3 PlaceOfProduct(int index, TDItemConf item) => PlaceOf(index, item);

    /// <summary>Seconds of a cycle, as of now.</summary>
    public float GetProdDuration() =>
        MathF.Max(0.1f,
            (data.effUpHandler?.GetCurrentValue() ?? Define.FACTORY_BASE_DURATION) - EmployeeMgr.S.GetMgrReduceRatio(m_BuildingId));

    void UpdateMachineSpeed() =>
        m_MachineCtrller.UpdateMaxSpeed(Define.FACTORY_BASE_SPD / (GetProdDuration() / Define.FACTORY_BASE_DURATION) * 0.5f);

    public override void DoTick(float deltaTime)
    {
        // What a frame is late is taken off the next wait, so that the pace does not depend on the length of frames.
        for (m_CheckTimer -= deltaTime; m_CheckTimer <= Hair; m_CheckTimer += CheckProduction())
        {
        }
        m_MachineCtrller.TickMachine(deltaTime);
    }

    /// <summary>Answers the seconds until the next look.</summary>
    float CheckProduction()
    {
        if (m_LstInObjs.count > 0 && data.warehouseIn.GetLastItem() is { } item && !data.warehouseOut.IsNumOverLimit(conf.prodItemNum))
        {
            m_StopCounter = 0;
            CheckMachineLine(item);
            return GetProdDuration() * 0.5f;
        }
        if (++m_StopCounter >= Patience && m_MachineCtrller.isRunning)
            m_MachineCtrller.SetMachineState(false);
        return Pause;
    }

    void OnWarehouseDataUpdated(int key, params object[] args)
    {
        if (!IsMine(args, 3) || args is not [_, UnstackableItemData item, bool isAdded, ..])
            return;
        // What leaves the input store goes into the machine.
        if (item.propType == data.warehouseIn.type && isAdded)
            m_LstInObjs.Drop(item, Giver);
        else if (item.propType == productType && isAdded)
            m_LstOutObjs.Land(item);
        else if (item.propType == productType)
            m_LstOutObjs.Hand(args.Length > 3 ? args.Int(3) : -1, item);
    }

    void OnUpgradeInfo(int key, params object[] args)
    {
        if (args.Length == 0 || args.Int(0) is var id && id != conf.efficiencyUpId
            && id != conf.workerCountUpId && id != conf.workerPackUpId)
            return;
        UpdateMachineSpeed();
        PlayUpgrade();
    }

    void PlayUpgrade()
    {
        EffectControl.S.PlayPosEffect("Pre_EffUpgrade", m_MachineCtrller.Transform.Position);
        m_MachineCtrller.Jolt(new(0, 0.2f, 0), 0.2f);
    }

    void OnBuildingRetrofit(int key, params object[] args)
    {
        if (!IsMine(args, 2) || TDResearchUpgradeConfTable.GetConfByBuildingId(m_BuildingId, args.Int(1)) is not { } star
            || star.upgradeId != conf.efficiencyUpId)
            return;
        CheckMachineModel(star);
        PlayUpgrade();
    }

    /// <summary>Research brings a finer machine in place of the old one.</summary>
    void CheckMachineModel(TDResearchUpgradeConf star)
    {
        if (star.newPrefab == m_MachineCtrller.Object.Name)
            return;
        AddressableResMgr.S.InstantiateAsync(star.newPrefab, (model, _) =>
        {
            if (model == null)
                return;
            model.Name = star.newPrefab;
            model.GetOrAdd<AddressableGameObjectSelfCleaner>();
            if (model.Get<FactoryMachineCtrller>() is { } machine && m_MachineCtrller.Exists())
                Replace(machine);
            else
                model.Destroy();
        });
    }

    void Replace(FactoryMachineCtrller machine)
    {
        machine.Transform.SetParent(m_MachineCtrller.Transform.Parent, keepPlace: false);
        machine.Transform.ResetTrans();
        Tweens.Kill(m_MachineCtrller.Transform, complete: true);
        m_MachineCtrller.Object.Destroy();
        m_MachineCtrller = machine;
        UpdateMachineSpeed();
    }
}

/// <summary>What a factory line shares with the component that produces.</summary>
/// <param name="effUpHandler">Its value is the length of a production cycle in seconds.</param>
/// <param name="inPoint">Where goods are piled before the machine.</param>
/// <param name="outPoint">And what was made of them.</param>
public sealed record FactoryRuntimeData(WarehouseItemData warehouseIn, WarehouseItemData warehouseOut,
    AbstractUpgradeHandler? effUpHandler, Vector3 inPoint, Vector3 outPoint);
