/*
 * Follows timber through the furniture town: trucks bring it to the store, carriers take it to the
 * chair maker, and the chairs are stacked there. The constructor stops the regular deliveries and
 * empties the store, so counts depend on the trucks that Send puts on the road. Tests then step
 * time and compare the store's data, the waiting line and the positions of trucks and chairs.
 */
using System.Linq;
using Quillmar.Engine;

namespace Quillmar.Game.Tests;

public class FurnitureTests : TownTest
{
    const int Store1 = 8811, ChairMaker = 8801;

    static FurnitureWarehouseCtrller TimberStore => Building<FurnitureWarehouseCtrller>(Store1);

    /// <summary>No trucks come but those of the tests.</summary>
    public FurnitureTests()
    {
        RawMaterialExpressMgr.S.Close();
        // A truck is gone ten seconds after it sets out, so twelve are enough for one already on
        // its way. Clearing comes after the wait, or its timber would stay in the store.
        Play(12);
        Timber.lstUnstackItems.Clear();
    }

    [Fact]
    public void Carriers_bring_timber_from_the_store_and_chairs_pile_up_in_layers_of_four()
    {
        Fill(Store(Store1, ItemTypeEnum.FineWood), 40, kind: 0);
        Hire(ChairMaker, pack: 6);
        var chairs = Store(ChairMaker, ItemTypeEnum.Chair1);
        while (chairs.lstUnstackItems.Count == 0)
            Frames(1);
        Play(50);
        Assert.InRange(chairs.lstUnstackItems.Count, 10, 12);

        var line = Building<FactoryBuildingCtrller_Machine>(ChairMaker);
        var spacing = TDItemConfTable.GetData((int)ItemTypeEnum.Chair1)!.offsetPos;
        // The divisions are between integers, which gives two by two chairs to a layer: chair 6
        // gets x -0.5, layer 1 and z 0.5, chair 3 still layer 0.
        var places =
            chairs.lstUnstackItems.Select((_, i) => line.m_OutTrigger.Transform.LocalPosition
                + new Vector3(0, 0.1f, 0) + spacing * new Vector3(i % 2 - 0.5f, i / 4, i % 4 / 2 - 0.5f));
        // Looks for a piece near each place, so the order of the pieces below the building does
        // not matter.
        Assert.All(places, place =>
            Assert.Contains(Pieces(line, "Pre_Chair1"), chair => Vector3.Distance(place, chair.LocalPosition) < 0.001f));
    }

    static WarehouseItemData Timber => Store(Store1, ItemTypeEnum.FineWood);

    static VehicleCtrller Send(int pieces)
    {
        // The place in line is read before the truck exists and handed to it. Callers that fill
        // the line check AllowQueue first.
        var truck = VehicleMgr.S.GetVehicle(Store1, TimberStore.trafficSegment, TimberStore.GetQueuePosition())!;
        truck.ShipDeliverObj(pieces, TimberStore.propType);
        return truck;
    }

    [Fact]
    public void A_truck_is_unloaded_and_drives_away()
    {
        var gone = Listen(EventID.OnVehicleGo);
        // The tuple is evaluated from left to right, so the count is taken before the truck is
        // sent.
        var (before, truck) = (Timber.lstUnstackItems.Count, Send(3));
        Play(3);
        Assert.Equal(before, Timber.lstUnstackItems.Count);
        // The three pieces arrive together between the third and fourth second. The event comes by
        // then too, though the truck stays visible while it drives off.
        Play(1);
        Assert.Equal(before + 3, Timber.lstUnstackItems.Count);
        Assert.All(Timber.lstUnstackItems, item => Assert.Equal((ItemTypeEnum.FineWood, 0), (item.propType, item.extraIndex)));
        Assert.Single(gone);
        Assert.True(truck.Object.IsActive);
        Play(6);
        Assert.False(truck.Object.IsActive);
    }

    [Fact]
    public void Trucks_wait_in_line_while_the_store_is_full()
    {
        // The constructor emptied the store, so Fill sets the limit to exactly these ten pieces.
        Fill(Timber, 10, kind: 0);
        Assert.True(Timber.IsFull());
        // ToArray sends the trucks now and once; a lazy query would send new ones whenever it was
        // read. Four seconds apart, each has reached its place before the next one starts.
        var trucks = Enumerable.Range(0, 6).Select(_ =>
        {
            Assert.True(TimberStore.AllowQueue());
            var truck = Send(3);
            Play(4);
            return truck;
        }).ToArray();
        Assert.False(TimberStore.AllowQueue());
        var places = TimberStore.trafficSegment.GetWayPointPoses();
        // The line starts at the last way point: truck 0 stands at ^1, truck 2 at ^3.
        Assert.All(trucks.Index(), truck =>
            Assert.True(Vector3.Distance(places[^(truck.Index + 1)], truck.Item.Transform.Position) < 0.1f));

        // The player makes room for one piece: the first truck brings three, and the others move up.
        PackMgr.S.GetPlayerPackItemData()!.UpdateMaxNum(1);
        StandAt(TimberStore.m_TriggerExit[0], 0);
        Play(3);
        // One piece goes out and one comes in, so the store is back at ten. The first truck leaves
        // although it carried three, and five remain.
        Assert.Equal((10, 1L, 5),
            (Timber.lstUnstackItems.Count, PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.FineWood), TimberStore.GetQueuePosition()));
        Assert.All(trucks.Skip(1).Index(), truck =>
            Assert.True(Vector3.Distance(places[^(truck.Index + 1)], truck.Item.Transform.Position) < 0.1f));

        // One after the other.
        Timber.UpdateMaxNum(100);
        Play(12);
        // The five remaining trucks bring three pieces each: 10 + 15 = 25.
        Assert.Equal((25, 0), (Timber.lstUnstackItems.Count, TimberStore.GetQueuePosition()));
    }
}
