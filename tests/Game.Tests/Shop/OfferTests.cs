/*
 * Opens the offer panels one by one, presses their buttons and checks both what the player
 * receives and whether the panel closes. The helpers of OfferTest open a panel, wait for its
 * buttons and watch an ad to its end. Grants arrive only after the ad or purchase has run its
 * course, so time is played before the results are read.
 */
using System;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class OfferTests : OfferTest
{
    static TDRoleConf PlayerConf => TDRoleConfTable.GetData(Define.PLAYER_ROLE_ID)!;

    [Fact]
    public void An_ad_raises_what_the_player_uses_by_two_levels_as_far_as_there_are_any()
    {
        var upgrades = Maps.GetCurMapUpgradeData();
        Tap(Open<PromotionAdSpdPanel>(UIID.PromotionAdSpdPanel).m_BtnAds);
        WatchAd();
        Assert.Equal((3, false), (upgrades.GetUpgradeItem(PlayerConf.spdUpId)!.GetCurrentLevel(), IsOpen(UIID.PromotionAdSpdPanel)));

        var axe = upgrades.AddUpgradeItem(PlayerConf.toolUpId)!;
        // Stops one level below the top, so that an ad worth two levels can give only one. The
        // upgrades are free and need no coins.
        while (axe.GetCurrentLevel() < axe.levelMax - 1)
            axe.Upgrade(isFree: true, isCombine: false);
        Tap(Open<PromotionAdChopPanel>(UIID.PromotionAdChopPanel).m_BtnAds);
        WatchAd();
        Assert.Equal(axe.levelMax, axe.GetCurrentLevel());
    }

    [Fact]
    public void A_bag_of_treats_is_granted_once()
    {
        foreach (var bag in (UIID[])[UIID.PromotionBagSmallPanel, UIID.PromotionBagBigPanel])
        {
            Tap(Open<PromotionBagPanel>(bag).m_BtnPurchase, 3);
            Play(1);
            Assert.Equal((false, true), (IsOpen(bag), IsOpen(UIID.ShopRewardPanel)));
            UIMgr.S.ClosePanelAsUIID(UIID.ShopRewardPanel);
            // The next bag is taken on another day, as the store gives away one such thing a day.
            Clock.ShiftCalendar(TimeSpan.FromDays(1));
        }
        // One grant of each bag: 60 + 120 gems and 3 + 5 tickets.
        Assert.Equal((180, 8), (Gems, Has(ItemTypeEnum.AdTicket)));
    }

    [Fact]
    public void A_sale_leaves_out_what_the_player_has()
    {
        // Set before the panel opens, so that the part of the sale that removes ads is already
        // owned and left out.
        AdsPlayMgr.S.isNoAdsInterMode = true;
        var panel = Open<BlackFridayPanel>(UIID.BlackFridayPanel);
        Assert.Equal((true, false), (panel.m_GoIconBike.IsActive, panel.m_ItemAds.Object.IsActive));
        Assert.Equal(("100", "5"), (panel.m_ItemGem.m_TxtReward.Text, panel.m_ItemAdticket.m_TxtReward.Text));
        BFRewardItem[] items = [panel.m_ItemBike, panel.m_ItemGem, panel.m_ItemAdticket];
        foreach (var item in items)
        {
            Tap(item.m_BtnClick);
            // A tap shows the tip of its own item and hides the one shown before.
            Assert.Equal([item], items.Where(one => one.m_GoTips.IsActive));
        }
        Tap(panel.m_BtnPurchase, 2);
        Play(1);
        Assert.Equal((100, 1, false), (Gems, Bonus.hasBoughtBike, IsOpen(UIID.BlackFridayPanel)));
        Assert.True(IsOpen(UIID.ShopRewardPanel));
        // Opened directly through UIMgr, since the panel is not expected to stay: with the bike
        // bought, it is gone a second later.
        UIMgr.S.OpenPanel(UIID.BlackFridayPanel);
        Play(1);
        Assert.False(IsOpen(UIID.BlackFridayPanel));
    }

    [Fact]
    public void Peace_from_ads_can_be_bought()
    {
        Tap(Open<NoAdsPanel>(UIID.NoAdsPanel).m_BtnPurchase);
        Play(1);
        Assert.Equal((true, false), (AdsPlayMgr.S.isNoAdsInterMode, IsOpen(UIID.NoAdsPanel)));
    }

    [Fact]
    public void An_ad_that_comes_by_itself_is_announced_until_the_player_agrees_to_more()
    {
        foreach (var guide in (int[])[Define.KEY_FINISH_GUIDE_INDEX, 21])
            DataRecord.S.SetBool(GuideMgr.GetGuideKey(guide), true);
        // None comes in the first five minutes.
        Frames(3100, 0.1);
        // 3100 frames of 0.1 s make 310 s, just past the 300 in which none comes.
        AdsPlayMgr.S.PlayInterOrAsk("TaskRewardInter");
        Play(1);
        var panel = (InterAdPanel)UIMgr.S.FindPanel(UIID.InterAdPanel)!;
        Assert.Equal(TDLanguageTable.Get("Inter_des3"), panel.m_TxtDesc.Text);
        Tap(panel.m_BtnAgree);
        // Agreeing alone is not remembered; the toggle must be set first.
        Assert.Equal(0, PlayerInfoMgr.data.agreeInstantInter);
        Tap(panel.m_TogAgree);
        Tap(panel.m_BtnAgree, 2);
        Assert.Equal(1, PlayerInfoMgr.data.agreeInstantInter);
        Play(0.5);
        // Half a second on, the countdown shows its second mark alone. After 2 s more the panel
        // has made way for the ad.
        Assert.Equal([false, true, false], panel.m_ObjSecs.Select(second => second.IsActive));
        Play(2);
        Assert.Equal((false, true), (IsOpen(UIID.InterAdPanel), Ad != null));
    }
}
