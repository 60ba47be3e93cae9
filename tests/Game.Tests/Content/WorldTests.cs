/*
 * Builds whole worlds from their files and checks what stands in them, what the ground shows and
 * whether the places people and trucks use are free. Worlds.Build makes the scene, while WorldFile
 * gives the data that the scene is compared with. Under and Above walk the object tree to find
 * things by name. The last tests need no world: they give hand-written JSON to Rules and check how
 * the fields of Counter are filled.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.Json;
using Quillmar.Engine;
using SkiaSharp;

namespace Quillmar.Content.Tests;

public class WorldTests : ContentTest
{
    [Theory]
    [InlineData(0, 243)]
    [InlineData(1, 248)]
    [InlineData(2, 244)]
    [InlineData(888, 0)]
    public void A_world_comes_to_life_at_once_with_all_its_trees_and_buildings(int map, int trees)
    {
        var world = Worlds.Build(map);
        Assert.Same(world, Scenes.FindTagged("World"));
        Assert.Equal(trees, Scenes.FindAllTagged("Tree").Count);
        var things = Under(world).Select(thing => thing.Name).ToHashSet();
        Assert.All(WorldFile.Of(map).Buildings, building => Assert.Contains($"{building.Kind} {building.Id}", things));
        Frames(3);
    }

    /// <summary>The rules only switch objects on and off.</summary>
    [Fact]
    public void The_ground_shows_the_yard_of_a_building_as_long_as_it_stands()
    {
        // The ground follows the active state of the building's Working part. Some time is played
        // after each switch before the ground is read again.
        var world = Worlds.Build(0);
        var working = Under(world).Single(thing => thing.Name == "RawItemWarehouseCtrller 101").Transform.Find(Buildings.Working)!.Object;
        working.SetActive(false);
        Play(0.3);
        Assert.False(IsYard());
        working.SetActive(true);
        Play(0.3);
        Assert.True(IsYard());

        // Beside the log yard, where goods are handed over.
        bool IsYard() => GroundAt(world, -8.9f, -7.75f).Green > 200;
    }

    [Fact]
    public void No_path_leads_to_a_building_before_anything_of_it_is_seen()
    {
        var world = Worlds.Build(0);
        var dock = Under(world).Single(thing => thing.Name == "VehicleHouseCtrller 5001").Transform;
        foreach (var isThere in (bool[])[false, true])
        {
            dock.Find(Buildings.Working)!.Object.SetActive(isThere);
            Play(0.3);
            // The path and the wild growth exclude each other: with the dock there the path is
            // seen and "Wild" is off, without it the reverse.
            Assert.Equal((isThere, !isThere), (GroundAt(world, -4.6f, 15.5f).Red > 200, dock.Find("Wild")!.Object.IsActive));
        }
    }

    /// <summary>
    /// Reads the ground's colour at a place in the world. The area vector holds the corner in X and
    /// Y and the size in Z and W. For a corner at -50, a size of 100 and a map 1000 pixels wide, x
    /// = 0 gives 0.5 and so pixel 500. The place must lie within the area.
    /// </summary>
    static SKColor GroundAt(SceneObject world, float x, float z)
    {
        var material = world.GetBelow<WorldGround>()!.Surface.Shown;
        var (area, map) = (material.GetVector("area"), material.Textures["map"].Pixels);
        return map.GetPixel((int)((x - area.X) / area.Z * map.Width), (int)((z - area.Y) / area.W * map.Height));
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(888)]
    public void Nothing_stands_where_people_or_trucks_have_to_be(int map)
    {
        Worlds.Build(map);
        Frames(2);
        var world = WorldFile.Of(map);
        // Gathers circles that must stay free, each with the name of whom it is for and a radius.
        var places = world.Places.Values.Concat(world.CustomerRoots).Concat(world.Trees.Values.SelectMany(trees => trees))
            .Select(place => (For: "people and trees", At: new Vector2(place[0], place[1]), Room: 0.4f)).ToList();
        // Each stretch between two neighbouring points of a lane is sampled at 20 places, from its
        // start to 0.95 of its length; its end is the start of the next stretch.
        foreach (var (name, line) in world.Lanes.Select(lane => (lane.Name, WorldFile.Line(lane.Points))))
            places.AddRange(line.Zip(line.Skip(1)).SelectMany(stretch =>
                Enumerable.Range(0, 20).Select(i => (name, Vector2.Lerp(stretch.First, stretch.Second, i / 20f), 1.1f))));
        foreach (var building in world.Buildings)
        {
            var (name, at) = ($"{building.Kind} {building.Id}", new Vector2(building.At[0], building.At[1]));
            if (building.IsForSale)
                places.Add((name, at + building.Pair("m_LockOffset"), 1.5f));
            var kind = WorldFile.KindOf(building);
            places.AddRange(kind.Areas.Where(area => area.Size.X is > 1 and < 5).Select(mat => (name, at + mat.Middle, 1.1f)));
            // Six places in a row, one unit apart, lead away from the point in the direction of
            // its yaw: at 90 degrees they run along X, at 180 against Z.
            foreach (var head in kind.Points.Where(point => point.Name.Contains("Point") && point.Yaw != 0))
                places.AddRange(Enumerable.Range(0, 6).Select(i => (name,
                    at + head.Place + i * new Vector2(MathF.Sin(head.Yaw * MathF.PI / 180), MathF.Cos(head.Yaw * MathF.PI / 180)), 0.4f)));
        }
        var buildings = world.Buildings.Select(building => $"{building.Kind} {building.Id}").ToHashSet();
        var obstacles = places.SelectMany(place =>
        {
            // Names what each collider belongs to: a pond or a piece of scenery by itself, others
            // by the nearest building above them. A collider under no building takes the name of
            // the place and drops out below, just as a building's own colliders do.
            List<Collider> found = [];
            Physics.FindInSphere(new(place.At.X, 0.7f, place.At.Y), place.Room, 1 << Layers.Building, found);
            // A building may stand around its own places.
            return found.Select(solid => solid.Object.Name == "Pond" || Scenery.Names.Contains(solid.Object.Name) ? solid.Object.Name
                    : Above(solid.Object).Select(thing => thing.Name).FirstOrDefault(buildings.Contains, place.For))
                .Where(name => name != place.For).Select(name => $"{name} stands in the way of {place.For}");
        }).Distinct().ToArray();
        Assert.True(obstacles.Length == 0, string.Join("\n", obstacles));
    }

    [Fact]
    public void Ponds_stop_people_and_brooks_do_not()
    {
        Worlds.Build(2);
        Frames(2);
        // The first two places must be blocked and the third, which has the same X as the second,
        // must be free.
        Assert.Equal([true, true, false], ((Vector3[])[new(-15.4f, 0.7f, 34), new(-14.8f, 0.7f, 48.6f), new(-14.8f, 0.7f, 42.4f)])
            .Select(IsBlocked));

        static bool IsBlocked(Vector3 place)
        {
            List<Collider> found = [];
            Physics.FindInSphere(place, 0.4f, 1 << Layers.Building, found);
            return found.Count > 0;
        }
    }

    public class Counter : SceneComponent
    {
        [Authored] public Transform m_Point = null!;
        [Authored] public BoxCollider[] m_Areas = [];
        [Authored] public List<Need> m_Needs = [];
        [Authored] public Counter? m_Neighbour;
        [Authored] public LogKind m_Kind;
        [Authored] public float m_Size = 3;
    }

    public class Need
    {
        public LogKind Kind;
        public long Amount;
    }

    /// <summary>
    /// Knows one class; for other names the lookup answers null.
    /// </summary>
    static Rules CounterRules() => new("map0.json", name => name == "Counter" ? typeof(Counter) : null);

    [Fact]
    public void Rules_get_their_fields_from_the_file_and_from_the_parts_of_their_names()
    {
        var template = Templates.Build(() =>
        {
            var root = new SceneObject("Line");
            var rules = CounterRules();
            // The two counters name each other as neighbours, since 3 - id turns 1 into 2 and 2
            // into 1. The first names a counter that does not exist yet, so Bind has to follow
            // after both are added.
            for (var id = 1; id <= 2; id++)
            {
                var shop = new SceneObject($"Counter {id}", null, root);
                var point = new SceneObject("m_Point", null, shop);
                // One area lies below the point and one directly below the shop, so the search for
                // parts has to reach deeper than the children.
                new SceneObject("m_Areas", null, point).Add<BoxCollider>();
                new SceneObject("m_Areas", null, shop).Add<BoxCollider>();
                rules.Add(shop, "Counter",
                    JsonSerializer.Deserialize<Dictionary<string, JsonElement>>(
                        $$"""{"m_Needs": [["Error", 5], ["Warning", 70000000000]], "m_Neighbour": {{3 - id}}, "m_Kind": "Warning"}""")!);
            }
            rules.Bind();
            return root;
        });
        var shops = Templates.Instantiate(template).GetAllBelow<Counter>();
        Assert.Same(shops[1], shops[0].m_Neighbour);
        Assert.Same(shops[0].Object.Transform, shops[0].m_Point.Parent);
        Assert.Equal(2, shops[0].m_Areas.Distinct().Count());
        // A pair in the file fills Kind and then Amount. 70,000,000,000 does not fit into an int,
        // so it also shows that the amount is read as a long.
        Assert.Equal([(LogKind.Error, 5L), (LogKind.Warning, 70_000_000_000)], shops[0].m_Needs.Select(need => (need.Kind, need.Amount)));
        // The file does not mention m_Size, which therefore keeps the 3 from its declaration.
        Assert.Equal((LogKind.Warning, 3), (shops[0].m_Kind, shops[0].m_Size));
    }

    [Fact]
    public void A_world_file_names_only_classes_and_fields_that_exist()
    {
        var (house, rules) = (Templates.Build(() => new SceneObject("House 7")), CounterRules());
        var fields = JsonSerializer.Deserialize<Dictionary<string, JsonElement>>("""{"m_Sise": 4}""")!;
        // An unknown class throws as soon as it is added, while an unknown field is merely logged.
        // The same house can be added afterwards under the right class.
        var unknown = Assert.Throws<ArgumentException>(() => rules.Add(house, "Conter", fields));
        Assert.Contains("House 7 names the class Conter", unknown.Message);
        rules.Add(house, "Counter", fields);
        rules.Bind();
        ExpectLog("map0.json: House 7 has no field m_Sise");
    }

    /// <summary>
    /// Answers objects that carry a component, together with all their parents. An object without
    /// components is therefore found only through something below it, and the root's own parents
    /// are included.
    /// </summary>
    static IEnumerable<SceneObject> Under(SceneObject root) =>
        root.GetAllBelow<SceneComponent>(includeInactive: true).Select(component => component.Object).SelectMany(Above).Distinct();

    /// <summary>
    /// Begins with the thing itself and goes up to the topmost parent, so the first match is the
    /// nearest.
    /// </summary>
    static IEnumerable<SceneObject> Above(SceneObject thing)
    {
        for (var at = thing.Transform; at != null; at = at.Parent)
            yield return at.Object;
    }
}
