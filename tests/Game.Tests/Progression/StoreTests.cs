/*
 * Buys bags and a membership and makes exchanges through IapRewardMgr, then checks what reached
 * the player's pack and which marks are set. Gems, Tickets and Price ask the managers anew at each
 * use, so they stay right after a restart. SellLogs has to run before coins can be had, since it
 * opens the yard and gives the price something to go by.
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
        RestartWith(Yard);
        Maps.GetCurMapUpgradeData().AddUpgradeItem(TDVehicleConfTable.GetData(TDSoilConfTable.GetData(Yard)!.sellId)!.incomeUpId);
        // With a price of 0 the coin check would pass even if nothing were given.
        Assert.True(Price > 0);
    }

    static long Gems => PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Gem);
    static long Tickets => PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.AdTicket);

    [Fact]
    public void Bags_give_all_that_is_in_them_and_each_product_can_be_had_once_a_day()
    {
        IapRewardMgr.S.OnPurchaseSuccess("1011");
        // The second purchase of the day adds nothing, so 120 gems stay 120. A day later the same
        // product pays again and makes 240, and 1012 brings 300 more, 540 in all.
        IapRewardMgr.S.OnPurchaseSuccess("1011");
        Assert.Equal((120, 5, false, false), (Gems, Tickets, IapRewardMgr.S.IsBagPurchased, AdsPlayMgr.S.isNoAdsInterMode));
        Clock.ShiftCalendar(TimeSpan.FromDays(1));
        IapRewardMgr.S.OnPurchaseSuccess("1011");
        Assert.Equal((240, false), (Gems, IapRewardMgr.S.IsBagPurchased));
        IapRewardMgr.S.OnPurchaseSuccess("1012");
        GameplayMgr.S.StartTimeRecord();
        Restart();
        Assert.Equal((540, 22, true, true), (Gems, Tickets, IapRewardMgr.S.IsBagPurchased, AdsPlayMgr.S.isNoAdsInterMode));
    }

    [Fact]
    public void Exchanges_take_gems_only_for_what_they_give()
    {
        PackMgr.S.AddPlayerItem(50, ItemTypeEnum.Gem);
        Assert.False(IapRewardMgr.S.GetReward("coins_1", free: false));
        SellLogs();
        var coins = Coins;
        Assert.True(IapRewardMgr.S.GetReward("coins_1", free: false));
        Assert.True(IapRewardMgr.S.GetReward("coins_1", free: true));
        // The paid exchange takes 20 of the 50 gems and the free one takes none; together they
        // give 20 prices.
        Assert.Equal((30, coins + 20 * Price), (Gems, Coins));

        Assert.True(IapRewardMgr.S.GetReward("11", free: false));
        Assert.Equal((10, 1), (Gems, Maps.commonMgrData.lstMgrData.Count));
        // Nobody is left whom the chest could bring.
        Maps.commonMgrData.GetMgrData(Yard)!.lvl = 8;
        PackMgr.S.AddPlayerItem(50, ItemTypeEnum.Gem);
        Assert.False(IapRewardMgr.S.GetReward("11", free: false));
        Assert.Equal(60, Gems);
    }

    [Fact]
    public void Members_get_their_gems_every_day_and_stay_members()
    {
        IapRewardMgr.S.OnPurchaseSuccess("2001");
        IapRewardMgr.S.GetSubscribeReward();
        Assert.Equal((150, true), (Gems, AdsPlayMgr.S.isNoAdsInterMode));
        Restart();
        Assert.Equal((150, true), (Gems, IapRewardMgr.S.IsSubscribed));
        Clock.ShiftCalendar(TimeSpan.FromDays(1));
        Play(65);
        Assert.Equal(300, Gems);
    }
}
