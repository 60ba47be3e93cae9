/*
 * Sells a chest for a price or gives it free, up to MAX_FREE_MGR_DAILY a day. While hasFreeMgr is
 * 0 a free tap gives the chest at once; otherwise it plays an ad first and gives the chest in the
 * callback. Both ways end in GetFreeReward, which restarts the wait.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A chest with tickets for managers. The very first free one takes no ad.</summary>
public class ShopItem_ExchangeMgr : ShopItem_Exchange
{
    static BonusData Bonus => PlayerInfoMgr.data.bonusData;

    protected override int GetFreeLeftTime() => Bonus.GetMgrFreeBonusLeftTime();
    protected override bool isWorthIt => EmployeeMgr.S.IsAnyMgrHirable();
    protected override bool isFreeOver => Bonus.dailyMgrCount >= Define.MAX_FREE_MGR_DAILY;
    protected override bool waitsForFree => true;
    protected override string freeText => (Bonus.hasFreeMgr != 0 ? "(ad) " : "") + base.freeText;

    public override void OnInit()
    {
        base.OnInit();
        if (m_Conf != null)
            m_TxtReward?.Text = TDLanguageTable.Get(m_Conf.hint);
    }

    protected override void OnClickFree()
    {
        if (Bonus.hasFreeMgr == 0)
            GetFreeReward();
        else if (m_Offer.IsMeant)
            AdsPlayMgr.S.PlayRewardAd("FreeMgr", _ => GetFreeReward());
    }

    void GetFreeReward()
    {
        if (!IapRewardMgr.S.GetReward(m_ProductId, free: true))
            return;
        Bonus.SetMgrFreeBonusTime();
        // The ad's callback may come after the item is gone; the event is sent regardless.
        if (this.Exists())
            CheckFreeState();
        EventSystem.S.Send(EventID.OnUpdateShopFree);
    }
}
