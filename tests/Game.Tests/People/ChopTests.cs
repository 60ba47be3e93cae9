/*
 * Sets trees of known strength before a player and follows the chopping: blows, falling, gathering
 * of the logs, and the reasons to stop. Nothing orders the player to chop; he starts by himself
 * once a tree is in reach. Upgrade 3 is the force of a blow and upgrade 1 the room in the pack, so
 * SetUpgrades decides how many blows a tree takes and how many logs fit.
 */
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game.Tests;

public class ChopTests : RolesTest
{
    /// <summary>
    /// The index given to a tree comes back as extraIndex of its logs and at the end of their model
    /// name, "Pre_Wood2".
    /// </summary>
    const int Birch = 2;

    static long Wood(RoleWorkerCtrller role) => PackMgr.S.GetRolePackItemCurrent(role.workerId, ItemTypeEnum.Wood);

    static TreeCtrller Plant(Vector3 place, float strength)
    {
        var tree = new SceneObject("Tree");
        tree.Transform.Position = place;
        // Both parts are built while the initializer runs, so the component has them when it is
        // added to the tree.
        tree.Add(new TreeCtrller { m_TypeIndex = Birch, m_ObjStand = Part("Standing"), m_ObjFall = Part("Felled"), stateHp = strength });
        return tree.Get<TreeCtrller>()!;

        SceneObject Part(string name)
        {
            var part = new SceneObject(name, null, tree);
            var trunk = new SceneObject("Trunk", null, part) { Tag = "Tree", Layer = Layers.Tree };
            trunk.Transform.LocalPosition = new(0, 0.5f, 0);
            trunk.Add<SphereCollider>().Radius = 0.4f;
            return part;
        }
    }

    /// <summary>One blow each 0.7 s of the game fells both trees at once; the next one uses both up.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(1.5f)]
    public void The_player_fells_all_trees_in_reach_and_gets_two_logs_of_each(float pace)
    {
        // Play counts unscaled time, so the waits below are divided by the pace: 0.3 s of the game
        // take 18 frames at pace 1 and 12 at 1.5.
        Clock.Scale = pace;
        SetUpgrades((3, 6), (1, 10));
        TreeCtrller[] trees = [Plant(new(0.7f, 0, 1), 10), Plant(new(-0.7f, 0, 1), 10)];
        var player = Put<PlayerCtrller>("Pre_Role001");
        Play(0.3 / pace);
        Assert.Equal(RoleStateEnum.Chopping, player.curStateUpper);
        Assert.All(trees, tree => Assert.Equal(TreeStateEnum.Stand, tree.state));
        Play(0.1 / pace);
        // The first blow falls between 0.3 and 0.4 s and takes 6 of 10, which leaves 4; the second
        // then takes more than is left.
        Assert.All(trees, tree => Assert.Equal((TreeStateEnum.Waiting, 4f), (tree.state, tree.stateHp)));
        Assert.Equal(RoleStateEnum.Idle, player.curStateUpper);

        Assert.True(PlayUntil(() => trees.All(tree => tree.state == TreeStateEnum.Fallen), 1.1));
        Frames(2);
        // Falling alone yields nothing; the wood arrives after the digging, two logs for each of
        // the two trees.
        Assert.Equal((RoleStateEnum.Digging, 0), (player.curStateUpper, Wood(player)));
        Play(0.4 / pace);
        Assert.Equal(4, Wood(player));
        Assert.All(trees, tree => Assert.Equal(TreeStateEnum.Stump, tree.state));
        Assert.All(PackMgr.S.GetPlayerPackItemData()!.lstUnstackItems, log => Assert.Equal(Birch, log.extraIndex));
    }

    /// <summary>Also at the edge of reach, where a tree that trembles could get out of it.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(1.57f)]
    public void Blows_come_at_an_even_pace(float distance)
    {
        // A hundred blows of 34 take 3400, so the tree outlasts the test.
        Plant(new(0, 0, distance), 100000);
        Put<PlayerCtrller>("Pre_Role001");
        // Asked for its effect: Heard empties the record, so the count below starts here.
        Heard(EventID.OnRoleChopHit);
        Play(70);
        // 70 s at 0.7 s a blow. With the first at about 0.35 s, the hundredth falls near 69.65 s
        // and the next would come after the end.
        Assert.Equal(100, Heard(EventID.OnRoleChopHit).Length);
    }

    [Fact]
    public void What_does_not_fit_into_the_pack_lies_there_for_a_second()
    {
        // One blow of 50 fells the tree, and of its two logs one fits.
        SetUpgrades((1, 1), (3, 50));
        Plant(new(0, 0, 1), 10);
        var player = Put<PlayerCtrller>("Pre_Role001");
        Assert.True(PlayUntil(() => Wood(player) == 1, 0.6));
        Play(0.8);
        Assert.Single(Logs());
        Play(0.4);
        Assert.Empty(Logs());
        Assert.Equal(1, Wood(player));

        // Logs on a back have a parent; those left on the ground have none.
        static MeshRenderer[] Logs() =>
            [.. Scenes.FindComponents<MeshRenderer>().Where(log => log.Object.Name == "Pre_Wood2" && log.Transform.Parent == null)];
    }

    [Fact]
    public void Who_goes_away_or_may_not_stops()
    {
        var tree = Plant(new(0, 0, 1), 100000);
        var player = Put<PlayerCtrller>("Pre_Role001");
        Play(1);
        Heard(EventID.OnNothingToChop);
        EventSystem.S.Send(EventID.OnRoleTriggerSet, player.entityID, false);
        // No frame has passed, so the event itself stops the chopping. Starting again below takes
        // a search for trees and is given two frames.
        Assert.Equal(RoleStateEnum.Idle, player.curStateUpper);
        Assert.Equal(player.entityID, Heard(EventID.OnNothingToChop).Single().Int(0));
        EventSystem.S.Send(EventID.OnRoleTriggerSet, player.entityID, true);
        Frames(2);
        Assert.Equal(RoleStateEnum.Chopping, player.curStateUpper);

        player.Transform.Position = new(0, 0, -5);
        Frames(2);
        Assert.Equal(RoleStateEnum.Idle, player.curStateUpper);
        var left = tree.stateHp;
        // Time enough for at least two more blows if he were still chopping.
        Play(2);
        Assert.Equal(left, tree.stateHp);
    }
}
