/*
 * Tests things that stand or move in the world: bending plants, flying money, pooled objects,
 * pointers, trees, stones, walkers and preloaded sounds. Put makes the bare objects, the tests add
 * the component in question, and Frames or Play moves the clock. Several tests use a thing twice
 * or interrupt it, since what matters is that it returns exactly to its first state. Singletons
 * such as GrassBendJobMgr and GameObjectPoolMgr have to be set up before objects are handed to
 * them.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Game.Tests;

public class PropTests : GameTest
{
    /// <summary>
    /// AbstractActor cannot be created itself, so this empty class gives the sound test something
    /// to hang its module on.
    /// </summary>
    sealed class Actor : AbstractActor;

    /// <summary>
    /// The place is relative to the parent, so a child put at 1 below a parent at 10 stands at 11
    /// in the world.
    /// </summary>
    static SceneObject Put(Vector3 place, SceneObject? parent = null, string name = "Thing")
    {
        var thing = parent == null ? new SceneObject(name) : new(name, null, parent);
        thing.Transform.LocalPosition = place;
        return thing;
    }

    [Theory]
    [InlineData(0.3f, 0, 21.8)]
    [InlineData(0.3f, 70, 21.8)]
    [InlineData(0.6f, 0, 0)]
    [InlineData(0, 0, 0)]
    public void A_plant_leans_away_from_whoever_is_near_and_stands_up_again(float distance, float yaw, double degrees)
    {
        var plant = Put(default).Transform;
        var tooMany = Put(default).Transform;
        var walker = Put(new(distance, 0, 0)).Transform;
        plant.Angles = new(0, yaw, 0);
        var grass = GrassBendJobMgr.S;
        // With room for one plant, adding the same plant twice must do no harm, and tooMany must
        // stay untouched.
        grass.limitOfPlants = 1;
        grass.Init();
        grass.AddRole(walker);
        Array.ForEach([plant, plant, tooMany], grass.AddGrass);
        Play(3);
        // The walker stands on the positive x side, so the tip goes to negative x: -sin(21.8°) is
        // about -0.37. The plant's own yaw of 70 degrees must not turn that direction.
        Assert.Equal(-Math.Sin(double.DegreesToRadians(degrees)), plant.Up.X, 0.04);
        Assert.Equal(Quaternion.Identity, tooMany.Rotation);
        walker.Position = new(5, 0, 0);
        Play(3);
        // Upright again, the plant must also have kept the yaw it was given.
        Assert.Equal((1, yaw), (MathF.Round(plant.Up.Y, 3), MathF.Round(plant.Angles.Y) % 360));
    }

    [Fact]
    public void Flying_money_answers_when_the_first_icon_has_faded_and_goes_back_after_the_last()
    {
        var template = Templates.Build(() =>
        {
            var burst = new SceneObject("Burst");
            var icons = Enumerable.Range(0, 5).Select(_ => Put(default, burst)).ToList();
            icons.ForEach(icon => new SceneObject("Image", new RectTransform(), icon).Add<Image>());
            burst.Add<EffFlyMoneyCtrl>().m_ArrTrs = [.. icons.Select(icon => icon.Transform)];
            return burst;
        });
        // The second time it comes out of the pool.
        for (var round = 0; round < 2; round++)
        {
            // A new list for each round, so the second one shows that a reused burst answers its
            // new listener and not the old.
            List<string> heard = [];
            var money = Clones.Take(template).Get<EffFlyMoneyCtrl>()!;
            money.Init(default, new(300, 500, 0), "coin", heard.Add);
            Play(1.05);
            Assert.Empty(heard);
            // The answer falls between 1.05 and 1.16 s, when the icons are at the target but the
            // burst is still active. By 1.36 s it has been put away without answering again.
            Play(0.11);
            Assert.Equal((1, true), (heard.Count, money.Object.IsActive));
            Assert.All(money.m_ArrTrs, icon => Assert.True(Vector3.Distance(icon.Position, new(300, 500, 0)) < 0.01f));
            Play(0.2);
            Assert.Equal(["coin"], heard);
            Assert.False(money.Object.IsActive);
        }
    }

    [Fact]
    public void A_thing_goes_back_to_its_pool_when_its_last_delay_is_over()
    {
        GameObjectPoolMgr.S.AddPool("Spark", Templates.Build(() => new SceneObject("Spark").Add<AutoRecycleGameObject>().Object), 5, 0);
        var spark = GameObjectPoolMgr.S.Allocate("Spark")!;
        spark.Transform.SetParent(null);
        Play(0.8);
        // Set after 0.8 s have already passed, and the 2 s count from here: the thing is still
        // there after 1.9 s and gone after 2.1 s.
        spark.Get<AutoRecycleGameObject>()!.delayTime = 2;
        Play(1.9);
        Assert.True(spark.IsActive);
        Play(0.2);
        Assert.False(spark.IsActive);
        // Getting the same object back proves that it was returned to the pool and not merely
        // hidden.
        Assert.Same(spark, GameObjectPoolMgr.S.Allocate("Spark"));
    }

    [Fact]
    public void A_pointer_stands_at_the_edge_only_for_a_target_beyond_it()
    {
        var player = Put(default).Transform;
        var target = Put(new(1, 0, 0)).Transform;
        var canvas = new SceneObject("Canvas", new RectTransform(800, 600));
        var pointer = new SceneObject("Pointer", new RectTransform(), canvas).Add<Image>();
        canvas.Add(new FindTest { canvas = canvas.RectTransform,
            cam = Put(new(0, 0, -20)).Add<Camera>(), find = pointer, player = player, target = target });
        Frames(2);
        Assert.False(pointer.Object.IsActive);
        // Far outside the camera's view, to the right. The pointer then stands at half the canvas
        // width, 800 / 2 = 400, and its upper side points right.
        target.Position = new(500, 0, 0);
        Frames(1);
        Assert.True(pointer.Object.IsActive);
        Assert.True(Vector2.Distance(pointer.RectTransform.AnchoredPosition, new(400, 0)) < 0.1f && pointer.Transform.Up.X > 0.99f);
    }

    [Fact]
    public void Halves_of_the_grid_go_to_the_even_square()
    {
        var mark = Put(new(2.5f, 0, -3.5f)).Add<GridMono>();
        mark.TakeCoord();
        // 2.5 goes to 2 and -3.5 to -4; this is the index of that square.
        Assert.Equal(19960, mark.gridIndex);
    }

    [Fact]
    public void Trees_of_a_cluster_go_one_by_one_and_all_grow_again()
    {
        var root = Put(new(10, 0, 0));
        List<SceneObject> trees = [Put(new(1, 0, 0), root), Put(new(2, 0, 0), root)];
        var cluster = (Interaction_Base)root.Add(new Interaction_Tree { m_BaseRoot = root, m_ItemRoot = trees, m_Power = new(50, 0, 0) });
        Frames(1);
        // Playing and completing takes the first tree only, so its scale is 0 and the current
        // position moves on to the second, at 10 + 2 = 12.
        cluster.Play();
        cluster.PlayComplete();
        Play(1);
        Assert.Equal([0f, 1], trees.Select(tree => tree.Transform.LocalScale.X));
        Assert.Equal(new(12, 0, 0), cluster.GetCurPos());
        // One tree is left but two completions come, so the extra one must do no harm. Recover
        // follows at once, while the last tree is still going, and has to win over that animation.
        cluster.PlayComplete();
        cluster.PlayComplete();
        cluster.Recover();
        Play(1);
        Assert.Equal([(1f, new Vector3(1, 0, 0)), (1, new(2, 0, 0))],
            trees.Select(tree => (tree.Transform.LocalScale.X, tree.Transform.LocalPosition)));
        Assert.Equal(new(11, 0, 0), cluster.GetCurPos());
    }

    /// <summary>
    /// The first case recovers while the pieces can still be seen, the second after the stone has
    /// been hidden. Both have to end in the same whole stone.
    /// </summary>
    [Theory]
    [InlineData(0.2, true)]
    [InlineData(2, false)]
    public void A_stone_bursts_and_is_whole_again_however_soon_it_recovers(double seconds, bool isSeen)
    {
        var root = Put(default);
        var stone = Put(new(0, 0.5f, 0), root);
        var places = GroupMoveCtrller.GetPositionListAround(default, 0.3f, 5);
        var pieces = places.ConvertAll(place => Put(place, stone));
        pieces.ForEach(piece => piece.Add<MeshRenderer>().Mesh = Content.Nature.Stone());
        var cluster = (Interaction_Base)root.Add(new Interaction_Stone { m_BaseRoot = root, m_ItemRoot = [stone], m_Power = 300 });
        Frames(1);
        cluster.PlayComplete();
        Play(0.2);
        // Height is left out, so only the outward flight counts; the pieces started around a
        // distance of 0.3.
        Assert.All(pieces, piece => Assert.True((piece.Transform.LocalPosition with { Y = 0 }).Length() > 0.6f));
        Play(seconds);
        Assert.Equal(isSeen, stone.IsActive);
        cluster.Recover();
        Play(2);
        // Compared exactly, so the pieces have to be put back in their old places and not just
        // near them.
        Assert.Equal(places, pieces.Select(piece => piece.Transform.LocalPosition));
        Assert.All(pieces, piece => Assert.Equal((true, 1), (piece.IsActive, piece.Transform.LocalScale.X)));
    }

    [Fact]
    public void A_smooth_way_leads_round_a_house_and_a_straight_one_stays_straight()
    {
        var house = Put(new(0, 1, 0));
        house.Layer = Layers.Building;
        house.Add<BoxCollider>().Size = new(4, 2, 4);
        // Gives the collider its frames before Scan reads which places are blocked; the grid is
        // only asked afterwards.
        Frames(2);
        var grid = Put(default).Add<PathGrid>();
        grid.Scan();
        var walker = Put(new(-6, 0, 0.5f)).Add<SmoothAgentMovement>();
        walker.TargetLerpSpeed = 5;
        walker.SetDestination(new(6, 0, 0));
        // Smoothing puts extra points into the way that the grid finds.
        Assert.True(walker.PathLocations.Length > grid.Find(new(-6, 0, 0.5f), new(6, 0, 0)).Points.Length);
        for (var frame = 0; frame < 480; frame++)
        {
            Frames(1);
            // Checked in each frame, because a rounded corner could cut through the house although
            // its end points are free.
            Assert.True(grid.IsFree(walker.Transform.Position));
        }
        Assert.True(Vector3.Distance(walker.Transform.Position, new(6, 0, 0)) <= 0.5f);

        walker.SetDestination(new(9, 0, 9));
        // Nothing stands between here and the new target, so start and end are enough.
        Assert.Equal(2, walker.PathLocations.Length);
        walker.SetAgentDestination(new(-6, 0, 0));
        Play(6);
        // This call has to end exactly on the target, while the smooth walk above may stop up to
        // 0.5 short of it.
        Assert.Equal(new(-6, 0, 0), walker.Transform.Position);
    }

    [Fact]
    public void The_sounds_that_are_heard_all_the_time_are_kept_loaded()
    {
        Assets.Register(typeof(Content.FirstScene).Assembly);
        TDConstTable.InitArrays(typeof(ConstType));
        // The tables and the content have to be ready before the module is added, since it looks
        // its sounds up there. The test itself loads none of them, so finding them afterwards
        // shows that the module did.
        Put(default).Add<Actor>().AddCom<CommonResModule>();
        Frames(10);
        Assert.All([AudioID.BTN, AudioID.AUDIO_CHOP, AudioID.AUDIO_TREE_FALL, AudioID.AUDIO_DEBARK, AudioID.AUDIO_SAW],
            name => Assert.NotNull(ResMgr.S.GetAsset<Sound>(name)));
    }
}
