/*
 * Sells the bag named in m_ProductId, so one class can serve both sizes. Opening reports the
 * offer; a tap buys, reports and closes.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A bag of treats. There is a small one and a big one.</summary>
[CoversWorld(UIID.PromotionBagSmallPanel, UIID.PromotionBagBigPanel)]
public class PromotionBagPanel : SalePanel
{
    [Authored] public Button m_BtnGo = null!;
    [Authored] public Label m_TxtPrice = null!;
    [Authored] public string m_ProductId = "";

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnGo.Clicked.Add(GoToShop);
    }

    protected override void ReportOpening() => ReportOffer(m_ProductId);

    protected override void OnClickPurchase()
    {
        // Without a product there is nothing to buy or report, and the panel stays open.
        if (m_ProductId == "")
            return;
        IapRewardMgr.S.OnPurchaseSuccess(m_ProductId);
        ReportTap(m_ProductId);
        HideSelfWithAnim();
    }
}
