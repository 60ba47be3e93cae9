/*
 * Checks the yard that takes in wood, pays for it and gives it out again. The player serves
 * himself by standing in the entry or exit area, while workers are sent by events, line up at the
 * entry or exit point and report an empty or full pack by events of their own. The tests mostly
 * compare the saved store, the packs and the coins, and some look at the pile, the line of workers
 * and the tip that names the earnings. Buy has to come first, since the yard starts out locked.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class LogYardTests : YardTest
{
    /// <summary>
    /// Looked up anew at each use, because Restart builds a new world and a yard kept from before
    /// would belong to the closed one.
    /// </summary>
    RawItemWarehouseCtrller Yard => Building<RawItemWarehouseCtrller>(101);
    WarehouseItemData Store => Maps.GetCurMapWarehouseData().GetHouseItemData(101, ItemTypeEnum.Wood)!;
    static long Carried => PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Wood);

    /// <summary>
    /// The yard costs just the five coins a new player has, so whoever calls this goes on with an
    /// empty purse, and later coins are earnings from wood.
    /// </summary>
    void Buy()
    {
        StandAt(PayPlace(Yard), 1);
        StandAt(Away, 0.2);
    }

    [Fact]
    public void A_new_player_buys_the_first_yard_with_the_coins_he_has()
    {
        Assert.Equal((BuildingStateEnum.Locked, 5L), (Yard.curState, Coins));
        StandAt(PayPlace(Yard), 1);
        Assert.Equal((BuildingStateEnum.Activated, 0L, true), (Yard.curState, Coins, Yard.isUnlock));
    }

    /// <summary>A log in each fixed step, 50 a second.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(1.5f)]
    public void New_wood_is_stored_and_paid_for_at_an_even_pace_and_only_once(float speed)
    {
        Buy();
        RunAt(speed);
        // The pack must hold all 40 logs at once, or the pace could not be measured without a
        // break.
        PackMgr.S.GetPlayerPackItemData()!.UpdateMaxNum(100);
        Carry(40, ItemTypeEnum.Wood);
        StandAt(Yard.m_TriggerEnter, 0);
        Frames(1);
        var before = Store.lstUnstackItems.Count;
        Frames(20);
        // 20 frames are a third of a second. At speed 1 that makes 16.67 logs, cut to 16, and at
        // speed 1.5 it makes 25; one more or less depends on where the fixed steps fall.
        Assert.InRange(Store.lstUnstackItems.Count - before, (int)(speed * 20 / 60 * 50) - 1, (int)(speed * 20 / 60 * 50) + 1);
        Play(1);
        Assert.Equal((40, 0L, 40 * 5L), (Store.lstUnstackItems.Count, Carried, Coins));

        StandAt(Yard.m_TriggerExit, 1);
        Assert.Equal((0, 40L), (Store.lstUnstackItems.Count, Carried));
        // The same 40 logs go in a second time, and the coins stay at 200: wood that was taken
        // from the store is not paid for again.
        StandAt(Yard.m_TriggerEnter, 1);
        Assert.Equal((40, 200L), (Store.lstUnstackItems.Count, Coins));
    }

    [Fact]
    public void Between_both_areas_only_the_nearer_one_serves()
    {
        Buy();
        var (enter, exit) = (Yard.m_TriggerEnter.middle, Yard.m_TriggerExit.middle);
        Carry(6, ItemTypeEnum.Wood);
        // At 0.48 of the way the entry is a little nearer, at 0.52 the exit, so a small step
        // across the middle turns storing into taking.
        StandAt(Vector3.Lerp(enter, exit, 0.48f), 1);
        Assert.Equal((6, 0L), (Store.lstUnstackItems.Count, Carried));
        StandAt(Vector3.Lerp(enter, exit, 0.52f), 1);
        Assert.Equal((0, 6L), (Store.lstUnstackItems.Count, Carried));
    }

    [Fact]
    public void A_full_store_leaves_the_wood_to_the_player_and_a_full_pack_leaves_it_to_the_store()
    {
        Buy();
        PackMgr.S.GetPlayerPackItemData()!.UpdateMaxNum(60);
        Carry(60, ItemTypeEnum.Wood);
        StandAt(Yard.m_TriggerEnter, 2);
        // The store holds 50, so 10 of the 60 logs stay with the player. With room for 14 he can
        // then take only 4, which leaves 46.
        Assert.Equal((50, 10L), (Store.lstUnstackItems.Count, Carried));
        PackMgr.S.GetPlayerPackItemData()!.UpdateMaxNum(14);
        StandAt(Yard.m_TriggerExit, 1);
        Assert.Equal((46, 14L), (Store.lstUnstackItems.Count, Carried));
    }

    [Fact]
    public void The_pile_grows_in_layers_of_two_rows_and_is_there_again_after_a_restart()
    {
        Buy();
        PackMgr.S.GetPlayerPackItemData()!.UpdateMaxNum(20);
        Carry(16, ItemTypeEnum.Wood);
        StandAt(Yard.m_TriggerEnter, 2);
        var spacing = TDItemConfTable.GetData((int)ItemTypeEnum.Wood)!.offsetPos;
        Vector3[] pile = Pile();
        Assert.Equal(16, pile.Length);
        // A layer is seven columns of two rows, filled row by row within a column. Place 13 is 13
        // / 2 = 6, the last column at x = 3, with the rest 1 as its row; place 14 begins the next
        // layer at x = -3.
        foreach (var (place, x, layer, row) in new[] { (0, -3, 0, 0), (1, -3, 0, 1), (13, 3, 0, 1), (14, -3, 1, 0) })
            Assert.True(Vector3.Distance(spacing * new Vector3(x, layer, 2 * row), pile[place]) < 0.001f);

        Restart();
        Assert.Equal(BuildingStateEnum.Activated, Yard.curState);
        // Zip stops at the shorter list, so the length is checked on its own below.
        Assert.All(Pile().Zip(pile), pair => Assert.True(Vector3.Distance(pair.First, pair.Second) < 0.001f));
        Assert.Equal(16, Pile().Length);

        Vector3[] Pile() =>
            [.. Yard.Transform.GetChildTrsList().Where(part => part.Object.Name.StartsWith("Pre_Wood")).Select(part => part.LocalPosition)];
    }

    /// <summary>A worker hands in 20 pieces a second and is loaded with 10.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(1.5f)]
    public void Workers_line_up_to_hand_in_wood_and_to_be_loaded(float speed)
    {
        Buy();
        var first = Hire(-1, Yard.m_TrsPointIn.Position + new Vector3(0, 0, -1.5f));
        var second = Hire(-2, Yard.m_TrsPointIn.Position + new Vector3(0, 0, -4));
        var empty = Listen(EventID.OnRolePackEmpty);
        RunAt(speed);
        // The worker farther away is called first, yet the nearer one must be served first: the
        // order of arrival counts, not that of the calls.
        EventSystem.S.Send(EventID.OnEmpCarryIn, second, 101);
        EventSystem.S.Send(EventID.OnEmpCarryIn, first, 101);
        while (Store.lstUnstackItems.Count == 0)
            Frames(1);
        Frames(17);
        // The wait above ends with one log in store. 17 more frames bring 5.67, cut to 5, at speed
        // 1 and 8.5, cut to 8, at speed 1.5.
        Assert.Equal(1 + (int)(speed * 17 / 60 * 20), Store.lstUnstackItems.Count);
        Play(3);
        Assert.Equal([-1, -2], empty.Select(args => args.Int(0)));
        Assert.Equal((20, 100L), (Store.lstUnstackItems.Count, Coins));

        var full = Listen(EventID.OnRolePackFull);
        first.Transform.Position = Yard.m_TrsPointOut.Position;
        Play(0.2);
        EventSystem.S.Send(EventID.OnEmpCarryOut, first, 101);
        Frames(30);
        // Half a second of loading at 10 a second is 5 logs, or 7.5, cut to 7, at speed 1.5.
        Assert.InRange(20 - Store.lstUnstackItems.Count, (int)(5 * speed) - 1, (int)(5 * speed) + 1);
        Play(2);
        Assert.Equal((10, -1), (Store.lstUnstackItems.Count, Assert.Single(full).Int(0)));
    }

    [Fact]
    public void A_pack_that_grows_while_its_bearer_leaves_costs_nobody_his_place_in_the_line()
    {
        Buy();
        for (var i = 0; i < 30; i++)
            Store.AddItem(ItemTypeEnum.Wood, 1);
        var full = Listen(EventID.OnRolePackFull);
        foreach (var worker in new[] { Hire(-1, Yard.m_TrsPointOut.Position), Hire(-2, Yard.m_TrsPointOut.Position) })
        {
            // Hire fills a pack of 10, so room for 20 lets the worker take 10 more.
            PackMgr.S.GetRolePackItemData(worker.workerId)!.UpdateMaxNum(20);
            EventSystem.S.Send(EventID.OnEmpCarryOut, worker, 101);
        }
        while (full.Count == 0)
            Frames(1);
        Play(0.6);
        // The first worker is full and on his way out when his pack gains a place. He must not
        // report full again, and the second must still get his turn.
        PackMgr.S.GetRolePackItemData(-1)!.UpdateMaxNum(21);
        Play(5);
        Assert.Equal([-1, -2], full.Select(args => args.Int(0)));
    }

    [Fact]
    public void Who_waits_in_line_stands_about_on_his_place_and_looks_about_ahead()
    {
        Buy();
        var exit = Yard.m_TrsPointOut;
        // The store is empty, so nobody can be loaded and the line is still there after five
        // seconds.
        var line = Enumerable.Range(1, 3).Select(i => Hire(-i, exit.Position + new Vector3(3 - 3 * i, 0, 3))).ToArray();
        foreach (var worker in line)
            EventSystem.S.Send(EventID.OnEmpCarryOut, worker, 101);
        Play(5);
        Assert.All(line, (worker, i) =>
        {
            // Places lie one unit apart along the exit's forward direction. Those who wait must be
            // a little off their place, but no more than 0.42.
            var aside = Vector3.Distance(exit.Position + i * exit.Forward, worker.Transform.Position);
            // Only the one who is being served stands to attention.
            Assert.InRange(aside, i == 0 ? 0 : 0.03f, i == 0 ? 0.02f : 0.42f);
            // A value of -1 means looking straight against the exit's forward direction, towards
            // the head of the line; -0.9 allows about 26 degrees to the side.
            Assert.InRange(Vector3.Dot(exit.Forward, worker.Transform.Forward), -1.01f, i == 0 ? -0.99f : -0.9f);
        });
    }

    [Fact]
    public void Every_load_is_told_as_one_sum()
    {
        Buy();
        for (var load = 0; load < 2; load++)
        {
            Carry(6, ItemTypeEnum.Wood);
            StandAt(Yard.m_TriggerEnter, 0.5);
            // Six logs at five coins make 30. In the second round a tip left over from the first,
            // or a sum that ran on to 60, would fail here.
            var tip = Assert.Single(Scenes.FindComponents<GetPropTip>());
            Assert.Equal(("+30", Vector3.One), (tip.m_TxtNum.Text, tip.Transform.LocalScale));
            StandAt(Away, 1);
        }
    }

    /// <summary>
    /// Puts a carrier with a full pack of ten logs on the place. The pack data must exist under his
    /// id before wood can be added to it.
    /// </summary>
    static RoleWorkerCtrller Hire(int id, Vector3 place)
    {
        var worker = Templates.Instantiate(Assets.Get<SceneObject>("Pre_Emp_Carrier1")!, place, Quaternion.Identity)
            .Get<RoleWorkerCtrller>()!;
        worker.AllocateWorkerId(id);
        worker.Register(false);
        Play(0.1);
        WorldInfoMgr.data.packData.AddPackItemData(id, 0, 10);
        for (var i = 0; i < 10; i++)
            PackMgr.S.AddRolePackItem(id, ItemTypeEnum.Wood, 1);
        return worker;
    }
}
