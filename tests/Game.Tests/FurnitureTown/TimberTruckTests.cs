/*
 * Checks the regular timber deliveries: how much arrives under an agreement, and that trucks hold
 * back while the line at the store is full. Both tests control the flow through the store's limit,
 * very high to let everything in and 0 to make trucks wait. No carriers are hired, so nobody takes
 * timber away in between.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class TimberTruckTests : TownTest
{
    const int TimberStore = 8811;

    static WarehouseItemData Timber => Store(TimberStore, ItemTypeEnum.FineWood);

    [Theory]
    [InlineData(1)]
    [InlineData(1.5f)]
    public void Timber_comes_in_the_amounts_that_the_agreement_promises(float speed)
    {
        RunAt(speed);
        // 2 pieces every 8 seconds.
        AssertSupply(2, 8);
        Maps.UnlockAgreement(2);
        AssertSupply(3, 9);

        void AssertSupply(int pieces, int seconds)
        {
            Play(10 / speed);
            Timber.UpdateMaxNum(100_000);
            var before = Timber.lstUnstackItems.Count;
            Play(300 / speed);
            // Allows one truck more or less. With 2 pieces every 8 seconds, 300 / 8 is 37 in
            // integers, so 72 to 76 pieces; with 3 every 9, 96 to 102.
            Assert.InRange(Timber.lstUnstackItems.Count - before, (300 / seconds - 1) * pieces, (300 / seconds + 1) * pieces);
        }
    }

    /// <summary>
    /// Under the last agreement they follow each other so closely that the first is still driving when the second leaves.
    /// </summary>
    [Theory]
    [InlineData(1)]
    [InlineData(9)]
    public void No_truck_comes_while_six_wait_and_the_next_one_leaves_as_soon_as_there_is_room(int agreement)
    {
        Timber.UpdateMaxNum(0);
        Maps.UnlockAgreement(agreement);
        Play(60);
        var (store, trucks) = (Building<FurnitureWarehouseCtrller>(TimberStore), Scenes.FindComponents<VehicleCtrller>());
        Assert.Equal((false, 6), (store.AllowQueue(), trucks.Count));
        // Six different rounded Z values show that no two trucks stand in the same place.
        Assert.Equal(6, trucks.Select(truck => System.MathF.Round(truck.Transform.Position.Z)).Distinct().Count());
        Timber.UpdateMaxNum(1);
        // The new room is filled at once, so no truck may move up and none may leave.
        Timber.AddItem(ItemTypeEnum.FineWood, 0);
        Assert.Equal(6, Scenes.FindComponents<VehicleCtrller>().Count);
        Timber.UpdateMaxNum(2);
        Timber.PopItem(-1);
        Frames(2);
        // The first truck has left the line but is still on the road, so the new one makes seven.
        Assert.Equal((true, 7), (store.AllowQueue(), Scenes.FindComponents<VehicleCtrller>().Count));
    }
}
