using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Linq;

namespace Quillmar.Content;

/// <summary>Everything that world files may name as decoration.</summary>
public static class Scenery
{
    static readonly Dictionary<string, Func<Land, Structure>> all = new()
    {
        ["Pine"] = land => Tree(TreeKind.Pine, land), ["Birch"] = land => Tree(TreeKind.Birch, land), ["Oak"] = land => Tree(TreeKind.Oak, land),
        ["Maple"] = land => Tree(TreeKind.Maple, land), ["Redwood"] = land => Tree(TreeKind.Redwood, land),
        ["PineStump"] = _ => new(Trees.Stump(TreeKind.Pine)), ["BirchStump"] = _ => new(Trees.Stump(TreeKind.Birch)), ["OakStump"] = _ => new(Trees.Stump(TreeKind.Oak)),
        ["PineLog"] = _ => new(Trees.Fallen(TreeKind.Pine)), ["BirchLog"] = _ => new(Trees.Fallen(TreeKind.Birch)), ["OakLog"] = _ => new(Trees.Fallen(TreeKind.Oak)),
        ["MapleLog"] = _ => new(Trees.Fallen(TreeKind.Maple)), ["RedwoodLog"] = _ => new(Trees.Fallen(TreeKind.Redwood)),
        ["MapleStump"] = _ => new(Trees.Stump(TreeKind.Maple)), ["RedwoodStump"] = _ => new(Trees.Stump(TreeKind.Redwood)),
        ["Bush"] = land => new(Nature.Bush(land)), ["Stone"] = _ => new(Nature.Stone()), ["Mushroom"] = _ => new(Nature.Mushroom()), ["Fence"] = _ => new(Nature.Fence()),
        ["RedFlowers"] = _ => new(Farmland.FlowerPatch(Palette.Red)), ["YellowFlowers"] = _ => new(Farmland.FlowerPatch(Palette.Yellow, 1)),
        ["PinkFlowers"] = _ => new(Farmland.FlowerPatch(Palette.Pink, 2)),
        ["WhiteFlowers"] = _ => new(Farmland.FlowerPatch(Palette.White, 3)), ["PurpleFlowers"] = _ => new(Farmland.FlowerPatch(Palette.Purple, 4)),
        ["YellowFlower"] = _ => new(Nature.Flower(Palette.Yellow)), ["PinkFlower"] = _ => new(Nature.Flower(Palette.Pink)), ["WhiteFlower"] = _ => new(Nature.Flower(Palette.White)),

        ["RowingBoat"] = _ => new(Waterside.RowingBoat(Palette.Red)), ["BlueBoat"] = _ => new(Waterside.RowingBoat(Palette.Blue)),
            ["FishingBoat"] = _ => Waterside.FishingBoat(Palette.Blue), ["RedFishingBoat"] = _ => Waterside.FishingBoat(Palette.Red),
        ["Jetty"] = _ => new(Waterside.Jetty()), ["LongJetty"] = _ => new(Waterside.Jetty(8)), ["Reeds"] = _ => new(Waterside.Reeds()),
        ["Lilies"] = _ => new(Waterside.Lilies()), ["Shells"] = _ => new(Waterside.Shells()),
        ["Parasol"] = _ => Waterside.Parasol(Palette.Red), ["BlueParasol"] = _ => Waterside.Parasol(Palette.Blue), ["Ducks"] = _ => Waterside.Ducks(), ["Gulls"] = _ => Waterside.Gulls(),
        ["Lighthouse"] = _ => Waterside.Lighthouse(), ["Quay"] = _ => new(Waterside.Quay(1)), ["Bollard"] = _ => new(Waterside.Quay(3)), ["Nets"] = _ => Waterside.Nets(),

        ["Windmill"] = _ => Large(Farmland.Windmill(), 1.4f), ["WindmillHill"] = land => Large(Farmland.Windmill(), 1.4f).OnHill(land, 5.4f, 1.1f),
            ["Sheep"] = _ => Sheep.Flock(), ["Well"] = _ => Large(Farmland.Well(), 0.8f), ["Beehives"] = _ => Farmland.Beehives(),
        ["AppleTree"] = land => new(Farmland.FruitTree(land, Palette.Red)), ["OrangeTree"] = land => new(Farmland.FruitTree(land, Palette.Orange, 1)),
        ["AppleCrate"] = _ => new(Farmland.Crate(Palette.Red)), ["GrapeCrate"] = _ => new(Farmland.Crate(Palette.Purple)),
        ["FishCrate"] = _ => new(Farmland.Crate(Palette.Steel)), ["Sunflower"] = _ => new(Farmland.Sunflower()), ["Scarecrow"] = _ => Farmland.Scarecrow(),
        ["HayBale"] = _ => new(Farmland.HayBale()), ["Vine"] = _ => new(Farmland.Vine()),
        ["Pumpkin"] = _ => new(Farmland.Pumpkin()), ["Wheelbarrow"] = _ => new(Farmland.Wheelbarrow(Farmland.Pumpkin())),

        ["Rocks"] = _ => new(Wilderness.Rocks()), ["Fern"] = _ => new(Wilderness.Fern()), ["GiantStump"] = _ => new(Wilderness.GiantStump()),
            ["OldLog"] = _ => new(Wilderness.OldLog()), ["Tent"] = _ => new(Wilderness.Tent(Palette.Orange)),
        ["TealTent"] = _ => new(Wilderness.Tent(Palette.Teal)), ["Campfire"] = _ => Wilderness.Campfire(), ["LookoutTower"] = _ => Wilderness.LookoutTower(),
        ["LookoutHill"] = land => Wilderness.LookoutTower().OnHill(land, 6, 1.3f), ["Waterfall"] = Wilderness.Waterfall, ["Hedge"] = land => new(Wilderness.Hedge(land)),
        ["LeafPile"] = _ => new(Wilderness.LeafPile()), ["StoneWall"] = _ => new(Wilderness.StoneWall()),

        ["House0"] = _ => new(TownSquare.House(0)), ["House1"] = _ => new(TownSquare.House(1)), ["House2"] = _ => new(TownSquare.House(2)),
            ["House3"] = _ => new(TownSquare.House(3)), ["House4"] = _ => new(TownSquare.House(4)),
        ["Fountain"] = _ => TownSquare.Fountain(), ["Bench"] = _ => new Structure(TownSquare.Bench()).Mark("m_SitPoint", 0.1f, 0.28f, 0, 90), ["StreetLamp"] = _ => new(TownSquare.StreetLamp()),
        ["FlowerBed"] = _ => new(TownSquare.FlowerBed(Palette.Red, Palette.Yellow)),
        ["PinkBed"] = _ => new(TownSquare.FlowerBed(Palette.Pink, Palette.White)), ["TimberStack"] = _ => new(TownSquare.TimberStack()),
        ["Picnic"] = _ => new(TownSquare.Picnic()), ["PicnicTable"] = _ => new(TownSquare.PicnicTable()), ["Kite"] = _ => TownSquare.Kite(),
    };

    static readonly ConcurrentDictionary<(string Name, Land Land), Structure> made = [];

    public static IEnumerable<string> Names => all.Keys;

    /// <summary>Made once for each land, since leaves and hills take on its colours.</summary>
    public static Structure Get(string name, Land land) => made.GetOrAdd((name, land), static key => all[key.Name](key.Land));

    /// <summary>The box that stops people: all that is wider than half a unit at the height of their knees, but for what one can walk through.</summary>
    public static (Vector3 Middle, Vector3 Size)? SolidOf(string name, Structure thing)
    {
        const float Knee = 0.3f, Belt = 0.8f, Height = 1.5f;
        if (soft.Any(name.Contains))
            return null;
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        foreach (var part in thing.Parts.Where(part => part.Move == null))
            foreach (var triangle in part.Mesh.Indices.Chunk(3))
            {
                var (a, b, c) = (Place(triangle[0]), Place(triangle[1]), Place(triangle[2]));
                if (MathF.Max(a.Y, MathF.Max(b.Y, c.Y)) < Knee || MathF.Min(a.Y, MathF.Min(b.Y, c.Y)) > Belt)
                    continue;
                foreach (var corner in (ReadOnlySpan<Vector3>)[a, b, c])
                    (low, high) = (Vector2.Min(low, new(corner.X, corner.Z)), Vector2.Max(high, new(corner.X, corner.Z)));

                Vector3 Place(ushort index) => Vector3.Transform(part.Mesh.Vertices[index].Position, part.Place);
            }
        var size = high - low;
        return MathF.Max(size.X, size.Y) < 0.5f ? null : (new((low.X + high.X) / 2, Height / 2, (low.Y + high.Y) / 2), new(size.X, Height, size.Y));
    }

    static readonly string[] soft = ["Bush", "Fern", "Reeds", "Flower", "Lilies", "Shells", "Leaf", "Ducks", "Gulls", "Sheep", "Kite"];

    static Structure Large(Structure thing, float scale) => new Structure().Add(thing, Matrix4x4.CreateScale(scale));

    static Structure Tree(TreeKind kind, Land land) => new(Trees.Standing(kind, land));
}
