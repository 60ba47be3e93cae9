/*
 * Offers the pass and shows how many gems its golden track holds. The sum is made once, in
 * OnUIInit: CountGems leaves out level 1 and looks only at the first reward of each further level.
 * The panel hides when OnMapStarPassportBuy arrives, not on the tap itself.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Offers the star pass, which opens its golden track on all maps for good.</summary>
[CoversWorld]
public class BuyPassportPanel : FeaturePanel
{
    [Authored] public Button m_BtnBuy = null!;
    [Authored] public Label m_TxtGem = null!, m_TxtPrice = null!;
    [Authored] public string m_ProductId = "passport";

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnBuy.Clicked.Add(OnClickPurchase);
        m_TxtGem.Text = LongToShortHelper.Long2ShortStr(CountGems());
    }

    /// <summary>All that lie on the golden track.</summary>
    static long CountGems() => TDMapStarLevelTable.dataList.Where(level => level.id > 1)
        .Select(level => TDMapStarLevelRewardTable.GetData(level.passRewardIap)!.rewardInfos[0])
        .Where(gift => gift.rewardType == SignRewardType.Gem).Sum(gift => gift.rewardCount);

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnMapStarPassportBuy, (_, _) => HideSelfWithAnim());
    }

    /// <summary>
    /// Empty without a call to the base, so the base's report is left out for this panel.
    /// </summary>
    protected override void ReportOpening() { }

    void OnClickPurchase() => IapRewardMgr.S.OnPurchaseSuccess(m_ProductId);
}
