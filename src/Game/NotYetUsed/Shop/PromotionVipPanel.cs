/*
 * Advertises the membership and sends the player to the shop to get it. Nothing is bought here:
 * the panel listens for subscription updates and hides itself once one finds the player
 * subscribed.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>What members enjoy. One joins in the shop.</summary>
[CoversWorld]
public class PromotionVipPanel : SalePanel
{
    const string Membership = "2001";

    [Authored] public Button m_BtnGo = null!;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnGo.Clicked.Add(OnClickPurchase);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnUpdateSubscribe, OnUpdateSubscribe);
    }

    protected override void ReportOpening() => ReportOffer(Membership);

    void OnUpdateSubscribe(int key, params object[] args)
    {
        // An update alone is not enough: while IsSubscribed is false the offer stays open.
        if (IapRewardMgr.S.IsSubscribed)
            HideSelfWithAnim();
    }

    protected override void OnClickPurchase()
    {
        GoToShop();
        ReportTap(Membership);
    }
}
