/*
 * Checks that earnings from time away and won rewards are paid out correctly through their panels.
 * The expected amount comes from BonusMgr or is passed in when the panel opens, and the balance is
 * compared after taps, an ad or the back key. Where a test has several rounds, the balance runs on
 * from one to the next, so the expected sums grow and the rounds cannot be reordered.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class EarningsTests : OfferTest
{
    [Fact]
    public void Whoever_was_away_is_paid_once_and_double_for_an_ad()
    {
        SellLogs();
        var (start, earned, checks) = (Coins, BonusMgr.S.GetTimeBonus(240), Listen(EventID.CheckSignable));
        var panel = Open<OfflinePanel>(UIID.OfflinePanel, 240);
        Assert.Equal($"+{earned}", panel.m_TxtReward.Text);
        Tap(panel.m_BtnCancel, 3);
        // The panel has already paid by now, so these taps must neither pay again nor start an ad.
        Tap(panel.m_BtnBoost, 2);
        Play(1);
        Assert.Equal((start + earned, 1, null), (Coins, checks.Count, Ad));

        panel = Open<OfflinePanel>(UIID.OfflinePanel, 240);
        Tap(panel.m_BtnBoost);
        // The ad is on its way.
        Tap(panel.m_BtnCancel);
        WatchAd();
        // One share from the first round and two for this ad make 3; the cancel tap in between
        // adds nothing.
        Assert.Equal(start + 3 * earned, Coins);

        Open<OfflinePanel>(UIID.OfflinePanel, 240);
        PressBack();
        Assert.Equal((start + 4 * earned, false), (Coins, IsOpen(UIID.OfflinePanel)));

        // Whoever taps beside the window does not lose what he earned.
        Open<OfflinePanel>(UIID.OfflinePanel, 240);
        Play(1);
        foreach (var isDown in (bool[])[true, false])
        {
            Input.ReportPointer(Interface.Pixels * new Vector2(0.03f, 0.5f), 0, isDown);
            Frames(2);
        }
        Play(1);
        Assert.Equal((start + 5 * earned, false), (Coins, IsOpen(UIID.OfflinePanel)));
    }

    [Fact]
    public void The_furniture_town_pays_crystals_and_gets_a_better_name()
    {
        FarmMgr.S.LoadMap(MapData.FurnitureWorld);
        Play(15);
        var upgrades = Maps.GetCurMapUpgradeData();
        upgrades.AddUpgradeItem(TDVehicleConfTable.GetData(8881)!.incomeUpId);
        upgrades.AddUpgradeItem(TDFactoryConfTable.GetData(8801)!.efficiencyUpId);
        // Read after the upgrades are in place; the check for more than 0 below keeps an empty
        // bonus from passing as 0 = 0.
        var earned = BonusMgr.S.GetFurnitureBonus(60);
        Tap(Open<FurnitureOfflinePanel>(UIID.FurnitureOfflinePanel, 60).m_BtnCancel, 2);
        Assert.Equal(earned, Has(ItemTypeEnum.Crystal));
        Assert.True(earned > 0 && WorldInfoMgr.data.furnitureTownData.reviewExpLong > 0);
    }

    [Fact]
    public void What_was_won_can_be_taken_once_or_twice_as_much_for_an_ad()
    {
        var panel = Open<RewardAgainPanel>(UIID.RewardAgainPanel, ItemTypeEnum.Gem, 10L, GamingPanel.trsFlyGem!);
        Assert.Equal("+10", panel.m_ItemBase.m_TxtCount.Text);
        Tap(panel.m_BtnGet, 3);
        Tap(panel.m_BtnAgain, 2);
        Play(1);
        Assert.Equal((10, null), (Gems, Ad));

        panel = Open<RewardAgainPanel>(UIID.RewardAgainPanel, ItemTypeEnum.Gem, 10L);
        // A failed ad must pay nothing and leave the panel open, so that the next tap can try
        // again.
        LocalAds.S.FailNext();
        Tap(panel.m_BtnAgain);
        Play(1);
        Assert.Equal((10, true), (Gems, IsOpen(UIID.RewardAgainPanel)));
        Tap(panel.m_BtnAgain, 2);
        WatchAd();
        // 10 from the first round and 2 * 10 for the ad.
        Assert.Equal((30, false), (Gems, IsOpen(UIID.RewardAgainPanel)));
    }
}
