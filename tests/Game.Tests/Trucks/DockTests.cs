/*
 * Follows goods from a pack onto the trucks at the dock and on to their payment. A truck comes,
 * takes m_MaxRequestCount pieces from the player or from sellers and leaves, which asks for the
 * next one. The tests count departures and arrivals through events and compare them with the money
 * pile, the goods sent home and what is left in packs and stores. House and Pile are looked up at
 * each use, so they also hold after a restart.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class DockTests : LineTest
{
    const int Dock = 5001, BeamSaw = 2001, PiecesOfTruck = 30;
    /// <summary>Over six way points.</summary>
    const double Coming = 6.6, Going = 7.2;

    static VehicleHouseCtrller House => Building<VehicleHouseCtrller>(Dock);
    static long Pile => Maps.GetCurMapBuildingData().AddNewMoneyItem(Dock).money;
    /// <summary>
    /// The price at level 1, whatever the kind.
    /// </summary>
    static long PriceOf(ItemTypeEnum type, int kind = 1) => TDItemPriceUpgradeConfTable.GetPriceByLevel((int)type, kind, 1);
    static long SentHome(ItemTypeEnum type) => HometownInfoMgr.data.resData.GetItemCount((int)type);
    static VehicleCtrller[] Trucks => [.. Scenes.FindComponents<VehicleCtrller>()];

    /// <summary>
    /// Frames pass until a truck stands at the dock; before that House.curVehicle is null and
    /// nothing can be loaded.
    /// </summary>
    static void AwaitTruck() => FrameUntil(static () => House.curVehicle != null);

    [Theory]
    [InlineData(1)]
    [InlineData(1.5f)]
    public void The_player_loads_25_pieces_a_second_until_the_truck_is_full_and_the_next_one_comes(float speed)
    {
        RestartWith(101, 1001);
        House.m_MaxRequestCount = PiecesOfTruck;
        AwaitTruck();
        var left = Listen(EventID.OnVehicleGo);
        var reached = Listen(EventID.OnVehicleReached);
        var truck = House.curVehicle;
        // Room for the 15 + 20 = 35 pieces that follow.
        PackMgr.S.GetPlayerPackItemData()!.UpdateMaxNum(100);
        Carry(15, ItemTypeEnum.Wood);
        Carry(20, ItemTypeEnum.PeeledWood, kind: 2);
        RunAt(speed);
        StandAt(House.m_TriggerIn, 0);
        // Stops at the frame in which the first piece leaves, so that the counting starts there.
        // Frames shrink with the speed, which keeps the step of game time at 0.02.
        FrameUntil(static () => PackMgr.S.GetPlayerPackItemData()!.lstUnstackItems.Count != 35, 0.02 / speed);
        // The dearest goods go first.
        Frames(24, 0.02 / speed);
        // 24 frames are 0.48 seconds, or 12 pieces at 25 a second. With the first one that makes
        // 13, all of them peeled: 20 - 13 = 7.
        Assert.Equal((15L, 7L),
            (PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Wood), PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.PeeledWood)));
        // 1.2 seconds would do for 30 pieces, but the truck has room for 17 more: the last 7
        // peeled ones and 10 of wood, which leaves 5.
        Frames(60, 0.02 / speed);
        Assert.Equal(5, PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Wood));
        Assert.Equal((20 * PriceOf(ItemTypeEnum.PeeledWood, 2) + 10 * PriceOf(ItemTypeEnum.Wood), 20L, 10L),
            (Pile, SentHome(ItemTypeEnum.PeeledWood), SentHome(ItemTypeEnum.Wood)));

        var start = Clock.Now;
        Assert.Single(left);
        FrameUntil(() => reached.Count > 0, 0.02 / speed);
        Assert.NotSame(truck, House.curVehicle);
        // It was asked for when the other one left, a little before.
        Assert.InRange(Clock.Now - start, Coming - 1, Coming);
        // Time for the old truck to drive off and vanish, while the 5 pieces left over go onto the
        // new one.
        Play(Going / speed);
        Assert.Single(Trucks);
        Assert.Equal(0, PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Wood));
    }

    [Theory]
    [InlineData(1)]
    [InlineData(1.5f)]
    public void Sellers_keep_the_trucks_going_for_ten_minutes(float speed)
    {
        RestartWith(101, 1001, BeamSaw);
        House.m_MaxRequestCount = PiecesOfTruck;
        var beams = Store(BeamSaw, ItemTypeEnum.WoodSquare);
        // More than enough: about 91 trucks of 30 take 2730 beams.
        Fill(beams, 5000);
        var sellers = Enumerable.Range(1, 12).Select(_ => Hire(Dock, pack: 20)).ToArray();
        var left = Listen(EventID.OnVehicleGo);
        RunAt(speed);
        AwaitTruck();
        // 600 seconds of game time at either speed.
        Play(600 / speed);
        var trucks = left.Count;
        // Between two trucks nothing is in the air.
        FrameUntil(() => left.Count != trucks);
        // Lets the last beams land. The next truck needs several seconds, so it cannot take any
        // yet.
        Play(1);
        // Counts what left the store and is in no pack any more, independently of the money and
        // the events it is compared with.
        var loaded = 5000 - beams.lstUnstackItems.Count
            - sellers.Sum(seller => PackMgr.S.GetRolePackItemCurrent(seller.workerId, ItemTypeEnum.WoodSquare));
        // One truck after the other, with hardly a moment between them.
        Assert.InRange(trucks, (int)(600 / (Coming + 0.25)), (int)(600 / Coming));
        Assert.Equal(left.Count * PiecesOfTruck, loaded);
        Assert.Equal((loaded * PriceOf(ItemTypeEnum.WoodSquare), loaded), (Pile, SentHome(ItemTypeEnum.WoodSquare)));
    }

    /// <summary>A seller who finds no truck keeps his goods; one who has sold all asks for more.</summary>
    [Fact]
    public void Sellers_wait_for_the_next_truck_with_their_goods()
    {
        RestartWith(101, 1001, BeamSaw);
        // Packs of 4 and trucks of 3 do not match, so the seller is left with one beam when the
        // first truck goes.
        House.m_MaxRequestCount = 3;
        Fill(Store(BeamSaw, ItemTypeEnum.WoodSquare), 8);
        var seller = Hire(Dock, pack: 4);
        var (left, asked) = (Listen(EventID.OnVehicleGo), Listen(EventID.OnRolePackEmpty));
        // Bounded to 3000 frames, so the test ends even if no truck leaves.
        for (var i = 0; i < 3000 && left.Count == 0; i++)
            Frames(1);
        Assert.Equal((1, null), (PackMgr.S.GetRolePackItemCurrent(seller.workerId, ItemTypeEnum.WoodSquare), House.curVehicle));
        Play(5);
        Assert.Equal(1, PackMgr.S.GetRolePackItemCurrent(seller.workerId, ItemTypeEnum.WoodSquare));
        Play(30);
        // Eight beams are two packs of four, so the seller runs empty twice. Skip passes over the
        // first time, and Single demands that there is just one more.
        Assert.Equal(seller.workerId, Assert.Single(asked.Skip(1)).Int(0));
        Assert.Equal(8 * PriceOf(ItemTypeEnum.WoodSquare), Pile);
    }

    /// <summary>The world ends while beams are in the air and another truck is on its way.</summary>
    [Fact]
    public void What_is_on_its_way_to_the_truck_is_paid_for_also_if_the_world_ends()
    {
        RestartWith(101, 1001);
        AwaitTruck();
        Carry(6, ItemTypeEnum.WoodSquare);
        StandAt(House.m_TriggerIn, 0);
        FrameUntil(static () => PackMgr.S.IsRolePackEmpty(Define.PLAYER_ROLE_ID));
        // The pack is empty but not all is paid yet: money comes when a piece lands, and some are
        // still flying.
        Assert.True(Pile < 6 * PriceOf(ItemTypeEnum.WoodSquare));
        // The first round pays for the beams in the air; the others show that cleaning again pays
        // nothing twice.
        for (var round = 0; round < 3; round++)
        {
            EntityMgr.S.CleanEntities();
            Assert.Equal(6 * PriceOf(ItemTypeEnum.WoodSquare), Pile);
        }
        Frames(2);
        Assert.Empty(Trucks);
    }

    [Fact]
    public void The_mat_for_upgrades_comes_with_the_machine_that_brings_them()
    {
        RestartWith(101, 1001);
        Assert.False(House.m_ObjTriggerArea.IsActive);
        PackMgr.S.AddPlayerItem(1000, ItemTypeEnum.Coin);
        // Standing at the pay place with the coins buys the saw, and the mat has to appear without
        // a reload.
        Player.Transform.Position = PayPlace(Building<BuildingCtrller>(BeamSaw));
        Play(6);
        Assert.Equal("Upgrade", House.m_ObjTriggerArea.GetBelow<TextRenderer>()?.Text);
        Assert.True(House.m_ObjTriggerArea.IsActive);
        Restart();
        Assert.True(House.m_ObjTriggerArea.IsActive);
    }

    [Fact]
    public void Thousands_of_trucks_leave_nothing_behind()
    {
        RestartWith(101, 1001);
        // Nothing but driving, on a short road.
        House.m_MaxRequestCount = 0;
        House.m_TrafficSegment = LaneTests.PutLane(new(2.6f, 0, 20), new(2.6f, 0, 8.6f));
        // The way out begins where the way in ends, at Z 8.6, as trucks require a next lane to
        // leave by.
        House.m_TrafficSegment.nextSegments.Add(LaneTests.PutLane(new(2.6f, 0, 8.6f), new(2.6f, 0, 0)));
        StandAt(House.m_TriggerIn, 0);
        var left = Listen(EventID.OnVehicleGo);
        RunAt(1.5f);
        Clock.Scale = 10;
        Play(10);
        // Taken after a warm-up, when trucks are already coming and going, so that their first
        // creation is not mistaken for a leak.
        var before = Census();
        Play(440);
        Assert.InRange(left.Count, 2000, 2100);
        // The number of entities must match exactly. Components may exceed the first count by 50,
        // as the number of trucks on the road varies.
        Assert.Equal(before.Entities, Census().Entities);
        Assert.InRange(Census().Things, 0, before.Things + 50);
        Assert.InRange(Trucks.Length, 1, 6);
    }

    /// <summary>
    /// Inactive components are counted too, so trucks that are put away but pile up would show.
    /// </summary>
    static (int Things, int Entities) Census() =>
        (Scenes.FindComponents<SceneComponent>(includeInactive: true).Count, EntityMgr.S.entityCount);
}
