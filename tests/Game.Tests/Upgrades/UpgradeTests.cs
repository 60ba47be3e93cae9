/*
 * Checks the upgrade handlers, the wait between free upgrades and the research against small
 * tables, without any window. The constructor parses a few rows into each table, adds the upgrades
 * to the current map and gives the player 30 coins, the purse that the tests count from. The tests
 * then call the handlers and compare levels, coins and saved data, and the events that Heard
 * returns. Expected numbers follow from the rows, so a changed cell changes several tests.
 */
using System;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class UpgradeTests : RecordsTest
{
    const int Speed = 11, Income = 12, Pack = 13, Staff = 14, Truck = 15, Store = 1001, GemSpeed = 17;

    public UpgradeTests()
    {
        // Cells are parted by single spaces: two in a row leave BindUpgradeIds empty and keep the
        // last number in its column. Speed is also bound to 99, which has no row, and its upgrade
        // has to get by without it.
        Parse(TDUpgradeConfTable.metaData, "Id Handler UpgradeExp BindUpgradeIds CommonAdUpgrade",
            "11 Quillmar.Game.ProdSpdUpHandler 3 12;13;99 1", "12 Quillmar.Game.CoinIncomeUpHandler 5  1",
            "13 Quillmar.Game.BackpackUpHandler 7  1", "14 Quillmar.Game.WorkerCountUpHandler 0  0",
            "15 Quillmar.Game.TruckIncomeUpHandler 0  0", "1001 Quillmar.Game.WarehouseUpHandler 0  0",
            "17 Quillmar.Game.MoveSpdUpHandler 0  1");
        // One row is one level: Speed goes from 5 to 4.25 for 10 coins and on to 0.5 for 20.
        Parse(TDProdSpdConfTable.metaData, "Id UpgradeId Efficiency CostId CostVal", "1 11 5 1 0", "2 11 4.25 1 10", "3 11 0.5 1 20");
        Parse(TDProdIncomeConfTable.metaData, "Id UpgradeId Income CostId CostVal", "1 12 100 1 0", "2 12 1500 1 10");
        Parse(TDBackpackConfTable.metaData, "Id UpgradeId Capacity CostId CostVal DescType", "1 13 6 1 0 0", "2 13 8 1 10 0");
        Parse(TDWorkerCountConfTable.metaData, "Id UpgradeId Count CostId CostVal DescType", "1 14 0 1 0 0", "2 14 2 1 10 1");
        Parse(TDTruckIncomeConfTable.metaData, "Id UpgradeId Income CostId CostVal", "1 15 1 1 0", "2 15 1 1 10");
        // Truck earns 1 at both of its levels, so the x1.5 in its description comes from these
        // prices: 15 / 10.
        Parse(TDItemPriceUpgradeConfTable.metaData, "Id TypeId ExtraId SellVal Pieces", "1 102 1 10 1", "2 102 1 15 1");
        Parse(TDWarehouseConfTable.metaData, "Id UpgradeId Capacity CostId CostVal", "1 1001 50 1 0", "2 1001 60 1 10");
        Parse(TDMoveSpdConfTable.metaData, "Id UpgradeId Speed CostId CostVal", "1 17 5 1 0", "2 17 6 2 1");
        Parse(TDResearchUpgradeConfTable.metaData,
            "Id Progress BuildingId UpgradeId BindUpgradeId Level NeedResearchId ProdSpdAdd IncomeAdd",
            "1 1 1001 11 12 10 101 0.5 10", "2 2 1001 11 12 20 102 1.2 25");
        foreach (var id in new[] { Speed, Income, Pack, Staff, Truck, Store, GemSpeed })
            World.mapData.GetCurMapUpgradeData().AddUpgradeItem(id);
        World.packData.AddPackItemData(Define.PLAYER_ROLE_ID, Pack, 6);
        PackMgr.S.AddPlayerItem(30, ItemTypeEnum.Coin);
        Heard();
    }

    static AbstractUpgradeHandler Upgrade(int id) => World.mapData.GetCurMapUpgradeData().GetUpgradeItem(id)!;
    static long Coins => PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Coin);

    [Fact]
    public void An_upgrade_is_paid_for_once_and_lifts_what_is_bound_to_it()
    {
        Upgrade(Speed).Upgrade(isFree: false, isCombine: false);
        Assert.Equal((2, 2, 2, 20),
            (Upgrade(Speed).GetCurrentLevel(), Upgrade(Income).GetCurrentLevel(), Upgrade(Pack).GetCurrentLevel(), Coins));
        // The bound upgrades report first and at a cost of 0; the one that was paid for comes last
        // with its 10 coins.
        Assert.Equal(["OnUpgradeInfo(12,0,Quillmar.Game.CoinIncomeUpHandler)",
            "OnUpgradeInfo(13,0,Quillmar.Game.BackpackUpHandler)", "OnUpgradeInfo(11,10,Quillmar.Game.ProdSpdUpHandler)"],
            Heard().Where(text => text.StartsWith("OnUpgradeInfo")));
        Assert.Equal(3 + 5 + 7, World.mapData.mapStarData.GetCurMapStarData().starExp);
        Assert.Equal(8, PackMgr.S.GetPlayerPackItemData()!.maxNum);
    }

    [Fact]
    public void The_last_level_is_the_end_and_who_cannot_pay_gets_nothing()
    {
        var speed = Upgrade(Speed);
        Assert.Equal((5, 4.25f, 10, (int)ItemTypeEnum.Coin),
            (speed.GetCurrentValue(), speed.GetNextValue(), speed.GetUpgradeCostVal(), speed.GetUpgradeCostType()));
        // Leaves 30 - 21 = 9 coins, one short of the price.
        PackMgr.S.AddPlayerItem(-21, ItemTypeEnum.Coin);
        speed.Upgrade(false, false);
        Assert.Equal((1, 9), (speed.GetCurrentLevel(), Coins));
        PackMgr.S.AddPlayerItem(100, ItemTypeEnum.Coin);
        // Of 109 coins the first two calls take 10 and 20, which leaves 79. The other three meet
        // the last level and take nothing.
        for (var i = 0; i < 5; i++)
            speed.Upgrade(false, false);
        Assert.Equal((3, true, 79), (speed.GetCurrentLevel(), speed.IsLevelMax(), Coins));
        Assert.Equal((-1, 0, speed.GetCurrentValue()), (speed.GetUpgradeCostVal(), speed.GetUpgradeCostType(), speed.GetNextValue()));
    }

    [Fact]
    public void After_a_free_upgrade_that_coins_would_buy_the_next_one_has_to_wait()
    {
        // Neither of these two starts the wait: GemSpeed is priced in item 2 and not in coins, and
        // Staff has 0 under CommonAdUpgrade. Speed costs coins and has a 1 there, so it does.
        Upgrade(GemSpeed).Upgrade(isFree: true, isCombine: false);
        Upgrade(Staff).Upgrade(isFree: true, isCombine: false);
        Assert.True(BonusMgr.S.IsPriceInLimitBonus());
        Upgrade(Speed).Upgrade(isFree: true, isCombine: false);
        Assert.Equal((30, false), (Coins, BonusMgr.S.IsPriceInLimitBonus()));
        Play(29);
        Assert.False(BonusMgr.S.IsPriceInLimitBonus());
        Play(2);
        Assert.True(BonusMgr.S.IsPriceInLimitBonus());
    }

    [Fact]
    public void Rebuilt_factories_are_faster_and_earn_more()
    {
        var factory = World.researchData.GetUpInfo(1001)!;
        // The second star counts with its own row and not on top of the first: 5 - 1.2 = 3.8,
        // where both together would give 3.3. Income likewise goes from 100 to 125 and not to 135.
        factory.SetUpgradeLvl(2);
        Assert.Equal((3.8f, 125), (Upgrade(Speed).GetCurrentValue(), Upgrade(Income).GetCurrentValue()));
        Upgrade(Speed).Upgrade(true, false);
        Upgrade(Speed).Upgrade(true, false);
        // At level 3 the subtraction gives 0.5 - 1.2 = -0.7, so the value stops at a floor of 0.1.
        Assert.Equal(0.1f, Upgrade(Speed).GetCurrentValue());
    }

    [Fact]
    public void A_building_hires_only_who_is_missing()
    {
        World.mapData.GetCurMapEmpData().AddBuildingNewEmp(101, Staff);
        Upgrade(Staff).Upgrade(true, false);
        Assert.Contains("OnBuildingHireNewWorker(101,14,2)", Heard());
    }

    /// <summary>
    /// A pair such as 6/8 sets the present value against that of the last level, and what follows
    /// (to) is the next level. Speed also tells of Income and Pack, because it lifts them.
    /// </summary>
    [Theory]
    [InlineData(Speed, "Time: 5.00s(to)<color=#50B17E>4.25s</color>\nEarns: (cash) 100(to)<color=#50B17E>1.50K</color>\nCarries: 6/8(to)<color=#50B17E>8/8</color>")]
    [InlineData(Staff, "Staff: 0/2(to)<color=#50B17E>2/2</color>")]
    [InlineData(Truck, "Earns: x1.0(to)<color=#50B17E>x1.5</color>")]
    [InlineData(Store, "Holds: 50/60")]
    [InlineData(GemSpeed, "Speed: 5.0(to)<color=#50B17E>6.0</color>")]
    public void Says_what_it_is_worth_and_what_comes_next(int id, string text) => Assert.Equal(text, Upgrade(id).GetUpgradeDesc());

    [Fact]
    public void Research_ends_in_its_time_whether_the_game_runs_or_not()
    {
        ResearchMgr.S.Init();
        var research = World.researchData.itemData;
        research.DoItemResearch(5, 100, 1);
        Play(90);
        Assert.Equal(5, research.currentItem);
        // 90 s played and 30 s boosted make 120, past the 100 that are needed; -1 means that
        // nothing is being researched.
        research.DoBoost(30);
        Assert.Equal(-1, research.currentItem);
        research.DoItemResearch(6, 100, 0);
        // The 200 s outlast the research, but it stays current until Init settles it. The second
        // Init must neither add item 6 again nor report it twice.
        Restart(TimeSpan.FromSeconds(200));
        Assert.Equal(6, World.researchData.itemData.currentItem);
        ResearchMgr.S.Init();
        ResearchMgr.S.Init();
        Assert.Equal([5, 6], World.researchData.itemData.lstItems);
        Assert.Single(Heard(), "OnResearchFinish(6)");
    }

    [Fact]
    public void Old_factories_get_the_stars_that_their_speed_needs()
    {
        // Level 15 lies between the 10 of the first star and the 20 of the second, so the factory
        // gets one star, and research 101 that belongs to it.
        World.mapData.GetCurMapUpgradeData().GetUpgradeInfoDict()[Speed].level = 15;
        ResearchMgr.S.Init();
        Assert.Equal((1, 1), (World.researchData.GetUpInfo(1001)!.GetCurLvl(), World.researchData.rVersion));
        Assert.Equal([101], World.researchData.itemData.lstItems);
    }
}
