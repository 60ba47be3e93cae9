/*
 * Checks which sounds play while the player works, and that motors stop when they should. Playing
 * takes a snapshot of the sources that sound at that moment, so the tests run frames and look
 * again and again or count at chosen times. The first test walks the way of the wood from tree to
 * dock and gathers what it hears; the second follows the machine and the truck through standstill,
 * upgrade and travel.
 */
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

/// <summary>What the work in a yard sounds like, and how far.</summary>
public class NoiseTests : LineTest
{
    /// <summary>Sounds without a place have no distances.</summary>
    static IEnumerable<(string Name, float Near, float Far)> Playing => Scenes.FindComponents<AudioSource>()
        .Where(source => source.IsPlaying)
        .Select(source =>
            source.SpatialBlend > 0 ? (source.Sound!.Name, source.MinDistance, source.MaxDistance) : (source.Sound!.Name, 0, 0));

    [Fact]
    public void Every_step_from_the_tree_to_the_money_is_heard()
    {
        var heard = new HashSet<(string, float, float)>();
        void Visit(Vector3 place, int seconds)
        {
            StandAt(place, 0);
            // One second is 20 rounds of three frames. Sounds are gathered in a set because a
            // short one may be over long before the visit ends.
            for (var i = 0; i < seconds * 20; i++)
            {
                Frames(3);
                heard.UnionWith(Playing);
            }
        }

        RestartWith(101);
        var yard = Building<RawItemWarehouseCtrller>(101);
        var line = Building<FactoryBuildingCtrller>(1001);
        var dock = Building<VehicleHouseCtrller>(5001);
        Visit(FarmMgr.S.GetAreaTrees(1)![0].Transform.Position, 8);
        Visit(yard.m_TriggerEnter.middle, 1);
        // Adds just the price of the line, which is still locked here, so that the next visit can
        // buy it.
        PackMgr.S.AddPlayerItem(line.m_UnlockNeeds[0].need, ItemTypeEnum.Coin);
        Visit(PayPlace(line), 3);
        Carry(2, ItemTypeEnum.Wood);
        Visit(line.m_InTrigger.middle, 8);
        Visit(line.m_OutTrigger.middle, 1);
        Visit(dock.m_TriggerIn.middle, 1);
        Visit(dock.m_TriggerExit.middle, 1);
        // Everything listed must have been heard, and other sounds may be among them. The coin
        // appears twice, once with a place and once without.
        Assert.Superset(new HashSet<(string, float, float)>
        {
            ("schop_wood", 3, 15), ("audio_treefall", 8, 15), ("audio_stack", 0, 0),
            ("audio_coin", 5, 12), ("audio_coin", 0, 0), ("audio_unlock", 0, 0),
            ("audio_machine1", 8, 16), ("audio_debark", 6, 10), ("audio_truck", 5, 10), ("audio_beep", 10, 15), ("audio_win1", 0, 0),
        }, heard);
    }

    [Fact]
    public void Motors_fall_silent_when_they_stand_are_replaced_or_are_left_behind()
    {
        static int Count(string name) => Playing.Count(sound => sound.Name == name);
        RestartWith(101, 1001);
        Fill(Store(1001, ItemTypeEnum.Wood), 20);
        Play(2);
        Assert.Equal((1, 1), (Count("audio_machine1"), Count("audio_truck")));
        WorldInfoMgr.data.researchData.GetUpInfo(1001)!.AddUpgradeLvl();
        Play(8);
        // Still one machine after the upgrade: a replaced machine that went on sounding would make
        // it two.
        Assert.Equal((1, 0), (Count("audio_machine1"), Count("audio_truck")));
        Travel(1);
        Play(1);
        Assert.Equal((0, 0), (Count("audio_machine1"), Count("audio_truck")));
    }
}
