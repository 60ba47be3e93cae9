/*
 * Sells coins for a price or gives them free after a wait, and shows how many through
 * IapRewardMgr.CoinsFor. The amount is worked out in OnInit and again whenever a manager is hired
 * or upgraded.
 */
using Tolvane;

namespace Quillmar.Game;

/// <summary>Coins; the more the player's goods are worth, the more he gets.</summary>
public class ShopItem_ExchangeCoin : ShopItem_Exchange
{
    static BonusData Bonus => PlayerInfoMgr.data.bonusData;

    protected override int GetFreeLeftTime() => Bonus.GetShopFreeBonusLeftTime();
    protected override bool isWorthIt => FarmMgr.S.GetMostValuableItemPrice() > 0;

    public override void OnInit()
    {
        base.OnInit();
        m_Events.Register(EventID.OnMgrHire, ShowReward);
        m_Events.Register(EventID.OnMgrUpgrade, ShowReward);
        ShowReward(0);
    }

    void ShowReward(int key, params object[] args)
    {
        if (m_Conf != null)
            m_TxtReward?.Text = "x" + LongToShortHelper.Long2ShortStr(IapRewardMgr.CoinsFor(m_Conf.rewardAmount));
    }

    protected override void OnClickFree()
    {
        if (!IapRewardMgr.S.GetReward(m_ProductId, free: true))
            return;
        // The wait must start before the next two calls, as both lead to code that reads it.
        Bonus.SetFreeBonusTime();
        CheckFreeState();
        EventSystem.S.Send(EventID.OnUpdateShopFree);
    }
}
