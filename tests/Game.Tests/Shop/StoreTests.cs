/*
 * Tests the rules behind the shop without its panels: IapRewardMgr grants what a product holds,
 * and LocalStore decides when it may be had again. Waiting times are whole days, so the tests move
 * the calendar between sales. Restarts show that purchases and membership are kept in the saved
 * game.
 */
using System;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class StoreTests : YardTest
{
    const int Yard = 101;
    /// <summary>What coins are counted in when only logs are sold.</summary>
    static long Price => FarmMgr.S.GetMostValuableItemPrice();

    static void SellLogs()
    {
        // The yard's soil names what is sold, and that names the upgrade that brings income.
        // Adding it gives coins a price, which the exchange needs.
        RestartWith(Yard);
        Maps.GetCurMapUpgradeData().AddUpgradeItem(TDVehicleConfTable.GetData(TDSoilConfTable.GetData(Yard)!.sellId)!.incomeUpId);
        Assert.True(Price > 0);
    }

    static long Gems => PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Gem);
    static long Tickets => PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.AdTicket);

    [Fact]
    public void Bags_give_all_that_is_in_them()
    {
        IapRewardMgr.S.OnPurchaseSuccess("1011");
        IapRewardMgr.S.OnPurchaseSuccess("1011");
        // The same bag twice in a day is granted once: 60 gems and 3 tickets, not 120 and 6.
        Assert.Equal((60, 3, false, false), (Gems, Tickets, IapRewardMgr.S.IsBagPurchased, AdsPlayMgr.S.isNoAdsInterMode));
        Clock.ShiftCalendar(TimeSpan.FromDays(1));
        IapRewardMgr.S.OnPurchaseSuccess("1011");
        Assert.Equal((120, false), (Gems, IapRewardMgr.S.IsBagPurchased));
        Clock.ShiftCalendar(TimeSpan.FromDays(1));
        IapRewardMgr.S.OnPurchaseSuccess("1012");
        GameplayMgr.S.StartTimeRecord();
        Restart();
        // Two small bags and one big one: 60 + 60 + 120 gems and 3 + 3 + 5 tickets. Only the big
        // one counts as purchased and ends the ads.
        Assert.Equal((240, 11, true, true), (Gems, Tickets, IapRewardMgr.S.IsBagPurchased, AdsPlayMgr.S.isNoAdsInterMode));
    }

    [Fact]
    public void Exchanges_take_gems_only_for_what_they_give()
    {
        PackMgr.S.AddPlayerItem(50, ItemTypeEnum.Gem);
        // Nothing is sold yet, so the coins would be worth nothing. The exchange is refused and
        // the 50 gems stay.
        Assert.False(IapRewardMgr.S.GetReward("coins_1", free: false));
        SellLogs();
        var coins = Coins;
        Assert.True(IapRewardMgr.S.GetReward("coins_1", free: false));
        Assert.True(IapRewardMgr.S.GetReward("coins_1", free: true));
        // Two purses of ten prices each, but only one was paid for: 50 - 20 = 30.
        Assert.Equal((30, coins + 20 * Price), (Gems, Coins));

        Assert.True(IapRewardMgr.S.GetReward("11", free: false));
        Assert.Equal((10, 1), (Gems, Maps.commonMgrData.lstMgrData.Count));
        // Nobody is left whom the chest could bring.
        Maps.commonMgrData.GetMgrData(Yard)!.lvl = 8;
        PackMgr.S.AddPlayerItem(50, ItemTypeEnum.Gem);
        Assert.False(IapRewardMgr.S.GetReward("11", free: false));
        // The refused chest takes nothing: 10 + 50 = 60.
        Assert.Equal(60, Gems);
    }

    [Fact]
    public void One_thing_a_day_is_free_and_what_lasts_at_any_time()
    {
        // Days to wait for each of the five products, in this order.
        int[] Waits() => [.. ((string[])["gems_1", "gems_2", "1011", "2001", "1002"]).Select(LocalStore.GetWait)];

        // A new player is no member yet.
        Assert.Equal([0, 0, 0, 3, 0], Waits());
        Assert.True(LocalStore.Sell("gems_2"));
        // The sale blocks gems_2 for seven days and the other daily goods for one. Membership
        // keeps its own three days, and 1002 is not held back.
        Assert.Equal([1, 7, 1, 3, 0], Waits());
        Assert.False(LocalStore.Sell("gems_1"));
        Assert.True(LocalStore.Sell("1002"));
        Clock.ShiftCalendar(TimeSpan.FromDays(3));
        // Three days later: 7 - 3 = 4 for gems_2, and membership has become available.
        Assert.Equal([0, 4, 0, 0, 0], Waits());
        Assert.True(LocalStore.Sell("gems_1"));
        Clock.ShiftCalendar(TimeSpan.FromDays(4));
        Assert.Equal([0, 0, 0, 0, 0], Waits());
    }

    [Fact]
    public void Members_get_their_gems_every_day_and_stay_members()
    {
        // Membership can be had only from the third day on.
        Clock.ShiftCalendar(TimeSpan.FromDays(3));
        Play(65);
        IapRewardMgr.S.OnPurchaseSuccess("2001");
        // Asking again on the same day adds nothing to the 150, nor does the restart below.
        IapRewardMgr.S.GetSubscribeReward();
        Assert.Equal((150, true), (Gems, AdsPlayMgr.S.isNoAdsInterMode));
        Restart();
        Assert.Equal((150, true), (Gems, IapRewardMgr.S.IsSubscribed));
        Clock.ShiftCalendar(TimeSpan.FromDays(1));
        // No call is needed the next day: the running game grants the next 150 by itself.
        Play(65);
        Assert.Equal(300, Gems);
    }
}
