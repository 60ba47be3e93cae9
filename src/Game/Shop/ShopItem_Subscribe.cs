/*
 * Shows a membership card in one of two states, chosen by IsSubscribed: the purchase button with
 * its description, or the label for those who are members already.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The membership.</summary>
public class ShopItem_Subscribe : ShopItem
{
    [Authored] public Label m_TxtSubsDesc = null!, m_TxtAlready = null!;

    public override void OnInit()
    {
        base.OnInit();
        m_TxtSubsDesc.Text = "...";
        m_TxtAlready.Text = TDLanguageTable.GetFormat("Shop_vip_activited", "  (vip) ");
        m_Events.Register(EventID.OnUpdateSubscribe, OnUpdateSubscribe);
        // The handler reads neither key nor arguments, so a plain call sets the first state
        // without waiting for an event.
        OnUpdateSubscribe(0);
    }

    void OnUpdateSubscribe(int key, params object[] args)
    {
        var isMember = IapRewardMgr.S.IsSubscribed;
        m_BtnPurchase.Object.SetActive(!isMember);
        m_TxtSubsDesc.Object.SetActive(!isMember);
        m_TxtAlready.Object.SetActive(isMember);
        ShowPrice();
    }

    protected override void OnClickPurchase() => IapRewardMgr.S.OnPurchaseSuccess(m_ProductId);
}
