/*
 * Checks that the tables of the side modes hang together: ids without gaps, costs and strengths
 * that grow, and rewards that match what can be reached. Each test reads the tables that
 * ShippedTest has loaded and passes its findings to Rule, so it goes on after a broken row. Plain
 * asserts and lookups of missing rows end a test at once. The railway is also compared with its
 * world file, whose pictures show what stands beside the track.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Content;
using Tolvane;

namespace Quillmar.Game.Tests;

/// <summary>The chopping duels, the railway and the digging ground.</summary>
public class SideModeTests : ShippedTest
{
    [Fact]
    public void Duels_get_harder_and_pay()
    {
        var stages = TDBattleLevelConfTable.dataList;
        // The two growth rules are looser than a rise from row to row. treeHp is compared only
        // between stages 10, 20, 30 and so on, and oppoStr only between stages ten apart, such as
        // 1 and 11, so neighbouring stages may dip.
        Rule("stages", Counts(stages.Select(row => row.id)) && Rises(stages.Where(row => row.id % 10 == 0).Select(row => row.treeHp))
            && stages.Zip(stages.Skip(10)).All(pair => pair.First.oppoStr < pair.Second.oppoStr));
        foreach (var row in stages)
        {
            Rule(row, row is { sceneId: >= 1 and <= 5, oppoStr: > 0, oppoSta: > 0, oppoDex: > 0, rewardChest: > 0, rewardGem: >= 0 });
            // The cast keeps the fraction of the quotient: a treeHp of 1000 against an oppoStr of
            // 100 gives 10 and holds, while 2050 gives 20.5 and fails.
            Rule(row, row is { oppoCritRatio: >= 0 and < 1, oppoRecoverRatio: >= 0 and < 1, oppoBoostRatio: >= 0 and < 1 }
                && (float)row.treeHp / row.oppoStr is >= 8 and <= 20);
        }
        // It can be won again and again.
        Rule(stages[^1], stages[^1] is { rewardGem: 0, rewardDouble: 0 });

        var levels = TDBattlePlayerExpConfTable.dataList;
        // The last level has nothing to climb to and carries -1, so it is left out of the rise,
        // which it would break.
        Rule("player levels", Counts(levels.Select(row => row.id)) && levels.Count == 99 && levels[0].needExp > 0
            && Rises(levels.SkipLast(1).Select(row => row.needExp)) && levels[^1].needExp == -1);

        foreach (var period in (int[])[0, 1])
        {
            var prizes = TDBattleRankRewardConfTable.GetTypeRewards(period)!;
            // The ranges must join without gap or overlap, from rank 1 to an open end written as
            // -1. Ranges of 1 to 1, 2 to 5 and 6 to -1 would hold; starting the last at 7 would
            // not.
            Rule($"prizes {period}", prizes[0].minRank == 1 && prizes[^1].maxRank == -1
                && prizes.Zip(prizes.Skip(1)).All(pair => pair.Second.minRank == pair.First.maxRank + 1));
            // Negated, a strict fall becomes a rise: 50, 30, 10 turns into -50, -30, -10. Two
            // neighbouring ranges with equal prizes therefore fail.
            Rule($"prizes {period}", Rises(prizes.Select(row => -row.rewardGem)) && Rises(prizes.Select(row => -row.rewardChest)));
        }
        var rivals = TDBattleRankLstConfTable.dataList;
        Assert.Distinct(rivals.Select(row => row.nickname));
        // A strict rise after sorting means that no two rivals share a stage. The highest must
        // stay below the number of stages, so none stands on the last one.
        Rule("rivals", Counts(rivals.Select(row => row.id)) && rivals.Count >= 50 && Rises(rivals.Select(row => row.stage).Order())
            && rivals.Min(row => row.stage) == 1 && rivals.Max(row => row.stage) < stages.Count);
    }

    [Fact]
    public void Better_chests_hold_better_equipment()
    {
        var chests = TDBattleChestConfTable.dataList;
        var qualities = TDBattleEquipQualityConfTable.dataList;
        var pieces = TDBattleEquipAttrConfTable.dataList;
        var parts = TDBattleEquipUnlockConfTable.dataList;
        // A negative needCoin marks the best chest, which has no next level to pay for. The rises
        // of coin and time below leave it out for that reason.
        Rule("chests", Counts(chests.Select(row => row.id)) && Counts(chests.Select(row => row.level)) && chests[^1].needCoin < 0);
        Rule("chests", Rises(chests.SkipLast(1).Select(row => row.needCoin)) && Rises(chests.SkipLast(1).Select(row => row.needTime)));
        // The lower the sum of the weights, the more falls to the high qualities.
        Rule("chests", Rises(chests.Select(row => -row.weights.Sum())));
        // Weights may have at most two decimals: 0.25 becomes 25 and holds, 0.125 becomes 12.5 and
        // fails. The small tolerances absorb the rounding of floats.
        foreach (var row in chests)
            Rule(row, float.Abs(row.totalRatio - 1) < 1e-5f
                && row.weights.All(weight => float.Abs(weight * 100 - float.Round(weight * 100)) < 1e-3f));

        Rule("qualities", Counts(qualities.Select(row => row.id)) && qualities.Count == 6
            && Rises(qualities.Select(row => row.bonusLevel)) && Rises(qualities.Select(row => row.deleteExp)));
        foreach (var row in qualities)
        {
            HasText(row, row.comment);
            // Each range is a pair of lower and upper bound. The comparisons bind tighter than the
            // equality, so the upper bound is above zero exactly when the quality has extra
            // attributes; one without any needs [0, 0] in all three.
            foreach (var range in (List<float>[])[row.critRange, row.recoverRange, row.boostRange])
                Rule(row, range is [>= 0, >= 0] && range[0] <= range[1] && range[1] > 0 == row.extraAttrNum > 0);
        }

        // The 99 equals the number of player levels demanded in the duels test. The bonus of the
        // best quality comes on top, so with a bonusLevel of 10 the table needs 109 rows.
        Rule("pieces", Counts(pieces.Select(row => row.id))
            && Counts(pieces.Select(row => row.level)) && pieces.Count == 99 + qualities[^1].bonusLevel);
        Rule("pieces", Rises(pieces.Select(row => row.str))
            && Rises(pieces.Select(row => row.sta)) && Rises(pieces.Select(row => row.dex)));
        // There is one price for each of the six qualities, and a better one must sell for more.
        foreach (var row in pieces)
            Rule(row, Rises([row.sellPrice1, row.sellPrice2, row.sellPrice3, row.sellPrice4, row.sellPrice5, row.sellPrice6]));

        Rule("parts", Counts(parts.Select(row => row.id)) && parts.Count == 12);
        // The battle opens with star level 5 of the first map, and its first chest must not be empty.
        Rule("parts", parts.Exists(row => row is { mapId: 1, agreementId: <= 5 }));
        foreach (var row in parts)
        {
            HasText(row, row.comment);
            // The star level that unlocks a part must exist, so agreementId may not exceed the
            // number of rows in the star level table.
            Rule(row, row is { mapId: >= 1 and <= 3, agreementId: >= 1 } && row.agreementId <= TDMapStarLevelTable.count);
        }
    }

    [Fact]
    public void The_railway_gets_faster_stronger_and_longer()
    {
        Rule("stages", Counts(TDRailwayLevelConfTable.dataList.Select(row => row.id)) && TDRailwayLevelConfTable.count >= 2);
        // Each reward must belong to something that can stand beside the track. Only Coin and
        // LuckyCoin may have fractions: a value of 2.5 holds for them but fails for Ore.
        foreach (var row in TDRailwayLevelConfTable.dataList)
            foreach (var (kind, value) in row.dictItemInfos)
                Rule($"{row}, value of {(ItemTypeEnum)kind}", value > 0
                    && Array.Exists(RailwayThing.All, thing => (int)thing.Reward == kind)
                    && ((ItemTypeEnum)kind is ItemTypeEnum.Coin or ItemTypeEnum.LuckyCoin || value == (int)value));

        // The managers of quality 1 must be as many as the whole table has, so no other quality
        // may occur. Their number also has to match MGR_TICKET_EXPS, so a change to either needs
        // one to the other.
        var managers = TDRailwayManagerConfTable.GetQualityConfs()[1];
        Rule("managers", Counts(managers.Select(row => row.id)) && managers.Count == Define.MGR_TICKET_EXPS.Length
            && managers.Count == TDRailwayManagerConfTable.count && Rises(managers.Select(row => row.dmgVal)));

        Rule("mines", Counts(TDRailwayMineConfTable.dataList.Select(row => row.id))
            && Counts(TDRailwayMineConfTable.GetDictLvlConfs().Keys));
        foreach (var mine in TDRailwayMineConfTable.GetDictLvlConfs().Values)
        {
            // The first row of a mine yields nothing yet already has a cost and a duration, so the
            // first profit comes with its first upgrade.
            Rule(mine[0], mine[0] is { profit: 0, upgradeCostVal: > 0, upgradeDuration: > 0 } && Rises(mine.Select(row => row.profit)));
            // The last row is left out of both rises, as no upgrade follows it.
            Rule(mine[0], Rises(mine.SkipLast(1).Select(row => row.upgradeCostVal))
                && Rises(mine.SkipLast(1).Select(row => row.upgradeDuration)));
            Rule(mine[0], mine.All(row => row.upgradeCostType == (int)ItemTypeEnum.Ore && row.adBoostSec > 0 && row.adBoostSec % 60 == 0));
        }

        Rule("upgrades", Counts(TDRailwayUpgradeConfTable.dataList.Select(row => row.id))
            && TDRailwayUpgradeConfTable.GetDictTypeConfs().Count == 3);
        foreach (var type in (RailwayUpgradeTypeEnum[])[RailwayUpgradeTypeEnum.Speed,
            RailwayUpgradeTypeEnum.Dmg, RailwayUpgradeTypeEnum.WagonCount])
        {
            var levels = TDRailwayUpgradeConfTable.GetConfsByType((int)type)!;
            // Speed and damage start at 1, while a train starts with three wagons.
            Rule(type, Rises(levels.Select(row => row.value)) && levels[0].value == (type == RailwayUpgradeTypeEnum.WagonCount ? 3 : 1));
            // A cost belongs to the step up from its row, so the last one is 0 and stays out of
            // the rise.
            Rule(type, levels[0].longCostVal > 0 && Rises(levels.SkipLast(1).Select(row => row.longCostVal))
                && levels[^1].longCostVal == 0);
        }
        // The track grows slower than a train of double speed runs.
        Rule("speed", TDRailwayUpgradeConfTable.GetConfByTypeAndLevel(RailwayUpgradeTypeEnum.Speed, int.MaxValue)!.value <= 2);
        // The second argument of Range is a count, so this is 3 to 12: ten levels, each adding one
        // wagon.
        Assert.Equal(Enumerable.Range(3, 10),
            TDRailwayUpgradeConfTable.GetConfsByType((int)RailwayUpgradeTypeEnum.WagonCount)!.Select(row => (int)row.value));
        Rule("wagons", Counts(TDRailwayWagonConfTable.dataList.Select(row => row.id)));
    }

    [Fact]
    public void Every_stage_of_the_railway_pays_for_what_stands_beside_its_track()
    {
        var kinds = RailwayThing.All.ToDictionary(thing => thing.Sign, thing => thing.Reward);
        // Each stage is a list of lines with one character for each cell, and the signs are those
        // of RailwayThing.
        var pictures = ReadWorld("railway").AsArray().Select(stage => stage!["things"]!.AsArray().GetValues<string>().ToArray()).ToArray();
        // An assert and not a Rule, because Zip below would silently drop stages that only one
        // side has.
        Assert.Equal((pictures.Length, pictures.Length), (TDRailwayLevelConfTable.count, RailwayTemplates.Stages));
        foreach (var (stage, picture) in TDRailwayLevelConfTable.dataList.Zip(pictures))
        {
            var middle = picture.Length / 2;
            Rule(stage, picture.Length % 2 == 1 && middle >= 4 && picture.All(line => line.Length == picture.Length));
            // The first ring of track lies three cells from the middle, and nothing stands within it.
            foreach (var (z, line) in picture.Index())
                foreach (var (x, cell) in line.Index())
                    Rule($"{stage}, cell {x} of line {z}", int.Max(int.Abs(x - middle), int.Abs(z - middle)) switch { < 3 => cell == ' ',
                        3 => cell == '+', _ => cell == '.' || kinds.ContainsKey(cell) });
            // Without a value a thing pays nothing.
            foreach (var (sign, reward) in kinds)
                Rule($"{stage}, value of {reward}",
                    stage.dictItemInfos.ContainsKey((int)reward) == string.Concat(picture).Contains(sign));
        }
        // All the ore beside the track of stage 1, taken once: six cells at a value of 5 make 30.
        // The first upgrade of mine 1 may not cost more, so it can be paid from that.
        var firstOre = string.Concat(pictures[0])
            .Count(cell => cell == 'o') * TDRailwayLevelConfTable.GetData(1)!.dictItemInfos[(int)ItemTypeEnum.Ore];
        Rule("the first mine", TDRailwayMineConfTable.GetConfByIndexLvl(1, 0)!.upgradeCostVal <= firstOre);
    }

    [Fact]
    public void A_digger_of_its_level_gets_through_every_floor()
    {
        var (floors, tools) = (TDDigLevelInfoTable.dataList, TDDigUpgradeInfoTable.dataList);
        // Neighbouring floors may be equal in power and rewards, hence NeverFalls, whereas each
        // tool below must be strictly better and dearer than the one before.
        Rule("floors", Counts(floors.Select(row => row.id)) && floors.Count >= 120 && NeverFalls(floors.Select(row => row.diggerPower))
            && NeverFalls(floors.Select(row => row.mineRewards)) && NeverFalls(floors.Select(row => row.superMineValue)));
        // The two ranges of positions do not touch, so a crystal and a super mine cannot claim the
        // same place.
        foreach (var row in floors)
            Rule(row, row is { map: >= 1 and <= 4, crystalPos: >= 0 and <= 4, superMinePos: >= 5 and <= 7,
                diggerPower: > 0, mineRewards: > 0, superMineValue: > 0, crystalValue: > 0 } && row.crystalValue % 4 == 0);
        // The first tool costs nothing, so a digger without any money can begin.
        Rule("tools", Counts(tools.Select(row => row.id)) && tools.Count >= 100
            && tools[0] is { diggerCost: 0, cleanerCost: 0, cleanerPower: >= 200 });
        Rule("tools", Rises(tools.Select(row => row.diggerPower)) && Rises(tools.Select(row => row.diggerCost))
            && Rises(tools.Select(row => row.cleanerPower)) && Rises(tools.Select(row => row.cleanerCost)));

        // Also one that is three tenths behind does not get stuck.
        foreach (var (floor, tool) in floors.Zip(tools))
            Rule(floor, Speed(tool, floor) >= 0.6f && Speed(tools[int.Max(1, floor.id * 7 / 10) - 1], floor) > 0.15f);

        // Equal power gives 1, and 120 less gives the 0.6 that a tool of the floor's own number
        // must reach. For the laggard, floor 10 takes tool 7, and floor 1 still takes tool 1
        // because of the lower limit; 255 less power would give 0.15, which is already too slow.
        static float Speed(TDDigUpgradeInfo tool, TDDigLevelInfo floor) => 1 + (tool.diggerPower - floor.diggerPower) / 300f;
    }
}
