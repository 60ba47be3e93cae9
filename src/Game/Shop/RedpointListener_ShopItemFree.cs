using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>One of the two things that the shop gives away from time to time can be taken.</summary>
public class RedpointListener_ShopItemFree() : RedpointListener(EventID.OnUpdateShopFree,
    EventID.OnDailyBonusUpdate, EngineEventID.OnGuideFinish)
{
    [Authored] public ShopFreeItemType type;

    public override bool IsReady() => RedpointListener_ShopFree.IsFree(type);
}
