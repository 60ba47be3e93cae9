using System;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text;
using Quillmar.Content;
using Quillmar.Engine;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Game.Tests;

/// <summary>What the tables answer, on small tables of their own.</summary>
public class QueryTests : GameTest
{
    /// <summary>Cells are parted by blanks; "_" is an empty one.</summary>
    static byte[] File(string columns, params string[] rows)
    {
        // The names fill all three head lines, the one for types included, so these small tables
        // carry no real types.
        var names = columns.Split(' ');
        // A cell cannot hold a blank itself, since each blank starts a new one.
        var lines = rows.Select(row => string.Join('\t', row.Split(' ').Select(cell => cell == "_" ? "" : cell)));
        // The empty string at the end gives the last row its line feed.
        return Encoding.UTF8.GetBytes(
            string.Join('\n', [string.Join('\t', names), string.Join('\t', names), string.Join('\t', names), .. lines, ""]));
    }

    [Fact]
    public void Levels_follow_the_order_of_the_file()
    {
        TDWorkerCountConfTable.Parse(File("Id UpgradeId Count CostId CostVal", "7 5 0 1 0", "9 6 3 1 10", "3 5 1 1 1500.75"));
        // Row 9 belongs to another upgrade. The other two keep their places in the file, 7 before
        // 3, although their ids fall.
        Assert.Equal([7, 3], TDWorkerCountConfTable.GetConfsByUpgradeId(5)!.ConvertAll(row => row.id));
        // The fraction of 1500.75 is dropped, not rounded up.
        Assert.Equal(1500, TDWorkerCountConfTable.GetData(3)!.costLongVal);
        Assert.Null(TDWorkerCountConfTable.GetConfsByUpgradeId(4));
    }

    [Fact]
    public void Prices_stay_beyond_the_last_level()
    {
        TDItemPriceUpgradeConfTable.Parse(File("Id TypeId ExtraId SellVal Pieces", "1 10 2 10 3", "2 10 2 16777217 1", "3 10 3 _ 1"));
        ExpectLog("ItemPriceUpgradeConf.txt, line 6, column SellVal: the row is left out");
        // 16777217 is 2^24 + 1, the first whole number that single precision cannot hold, and
        // comes back as 16777216. Level 9 lies beyond the two rows and gets the price of the last.
        Assert.Equal([3, 16777216, 16777216], new[] { 1, 2, 9 }.Select(level => TDItemPriceUpgradeConfTable.GetPriceByLevel(10, 2, level)));
        // The bonus price of the same row keeps the last unit.
        Assert.Equal(16777217, TDItemPriceUpgradeConfTable.GetBonusPriceByLevel(10, 2, 9));
        // A row that was left out and a type that never existed both cost 0.
        Assert.Equal((0, 0),
            (TDItemPriceUpgradeConfTable.GetPriceByLevel(10, 3, 1), TDItemPriceUpgradeConfTable.GetBonusPriceByLevel(11, 2, 1)));
    }

    [Fact]
    public void One_row_gives_the_prices_of_many_levels()
    {
        TDItemPriceUpgradeConfTable.Parse(File("Id TypeId ExtraId SellVal Pieces Levels Growth", "1 10 2 1.5 15 9 50"));
        // From 1.5 the price grows by half at each level: 7.59 at level 5 becomes 8. Levels 2 and
        // 3 would round to 2 and 3, but 3 and 4 are expected, so no level repeats the price before
        // it.
        Assert.Equal([2, 3, 4, 5, 8, 11, 17, 26, 38],
            Enumerable.Range(1, 9).Select(level => TDItemPriceUpgradeConfTable.GetPriceByLevel(10, 2, level)));
        // Level 8 has the same bonus price as its normal one, 26. The last level has twice its 38.
        Assert.Equal((26, 76), (TDItemPriceUpgradeConfTable.GetBonusPriceByLevel(10, 2, 8), TDItemPriceUpgradeConfTable.GetBonusPriceByLevel(10, 2, 9)));
    }

    [Fact]
    public void Stars_are_found_by_level_and_by_number()
    {
        // Stars 2 and 3 share level 8 and differ only in their limit, which shows which of them
        // each query picks.
        TDResearchUpgradeConfTable.Parse(
            File("Id BuildingId UpgradeId BindUpgradeId Level NextLimitLevel", "1 1001 5 6 4 8", "2 1001 5 6 8 12", "3 1001 5 6 8 20"));
        // Stars are numbered from 1 within a building; 0 and 4 are outside and find nothing.
        Assert.Equal([0, 1, 2, 3, 0],
            new[] { 0, 1, 2, 3, 4 }.Select(star => TDResearchUpgradeConfTable.GetConfByBuildingId(1001, star)?.id ?? 0));
        Assert.Equal(2, TDResearchUpgradeConfTable.GetConfById(5, 8)!.id);
        // The first star at or above the level is found: 4 still gives star 1, 5 gives star 2, and
        // nothing follows 9.
        Assert.Equal([1, 1, 2, 0],
            new[] { 0, 4, 5, 9 }.Select(level => TDResearchUpgradeConfTable.GetNextLevelConfById(5, level)?.id ?? 0));
        // A star covers the levels above its own up to and including its limit: 8 still belongs to
        // star 1, 9 to star 2 and 20 to star 3. Level 4 comes before all of them.
        Assert.Equal([0, 1, 1, 2, 3],
            new[] { 4, 5, 8, 9, 20 }.Select(level => TDResearchUpgradeConfTable.GetLastLevelConfById(5, level)?.id ?? 0));
        Assert.Equal((3, 3),
            (TDResearchUpgradeConfTable.GetConfByIncomeUpId(6, 3)?.id, TDResearchUpgradeConfTable.GetConfsByProdSpdUpId(5)?.Count));
        // Upgrade 9 is unknown, and 6 is the income upgrade, not the one for speed. The assertion
        // holds only if both queries give null.
        Assert.Null(TDResearchUpgradeConfTable.GetConfById(9, 8) ?? TDResearchUpgradeConfTable.GetConfByProdSpdUpId(6, 1));
    }

    [Fact]
    public void Rewards_of_several_kinds_are_taken_apart()
    {
        TDMapStarLevelRewardTable.Parse(File("Id RewardIcon RewardTypes LevelRewards LevelRewardParams",
            "1 a|b Gem|MgrTicket 5|100 _", "2 a Diamond 5 _", "3 a|b MgrTicket|Coin 1|2 12"));
        ExpectLog("line 5, column RewardTypes: the row is left out");
        Assert.Equal([new(SignRewardType.Gem, "a", 5, 0), new(SignRewardType.MgrTicket, "b", 100, 0)],
            TDMapStarLevelRewardTable.GetData(1)!.rewardInfos);
        // Only the first reward has a parameter; a missing one counts as 0.
        Assert.Equal([12, 0], TDMapStarLevelRewardTable.GetData(3)!.rewardInfos.ConvertAll(reward => reward.rewardParam));
    }

    [Theory]
    [InlineData("7", 7, 7)]
    [InlineData("4~10", 4, 10)]
    [InlineData("51+", 51, -1)]
    public void Ranks_are_read(string rank, int first, int last)
    {
        // "first" is no rank, so its row is dropped and the single row below is the one under
        // test. One number is both ends of the range, and "51+" has no end, written as -1.
        TDBattleRankRewardConfTable.Parse(File("Id Type Rank", "1 1 " + rank, "2 1 first"));
        ExpectLog("line 5, column Rank: the row is left out");
        var row = Assert.Single(TDBattleRankRewardConfTable.GetTypeRewards(1)!);
        Assert.Equal((first, last), (row.minRank, row.maxRank));
        Assert.Null(TDBattleRankRewardConfTable.GetTypeRewards(0));
    }

    [Fact]
    public void Levels_of_the_railway_count_from_one_or_from_zero()
    {
        TDRailwayManagerConfTable.Parse(File("Id Quality DmgVal", "1 1 5", "2 1 6"));
        TDRailwayMineConfTable.Parse(File("Id MineIndex", "1 5", "2 6", "3 5"));
        TDRailwayUpgradeConfTable.Parse(File("Id TypeId CostVal", "1 1 30000000000", "2 1 0", "3 1 many"));
        ExpectLog("line 6, column CostVal: the row is left out");
        // Managers count from level 1, so -1 and 0 find nothing. Levels past the end get the last
        // row.
        Assert.Equal([0, 0, 1, 2, 2], new[] { -1, 0, 1, 2, 9 }.Select(level => TDRailwayManagerConfTable.GetMgrConf(1, level)?.id ?? 0));
        // Mines count from 0: rows 1 and 3 belong to index 5 and are its levels 0 and 1. Below 0
        // there is none.
        Assert.Equal([0, 1, 3, 3, 3],
            new[] { -1, 0, 1, 2, 9 }.Select(level => TDRailwayMineConfTable.GetConfByIndexLvl(5, level)?.id ?? 0));
        // Upgrades count from 0 as well, but a level below that gets the first row instead of
        // nothing.
        Assert.Equal([1, 1, 2, 2, 2], new[] { -1, 0, 1, 2, 9 }.Select(level =>
            TDRailwayUpgradeConfTable.GetConfByTypeAndLevel(RailwayUpgradeTypeEnum.Speed, level)?.id ?? 0));
        // 30000000000 is beyond the range of an int, so the price must be kept as a long.
        Assert.Equal(30000000000, TDRailwayUpgradeConfTable.GetData(1)!.longCostVal);
        Assert.Null(TDRailwayUpgradeConfTable.GetConfByTypeAndLevel(RailwayUpgradeTypeEnum.Dmg, 0));
    }

    [Fact]
    public void Things_beside_the_rails_have_one_value_each()
    {
        // Row 2 names thing 1 twice, row 3 gives no value and row 4 is empty, so only row 1 stays.
        TDRailwayLevelConfTable.Parse(File("Id ItemValue", "1 1#0.5|6#2|7#1.5", "2 1#1|1#2", "3 1", "4 _"));
        Assert.Equal(new() { [1] = 0.5f, [6] = 2, [7] = 1.5f }, Assert.Single(TDRailwayLevelConfTable.dataList).dictItemInfos);
        ExpectLog("line 7, column ItemValue: the row is left out");
    }

    [Theory]
    [InlineData("2500", 2500, 2500)]
    [InlineData("12000000000", 12000000000, 12000000000)]
    [InlineData("2,500", -1, 99999999999999)]
    public void Town_levels_without_a_price_cannot_be_reached(string text, long price, long exp)
    {
        // "2,500" is not read as a number. The rows stay, but get a price of -1 and a need of
        // 99999999999999.
        TDTownTable.Parse(File("Id UpgradeCost", "1 " + text));
        TDFurnitureReviewConfTable.Parse(File("Id Exp", "1 " + text));
        Assert.Equal((price, exp), (TDTownTable.GetData(1)!.upgradeCostVal, TDFurnitureReviewConfTable.GetData(1)!.needExp));
    }

    [Fact]
    public void Qualities_are_drawn_by_their_shares()
    {
        TDBattleChestConfTable.Parse(File("Id Level NormalRatio GoodRatio ExcellentRatio", "1 3 0.5 0.25 0.25", "2 3 1 0 0"));
        // The weights are running sums: 0.5, then 0.75, then 1. Qualities without a column add
        // nothing and stay at 1. Of two rows for one level, the first answers.
        Assert.Equal([0.5f, 0.75f, 1, 1, 1, 1], TDBattleChestConfTable.GetLevelChestConf(3)!.weights);
        TDBattleEquipQualityConfTable.Parse(File("Id CritRatio RecoverRatio", "1 0.2|0.1 0.1|0.3"));
        // The range "0.2|0.1" ends below its start, so the start is taken and nothing is drawn.
        Assert.Equal(0.2f, TDBattleEquipQualityConfTable.GetData(1)!.ranCritRatio);
        Assert.InRange(TDBattleEquipQualityConfTable.GetData(1)!.ranRecRatio, 0.1f, 0.3f);
    }

    [Fact]
    public void Every_look_of_a_worker_can_be_drawn()
    {
        TDRoleWorkerConfTable.Parse(File("Id Prefabs", "1 a|b|c", "2 _"));
        // With even odds, 200 draws miss one of three looks almost never. They come in random
        // order and are sorted before the comparison.
        Assert.Equal(["a", "b", "c"], Enumerable.Range(0, 200)
            .Select(_ => TDRoleWorkerConfTable.GetData(1)!.GetRandomPrefab()).Distinct().Order());
        Assert.Null(TDRoleWorkerConfTable.GetData(2)!.GetRandomPrefab());
    }

    [Fact]
    public void Models_of_items_are_loaded_once()
    {
        Assets.Register(typeof(GameContent).Assembly);
        // The prefabs are variants counted from 0: "Missing" does not exist, "Pre_Crystal" does.
        // The id 10 is the one that ItemTypeEnum.Wood stands for.
        TDItemConfTable.Parse(File("Id Icon Prefab PosOffset RecyclePrice", "10 _ Missing|Pre_Crystal 1|2|3 25"));
        Assert.Equal((new(1, 2, 3), 25), TDItemConfTable.GetData(10) is { } row ? (row.offsetPos, row.recyclePriceVal) : default);
        var answers = new List<string>();
        Ask(1);
        // The first request has to load the model, so its answer comes only with the next frame.
        Assert.Empty(answers);
        Frames(1);
        Ask(1);
        Ask(2);
        TDItemConfTable.GetItemIcon(ItemTypeEnum.Wood, icon => answers.Add(icon == null ? "none" : "icon"));
        // The first two answers are the late one and the one for the loaded model, which came at
        // once. A variant past the end and an empty icon also answer at once, with nothing.
        Assert.Equal(["Pre_Crystal", "Pre_Crystal", "none", "none"], answers);
        Ask(0);
        Frames(1);
        ExpectLog(">>>>> not find item prefab: Missing");
        // A model that cannot be found still answers, so a caller is not left waiting.
        Assert.Equal(5, answers.Count);

        void Ask(int variant) => TDItemConfTable.GetItemPrefab(ItemTypeEnum.Wood, prefab => answers.Add(prefab?.Name ?? "none"), variant);
    }

    [Fact]
    public void Guides_know_their_steps()
    {
        TDGuideStepTable.Parse(File("Id GuideID Trigger KeyFrame", "9 1 a 1", "5 2 _ true", "3 1 b 0"));
        // First and last step follow the file, so guide 1 goes from 9 to 3 although the ids fall.
        Assert.Equal([9, 3], TDGuideStepTable.GetDataAsGuideID(1).ConvertAll(step => step.id));
        Assert.Equal((9, 3, true), (TDGuideStepTable.GetGuideFirstStep(1)!.id,
            TDGuideStepTable.GetGuideLastStep(1)!.id, TDGuideStepTable.GetGuideFirstStep(2)!.keyFrame));
        // An empty cell gives an empty string, but a column that the file lacks leaves the
        // property null.
        Assert.Equal(("", null), (TDGuideStepTable.GetData(5)!.trigger, TDGuideStepTable.GetData(5)!.commonParam));
        // An unknown guide gives an empty list, where the upgrade tables give null.
        Assert.Empty(TDGuideStepTable.GetDataAsGuideID(3));
    }

    [Fact]
    public void Ad_units_are_found_by_their_network()
    {
        TDAdConfigTable.Parse(File("Id AdType AdInterface AdPlatform Birthday",
            "a 1 Inter0 MAX 2001_5_7", "b 2 Reward0 max 2001_5", "c 2 Reward0 pellumo 2001_2_30"));
        // Blanks around the name and the case of its letters do not matter on either side.
        Assert.Equal(["a", "b"], TDAdConfigTable.GetAdDataByPlatform(" Max ").ConvertAll(unit => unit.id));
        Assert.Equal(["b"], TDAdConfigTable.GetAdDataByPlatformAndType("max", 2).ConvertAll(unit => unit.id));
        // A date without a day and the 30th of February both become null, while their rows stay.
        Assert.Equal([new(2001, 5, 7), null, null], TDAdConfigTable.dataList.ConvertAll(unit => unit.birthdayDate));

        // The new list takes the place of the three parsed units, and its platform is stored in
        // small letters.
        TDAdConfigTable.RefreshDataList([new("d", 2, "Reward0", "MAX", 9, "unit", "other")]);
        Assert.Equal(("max", "unit", 9), TDAdConfigTable.GetData("d") is { } unit ? (unit.adPlatform, unit.unitIDIos, unit.ecpm) : default);
        Assert.Equal(1, TDAdConfigTable.count);
    }

    [Fact]
    public void Apps_have_details_in_the_players_language()
    {
        TDAppConfigTable.Parse(File("Id Value", "com.a Android", "com.a.name Apple",
            "com.a.name_de Apfel", $"{App.Identifier} Universal", "com.b Other"));
        // Details are rows whose id is the app's id with an ending such as ".name"; a missing one
        // gives an empty text.
        Assert.Equal(("Apple", ""), (TDAppConfigTable.GetConfigHandler("com.a")!.name, TDAppConfigTable.GetConfigHandler("com.a")!.desc));
        I18Mgr.S.SetLang("de");
        // "com.a" is the only choice: the running app is not offered and "Other" is no kind that
        // counts. Its name now comes from the row ending in "_de".
        Assert.Equal("Apfel", TDAppConfigTable.GetRandomExtensionConfig()!.name);
        // This replaces the earlier rows, so only the running app is left and there is nothing to
        // offer.
        TDAppConfigTable.Parse(File("Id Value", $"{App.Identifier} Universal"));
        Assert.Null(TDAppConfigTable.GetRandomExtensionConfig());
    }

    [Theory]
    [InlineData("key_app_state Online", true)]
    [InlineData("key_app_state offline", false)]
    [InlineData("other offline", true)]
    public void The_game_is_online_unless_somebody_says_otherwise(string row, bool online)
    {
        TDRemoteConfigTable.Parse(File("Id Value", row, "list 1#2"));
        // Only "offline" under key_app_state takes the game offline; the same word under another
        // key changes nothing.
        Assert.Equal(online, ConfigMgr.S.isAppOnline);
        Assert.Equal([1, 2], TDRemoteConfigTable.QueryIntList("list", []));
        Assert.Equal(4, TDRemoteConfigTable.QueryInt("none", 4));
    }

    [Fact]
    public void Half_of_the_players_get_another_table_if_there_is_one()
    {
        Preferences.Set(ABMgr.S.GetKeyByType(ABTestEnum.GameConf), 1);
        // The player is in the test half, but without a file for the other table the normal one is
        // used.
        Assert.Same(TDBackpackConfTable.metaData, TDBackpackConfTable.GetABMetaData());
        var folder = FilePath.GetPersistentPath("Res/config/");
        // The two endings differ in case, and both must be found. System.IO.File is written out
        // because the method File above hides the class.
        foreach (var name in (string[])["BackpackConf_Test", "FurnitureSupply_test"])
            System.IO.File.WriteAllBytes(folder + name + ".txt", File("Id", "1"));
        Assert.Equal(("BackpackConf_Test", "FurnitureSupply_test"),
            (TDBackpackConfTable.GetABMetaData().tableName, TDFurnitureSupplyTable.GetABMetaData().tableName));
        Preferences.Set(ABMgr.S.GetKeyByType(ABTestEnum.GameConf), 0);
        // The test file is still there, so the group alone leads back to the normal table.
        Assert.Equal("BackpackConf", TDBackpackConfTable.GetABMetaData().tableName);
    }

    [Fact]
    public void A_player_stays_in_his_half()
    {
        var groups = Enumerable.Range(0, 40).Select(_ =>
        {
            // Clearing the preferences makes the next call draw a group anew; the call after it
            // must then repeat that draw.
            Preferences.DeleteAll();
            var group = ABMgr.S.GetGroup(ABTestEnum.GameConf);
            Assert.Equal(group, ABMgr.S.GetGroup(ABTestEnum.GameConf));
            return group;
        });
        // With even odds, 40 draws all fall into one group about once in 2^39 runs.
        Assert.Equal([0, 1], groups.Distinct().Order());
    }
}
