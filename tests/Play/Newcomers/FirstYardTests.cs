/*
 * Plays the first steps of a new game in order: pay for the yard, fell and cut up the nearest
 * tree, sell the logs. Each step needs the state that the one before has left.
 */
using System.Linq;
using Quillmar.Engine;
using Quillmar.Game;

namespace Quillmar.Play;

public class FirstYardTests : PlayedGame
{
    [Fact]
    public void The_player_buys_a_yard_fells_trees_and_is_paid_for_the_wood()
    {
        Start();
        var yard = (RawItemWarehouseCtrller)World.GetBuilding(101)!;
        WalkTo(new(-8.7f, 0, -6.4f));
        Until(() => yard.curState == BuildingStateEnum.Activated, 3);
        // The yard took all his coins, so what he has at the end comes from the wood alone.
        Assert.Equal(0, Has(ItemTypeEnum.Coin));

        var tree = World.GetAreaTrees(1)!.MinBy(tree => Vector3.Distance(tree.Transform.Position, Player.Transform.Position))!;
        WalkTo(tree.Transform.Position, 0.8f);
        Until(() => tree.state == TreeStateEnum.Fallen, 10);
        // He cuts up the trunk from where he stands.
        Until(() => tree.state == TreeStateEnum.Stump, 10);

        // Counted before the yard takes them. Three logs, for example, must bring 15 coins and lie
        // in the store as three items.
        var logs = Has(ItemTypeEnum.Wood);
        Assert.True(logs >= 2);
        WalkTo(yard.m_TriggerEnter.middle);
        Until(() => Has(ItemTypeEnum.Wood) == 0, 3);
        Assert.Equal(5 * logs, Has(ItemTypeEnum.Coin));
        Assert.Equal(logs, Maps.GetCurMapWarehouseData().GetHouseItemData(101, ItemTypeEnum.Wood)!.lstUnstackItems.Count);
    }
}
