/*
 * Dresses the land around the buildings with things from the world file, forests, foam, distant
 * woods and meadow growth. The methods run once from Build and put their results on the shared
 * stage, reading the painted ground to see where grass is. What has a fixed place comes from lists
 * in the world file; the rest is scattered, with Chance fed by a running number. The meadow must
 * come after the buildings, because its bushes and stones keep out of the areas collected in
 * taken.
 */
using System;
using System.Linq;
using System.Text.Json;

namespace Quillmar.Content;

public sealed partial class WorldScene
{
    /// <summary>What the world file places in the meadows.</summary>
    void PutRooms()
    {
        foreach (var room in world.Decoration)
        {
            foreach (var thing in room.Things ?? [])
            {
                // A thing is a list of model name, x, z, turn and size. The size has its own
                // fallback of 1, since Number would give 0 for a missing entry.
                stage.Add(Scenery.Get(thing[0].GetString()!, world.Land), Number(thing, 1), Number(thing, 2), Number(thing, 3), thing.Length > 4 ? Number(thing, 4) : 1);
                stage.Scene.Ground.Shade(Number(thing, 1), Number(thing, 2), 1.4f, 1.4f, 0.4f);
            }
            foreach (var row in room.Rows ?? [])
            {
                // A row lists the model, x from and to, z from and to, the two steps and the turn.
                // Both steps must be above zero, because the loops below advance by them.
                var (model, stepX, stepZ, yaw) = (Scenery.Get(row[0].GetString()!, world.Land), Number(row, 5), Number(row, 6), Number(row, 7));
                // Whatever has room around it stands freely; vines and walls keep to their line.
                var free = MathF.Min(stepX, stepZ) > 3 ? 0.22f : 0.03f;
                // The extra 0.01 keeps the last place when rounding pushes the sum slightly past
                // the end: 0 to 6 in steps of 2 gives 0, 2, 4 and 6. The number i runs on through
                // the whole grid, so two columns don't repeat the same shifts. With steps of 4,
                // free is 0.22: up to 0.88 sideways and 66 degrees of turn.
                for (var (i, x) = (0, Number(row, 1)); x <= Number(row, 2) + 0.01f; x += stepX)
                    for (var z = Number(row, 3); z <= Number(row, 4) + 0.01f; z += stepZ, i++)
                        stage.Add(model, x + free * stepX * Chance.Between(-1, 1, i), z + free * stepZ * Chance.Between(-1, 1, i, 1),
                            yaw + 300 * free * Chance.Between(-1, 1, i, 2), Chance.Between(0.94f, 1.08f, i, 3));
            }
        }

        // Lists may end early: what is missing at the end counts as 0. An entry that is there must
        // be a number, or GetSingle throws.
        static float Number(JsonElement[] list, int index) => index < list.Length ? list[index].GetSingle() : 0;
    }

    void PutForests()
    {
        // The tree places are looked up by the forest's id as text, so a building with a Tree
        // needs an entry in world.Trees.
        foreach (var forest in world.Buildings.Where(building => building.Tree != null))
            foreach (var (i, tree) in world.Trees[$"{forest.Id}"].Index())
            {
                // Stumps belong to the land: they show where a forest will grow.
                stage.Add(Scenery.Get(forest.Tree + "Stump", world.Land), tree[0], tree[1], i * 77);
                // The same turn, i * 77, is used for stump and tree, so the two stay aligned.
                if (Stands(forest))
                    stage.Add(Scenery.Get(forest.Tree!, world.Land), tree[0], tree[1], i * 77, Chance.Between(0.92f, 1.12f, i, 3));
                stage.Scene.Ground.Shade(tree[0], tree[1], Stands(forest) ? 1.7f : 0.8f, Stands(forest) ? 1.7f : 0.8f, 0.5f);
            }
    }

    /// <summary>Lines of foam that lap at the shore.</summary>
    void PutSurf()
    {
        foreach (var sea in world.Water)
        {
            var shore = WorldGround.Shore(world, sea[0], stage.Scene.Ground);
            // Map 1 gets a single narrow line of foam, the others a broad one near the shore and a
            // thin one farther out.
            foreach (var (away, width) in world.Map == 1 ? new[] { (0.5f, 0.16f) } : [(0.5f, 0.3f), (1.7f, 0.14f)])
            {
                var foam = new ModelBuilder().Paint(world.Land.Foam).Sheet(WorldGround.ShorePieces * 4, 1, (along, across) =>
                {
                    // At the far end along is 1 and the product equals ShorePieces. Min then keeps
                    // i on the last piece and the fraction becomes 1, so that shore[i + 1] still
                    // exists.
                    var i = Math.Min(WorldGround.ShorePieces - 1, (int)(along * WorldGround.ShorePieces));
                    // The curve needs a point before and after its piece; at both ends of the
                    // shore the end point is used twice.
                    var at = Curve(shore[Math.Max(0, i - 1)], shore[i], shore[i + 1], shore[Math.Min(WorldGround.ShorePieces, i + 2)], along * WorldGround.ShorePieces - i);
                    // One edge stays at a constant distance from the shore, the other wavers: the
                    // two sines scale the width between 0.3 and 1, so 0.16 becomes 0.048 to 0.16.
                    return new(at.X + away + width * (1 - across) * (0.65f + 0.35f * MathF.Sin(along * 97) * MathF.Sin(along * 41)), 0.03f, at.Y);
                });
                stage.Add(new Structure().Add("Foam", foam.Build(0), 0, 0, 0, Motion.Slide(new(0.16f, 0, 0), 4, away), false), 0, 0);
            }
        }

        // A Catmull-Rom curve: it gives b at t = 0 and c at t = 1, so neighbouring pieces meet
        // without a gap.
        static Vector2 Curve(Vector2 a, Vector2 b, Vector2 c, Vector2 d, float t) =>
            0.5f * (2 * b + (c - a) * t + (2 * a - 5 * b + 4 * c - d) * t * t + (3 * b - a - 3 * c + d) * t * t * t);
    }

    /// <summary>Woods all round, so that the world never ends in view.</summary>
    void PutBorder()
    {
        Mesh[] trees = [.. world.Land.Leaves.Keys.Select(kind => DistantWoods.Tree(kind, world.Land))];
        var ground = stage.Scene.Ground;
        float[] inside = [.. world.Ground.X, .. world.Ground.Z];
        // Dividing i by 3 gives three successive numbers the same draw, so the kinds stand in
        // small groups. Below 0.7 the first kind is taken, otherwise one of the rest in turn; this
        // needs at least two kinds of leaves.
        foreach (var (i, place) in Scatter.Over(new(ground.Left + 1, ground.Near + 1), new(ground.Size - 2), 3.1f, IsWood, 7))
            stage.Add(trees[Chance.At(i / 3, 5) < 0.7f ? 0 : 1 + i % (trees.Length - 1)],
                Matrix4x4.CreateScale(Chance.Between(1, 1.35f, i, 3)) * ModelBuilder.Turn(i * 77) * Matrix4x4.CreateTranslation(place));

        bool IsWood(Vector3 place) => !WorldFile.Covers(inside, place, 1) && ground.IsGrass(place.X, place.Z) && !world.Roads.Any(road => WorldFile.Covers(road, place, 5));
    }

    /// <summary>Tufts and flowers everywhere, a bush or a stone where a lawn would be bare.</summary>
    void PutMeadow()
    {
        var (land, ground) = (world.Land, stage.Scene.Ground);
        var corner = new Vector2(world.Ground.X[0], world.Ground.Z[0]);
        var size = new Vector2(world.Ground.X[1], world.Ground.Z[1]) - corner;
        string[] flowers = ["WhiteFlower", "PinkFlower", "YellowFlower"], lumps = ["Bush", "Bush", "Stone"];
        var tuft = Nature.Tuft(land);
        foreach (var (i, place) in Scatter.Over(corner, size, 2.3f, place => ground.IsGrass(place.X, place.Z), 11))
            if (Chance.At(i, 14) < 0.75f)
                stage.Add(tuft, Matrix4x4.CreateScale(Chance.Between(0.9f, 1.4f, i, 13)) * ModelBuilder.Turn(i * 55) * Matrix4x4.CreateTranslation(place), false);
            else
                stage.Add(Scenery.Get(flowers[i % 3], land), place.X, place.Z, i * 55, Chance.Between(1, 1.4f, i, 13));
        // These stand farther apart than the tufts, 5 instead of 2.3, and must also pass IsFree.
        // Bush is listed twice, so two numbers out of three give a bush.
        foreach (var (i, place) in Scatter.Over(corner, size, 5, place => ground.IsGrass(place.X, place.Z) && IsFree(place), 23))
            stage.Add(Scenery.Get(lumps[i % 3], land), place.X, place.Z, i * 70, Chance.Between(0.75f, 1.25f, i, 13));

        // Trees count here even where their forest doesn't stand yet, so its stumps stay clear as
        // well.
        bool IsFree(Vector3 place) => !taken.Any(area => WorldFile.Covers(area, place)) && !world.Decoration.Any(room => WorldFile.Covers(room.Area, place))
            && !world.Trees.Values.Any(trees => trees.Any(tree => Vector2.Distance(new(tree[0], tree[1]), new(place.X, place.Z)) < 2.2f));
    }
}
