using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using Quillmar.Engine;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Game.Tests;

public class TreeTests : GameTest
{
    const int Wood = 2;

    readonly List<string> heard = [];

    public TreeTests()
    {
        Assets.Register(Assembly.Load("Quillmar.Content"));
        EventSystem.S.Register(EventID.OnGuideChopDown, (_, _) => heard.Add("down"));
        EventSystem.S.Register(EventID.OnGuideChopOver, (_, _) => heard.Add("over"));
    }

    static TreeCtrller Plant(float strength)
    {
        var tree = Templates.Instantiate(Templates.Build(() =>
        {
            var root = new SceneObject("Tree");
            var tree = root.Add<TreeCtrller>();
            tree.stateHp = strength;
            tree.m_TypeIndex = Wood;
            tree.m_ObjStand = Model("Standing");
            tree.m_ObjFall = Model("Felled");
            return root;

            SceneObject Model(string name)
            {
                var model = new SceneObject(name, null, root);
                _ = new SceneObject("Trunk", null, model);
                return model;
            }
        })).Get<TreeCtrller>()!;
        Frames(1);
        return tree;
    }

    /// <summary>
    /// With strength 10 and damage 6 the first blow leaves 4, less than half, so the tree falls and
    /// the second blow gives the wood. Damage 10 against strength 3 gives it at once, and only
    /// "down" is heard.
    /// </summary>
    [Theory]
    [InlineData(3, 1, new[] { -1, -1, Wood }, "down over")]
    [InlineData(4, 1, new[] { -1, -1, -1, Wood }, "down over")]
    [InlineData(3, 10, new[] { Wood }, "down")]
    [InlineData(10, 6, new[] { -1, Wood }, "down over")]
    public void Falls_at_half_its_strength_and_gives_its_wood_with_the_last_blow(float strength, float damage, int[] answers, string events)
    {
        var tree = Plant(strength);
        foreach (var answer in answers)
        {
            Assert.Equal(answer, tree.OnChop(damage));
            if (tree.state != TreeStateEnum.Waiting)
                continue;
            // A blow during the fall answers -1 and does not count: the number of answers stays
            // the same as without it. The wait of 1.1 seconds lets the fall end.
            Assert.Equal(-1, tree.OnChop(damage));
            Play(1.1);
        }
        Play(0.3);
        Assert.Equal((TreeStateEnum.Stump, false, false), (tree.state, tree.m_ObjStand.IsActive, tree.m_ObjFall.IsActive));
        Assert.Equal(events, string.Join(" ", heard));
    }

    [Fact]
    public void Grows_again_after_a_minute_of_the_game_straight_and_with_all_its_strength()
    {
        var tree = Plant(3);
        Fell(tree);
        // Regrowth follows the game's clock: 90 seconds at scale 0 bring nothing. At 1.5, 39
        // seconds make 58.5 and two more make 61.5, just past the minute.
        Clock.Scale = 0;
        Play(90);
        Assert.Equal(TreeStateEnum.Stump, tree.state);
        Clock.Scale = 1.5f;
        Play(39);
        Assert.False(tree.IsTreeChoppable());
        Play(2);
        Assert.Equal((TreeStateEnum.Stand, Vector3.One, Vector3.Zero, 3f),
            (tree.state, tree.m_ObjStand.Transform.LocalScale, tree.m_ObjStand.Transform.LocalAngles, tree.stateHp));
        // Needs three blows again, so this also shows that the strength was restored.
        Fell(tree);
    }

    /// <summary>
    /// Fits strength 3 only: the second blow leaves 1, below half, and the third must wait until
    /// the fall is over.
    /// </summary>
    static void Fell(TreeCtrller tree)
    {
        tree.OnChop(1);
        Frames(2);
        tree.OnChop(1);
        Play(1.1);
        Assert.Equal(Wood, tree.OnChop(1));
    }

    [Fact]
    public void One_that_left_with_its_world_does_not_come_back()
    {
        var tree = Plant(3);
        Fell(tree);
        tree.Object.Destroy();
        // Longer than the minute after which a tree still in the world would stand again.
        Play(70);
        Assert.Equal(TreeStateEnum.Stump, tree.state);
    }
}
