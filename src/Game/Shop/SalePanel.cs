/*
 * Wires the purchase button to OnClickPurchase, which subclasses fill in, and lends them the way
 * to the shop and two reports. A subclass that overrides OnUIInit must call the base, or the
 * purchase button does nothing.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>An offer of something that can be bought.</summary>
public abstract class SalePanel : FeaturePanel
{
    [Authored] public Button m_BtnPurchase = null!;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnPurchase.Clicked.Add(OnClickPurchase);
    }

    protected abstract void OnClickPurchase();

    protected void GoToShop()
    {
        SendEvent(EventID.OnOpenShopPage, ItemTypeEnum.None);
        HideSelfWithAnim();
    }

    protected static void ReportOffer(string product) => GameReports.Send(Define.EVENT_PROMOTION_OPEN, ("p_product", product));
    protected static void ReportTap(string product) => GameReports.Send(Define.EVENT_PROMOTION_CLICK, ("p_product", product));
}
