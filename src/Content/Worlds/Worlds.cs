using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Game;
using Tolvane;

namespace Quillmar.Content;

/// <summary>
/// The worlds as templates. A world comes in parts, so that no frame has to bring them all to life: the land with its houses,
/// then each forest, the stores, each line of machines and the docks. The furniture town is small enough to be one.
/// </summary>
public static class Worlds
{
    public static readonly IReadOnlyDictionary<int, string> Names =
        new Dictionary<int, string> { [0] = "DemoWorld", [1] = "DemoWorld2", [2] = "DemoWorld3", [888] = "FurnitureWorld" };

    /// <summary>
    /// The templates that belong into a world, in the order in which they are to be loaded. All stand at their own places.
    /// </summary>
    public static IEnumerable<string> PartsOf(int map) => WorldFile.BuildingsOf(map).Select(building => PartOf(building.Id, building.Kind))
        .Distinct().OfType<string>().OrderBy(Order).Select(part => $"{Names[map]} {part}");

    [Asset]
    static IEnumerable<KeyValuePair<string, Func<SceneObject>>> All() =>
        Names.SelectMany(world => PartsOf(world.Key).Select(part => KeyValuePair.Create(part, () => Part(world.Key, part)))
            .Append(new(world.Value, () => Land(world.Key))));

    /// <summary>Has the land and its parts made side by side, before they are asked for one after the other.</summary>
    public static void Prepare(int map)
    {
        if (!Names.TryGetValue(map, out var land))
            return;
        Assets.Prepare<SceneObject>([land]);
        Assets.Prepare<SceneObject>(Assets.NamesOf<SceneObject>().Where(name => name.StartsWith(land + " ")));
    }

    /// <summary>A whole world at once, at the world's origin. Everything that can be switched is shown.</summary>
    public static SceneObject Build(int map)
    {
        var world = Templates.Instantiate(Assets.Get<SceneObject>(Names[map])!);
        foreach (var part in PartsOf(map))
            Templates.Instantiate(Assets.Get<SceneObject>(part)!, world.Transform);
        return world;
    }

    /// <summary>None for what stands on the land from the beginning.</summary>
    static string? PartOf(int id, string kind) => kind switch
    {
        _ when NamedBuildings.IsInTown(id) => null,
        nameof(ForestAreaCtrller) => $"Forest {id}",
        nameof(RawItemWarehouseCtrller) => "Stores",
        nameof(VehicleHouseCtrller) => "Docks",
        _ when kind.StartsWith(nameof(FactoryBuildingCtrller)) => $"Line {id % 1000 / 100 + 1}",
        _ => null,
    };

    static int Order(string part) => Array.IndexOf(["Forest", "Stores", "Line", "Docks"], part.Split(' ')[0]);

    static SceneObject Land(int map)
    {
        var world = WorldFile.Of(map);
        var (root, rules) = (new SceneObject(Names[map]) { Tag = "World" }, new Rules(world.Source));
        Landscape.Make(world, root);
        DayTime.Put(root, world.Land.Daylight);
        Put(world, null, root, rules);
        foreach (var (i, place) in world.CustomerRoots.Index())
            new SceneObject($"CustomerRoot{i + 1}", null, root).Transform.LocalPosition = new(place[0], 0, place[1]);
        foreach (var (name, place) in world.Places)
            new SceneObject(name, null, root).Transform.LocalPosition = new(place[0], 0, place[1]);
        if (PartsOf(map).Any())
            AddLoader(map, root);
        else
            Lanes.Put(world, root);
        rules.Bind();
        return root;
    }

    /// <summary>Brings the parts, each of which stands at its own place.</summary>
    static void AddLoader(int map, SceneObject root)
    {
        var parts = PartsOf(map).ToLookup(part => part.Split(' ')[1], part => new AssetReference(part));
        root.Add(new WorldAsyncLoadCtrller
        {
            m_TrsForesetRoot = new SceneObject("Forests", null, root).Transform,
            m_TrsContentRoot = new SceneObject("Yards", null, root).Transform,
            m_Forests = [.. parts["Forest"].Select(forest => new ForestAssetReference { obj2Load = forest })],
            m_WareHouses = new() { obj2Load = parts["Stores"].Single() },
            m_Factories = [.. parts["Line"].Select(line => new FactoryLineAssetReference { obj2Load = line })],
            m_VehicleHouses = new() { obj2Load = parts["Docks"].Single() },
        });
    }

    static SceneObject Part(int map, string name)
    {
        var world = WorldFile.Of(map);
        var (root, rules, part) = (new SceneObject(name), new Rules(world.Source), name[(Names[map].Length + 1)..]);
        Put(world, part, root, rules);
        if (part == "Docks")
            Lanes.Put(world, root);
        rules.Bind();
        return root;
    }

    static void Put(WorldFile world, string? part, SceneObject root, Rules rules)
    {
        foreach (var building in world.Buildings.Where(building => PartOf(building.Id, building.Kind) == part))
        {
            var before = root.Transform.ChildCount;
            try
            {
                Buildings.Make(world, building, root, rules);
            }
            catch (Exception exception)
            {
                EngineLog.Error($"{world.PlaceOf(building)}: the building is left out, {exception.Message}");
                while (root.Transform.ChildCount > before)
                    root.Transform.GetChild(before).SetParent(null);
            }
        }
    }
}
