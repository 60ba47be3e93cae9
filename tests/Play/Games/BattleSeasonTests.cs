/*
 * Plays the lumber battle for many days and compares the share of first meetings won, and the
 * length of the duels, with what is wanted. Each visit sets the star levels for the hours worked
 * so far, opens all chests and fights until two losses in a row; then the calendar moves on by
 * eight hours. Fight fills the lists meetings and lengths, which the test evaluates at the end.
 * Chests and battles are driven through the managers and events, not by touches.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

/// <summary>
/// Days of the lumber battle. Three times a day he opens all his chests, wears what is stronger, and fights until he loses twice in
/// a row. QUILLMAR_DUELS makes it last longer: 500 duels are two weeks. QUILLMAR_PLAYER is the number of another player with other
/// luck: only the average of many says how hard ten stages are.
/// </summary>
public class BattleSeasonTests : PlayedGame
{
    const int Visits = 3, AdChests = 40;
    const double HoursADay = 2;

    /// <summary>How many of a hundred first meetings he should win, by tens of stages: plain opponents, rivals and champions.</summary>
    static readonly (int Plain, int Rival)[] wanted =
    [
        (98, 95), (80, 64), (92, 77), (69, 52), (70, 58), (75, 55), (59, 38), (57, 50),
        (71, 50), (65, 40), (63, 36), (56, 38), (55, 34), (48, 31), (53, 35),
    ];

    /// <summary>The star levels of the worlds, by the hours that he has worked there.</summary>
    static readonly (double Hours, int Map, int Level)[] stars =
        [(0.8, 0, 5), (1.3, 0, 6), (2.1, 0, 7), (3.2, 0, 8), (4.5, 0, 9), (6.4, 0, 10), (8, 1, 4), (11, 1, 8), (13, 2, 6)];

    /// <summary>
    /// Holds one entry a stage, for the first duel there; later tries count only in lengths.
    /// </summary>
    readonly List<(int Stage, bool HasWon)> meetings = [];
    readonly List<double> lengths = [];

    static BattleData Data => BattleInfoMgr.data;
    static BattleChestData Chests => Data.chestData;

    static int Wished => Setting("QUILLMAR_DUELS", 40);

    /// <summary>
    /// A variable that is missing or no whole number gives the usual value.
    /// </summary>
    static int Setting(string name, int usual) => int.TryParse(Environment.GetEnvironmentVariable(name), out var number) ? number : usual;

    [Fact]
    public void Opponents_are_beaten_as_often_as_they_should_be()
    {
        Start();
        // Player 0, the usual one, leaves the seed as it is.
        RandomHelper.seed += Setting("QUILLMAR_PLAYER", 0) * 7919;
        // One hour gives world 0 its star level 5 before he enters the battle.
        SetStars(1);
        Play(1);
        LumberBattleMgr.S.EnterBattle();
        Play(1);
        // Ends after the wished number of duels or at the last stage, whichever comes first.
        for (var visit = 0; lengths.Count < Wished && Data.battleLvl < TDBattleLevelConfTable.count; visit++)
        {
            // The middle of each visit's share of the day counts: 0.33 hours at the first visit,
            // then 1, 1.67 and 2.33.
            SetStars(HoursADay * (visit + 0.5) / Visits);
            if (visit % Visits == 0)
                BeginDay();
            Visit();
            Clock.ShiftCalendar(TimeSpan.FromHours(24.0 / Visits));
            Data.ResetDailyData();
        }

        var share = 100.0 * meetings.Count(meeting => meeting.HasWon) / meetings.Count;
        // The average runs over the stages he really met, so it fits however far he came.
        var expected = meetings.Average(meeting => Wanted(meeting.Stage));
        // Chance may add two standard deviations.
        var spread = 6 + 2 * 50 / Math.Sqrt(meetings.Count);
        // The shortest and longest below, and the two limits at the end, rely on this order.
        lengths.Sort();
        var usual = 100.0 * lengths.Count(seconds => seconds is >= 13 and <= 26) / lengths.Count;
        TestContext.Current.TestOutputHelper?.WriteLine($"{lengths.Count} duels up to stage {Data.battleLvl}: "
            + $"{share:F0} % of {meetings.Count} first meetings won, {expected:F0} expected; {lengths[0]:F1} to {lengths[^1]:F1} s, {usual:F0} % of them 13 to 26 s");
        foreach (var ten in meetings.GroupBy(static meeting => (meeting.Stage - 1) / 10))
            TestContext.Current.TestOutputHelper?.WriteLine($"  stages {10 * ten.Key + 1} to {10 * ten.Key + 10}: "
                + $"{100.0 * ten.Count(static meeting => meeting.HasWon) / ten.Count():F0} % won, {ten.Average(static meeting => Wanted(meeting.Stage)):F0} expected");
        Assert.InRange(share, expected - spread, expected + spread);
        // A twentieth at either end may be out of range. Of 40 duels, those at index 2 and 38 are
        // checked.
        Assert.InRange(lengths[lengths.Count / 20], 13, 26);
        Assert.InRange(lengths[lengths.Count * 19 / 20], 13, 26);
    }

    /// <summary>
    /// Every fifth stage has a rival or champion. Stage 10 takes 95 from the first row, stage 11
    /// takes 80 from the second. The 15 rows reach as far as stage 150.
    /// </summary>
    static int Wanted(int stage) => stage % 5 == 0 ? wanted[(stage - 1) / 10].Rival : wanted[(stage - 1) / 10].Plain;

    static void SetStars(double hours)
    {
        // Later entries overwrite earlier ones, so they must stand in rising order: after 3.5
        // hours world 0 gets 5, 6, 7 and at last 8.
        foreach (var (_, map, level) in stars.Where(star => star.Hours <= hours))
            Maps.mapStarData.GetMapStarData(map).starLevel = level;
    }

    static void BeginDay()
    {
        Chests.AddChestCount(AdChests);
        LumberBattleMgr.S.CheckBattleRankReward(0);
        LumberBattleMgr.S.CheckBattleRankReward(1);
        Play(0.5);
        UIMgr.S.ClosePanelAsUIID(UIID.BattleRankGetRewardPanel);
    }

    void Visit()
    {
        OpenChests();
        // A win sets the losses back to zero, so only two in a row end the visit.
        for (var lost = 0; lost < 2 && lengths.Count < Wished && Data.battleLvl < TDBattleLevelConfTable.count;)
        {
            lost = Fight() ? 0 : lost + 1;
            OpenChests();
        }
    }

    static void OpenChests()
    {
        // An empty place counts as strength 0. Each find is worn or broken up before the next
        // chest is opened.
        while (Chests.chestCount > 0)
            if (LumberBattleMgr.S.OpenChest() is var found && found!.str > (Data.equipmentData.GetPartEquipment(found.partId)?.str ?? 0))
                LumberBattleMgr.S.WearFound();
            else
                LumberBattleMgr.S.BreakUpFound();
        // Comes before chestLevel is read, so that the price below belongs to the level he has
        // now.
        Chests.CheckUpgradeState();
        // No upgrade without a row for this level, with a negative price, while another one is
        // running, or with too few pieces.
        if (TDBattleChestConfTable.GetLevelChestConf(Chests.chestLevel) is { needCoin: >= 0 } chest
            && Chests.GetLeftUpgradeSec() <= 0 && Chests.chestPiece >= chest.needCoin)
        {
            Chests.AddChestPiece(-chest.needCoin);
            Chests.SetUpgradeOverTime(Clock.WallTime.AddSeconds(chest.needTime).ToStringEx());
        }
    }

    bool Fight()
    {
        var stage = Data.battleLvl;
        LumberBattleMgr.S.LoadBattleGround();
        // The poster can be there while the curtain still covers it, so both are asked.
        Until(() => UIMgr.S.FindPanel(UIID.BattleStartPanel) != null && UIMgr.S.FindPanel(UIID.CrossPanel) == null);
        EventSystem.S.Send(EventID.OnBattleStartConfirm);
        var start = Clock.Now;
        Until(() => LumberBattleMgr.S.GameState == BattleGameState.Over, 60);
        lengths.Add(Clock.Now - start);
        // The state is Over twice: when the duel is decided, and again after Clean and
        // CancelBattle. Without this wait the last one could take the first Over for the second.
        Until(() => LumberBattleMgr.S.GameState == BattleGameState.Clean);
        LumberBattleMgr.S.CancelBattle();
        Until(() => LumberBattleMgr.S.GameState == BattleGameState.Over && UIMgr.S.FindPanel(UIID.CrossPanel) == null);
        // Only a win raises the level, so comparing it with the stage before tells the outcome.
        var hasWon = Data.battleLvl > stage;
        if (meetings.Count == 0 || meetings[^1].Stage < stage)
            meetings.Add((stage, hasWon));
        return hasWon;
    }
}
