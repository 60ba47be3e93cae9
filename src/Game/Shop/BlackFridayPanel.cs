/*
 * Sells one of three products, chosen on opening by what the player still lacks: both lasting
 * things, only the peace from ads, or only the bike. The chosen id then decides which icons and
 * items are visible, which amounts are read from the product, and what is bought and reported. The
 * panel closes as soon as the player has both lasting things, whether through a purchase or a
 * subscription.
 */
using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A scooter, peace from ads, gems and tickets in one heap, without what the player has already.</summary>
public class BlackFridayPanel : SalePanel
{
    [Authored] public SceneObject m_GoIconAll = null!, m_GoIconAds = null!, m_GoIconBike = null!;
    [Authored] public BFRewardItem m_ItemBike = null!, m_ItemAds = null!, m_ItemGem = null!, m_ItemAdticket = null!;
    [Authored] public Label m_TxtPrice = null!, m_TxtHint = null!;
    [Authored] public string m_ProductIdAll = "blackfriday_1", m_ProductIdAds = "blackfriday_2", m_ProductIdBike = "blackfriday_3";

    string m_ProductId = "";

    static bool hasBike => PlayerInfoMgr.data.bonusData.hasBoughtBike == 1;
    static bool hasPeace => AdsPlayMgr.S.isNoAdsInterMode;

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnUpdateSubscribe, (_, _) => CheckSubState());
    }

    /// <summary>
    /// Stays empty because the product is not chosen yet at this point; OnPanelOpen reports the
    /// offer by its id instead.
    /// </summary>
    protected override void ReportOpening() { }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        // Without this return, a player who has both would be offered the bike again, since the
        // choice below asks for the peace first.
        if (hasBike && hasPeace)
        {
            UIMgr.S.ClosePanel(this);
            return;
        }
        m_ProductId = hasPeace ? m_ProductIdBike : hasBike ? m_ProductIdAds : m_ProductIdAll;
        InitUI();
        ReportOffer(m_ProductId);
    }

    void InitUI()
    {
        m_GoIconAll.SetActive(m_ProductId == m_ProductIdAll);
        m_GoIconAds.SetActive(m_ProductId == m_ProductIdAds);
        m_GoIconBike.SetActive(m_ProductId == m_ProductIdBike);
        // Each single offer hides only the item that the player has already; the full one shows
        // both.
        m_ItemBike.Object.SetActive(m_ProductId != m_ProductIdAds);
        m_ItemAds.Object.SetActive(m_ProductId != m_ProductIdBike);
        if (IapRewardMgr.S.itemConf?.GetProdConfById(m_ProductId) is not { } product)
            return;
        m_TxtHint.Text = $"<color=white><size=55>{product.hint}</size></color>\nOFF";
        m_ItemGem.SetValue(Sum(product, IapItemTypeEnum.BuyGem));
        m_ItemAdticket.SetValue(Sum(product, IapItemTypeEnum.AdTicket));
    }

    /// <summary>Of all that the heap holds of a kind: "BuyGem,200;AdTicket,10;RemoveAd".</summary>
    static long Sum(IapItemConf product, IapItemTypeEnum type)
    {
        var sum = 0L;
        // An entry without an amount, such as "RemoveAd", doesn't fit the pattern and is passed
        // over. Entries of the same kind add up: "BuyGem,200;BuyGem,50" gives 250.
        foreach (var entry in product.rewardAmount.Split(';'))
            if (entry.Split(',') is [var name, var amount, ..] && name == type.ToString())
                sum += Helper.String2Int64(amount);
        return sum;
    }

    protected override void OnClickPurchase()
    {
        IapRewardMgr.S.OnPurchaseSuccess(m_ProductId);
        ReportTap(m_ProductId);
        CheckSubState();
    }

    void CheckSubState()
    {
        // A subscription counts as peace from ads, so its event leads here as well. With only one
        // of the two, the panel stays open.
        if (hasBike && hasPeace)
            HideSelfWithAnim();
    }
}
