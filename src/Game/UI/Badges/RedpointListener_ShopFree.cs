/*
 * Tells whether a free offer waits in the shop, by putting both kinds through one static check.
 */
using Tolvane;

namespace Quillmar.Game;

/// <summary>The shop has coins or a manager for nothing.</summary>
public class RedpointListener_ShopFree() : RedpointListener(EventID.OnUpdateShopFree, EventID.OnDailyBonusUpdate, EventID.OnMapStarLevelUp, EngineEventID.OnGuideFinish)
{
    /// <summary>
    /// Both kinds need the finished guide and the unlocked shop; the manager also needs a daily
    /// count below the cap, even when no wait is left.
    /// </summary>
    internal static bool IsFree(ShopFreeItemType type) => GuideMgr.S.IsGuideFinish(Define.KEY_GUIDE_INDEX) && BotToggleHelper.GetFunctionUnlock(FunctionType.Shop)
        && (type == ShopFreeItemType.Money ? Bonus.GetShopFreeBonusLeftTime() <= 0 : Bonus.dailyMgrCount < Define.MAX_FREE_MGR_DAILY && Bonus.GetMgrFreeBonusLeftTime() <= 0);

    public override bool IsReady() => IsFree(ShopFreeItemType.Money) || IsFree(ShopFreeItemType.Mgr);
}
