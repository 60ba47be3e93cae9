/*
 * Builds the railway's scene objects on request: single rail pieces, the first ring, the engine, a
 * wagon and the things of each stage. The ring and the single pieces both go through Piece, the
 * engine and the wagon both through Put, so changes there reach all of them. Things reads the plan
 * of its stage, lets KindsIn match the signs with RailwayThing, then sets out one object for each
 * known sign. Two static fields last between calls, the stages read from the file and the rail
 * meshes, and both bear calls from several threads.
 */
using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Linq;
using System.Threading;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>The railway in pieces: its land, the first ring of track, cars, and what stands beside the track at each stage.</summary>
static class RailwayTemplates
{
    /// <summary>
    /// A stage seen from above: +x to the right, +z up, one character a unit. The file is read when the first stage is wanted.
    /// </summary>
    sealed record Stage(string Name, Dictionary<string, int> Hp, string[] Things);

    /// <summary>
    /// Things takes stage n from index n - 1, so railway.json needs at least this many entries, in
    /// order. A missing one throws only when that stage is made.
    /// </summary>
    public const int Stages = 20;

    /// <summary>Lawn, the first ring of track and what lies within it.</summary>
    const string Empty = ".+ ";

    /// <summary>
    /// With PublicationOnly a failed read is not remembered, so the next stage wanted tries the
    /// file again. Threads that come together may each read it, but all get the array published
    /// first.
    /// </summary>
    static readonly Lazy<Stage[]> stages = new(static () => WorldFile.Read<Stage[]>("railway.json"), LazyThreadSafetyMode.PublicationOnly);
    /// <summary>
    /// One mesh for each type, shared by the ring and the pieces made singly, so a change to one
    /// shows in all.
    /// </summary>
    static readonly ConcurrentDictionary<RailroadType, Mesh> pieces = [];

    /// <summary>
    /// Only names and functions are made here; no mesh is built and no file read until a function
    /// is called.
    /// </summary>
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
        // The legs give 3 + 6 + 6 + 6 + 3 = 24 pieces. The last turn leads back to the first by
        // itself, so the start must not be repeated.
        foreach (var (type, place, _, _) in Track.Loop((-3, 0), (-3, 3), (3, 3), (3, -3), (-3, -3)))
        {
            var piece = Piece(type);
            piece.Transform.SetParent(ring.Transform, keepPlace: false);
            piece.Transform.LocalPosition = place;
        }
        return ring;
    }

    /// <summary>
    /// The trigger reaches 1.4 from the middle, just to the far side of a thing on the next square
    /// (1 + 0.4). Things two squares away begin at 1.6 and stay out.
    /// </summary>
    static SceneObject Piece(RailroadType type)
    {
        var piece = new SceneObject($"Pre_Railroad_{type}");
        piece.Add<MeshRenderer>().Mesh = pieces.GetOrAdd(type, Track.Piece);
        var points = new SceneObject("m_TrsPtRoot", null, piece);
        // The points keep the order of travel: StraightL gets (0, 0, -0.25), then (0, 0, 0.25).
        foreach (var (i, point) in Track.WayPoints(type).Index())
            new SceneObject($"Point {i}", null, points).Transform.LocalPosition = point;
        // Takes in the eight squares around it.
        var reach = piece.Add<BoxCollider>();
        (reach.Size, reach.Center, reach.IsTrigger) = (new(2.8f, 1, 2.8f), new(0, 0.5f, 0), true);
        piece.Add(new RailroadCtrller { m_Type = type, m_TrsPtRoot = points.Transform });
        return piece;
    }

    [Asset("Pre_Locomotive")]
    static SceneObject Engine()
    {
        var engine = new SceneObject("Pre_Locomotive");
        var model = Put(Locomotive.Make(), engine, 0.3f).Transform;
        var steam = Effects.Add("m_PsSteam", Effects.Puff, RailwayEffects.Steam, model.Find("Chimney")!.Object);
        (steam.Prewarms, steam.StaysBehind) = (false, true);
        // The player himself drives.
        var driver = new ModelBuilder();
        driver.Person(Dress.Player, Clips.Sit.Sample(0, new()));
        model.Find("Seat")!.Object.Add<MeshRenderer>().Mesh = driver.Build(0);
        engine.Add(new LocomotiveCtrller { m_PsSteam = steam });
        return engine;
    }

    /// <summary>Its saw reaches what stands beside the track.</summary>
    [Asset("Pre_Wagon")]
    static SceneObject Car()
    {
        var wagon = new SceneObject("Pre_Wagon");
        // The trigger reaches 1.2 to each side, and things on the next square begin at 0.6. The
        // wagon must be manned, as it is by default, or there is no m_TrsKnife to find below.
        var model = Put(Wagon.Make(Wagon.Colors[0]), wagon, 1.2f);
        model.Transform.Find("Body")!.Object.Add(new InTurn { Looks = [.. Wagon.Colors.Select(Wagon.Body)] });
        // The rules turn the saw.
        model.Transform.Find("m_TrsKnife")!.Object.Get<MeshRenderer>()!.Motion = null;
        wagon.AddBound(new WagonCtrller { m_KnifeSpd = 540 });
        return wagon;
    }

    /// <summary>The car itself runs at the height of the ground, its model on the rails.</summary>
    static SceneObject Put(Structure structure, SceneObject car, float halfWidth)
    {
        var model = structure.ToObject("Model");
        model.Transform.SetParent(car.Transform, keepPlace: false);
        model.Transform.LocalPosition = new(0, Track.RailTop, 0);
        // The collider sits on the car, not on the raised model, so it spans heights 0 to 1
        // whatever RailTop is.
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
        var stage = stages.Value[number - 1];
        // Puts the middle square at the origin: with 7 rows reach is 3, so row 0, column 6 lands
        // at (3, 0, 3). Each row must be at least as long as there are rows.
        var reach = stage.Things.Length / 2;
        new SceneObject("Board", null, root).Add<MeshRenderer>().Mesh = StageBoard.Make(number, reach);
        var kinds = KindsIn(stage);
        // Built once before the loops, so that all things of a kind share their meshes.
        var models = kinds.Values.ToDictionary(kind => kind, kind => Trackside.Make(number, kind));
        for (var row = 0; row < stage.Things.Length; row++)
            for (var column = 0; column < stage.Things.Length; column++)
            {
                if (!kinds.TryGetValue(stage.Things[row][column], out var kind))
                    continue;
                var thing = new SceneObject($"{kind.Reward}", null, root) { Tag = "RailwayItem" };
                thing.Transform.LocalPosition = new(column - reach, 0, reach - row);
                var collider = thing.Add<BoxCollider>();
                (collider.Size, collider.Center, collider.IsTrigger) = (new(0.8f, 1, 0.8f), new(0, 0.5f, 0), true);
                var lumps = new SceneObject("m_TrsPieceRoot", null, thing);
                // Make lists the cover first and the treasure last, and the children keep that
                // order.
                foreach (var (mesh, place) in models[kind])
                {
                    var lump = new SceneObject("Piece", null, lumps).Add<MeshRenderer>();
                    lump.Mesh = mesh;
                    lump.Transform.Place(place);
                }
                // The lookup in Hp cannot fail, since KindsIn lets through only kinds that have an
                // entry.
                thing.Add(new RailAroundItemCtrller
                    { m_RewardType = kind.Reward, m_MaxHp = stage.Hp[$"{kind.Reward}"], m_TrsPieceRoot = lumps.Transform });
            }
        return root;
    }

    /// <summary>By their signs. What cannot be placed is left out.</summary>
    static Dictionary<char, RailwayThing> KindsIn(Stage stage)
    {
        var kinds = new Dictionary<char, RailwayThing>();
        // Except also drops repeats, so Add never meets a sign twice and a bad sign is logged once
        // for each call, not once for each square.
        foreach (var sign in string.Concat(stage.Things).Except(Empty))
        {
            var kind = RailwayThing.Find(sign);
            if (kind != null && stage.Hp.ContainsKey($"{kind.Reward}"))
                kinds.Add(sign, kind);
            else
                EngineLog.Error($"config/worlds/railway.json, {stage.Name}: "
                    + (kind == null ? $"no RailwayThing has the sign {sign}" : $"hp lacks {kind.Reward}"));
        }
        return kinds;
    }
}
