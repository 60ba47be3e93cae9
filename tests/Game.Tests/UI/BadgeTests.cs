/*
 * Checks for many kinds of badge that the dot lights up when something starts to wait and goes out
 * when that is dealt with. One test runs through the table of cases: it builds a badge, lets
 * Begins happen, reads the dot, lets Ends happen and reads it again. The game is not reset in
 * between, so what one case earns or spends is still there for those after it. Keep this in mind
 * before changing their order.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;

namespace Quillmar.Game.Tests;

public class BadgeTests : YardTest
{
    static MapStarData Stars => Maps.mapStarData;

    /// <summary>What makes a badge wait, and what ends that. It must hear of both by itself.</summary>
    static readonly (Type Badge, Action Begins, Action Ends)[] cases =
    [
        (typeof(RedpointListener_Manager), () => Hire(3), () => Maps.commonMgrData.GetMgrData(101)!.Upgrade()),
        (typeof(RedpointListener_Passport), () => Stars.AddMapExp(50, 0),
            () => Stars.GetCurMapStarData().GetPassportReward(2, PassportType.Free)),
        (typeof(RedpointListener_Passport), Stars.BuyPassport, () => Stars.GetCurMapStarData().GetPassportReward(2, PassportType.Iap)),
        (typeof(RedpointListener_PlayerLevelUp), () => { }, () => Stars.GetCurMapStarData().GetStarLevelReward(out _)),
        (typeof(RedpointListener_Task), () => Task.SetCurrent(Task.goal), () => Task.GetReward()),
        (typeof(RedpointListener_Hometown), () => HometownInfoMgr.data.resData.AddItem(100_000, (int)ItemTypeEnum.WoodSquare),
            () => HometownInfoMgr.data.resData.AddItem(-100_000, (int)ItemTypeEnum.WoodSquare)),
        (typeof(RedpointListener_Hometown), ReturnToHometown, static () => HometownMgr.S.TakeBuildingProduction(1, isSingle: false)),
        (typeof(RedpointListener_ChestPiece), () => ImproveChests(scraps: 10_000), () => Chests.AddChestPiece(-10_000)),
        (typeof(RedpointListener_World), () => Stars.AddMapExp(3000, 0),
            () => { Preferences.Set(FarmMgr.FurnitureVisited, "1"); Tolvane.EventSystem.S.Send(EventID.OnSceneLoaded); }),
    ];

    /// <summary>
    /// Read at each use, so a case gets the task that is first in the list at that moment.
    /// </summary>
    static TaskInfoRecorder Task => WorldInfoMgr.data.taskData.lstDailyTasks[0];

    static BattleChestData Chests => BattleInfoMgr.data.chestData;

    /// <summary>A building went on while the player was away.</summary>
    static void ReturnToHometown()
    {
        // The production so far is taken first, so that what waits afterwards comes from the hour
        // away. The clock is moved during the pause, and the return from it is what the game
        // notices.
        var building = HometownInfoMgr.data.buildData.GetData(1);
        building.Unlock();
        building.TakeProduction();
        App.SetPaused(true);
        Clock.ShiftCalendar(TimeSpan.FromHours(1));
        App.SetPaused(false);
    }

    /// <summary>The player waits for them in the yard, with scraps for the next improvement.</summary>
    static void ImproveChests(int scraps)
    {
        // The improvement under way ends in one second, and the three seconds played let that
        // pass; until then the scraps alone would not be enough.
        Chests.SetUpgradeOverTime(SavedTime.In(1));
        Chests.AddChestPiece(scraps);
        Play(3);
    }

    static void Hire(int tickets)
    {
        // Tickets are added directly to the data, so the event is sent by hand. Its dictionary can
        // be empty because the badge needs the signal, not the numbers.
        Maps.commonMgrData.AddMgrTickets(101, tickets);
        Tolvane.EventSystem.S.Send(EventID.OnMgrHire, new Dictionary<int, int>());
    }

    [Fact]
    public void Badges_are_lit_exactly_while_something_waits()
    {
        foreach (var (kind, begins, ends) in cases)
        {
            // The dot must be in place before the listener is added, since the listener takes
            // charge of it.
            var badge = new SceneObject("Badge", new RectTransform());
            var dot = new SceneObject("Dot", new RectTransform(), badge).Add<Image>().Object;
            badge.Add((SceneComponent)Activator.CreateInstance(kind)!);
            // The badge for a level up is let off: its Begins does nothing, so it is expected to
            // be lit from the start.
            var isQuiet = kind == typeof(RedpointListener_PlayerLevelUp) || !dot.IsActive;
            begins();
            // No frame is played here between the action and the reading, so a badge has to react
            // to the event itself.
            var isLit = dot.IsActive;
            ends();
            // The kind is part of the comparison so that a failure names the badge.
            Assert.Equal((kind, true, true, false), (kind, isQuiet, isLit, dot.IsActive));
            // Otherwise this badge would go on listening during the cases that follow.
            badge.DestroyNow();
        }
    }
}
