/*
 * Tests the guides on a new player in three ways: one who follows them for two hours, one who
 * ignores them for 25 minutes, and a comparison of the prices in the hints with the real ones. The
 * first two play and then read Begun, Ended and StarTimes, which are kept by guide or star level.
 * The third only looks through the tables and needs no play.
 */
using System.Collections.Generic;
using System.Linq;
using System.Text.RegularExpressions;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

/// <summary>Nobody gives him anything.</summary>
public class NewPlayerTests : GuidedGame
{
    const int Minute = 60;
    const int Land = 22, Chest = 17, Gift = 15, Shop = 19, Managers = 20, Tasks = 18, Research = 23;

    /// <summary>They answer a wish that he never has, or come later.</summary>
    static readonly int[] notYet = [16, 36, 37, 50, 51, 52, 72, 74, 75, 76, 77, 78, 79, 80, 81, 82, 83, 84, 85, 86];

    [Fact]
    public void Who_reads_nothing_but_the_screen_gets_through_the_first_two_hours()
    {
        Arrive();
        List<double> gains = [];
        // Both kinds of purchase go into one list, in the order in which they happen, so
        // neighbours in it are the waits between gains.
        foreach (var news in (EventID[])[EventID.OnUpgradeInfo, EventID.OnBuildingUnlock])
            EventSystem.S.Register(news, (_, _) => gains.Add(Time));
        FollowUntil(static () => World.GetAcitveBuilding(NamedBuildings.NewLand) != null, 1000);
        Play(10);
        Assert.True(UIMgr.S.FindPanel(UIID.GamingPanel) is GamingPanel { m_GoalSign.m_Board.Object.IsSelfActive: true }, "He has no goal");
        FollowUntil(() => Time > 120 * Minute, 10000);

        // Lists the guides that should be over and are not, so a failure names them.
        Assert.Equal([], TDGuideTable.dataList.Select(guide => guide.id).Except(notYet).Where(guide => !IsOver(guide)));
        Assert.InRange(Ended[4], 0, 1.5 * Minute);
        Assert.InRange(Ended[Land], 5 * Minute, 11 * Minute);
        Assert.InRange(StarTimes[3], 30 * Minute, 60 * Minute);
        Assert.InRange(gains.Zip(gains.Skip(1), (before, after) => after - before).Max(), 0, 4 * Minute);
        // What the second star opens comes one by one.
        var features = ((int[])[Chest, Gift, Shop, Tasks]).Select(guide => Begun[guide]).Order().ToArray();
        // The beginnings are sorted and the smallest gap is taken. Begun at 600, 660, 700 and 800
        // seconds, they would fail, as 40 is less than 45.
        Assert.InRange(features.Zip(features.Skip(1), (before, after) => after - before).Min(), 45, 5 * Minute);
    }

    [Fact]
    public void Who_heeds_no_guide_is_soon_rid_of_them_and_misses_nothing()
    {
        Arrive();
        while (Time < 25 * Minute)
        {
            // Several steps may run at once, but they must belong to a single guide.
            Assert.InRange(Running.Select(step => TDGuideStepTable.GetData(step)!.guideID).Distinct().Count(), 0, 1);
            if (SeesWorld)
                EarnUntil(() => false);
            else
                Leave(waitsForHand: false);
            // Time has to pass in each round, or the loop would not come to its end.
            Play(0.1);
        }

        // Sign-in, offers and the shop's second page wait for the first three.
        Assert.All((int[])[Gift, 13, 11, Land, Chest, Shop, Tasks], guide => Assert.True(IsOver(guide), $"Guide {guide} goes on"));
        Assert.False(Begun.ContainsKey(Managers) || Begun.ContainsKey(Research), "He has neither a manager nor gems");
    }

    [Fact]
    public void Hints_name_the_true_prices()
    {
        Start();
        var named = 0;
        foreach (var step in TDGuideStepTable.dataList)
        {
            var hint = Regex.Match(step.command!, @"GuideWordCommand:(\w+)");
            // The second number is optional: "CanPayTrigger,101,10101" is about upgrade 10101, and
            // "CanPayTrigger,101" about building 101 itself.
            var goal = Regex.Match(step.trigger!, @"CanPayTrigger,(\d+),?(\d*)");
            if (!hint.Success
                || Regex.Match(TDLanguageTable.Get(hint.Groups[1].Value), @"(\d+) (coins|crystals)") is not { Success: true } price)
                continue;
            // Prices are read from the current map, so those in crystals need the furniture world.
            if (price.Groups[2].Value == "crystals")
                GoTo(MapData.FurnitureWorld);
            var cost = goal.Groups[2].Value is { Length: > 0 } upgrade
                ? Maps.GetCurMapUpgradeData().GetUpgradeItem(int.Parse(upgrade))!.GetUpgradeCostVal()
                : World.GetBuilding(int.Parse(goal.Groups[1].Value))!.m_UnlockNeeds[0].need;
            // The step's id stands on both sides only to show in a failure which hint is wrong.
            Assert.Equal((step.id, cost), (step.id, long.Parse(price.Groups[1].Value)));
            named++;
        }
        // Without this the test would pass if the patterns no longer matched any step.
        Assert.NotEqual(0, named);
    }
}
