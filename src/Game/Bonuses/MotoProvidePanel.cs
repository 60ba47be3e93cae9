/*
 * Offers the bike for a ride or for good, and hides once either is obtained. A ride goes through
 * BonusMgr.RentBike, directly while firstBike is 0 and otherwise from the ad's callback. Ownership
 * is read from hasBoughtBike, after a click on the purchase button and at each OnUpdateSubscribe.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A scooter for a ride, or for good. The first ride is free, the next ones take an ad.</summary>
[CoversWorld]
public class MotoProvidePanel : AdOfferPanel
{
    [Authored] public Button m_BtnPurchase = null!, m_BtnAd = null!;
    [Authored] public Label m_TxtDesc = null!, m_TxtPrice = null!, m_TxtHint = null!;
    [Authored] public SceneObject m_ObjFree = null!, m_ObjAd = null!;
    [Authored] public string m_ProdId = "1002";

    static BonusData Bonus => PlayerInfoMgr.data.bonusData;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnPurchase.Clicked.Add(OnClickPurchase);
        m_BtnAd.Clicked.Add(OnClickAd);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnUpdateSubscribe, (_, _) => CheckBikeState());
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        m_ObjFree.SetActive(Bonus.firstBike == 0);
        m_ObjAd.SetActive(Bonus.firstBike != 0);
    }

    void OnClickAd()
    {
        DataAnalysisMgr.S.CustomEvent(Define.EVENT_TRY_AD_BIKE, ZOVA.ThinkingData);
        // The same test as in OnPanelOpen, so the click does what the visible caption (m_ObjFree
        // or m_ObjAd) announces.
        if (Bonus.firstBike != 0)
            PlayAd("RentBike", Ride);
        else
            Ride();
    }

    void Ride()
    {
        BonusMgr.S.RentBike();
        HideSelfWithAnim();
    }

    void OnClickPurchase()
    {
        IapRewardMgr.S.OnPurchaseSuccess(m_ProdId);
        CheckBikeState();
    }

    void CheckBikeState()
    {
        // While hasBoughtBike is 0 the panel stays open, and the ride can still be chosen.
        if (Bonus.hasBoughtBike > 0)
            HideSelfWithAnim();
    }
}
