/*
 * Loads saves of earlier versions and checks that their records arrive in the present form,
 * version 10004. MigrationTests feeds in text through LoadText and counts on the small tables of
 * RecordsTest for its numbers. OldPlayerTests instead alters the records of a running game, sets
 * their version back and restarts, so that the changes are made while loading. Restarts also show
 * that a save already brought up to date is not changed again.
 */
using System.Linq;

namespace Quillmar.Game.Tests;

public class MigrationTests : RecordsTest
{
    /// <summary>
    /// The fields lack their outer braces, so that each test can add its own version and map data
    /// and close the object itself.
    /// </summary>
    const string OldWorld = """
        "strFirstStartTime":"05/01/2026 00:00:00","passDay":3,
        "packData":{"lstPackItem":[{"index":1,"groupId":1,"maxNum":10,"lstStackItems":[{"index":1,"propType":1,"stackCount":100}]}]},
        "buildingData":{"lstBuildingLockData":[{"index":1001,"unlocked":1},{"index":8801,"unlocked":1}],"lstMoneyItems":[{"buildingId":1001,"money":70,"num":3}]},
        "upgradeData":{"lstUpgradeInfo":[{"id":7,"level":3}]},
        "employeeData":{"lstBuidlingEmp":[{"index":9,"buildingId":1001,"empCount":2}],"lstMgrData":[{"index":1001,"ticket":4,"lvl":2}]},
        "vehicleHouseData":{"lstData":[{"buildId":5001,"timeLeft":1.5}]},
        "warehouseData":{"lstWareHouseData":[{"type":10,"buildId":101,"maxNum":5,"lstUnstackItems":[{"propType":10}]}]},
        "researchData":{"lstUpData":[{"id":1001,"lvlInMap":0,"lvl":2}]}
        """;

    [Fact]
    public void The_one_map_of_the_oldest_saves_becomes_the_last_of_its_maps()
    {
        // The space between the last two braces is needed: in a $$ literal two closing braces
        // together would be read as the end of an interpolation.
        LoadText<WorldData>($$"""{{{OldWorld}},"mapData":{"mapIndex":2} }""");
        var maps = World.mapData;
        Assert.Equal((10004, 2, 2, 1), (World.newVersion, maps.curMapIndex, maps.lastPlayNormalMapIndex, maps.curAgreementIndex));
        Assert.Equal([0, 1, 2], maps.lstPlayedMapIndex);

        // Nobody begins the new game with more than 5 coins.
        Assert.Equal((5, 5), (PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Coin), maps.mapCoinData.GetMapCoinsData(2).coin));
        Assert.Equal(70, maps.GetCurMapBuildingData().AddNewMoneyItem(1001).money);
        Assert.Equal(2, maps.GetCurMapEmpData().GetBuildingEmpDataById(9)!.empCount);
        Assert.Equal(3, maps.GetCurMapUpgradeData().GetUpgradeItem(7)!.GetCurrentLevel());
        Assert.Equal(1.5, maps.GetCurMapVehicleData().GetData(5001)!.timeLeft);
        Assert.True(maps.GetCurMapWarehouseData().IsWarehouseAvailable(101, ItemTypeEnum.Wood, -1));
        Assert.Equal(2, maps.commonMgrData.GetMgrData(1001)!.lvl);
        // Maps 0 and 1 lie before map 2 and count as finished, so every building in the tables of
        // RecordsTest is open there: soil 101, factories 1001 and 8801, vehicle 5001.
        foreach (var finished in (int[])[0, 1])
            Assert.Equal([101, 1001, 8801, 5001], maps.GetMapBuildingData(finished).lstBuildingLockData.Where(building =>
                building.unlocked == 1).Select(building => building.index));

        // One factory on each map; two steps of the upgrade on the last one. The record of the rebuilt factory is that of map 0.
        Assert.Equal(["1:70", "1:30", "1:50"],
            maps.mapStarData.lstMapStarData.OrderBy(map => map.mapId).Select(map => $"{map.starLevel}:{map.starExp}"));

        // Map 0 had its 70 from the rows 30 and 40 of the constants table. Were the experience
        // granted again at this load, it would not still be 70.
        Restart();
        Assert.Equal((10004, 70, 3), (World.newVersion, World.mapData.mapStarData.GetMapStarData(0).starExp,
            World.mapData.GetCurMapUpgradeData().GetUpgradeItem(7)!.GetCurrentLevel()));
    }

    [Theory]
    [InlineData(0, 100, 5, 10001)]
    [InlineData(0, 3, 3, 10001)]
    [InlineData(10001, 100, 100, 10002)]
    [InlineData(10002, 100, 100, 10003)]
    // Never written by any release: nobody loses his coins for it.
    [InlineData(-5, 100, 100, 10005)]
    [InlineData(1, 100, 100, 10005)]
    public void Each_version_is_made_up_for_once(int version, int coins, int expectedCoins, int firstChange)
    {
        LoadText<WorldData>($$"""{{{OldWorld.Replace("\"stackCount\":100", $"\"stackCount\":{coins}")}},"newVersion":{{version}},"mapData":{"curMapIndex":0,"lstPlayedMapIndex":[0]} }""");
        Assert.Equal((10004, expectedCoins), (World.newVersion, PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Coin)));
        // Here firstChange only tells whether the step to 10002 is among those made. Versions 0
        // and 10001 get the old building 1001 into the map's records; 10002 does not, nor do -5
        // and 1, whose 10005 lies beyond the present version.
        Assert.Equal(firstChange <= 10002, World.mapData.GetCurMapBuildingData().GetBuildingLockData(1001) != null);
    }
}

public class OldPlayerTests : YardTest
{
    [Fact]
    public void What_an_old_save_has_reached_is_open_at_once()
    {
        var upgrades = Maps.GetCurMapUpgradeData();
        foreach (var upgrade in TDUpgradeConfTable.dataList)
            if (upgrades.AddUpgradeItem(upgrade.id) != null)
                upgrades.GetUpgradeInfoDict()[upgrade.id].level = 9;
        // The levels were written straight into the records, so the stars must come from the steps
        // that follow 10002 when the game loads again.
        WorldInfoMgr.data.newVersion = 10002;
        Restart();
        Assert.True(Maps.GetMapStarLevel(0) >= BotToggleHelper.GetFunctionUnlockLevel(FunctionType.Railway));
        Assert.Equal((true, true), (RailwayInfoMgr.data.unlocked, Maps.mapStarData.unlockPlayerHouse));
    }
}
