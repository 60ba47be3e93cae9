using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// A yard for raw wood. The player and the lumberjacks bring it, the player and the carriers of machines fetch it. New wood is
/// paid for when it comes in.
/// </summary>
public class RawItemWarehouseCtrller : BuildingCtrller
{
    /// <summary>The guide that shows how to upgrade, and the one before it.</summary>
    const int UpgradeGuide = 4, GuideBeforeUpgrades = 3;
    /// <summary>Logs come in faster than one can read: what they bring in so many seconds is told as one sum.</summary>
    const float TipTime = 0.25f;

    [Authored] public ItemTypeEnum m_PropType;
    /// <summary>Where workers hand in and fetch goods. The line at the exit runs along its forward axis.</summary>
    [Authored] public Transform m_TrsPointIn = null!, m_TrsPointOut = null!;
    /// <summary>Shows what is in store; takes from the player; gives to the player.</summary>
    [Authored] public BuildingTrigger m_TriggerShow = null!, m_TriggerEnter = null!, m_TriggerExit = null!;
    /// <summary>Where its lumberjacks go.</summary>
    [Authored] public List<int> m_FocusForestIds = [];

    BuildingWarehouseComponent m_WarehouseCompo = null!;
    WarehouseRenderComponent m_RenderCompo = null!;
    BuildingStaffComponent staff = null!;
    TDSoilConf? m_Conf;
    bool m_RoleIn;
    /// <summary>Coins that were paid and are in no tip yet.</summary>
    long? untold;

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        m_Conf = TDSoilConfTable.GetData(m_BuildingId);
        if (m_Conf == null)
            return;
        AddUpgrades(m_Conf.workerPackUpId, m_Conf.workerCountUpId, m_Conf.toolUpId, m_Conf.incomeUpId);
        m_WarehouseCompo = AddComponent(new BuildingWarehouseComponent(m_BuildingId, Define.WAREHOUSE_DEFAULT_INIT_CAPACITY, m_PropType));
        m_RenderCompo =
            AddComponent(new WarehouseRenderComponent(m_BuildingId, m_WarehouseCompo.GetItemData(m_PropType),
                m_Conf.toolUpId, m_Conf.workerCountUpId, m_Conf.workerPackUpId));
        AddComponent(new BuildingItemExitComponent(m_BuildingId, m_PropType, m_TrsPointOut, default, m_TrsPointOut.Forward));
        AddComponent(new BuildingItemEntranceComponent(m_BuildingId, m_PropType, m_TrsPointIn, default, -Vector3.UnitZ));
        staff = AddComponent(new BuildingStaffComponent(m_BuildingId, m_Conf.workerType, m_Conf.workerCountUpId, m_PropType, m_TrsPointIn));
        if (m_BuildingId == NamedBuildings.FirstLogYard)
            AddComponent(new BuildingGuideComponent(m_BuildingId)).AddUnlock(10002, () => PayPlace)
                .AddStoring(30001, () => m_TriggerEnter.middle).AddTaking(60001, () => m_TriggerExit.middle);
    }

    public override void DoOnActivate(bool preload)
    {
        base.DoOnActivate(preload);
        if (m_Conf == null)
            return;
        FarmMgr.S.RegisterWoodStore(m_BuildingId, m_FocusForestIds);
        Listen(EventID.OnUpgradeInfo, OnUpgradeInfo);
        Listen(EngineEventID.OnGuideIdChange, OnGuideIdChange);
        Listen(EventID.OnItemToWarehouse, OnItemToWarehouse);
        staff.Load();
        Watch(m_TriggerShow, EnterTriggerShow, onExit: ExitTriggerShow);
        Serve(m_TriggerEnter, () => ServeAt(m_TriggerEnter, m_TriggerExit, StayTriggerIn));
        Serve(m_TriggerExit, () => ServeAt(m_TriggerExit, m_TriggerEnter, StayTriggerOut));
        m_RenderCompo.LoadModel();
    }

    public override void DoOnUnlock()
    {
        base.DoOnUnlock();
        if (m_BuildingId == NamedBuildings.SecondLogYard && RateMgr.hasShop)
            PromotionMgr.S.AskLater(static () => RateMgr.OpenRatePanel("unlock"));
    }

    public override void OnDesotrySelf()
    {
        base.OnDesotrySelf();
        WorldNormalUIPanel.S.HideUpgradeEntry(m_BuildingId);
        Tweens.Kill(this);
        m_RoleIn = false;
    }

    void EnterTriggerShow()
    {
        m_RoleIn = true;
        m_WarehouseCompo.ShowCapacity(m_PropType, Transform.Position);
        if (GuideMgr.S.IsGuideFinish(GuideBeforeUpgrades))
            ShowUpgrades();
    }

    void ShowUpgrades() =>
        WorldNormalUIPanel.S.ShowUpgradeEntry(m_BuildingId, m_Conf!.enterIcon,
            Transform.Position, [m_Conf.workerCountUpId, m_Conf.toolUpId]);

    void ExitTriggerShow()
    {
        m_RoleIn = false;
        m_WarehouseCompo.HideCapacity();
        WorldNormalUIPanel.S.HideUpgradeEntry(m_BuildingId);
    }

    void OnGuideIdChange(int key, params object[] args)
    {
        if (m_RoleIn && args.Length > 0 && args.Int(0) == UpgradeGuide)
            ShowUpgrades();
    }

    /// <summary>Who stands between the two areas touches both. Only the nearer one serves him, or the wood would go to and fro.</summary>
    static void ServeAt(BuildingTrigger area, BuildingTrigger other, Action serve)
    {
        if (FarmMgr.S.TrsPlayer is { Position: var place }
            && Vector3.DistanceSquared(place, area.middle) <= Vector3.DistanceSquared(place, other.middle))
            serve();
    }

    void StayTriggerIn() => m_WarehouseCompo.TakeFromPlayer(m_PropType, item =>
    {
        // Wood that was fetched from a yard has been paid for.
        if (!item.hasStoreIn)
            CheckWarehouseProfit(item);
    });

    void StayTriggerOut() => m_WarehouseCompo.GiveToPlayer(m_PropType);

    /// <summary>What workers bring is always paid for.</summary>
    void OnItemToWarehouse(int key, params object[] args)
    {
        if (IsMine(args, 2) && args[1] is UnstackableItemData item)
            CheckWarehouseProfit(item);
    }

    void CheckWarehouseProfit(UnstackableItemData item)
    {
        if (Maps.GetCurMapUpgradeData().GetUpgradeItem(m_Conf!.incomeUpId) is not { } income)
            return;
        var coins = FarmMgr.GetLogPrice(m_BuildingId, item.extraIndex, income.GetCurrentLevel());
        PackMgr.S.AddPlayerItem(coins, ItemTypeEnum.Coin, "chop");
        if (untold == null)
            Tweens.Call(TipTime, TellProfit).For(this);
        untold = (untold ?? 0) + coins;
    }

    void TellProfit()
    {
        WorldNormalUIPanel.S.ShowPropReward(m_TrsPointIn.Position, ItemTypeEnum.Coin, untold ?? 0, isMiddle: false);
        AudioMgr.S.PlaySound3D(AudioID.AUDIO_COIN, Object, 5, 12);
        untold = null;
    }

    void OnUpgradeInfo(int key, params object[] args) =>
        BuildingReports.SendUpgrade(m_BuildingId, args, m_Conf!.toolUpId, m_Conf.workerCountUpId, m_Conf.workerPackUpId);
}
