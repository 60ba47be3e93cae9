using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.Json;
using Quillmar.Engine;

namespace Quillmar.Content.Tests;

public class WorldTests : ContentTest
{
    [Theory]
    [InlineData(0, 243)]
    [InlineData(1, 243)]
    [InlineData(2, 244)]
    [InlineData(888, 0)]
    public void A_world_comes_to_life_at_once_with_all_its_trees_and_buildings(int map, int trees)
    {
        var world = Worlds.Build(map);
        Assert.Same(world, Scenes.FindTagged("World"));
        Assert.Equal(trees, Scenes.FindAllTagged("Tree").Count);
        var ids = WorldFile.Of(map).Buildings.Select(building => building.Id).ToArray();
        Assert.Equal(ids.Order(), Under(world).Select(thing => thing.Name.Split(' ')).Where(name => name[0].Contains("Ctrller") && name.Length == 2 && int.TryParse(name[1], out _)).Select(name => int.Parse(name[1])).Order());
        Frames(3);
    }

    /// <summary>The rules only switch objects on and off.</summary>
    [Fact]
    public void The_ground_shows_the_yard_of_a_building_as_long_as_it_stands()
    {
        var world = Worlds.Build(0);
        var working = Under(world).Single(thing => thing.Name == "RawItemWarehouseCtrller 101").Transform.Find(Buildings.Working)!.Object;
        working.SetActive(false);
        Frames(3);
        Assert.False(IsYard());
        working.SetActive(true);
        Frames(3);
        Assert.True(IsYard());

        bool IsYard()
        {
            var material = world.GetBelow<WorldGround>()!.Surface.Shown;
            var (area, map) = (material.GetVector("area"), material.Textures["map"].Pixels);
            // Beside the log yard, where goods are handed over.
            return map.GetPixel((int)((-8.9f - area.X) / area.Z * map.Width), (int)((-7.75f - area.Y) / area.W * map.Height)).Green > 200;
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

    [Fact]
    public void Rules_get_their_fields_from_the_file_and_from_the_parts_of_their_names()
    {
        var template = Templates.Build(() =>
        {
            var (root, rules) = (new SceneObject("Line"), new Rules(name => name == "Counter" ? typeof(Counter) : null));
            for (var id = 1; id <= 2; id++)
            {
                var shop = new SceneObject($"Counter {id}", null, root);
                var point = new SceneObject("m_Point", null, shop);
                new SceneObject("m_Areas", null, point).Add<BoxCollider>();
                new SceneObject("m_Areas", null, shop).Add<BoxCollider>();
                rules.Add(shop, "Counter", JsonSerializer.Deserialize<Dictionary<string, JsonElement>>($$"""{"m_Needs": [["Error", 5], ["Warning", 70000000000]], "m_Neighbour": {{3 - id}}, "m_Kind": "Warning"}""")!);
                rules.Add(shop, "Unknown", []);
            }
            rules.Bind();
            return root;
        });
        var shops = Templates.Instantiate(template).GetAllBelow<Counter>();
        Assert.Same(shops[1], shops[0].m_Neighbour);
        Assert.Same(shops[0].Object.Transform, shops[0].m_Point.Parent);
        Assert.Equal(2, shops[0].m_Areas.Distinct().Count());
        Assert.Equal([(LogKind.Error, 5L), (LogKind.Warning, 70_000_000_000)], shops[0].m_Needs.Select(need => (need.Kind, need.Amount)));
        Assert.Equal((LogKind.Warning, 3), (shops[0].m_Kind, shops[0].m_Size));
    }

    static IEnumerable<SceneObject> Under(SceneObject root) => root.GetAllBelow<SceneComponent>(includeInactive: true).Select(component => component.Object).SelectMany(Above).Distinct();

    static IEnumerable<SceneObject> Above(SceneObject thing)
    {
        for (var at = thing.Transform; at != null; at = at.Parent)
            yield return at.Object;
    }
}
