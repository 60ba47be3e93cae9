/*
 * Runs the train at home, on its own screen and across kills, and checks that stages pay exactly
 * their worth, the track stays a closed loop and the cars keep together. Most tests begin with
 * StartRailway and end a stage either by riding or by setting the HP of all things to 0; NextStage
 * then leads on. VisitRailway and BackToMainGame only change where the player is, while the train
 * runs on in both places.
 */
using System;
using System.Linq;
using Game.Core.Rendering;
using Quillmar.Engine;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Play;

public class RailwayTests : RailwayGame
{
    [Fact]
    public void While_the_player_is_elsewhere_the_train_clears_a_stage_and_its_reward_waits_for_him()
    {
        StartRailway(managers: 3, level: 8);
        var (worth, before, times) = (WorthOfStage(), Purse(), 0);
        // The stage pays in three of four kinds. The check makes sure that the comparison of
        // earnings below is not one of zeros.
        Assert.True(worth is [> 0, > 0, 0, > 0]);
        EventSystem.S.Register(EventID.OnRailwayAllItemsFinished, (_, _) => times++);
        RideToTheEnd();
        Assert.Equal(worth, Earned(before));
        Assert.Equal((1, true), (times, new RedpointListener_Railway().IsReady()));
        // However long he waits, the finished stage is neither announced again nor left by itself.
        Play(5);
        Assert.Equal((1, 1), (times, Rail.railwayMapIndex));

        VisitRailway();
        // The visit announces the finished stage a second time, now that he is there to see it.
        Assert.Equal(2, times);
        NextStage();
        Assert.Equal((2, 24, 40), (Rail.railwayMapIndex, Rail.railroadData.lstRailroads.Count, Things.Count));
        RideToTheEnd();
    }

    [Fact]
    public void A_stage_that_ends_while_the_player_leaves_is_shown_when_he_is_back()
    {
        StartRailway();
        VisitRailway();
        RailwayMgr.S.BackToMainGame();
        // The stage ends while the way home is still under way; the reward window must then wait
        // for the next visit.
        Things.ForEach(static thing => thing.UpdateHp(0));
        Play(3);
        Assert.Equal((true, false), (IsPlaying(), UIMgr.S.IsPanelWanted(UIID.RailwayRewardPanel)));
        VisitRailway();
        Play(0.1);
        Assert.True(UIMgr.S.IsPanelWanted(UIID.RailwayRewardPanel));
    }

    [Fact]
    public void A_new_stage_begins_with_the_train_in_view()
    {
        StartRailway();
        VisitRailway();
        // The last ride ends on the far side.
        Until(static () => Cars[0].Transform.LocalPosition.X > 2.9f);
        Things.ForEach(static thing => thing.UpdateHp(0));
        NextStage();
        // The object Aim, which carries the listener, shows where the view is. It has to be near
        // the engine, though the last ride ended on the far side.
        var view = Scenes.FindComponents<AudioListener>().Find(static ear => ear.Object.Name == "Aim")!.Transform;
        Assert.InRange(Vector3.Distance(view.Position, Cars[0].Transform.Position), 0, 2.6f);
    }

    [Fact]
    public void After_the_last_stage_comes_the_first_again()
    {
        StartRailway(managers: 3, level: 8);
        while (!Rail.IsMapLvlMax())
            Rail.AddMapLvl();
        // Without saved things the restart lays out the last stage in full, all 148 of them.
        Rail.stageData.lstItems.Clear();
        Restart();
        Assert.Equal(148, Things.Count);
        foreach (var thing in Things)
            thing.UpdateHp(0);
        NextStage();
        Assert.Equal((1, 1, 28), (Rail.railwayMapIndex, Rail.railwayMapRound, Things.Count));
    }

    [Fact]
    public void Holding_the_screen_burns_coal_and_drives_at_full_steam()
    {
        StartRailway();
        VisitRailway();
        var engine = Cars[0];
        Play(1);
        Assert.Equal(1, engine.m_Spd, 0.01);
        HoldScreen(true);
        Play(2.5);
        // Two and a half seconds of holding leave 58 coal and bring the speed from 1 to 4.2.
        Assert.Equal((58, 4.2f), (Rail.fuelNum, engine.m_Spd));
        Assert.True(RailwayMgr.S.isTouching);
        HoldScreen(false);
        Play(1);
        Assert.Equal((58, 1), (Rail.fuelNum, engine.m_Spd));

        // The last of the coal; then there is only the window that sells more.
        Rail.AddFuelNum(-57);
        HoldScreen(true);
        Play(2);
        // The last piece burns out while the screen is still held, and full steam ends by itself.
        Assert.Equal((0, false), (Rail.fuelNum, RailwayMgr.S.isTouching));
        HoldScreen(false);
        // Only a new press with an empty tender opens the supply window, hence the release before
        // it.
        HoldScreen(true);
        Play(0.2);
        ExpectPanel(UIID.RailwaySupplyPanel);
        HoldScreen(false);

        RailwayMgr.S.BackToMainGame();
        Until(static () => IsPlaying() && !GameCamMgr.S.m_IsCamMove);
        Play(1);
        // At home the walking stick works again and the train is still running.
        Assert.True(Joystick.Find("Movement") is { IsActiveAndEnabled: true } && RailwayMgr.S.m_IsRunning);
    }

    [Fact]
    public void Kills_at_any_moment_leave_a_closed_track_and_pay_everything_once()
    {
        StartRailway(managers: 3, level: 8);
        Restart();
        var (worth, before) = (WorthOfStage(), Purse());
        // A fixed seed, so that every run kills the game at the same moments, 5 to 20 seconds
        // apart.
        var random = new Random(1);
        for (var i = 0; i < 10 && !RailwayMgr.S.isStageOver; i++)
        {
            Play(5 + 15 * random.NextDouble());
            var now = Clock.WallTime;
            Kill();
            Start(now);
            Until(static () => RailwayMgr.S.m_IsRunning || RailwayMgr.S.isStageOver);
            // What has been paid and what still lies there must together give the whole worth: of
            // 10 coins, 4 paid leave 6. A loss or a double payment breaks the sum.
            Assert.Equal(worth, Earned(before).Zip(WorthOfStage(), static (paid, left) => paid + left));
            // Following the links from rail to rail must lead back after exactly as many steps as
            // there are rails.
            Assert.Equal(Rail.railroadData.lstRailroads.Count, LengthOfLoop());
        }
        RideToTheEnd();
        Assert.Equal(worth, Earned(before));
    }

    [Fact]
    public void A_track_with_a_broken_link_is_laid_anew()
    {
        StartRailway(managers: 3, level: 8);
        Play(60);
        // By now the loop has another length, so the 24 after the restart shows that the track was
        // laid anew.
        Assert.NotEqual(24, LengthOfLoop());
        var left = Things.Count;
        // Breaks the ring at one rail in the save. Loading has to notice it, and must keep the
        // things that were still standing.
        Rail.railroadData.lstRailroads[7].SetNextId("5|0|5");
        Restart();
        Assert.Equal((24, left), (LengthOfLoop(), Things.Count));
        RideToTheEnd();
    }

    [Fact]
    public void Managers_stay_on_the_train_wherever_the_player_goes()
    {
        StartRailway(managers: 3);
        Play(0.5);
        Assert.Equal(3, Riders);
        foreach (var map in (int[])[1, MapData.FurnitureWorld, 0])
            GoTo(map);
        Play(1);
        Assert.Equal(3, Riders);
        DigAndReturn();
        Assert.Equal(3, Riders);

        // An empty seat in the save takes its rider off the running train.
        Rail.wagonData.GetWagonInfo(2)!.SetSettleId(-1);
        Play(0.5);
        Assert.Equal(2, Riders);
    }

    [Fact]
    public void New_wagons_couple_to_the_running_train()
    {
        StartRailway();
        Play(10);
        for (var i = 0; i < 9; i++)
            Rail.upgradeData.GetItemInfo((int)RailwayUpgradeTypeEnum.WagonCount).Upgrade();
        // Nine wagons join the four cars that were there.
        Assert.Equal(13, Cars.Count);
        for (var i = 0; i < 30; i++)
        {
            Play(1);
            // Looked at every second for half a minute, so that cars drifting together or apart
            // show up in curves too.
            Assert.All(Gaps(), static gap => Assert.InRange(gap, 0.6f, 1.3f));
        }
    }

    [Fact]
    public void New_wagons_couple_to_a_train_that_waits_at_the_end_of_a_stage()
    {
        StartRailway();
        Play(10);
        Things.ForEach(static thing => thing.UpdateHp(0));
        Assert.True(RailwayMgr.S.isStageOver);
        for (var i = 0; i < 3; i++)
            Rail.upgradeData.GetItemInfo((int)RailwayUpgradeTypeEnum.WagonCount).Upgrade();
        // The new wagons must find their places without moving a train that stands still.
        var places = Cars.ConvertAll(static car => car.Transform.Position);
        Play(2);
        Assert.Equal(places, Cars.ConvertAll(static car => car.Transform.Position));
        Assert.All(Gaps(), static gap => Assert.InRange(gap, 0.6f, 1.3f));
        NextStage();
        Play(5);
        Assert.All(Gaps(), static gap => Assert.InRange(gap, 0.6f, 1.3f));
    }

    [Fact]
    public void A_stage_can_be_laid_anew_without_what_has_been_cleared_away()
    {
        StartRailway(managers: 3, level: 8);
        // Waits until part of the stage is cleared, so that a full one can be told from the one
        // reloaded.
        Until(static () => Things.Count < 30 && !RailwayMgr.S.IsCurCheckNodeEmpty());
        RailwayMgr.S.ReloadTrains();
        Assert.All(Gaps(), static gap => Assert.InRange(gap, 0.6f, 1.3f));
        RailwayMgr.S.ReloadCurrentMap();
        // First the old map has to go. Waiting only for m_IsRunning could end at once on the state
        // before the reload.
        Until(static () => !RailwayMgr.S.m_IsLoaded);
        Until(static () => RailwayMgr.S.m_IsRunning);
        Assert.Equal((1, 24), (Rail.railwayMapIndex, Rail.railroadData.lstRailroads.Count));
        // Fewer than 30 things: what was cleared has not come back.
        Assert.InRange(Things.Count, 1, 29);
        RideToTheEnd();
    }

    [Fact]
    public void Before_anything_is_sold_a_find_is_worth_a_coin_and_on_journeys_the_train_waits()
    {
        Start();
        Assert.Equal(0, World.GetMostValuableItemPrice());
        var coins = Has(ItemTypeEnum.Coin);
        RailwayMgr.S.GetAroundItemReward(default, ItemTypeEnum.Coin);
        // The most valuable item is worth 0 here, and still the find pays one coin.
        Assert.Equal(coins + 1, Has(ItemTypeEnum.Coin));

        Rail.SetUnlock();
        Until(static () => RailwayMgr.S.m_IsRunning);
        Play(3);
        World.LoadMap(MapData.FurnitureWorld);
        // The place is taken during the switch, and a second later the train must not have moved
        // from it.
        var place = Cars[0].Transform.Position;
        Play(1);
        Assert.Equal((true, place), (World.isSwitching, Cars[0].Transform.Position));
        Until(static () => World.gameMode == RavazeRoveZide.Furniture && IsPlaying());
    }

    [Fact]
    public void The_railway_has_a_light_of_its_own_and_leaves_the_world_its_evening()
    {
        StartRailway();
        // The clock is stopped at 19, so that the evening does not pass while the railway is open.
        var day = Scenes.FindComponents<TODSystem>().Single();
        (day.timeline, day.timeFly) = (19, false);
        Play(1);
        Assert.Equal(Daylight.Evening.SunColor, Daylight.Current.SunColor);
        VisitRailway();
        Assert.Equal(Daylight.Noon.SkyColor, Daylight.Current.SkyColor);
        RailwayMgr.S.BackToMainGame();
        // Leaves time for the way home, after which the world's own evening light must be back.
        Play(3);
        Assert.Equal(Daylight.Evening.SunColor, Daylight.Current.SunColor);
    }
}
