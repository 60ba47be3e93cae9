/*
 * Checks the shop's trade: customers arrive, line up at the counter, pay for a chair and walk
 * home. Most tests listen for arrivals and step frames until enough have come, then change the
 * stock or the line and look at who paid and what lies in the money pile. The shop starts without
 * chairs, so sales begin only when a test or an assistant brings some. Price is worked out from
 * the tables and serves as the unit for the pile.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class ShopTests : TownTest
{
    const int Shop = 8881, ChairMaker = 8801;

    static SalesCounterCtrller Counter => Building<SalesCounterCtrller>(Shop);
    static WarehouseItemData Chairs => Store(Shop, ItemTypeEnum.Chair1);
    /// <summary>
    /// Sorted by number, so the first is the one who came earliest and the last the newest.
    /// </summary>
    static CustomerCtrller[] Customers => [.. Scenes.FindComponents<CustomerCtrller>().OrderBy(customer => customer.customerId)];
    /// <summary>
    /// Asking again has to give the same item, since tests read the pile repeatedly and compare the
    /// sums.
    /// </summary>
    static long Pile => Maps.GetCurMapBuildingData().AddNewMoneyItem(Shop).money;
    static long Price =>
        TDItemPriceUpgradeConfTable.GetPriceByLevel((int)ItemTypeEnum.Chair1, 7, 1) * TDFurnitureSupplyTable.GetData(1)!.basicPrice;

    /// <summary>A customer every 5 seconds buys a chair; assistants fetch them.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(1.5f)]
    public void Everybody_who_comes_buys_something_for_ten_minutes_and_goes_home(float speed)
    {
        // About 128 customers come in the 640 seconds of the game, so 200 chairs do not run out.
        Fill(Store(ChairMaker, ItemTypeEnum.Chair1), 200, kind: 0);
        Hire(Shop, pack: 6);
        RunAt(speed);
        Play(40 / speed);
        var (before, praise) = (Pile, WorldInfoMgr.data.furnitureTownData.reviewExpLong);
        Play(600 / speed);
        // Times are divided by the speed, so both cases cover 600 seconds of the game: 120
        // customers at one in five seconds, give or take two.
        Assert.InRange((Pile - before) / Price, 118, 122);
        // A remainder would mean that somebody paid something other than the price of one chair.
        Assert.Equal(0, Pile % Price);
        Assert.True(WorldInfoMgr.data.furnitureTownData.reviewExpLong > praise);
        // Nobody is left over from long ago.
        Assert.InRange(Customers[^1].customerId - Customers[0].customerId, 10, 50);
        Assert.Contains(Customers, customer =>
            customer.paid && customer.Object.GetAllBelow<MeshRenderer>().Exists(thing => thing.Object.Name.StartsWith("Pre_Chair1")));
    }

    [Fact]
    public void Five_customers_wait_for_goods_and_others_leave_in_anger()
    {
        var arrived = Listen(EventID.OnCustomerArrived);
        // Five have a place in the line, so the sixth is the first to be turned away.
        while (arrived.Count < 6)
            Frames(1);
        var line = arrived.Take(5).Select(args => (CustomerCtrller)args[0]).ToArray();
        var angry = (CustomerCtrller)arrived[5][0];
        Assert.Equal(angry.Transform, Assert.Single(Scenes.FindComponents<EmojiBubble>()).followTransform);
        // One who arrives again keeps his place.
        EventSystem.S.Send(EventID.OnCustomerArrived, line[2], Shop);
        Play(3);
        AssertInLine(line);
        Assert.Equal((0L, false), (Pile, angry.paid));
        Assert.DoesNotContain(Scenes.FindComponents<EmojiBubble>(),
            bubble => bubble.Object.Layer == Layers.UI && bubble.followTransform == angry.Transform);

        // A single chair serves only the first in line: he pays within half a second and the stock
        // is empty again. The others need the next 2.5 seconds to move up.
        Chairs.AddItem(ItemTypeEnum.Chair1, 0);
        Play(0.5);
        Assert.Equal((true, Price, 0), (line[0].paid, Pile, Chairs.lstUnstackItems.Count));
        Play(2.5);
        AssertInLine(line[1..]);
        Assert.True(line[0].Transform.Position.X > Counter.trsPointOut.Position.X + 1);
        Play(60);
        Assert.Equal((false, false), (line[0].Exists(), angry.Exists()));

        // Places are one unit apart along X, starting at the counter's exit point: the customer
        // with index 2 stands at X + 2, within 0.4.
        static void AssertInLine(CustomerCtrller[] line) => Assert.All(line.Index(), customer =>
            Assert.InRange(Vector3.Distance(Counter.trsPointOut.Position + new Vector3(customer.Index, 0, 0),
                customer.Item.Transform.Position), 0, 0.4f));
    }

    [Fact]
    public void Who_gives_up_leaves_the_line_to_the_others()
    {
        var arrived = Listen(EventID.OnCustomerArrived);
        while (arrived.Count < 4)
            Frames(1);
        Play(3);
        var line = arrived.Select(args => (CustomerCtrller)args[0]).ToArray();
        // The first and the third leave, so both the head of the line and a gap in its middle have
        // to be closed. Ten chairs are more than enough, so only the two who stayed can add to the
        // pile.
        line[0].BackHome();
        line[2].BackHome();
        Fill(Chairs, 10, kind: 0);
        Play(5);
        Assert.Equal((false, true, false, true), (line[0].paid, line[1].paid, line[2].paid, line[3].paid));
        Assert.Equal(2 * Price, Pile);
    }

    [Fact]
    public void A_livelier_town_gets_more_customers_at_once()
    {
        var town = WorldInfoMgr.data.furnitureTownData;
        // Set directly so that AddLevel makes the step from 6 to 7. The listener is added before
        // it, or the first group would be missed.
        town.level = 6;
        var asked = Listen(EventID.OnCustomerRequire);
        town.AddLevel();
        var level = TDTownTable.GetData(7)!;
        Frames(3);
        Assert.Equal(level.customerCount, asked.Count);
        Play(level.customerFreequency * 10);
        // The group at the level-up plus ten more periods make eleven groups.
        Assert.Equal(level.customerCount * 11, asked.Count);
        // Who comes only to stroll stays away from a crowd.
        Assert.InRange(Customers.Length, 20, 60);
    }

    [Fact]
    public void The_player_brings_chairs_and_takes_the_crystals()
    {
        Carry(6, ItemTypeEnum.Chair1, kind: 0);
        var ended = Listen(EventID.OnGuideCommandEnd);
        // Started before the player steps to the counter, because the delivery is what has to end
        // it, and just once.
        EventSystem.S.Send(EventID.OnGuideCommandStart, 320001);
        StandAt(Counter.m_TriggerEnter, 0.5);
        Assert.Equal((6, 320001), (Chairs.lstUnstackItems.Count, Assert.Single(ended).Int(0)));
        // Six different heights: the chairs lie in a single pile, one on top of the other.
        Assert.Equal(6, Pieces(Counter, "Pre_Chair1").Select(chair => chair.Position.Y).Distinct().Count());
        // Stops at the first sale, so the player collects exactly one price before another
        // customer pays.
        while (Pile == 0)
            Frames(1);
        StandAt(Counter.m_TriggerMoney, 0.1);
        Assert.Equal((0, Price), (Pile, PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Crystal)));
    }

    [Fact]
    public void Nobody_follows_the_player_out_of_the_town()
    {
        Play(60);
        var last = Customers[^1].customerId;
        Travel(0);
        Play(20);
        Assert.Empty(Customers);
        Travel(MapData.FurnitureWorld);
        Play(20);
        // Numbers go on where they stopped, with a tolerance of one. Had customers kept coming
        // during the 20 seconds away, about four numbers would be missing.
        Assert.Equal(last + 1, Customers[0].customerId, 1f);
    }
}
