/*
 * Shows the star pass as a list with one row for each rewarded level, under the level, progress
 * and purse. Opening fills the list and then jumps to the player's level; a level-up or a bought
 * pass fills it again through ShowLevels. Each row hands its level on to its cell, whose gifts
 * come back here only to play an ad.
 */
using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The star pass: gifts for every star level of the map, on a free track, one for ads and a golden one.</summary>
[CoversWorld]
public class PassportPanel : AdOfferPanel
{
    /// <summary>The room that the offer below the list takes.</summary>
    const float OfferHeight = 190;

    [Authored] public GamingPropertyItem m_ItemCoins = null!, m_ItemGems = null!, m_ItemTickets = null!;
    [Authored] public USimpleListView m_View = null!;
    [Authored] public Button m_BtnBuy = null!, m_BtnTips = null!;
    [Authored] public Label m_TxtLevel = null!, m_TxtPrice = null!, m_TxtProgress = null!;
    [Authored] public Slider m_SldProgress = null!;

    static MapStarData StarData => WorldInfoMgr.data.mapData.mapStarData;

    protected override void OnUIInit()
    {
        base.OnUIInit();
        m_BtnBuy.Clicked.Add(static () => UIMgr.S.OpenPanel(UIID.BuyPassportPanel));
        m_BtnTips.Clicked.Add(static () => FloatMessage.S.ShowMsg(TDLanguageTable.Get("Text_PassTips")));
        m_View.SetCellRenderer(OnCellRenderer);
    }

    protected override void OnOpen()
    {
        base.OnOpen();
        RegisterEvent(EventID.OnMapStarLevelUp, (_, _) => ShowLevels());
        RegisterEvent(EventID.OnMapStarPassportBuy, (_, _) => ShowLevels());
        GamingPropertyItem.ShowPurse(this, m_ItemCoins, m_ItemGems, m_ItemTickets);
    }

    protected override void OnPanelOpen(params object[] args)
    {
        base.OnPanelOpen(args);
        // Sets the number of rows before the jump. With 30 levels and star level 5 the jump goes
        // to 30 - 5 = 25, which from the lower end is row 3, that of level 5.
        ShowLevels();
        // The list counts from its lower end.
        m_View.Jump2Index(TDMapStarLevelTable.count - StarData.GetCurMapStarData().starLevel);
    }

    protected override void ReportOpening() => DataAnalysisMgr.S.PushOpenPanel("StarPassportPanel", ZOVA.ThinkingData);

    void ShowLevels()
    {
        var stars = StarData.GetCurMapStarData();
        // It is -1 at the last level, which gives the full bar and the closing text; asking for
        // more than 0 also keeps the division from a zero.
        var need = stars.GetStarLevelUpNeedExp();
        m_TxtLevel.Text = $"{stars.starLevel}";
        m_TxtProgress.Text = need > 0 ? $"{stars.starExp}/{need}" : TDLanguageTable.Get("Tips_max").ToUpperInvariant();
        m_SldProgress.Value = need > 0 ? stars.starExp / (float)need : 1;
        m_BtnBuy.Object.SetActive(!StarData.isBuyPassport);
        // Once the pass is bought, the list reaches down over the room of the offer.
        m_View.RectTransform.OffsetMin = new(m_View.RectTransform.OffsetMin.X, StarData.isBuyPassport ? 0 : OfferHeight);
        m_View.SetDataCount(TDMapStarLevelTable.count - 1);
    }

    /// <summary>
    /// Row 0 shows level 2, so there is one row fewer than levels.
    /// </summary>
    void OnCellRenderer(Transform cell, int index) =>
        cell.Object.Get<PassportPanel_ViewItem>()!.SetInfo(this, index + MapStarItemData.FirstRewardedLevel);

    /// <summary>For a gift of the second track.</summary>
    public void WatchAd(Action reward) => PlayAd("playerLvRewrad", reward);
}
