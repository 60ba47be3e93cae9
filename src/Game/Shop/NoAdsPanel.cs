/*
 * Sells the product in m_ProdId and closes once AdsPlayMgr reports isNoAdsInterMode. That check
 * runs after a tap on the purchase button and again on OnUpdateSubscribe, so a sale made elsewhere
 * can close the panel too. Leaving by GoBack reports false, a purchase tap true.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>No more ads that the player did not ask for.</summary>
[CoversWorld]
public class NoAdsPanel : SalePanel
{
    [Authored] public Button m_BtnShop = null!;
    [Authored] public Label m_TxtPrice = null!;
    [Authored] public string m_ProdId = "1001";

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnShop.Clicked.Add(OnClickShop);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnUpdateSubscribe, (_, _) => CheckNoAdsState());
    }

    protected override void GoBack()
    {
        base.GoBack();
        SendEvt(false);
    }

    protected override void OnClickPurchase()
    {
        IapRewardMgr.S.OnPurchaseSuccess(m_ProdId);
        SendEvt(true);
        CheckNoAdsState();
    }

    /// <summary>
    /// A purchase tap does not close the panel by itself: while the mode is off it stays open.
    /// </summary>
    void CheckNoAdsState()
    {
        if (AdsPlayMgr.S.isNoAdsInterMode)
            HideSelfWithAnim();
    }

    void OnClickShop()
    {
        SendEvent(EventID.OnJump2Menu, BottomMenuType.Shop);
        HideSelfWithAnim();
        DataAnalysisMgr.S.CustomEvent(Define.EVENT_NOADS_TOSHOP, ZOVA.ThinkingData);
    }

    static void SendEvt(bool state) => GameReports.Send(Define.EVENT_NOADS_PANEL, "noadspanel evt error:", ("p_state", state));
}
