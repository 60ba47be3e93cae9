using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.IO;
using System.Linq;
using System.Text.Json;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>The railway in pieces: its land, the first ring of track, cars, and what stands beside the track at each stage.</summary>
static class RailwayTemplates
{
    /// <summary>
    /// A stage seen from above: +x to the right, +z up, one character a unit. The file is read when the first stage is wanted.
    /// </summary>
    sealed record Stage(string Name, Dictionary<string, int> Hp, string[] Things);

    public const int Stages = 20;

    /// <summary>What a character stands for, and the number of that kind.</summary>
    static readonly Dictionary<char, (string Kind, int Number)> kinds =
        new() { ['c'] = ("Coin", 1), ['g'] = ("Gem", 2), ['t'] = ("AdTicket", 3), ['o'] = ("Ore", 6), ['l'] = ("LuckyCoin", 7) };

    /// <summary>All that a thing beside the track can hold.</summary>
    public static IEnumerable<int> Types => kinds.Values.Select(static kind => kind.Number);

    static readonly Lazy<Stage[]> stages = new(static () => WorldFile.Read<Stage[]>("railway.json"));
    static readonly ConcurrentDictionary<RailroadType, Mesh> pieces = [];

    [Asset]
    static IEnumerable<KeyValuePair<string, Func<SceneObject>>> All() =>
    [
        .. Enum.GetValues<RailroadType>()
            .Select(type => new KeyValuePair<string, Func<SceneObject>>($"Pre_Railroad_{type}", () => Piece(type))),
        .. Enumerable.Range(1, Stages)
            .Select(stage => new KeyValuePair<string, Func<SceneObject>>($"Pre_Railway_Items{stage}", () => Things(stage))),
    ];

    [Asset("Pre_RailwayRoot")]
    static SceneObject Land() => RailwayLand.Make();

    /// <summary>The pieces in travel order, from the left side.</summary>
    [Asset("Pre_Railway")]
    static SceneObject Ring()
    {
        var ring = new SceneObject("Pre_Railway");
        foreach (var (type, place, _, _) in Track.Loop((-3, 0), (-3, 3), (3, 3), (3, -3), (-3, -3)))
        {
            var piece = Piece(type);
            piece.Transform.SetParent(ring.Transform, keepPlace: false);
            piece.Transform.LocalPosition = place;
        }
        return ring;
    }

    static SceneObject Piece(RailroadType type) => Rules.Template($"Pre_Railroad_{type}",
        "RailroadCtrller", new() { ["m_Type"] = JsonSerializer.SerializeToElement($"{type}") }, (piece, _) =>
    {
        piece.Add<MeshRenderer>().Mesh = pieces.GetOrAdd(type, Track.Piece);
        var points = new SceneObject("m_TrsPtRoot", null, piece);
        foreach (var (i, point) in Track.WayPoints(type).Index())
            new SceneObject($"Point {i}", null, points).Transform.LocalPosition = point;
        // Takes in the eight squares around it.
        var reach = piece.Add<BoxCollider>();
        (reach.Size, reach.Center, reach.IsTrigger) = (new(2.8f, 1, 2.8f), new(0, 0.5f, 0), true);
    });

    [Asset("Pre_Locomotive")]
    static SceneObject Engine() => Rules.Template("Pre_Locomotive", "LocomotiveCtrller", [], (engine, _) =>
    {
        var model = Put(Locomotive.Make(), engine, 0.3f).Transform;
        var steam = Effects.Add("m_PsSteam", Effects.Puff, RailwayEffects.Steam, model.Find("Chimney")!.Object);
        (steam.Prewarms, steam.StaysBehind) = (false, true);
        // The player himself drives.
        var driver = new ModelBuilder();
        driver.Person(Dress.Player, Clips.Sit.Sample(0, new()));
        model.Find("Seat")!.Object.Add<MeshRenderer>().Mesh = driver.Build(0);
    });

    /// <summary>Its saw reaches what stands beside the track.</summary>
    [Asset("Pre_Wagon")]
    static SceneObject Car() =>
        Rules.Template("Pre_Wagon", "WagonCtrller", new() { ["m_KnifeSpd"] = JsonSerializer.SerializeToElement(540) }, (wagon, _) =>
    {
        var model = Put(Wagon.Make(Wagon.Colors[0]), wagon, 1.2f);
        model.Transform.Find("Body")!.Object.Add(new InTurn { Looks = [.. Wagon.Colors.Select(Wagon.Body)] });
        // The rules turn the saw.
        model.Transform.Find("m_TrsKnife")!.Object.Get<MeshRenderer>()!.Motion = null;
    });

    /// <summary>The car itself runs at the height of the ground, its model on the rails.</summary>
    static SceneObject Put(Structure structure, SceneObject car, float halfWidth)
    {
        var model = structure.ToObject("Model");
        model.Transform.SetParent(car.Transform, keepPlace: false);
        model.Transform.LocalPosition = new(0, Track.RailTop, 0);
        var collider = car.Add<BoxCollider>();
        collider.Size = new(halfWidth * 2, 1, 0.9f);
        collider.Center = new(0, 0.5f, 0);
        collider.IsTrigger = true;
        car.Add<Body>().IsKinematic = true;
        return model;
    }

    static SceneObject Things(int number)
    {
        var root = new SceneObject($"Pre_Railway_Items{number}");
        var rules = new Rules();
        var stage = stages.Value[number - 1];
        var reach = stage.Things.Length / 2;
        new SceneObject("Board", null, root).Add<MeshRenderer>().Mesh = StageBoard.Make(number, reach);
        var models = new Dictionary<int, (Mesh Mesh, Matrix4x4 Place)[]>();
        for (var row = 0; row < stage.Things.Length; row++)
            for (var column = 0; column < stage.Things.Length; column++)
            {
                if (!kinds.TryGetValue(stage.Things[row][column], out var kind))
                    continue;
                if (!models.TryGetValue(kind.Number, out var model))
                    models[kind.Number] = model = Trackside.Make(number, kind.Number);
                var thing = new SceneObject(kind.Kind, null, root) { Tag = "RailwayItem" };
                thing.Transform.LocalPosition = new(column - reach, 0, reach - row);
                var collider = thing.Add<BoxCollider>();
                (collider.Size, collider.Center, collider.IsTrigger) = (new(0.8f, 1, 0.8f), new(0, 0.5f, 0), true);
                var lumps = new SceneObject("m_TrsPieceRoot", null, thing);
                foreach (var (mesh, place) in model)
                {
                    var lump = new SceneObject("Piece", null, lumps).Add<MeshRenderer>();
                    lump.Mesh = mesh;
                    lump.Transform.Place(place);
                }
                rules.Add(thing, "RailAroundItemCtrller", new() { ["m_RewardType"] = JsonSerializer.SerializeToElement(kind.Kind),
                    ["m_MaxHp"] = JsonSerializer.SerializeToElement(stage.Hp[kind.Kind]) });
            }
        rules.Bind();
        return root;
    }
}
