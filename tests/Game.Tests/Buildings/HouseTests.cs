/*
 * Checks the special houses of the hometown in a running world: recycling yard, feature houses,
 * gem workshop and scooter stand, and also the tutorial steps and the reminder about new land. The
 * tests place the player on triggers, raise stars or send game events, let frames pass and then
 * read the scene objects and the player's pack. Restarting or travelling builds the world anew, so
 * buildings have to be looked up again afterwards.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class HouseTests : LineTest
{
    /// <summary>
    /// Adds experience in steps of 1 until the level is reached, so it does not overshoot, then
    /// gives the houses a frame to react. If the level is already there, only the frame passes.
    /// </summary>
    static void ReachStar(int level)
    {
        while (Maps.GetMapStarLevel(0) < level)
            Maps.mapStarData.AddMapExp(1, 0);
        Frames(1);
    }

    /// <summary>One after 0.1 s, another every 0.15 s.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(1.5f)]
    public void The_recycling_yard_buys_all_goods_the_last_ones_first(float speed)
    {
        var yard = Building<RecycleHouseCtrller>(10006);
        // The boards are taken up before the logs, so the logs lie on top and must be sold first.
        Carry(2, ItemTypeEnum.WoodBoard);
        Carry(4, ItemTypeEnum.Wood);
        RunAt(speed);
        var wood = TDItemConfTable.GetData((int)ItemTypeEnum.Wood)!.recyclePriceVal;
        StandAt(yard.m_TriggerFunc, 0);
        // Waits for the first sale, so that the frames below are counted from a known moment.
        // Dividing by the speed keeps the game time per frame at 0.02 s, and the same counts fit
        // both speeds.
        while (PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Wood) == 4)
            Frames(1, 0.02 / speed);
        // Three more in 0.45 s.
        Frames(22, 0.02 / speed);
        // 22 frames are 0.44 s: sales at 0.15 and 0.30 s have followed the first, so three logs
        // are paid and one is left. The next two frames pass 0.45 s and take it, while both boards
        // remain.
        Assert.Equal((1L, 5 + 3 * wood), (PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Wood), Coins));
        Frames(2, 0.02 / speed);
        Assert.Equal((0L, 2L),
            (PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Wood), PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.WoodBoard)));
        Play(1);
        Assert.True(PackMgr.S.IsRolePackEmpty(Define.PLAYER_ROLE_ID));
    }

    [Fact]
    public void Houses_of_features_open_with_their_stars()
    {
        RestartWith(101, 1001, 2001, 10011, 3101, 10012);
        var cabin = Building<PlayerHouseCtrller>(10002);
        var research = Building<ResearchHouseCtrller>(10001);
        var workshop = Building<GemHouseCtrller>(10004);
        var station = Building<RailwayHouseCtrller>(10005);
        FeatureHouseCtrller[] all = [cabin, research, workshop, station];
        // Whoever stands before a house when it opens sees it at once.
        StandAt(research.m_TriggerShow, 0.2);
        // Only the cabin is open from the start. Research follows at star 3, the workshop at 6 and
        // the station at 7, and each step also checks that the later ones are still shut.
        Assert.Equal([true, false, false, false], all.Select(house => house.m_ObjTriggerArea.IsActive));
        Assert.True(cabin.m_ObjHome.IsActive);
        ReachStar(3);
        Assert.Equal([true, true, false, false], all.Select(house => house.m_ObjTriggerArea.IsActive));
        ReachStar(6);
        Assert.Equal((true, false), (workshop.m_ObjMan.IsActive, station.m_ObjMan.IsActive));
        ReachStar(7);
        Assert.All(all, house => Assert.True(house.m_ObjTriggerArea.IsActive));
    }

    [Fact]
    public void The_gem_workshop_piles_up_gems_until_the_player_takes_them()
    {
        ReachStar(6);
        RestartWith(10011, 2001);
        var (house, bonus) = (Building<GemHouseCtrller>(10004), PlayerInfoMgr.data.bonusData);
        // The 20 gems lie in layers of nine, grouped here by height: 9 + 9 + 2.
        Assert.Equal([9, 9, 2], Gems().GroupBy(gem => gem.Y).Select(layer => layer.Count()));

        var known = new LessonKnownTrigger();
        known.SetParam([nameof(Lesson.GemWorkshop)]);
        Assert.False(known.isReady);
        // Empties the bonus data first; the event then tells the house and the lesson trigger that
        // the gems were taken.
        bonus.GetGemProvideBonus();
        EventSystem.S.Send(EventID.OnGemProvidedTaken);
        Play(0.6);
        Assert.Empty(Gems());

        // 60 calls bring 3 gems, one for 20 calls, and the house must show as many pieces as the
        // data counts.
        for (var second = 0; second < 60; second++)
            bonus.CheckGemProvideCount();
        Play(0.5);
        Assert.Equal((3, 3), (bonus.gemProvideCount, Gems().Length));
        // Nobody has to show him the way again.
        Assert.True(known.isReady);

        // The pieces are siblings of m_ObjStore and bear its name, so the model itself has to be
        // left out of the count.
        Vector3[] Gems() =>
            [.. house.m_ObjStore.Transform.Parent!.GetChildTrsList()
                .Where(part => part.Object.Name == "m_ObjStore" && part.Object != house.m_ObjStore).Select(gem => gem.Position)];
    }

    [Fact]
    public void The_scooter_stand_is_gone_while_one_rides_and_for_ever_once_one_owns_the_scooter()
    {
        var stand = Building<BikeStationCtrller>(10003);
        Assert.True(stand.m_ObjRoot.IsActive);
        EventSystem.S.Send(EventID.OnPlayerRide, true);
        Assert.Equal((false, false), (stand.m_ObjRoot.IsActive, stand.m_TriggerFunc.IsActiveAndEnabled));
        EventSystem.S.Send(EventID.OnPlayerRide, false);
        Assert.Equal((true, true), (stand.m_ObjRoot.IsActive, stand.m_TriggerFunc.IsActiveAndEnabled));
        PlayerInfoMgr.data.bonusData.SetBikeBoughtState();
        EventSystem.S.Send(EventID.OnPlayerBoughtBike);
        // The end of a ride brought the stand back before; now that the scooter is owned it must
        // not.
        EventSystem.S.Send(EventID.OnPlayerRide, false);
        Assert.False(stand.m_ObjRoot.IsActive);
        Restart();
        Assert.False(Building<BikeStationCtrller>(10003).m_ObjRoot.IsActive);
    }

    [Fact]
    public void The_scooter_stand_stays_away_if_a_world_is_entered_during_a_rental()
    {
        // The rental begins before the world is built again, so the new stand has to find out
        // about it by itself instead of waiting for a ride to start.
        BonusMgr.S.RentBike();
        Travel(MapData.FurnitureWorld);
        Travel(0);
        Play(0.5);
        Assert.False(Building<BikeStationCtrller>(10003).m_ObjRoot.IsActive);
    }

    [Fact]
    public void The_tutorial_waits_until_the_player_has_done_what_it_asks_for()
    {
        var ended = Listen(EventID.OnGuideCommandEnd);
        var yard = Building<RawItemWarehouseCtrller>(101);
        EventSystem.S.Send(EventID.OnGuideCommandStart, 10002);
        // Another building being unlocked must not end the step, which waits for 101.
        EventSystem.S.Send(EventID.OnBuildingUnlock, 99_999);
        Assert.Empty(ended);
        StandAt(PayPlace(yard), 1);
        Assert.Equal(10002, Assert.Single(ended).Int(0));

        EventSystem.S.Send(EventID.OnGuideCommandStart, 30001);
        Carry(1, ItemTypeEnum.Wood);
        StandAt(yard.m_TriggerEnter, 0.2);
        Assert.Equal(30001, ended[^1].Int(0));
        EventSystem.S.Send(EventID.OnGuideCommandStart, 60001);
        StandAt(yard.m_TriggerExit, 0.2);
        // The whole list is compared, so a step that ended twice or out of turn would show up
        // here.
        Assert.Equal([10002, 30001, 60001], ended.Select(args => args.Int(0)));
    }

    /// <summary>Once, when he can pay for it, and not right after the tutorial spoke of it.</summary>
    [Fact]
    public void The_player_is_reminded_of_the_new_land()
    {
        const string Reminded = "key_save_guidenewarea";
        RestartWith(101, 1001, 2001);
        PackMgr.S.AddPlayerItem(795, ItemTypeEnum.Coin);
        Play(11);
        // Starts the pause after the tutorial's own mention. The coin added next must not bring
        // the reminder, though the same balance does so once 10.1 s have passed.
        EventSystem.S.Send(EventID.OnGuideCommandStart, 220002);
        PackMgr.S.AddPlayerItem(1, ItemTypeEnum.Coin);
        Assert.False(Preferences.Has(Reminded));
        Play(10.1);
        // The balance goes down and up again because the reminder is checked when coins change.
        // With 10 fewer the money is too short, and with them back the reminder is recorded at
        // once.
        PackMgr.S.AddPlayerItem(-10, ItemTypeEnum.Coin);
        Assert.False(Preferences.Has(Reminded));
        PackMgr.S.AddPlayerItem(10, ItemTypeEnum.Coin);
        Assert.True(Preferences.Has(Reminded));
    }
}
