/*
 * Fills a shop card from its configuration row once, then lets CheckState set the button and the
 * price, right away and again on each OnUpdateSubscribe event.
 */
using Tolvane;

namespace Quillmar.Game;

/// <summary>Something that is bought, not exchanged.</summary>
public class ShopItem_Purchase : ShopItem
{
    /// <summary>The player has it for good.</summary>
    protected virtual bool isOwned => m_Conf?.type == IapItemTypeEnum.RemoveAd && AdsPlayMgr.S.isNoAdsInterMode;

    public override void OnInit()
    {
        base.OnInit();
        if (m_Conf == null)
            return;
        m_TxtDesc?.Text = TDLanguageTable.Get(m_Conf.desc);
        m_TxtHint?.Text = m_Conf.hint;
        m_TxtReward?.Text = $"x{m_Conf.rewardAmount}";
        m_Events.Register(EventID.OnUpdateSubscribe, (_, _) => CheckState());
        CheckState();
    }

    protected virtual void CheckState()
    {
        m_BtnPurchase.IsInteractable = !isOwned;
        // The price goes first and the owned text after it: in the other order ShowPrice could
        // write over that text.
        ShowPrice();
        if (isOwned)
            m_TxtPrice?.Text = TDLanguageTable.Get("Text_ShopYours");
    }

    protected override void OnClickPurchase() => IapRewardMgr.S.OnPurchaseSuccess(m_ProductId);
}
