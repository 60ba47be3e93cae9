/*
 * Covers how workers, the player and the tutorial deal with trees. FarmMgr picks a tree for a yard
 * from the forests registered for it, leaving out trees that are felled or that a role has
 * claimed. The later tests chop for real and listen for the events that follow.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class ForestTests : YardTest
{
    const int First = 1, Second = 2, Yard = 101, OtherYard = 201;

    [Fact]
    public void A_yards_people_go_to_the_nearest_free_tree_of_its_first_forest_that_has_one()
    {
        RestartWith(10011);
        var (near, far) = (FarmMgr.S.GetAreaTrees(First)!, FarmMgr.S.GetAreaTrees(Second)!);
        var place = near[7].Transform.Position;
        // The place lies in the first forest, yet the answer comes from the second: the order of
        // the list beats distance, and 99, which names no forest, is passed over.
        FarmMgr.S.RegisterWoodStore(OtherYard, [99, Second, First]);
        Assert.Contains(FarmMgr.S.GetNearestAvailableTree(OtherYard, place), far);

        // The near forest serves whoever has none of his own.
        FarmMgr.S.RegisterWoodStore(Yard, []);
        Assert.Same(near[7], FarmMgr.S.GetNearestAvailableTree(Yard, place));
        FarmMgr.S.ShowChopDesire(5, near[7]);
        // A role holds one claim, and the first one stands: 5 keeps near[7].
        FarmMgr.S.ShowChopDesire(5, near[8]);
        Assert.Same(near[7], FarmMgr.S.GetRoleChopDesireTree(5));
        var next = FarmMgr.S.GetNearestAvailableTree(Yard, place)!;
        Assert.NotSame(near[7], next);
        next.OnChop(1000);
        Assert.False(FarmMgr.S.GetNearestAvailableTree(Yard, place) is var third && (third == near[7] || third == next));
        FarmMgr.S.CleanChopDesire(5);
        Assert.Same(near[7], FarmMgr.S.GetNearestAvailableTree(Yard, place));

        foreach (var tree in near.Concat(far))
            tree.OnChop(1000);
        Assert.Null(FarmMgr.S.GetNearestAvailableTree(Yard, place));
        Assert.Null(FarmMgr.S.GetNearestAvailableTree(OtherYard, place));
    }

    [Fact]
    public void Who_stays_in_the_forest_goes_on_chopping_when_it_has_grown_again()
    {
        // Makes room for 1000, so that a full pack can't end the chopping early.
        PackMgr.S.GetPlayerPackItemData()!.UpdateMaxNum(1000);
        var wood = Listen(EventID.OnPackItemAdd);
        StandAt(FarmMgr.S.GetAreaTrees(First)![7].Transform.Position + new Vector3(0, 0, -1), 50);
        var first = wood.Count;
        Assert.InRange(first, 2, 20);
        // Longer than the minute a tree takes to grow again.
        Play(70);
        Assert.True(wood.Count >= 2 * first, $"{first} logs, then {wood.Count - first}");
    }

    [Theory]
    [InlineData(20001, 1)]
    [InlineData(20002, 2)]
    public void The_tutorial_waits_until_a_tree_is_felled_or_cut_up(int step, int blows)
    {
        var ended = Listen(EventID.OnGuideCommandEnd);
        EventSystem.S.Send(EventID.OnGuideCommandStart, step);
        var tree = FarmMgr.S.GetNearestAvailableTree(-1, Player.Transform.Position)!;
        for (var i = 0; i < blows; i++)
        {
            Assert.Empty(ended);
            // 0.6 of the strength is past the half at which a tree falls; the added 1000 makes the
            // second blow the last.
            tree.OnChop(tree.stateHp * 0.6f + i * 1000);
            Play(1.1);
        }
        Assert.Equal(step, Assert.Single(ended).Int(0));
    }
}
