/*
 * Tests a truck on its own, away from any dock: how its load is stacked and thrown off, how it
 * finds its way and how it is used again. PutTruck takes one from the pool and registers it, and
 * Load reads the places of the pieces on it. Because trucks are reused, a load left behind would
 * turn up in the next life of the truck.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class TruckTests : RolesTest
{
    static VehicleCtrller PutTruck()
    {
        // Take may hand out a truck that was given back before, which the last test depends on.
        var truck = Clones.Take(Assets.Get<SceneObject>("Pre_Car_Truck1")!).Get<VehicleCtrller>()!;
        truck.Register(false);
        Frames(1);
        return truck;
    }

    /// <summary>
    /// Pieces are told from the truck's own parts by their name, and their places are relative to
    /// the truck.
    /// </summary>
    static Vector3[] Load(VehicleCtrller truck) =>
        [.. truck.Transform.GetChildTrsList().Where(thing => thing.Object.Name.StartsWith("Pre_")).Select(piece => piece.LocalPosition)];

    /// <summary>Parcels stand in layers of nine, all else lies in heaps of three columns.</summary>
    [Theory]
    [InlineData(ItemTypeEnum.WoodBoard, 10, -0.55f, 1.45f, 0.8f)]
    [InlineData(ItemTypeEnum.FineWood, 6, 0.55f, 0.9f, 0.25f)]
    [InlineData(ItemTypeEnum.Wood, 4, -0.4f, 1.3f, 0.8f)]
    [InlineData(ItemTypeEnum.WoodSquare, 30, 0.4f, 2.5f, -0.35f)]
    public void Every_piece_has_its_place(ItemTypeEnum type, int number, float x, float y, float z)
    {
        var truck = PutTruck();
        truck.ShipDeliverObj(number, type);
        Assert.Equal(number, truck.carCapacity);
        // Distinct makes sure that no two pieces share a place.
        Assert.Equal(number, Load(truck).Distinct().Count());
        // Only the last piece is compared. The tenth board starts a second layer, 0.55 above the
        // first at 0.9; the fourth log lies 0.4 above the first; the thirtieth beam is in the
        // fifth layer, at 0.9 + 4 × 0.4 = 2.5.
        Assert.True(Vector3.Distance(new(x, y, z), Load(truck)[^1]) < 0.001f);
        truck.CleanDeliverObjs();
        Assert.Empty(Load(truck));
        // After cleaning, stacking must begin at the bottom again, at a height of 0.9.
        truck.ShipDeliverObj(1, type);
        Assert.Equal(0.9f, Assert.Single(Load(truck)).Y);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(3)]
    public void The_load_is_thrown_off_piece_by_piece(int count)
    {
        var (truck, landed) = (PutTruck(), 0);
        truck.ShipDeliverObj(count, ItemTypeEnum.Wood);
        // The callback comes once for each piece, so an empty truck must not call it at all.
        truck.UnloadDeliverObj(new(5, 0, 0), () => landed++);
        // All pieces land between 0.45 and 0.55 seconds after the call.
        Play(0.45);
        Assert.Equal(0, landed);
        Play(0.1);
        Assert.Equal(count, landed);
    }

    [Fact]
    public void Left_to_itself_a_truck_finds_its_way()
    {
        var (truck, arrivals) = (PutTruck(), 0);
        // The height of 5 is ignored: the truck is expected on the ground at (30, 0, 20).
        truck.PathMove(new Vector3(30, 5, 20), () => arrivals++);
        Assert.True(PlayUntil(() => arrivals > 0, 60));
        Play(5);
        Assert.Equal((1, true), (arrivals, Vector3.Distance(new(30, 0, 20), truck.Transform.Position) < 1.5f));
        // A goal just 0.2 away counts as reached, and the callback comes within the call, before
        // any frame passes.
        truck.PathMove(truck.Transform.Position + new Vector3(0.2f, 0, 0), () => arrivals++);
        Assert.Equal(2, arrivals);
    }

    /// <summary>When the world ends, the truck waits for the next one. It must not be alive and dead at once.</summary>
    [Fact]
    public void A_truck_survives_the_end_of_its_world()
    {
        var truck = PutTruck();
        // Loaded on purpose, so that the empty load at the end means something.
        truck.ShipDeliverObj(3, ItemTypeEnum.Wood);
        truck.GiveBack();
        EntityMgr.S.CleanEntities();
        Frames(3);
        // The truck still exists, yet it is no longer counted as an entity.
        Assert.Equal((true, 0), (truck.Exists(), EntityMgr.S.entityCount));
        Assert.Same(truck, PutTruck());
        Assert.Equal(EntityStateEnum.Active, truck.entityState);
        Assert.Empty(Load(truck));
    }
}
