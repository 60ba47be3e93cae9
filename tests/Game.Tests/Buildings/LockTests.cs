/*
 * Checks how a locked building is paid for, from being on sale to being activated. Sell makes a
 * building with its own price, StandAt moves the player onto it, and the tests compare what the
 * saved lock data still owe, the coins left and the state of the building. One test uses the
 * buildings of the world instead and follows how buying one brings on others. YardTest opens a
 * fresh world with five coins in the purse, and the expected sums include them.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class LockTests : YardTest
{
    static readonly Vector3 Shop = new(-4.75f, 0, -30);

    /// <summary>Puts a building on the market that costs what the test says.</summary>
    BuildingCtrller Sell(int star, params (ItemTypeEnum Type, long Amount)[] needs)
    {
        // The lock is filled in on a template, and only the copy made from it below is registered.
        // Whatever the copy needs must therefore be set before Instantiate.
        var building = Templates.Build(() => new SceneObject("For sale")).Add<BuildingCtrller>();
        building.m_BuildingId = 7777;
        building.m_HasLock = true;
        building.m_LockSize = new(3, 3);
        building.m_LockPlayerLv = star;
        building.m_TrsActiveBuild = Part("Working");
        building.m_TrsLockBuild = Part("Sale");
        building.m_TrsLockedPlayerLv = Part("Star");
        building.m_UnlockNeeds = [.. needs.Select(need => new BuildingLockElem { m_Type = need.Type, m_Need = need.Amount })];
        var put = Templates.Instantiate(building.Object, Shop, Quaternion.Identity).Get<BuildingCtrller>()!;
        put.Register(true);
        Frames(2);
        return put;

        Transform Part(string name) => Templates.Build(() => new SceneObject(name, null, building.Object)).Transform;
    }

    /// <summary>
    /// Reads the saved amounts anew at each use, in the order in which the needs were given to
    /// Sell. It works only after Sell has registered building 7777.
    /// </summary>
    static long[] Owed => Maps.GetCurMapBuildingData().GetBuildingLockData(7777)!.needLefts!;

    [Theory]
    [InlineData(1)]
    [InlineData(1.5f)]
    public void The_longer_the_player_stays_the_faster_he_pays(float speed)
    {
        PackMgr.S.AddPlayerItem(1_000_000, ItemTypeEnum.Coin);
        var house = Sell(0, (ItemTypeEnum.Coin, 100_000));
        RunAt(speed);
        StandAt(Shop, 0);
        // A frame of 0.02 / speed real seconds is 0.02 seconds of game time at either speed, so
        // the payments can be followed frame by frame. The loop ends right after the first one.
        while (Owed[0] == 100_000)
            Frames(1, 0.02 / speed);
        // The expected payment is a growing share of what is still owed. 1.4 percent of 100,000
        // takes 1400 and leaves 98,600; then 1.8 percent gives 1774.8, cut to 1774, and leaves
        // 96,826. Parts of 1000 or less are rounded up, so a small rest still shrinks.
        var share = 0.014f;
        var owed = 100_000L;
        for (var step = 0; step < 20; step++, share += 0.004f, Frames(1, 0.02 / speed))
        {
            var part = owed * share;
            owed -= (long)(part > 1000 ? part : System.MathF.Ceiling(part));
            // The next frame runs only in the loop header, after this check, so step 0 looks at
            // the payment that ended the wait above.
            Assert.InRange(Owed[0], owed - 2, owed + 2);
        }
        Play(3);
        Assert.Equal((BuildingStateEnum.Activated, 900_005L), (house.curState, Coins));
    }

    [Fact]
    public void Who_walks_through_pays_nothing_and_who_comes_back_goes_on_where_he_left()
    {
        PackMgr.S.AddPlayerItem(1000, ItemTypeEnum.Coin);
        var house = Sell(0, (ItemTypeEnum.Coin, 500));
        // He starts three units to one side and walks to three units on the other, so he crosses
        // the lock without stopping on it.
        StandAt(Shop - new Vector3(3, 0, 0), 0.1);
        Player.PathMove(Shop + new Vector3(3, 0, 0));
        Play(2);
        Assert.True(Player.Transform.Position.X > Shop.X + 2);
        Assert.Equal(500, Owed[0]);

        StandAt(Shop, 0.2);
        StandAt(Away, 0.2);
        // 0.2 seconds are enough to begin paying but not to finish. The same rest must then show
        // in the saved data, in the purse and in the building's own list.
        var left = Owed[0];
        Assert.InRange(left, 1, 499);
        Assert.Equal(1005 - (500 - left), Coins);
        Assert.Equal(left, house.m_UnlockNeeds[0].need);
        StandAt(Shop, 2);
        Assert.Equal((BuildingStateEnum.Activated, 505L), (house.curState, Coins));
    }

    [Fact]
    public void Money_flows_while_goods_are_missing_and_goods_go_one_by_one()
    {
        PackMgr.S.AddPlayerItem(1000, ItemTypeEnum.Coin);
        Carry(2, ItemTypeEnum.Wood);
        var unlocked = Listen(EventID.OnBuildingUnlock);
        // The need of 0 is settled from the start and must not hold up the sale.
        var house = Sell(0, (ItemTypeEnum.Coin, 500), (ItemTypeEnum.Wood, 3), (ItemTypeEnum.Exp, 0));
        StandAt(Shop, 2);
        // The 500 coins are paid in full although a log is missing, and the two logs he carried
        // leave one of three owed.
        Assert.Equal([0, 1, 0], Owed);
        Assert.Equal(BuildingStateEnum.Locked, house.curState);
        Carry(1, ItemTypeEnum.Wood);
        Play(0.1);
        // The prices go before the building comes.
        Assert.Equal([0, 0, 0], Owed);
        Assert.Empty(unlocked);
        Play(0.5);
        Assert.Equal(house.entityID, Assert.Single(unlocked).Int(0));
        Assert.Equal(BuildingStateEnum.Activated, house.curState);
    }

    [Fact]
    public void A_huge_price_neither_overflows_nor_pays_more_than_is_owed()
    {
        PackMgr.S.AddPlayerItem(9_000_000_000_000, ItemTypeEnum.Coin);
        var house = Sell(0, (ItemTypeEnum.Coin, 8_000_000_000_000));
        for (var (i, before) = (0, Coins); i < 400; i++, before = Coins)
        {
            // The stay is cut into single frames so that the purse can be compared after each: a
            // payment that overflowed would show as a rise.
            StandAt(Shop, 1.0 / 60);
            Assert.True(Coins <= before);
        }
        Assert.Equal((BuildingStateEnum.Activated, 1_000_000_000_005L), (house.curState, Coins));
    }

    [Fact]
    public void A_star_that_is_too_low_keeps_the_building_from_being_sold()
    {
        PackMgr.S.AddPlayerItem(1000, ItemTypeEnum.Coin);
        var house = Sell(2, (ItemTypeEnum.Coin, 5));
        StandAt(Shop, 1);
        Assert.Equal((BuildingStateEnum.LockedPlayerLv, true, false),
            (house.curState, house.m_TrsLockedPlayerLv!.Object.IsActive, house.m_TrsLockBuild!.Object.IsActive));
        // The player still stands on the place, so once the star is reached the building goes on
        // sale and is paid for without another step.
        Maps.mapStarData.AddMapExp(TDMapStarLevelTable.GetData(2)!.exp, 0);
        Play(1.5);
        Assert.Equal((BuildingStateEnum.Activated, false), (house.curState, house.m_TrsLockedPlayerLv.Object.IsActive));
    }

    [Fact]
    public void Buildings_come_one_after_the_other()
    {
        RestartWith(101, 1001, 2001);
        var land = Building<AreaCtrller>(10011);
        var yard = Building<RawItemWarehouseCtrller>(201);
        var workshop = Building<GemHouseCtrller>(10004);
        Assert.Equal([BuildingStateEnum.Locked, BuildingStateEnum.Hidden, BuildingStateEnum.Hidden],
            new[] { land.curState, yard.curState, workshop.curState });
        PackMgr.S.AddPlayerItem(1000, ItemTypeEnum.Coin);
        StandAt(PayPlace(land), 2);
        // Paying for the land alone puts the yard on sale, while the workshop goes straight from
        // hidden to activated.
        Assert.Equal([BuildingStateEnum.Activated, BuildingStateEnum.Locked, BuildingStateEnum.Activated],
            new[] { land.curState, yard.curState, workshop.curState });
        Assert.All(land.m_LockedWall, wall => Assert.False(wall.IsActive));
        // Nothing of what was for sale stays.
        Assert.False(land.m_TrsLockBuild!.Object.IsActive);
        // Who comes back sees no fence go again.
        Restart();
        Assert.All(Building<AreaCtrller>(10011).m_LockedWall, wall => Assert.False(wall.IsActive));
    }

    [Fact]
    public void A_lock_without_a_price_does_not_close_a_building_for_ever()
    {
        // With no needs at all the building is activated on registering, without the player going
        // there.
        Assert.Equal(BuildingStateEnum.Activated, Sell(0).curState);
        ExpectLog("has a lock that nobody could pay for");
    }
}
