/*
 * Takes single trees through their life: standing, falling, stump and standing again, with a
 * sapling in between. Plant builds a tree with bare models, and Fell brings one of strength 3 down
 * to its stump. The constructor notes the two guide events in heard, so that a test can compare
 * their order. Time matters throughout, as a fall takes about a second and the growth a minute of
 * game time.
 */
using System.Collections.Generic;
using System.Linq;
using System.Reflection;
using Quillmar.Content;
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

    /// <summary>
    /// Strength and models are set on the template, so the instance has them from its start; the
    /// one frame after it lets the tree begin.
    /// </summary>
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
            tree.m_ObjYoung = Model("Young");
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
    /// Strength 10 and damage 6 leave 4, under the half, so the tree falls and the next blow gives
    /// the wood. Damage 10 on strength 3 skips the lying stage: the wood comes at once and "over"
    /// is not sent.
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
            // A blow while the tree is falling returns -1 and must not count, or the later answers
            // would come too early. 1.1 s outlasts the fall.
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
        Clock.Scale = 0;
        Play(90);
        Assert.Equal((TreeStateEnum.Stump, true), (tree.state, tree.m_ObjYoung!.IsActive));
        Clock.Scale = 1.5f;
        // At a scale of 1.5 these 39 s are 58.5 of the game, just short of the minute; 2 more make
        // 61.5. The 90 s at scale 0 added nothing.
        Play(39);
        Assert.False(tree.IsTreeChoppable());
        Play(2);
        var standing = tree.m_ObjStand.Transform;
        Assert.Equal((TreeStateEnum.Stand, false, Vector3.One, Vector3.Zero, 3f),
            (tree.state, tree.m_ObjYoung.IsActive, standing.LocalScale, standing.LocalAngles, tree.stateHp));
        // Fell needs the full strength of 3 again, so this also proves that the blows of the first
        // felling are forgotten.
        Fell(tree);
    }

    [Fact]
    public void Meanwhile_a_young_tree_grows_in_leaps_and_rests_between_them()
    {
        GameContent.Register();
        var tree = new SceneObject("Tree");
        Sapling.Put(tree, TreeKind.Oak, Land.GreenValley);
        var young = tree.Transform.GetChild(0);
        young.Object.SetActive(true);
        var (heights, leaps) = (new List<float>(), 0);
        for (var second = 0; second < Define.TREE_GROW_TIME - 1; second++)
        {
            var before = young.Version;
            Play(1);
            _ = young.World;
            leaps += young.Version == before ? 0 : 1;
            if (young.Object.Get<MeshRenderer>()!.Mesh is { } model)
                heights.Add(model.Vertices.Max(vertex => vertex.Position.Y));
        }
        // Equal to its own sorted copy, so the sapling doesn't shrink from one second to the next.
        Assert.Equal(heights.Order(), heights);
        Assert.Equal((Trees.Ages, true), (heights.Distinct().Count(), leaps <= 2 * Trees.Ages));
    }

    /// <summary>
    /// Fits a tree of strength 3: the second blow leaves 1, under the half of 1.5, and the third,
    /// after the fall, gives the wood.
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
        // Goes past the minute of growth; a timer that still ran for the destroyed tree would
        // change its state.
        Play(70);
        Assert.Equal(TreeStateEnum.Stump, tree.state);
    }
}
