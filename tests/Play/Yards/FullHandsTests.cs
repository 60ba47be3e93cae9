/*
 * Puts the player on the pads of the buildings with full stores and full hands, and checks that
 * money still comes in, that customers keep off the crystals and that money on the ground reaches
 * him. PadsOf and Stores look at the world as it stands at the moment of the call, so they follow
 * each change of map. FillStores and FillHands set up the jam, and Earned measures whether it has
 * been resolved.
 */
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

/// <summary>Nobody works for the player, all stores are full, and so are his hands: whatever he does next, it leads on.</summary>
public class FullHandsTests : OwnerGame
{
    static ItemTypeEnum Money => Maps.curMapIndex == MapData.FurnitureWorld ? ItemTypeEnum.Crystal : ItemTypeEnum.Coin;

    /// <summary>
    /// Stores of buildings that do not stand yet are left out; nobody could empty them.
    /// </summary>
    static IEnumerable<WarehouseItemData> Stores =>
        Maps.GetCurMapWarehouseData().lstWareHouseData.Where(store => World.GetAcitveBuilding(store.buildId) != null);

    /// <summary>
    /// The order within a building matters, because the round follows it: the entrance comes before
    /// the exit. Kinds of building not named here have no pad in the round.
    /// </summary>
    static IEnumerable<BuildingTrigger> PadsOf(BuildingCtrller building) => building switch
    {
        RawItemWarehouseCtrller yard => [yard.m_TriggerEnter, yard.m_TriggerExit],
        FactoryBuildingCtrller machine => [machine.m_InTrigger, machine.m_OutTrigger],
        VehicleHouseCtrller dock => [dock.m_TriggerIn],
        RecycleHouseCtrller bin => [bin.m_TriggerFunc],
        FurnitureWarehouseCtrller store => store.m_TriggerExit,
        SalesCounterCtrller shop => [shop.m_TriggerEnter],
        _ => [],
    };

    /// <summary>
    /// Money still lying in piles counts as earned, so a sale shows before anybody has picked it
    /// up.
    /// </summary>
    static long Earned => Has(Money) + Maps.GetCurMapBuildingData().lstMoneyItems.Sum(pile => pile.money);

    static void FillStores()
    {
        // Sales counters are left out: the test wants them empty, so that there is a way out for
        // the goods.
        foreach (var store in Stores.Where(store => World.GetBuilding(store.buildId) is not SalesCounterCtrller))
            while (!store.IsFull())
                store.AddItem(store.type, store.buildId < 8000 ? 1 : 0);
    }

    static void FillHands(ItemTypeEnum type)
    {
        // The pack is cleared first, so that it is full of one type and not of a mixture.
        PackMgr.S.GetPlayerPackItemData()!.CleanUnstackableData();
        while (!PackMgr.S.IsPlayerPackFull())
            PackMgr.S.AddPlayerItem(type, 1);
    }

    [Theory]
    [InlineData(0, false)]
    [InlineData(1, false)]
    [InlineData(2, false)]
    [InlineData(0, true)]
    [InlineData(1, true)]
    [InlineData(2, true)]
    [InlineData(MapData.FurnitureWorld, true)]
    public void A_round_of_all_pads_earns_something_whatever_he_holds_and_wherever_he_begins(int map, bool isBuilt)
    {
        Begin();
        if (map != 0)
            GoTo(map);
        if (isBuilt)
        {
            // The plots are unlocked in the data; leaving the world and coming back then loads it
            // with them. A map cannot be left for itself, so map 0 goes by way of 1 and the others
            // by way of 0.
            foreach (var plot in Maps.GetCurMapBuildingData().lstBuildingLockData)
                plot.UpdateLockState(1);
            GoTo(map == 0 ? 1 : 0);
            GoTo(map);
        }
        var pads = Scenes.FindComponents<BuildingCtrller>().Where(building => World.GetAcitveBuilding(building.buildingId) != null)
            .OrderBy(building => building.buildingId).SelectMany(PadsOf).ToList();
        // Without the further buildings he carries wood; otherwise each type that a store holds
        // gets its turn.
        ItemTypeEnum[] goods = isBuilt ? [.. Stores.Select(store => store.type).Distinct()] : [ItemTypeEnum.Wood];
        Assert.NotEmpty(pads);
        foreach (var type in goods)
            foreach (var round in (BuildingTrigger[][])[[.. pads], [.. Enumerable.Reverse(pads), .. Enumerable.Reverse(pads)]])
            {
                FillStores();
                // Popping goes on until nothing comes out, so the counters start empty.
                foreach (var shop in Stores.Where(store => World.GetBuilding(store.buildId) is SalesCounterCtrller))
                    while (shop.PopItem(-1) != null) { }
                FillHands(type);
                var before = Earned;
                foreach (var pad in round)
                {
                    // He is used to walking; here only the order counts.
                    Player.Transform.Position = pad.middle;
                    Play(3);
                    // No step may push a store over its limit, even though the stores begin full.
                    Assert.All(Stores, store => Assert.InRange(store.lstUnstackItems.Count, 0, store.maxNum));
                }
                // Customers have a long way.
                for (var seconds = 0; Earned <= before && seconds < 60; seconds++)
                    Play(1);
                // The message tells what he is stuck with and where the round began.
                Assert.True(Earned > before, $"He stays with {Has(type)} {type}, beginning at {round[0].Transform.Parent?.Object.Name}");
            }
    }

    [Fact]
    public void Customers_do_not_walk_over_the_crystals()
    {
        Begin();
        GoTo(MapData.FurnitureWorld);
        foreach (var plot in Maps.GetCurMapBuildingData().lstBuildingLockData)
            plot.UpdateLockState(1);
        // The level has to be set before the world is left and loaded again.
        WorldInfoMgr.data.furnitureTownData.level = 10;
        GoTo(0);
        GoTo(MapData.FurnitureWorld);
        var heaps = Scenes.FindComponents<SalesCounterCtrller>().Select(shop => shop.m_TriggerMoney.middle).ToArray();
        // 2400 steps of 0.2 seconds are eight minutes. The counters get a piece whenever they have
        // room, so that there is something to buy throughout.
        for (var moment = 0; moment < 2400; moment++)
        {
            Play(0.2);
            foreach (var shop in Stores.Where(store => World.GetBuilding(store.buildId) is SalesCounterCtrller && !store.IsFull()))
                shop.AddItem(shop.type, 0);
            Assert.DoesNotContain(Scenes.FindComponents<CustomerCtrller>().Select(customer => customer.Transform.Position),
                place => heaps.Any(heap => place - heap is { X: > -1.3f and < 1.3f, Z: > -1.4f and < 1.4f }));
        }
    }

    [Theory]
    [InlineData(0)]
    [InlineData(MapData.FurnitureWorld)]
    public void Who_stands_where_money_comes_gets_it_within_a_second_or_two(int map)
    {
        Begin();
        if (map != 0)
            GoTo(map);
        if (map == 0)
        {
            foreach (var plot in Maps.GetCurMapBuildingData().lstBuildingLockData)
                plot.UpdateLockState(1);
            GoTo(1);
            GoTo(0);
        }
        var building = World.GetBuilding(map == 0 ? 5001 : 8881)!;
        // Money comes to the exit of a dock, but to a pad of its own at a sales counter.
        var area = building is VehicleHouseCtrller dock ? dock.m_TriggerExit : ((SalesCounterCtrller)building).m_TriggerMoney;
        Player.Transform.Position = area.middle;
        // Money that already lies here is picked up first, so that it does not spoil the sums
        // below.
        Play(2);
        for (var i = 0; i < 3; i++)
        {
            var had = Has(Money);
            // Seven are laid down and exactly seven must arrive in 1.2 seconds, three times in a
            // row without a step aside.
            Maps.GetCurMapBuildingData().AddNewMoneyItem(building.buildingId).AddMoney(7);
            Play(1.2);
            Assert.Equal(had + 7, Has(Money));
        }
    }
}
