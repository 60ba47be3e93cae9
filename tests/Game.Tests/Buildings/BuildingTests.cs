/*
 * Checks the saved records behind buildings: stores, upgrades, locks, money piles, managers, docks
 * and factory lines. The tests work on the data objects directly, without a scene. Many compare
 * the events given by Heard(), which hands out what was sent since it was last called, so each
 * call also clears the way for the next comparison. Some restart in between to see that a record
 * outlives the session.
 */
using System.Linq;

namespace Quillmar.Game.Tests;

public class BuildingTests : RecordsTest
{
    [Fact]
    public void A_store_takes_what_it_has_room_for()
    {
        var stores = World.mapData.GetCurMapWarehouseData();
        var store = stores.AddWareHouseData(101, ItemTypeEnum.Wood, 3);
        // Adding a store that exists returns it unchanged: the 20 is ignored, the limit stays 3
        // and no second event is sent.
        Assert.Same(store, stores.AddWareHouseData(101, ItemTypeEnum.Wood, 20));
        Assert.Equal(["OnWarehouseChange(101)"], Heard());

        var last = new UnstackableItemData { propType = ItemTypeEnum.Wood };
        store.AddItem(ItemTypeEnum.Wood, 1);
        store.AddItem(last);
        // Two of three places are taken. 5 passes although only one place is left, so an amount to
        // add needs just some room; a negative amount needs that many items in store, hence -2
        // passes and -3 does not.
        Assert.Equal((true, true, false), (store.IsNumAvailable(5), store.IsNumAvailable(-2), store.IsNumAvailable(-3)));
        store.AddItem(ItemTypeEnum.Wood, 2);
        // The store is full with three, so this fourth item is dropped without an event.
        store.AddItem(ItemTypeEnum.Wood, 3);
        Assert.Equal((3, false), (store.lstUnstackItems.Count, stores.IsWarehouseAvailable(101, ItemTypeEnum.Wood, 1)));
        Assert.Equal(Enumerable.Repeat("OnWarehouseDataUpdated(101,record,True)", 3), Heard());

        // A smaller limit throws nothing away: three items stay and the room left is 1 - 3 = -2.
        store.UpdateMaxNum(1);
        Assert.Equal((3, -2, true), (store.lstUnstackItems.Count, store.GetRestSpace(), store.IsFull()));
        // The item added last comes out first, here the one with 2, since the one with 3 never got
        // in.
        Assert.Equal(2, store.PopItem(77)!.extraIndex);
        store.RemoveItem(last, 78);
        // The item is already gone, so the second removal sends no event.
        store.RemoveItem(last, 78);
        Assert.Equal(["OnWarehouseDataUpdated(101)", "OnWarehouseDataUpdated(101,record,False,77)",
            "OnWarehouseDataUpdated(101,record,False,78)"], Heard());
    }

    [Fact]
    public void An_upgrade_is_known_by_its_handler()
    {
        var upgrades = World.mapData.GetCurMapUpgradeData();
        Assert.Null(upgrades.GetUpgradeItem(7));
        var upgrade = (ThreeLevels)upgrades.AddUpgradeItem(7)!;
        Assert.Same(upgrade, upgrades.AddUpgradeItem(7));
        // NewRecords is still 1 after the second AddUpgradeItem, so a known upgrade is not set up
        // again.
        Assert.Equal((1, 1), (upgrade.NewRecords, upgrade.GetCurrentLevel()));
        Assert.Equal(["OnAddedUpgradeItem(7)"], Heard());

        Assert.False(upgrades.IsUpgradable(7));
        World.packData.AddPackItemData(1, 1, -1);
        PackMgr.S.AddPlayerItem(10, ItemTypeEnum.Coin);
        Assert.True(upgrades.IsUpgradable(7));
        // Level 3 is the last, so even with enough coins nothing more can be bought.
        upgrades.GetUpgradeInfoDict()[7].level = 3;
        Assert.False(upgrades.IsUpgradable(7));
    }

    /// <summary>An upgrade whose class does not exist is none, and is complained about once.</summary>
    [Fact]
    public void An_upgrade_without_a_class_is_none()
    {
        var upgrades = World.mapData.GetCurMapUpgradeData();
        Assert.Null(upgrades.AddUpgradeItem(8));
        ExpectLog("Not Find Handler Class:Quillmar.Game.Tests.Nobody");
        Assert.Null(upgrades.GetUpgradeItem(8));
        Assert.False(upgrades.IsUpgradable(8));
    }

    [Fact]
    public void A_lock_remembers_what_is_still_owed()
    {
        var buildings = World.mapData.GetCurMapBuildingData();
        var building = buildings.AddBuildingLockData(1001, [new() { m_Need = 50 }, new() { m_Need = 3 }]);
        // Needs are counted from 1. A negative payment leaves the 50 as it is, and 9 paid towards
        // 3 stops at 0.
        building.UpdateNeed(1, -2);
        building.UpdateNeed(2, 9);
        Assert.Equal([50, 0], building.needLefts!);
        var free = buildings.AddBuildingLockData(1002, []);
        free.UpdateNeed(0, 1);
        // A building without needs keeps no list at all, and paying towards it must not create
        // one.
        Assert.Null(free.needLefts);
    }

    [Fact]
    public void A_pile_grows_to_its_largest_size_and_is_paid_once()
    {
        World.packData.AddPackItemData(1, 1, -1);
        var pile = World.mapData.GetCurMapBuildingData().AddNewMoneyItem(8881);
        Assert.Equal(0, pile.GetAllCrystal());
        for (var i = 0; i < 49; i++)
            pile.AddMoney(2);
        Assert.Equal((98, 144), (pile.money, pile.num));
        // Drops the events of the 49 additions, so that the last comparison sees only the payout.
        Heard();
        // The order matters: the crystals are fetched first and empty the pile, so GetAllMoney
        // finds 0 of the 98.
        Assert.Equal((98, 0), (pile.GetAllCrystal(), pile.GetAllMoney()));
        Assert.Equal((0, 98), (pile.num, PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Crystal)));
        Assert.Equal(["OnAddCrystal()", "OnPackItemStack(1,Crystal,98)", "OnGuideGetBuildingMoney()"], Heard());
    }

    /// <summary>
    /// One call climbs several levels if the tickets allow. From level 2, 13 tickets reach level 4
    /// and leave 1, so the two steps cost 12; the step from 7 to 8 costs 200 - 72 = 128. Level 8 is
    /// the top and spends nothing.
    /// </summary>
    [Theory]
    [InlineData(1, 0, 1, 0)]
    [InlineData(2, 13, 4, 1)]
    [InlineData(7, 200, 8, 72)]
    [InlineData(8, 500, 8, 500)]
    public void A_manager_rises_as_far_as_the_tickets_reach(int level, int tickets, int newLevel, int left)
    {
        var manager = World.mapData.commonMgrData.AddMgrTickets(1001, 1);
        (manager.lvl, manager.ticket) = (level, tickets);
        manager.Upgrade();
        Assert.Equal((newLevel, left, false), (manager.lvl, manager.ticket, manager.IsUpable()));
    }

    [Fact]
    public void A_dock_holds_twenty_loads()
    {
        var dock = new VehicleHouseInfoRecorder();
        for (var load = 1; load <= 21; load++)
            dock.AddStoreCount(load);
        // Loads 1 to 20 fill the dock and the 21st is dropped; the latest comes out first. An
        // empty dock gives 0.
        Assert.Equal((20, 19), (dock.TakeoutStoreItem(), dock.TakeoutStoreItem()));
        Assert.Equal(0, new VehicleHouseInfoRecorder().TakeoutStoreItem());
    }

    [Fact]
    public void An_old_factory_line_hands_out_its_items_in_the_order_they_came()
    {
        var line = World.factoryData.AddData(1, [10, 101], []);
        Assert.Same(line, World.factoryData.AddData(1, [], [102]));
        line.AddProduceIn(103);
        // Takes the oldest entry, 10, which leaves 101 and the 103 added behind it.
        line.RemoveProduceIn();
        line.RemoveProduceOut();
        Restart();
        Assert.Equal([101, 103], World.factoryData.GetData(1)!.lstTypesIn);
        Assert.Empty(World.factoryData.GetData(1)!.lstTypesOut);
    }

    [Fact]
    public void Upgrades_that_are_bound_in_a_circle_rise_by_one_level()
    {
        // 7 raises 8 and 8 raises 7. Each purchase must stop after one round, so buying the first
        // puts both at 2 and buying the second puts both at 3.
        Parse(TDUpgradeConfTable.metaData, "Id Handler BindUpgradeIds",
            "7 Quillmar.Game.Tests.ThreeLevels 8", "8 Quillmar.Game.Tests.ThreeLevels 7");
        var upgrades = World.mapData.GetCurMapUpgradeData();
        var (first, second) = (upgrades.AddUpgradeItem(7)!, upgrades.AddUpgradeItem(8)!);
        foreach (var (bought, level) in new[] { (first, 2), (second, 3) })
        {
            bought.Upgrade(isFree: true, isCombine: false);
            Assert.Equal((level, level), (first.GetCurrentLevel(), second.GetCurrentLevel()));
        }
    }
}
