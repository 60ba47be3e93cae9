/*
 * Guards the form of the five saved root records: the exact text of a new game, the text of every
 * kind of entry, and the files they go to. Fill creates the entries through the game's own
 * methods, and AllTexts turns the five records into text for comparison. The other tests restart
 * the game or move the calendar to see that changes are marked for saving, that loaded records
 * still work, and that daily counters are reset once for each new day.
 */
using System;
using System.IO;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class SaveRootTests : RecordsTest
{
    [Fact]
    public void New_saves_have_their_fixed_form_and_files()
    {
        // The whole text is compared, so a field that is added, renamed or moved shows up here.
        // The first start is kept as the beginning of the day, although the clock stands at noon.
        Assert.Equal("""
            {"strFirstStartTime":"05/04/2026 00:00:00","lastPlayTimeString":"0","passDay":0,"dailyAdCount":0,"playAdTotalCount":0,"dailySignedAdCount":0,"promotedLevel":-1,"guideData":{"lastFinishGuideIndex":0,"accumCoin":0,"cutCount":10,"pickUpCount":10,"stockInCount":10},"bonusData":{"leftBonusTime":-1,"dailyCount":0,"upgradeDailyCount":0,"upgradeLeftBonusTime":-1,"freeShopBonusTime":"","hasFreeMgr":0,"dailyMgrCount":0,"freeMgrBonusTime":"","dailySubscribeReward":0,"hasGemProvider":0,"gemProvideTimeTick":0,"gemProvideCount":20,"dailyTotalGemProvideCount":0,"firstBike":0,"hasBoughtBike":0},"signData":{"signDay":0,"signIndex":0,"signed":0,"lstSignAgainIds":[]},"adPromoData":{"promoChopCount":0,"promoSpdCount":0,"promoBagCount":0},"digData":{"digLevel":1,"diggerHeadLevel":1,"cleanerHeadLevel":1,"diggerEnergy":1000,"dailyRemainAdMineTimes":10,"dailyRemainAdOilTimes":10,"lastRecoverEnergyTime":"","diggerMineCount":0,"lstMinePieceData":[],"crystalLevel":0},"agreeInstantInter":0,"unpaidOfflineSec":0,"unpaidFurnitureMin":0}
            """, TextOf<GameData>());
        // A new game starts at version 10004 and so needs none of the conversion steps. The
        // records from before there were several maps are still written, empty, beside mapData.
        Assert.Equal("""
            {"strFirstStartTime":"05/04/2026 00:00:00","passDay":0,"playerPos":"0,0,0","packData":{"totalCostCoin":0,"totalCostGem":0,"totalGetCoin":0,"totalGetGem":0,"newPlayer":0,"lstPackItem":[]},"buildingData":{"mapId":0,"lstBuildingLockData":[],"lstBuildingSoilData":[],"lstMoneyItems":[]},"factoryData":{"lstData":[]},"upgradeData":{"mapId":0,"lstUpgradeInfo":[]},"warehouseData":{"mapId":0,"lstWareHouseData":[]},"employeeData":{"mapId":0,"lstBuidlingEmp":[],"lstMgrData":[],"hasResearcher":0},"vehicleHouseData":{"mapId":0,"lstData":[]},"boostData":{"lastBoostTS":"05/04/2026 12:00:00","boostLeftTime":0,"dailyBoostCount":0,"dailySuperBoost":0},"taskData":{"dailyTaskCount":0,"totalTaskCount":0,"lstDailyTasks":[]},"mapData":{"mapIndex":0,"lstPlayedMapIndex":[0],"curMapIndex":0,"lastPlayNormalMapIndex":0,"mapBuildingData":{"lstMapBuildsData":[]},"mapEmpData":{"lstEmpsData":[]},"mapUpgradeData":{"lstMapUpgradeData":[]},"mapVehicleData":{"lstMapVehiclesData":[]},"mapWarehouseData":{"lstMapWarehouseData":[]},"mapCoinData":{"lstMapCoinsData":[{"mapId":0,"coin":0,"lstCarried":[]}]},"mapStarData":{"lstMapStarData":[],"isBuyPassport":false,"unlockPlayerHouse":false},"commonMgrData":{"lstMgrData":[]},"curAgreementIndex":1},"furnitureTownData":{"level":1,"reviewExp":0,"reviewLvl":0,"reviewExpLong":0},"researchData":{"itemData":{"lstItems":[],"currentItem":-1,"currentFinishTS":null,"boostLimitCount":0},"lstUpData":[],"rVersion":0},"newVersion":10004,"owedData":{"lstRewards":[]}}
            """, TextOf<WorldData>());
        // passDay is -1 here, not 0: these records have not had their first daily reset, which is
        // why the test of daily things makes one before it begins.
        Assert.Equal("""
            {"strFirstStartTime":"05/04/2026 00:00:00","passDay":-1,"railroadData":{"lstRailroads":[]},"wagonData":{"lastWagonNodePosId":"","lstWagonInfos":[]},"stageData":{"lastStageName":"","lastExpandNodeId":"","lstItems":[]},"upgradeData":{"lstItems":[]},"mineData":{"lstItems":[]},"unlocked":false,"railwayMapIndex":1,"railwayMapRound":0,"railwayLevel":1,"fuelNum":60.0,"dailyFuelSupplyLeft":5}
            """, TextOf<RailwayData>());
        Assert.Equal("""
            {"strFirstStartTime":"05/04/2026 00:00:00","dailyRecord":0,"passDay":0,"passWeek":0,"playerExp":0,"playerLvl":1,"battleLvl":1,"chestData":{"chestLevel":1,"chestPiece":0,"chestCount":25,"chestOpenCount":0,"chestUpOverTime":null,"chestSupplyLeft":10,"found":null},"equipmentData":{"lstEquipments":[]}}
            """, TextOf<BattleData>());
        Assert.Equal("""{"buildData":{"lstDatas":[]},"resData":{"lstStackItems":[]}}""", TextOf<HometownData>());
        Assert.Equal(["OnDailyBonusUpdate()", "OnSignReset()", "OnNewDay()"], HeardWhileLoading);

        App.Close();
        // One file for each of the five records. The two names are pinned because a save is found
        // by its file name, and another name would leave the player with a new game.
        Assert.Equal(5, Directory.GetFiles(DataFolder.Of("cache")).Length);
        Assert.True(File.Exists(DataFolder.Of("cache/-1229496481")));
        Assert.True(File.Exists(DataFolder.Of("cache/704716707")));
    }

    /// <summary>One of everything that a save can hold.</summary>
    static void Fill()
    {
        // The arguments are index, group and size. The player's things go into pack 1, so it has
        // to exist before the coins and the wood are added.
        World.packData.AddPackItemData(1, 7, 30);
        PackMgr.S.AddPlayerItem(40, ItemTypeEnum.Coin);
        PackMgr.S.AddPlayerItem(ItemTypeEnum.Wood, 2);
        var maps = World.mapData;
        var buildings = maps.GetCurMapBuildingData();
        // 1L << 40 is 1099511627776, far more than an int holds, so a narrower field for the need
        // would be noticed.
        buildings.AddBuildingLockData(101, [new() { m_Type = ItemTypeEnum.Coin, m_Need = 1L << 40 }]);
        buildings.GetBuildingSoilData(3).lstPieceData.Add(
            new() { index = "1_2", soilState = SoilState.Growned, isBoardLeft = true, type = ItemTypeEnum.Wood });
        buildings.AddNewMoneyItem(101).AddMoney(9);
        maps.GetCurMapEmpData().AddBuildingNewEmp(101, 8).HireEmp();
        maps.GetCurMapUpgradeData().AddUpgradeItem(7);
        maps.GetCurMapVehicleData().AddData(5001, new Segment(), 2.5f);
        maps.GetCurMapVehicleData().GetData(5001)!.AddStoreCount(4);
        maps.GetCurMapWarehouseData().AddWareHouseData(101, ItemTypeEnum.Wood, 5).AddItem(ItemTypeEnum.Wood, 1);
        // Level 2 takes 100, so 130 is saved as level 2 with 30 experience.
        maps.mapStarData.AddCurMapExp(130);
        // One of the three tickets goes into the manager's first level, which leaves 2 tickets at
        // level 1 in the record.
        maps.commonMgrData.AddMgrTickets(1001, 3);
        // The handler is saved by its name and made from it, and the goal is read from text: "3"
        // becomes 3.0. The progress of 1.5 shows that fractions are kept.
        World.taskData.RecordTask(new() { uid = 100, handlerName = "CountedTask", goalInfo = "3" }).AddCurrent(1.5);
        // 600 seconds from noon give the finishing time of 12:10 in the record.
        World.researchData.itemData.DoItemResearch(4, 600, 2);
        World.researchData.GetUpInfo(1001)!.AddUpgradeLvl();
        World.factoryData.AddData(1, [10], []).AddProduceOut(101);
        Player.signData.RecordSignAgain(2);
        Player.digData.AddMinePieceData(1, 2, 3, 4);
        var railway = RailwayInfoMgr.data;
        // Places are saved in whole numbers with the fraction cut off: 2.7 becomes the 2 in
        // "-1|0|2".
        railway.railroadData.AddRailRoad(RailroadType.CornerLB, -1, 0, 2.7f).SetNextId("0|0|2");
        railway.wagonData.GetWagonInfo(2)!.SetSettleId(1001);
        // The stage starts with the full 100 passed in, so a loss of 0.1 leaves 99.9.
        railway.stageData.GetItemInfo(5, 100).AddHp(-0.1);
        railway.upgradeData.GetItemInfo(1).Upgrade();
        railway.mineData.GetItemInfo(1).AddLvl();
        HometownInfoMgr.data.buildData.GetData(1);
        // The count comes first and the type second, the other way round than in AddPlayerItem for
        // wood above.
        HometownInfoMgr.data.resData.AddItem(6, (int)ItemTypeEnum.WoodBoard);
        // 0.1f is written as 0.10000000149011612 because the float is widened to a double on
        // saving; 0.25 has an exact form and stays short.
        BattleInfoMgr.data.equipmentData.AddEquipment(new(3, 2, 1, 5, 6, 7, 8, 0.1f, 0.25f, 0, 2));
    }

    static string[] AllTexts() =>
        [TextOf<GameData>(), TextOf<WorldData>(), TextOf<RailwayData>(), TextOf<HometownData>(), TextOf<BattleData>()];

    [Fact]
    public void Every_record_has_its_fixed_form()
    {
        // Each line is a piece that must occur somewhere in the five texts, in any order. The
        // lines are split at '\n' alone, so the source must not have other line ends.
        const string Records = """
            "lstMinePieceData":[{"uid":1,"type":2,"price":3,"level":4}]
            "lstPackItem":[{"index":1,"groupId":7,"maxNum":30,"lstUnstackItems":[{"index":1,"propType":10,"extraIndex":2,"hasStoreIn":false}],"lstStackItems":[{"index":1,"propType":1,"stackCount":40}]}]
            "factoryData":{"lstData":[{"index":1,"lstTypesIn":[10],"lstTypesOut":[101]}]}
            "lstDailyTasks":[{"id":100,"handlerName":"CountedTask","current":1.5,"goal":3.0,"completed":0,"rewarded":0}]
            "lstMapBuildsData":[{"mapId":0,"lstBuildingLockData":[{"index":101,"needLefts":[1099511627776],"unlocked":0}],"lstBuildingSoilData":[{"index":3,"soilGroupId":-1,"lstPieceData":[{"index":"1_2","soilState":3,"isBoardUp":false,"isBoardDown":false,"isBoardRight":false,"isBoardLeft":true,"type":10}]}],"lstMoneyItems":[{"buildingId":101,"money":9,"num":3}]}]
            "lstEmpsData":[{"mapId":0,"lstBuidlingEmp":[{"index":8,"buildingId":101,"empCount":1}],"lstMgrData":[],"hasResearcher":0}]
            "lstMapUpgradeData":[{"mapId":0,"lstUpgradeInfo":[{"id":7,"level":1}]}]
            "lstMapVehiclesData":[{"mapId":0,"lstData":[{"buildId":5001,"timeLeft":2.5,"storeItemCounts":[4]}]}]
            "lstMapWarehouseData":[{"mapId":0,"lstWareHouseData":[{"type":10,"lstUnstackItems":[{"index":-1,"propType":10,"extraIndex":1,"hasStoreIn":false}],"buildId":101,"maxNum":5}]}]
            {"mapId":0,"starLevel":2,"starExp":30,"lstStarRewardState":[-1,-1,-1,-1],"lstPassportReward1State":[-1,-1,-1,-1],"lstPassportReward2State":[-1,-1,-1,-1],"lstPassportReward3State":[-1,-1,-1,-1]}
            "commonMgrData":{"lstMgrData":[{"index":1001,"ticket":2,"lvl":1}]}
            "researchData":{"itemData":{"lstItems":[],"currentItem":4,"currentFinishTS":"05/04/2026 12:10:00","boostLimitCount":2},"lstUpData":[{"id":1001,"lvl":0,"lvInMap":[1]}],"rVersion":0}
            "lstRailroads":[{"posId":"-1|0|2","type":7,"previousId":"","nextId":"0|0|2"}]
            "lstWagonInfos":[{"index":2,"unlocked":1,"settleId":1001}]
            "stageData":{"lastStageName":"","lastExpandNodeId":"","lstItems":[{"id":5,"leftHp":99.9}]}
            "upgradeData":{"lstItems":[{"typeId":1,"level":1}]}
            "mineData":{"lstItems":[{"id":1,"lvl":1,"upgradeFinishTimestamp":null}]}
            "buildData":{"lstDatas":[{"id":1,"unlockState":0,"prodAmount":0,"nextProdTime":null}]}
            "resData":{"lstStackItems":[{"index":1,"propType":103,"stackCount":6}]}
            "lstEquipments":[{"partId":3,"lvl":2,"qualityLvl":1,"sellPiece":5,"str":6,"sta":7,"dex":8,"extraAttrType":2,"critRatio":0.10000000149011612,"recoverRatio":0.25,"boostRatio":0.0}]
            """;
        Fill();
        var saved = string.Concat(AllTexts());
        Assert.All(Records.Split('\n'), record => Assert.Contains(record, saved));
    }

    [Fact]
    public void All_that_happened_is_there_after_a_restart()
    {
        Fill();
        // Taken before the restart, since the records are replaced by it. The same texts
        // afterwards mean that nothing was lost, added or converted, and as the day is the same no
        // event is told.
        var before = AllTexts();
        Restart();
        Assert.Equal(before, AllTexts());
        Assert.Empty(Heard());

        // What comes from the file is saved when it changes.
        WorldInfoMgr.Save();
        Assert.False(World.GetIsDataDirty());
        // The change is made deep inside a record that came from the file. It has to be passed up
        // through all its parents to the root, or it would not be saved.
        World.mapData.GetCurMapWarehouseData().GetHouseItemData(101, ItemTypeEnum.Wood)!.PopItem(0);
        Assert.True(World.GetIsDataDirty());
    }

    [Fact]
    public void Children_that_an_older_save_lacks_are_saved_too()
    {
        // Both texts leave out most of their children, which are then created with their first
        // values. These must report changes to the root just like children read from the file.
        LoadText<WorldData>("""{"strFirstStartTime":"05/04/2026 00:00:00","newVersion":10003}""");
        LoadText<GameData>("""{"passDay":0}""");
        // Saving first clears the marks of change, so that what is found after the restart was
        // marked by the three changes below.
        WorldInfoMgr.Save();
        PlayerInfoMgr.Save();
        World.mapData.GetCurMapEmpData().AddBuildingNewEmp(101, 8).HireEmp();
        World.researchData.itemData.ForceAddItem(3);
        // One of the ten cuts of the tutorial is used up, which makes the 9 expected after the
        // restart.
        Player.guideData.CheckCutCount();
        Restart();
        Assert.Equal((1, true, 9), (World.mapData.GetCurMapEmpData().GetBuildingEmpDataById(8)!.empCount,
            World.researchData.itemData.IsResearchDone(3), Player.guideData.cutCount));
    }

    [Fact]
    public void Workers_find_their_loads_again()
    {
        // A worker's pack is found by this index, so the same number must lead to the same pack
        // after loading. It is negative, unlike the player's 1.
        const int Worker = -10102;
        World.packData.AddPackItemData(Worker, 8, 4);
        PackMgr.S.AddRolePackItem(Worker, ItemTypeEnum.Wood, 0);
        Restart();
        Assert.Equal(1, PackMgr.S.GetRolePackItemCurrent(Worker, ItemTypeEnum.Wood));
    }

    [Fact]
    public void Daily_things_begin_anew_once_a_day()
    {
        // Changes one daily counter in each of eight records; State lists them in the same order,
        // so that a wrong number points to its record.
        void Use()
        {
            Player.AddPlayAdCount();
            Player.signData.DoSign();
            Player.adPromoData.AddPromoBag();
            Player.digData.UseDailyRemainAdOilTimes();
            World.boostData.AddBoostTime(120);
            World.taskData.AddTaskCount();
            BattleInfoMgr.data.chestData.TakeSupply();
            RailwayInfoMgr.data.SupplyFuelByAd();
        }

        (int, int, int, int, int, int, int, int) State() =>
            (Player.dailyAdCount, Player.signData.signed, Player.adPromoData.promoBagCount, Player.digData.dailyRemainAdOilTimes,
            World.boostData.dailyBoostCount, World.taskData.dailyTaskCount,
            BattleInfoMgr.data.chestData.chestSupplyLeft, RailwayInfoMgr.data.dailyFuelSupplyLeft);

        void ResetAll()
        {
            Player.ResetDailyData();
            World.ResetDailyData();
            BattleInfoMgr.data.ResetDailyData();
            RailwayInfoMgr.data.ResetDailyData();
        }

        // The railway's first reset is still to come, as its passDay of -1 shows. Made here, it
        // cannot be taken for a new day later on. Heard then drops the events told so far.
        ResetAll();
        Use();
        Heard();
        // Before midnight, and with the clock put back.
        foreach (var hours in (int[])[11, -48])
        {
            // Noon and 11 hours is 23:00 of the same day; 48 hours less is a day before the game
            // began. Neither may give the daily things back.
            Clock.ShiftCalendar(TimeSpan.FromHours(hours));
            ResetAll();
            Assert.Equal((1, 1, 1, 9, 1, 1, 9, 4), State());
        }
        Assert.Empty(Heard());

        // The 48 hours are made up for and 26 more are added: from 23:00 on the first day this
        // leads to 01:00 two days later, which gives the passDay of 2.
        Clock.ShiftCalendar(TimeSpan.FromHours(48 + 24 + 2));
        ResetAll();
        ResetAll();
        Assert.Equal((0, 0, 0, 10, 0, 0, 10, 5), State());
        // The second ResetAll adds no events. Two days passed in one step, yet each event is told
        // once, and the totals in the next check keep their 1 through the reset.
        Assert.Equal(["OnDailyBonusUpdate()", "OnSignReset()", "OnNewDay()", "OnBattleRankUpdate()"], Heard());
        Assert.Equal((2, 2, 1, 1), (World.passDay, Player.passDay, Player.playAdTotalCount, World.taskData.totalTaskCount));
    }

    [Fact]
    public void A_first_day_that_cannot_be_read_costs_no_new_days()
    {
        LoadText<GameData>("""{"strFirstStartTime":"yesterday","passDay":40}""");
        // Without a readable first day the number of days cannot be worked out, so the saved 40
        // stands and counting goes on from it: one day later it is 41.
        Assert.Equal(40, Player.GetPassDay());
        Clock.ShiftCalendar(TimeSpan.FromDays(1));
        Player.ResetDailyData();
        Assert.Equal(41, Player.passDay);
    }

    [Fact]
    public void The_players_place_is_kept_as_text()
    {
        World.UpdatePlayerPos(2.04f, 0, -3.06f);
        // Each coordinate is rounded to one decimal, so 2.04 becomes 2.0 and -3.06 becomes -3.1.
        // The text is looked up in the preferences, not in the world's record.
        Assert.Equal("2.0,0.0,-3.1", Preferences.GetText("pp_player_position"));
    }
}
