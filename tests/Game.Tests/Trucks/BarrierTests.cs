/*
 * Watches the boom on map 2 while a truck drives under it: down for the waiting player, up for the
 * truck, down again afterwards.
 */
using System.Linq;
using Quillmar.Engine;

namespace Quillmar.Game.Tests;

public class BarrierTests : LineTest
{
    [Fact]
    public void The_boom_across_a_road_is_up_while_a_truck_passes_and_down_for_all_others()
    {
        Travel(2);
        foreach (var id in (int[])[101, 1001])
            Maps.GetCurMapBuildingData().AddBuildingLockData(id, null).UpdateLockState(1);
        // Leaving and coming back loads the map anew, now with buildings 101 and 1001 unlocked.
        Travel(0);
        Travel(2);
        var boom = Scenes.FindComponents<MeshRenderer>().Single(part => part.Object.Name == "Boom").Transform;
        StandAt(new Vector3(15, 0, boom.Position.Z + 3), 1);
        Assert.Equal(0, boom.LocalAngles.Z, 0.1f);
        VehicleCtrller? truck = null;
        // Runs until the truck is within 3 units of the boom, coming from the greater Z.
        while (truck == null || truck.Transform.Position.Z > boom.Position.Z + 3)
        {
            Frames(1);
            truck ??= Scenes.FindComponents<VehicleCtrller>().FirstOrDefault();
        }
        Assert.InRange(boom.LocalAngles.Z, 60, 90);
        Play(3);
        Assert.Equal(0, boom.LocalAngles.Z, 0.1f);
    }
}
