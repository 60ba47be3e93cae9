/*
 * Loads saves whose text is well formed but whose values are impossible, and checks what the
 * records make of them. Numbers out of range are brought to the nearest allowed value, entries of
 * an unknown type are dropped, and a time that cannot be read does not stop its timer. A record
 * that is null makes the whole load fail instead. LoadText needs the tables, which supply the
 * highest levels, to be parsed before it.
 */
using System;
using Tolvane;

namespace Quillmar.Game.Tests;

/// <summary>Saves that can be read, but hold what the game never wrote.</summary>
public class NonsenseTests : RecordsTest
{
    [Fact]
    public void Numbers_come_back_to_where_they_can_be()
    {
        // Two speed rows belong to upgrade 9, which makes 2 its highest level; the saved 99999
        // comes down to that.
        Parse(TDUpgradeConfTable.metaData, "Id Handler", "9 Quillmar.Game.MoveSpdUpHandler");
        Parse(TDMoveSpdConfTable.metaData, "Id UpgradeId Speed", "1 9 5", "2 9 6");
        LoadText<WorldData>("""
            {"strFirstStartTime":"05/04/2026 00:00:00","newVersion":10003,
            "packData":{"lstPackItem":[{"index":1,"maxNum":-1,"lstStackItems":[{"propType":2,"stackCount":-1},{"propType":999,"stackCount":5}]}]},
            "mapData":{"mapUpgradeData":{"lstMapUpgradeData":[{"mapId":0,"lstUpgradeInfo":[{"id":9,"level":99999}]}]},
            "commonMgrData":{"lstMgrData":[{"index":1001,"lvl":99}]}}}
            """);
        var pack = World.packData.GetPackDataByIndex(1)!;
        Assert.Equal((-1, 0), (pack.maxNum, Assert.Single(pack.lstStackItems).stackCount));
        var upgrade = World.mapData.GetMapUpgradeData(0);
        Assert.Equal((2, 2), (upgrade.GetUpgradeItem(9)!.GetCurrentLevel(), upgrade.GetUpgradeInfoDict()[9].level));
        Assert.True(World.mapData.commonMgrData.GetMgrData(1001)!.IsLevelMax());
        ExpectLog("A saved StackableItemData is left out: there is no ItemTypeEnum 999");

        LoadText<RailwayData>("""
            {"railroadData":{"lstRailroads":[{"posId":"-3|0|0","type":77}]},"mineData":{"lstItems":[{"id":1,"lvl":50}]},
            "stageData":{"lstItems":[{"id":1,"leftHp":1e300}]}}
            """);
        var railway = RailwayInfoMgr.data;
        Assert.Empty(railway.railroadData.lstRailroads);
        // Mine level 50 ends at the last row of the mine table, whose profit is 50, and 1e300 hit
        // points end at the 100 that the caller passes as the full amount.
        Assert.Equal((50, 100), (railway.mineData.GetItemInfo(1).GetConf()!.profit, railway.stageData.GetItemInfo(1, 100).leftHp));
    }

    [Fact]
    public void Nobody_waits_for_a_time_that_cannot_be_read_or_never_comes()
    {
        LoadText<GameData>("""
            {"strFirstStartTime":"05/04/2026 00:00:00","passDay":0,"signData":{"signDay":1000000},"bonusData":{"leftBonusTime":1000000},
            "digData":{"digLevel":-1,"diggerEnergy":500,"lastRecoverEnergyTime":"soon"}}
            """);
        Assert.Equal((1, Define.DAILY_EXTRA_BONUS_DURATION_SEC), (Player.digData.digLevel, Player.bonusData.leftBonusTime));
        // One recovery time and three seconds to spare bring exactly one portion of energy,
        // although "soon" gives no time to count from.
        Play(DigDefine.ENERGY_RECOVER_TIME + 3);
        Assert.Equal(500 + DigDefine.ENERGY_RECOVER_COUNT, Player.digData.diggerEnergy);
        Quillmar.Engine.Clock.ShiftCalendar(TimeSpan.FromDays(3));
        Assert.True(Player.signData.CanSign());
    }

    /// <summary>Else the world would begin anew without a word, while a good copy lies beside it.</summary>
    [Theory]
    [InlineData("""{"mapData":null,"packData":null}""")]
    [InlineData("""{"newVersion":10003,"mapData":{"mapStarData":null}}""")]
    public void A_save_without_its_records_is_damaged(string text)
    {
        // LoadText insists on success, so the loader is called directly here. A record written as
        // null is refused, unlike one whose key is missing, which SaveRootTests expects to be
        // filled in.
        DataClassHandler<WorldData>.ENCRY = false;
        Assert.False(DataClassHandler<WorldData>.LoadFromDataString(text));
        ExpectLog("is empty");
    }
}
