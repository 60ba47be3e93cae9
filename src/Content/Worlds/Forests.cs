using System;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>Trees that can be felled. Their stumps belong to the land and are always seen: they show where a forest will grow.</summary>
static class Forests
{
    public static void Plant(WorldFile world, WorldFile.Building forest, SceneObject root, SceneObject working)
    {
        var places = world.Trees.GetValueOrDefault($"{forest.Id}", []);
        var at = new Vector2(forest.At[0], forest.At[1]);
        var kind = TreeKind.Find(forest.Tree!) ?? throw new ArgumentException($"no TreeKind is called {forest.Tree}");
        var stumps = new Stage("Stumps");
        foreach (var (i, place) in places.Index())
        {
            var frame = ModelBuilder.Turn(i * 77) * Matrix4x4.CreateTranslation(place[0] - at.X, 0, place[1] - at.Y);
            stumps.Add(Scenery.Get(kind.Name + "Stump", world.Land), frame);
            var tree = Tree(kind, world.Land, working, Chance.At(i, 5));
            tree.Transform.Place(Matrix4x4.CreateScale(Chance.Between(0.92f, 1.12f, i, 3)) * frame);
            tree.AddBound(new TreeCtrller { m_TypeIndex = kind.Index, stateHp = forest.StateHp });
        }
        stumps.Finish().Transform.SetParent(root.Transform, keepPlace: false);
        working.Add<Foundation>().Shapes = new(places.Select(place =>
            new GroundShape(GroundKind.Shade, new(place[0], place[1]), new(1.7f), 0.3f)));
    }

    /// <summary>
    /// Standing, it is seen and hit at its trunk; felled, anywhere from the stump to the tip, so that
    /// whoever felled it goes on without a step.
    /// </summary>
    static SceneObject Tree(TreeKind kind, Land land, SceneObject forest, float luck)
    {
        var tree = new SceneObject("Tree", null, forest);
        var standing = Model("m_ObjStand", Scenery.Get(kind.Name, land), new(0, 0.8f, 0), new SphereCollider { Radius = 0.4f });
        // No two are of the same tone: some are dark, others sunburnt.
        var (low, high) = land.LeavesOf(kind);
        var tone = luck < 0.5f ? low : Tint.Mix(high, Palette.Yellow, 0.4f);
        standing.Get<MeshRenderer>()!.Tint = new(Tint.ToVector(tone), MathF.Abs(luck - 0.5f) * 0.6f);
        Model("m_ObjFall", Scenery.Get(kind.Name + "Log", land), new(1.7f, 0.3f, 0),
            new BoxCollider { Size = new(3.3f, 0.8f, 0.8f), Center = new(-0.45f, 0, 0) }).SetActive(false);
        Sapling.Put(tree, kind, land);
        var leaves = Effects.Add("m_PsShake", Effects.Leaf, Effects.Leaves, tree, new(0, 2.6f, 0), 1.5f);
        (leaves.Tint, leaves.StaysBehind) = (new(Tint.ToVector(high), 1), true);
        Effects.Add("m_PsDown", Effects.Puff, Effects.Dust, tree);
        return tree;

        SceneObject Model(string name, Structure structure, Vector3 middle, Collider shape)
        {
            var model = new SceneObject(name, null, tree);
            // The first child is what axes look for.
            var target = new SceneObject("Trunk", null, model) { Tag = "Tree", Layer = Layers.Tree };
            target.Transform.LocalPosition = middle;
            target.Add(shape);
            model.Add<MeshRenderer>().Mesh = structure.Parts[0].Mesh;
            return model;
        }
    }
}
