/*
 * Holds the shipped tables and the configured assets to the rules that the player's progress rests
 * on. The tests do not depend on each other: each walks its rows in their given order and hands
 * conditions to Rule and text keys to HasText. Where entries build on earlier ones, a set called
 * before gathers the ids already passed, so the order of the entries is checked along with their
 * links. Products and IsChest are shared by the tests whose rewards lead to a product.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

/// <summary>Managers, research, stars, the furniture town, and what is configured beside the tables.</summary>
public class ProgressTests : ShippedTest
{
    static List<IapItemConf> Products => Assets.Get<IapItemSO>("Config/IapItemConfig")!.productConfs;
    /// <summary>
    /// Product ids are strings, so callers with a number format it first. An existing product of
    /// another type is no chest.
    /// </summary>
    static bool IsChest(string product) => Products.Exists(conf => conf.productId == product && conf.type == IapItemTypeEnum.MgrLottery);

    [Fact]
    public void Managers_help_the_building_they_are_listed_with()
    {
        foreach (var row in TDManagerConfTable.dataList)
        {
            var (yard, factory) = (TDSoilConfTable.Find(row.id), TDFactoryConfTable.Find(row.id));
            // A yard asks for bonus 1 and a factory for 2. A manager with neither fails at the
            // second half, where his line is compared with null.
            Rule(row, row.bonusType == (yard != null ? 1 : factory != null ? 2 : 0)
                && row.prodLineId == (yard?.prodLineId ?? factory?.prodLineId));
            Rule(row, row.mgrIcon != "" && row.mgrPrefab != "" && row.buildIcon != "");
            foreach (var key in (string[])[row.name, row.buildDes, $"Manager_line{row.prodLineId}"])
                HasText(row, key);
        }
    }

    [Fact]
    public void Research_leads_from_one_project_to_the_next_and_to_the_stars()
    {
        var before = new HashSet<int>();
        foreach (var row in TDResearchConfTable.dataList)
        {
            // The first project, and no other, has no preconditions. The rest may name only
            // projects further up, which rules out circles.
            Rule(row, (row.lstPreConditions.Count == 0) == (before.Count == 0) && row.lstPreConditions.All(before.Contains)
                && row.lstPreConditions.Distinct().Count() == row.lstPreConditions.Count);
            Rule(row, TDFactoryConfTable.Find(row.preBuildingId) != null
                && row.costType == (int)ItemTypeEnum.Gem && row.cost > 0 && row.duration > 0 && row.boostSec > 0);
            HasText(row, row.name);
            Rule(row, TDLanguageTable.Get(row.des).Contains("{0}"));
            // Added after the checks, so that a project cannot count as its own precondition.
            before.Add(row.id);
        }

        foreach (var stars in TDResearchUpgradeConfTable.dataList.ListsBy(row => row.buildingId).Values)
        {
            // The rows are grouped by building, so the first one speaks for the whole group.
            var factory = TDFactoryConfTable.GetData(stars[0].buildingId)!;
            // saved is what the stars before the current one have already added to the speed; it
            // starts at 0 for each building.
            var (speeds, saved) = (TDProdSpdConfTable.GetConfsByUpgradeId(factory.efficiencyUpId)!, 0f);
            var top = speeds.Count;
            Rule(stars[0], factory.id < 8000 && stars.Count <= 5 && Counts(stars.Select(row => row.progress)));
            // Each star's limit is the level of the next star, and the last one's is the top
            // level. Stars at levels 4 and 8 with 12 speed levels need the limits 8 and 12.
            Rule(stars[0], Rises(stars.Select(row => row.level)) && stars[^1].level <= top
                && stars.Select(row => row.nextLimitLevel).SequenceEqual(stars.Skip(1).Select(row => row.level).Append(top)));
            Rule(stars[0], Rises(stars.Select(row => row.prodSpdAdd)) && Rises(stars.Select(row => row.incomeAdd)));
            // The icon a star announces as the next must be the one the following star shows.
            Rule(stars[0], stars.Skip(1).Select(row => row.buildIcon).SequenceEqual(stars.SkipLast(1).Select(row => row.nextBuildIcon)));
            foreach (var row in stars)
            {
                // The research a star needs must open just this star's level; a missing project
                // gives null and fails as well.
                Rule(row, row.upgradeId == factory.efficiencyUpId && row.bindUpgradeId == factory.incomeUpId
                    && TDResearchConfTable.Find(row.needResearchId)?.upgradeLevel == row.level);
                Rule(row, row.cost > 0 && row.costType == (int)ItemTypeEnum.Gem
                    && row.buildIcon != "" && row.nextBuildIcon != "" && row.newPrefab != "");
                // Whoever pays for a star notices it.
                Rule(row, (row.prodSpdAdd - saved) / (speeds[row.level - 1].efficiency - saved) is > 0.08f and < 0.15f);
                // The next star's gain is measured from here. With an efficiency of 3, 0.2 saved
                // and a new sum of 0.5, the gain is 0.3 / 2.8, about 0.107, and lies within the
                // bounds.
                saved = row.prodSpdAdd;
            }
        }
    }

    [Fact]
    public void Every_star_level_has_its_rewards()
    {
        // The cast accepts any number, but an id outside the enum turns into digits instead of a
        // name.
        foreach (var row in TDMapStarConstTable.dataList)
            Rule(row, row.enumType == ((MapExpType)row.id).ToString());
        // One row for each enum value, in the order of the values: a missing, extra or misplaced
        // row fails.
        Assert.Equal(Enum.GetValues<MapExpType>().Select(type => (int)type), TDMapStarConstTable.dataList.Select(row => row.id));

        var levels = TDMapStarLevelTable.dataList;
        // The first level is where everybody starts, so it costs nothing and grants nothing. That
        // is why the next loop skips it.
        Rule("stars", Counts(levels.Select(row => row.id)) && levels.Count >= 10
            && levels[0] is { level: 1, exp: 0, levelReward: 0, passRewardFree: 0, passRewardAd: 0, passRewardIap: 0 });
        foreach (var row in levels.Skip(1))
        {
            // All four rewards must exist from the second level on; 0 is no longer taken for
            // "none" unless a reward has that id.
            Rule(row, row.exp > 0 && row.level == row.id
                && ((int[])[row.levelReward, row.passRewardFree, row.passRewardAd, row.passRewardIap])
                .All(reward => TDMapStarLevelRewardTable.Find(reward) != null));
            // The chest of a level cannot pay them.
            Rule(row, !TDMapStarLevelRewardTable.GetData(row.levelReward)!.rewardInfos.Exists(reward =>
                reward.rewardType == SignRewardType.MgrTicket));
        }
        foreach (var row in TDMapStarLevelRewardTable.dataList)
        {
            // The lists run side by side, so "a|b" for the icons needs two amounts, as in "5|100",
            // and two parsed rewards.
            Rule(row, row.rewardInfos.Count == row.rewardIcon.Split('|').Length
                && row.rewardInfos.Count == row.levelRewards.Split('|').Length);
            // The parameter of a manager ticket is the id of a product, which must be one of the
            // chests.
            Rule(row, row.rewardInfos.All(reward => reward.icon != "" && reward.rewardCount > 0
                && (reward.rewardType != SignRewardType.MgrTicket || IsChest($"{reward.rewardParam}"))));
        }
    }

    [Fact]
    public void The_furniture_town_grows_step_by_step()
    {
        var (town, supply, review) = (TDTownTable.dataList, TDFurnitureSupplyTable.dataList, TDFurnitureReviewConfTable.dataList);
        Rule("levels", Counts(town.Select(row => row.id)) && Counts(supply.Select(row => row.id)) && Counts(review.Select(row => row.id)));
        // What the furniture world starts with before anything is bought.
        Rule(town[0], town[0] is { upgradeCostVal: 0, customerFreequency: 5, customerCount: 1 }
            && Rises(town.Select(row => row.upgradeCostVal)));
        // Capacity per time must grow. The factor keeps three more digits in a whole-number
        // division: 10 / 3 and 9 / 3 are both 3, but 3333 and 3000 differ. As a long it also
        // leaves room for large capacities.
        Rule("timber", supply.Count >= 8 && Rises(supply.Select(row => 1000L * row.carCapacity / row.carFreequency)));
        foreach (var row in supply)
            Rule(row, row is { level: >= 0 and <= 2, machineProgress: > 0, workerProgress: > 0,
                mgrProgress: > 0, carCapacity: > 0, carFreequency: > 0, basicPrice: > 0 });
        // One sale brings at most a hundredth.
        Rule("reviews", Rises(review.Select(row => row.needExp)) && review.All(row => row.needExp > 0 && row.needExp % 100 == 0));
        // The mission table is expected to be empty, so the first mission added to it fails here.
        Assert.Empty(TDMissionConfTable.dataList);
    }

    [Fact]
    public void Products_grant_what_they_say()
    {
        // These ids must each exist once with just this type. Further products are allowed and are
        // covered by the checks below.
        foreach (var (id, type) in new Dictionary<string, IapItemTypeEnum>
        {
            ["1001"] = IapItemTypeEnum.RemoveAd, ["1002"] = IapItemTypeEnum.Motobike, ["1011"] = IapItemTypeEnum.GiftBag,
            ["1012"] = IapItemTypeEnum.GiftBag, ["blackfriday_1"] = IapItemTypeEnum.GiftBag,
            ["blackfriday_2"] = IapItemTypeEnum.GiftBag, ["blackfriday_3"] = IapItemTypeEnum.GiftBag,
            ["2001"] = IapItemTypeEnum.BuyCoin, ["passport"] = IapItemTypeEnum.Passport,
            ["11"] = IapItemTypeEnum.MgrLottery, ["12"] = IapItemTypeEnum.MgrLottery, ["13"] = IapItemTypeEnum.MgrLottery,
        })
            Rule(id, Products.Count(conf => conf.productId == id && conf.type == type) == 1);
        Assert.Distinct(Products.Select(conf => conf.productId));
        foreach (var conf in Products)
        {
            var what = $"product {conf.productId}";
            HasText(what, conf.desc);
            Rule(what, conf.icon.Length > 0 && conf.costType == ItemTypeEnum.Gem);
            // For these types the amount is one whole number, not below zero and without
            // separators.
            if (conf.type is IapItemTypeEnum.BuyGem or IapItemTypeEnum.AdTicket or IapItemTypeEnum.ExchangeCoin)
                Rule(what, ulong.TryParse(conf.rewardAmount, out _));
            if (conf.type == IapItemTypeEnum.ExchangeCoin)
                HasText(what, conf.hint);
            // Only the part before the first "|" is checked. Its groups are parted by ";", and
            // each needs more numbers than there are groups before it, none of them 0: "1,2;3,4"
            // passes, while "1;2" fails because the second group needs at least two.
            if (conf.type == IapItemTypeEnum.MgrLottery)
                Rule(what, conf.rewardAmount.Split('|')[0].Split(';').Select((group, i) =>
                    Helper.String2ListInt(group, ",") is var counts && counts.Count > i && !counts.Contains(0)).All(full => full));
            if (conf.type == IapItemTypeEnum.GiftBag)
            {
                // "AdTicket,5;RemoveAd" gives two gifts, the first with a kind and an amount, the
                // second with a kind only.
                var gifts = conf.rewardAmount.Split(';').Select(gift => gift.Split(',')).ToArray();
                // The amount is read only for the two kinds that are counted, since the others
                // have no second part.
                Rule(what, gifts.All(gift =>
                    gift[0] is "AdTicket" or "BuyGem" ? long.Parse(gift[1]) > 0 : gift[0] is "RemoveAd" or "Motobike"));
                // Only gifts with an amount have an icon, so "AdTicket,5;RemoveAd" needs one.
                Rule(what, conf.icon.Length == gifts.Count(gift => gift.Length == 2));
            }
        }
    }

    [Fact]
    public void Every_day_has_its_reward_and_its_tasks()
    {
        var days = Assets.Get<SignItemSO>("Config/SignItemConfig")!.rewardConf;
        Assert.Equal(Define.MAX_SIGN_DAY, days.Count);
        // The list starts at 0, but the text keys and the reported days start at 1.
        for (var i = 0; i < days.Count; i++)
        {
            HasText("sign-in", $"Signin_day{i + 1}");
            // The reward is a number in each case; on a ticket day it is also the id of a chest.
            Rule($"day {i + 1}", uint.TryParse(days[i].rewardInfo, out _)
                && (days[i].rewardType != SignRewardType.MgrTicket || IsChest(days[i].rewardInfo)));
            if (days[i].rewardType == SignRewardType.Coin)
                HasText($"day {i + 1}", days[i].rewardDes);
        }

        var tasks = Assets.Get<TaskItemSO>("Config/TaskItemConfig")!;
        var chained = tasks.dailyTasks.SelectMany(group => group.groupTasks).ToArray();
        // Chained and extra tasks share one range of ids, so they are compared together.
        Assert.Distinct(chained.Concat(tasks.extraDailyTasks).Select(task => task.uid));
        // Both kinds pass the same checks, but their handlers must differ: an extra task needs a
        // DailyCompleteTaskHandler, and a chained one must have another.
        foreach (var task in chained.Concat(tasks.extraDailyTasks))
        {
            Rule($"task {task.uid}", TDLanguageTable.Get(task.desc).Contains("{0}")
                && uint.TryParse(task.goalInfo, out _) && task.rewardType == ItemTypeEnum.Gem && task.rewardAmount > 0);
            // A task about tasks would count itself if it stood in a chain.
            Rule($"task {task.uid}", CustomExtensions.CreateHandler<AbstractTaskHandler>($"Quillmar.Game.{task.handlerName}") is { } handler
                && (handler is DailyCompleteTaskHandler) != chained.Contains(task));
        }
    }

    [Fact]
    public void The_hometown_is_built_house_by_house()
    {
        var hometown = Assets.Get<HometownBuildingSO>("Config/HometownBuildingConfig")!;
        var before = new HashSet<int>();
        foreach (var house in hometown.buildConfs)
        {
            var what = $"house {house.id}";
            HasText(what, house.name);
            HasText(what, house.desc);
            // Of two houses with one id the lookup can return only one, so the other fails here.
            // Houses needed first must stand further up.
            Rule(what, hometown.GetBuildConfById(house.id) == house && house.offsets.X > 0 && house.preIds.All(before.Contains));
            // All is true for an empty list, so the count is checked too. The "or" belongs to the
            // type pattern alone, so the amount must be above 0 for each of the three woods.
            Rule(what, house.unlockNeeds.Count > 0 && house.unlockNeeds.All(need =>
                need.need > 0 && need.type is ItemTypeEnum.WoodSquare or ItemTypeEnum.WoodBoard or ItemTypeEnum.FineWood));
            // A single reward must fit under the limit, or it could not be held in full.
            Rule(what, house.rewardType is ItemTypeEnum.Coin or ItemTypeEnum.Gem && house.rewardAmount > 0
                && house.rewardAmount <= house.rewardLimit && house.rewardDuration > 0);
            before.Add(house.id);
        }
        // Without any house the loop would check nothing and the test would pass.
        Rule("hometown", before.Count > 0);
    }
}
