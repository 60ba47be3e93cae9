using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The shop has coins or a manager for nothing.</summary>
public class RedpointListener_ShopFree() : RedpointListener(EventID.OnUpdateShopFree,
    EventID.OnDailyBonusUpdate, EventID.OnMapStarLevelUp, EngineEventID.OnGuideFinish, EngineEventID.OnPanelUpdate)
{
    internal static bool IsFree(ShopFreeItemType type) => ShopPanel.hasExchange && BotToggleHelper.GetFunctionUnlock(FunctionType.Shop)
        && (type == ShopFreeItemType.Money ? HasCoins : HasManager);

    // A new world has no goods yet by which coins could be counted, and one day every manager has learned all.
    static bool HasCoins => Bonus.GetShopFreeBonusLeftTime() <= 0 && FarmMgr.S.GetMostValuableItemPrice() > 0;
    static bool HasManager =>
        Bonus.dailyMgrCount < Define.MAX_FREE_MGR_DAILY && Bonus.GetMgrFreeBonusLeftTime() <= 0 && EmployeeMgr.S.IsAnyMgrHirable();

    public override bool IsReady() => IsFree(ShopFreeItemType.Money) || IsFree(ShopFreeItemType.Mgr);
}

/// <summary>One of the two things that the shop gives away from time to time can be taken.</summary>
public class RedpointListener_ShopItemFree() : RedpointListener(EventID.OnUpdateShopFree,
    EventID.OnDailyBonusUpdate, EngineEventID.OnGuideFinish)
{
    [Authored] public ShopFreeItemType type;

    public override bool IsReady() => RedpointListener_ShopFree.IsFree(type);
}

/// <summary>What the shop gives away from time to time.</summary>
public enum ShopFreeItemType { Mgr, Money }
