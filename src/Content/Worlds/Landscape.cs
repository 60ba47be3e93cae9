/*
 * Builds a world's surroundings from its world file. The constructor paints two maps: ground
 * without the buildings' shapes, and built with them. Make then runs the Put methods, which gather
 * meshes in stage, separate scene objects in objects and lamps, and occupied places in things.
 * PutRooms must come before PutWoods and PutMeadow, since these keep clear of things. Finish hangs
 * the results below the root and hands ground to WorldGround, while built is dropped as soon as
 * the meadow stands.
 */
using System;
using System.Collections.Generic;
using System.Linq;
using System.Text.Json;

namespace Quillmar.Content;

/// <summary>
/// Everything of a world that nobody buys: ground, water, roads and their gates, meadows with what stands in them, woods all round.
/// </summary>
sealed class Landscape
{
    readonly WorldFile world;
    readonly GroundMap ground;

    /// <summary>The ground with all buildings: what grows keeps clear of their yards from the beginning.</summary>
    readonly GroundMap built;
    readonly Stage stage = new("Landscape");
    /// <summary>What does not grow together with the rest: obstacles and people.</summary>
    readonly List<SceneObject> objects = [];
    /// <summary>
    /// Kept apart from objects, whose count picks the looks in PutBystander.
    /// </summary>
    readonly List<SceneObject> lamps = [];
    /// <summary>Where the world file has put something.</summary>
    readonly List<Vector2> things = [];

    /// <summary>Where people can go.</summary>
    float[] Inside { get; }

    /// <summary>
    /// Inside becomes low x, high x, low z, high z.
    /// </summary>
    Landscape(WorldFile world)
    {
        (this.world, ground, Inside) = (world, LandPainter.Paint(world), [.. world.Ground.X, .. world.Ground.Z]);
        // Taken before the buildings' own paths and yards go on, so these reach built alone.
        // LandPainter has left out the paths that belong to a building.
        built = ground.Copy();
        foreach (var path in world.Paths.Where(path => path.Building != null))
            GroundShape.Of(path).Draw(built);
        foreach (var building in world.Buildings)
            foreach (var shape in Buildings.Shapes(building, WorldFile.KindOf(building)))
                shape.Draw(built);
    }

    public static void Make(WorldFile world, SceneObject root)
    {
        var landscape = new Landscape(world);
        landscape.PutRooms();
        landscape.PutGates();
        landscape.PutSurf();
        landscape.PutWoods();
        landscape.PutMeadow();
        landscape.built.Dispose();
        landscape.Finish(root);
    }

    void Finish(SceneObject root)
    {
        var scenery = stage.Finish();
        scenery.Transform.SetParent(root.Transform, keepPlace: false);
        foreach (var thing in objects.Concat(lamps))
            thing.Transform.SetParent(scenery.Transform, keepPlace: false);
        PutEdges(scenery);
        var land = root.Add<WorldGround>();
        (land.Land, land.Surface) = (ground, ground.Lay(scenery));
    }

    /// <summary>Invisible walls stop people where the world ends; the ground itself catches what falls.</summary>
    void PutEdges(SceneObject root)
    {
        var (x, z) = (world.Ground.X, world.Ground.Z);
        var (middle, size) = (new Vector2(x[0] + x[1], z[0] + z[1]) / 2, new Vector2(x[1] - x[0], z[1] - z[0]));
        Block("Ground", Layers.Ground, new(middle.X, -0.5f, middle.Y), new(size.X + 20, 1, size.Y + 20));
        for (var side = -1; side <= 1; side += 2)
        {
            // The inner face lies right on the border: for x from -10 to 30 the middle is 10, and
            // the right wall stands at 30.5 and spans 30 to 31. The 2 units of extra length close
            // the corners.
            Block("Edge", Layers.Edge, new(middle.X + side * (size.X / 2 + 0.5f), 2, middle.Y), new(1, 4, size.Y + 2));
            Block("Edge", Layers.Edge, new(middle.X, 2, middle.Y + side * (size.Y / 2 + 0.5f)), new(size.X + 2, 4, 1));
        }

        void Block(string name, int layer, Vector3 place, Vector3 extent)
        {
            var block = new SceneObject(name, null, root) { Layer = layer }.Add<BoxCollider>();
            block.Size = extent;
            block.Transform.LocalPosition = place;
        }
    }

    /// <summary>What the world file places in the meadows.</summary>
    void PutRooms()
    {
        foreach (var room in world.Decoration)
        {
            // A thing is name, x, z, yaw and scale. Missing numbers count as 0, but a missing
            // scale as 1, or the thing would shrink to nothing.
            foreach (var thing in room.Things ?? [])
                Put(thing[0].GetString()!, Number(thing, 1), Number(thing, 2), Number(thing, 3), thing.Length > 4 ? Number(thing, 4) : 1);
            foreach (var place in room.People ?? [])
                PutBystander(place);
            foreach (var shore in room.Ponds ?? [])
                PutPond(WorldFile.Line(shore));
            foreach (var row in room.Rows ?? [])
            {
                // A row is name, low x, high x, low z, high z, step x, step z and yaw. Both steps
                // must be above 0, or the loops below would not end.
                var (stepX, stepZ, yaw) = (Number(row, 5), Number(row, 6), Number(row, 7));
                // Whatever has room around it stands freely; vines and walls keep to their line.
                var free = MathF.Min(stepX, stepZ) > 3 ? 0.22f : 0.03f;
                // The 0.01 keeps the last column when the added steps come out slightly too high.
                // The count i runs on over the columns, so neighbouring things draw different
                // chances. With free at 0.22, steps of 4 shift a thing by up to 0.88, and its yaw
                // changes by up to 66.
                for (var (i, x) = (0, Number(row, 1)); x <= Number(row, 2) + 0.01f; x += stepX)
                    for (var z = Number(row, 3); z <= Number(row, 4) + 0.01f; z += stepZ, i++)
                        Put(row[0].GetString()!, x + free * stepX * Chance.Between(-1, 1, i),
                            z + free * stepZ * Chance.Between(-1, 1, i, 1),
                            yaw + 300 * free * Chance.Between(-1, 1, i, 2), Chance.Between(0.94f, 1.08f, i, 3));
            }
        }

        static float Number(JsonElement[] list, int index) => index < list.Length ? list[index].GetSingle() : 0;
    }

    void Put(string name, float x, float z, float yaw, float scale)
    {
        var place = Matrix4x4.CreateScale(scale) * ModelBuilder.Turn(yaw) * Matrix4x4.CreateTranslation(x, 0, z);
        stage.Add(Scenery.Get(name, world.Land), place);
        things.Add(new(x, z));
        if (name is "StreetLamp" or "Campfire" or "Carousel")
            lamps.Add(Lamps.Make(new(x, 0, z), 5));
        // Obstacles matter just where people can come, so things more than 2 units outside get
        // none.
        if (WorldFile.Covers(Inside, new(x, 0, z), 2) && Scenery.Obstacle(name, world.Land, place) is { } obstacle)
            objects.Add(obstacle);
    }

    /// <summary>Nobody walks on water. Brooks are narrow, and people wade through them.</summary>
    void PutPond(Vector2[] shore)
    {
        const float Brook = 2.5f, Bank = 0.2f;
        // The box round the shore, which needs at least one point. A pond of 10 by 2 counts as a
        // brook and gets no collider.
        var (low, high) = (shore.Aggregate(Vector2.Min), shore.Aggregate(Vector2.Max));
        if (MathF.Min(high.X - low.X, high.Y - low.Y) < Brook)
            return;
        var middle = (low + high) / 2;
        var water = new ModelBuilder();
        foreach (var corner in shore)
            water.Box(new(corner.X - middle.X, 0.75f, corner.Y - middle.Y), new(Bank, 1.5f, Bank), 0);
        var pond = new SceneObject("Pond", null) { Layer = Layers.Building };
        pond.Transform.LocalPosition = new(middle.X, 0, middle.Y);
        // Its hull is the water.
        pond.Add(new MeshCollider { Mesh = water.Build(0) });
        objects.Add(pond);
    }

    /// <summary>Somebody who has nothing to do with the player's business.</summary>
    void PutBystander(float[] place)
    {
        // The number of objects so far picks the looks, so an obstacle or pond added earlier
        // changes who stands here.
        var person = People.Passer("Bystander", People.Customers[objects.Count % People.Customers.Length], Clips.Idle);
        person.Layer = Layers.Building;
        person.Transform.Place(ModelBuilder.Turn(place[2]) * Matrix4x4.CreateTranslation(place[0], 0, place[1]));
        objects.Add(person);
    }

    /// <summary>Trucks come out of covered bridges and vanish in them.</summary>
    void PutGates()
    {
        foreach (var road in world.Roads)
        {
            var gate = RoadGate.Make(road[1] - road[0] + 0.6f);
            stage.Add(gate, (road[0] + road[1]) / 2, road[2]).Add(gate, (road[0] + road[1]) / 2, road[3]);
        }
    }

    /// <summary>Lines of foam that lap at the shore.</summary>
    void PutSurf()
    {
        foreach (var sea in world.Water)
        {
            // The same call as in LandPainter, so the foam follows the painted edge.
            var shore = LandPainter.Shore(world, sea[0], ground);
            foreach (var (away, width) in world.Map == 1 ? new[] { (0.5f, 0.16f) } : [(0.5f, 0.3f), (1.7f, 0.14f)])
            {
                var foam = new ModelBuilder().Paint(world.Land.Foam).Sheet(LandPainter.ShorePieces * 4, 1, (along, across) =>
                {
                    // At the far end along is 1 and would give piece 40; it stays in piece 39 with
                    // t at 1.
                    var i = Math.Min(LandPainter.ShorePieces - 1, (int)(along * LandPainter.ShorePieces));
                    // Neighbours stop at points 0 and 40, so the two corners far out do not bend
                    // the foam.
                    var at = Curve(shore[Math.Max(0, i - 1)], shore[i], shore[i + 1],
                        shore[Math.Min(LandPainter.ShorePieces, i + 2)], along * LandPainter.ShorePieces - i);
                    return new(at.X + away + width * (1 - across) * (0.65f + 0.35f * MathF.Sin(along * 97) * MathF.Sin(along * 41)),
                        0.03f, at.Y);
                });
                stage.Add(new Structure().Add("Foam", foam.Build(0), 0, 0, 0, Motion.Slide(new(0.16f, 0, 0), 4, away), false), 0, 0);
            }
        }

        // Runs from b at t = 0 to c at t = 1, with a and d setting the direction. It is the curve
        // that GroundMap.Line draws between the same four points.
        static Vector2 Curve(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float t) =>
            0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
    }

    /// <summary>Woods all round, so that the world never ends in view. Bushes at their edge show how far one can go.</summary>
    void PutWoods()
    {
        Mesh[] trees = [.. world.Land.Leaves.Keys.Select(kind => DistantWoods.Tree(kind, world.Land))];
        // The area starts and ends 1 unit inside the map, because IsWood reads its pixels. Three
        // numbers in a row share one draw: below 0.7 they get the first kind, otherwise the other
        // kinds take turns. With 4 kinds, i = 7 then gives index 2. At least two kinds are needed,
        // or the remainder would divide by zero.
        foreach (var (i, place) in Scatter.Over(new(ground.Left + 1, ground.Near + 1),
            new(ground.Size - 2), 3.1f, place => IsWood(place, 1.6f, 5), 7))
            stage.Add(trees[Chance.At(i / 3, 5) < 0.7f ? 0 : 1 + i % (trees.Length - 1)],
                Matrix4x4.CreateScale(Chance.Between(1, 1.35f, i, 3)) * ModelBuilder.Turn(i * 77) * Matrix4x4.CreateTranslation(place));
        foreach (var (i, place) in Scatter.Over(new(Inside[0] - 3, Inside[2] - 3),
            new(Inside[1] - Inside[0] + 6, Inside[3] - Inside[2] + 6), 1.3f, IsEdge, 9))
            stage.Add(Scenery.Get(i % 7 == 0 ? "BerryBush" : "Bush", world.Land), place.X, place.Z, i * 70, Chance.Between(1, 1.5f, i, 3));

        // A ring from 0.3 to 1.6 units outside the area where people can go.
        bool IsEdge(Vector3 place) => WorldFile.Covers(Inside, place, 1.6f) && IsWood(place, 0.3f, 1.2f);

        // LandPainter makes the map a square as long as the longer side needs, so the limits on x
        // and z keep trees out of the surplus on the shorter one.
        bool IsWood(Vector3 place, float fromInside, float fromRoads) => !WorldFile.Covers(Inside, place, fromInside)
            && place.X < Inside[1] + LandPainter.Behind
            && place.Z < Inside[3] + LandPainter.Ahead && ground.IsGrass(place.X, place.Z)
            && !world.Roads.Any(road => WorldFile.Covers(road, place, fromRoads)) && !IsBeside(things, place, 2.4f);
    }

    /// <summary>Grass and flowers everywhere, thickets where a lawn would be bare.</summary>
    void PutMeadow()
    {
        var meadow = new Meadow(world.Land, stage);
        var taken = world.Buildings.SelectMany(Buildings.RoomsOf).ToArray();
        var trees = world.Trees.Values.SelectMany(WorldFile.Line).ToList();
        meadow.Cover(Inside, IsLawn);
        // A building's path is on built alone, so its edge is left out here; a verge that a yard
        // covers fails on built.
        meadow.Verges(Inside, place => built.IsVerge(place.X, place.Z) && ground.IsVerge(place.X, place.Z));
        meadow.Thickets(Inside, 3.9f, place => IsLawn(place) && HasRoom(place)
            && !taken.Any(area => WorldFile.Covers(area, place)) && !IsBeside(trees, place, 2.2f) && !IsBeside(things, place, 2));
        meadow.ForestFloor(trees);

        bool IsLawn(Vector3 place) => built.IsGrass(place.X, place.Z);
        bool HasRoom(Vector3 place) => IsLawn(place + Vector3.UnitX * 0.7f) && IsLawn(place - Vector3.UnitX * 0.7f)
            && IsLawn(place + Vector3.UnitZ * 0.7f) && IsLawn(place - Vector3.UnitZ * 0.7f);
    }

    static bool IsBeside(List<Vector2> others, Vector3 place, float distance)
    {
        foreach (var other in others)
            if (Vector2.DistanceSquared(other, new(place.X, place.Z)) < distance * distance)
                return true;
        return false;
    }
}
