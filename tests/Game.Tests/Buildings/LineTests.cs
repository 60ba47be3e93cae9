/*
 * Checks factory lines from the player's side: bringing logs, taking products, buying machines,
 * store sizes, the upgrade offer and the tutorial steps. RestartWith first sets up a world in
 * which the given buildings are bought, then the stores or the pack are filled and the player is
 * put on a trigger. The results are read from the stores, the pack and the events that were sent.
 * Store and Fill come from the base class.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class LineTests : LineTest
{
    static FactoryBuildingCtrller Line(int id) => Building<FactoryBuildingCtrller>(id);

    [Fact]
    public void The_player_brings_logs_and_takes_products_with_him()
    {
        RestartWith(101, 1001);
        // Room for the 7 products and the 50 logs together, 57 in all; otherwise the pack would
        // limit what is measured.
        PackMgr.S.GetPlayerPackItemData()!.UpdateMaxNum(60);
        // Kind 3 instead of the usual 1 shows that a product keeps its kind when it changes hands.
        Fill(Store(1001, ItemTypeEnum.PeeledWood), 7, kind: 3);
        var handed = Listen(EventID.OnWarehouseObj2Entity);
        StandAt(Line(1001).m_OutTrigger, 0.5);
        Assert.Equal(Enumerable.Repeat(3, 7), PackMgr.S.GetPlayerPackPropData(ItemTypeEnum.PeeledWood)!.Select(item => item.extraIndex));
        Assert.Equal(Enumerable.Repeat(Player.entityID, 7), handed.Select(args => args.Int(0)));

        // 50 a second.
        Carry(50, ItemTypeEnum.Wood);
        StandAt(Line(1001).m_InTrigger, 0);
        Frames(1);
        var logs = Store(1001, ItemTypeEnum.Wood).lstUnstackItems;
        var before = logs.Count;
        Frames(18);
        // 18 frames are 0.3 s, so 50 a second gives about 15 logs, with one more or less allowed.
        // The frame before the first count keeps the start out of the measurement.
        Assert.InRange(logs.Count - before, 14, 16);
        Play(2);
        // The entrance takes only what the line works on: the logs are gone and the 7 products
        // stay in the pack.
        Assert.Equal((0L, 7L),
            (PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Wood), PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.PeeledWood)));
    }

    [Fact]
    public void A_line_whose_products_are_needed_elsewhere_keeps_them_until_that_building_is_bought()
    {
        RestartWith(101, 1001);
        Fill(Store(1001, ItemTypeEnum.PeeledWood), 5);
        Line(1001).m_NextKeyBuilding = Line(2001);
        StandAt(Line(1001).m_OutTrigger, 1);
        Assert.Equal(5, Store(1001, ItemTypeEnum.PeeledWood).lstUnstackItems.Count);
        // The player has not left the trigger, so the products must start to move as soon as the
        // other building is bought, without his stepping on it again.
        Maps.GetCurMapBuildingData().GetBuildingLockData(2001)!.UpdateLockState(1);
        Play(1);
        Assert.Empty(Store(1001, ItemTypeEnum.PeeledWood).lstUnstackItems);
    }

    [Fact]
    public void Buying_a_machine_brings_stars_and_its_stores()
    {
        RestartWith(101);
        PackMgr.S.AddPlayerItem(1000, ItemTypeEnum.Coin);
        // The record itself is held, not a copy of its numbers, so starExp can be read again after
        // the purchase.
        var stars = Maps.mapStarData.GetCurMapStarData();
        var before = stars.starExp;
        StandAt(PayPlace(Line(1001)), 3);
        Assert.Equal(BuildingStateEnum.Activated, Line(1001).curState);
        Assert.Equal(before + TDMapStarConstTable.GetData(0)!.exp, stars.starExp);
        Assert.Equal((50, 50), (Store(1001, ItemTypeEnum.Wood).maxNum, Store(1001, ItemTypeEnum.PeeledWood).maxNum));
    }

    /// <summary>
    /// Both stores are raised to 80 before the restart. 1101 comes back with 80, while 3101 is set
    /// back to 50.
    /// </summary>
    [Theory]
    [InlineData(1101, 80)]
    [InlineData(3101, 50)]
    public void Some_lines_keep_their_larger_stores(int id, int capacity)
    {
        RestartWith(101, 1001, 2001, 10011, 201, 1101, 2101, 3101);
        var type = Line(id).m_PropTypeOut;
        Store(id, type).UpdateMaxNum(80);
        Restart();
        Assert.Equal(capacity, Store(id, type).maxNum);
    }

    /// <summary>In the picture his body covers the ring. Two steps away it does not.</summary>
    [Theory]
    [InlineData(1.8f, true)]
    [InlineData(2.4f, false)]
    public void Who_stands_just_before_a_ring_is_offered_upgrades(float distance, bool isOffered)
    {
        RestartWith(101, 1001);
        var offers = Listen(EventID.OnFactoryTriggerShow);
        // Measured from the middle of the ring along x: 1.8 away still counts as standing there,
        // 2.4 does not.
        StandAt(Line(1001).m_MainTrigger.middle + new Vector3(distance, 0, 0), 0.3);
        Assert.Equal(isOffered, offers.Count > 0);
    }

    /// <summary>The arrow leads to where it can be done, and the step ends when it has been done there.</summary>
    [Fact]
    public void The_tutorial_waits_until_the_player_has_done_what_it_asks()
    {
        RestartWith(101, 1001);
        // The six logs carried further down fill the pack exactly because of this limit.
        Assert.Equal(6, PackMgr.S.GetPlayerPackItemData()!.maxNum);
        var done = Listen(EventID.OnGuideCommandEnd);
        Start(70001);
        Carry(1, ItemTypeEnum.Wood);
        StandAt(Line(1001).m_InTrigger, 0.3);
        Assert.Equal(70001, Assert.Single(done).Int(0));
        Start(80001);
        StandAt(Line(1001).m_MainTrigger, 0.3);
        Assert.Equal(80001, done[^1].Int(0));

        // Hands full of logs cannot take a product.
        Carry(6, ItemTypeEnum.Wood);
        Fill(Store(1001, ItemTypeEnum.PeeledWood), 1);
        Start(70004);
        // Nor can those that he fills again on his way.
        Carry(1, ItemTypeEnum.Wood);
        StandAt(Line(1001).m_OutTrigger, 0.3);
        // The step ends at the exit although the hands were filled both before and after it began,
        // so the tutorial cannot get stuck here.
        Assert.Equal(70004, done[^1].Int(0));

        static void Start(int step) => EventSystem.S.Send(EventID.OnGuideCommandStart, step);
    }
}
