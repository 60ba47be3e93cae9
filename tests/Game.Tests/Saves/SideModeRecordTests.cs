/*
 * Exercises the saved records of the side modes (hometown, furniture town, duels and railway)
 * directly, without opening panels. Each test takes a record from its static manager, changes it,
 * moves time on with Clock.ShiftCalendar where time matters, and reads the fields back. Time does
 * nothing by itself here: a record notices it when a check method is called, when a remaining time
 * is asked for, or after Restart. Heard() gives the events as text, so the tests also pin down
 * which changes are announced and which stay silent.
 */
using System;
using Quillmar.Engine;

namespace Quillmar.Game.Tests;

public class SideModeRecordTests : RecordsTest
{
    /// <summary>
    /// Puts one configuration in place before building 1 is fetched and unlocked: 50 pieces each
    /// 600 s, at most 200.
    /// </summary>
    static HometownBuildingInfoRecorder NewBuilding()
    {
        HometownMgr.S.dataSO = new() { buildConfs = [new() { id = 1, rewardAmount = 50, rewardDuration = 600, rewardLimit = 200 }] };
        var building = HometownInfoMgr.data.buildData.GetData(1);
        building.Unlock();
        return building;
    }

    /// <summary>The first amount is there at once; the next are due 600 s apart.</summary>
    [Theory]
    [InlineData(599, 50, 1)]
    [InlineData(700, 100, 500)]
    [InlineData(1900, 200, 500)]
    [InlineData(90000, 200, 600)]
    public void A_hometown_building_produces_while_the_game_is_closed(int seconds, int amount, int untilNext)
    {
        var building = NewBuilding();
        Clock.ShiftCalendar(TimeSpan.FromSeconds(seconds));
        building.CheckOfflineProduction();
        // The amount is 50 plus 50 for each whole 600 s, capped at 200: 1900 s give 50 + 3 * 50 =
        // 200. The countdown keeps its rhythm when the building is full: 2400 - 1900 = 500, and
        // 90000 s are exactly 150 periods, so a whole 600 is left.
        Assert.Equal((amount, untilNext), (building.prodAmount, (int)building.GetProdLeftTime()));
    }

    [Fact]
    public void A_hometown_building_waits_when_it_is_full()
    {
        var (building, all) = (NewBuilding(), HometownInfoMgr.data.buildData);
        // Building 2 has no entry in buildConfs, yet asking for it puts no event of its own among
        // those expected below.
        all.GetData(2);
        for (var i = 0; i < 6; i++)
        {
            Clock.ShiftCalendar(TimeSpan.FromSeconds(600));
            all.CheckProdTime();
            // The second check in the same moment must produce nothing. From 50, three rounds
            // reach the limit of 200, and the other three pass without an event.
            all.CheckProdTime();
        }
        Assert.Equal(["OnHometownBuildingProd(1)", "OnHometownBuildingProd(1)", "OnHometownBuildingProd(1)"], Heard());
        // The tuple is evaluated from left to right, so the first call empties the building and
        // the second finds nothing.
        Assert.Equal((200, 0), (building.TakeProduction(), building.TakeProduction()));
        building.CheckOfflineProduction();
        all.CheckProdTime();
        // Time spent full is not saved up: after three full rounds the emptied building gives one
        // portion of 50, not 150.
        Assert.Equal(50, building.prodAmount);
    }

    [Fact]
    public void The_hometown_gives_no_more_than_it_has()
    {
        var resources = HometownInfoMgr.data.resData;
        const int Board = (int)ItemTypeEnum.WoodBoard;
        resources.UpdateItem(5, Board);
        Assert.True(resources.AddItem(3, Board));
        Assert.False(resources.AddItem(-5, Board));
        // The count is 3 and not 8, so UpdateItem(5) before the first AddItem left nothing behind.
        // AddItem refuses to go below zero and keeps the 3, while UpdateItem(-5) below takes what
        // there is and stops at 0.
        Assert.Equal(3, resources.GetItemCount(Board));
        resources.UpdateItem(-5, Board);
        Assert.Equal(0, resources.GetItemCount(Board));
        // Four calls, but only two announcements.
        Assert.Equal(["OnHometownResUpdated(WoodBoard)", "OnHometownResUpdated(WoodBoard)"], Heard());
    }

    [Fact]
    public void Reviews_of_the_furniture_town_end_with_its_last_level()
    {
        var town = World.furnitureTownData;
        town.AddReviewExp(1000);
        Assert.Equal((200, false), (town.reviewExpLong, town.IsReviewUpgrable()));
        // One call with 1000 left just 200, so the field is set directly to reach the next level.
        town.reviewExpLong = 20000;
        Assert.True(town.IsReviewUpgrable());
        town.AddReviewLevel();
        town.AddReviewExp(1000);
        // At the last level further experience is dropped and the count stays at 0.
        Assert.Equal((0, false), (town.reviewExpLong, town.IsReviewUpgrable()));
    }

    [Fact]
    public void Experience_in_duels_brings_levels()
    {
        var battle = BattleInfoMgr.data;
        battle.AddPlayerExp(35);
        // One gain can bring several levels: of the 35 points 30 are used up and 5 remain. At
        // level 3 the next 100 only pile up, 5 + 100 = 105, and a single event covers it all.
        Assert.Equal((3, 5), (battle.playerLvl, battle.playerExp));
        battle.AddPlayerExp(100);
        Assert.Equal((3, 105), (battle.playerLvl, battle.playerExp));
        Assert.Equal(["OnBattlePlayerLvlUp()"], Heard());
        battle.GoNextLevel();
        battle.GoNextLevel();
        // Going on twice still ends at level 2.
        Assert.Equal(2, battle.battleLvl);
    }

    [Fact]
    public void Equipment_takes_the_place_of_what_is_worn()
    {
        var battle = BattleInfoMgr.data;
        BattleEquipmentInfoRecorder New(int part, int strength) => new(part, 1, 1, 1, strength, 2, 3, 0.5f, 0, 0, 0);
        battle.equipmentData.AddEquipment(New(1, 10));
        battle.equipmentData.AddEquipment(New(2, 20));
        // This piece shares part 1 with the first one, which it replaces. It goes to the end of
        // the list, hence the order 2, 1.
        battle.equipmentData.AddEquipment(New(1, 40));
        Assert.Equal([2, 1], battle.equipmentData.lstEquipments.ConvertAll(piece => piece.partId));
        // The 99 shows that GetPlayerAttr overwrites what the pack held: strength is 20 + 40 = 60,
        // not 159.
        var sum = new BattleAttrPack { str = 99 };
        battle.GetPlayerAttr(sum);
        Assert.Equal((60, 4, 6, 1f), (sum.str, sum.sta, sum.dex, sum.critRatio));
    }

    [Fact]
    public void Chests_improve_with_time()
    {
        var chests = BattleInfoMgr.data.chestData;
        // No upgrade is running yet, so this boost must not shorten the one set next: 100 - 10 =
        // 90, not 80.
        chests.BoostUpgradeTime(10);
        chests.SetUpgradeOverTime(SavedTime.In(100));
        chests.BoostUpgradeTime(10);
        Assert.Equal(90, chests.GetLeftUpgradeSec());
        chests.CheckUpgradeState();
        Assert.Equal(1, chests.chestLevel);
        // The remaining 90 s pass while the game is closed. The records are loaded anew, so the
        // chest data is fetched again instead of through the old variable.
        Restart(TimeSpan.FromSeconds(90));
        Assert.Equal((2, 0), (BattleInfoMgr.data.chestData.chestLevel, BattleInfoMgr.data.chestData.GetLeftUpgradeSec()));

        // What was begun while the clock stood a year ahead begins anew.
        Parse(TDBattleChestConfTable.metaData, "Id Level NeedTime", "2 2 900");
        BattleInfoMgr.data.chestData.SetUpgradeOverTime(SavedTime.In(900));
        Clock.ShiftCalendar(TimeSpan.FromDays(-365));
        // Counted plainly, the wait would now be 365 days and 900 s. The answer is the NeedTime of
        // the row for level 2.
        Assert.Equal(900, BattleInfoMgr.data.chestData.GetLeftUpgradeSec());

        BattleInfoMgr.data.chestData.AddChestCount(-30);
        Assert.Equal(0, BattleInfoMgr.data.chestData.chestCount);
    }

    [Fact]
    public void Rewards_for_the_rank_come_by_day_and_by_week_when_their_clocks_have_run_out()
    {
        var battle = BattleInfoMgr.data;
        // His weeks begin on Wednesdays.
        battle.strFirstStartTime = "04/29/2026 00:00:00";
        battle.RecordPassDay();
        battle.RecordPassWeek();
        // Both countdowns run from the present moment, so they are read before the clock moves.
        // They must end in the same second in which the record's day and week turn.
        var day = BattleRankRewardPanel.GetRemainingSecondsUntilMidnight();
        var week = BattleRankRewardPanel.GetRemainingSecondsUntilNextSunday();
        Clock.ShiftCalendar(TimeSpan.FromSeconds(day));
        Assert.Equal((true, false), (battle.CheckPassDay(), battle.CheckPassWeek()));
        // Stops one second short of the new week, so that the next step tests the exact boundary.
        Clock.ShiftCalendar(TimeSpan.FromSeconds(week - day - 1));
        Assert.False(battle.CheckPassWeek());
        Clock.ShiftCalendar(TimeSpan.FromSeconds(1));
        Assert.True(battle.CheckPassWeek());
    }

    [Fact]
    public void Fuel_stays_within_the_tank()
    {
        var railway = RailwayInfoMgr.data;
        // The tank holds 60 and is full at first. Changes are cut to the range from 0 to 60: 3 - 5
        // gives 0. Of the five changes four are announced.
        foreach (var (change, left) in ((double, double)[])[(0, 60), (100, 60), (-57, 3), (-5, 0), (12.5, 12.5)])
        {
            railway.AddFuelNum(change);
            Assert.Equal(left, railway.fuelNum);
        }
        Assert.Equal(4, Heard().Length);
    }

    [Fact]
    public void A_new_stage_begins_with_new_track_and_new_items()
    {
        var railway = RailwayInfoMgr.data;
        railway.stageData.CheckStageName("one");
        railway.stageData.GetItemInfo(5, 100).AddHp(-250);
        // The same name again keeps the items as they are. The damage of 250 to 100 points stops
        // at 0.
        railway.stageData.CheckStageName("one");
        Assert.Equal(0, railway.stageData.GetItemInfo(5, 100).leftHp);
        // Positions are cut towards zero: 2.7 and 2.2 both become 2, -0.5 and 0.4 both become 0.
        // The second piece thus falls on the same cell, and the first is returned with its type
        // unchanged.
        var piece = railway.railroadData.AddRailRoad(RailroadType.StraightL, 2.7f, 0, -0.5f);
        Assert.Same(piece, railway.railroadData.AddRailRoad(RailroadType.StraightR, 2.2f, 0, 0.4f));
        Assert.Equal((RailroadType.StraightL, "2|0|0", new Vector3(2, 0, 0)), (piece.type, piece.posId, piece.GetPosVec()));

        railway.ResetMapData();
        railway.AddMapLvl();
        // Another name gives the items their full 100 points again, while the track was cleared by
        // ResetMapData.
        railway.stageData.CheckStageName("two");
        Assert.Equal((100, null, 2, 0), (railway.stageData.GetItemInfo(5, 100).leftHp,
            railway.railroadData.GetRailRoad(2, 0, 0), railway.railwayMapIndex, railway.railwayMapRound));
        // After map 2 the index returns to 1 and the round goes up instead.
        railway.AddMapLvl();
        Assert.Equal((1, 1), (railway.railwayMapIndex, railway.railwayMapRound));
    }

    [Fact]
    public void The_train_grows_with_its_upgrades()
    {
        var railway = RailwayInfoMgr.data;
        Assert.Equal((1, 0), (railway.wagonData.GetWagonInfo(3)!.unlocked, railway.wagonData.GetWagonInfo(4)!.unlocked));
        Assert.Null(railway.wagonData.GetWagonInfo(13));
        var speed = railway.upgradeData.GetItemInfo((int)RailwayUpgradeTypeEnum.Speed);
        speed.Upgrade();
        speed.Upgrade();
        // The second upgrade has no effect and sends no event.
        Assert.Equal(1, speed.level);
        Assert.Equal(["OnRailwayItemLvlUp(1)"], Heard());
    }

    [Fact]
    public void A_mine_pays_by_its_level()
    {
        World.packData.AddPackItemData(1, 1, -1);
        var mine = RailwayInfoMgr.data.mineData.GetItemInfo(1);
        Assert.False(mine.BoostUpgradeTime(5));
        mine.SetUpgradeTime(SavedTime.In(100));
        // Evaluated from left to right: 100 - 60 leaves 40 s, the next 60 s finish the upgrade and
        // return true, and the third call finds nothing running.
        Assert.Equal((false, true, false), (mine.BoostUpgradeTime(60), mine.BoostUpgradeTime(60), mine.BoostUpgradeTime(60)));
        mine.GenProfit();
        Assert.Equal(0, PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Ore));
        for (var i = 0; i < 4; i++)
        {
            mine.AddLvl();
            mine.GenProfit();
        }
        // The level stops at 2 although AddLvl is called four times; the ore is the sum of all the
        // payments.
        Assert.Equal((2, 175), (mine.lvl, PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Ore)));
    }
}
