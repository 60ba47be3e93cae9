/*
 * Drives the shop panel as a player would: it is opened by an event, its items are tapped, the
 * gifts are taken and the shop is closed with the back button. Purchases go through a reward panel
 * that lies over the shop, so TakeGifts must close it before the next tap. Calendar shifts stand
 * for the waiting times and days between free goods.
 */
using System;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class ShopPanelTests : OfferTest
{
    /// <summary>
    /// Looked up on each use, because the tests close the shop and open it again.
    /// </summary>
    static ShopPanel Shop => (ShopPanel)UIMgr.S.FindPanel(UIID.ShopPanel)!;

    /// <summary>
    /// Fails when the product is missing or listed twice, or when its item is of another type.
    /// </summary>
    static T Item<T>(string product) where T : ShopItem => (T)Shop.m_Items.Single(item => item.m_ProductId == product);

    /// <param name="item">That the player is short of.</param>
    static void OpenShop(ItemTypeEnum item = ItemTypeEnum.None)
    {
        // The item sent along decides the page: coins lead to the exchange, none to the purchases.
        EventSystem.S.Send(EventID.OnOpenShopPage, item);
        Play(1);
    }

    static void CloseShop()
    {
        PressBack();
        Assert.False(IsOpen(UIID.ShopPanel));
    }

    /// <summary>What was just got is shown, and the player goes on.</summary>
    static void TakeGifts(UIID panel)
    {
        Play(0.5);
        Assert.True(IsOpen(panel));
        UIMgr.S.ClosePanelAsUIID(panel);
        Play(0.5);
    }

    [Fact]
    public void Whoever_needs_coins_sees_at_once_what_gems_bring()
    {
        OpenShop();
        // The button to the exchange stays hidden until the guide step set below is done. It is
        // read when the shop opens, hence the closing and reopening.
        Assert.Equal((true, false), (Shop.m_ObjRootPurchase.IsActive, Shop.m_BtnExchange.Object.IsActive));
        CloseShop();
        OpenShop(ItemTypeEnum.Coin);
        Assert.Equal((false, true), (Shop.m_ObjRootPurchase.IsActive, Shop.m_ObjRootExchange.IsActive));
        CloseShop();
        DataRecord.S.SetBool(GuideMgr.GetGuideKey(Define.KEY_GUIDE_INDEX), true);
        OpenShop();
        Tap(Shop.m_BtnExchange);
        Assert.True(Shop.m_ObjRootExchange.IsActive);
        Tap(Shop.m_BtnPurchase);
        Assert.True(Shop.m_ObjRootPurchase.IsActive);
    }

    [Fact]
    public void Coins_are_free_now_and_then_and_cost_gems_between()
    {
        // Without something to sell the price is zero, and a purse of coins, ten times that price,
        // would be worth nothing.
        SellLogs();
        PackMgr.S.AddPlayerItem(50, ItemTypeEnum.Gem);
        OpenShop(ItemTypeEnum.Coin);
        var start = Coins;
        var purse = 10 * FarmMgr.S.GetMostValuableItemPrice();
        var heap = Item<ShopItem_ExchangeCoin>("coins_1");
        Assert.Equal(($"x{purse}", false), (heap.m_TxtReward!.Text, Item<ShopItem_ExchangeCoin>("coins_2").m_BtnPurchase.IsInteractable));
        // The button for gems takes the place of the free one.
        Tap(heap.m_BtnFree!, 4);
        // The free purse costs no gems, and further taps must not buy a second one with them. The
        // paid one below costs 20: 50 - 20 = 30.
        Assert.Equal((start + purse, 50), (Coins, Gems));
        TakeGifts(UIID.ShopRewardPanel);
        // The wait of two hours has been running since the purse was taken.
        Assert.Equal("Free in 01:59:58", heap.m_TxtFree!.Text);
        Tap(heap.m_BtnPurchase, 3);
        Assert.Equal((start + 2 * purse, 30), (Coins, Gems));
        TakeGifts(UIID.ShopRewardPanel);

        // Listening begins before the clock moves, so that the news of the free purse is caught.
        var news = Listen(EventID.OnUpdateShopFree);
        Clock.ShiftCalendar(TimeSpan.FromHours(2));
        Play(1);
        Assert.Equal((true, false, false, true),
            (heap.m_BtnFree!.Object.IsActive, heap.m_BtnPurchase.Object.IsActive, heap.m_TxtFree.Object.IsActive, news.Count > 0));
    }

    [Fact]
    public void The_first_free_chest_takes_no_ad_and_the_last_of_the_day_is_the_twentieth()
    {
        SellLogs();
        OpenShop(ItemTypeEnum.Coin);
        var chest = Item<ShopItem_ExchangeMgr>("11");
        Tap(chest.m_BtnFree!, 3);
        TakeGifts(UIID.ShopMgrRewardPanel);
        Assert.Equal((1, "(ad) Free", false), (Bonus.dailyMgrCount, chest.m_TxtBtnFree!.Text, chest.m_BtnFree!.IsInteractable));

        // Two minutes are enough for the free chest to become available again, this time with an
        // ad.
        Clock.ShiftCalendar(TimeSpan.FromMinutes(2));
        Play(2.5);
        // Nineteen are entered by hand, so that the next chest is the last of the day. After it
        // the button for gems replaces the free one.
        Bonus.dailyMgrCount = 19;
        Tap(chest.m_BtnFree, 2);
        WatchAd();
        TakeGifts(UIID.ShopMgrRewardPanel);
        Assert.Equal((20, false, true), (Bonus.dailyMgrCount, chest.m_BtnFree.Object.IsActive, chest.m_BtnPurchase.Object.IsActive));
    }

    [Fact]
    public void Each_day_the_player_chooses_one_thing_and_bags_and_membership_stay_his()
    {
        // Running totals of what the player should own; each row below names a product and what it
        // adds.
        var (gems, tickets) = (0, 0);
        foreach (var (product, moreGems, moreTickets) in (ReadOnlySpan<(string, int, int)>)[("gems_2", 100, 0),
            ("1011", 60, 3), ("tickets_1", 0, 3), ("1012", 120, 5)])
        {
            OpenShop();
            Assert.Equal("Free", Item<ShopItem>("gems_1").m_TxtPrice!.Text);
            Tap(Item<ShopItem>(product).m_BtnPurchase, 3);
            TakeGifts(UIID.ShopRewardPanel);
            // There is no more of anything today.
            Assert.Equal("Tomorrow", Item<ShopItem>("gems_1").m_TxtPrice!.Text);
            // Nothing may come of these taps. The totals in the next line would show it, as they
            // grow only by the product chosen today.
            Tap(Item<ShopItem>("gems_1").m_BtnPurchase, 2);
            // The sums are updated inside the comparison: gems go 100, 160, 160, 280 and tickets
            // 0, 3, 6, 11.
            Assert.Equal((gems += moreGems, tickets += moreTickets), (Gems, Has(ItemTypeEnum.AdTicket)));
            // Once the bag 1012 is bought, the bags disappear from the shop for good.
            Assert.Equal(product != "1012", Shop.m_ObjRootGiftbag.IsActive);
            CloseShop();
            Clock.ShiftCalendar(TimeSpan.FromDays(1));
        }

        OpenShop();
        // It waits seven days and was taken four days ago: 7 - 4 = 3.
        Assert.Equal("In 3 days", Item<ShopItem>("gems_2").m_TxtPrice!.Text);
        var member = Item<ShopItem_Subscribe>("2001");
        Tap(member.m_BtnPurchase, 2);
        Assert.Equal((gems + 150, true, false), (Gems, member.m_TxtAlready.Object.IsActive, member.m_BtnPurchase.Object.IsActive));
        Assert.False(Item<ShopItem>("1001").m_BtnPurchase.IsInteractable);
    }

    [Fact]
    public void A_hint_grows_out_of_its_button_and_goes_again()
    {
        OpenShop(ItemTypeEnum.Coin);
        Tap(Item<ShopItem>("coins_3").m_BtnHint!);
        Play(0.3);
        // After 0.3 s the hint has its full size; a second later it has shrunk to nothing.
        Assert.Equal((TDLanguageTable.Get("Shop_coins_hint"), 1), (Shop.m_TxtHint.Text, Shop.m_TrsHint.LocalScale.X));
        Play(1);
        Assert.Equal(0, Shop.m_TrsHint.LocalScale.X);
    }
}
