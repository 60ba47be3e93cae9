/*
 * Brings the player, customers or a group near things in the world and checks how these answer:
 * gifts, grass, benches, playthings, effects and walls. Some tests use what stands in the worlds;
 * others build their own area with Trigger and Point on the empty road. IsAt compares places
 * within a tolerance, and Figure gives the visible body, which can be elsewhere than the player
 * himself while he sits or plays.
 */
using System.Collections.Generic;
using System.Linq;
using System.Text.RegularExpressions;
using Quillmar.Content;
using Quillmar.Engine;
using Quillmar.Game;
using Quillmar.Tests;
using Tolvane;

namespace Quillmar.Play;

/// <summary>Things in the world that answer when the player comes by.</summary>
public class InteractionTests : PlayedGame
{
    /// <summary>On the first road, where nothing else is.</summary>
    static readonly Vector3 road = new(2.6f, 0, -12);

    static Transform Figure => Player.Object.GetBelow<AnimationMixer>()!.Transform;

    static SceneObject Trigger(Vector3 place)
    {
        var area = new SceneObject("Area");
        area.Transform.Position = place;
        // A size of 3 reaches 1.5 from the middle to each side.
        area.Add(new BoxCollider { Size = new(3), IsTrigger = true });
        return area;
    }

    static Transform Point(SceneObject area, Vector3 place)
    {
        // The point hangs below the area, so its place is relative to it and moves along with it.
        var point = new SceneObject("Point", null, area).Transform;
        point.LocalPosition = place;
        return point;
    }

    static void IsAt(Vector3 place, Transform thing, float near = 0.05f) =>
        Assert.True(Vector3.Distance(place, thing.Position) < near, $"{thing.Position} is not {place}");

    /// <summary>In the second world the way to the first yard leads past the bin. Most narrow is it at the machines.</summary>
    [Fact]
    public void No_gift_falls_where_a_building_hides_it_or_where_one_stands_to_work()
    {
        const int Bin = 10006;
        const float Apart = 1.5f;
        Start();
        GoTo(1);
        DevelopedMap.Buy();
        GoTo(0);
        GoTo(1);
        var machine = Scenes.FindComponents<FactoryUpAreaCtrller>()[0].Transform.Position with { Y = 0 };
        foreach (var place in (Vector3[])[World.GetBuilding(Bin)!.Transform.Position + new Vector3(-2.5f, 0, 1.5f), machine])
        {
            Player.Transform.Position = place;
            Play(1);
            for (var i = 0; i < 30; i++)
            {
                // With no waiting time left the update brings the next gift at once, so thirty
                // places are tried at each spot.
                PlayerInfoMgr.data.bonusData.leftBonusTime = 0;
                EventSystem.S.Send(EventID.OnDailyBonusUpdate);
                Frames(3);
                var gift = Scenes.FindComponent<CoinDropBoxCtrller>()!.Transform.Position + new Vector3(0, 0.1f, 0);
                var eye = Cameras.Main!.Transform.Position;
                // The ray runs from the camera to just above the gift and meets nothing but the
                // layer of buildings. A hit means that one stands in between.
                Assert.False(Physics.RayCast(eye, gift - eye, Vector3.Distance(eye, gift), 1 << Layers.Building, out _), $"{gift} is hidden");
                var taken = Scenes.FindComponents<BuildingTrigger>().ConvertAll(area => area.middle).Append(Player.Transform.Position);
                // The middles are lifted or lowered to the height of the gift, so that only the
                // distance on the ground counts.
                Assert.DoesNotContain(taken, middle => Vector3.Distance(middle with { Y = gift.Y }, gift) < Apart);
                // The old gift must be gone before the next round, or the search might find it
                // again.
                BonusMgr.S.CleanBox();
                Frames(1);
            }
        }
    }

    [Fact]
    public void Only_the_grass_around_the_player_makes_room_for_him()
    {
        Start();
        // Grass that gives way is recognised by its material: it still shares that of all grass
        // but shows another one.
        List<Renderer> Bent() =>
            [.. Renderer.All.Where(blades => blades.SharedMaterial == Material.Grass && blades.Shown != Material.Grass)];
        var first = Bent();
        Assert.NotEmpty(first);
        Player.Transform.Position = new(2.6f, 0, 50);
        Frames(5);
        Assert.NotEmpty(Bent());
        // None of the blades bent at first may stay so once the player is far away.
        Assert.Empty(Bent().Intersect(first));
        Assert.All(Bent(), blades => Assert.Equal(50, blades.Shown.GetVector("_PlayerPos").Z, 0.01));
    }

    [Fact]
    public void Who_stops_before_a_bench_sits_down_until_he_walks_on()
    {
        Start();
        var bench = Scenes.FindComponents<SitInteractionCtrller>().MinBy(seat => Vector3.Distance(seat.Transform.Position, road))!;
        // The second visit shows that getting up leaves the bench ready for use.
        for (var visit = 0; visit < 2; visit++)
        {
            WalkTo(bench.Transform.ToWorld(bench.Object.Get<BoxCollider>()!.Center) with { Y = 0 }, near: 0.25f);
            Play(1);
            IsAt(bench.m_SitPoint.Position, Figure);
            WalkTo(road);
            // When he walks on, the body must be back with the player and not remain on the seat.
            IsAt(Player.Transform.Position, Figure);
        }
    }

    [Fact]
    public void Customers_walk_around_beds_trees_and_stalls()
    {
        Start();
        GoTo(MapData.FurnitureWorld);
        // An entry holds the name, then x, then z. Any name that contains one of the words is
        // taken.
        var things = WorldFile.Of(MapData.FurnitureWorld).Decoration.SelectMany(room => room.Things ?? [])
            .Where(thing => Regex.IsMatch(thing[0].GetString()!, "Bed|Oak|Birch|Stall|Fountain|Table"))
            .Select(thing => new Vector3(thing[1].GetSingle(), 0, thing[2].GetSingle())).ToArray();
        for (var moment = 0; moment < 600; moment++)
        {
            Play(0.2);
            foreach (var customer in Scenes.FindComponents<CustomerCtrller>())
                Assert.DoesNotContain(things, thing => Vector3.Distance(thing, customer.Transform.Position) < 0.3f);
        }
        // If nobody were there, the checks above would have passed without testing anything.
        Assert.NotEmpty(Scenes.FindComponents<CustomerCtrller>());
    }

    [Fact]
    public void A_plaything_waits_a_second_offers_its_nearest_place_and_has_its_own_way_out()
    {
        Start();
        WalkTo(road);
        Play(0.5);
        var swing = Trigger(Player.Transform.Position);
        // The distances are 3, 2 and 2.1, so the second place is the nearest, if only just.
        Transform[] places = [Point(swing, new(3, 0, 0)), Point(swing, new(0, 0, 2)), Point(swing, new(0, 0, -2.1f))];
        // The places are marked before the controller is added.
        foreach (var place in places)
            place.Object.Add<PlayableInterMono>();
        swing.Add(new PlayableInteractionCtrller { m_ExitPoint = Point(swing, new(0, 3, 8)) });
        // After 0.9 seconds he still stands by himself; 0.6 more take him past the second.
        Play(0.9);
        IsAt(Player.Transform.Position, Figure);
        Play(0.6);
        IsAt(places[1].Position, Figure);
        Hold(Vector2.UnitX);
        Frames(6);
        // The way out lies 3 above the ground, but he is expected on the ground: that height would
        // miss the tolerance of 1.
        IsAt(swing.Transform.Position + new Vector3(0, 0, 8), Player.Transform, near: 1);
    }

    [Fact]
    public void Effects_come_out_of_their_pool_and_an_unknown_one_only_complains()
    {
        Start();
        List<ParticleCtrller?> played = [];
        void PlayTwice(string name)
        {
            EffectControl.S.PlayPosEffect(name, road, played.Add);
            EffectControl.S.PlayPosEffect(name, road, played.Add);
            Frames(3);
        }
        PlayTwice("Pre_EffUpgrade");
        EffectControl.S.RecycleAll();
        PlayTwice("Pre_EffUpgrade");
        PlayTwice("Nothing");
        ExpectLog("eff load failed: Nothing");
        // Two known pairs call back four times, but with two different effects, as the second pair
        // reuses those of the first. The unknown name never calls back, or there would be more
        // than four.
        Assert.Equal((4, 2), (played.Count, played.Distinct().Count()));
    }

    [Fact]
    public void A_wall_asks_for_a_jump_to_its_other_side()
    {
        Start();
        WalkTo(road);
        var wall = Trigger(road + new Vector3(0, 0, 5));
        // The sides lie 1 before and 1 behind the middle, so a jump across is 2 long, and its sign
        // tells the direction. The height 1.5 comes from the high point.
        wall.Add(new WallInteractionCtrller { m_TrsSideA = Point(wall, -Vector3.UnitZ),
            m_TrsSideB = Point(wall, Vector3.UnitZ), m_TrsHighPoint = Point(wall, new(0, 1.5f, 0)) });
        List<(float, Vector3)> jumps = [];
        EventSystem.S.Register(EventID.OnRoleJump, (_, args) => jumps.Add(((float)args[0], (Vector3)args[1])));
        WalkTo(road + new Vector3(0, 0, 10));
        WalkTo(road);
        Assert.Equal([(1.5f, new(0, 0, 2)), (1.5f, new(0, 0, -2))], jumps);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_group_lines_up_behind_its_leader(bool byJoystick)
    {
        Start();
        var group = new SceneObject("Group");
        var people = Enumerable.Range(0, 4)
            .Select(_ => Templates.Instantiate(Assets.Get<SceneObject>("Pre_Manager1")!, group.Transform)).Select(figure =>
        {
            // The template brings its own controller. It is replaced by a plain one that borrows
            // the animations of the player.
            figure.Get<RoleBaseCtrller>()!.Destroy();
            figure.Transform.Position = road;
            return (RoleBaseCtrller)figure.Add(new RoleBaseCtrller { m_AnimSO = Player.m_AnimSO });
        }).ToArray();
        Frames(1);
        foreach (var person in people)
            person.Register(false);
        group.Add(new GroupMoveCtrller { m_LeaderAgent = people[0], m_IsManualCtrl = byJoystick, m_JoystickName = "Movement" });
        if (byJoystick)
        {
            // Both ways of steering aim at the same spot, 6 ahead on the road: here by pushing the
            // stick for 1.2 seconds, below by a pointer at that spot on the screen.
            Hold(new(0, 0.8f));
            Play(1.2);
            Release();
        }
        else
        {
            var seen = GameCamMgr.S.mainCam!.ToScreen(road + new Vector3(0, 0, 6));
            Input.ReportPointer(new(seen.X, seen.Y), 1, true);
        }
        Play(4);
        IsAt(road + new Vector3(0, 0, 6), people[0].Transform, near: 0.6f);
        // The three followers stand in a row 1.3 behind the leader: (i - 2) * 1.5 puts them at
        // -1.5, 0 and 1.5 to the side.
        for (var i = 1; i <= 3; i++)
            IsAt(people[0].Transform.Position + new Vector3((i - 2) * 1.5f, 0, -1.3f), people[i].Transform, near: 0.7f);
    }
}
