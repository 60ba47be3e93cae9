/*
 * Turns a name and a Land into a Structure, and works out the collider that keeps people from
 * walking through it. A table maps names to recipes, and the static constructor adds those for the
 * kinds of tree. Get runs a recipe when a pair of name and land is first asked for and keeps the
 * result; Obstacle measures that same Structure through SolidOf and keeps the box too. Scene
 * objects for colliders are made anew at each call, but structures are shared, so a change to one
 * shows wherever it is used.
 */
using System;
using System.Collections.Concurrent;
using System.Collections.Generic;
using System.Linq;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>Everything that world files may name as decoration.</summary>
public static class Scenery
{
    /// <summary>
    /// The recipes are functions, so filling the table builds no mesh. Those that ignore their land
    /// are still run once for each land, as the land is part of the key in Get.
    /// </summary>
    static readonly Dictionary<string, Func<Land, Structure>> all = new()
    {
        ["Bush"] = land => new(Nature.Bush(land)), ["Stone"] = _ => new(Nature.Stone()), ["Mushroom"] = _ =>
            new(Nature.Mushroom()), ["Fence"] = _ => new(Nature.Fence()),
        ["RedFlowers"] = _ => new(Farmland.FlowerPatch(Palette.Red)), ["YellowFlowers"] = _ => new(Farmland.FlowerPatch(Palette.Yellow, 1)),
        ["PinkFlowers"] = _ => new(Farmland.FlowerPatch(Palette.Pink, 2)),
        ["WhiteFlowers"] = _ => new(Farmland.FlowerPatch(Palette.White, 3)), ["PurpleFlowers"] = _ =>
            new(Farmland.FlowerPatch(Palette.Purple, 4)),
        ["YellowFlower"] = _ => new(Nature.Flower(Palette.Yellow)), ["PinkFlower"] = _ =>
            new(Nature.Flower(Palette.Pink)), ["WhiteFlower"] = _ => new(Nature.Flower(Palette.White)),

        ["RowingBoat"] = _ => new(Waterside.RowingBoat(Palette.Red)), ["BlueBoat"] = _ => new(Waterside.RowingBoat(Palette.Blue)),
            ["FishingBoat"] = _ => Waterside.FishingBoat(Palette.Blue), ["RedFishingBoat"] = _ => Waterside.FishingBoat(Palette.Red),
        ["Jetty"] = _ => new(Waterside.Jetty()), ["LongJetty"] = _ => new(Waterside.Jetty(8)), ["Reeds"] = _ => new(Waterside.Reeds()),
            ["Footbridge"] = _ => new(Waterside.Footbridge()),
        ["Lilies"] = _ => new(Waterside.Lilies()), ["Shells"] = _ => new(Waterside.Shells()),
        ["Parasol"] = _ => Waterside.Parasol(Palette.Red), ["BlueParasol"] = _ =>
            Waterside.Parasol(Palette.Blue), ["Ducks"] = _ => Waterside.Ducks(), ["Gulls"] = _ => Waterside.Gulls(),
        ["Lighthouse"] = _ => Waterside.Lighthouse(), ["Quay"] = _ =>
            new(Waterside.Quay(1)), ["Bollard"] = _ => new(Waterside.Quay(3)), ["Nets"] = _ => Waterside.Nets(),

        ["Windmill"] = _ => Large(Farmland.Windmill(), 1.4f), ["WindmillHill"] = land =>
            Large(Farmland.Windmill(), 1.4f).OnHill(land, 5.4f, 1.1f),
            ["Sheep"] = _ => Sheep.Flock(), ["Well"] = _ => Large(Farmland.Well(), 0.8f), ["Beehives"] = _ => Farmland.Beehives(),
        ["AppleTree"] = land => new(Farmland.FruitTree(land, Palette.Red)), ["OrangeTree"] = land =>
            new(Farmland.FruitTree(land, Palette.Orange, 1)),
        ["AppleCrate"] = _ => new(Farmland.Crate(Palette.Red)), ["GrapeCrate"] = _ => new(Farmland.Crate(Palette.Purple)),
        ["FishCrate"] = _ => new(Farmland.Crate(Palette.Steel)), ["Sunflower"] = _ =>
            new(Farmland.Sunflower()), ["Scarecrow"] = _ => Farmland.Scarecrow(),
        ["HayBale"] = _ => new(Farmland.HayBale()), ["Vine"] = _ => new(Farmland.Vine()),
        ["Pumpkin"] = _ => new(Farmland.Pumpkin()), ["Wheelbarrow"] = _ => new(Farmland.Wheelbarrow(Farmland.Pumpkin())),

        ["Rocks"] = _ => new(Wilderness.Rocks()), ["Fern"] = _ =>
            new(Wilderness.Fern()), ["GiantStump"] = _ => new(Wilderness.GiantStump()),
            ["OldLog"] = _ => new(Wilderness.OldLog()), ["Tent"] = _ => new(Wilderness.Tent(Palette.Orange)),
        ["TealTent"] = _ => new(Wilderness.Tent(Palette.Teal)), ["Campfire"] = _ =>
            Wilderness.Campfire(), ["LookoutTower"] = _ => Wilderness.LookoutTower(),
        ["LookoutHill"] = land => Wilderness.LookoutTower().OnHill(land, 6, 1.3f), ["Waterfall"] = Wilderness.Waterfall, ["Hedge"] = land =>
            new(Wilderness.Hedge(land)),
        ["LeafPile"] = _ => new(Wilderness.LeafPile()), ["StoneWall"] = _ => new(Wilderness.StoneWall()),

        ["House0"] = _ => new(TownSquare.House(0)), ["House1"] = _ => new(TownSquare.House(1)), ["House2"] = _ => new(TownSquare.House(2)),
            ["House3"] = _ => new(TownSquare.House(3)), ["House4"] = _ => new(TownSquare.House(4)),
        ["Fountain"] = _ => TownSquare.Fountain(), ["Bench"] = _ =>
            new Structure(TownSquare.Bench()).Mark("m_SitPoint", 0.1f, 0.28f, 0, 90), ["StreetLamp"] = _ => new(TownSquare.StreetLamp()),
        ["FlowerBed"] = _ => new(TownSquare.FlowerBed(Palette.Red, Palette.Yellow)),
        ["PinkBed"] = _ => new(TownSquare.FlowerBed(Palette.Pink, Palette.White)), ["TimberStack"] = _ => new(TownSquare.TimberStack()),
        ["Picnic"] = _ => new(TownSquare.Picnic()), ["PicnicTable"] = _ => new(TownSquare.PicnicTable()), ["Kite"] = _ => TownSquare.Kite(),

        ["Tuft"] = land => new(Nature.Tuft(land)), ["TallGrass"] = land =>
            new(Undergrowth.TallGrass(land)), ["Litter"] = land => new(Undergrowth.Litter(land)),
        ["Pebbles"] = _ => new(Undergrowth.Pebbles()), ["Mushrooms"] = _ =>
            new(Undergrowth.Mushrooms()), ["BerryBush"] = land => new(Undergrowth.FloweringBush(land, Palette.Red)),
        ["WhiteBush"] = land => new(Undergrowth.FloweringBush(land, Palette.White)), ["PinkBush"] = land =>
            new(Undergrowth.FloweringBush(land, Palette.Pink)),
        ["WhiteBlossoms"] = Blossoms(Palette.White),
        ["YellowBlossoms"] = Blossoms(Palette.Yellow), ["PinkBlossoms"] = Blossoms(Palette.Pink),
        ["BlueBlossoms"] = Blossoms(0x7FB4FF), ["PurpleBlossoms"] = Blossoms(0xB583F0),

        ["Butterflies"] = _ => Animals.Butterflies(), ["Hens"] = _ =>
            Animals.Hens(), ["Pigeons"] = _ => Animals.Pigeons(), ["Kennel"] = _ => Animals.Kennel(),
        ["Woodpile"] = _ => new(Homestead.Woodpile()), ["ChoppingBlock"] = _ =>
            new(Homestead.ChoppingBlock()), ["Barrels"] = _ => new(Homestead.Barrels()),
        ["Sawhorse"] = _ => new(Homestead.Sawhorse()), ["Lantern"] = _ => new(Homestead.Lantern()), ["Signpost"] = _ =>
            new(Homestead.Signpost()), ["Mailbox"] = _ => new(Homestead.Mailbox()),
        ["WashingLine"] = _ => Homestead.WashingLine(), ["Planks"] = _ =>
            new(Homestead.Planks()), ["Cabbages"] = _ => new(Growth.Crops(0x3F9E4A, 0xB9EA7A)),
        ["SailingBoat"] = _ => Waterside.SailingBoat(), ["Buoy"] = _ => Waterside.Buoy(),

        ["FruitStall"] = _ => new(Market.Stall(Palette.Green, Palette.Red, Palette.Orange, Palette.Yellow)),
        ["FlowerStall"] = _ => new(Market.Stall(Palette.Blue, Palette.Purple, Palette.White, Palette.Pink)),
        ["BreadStall"] = _ => new(Market.Stall(Palette.Orange, Palette.Plank, Palette.PlankDark, Palette.PlankLight)),
        ["CafeTable"] = _ => new(Market.CafeTable(Palette.Yellow)), ["TealCafeTable"] = _ =>
            new(Market.CafeTable(Palette.Teal)), ["Bunting"] = _ => Market.Bunting(),
        ["IceCart"] = _ => Market.IceCart(), ["Carousel"] = _ => Market.Carousel(), ["TownGate"] = _ => new(Market.Gate()),
        ["OakPlanter"] = land => new(Market.Planter(TreeKind.Oak, land)), ["BirchPlanter"] = land =>
            new(Market.Planter(TreeKind.Birch, land)),
    };

    /// <summary>
    /// Under a race GetOrAdd may run a recipe twice, but it keeps one result and hands that to both
    /// callers, so a recipe must do nothing beyond building.
    /// </summary>
    static readonly ConcurrentDictionary<(string Name, Land Land), Structure> made = [];
    /// <summary>
    /// A null is kept as well: it means that the thing was measured and stops nobody, and saves
    /// going through its triangles again.
    /// </summary>
    static readonly ConcurrentDictionary<(string Name, Land Land), (Vector3 Middle, Vector3 Size)?> solids = [];

    /// <summary>
    /// Runs after the field initialisers, so the table is already filled. Add throws on a name that
    /// is taken, and a kind of tree named like an entry above would make the whole class fail to
    /// load.
    /// </summary>
    static Scenery()
    {
        foreach (var kind in TreeKind.All)
        {
            all.Add(kind.Name, land => new(Trees.Standing(kind, land)));
            all.Add(kind.Name + "Stump", _ => new(Trees.Stump(kind)));
            all.Add(kind.Name + "Log", _ => new(Trees.Fallen(kind)));
            for (var age = 0; age < Trees.Ages; age++)
            {
                // The recipe runs long after the loop, whose age is one variable shared by its
                // lambdas and would by then be Trees.Ages. The copy holds this round's value. The
                // name needs no copy, as it is put together at once.
                var years = age;
                // Sapling.Put asks for these names, from 0 to Trees.Ages - 1, and takes the first
                // part's mesh, so the spelling must match there.
                all.Add($"{kind.Name}Sapling{age}", land => new(Trees.Young(kind, land, years)));
            }
        }
    }

    public static IEnumerable<string> Names => all.Keys;

    /// <summary>
    /// Ask this first for a name that may be unknown, since Get throws for one that isn't in the
    /// table.
    /// </summary>
    public static bool Has(string name) => all.ContainsKey(name);

    /// <summary>Made once for each land, since leaves and hills take on its colours.</summary>
    public static Structure Get(string name, Land land) => made.GetOrAdd((name, land), static key => all[key.Name](key.Land));

    /// <summary>What stops people, for the thing in that place. A seat also invites the player who stops before it.</summary>
    public static SceneObject? Obstacle(string name, Land land, Matrix4x4 place)
    {
        // Null means no collider at all, so a thing without a box can't offer a seat either.
        if (solids.GetOrAdd((name, land), static key => SolidOf(key.Name, Get(key.Name, key.Land))) is not { } box)
            return null;
        var obstacle = new SceneObject(name, null) { Layer = Layers.Building };
        obstacle.Add(new BoxCollider { Size = box.Size, Center = box.Middle });
        // The box was measured in the thing's own frame, so the object takes on the thing's place
        // and the box turns with it.
        obstacle.Transform.Place(place);
        // The key is the field's name, and the Bench entry in the table spells the same name as a
        // plain string. If the field is renamed, that string has to change too, or benches quietly
        // lose their seat.
        if (!Get(name, land).Points.TryGetValue(nameof(SitInteractionCtrller.m_SitPoint), out var seat))
            return obstacle;
        var front = new SceneObject("Front", null, obstacle);
        // A trigger, which notices the player without blocking. It reaches from x = 0.6 to 1.1 and
        // from the ground to 2, in front of a seat that faces +x. These numbers are fixed and suit
        // the bench; they don't follow the measured box.
        front.Add(new BoxCollider { Center = new(0.85f, 1, 0), Size = new(0.5f, 2, 1.2f), IsTrigger = true });
        var point = new SceneObject("Seat", null, obstacle).Transform;
        point.Place(seat);
        front.Add<SitInteractionCtrller>().m_SitPoint = point;
        return obstacle;
    }

    /// <summary>All that is as wide as a trunk at the height of the knees, but for what one can walk through.</summary>
    static (Vector3 Middle, Vector3 Size)? SolidOf(string name, Structure thing)
    {
        // Knee and Belt bound the band of heights that counts, Trunk is the least width that stops
        // anyone, and Height is how tall the box gets, whatever the height of the thing.
        const float Knee = 0.3f, Belt = 0.8f, Trunk = 0.28f, Height = 1.5f;
        // Compares endings, so "Bush" also covers BerryBush, and "Flowers" covers RedFlowers,
        // while FlowerBed stays solid.
        if (soft.Any(name.EndsWith))
            return null;
        // Starts inside out, so that the first corner sets both ends. The second number of these
        // vectors is z, not y.
        var (low, high) = (new Vector2(float.MaxValue), new Vector2(float.MinValue));
        // Moving parts are left out, since a fixed box can't follow them. A thing made only of
        // such parts gets no collider.
        foreach (var part in thing.Parts.Where(part => part.Move == null))
            foreach (var triangle in part.Mesh.Indices.Chunk(3))
            {
                var (a, b, c) = (Place(triangle[0]), Place(triangle[1]), Place(triangle[2]));
                // Drops a triangle only if it lies wholly under 0.3 or wholly over 0.8. One that
                // reaches from the ground to a roof has no corner in the band and yet crosses it,
                // so it must count.
                if (MathF.Max(a.Y, MathF.Max(b.Y, c.Y)) < Knee || MathF.Min(a.Y, MathF.Min(b.Y, c.Y)) > Belt)
                    continue;
                // Whole triangles are measured, not just the piece within the band, so a slanting
                // side can make the box wider than the thing is at the knees.
                foreach (var corner in (ReadOnlySpan<Vector3>)[a, b, c])
                    (low, high) = (Vector2.Min(low, new(corner.X, corner.Z)), Vector2.Max(high, new(corner.X, corner.Z)));

                Vector3 Place(ushort index) => Vector3.Transform(part.Mesh.Vertices[index].Position, part.Place);
            }
        var size = high - low;
        // The longer side decides: a fence is 0.16 thick but about 2 long, so it blocks. If no
        // triangle was counted, high - low is negative and null comes back as well. The middle is
        // at half the height, so the box stands on the ground.
        return MathF.Max(size.X, size.Y) < Trunk ? null
            : (new((low.X + high.X) / 2, Height / 2, (low.Y + high.Y) / 2), new(size.X, Height, size.Y));
    }

    /// <summary>
    /// Endings are matched by case, so "Sunflower" needs its own entry beside "Flower", and the
    /// plural "Mushrooms" one beside "Mushroom". A new name with one of these endings loses its
    /// collider without further notice.
    /// </summary>
    static readonly string[] soft =
        ["Bush", "Fern", "Reeds", "Flower", "Flowers", "Sunflower", "Blossoms", "Lilies", "Shells",
            "LeafPile", "Mushroom", "Mushrooms", "Cabbages", "Sheep", "Kite", "WashingLine", "Bunting", "TownGate"];

    /// <summary>
    /// Called while the table is filled, but it only hands back a recipe that remembers the colour;
    /// the blossoms are made in Get.
    /// </summary>
    static Func<Land, Structure> Blossoms(uint color) => land => new(Undergrowth.Blossoms(land, color));

    /// <summary>
    /// Scales about the origin, so what stands on the ground stays there. The thing goes into a new
    /// Structure as a whole, with its parts.
    /// </summary>
    static Structure Large(Structure thing, float scale) => new Structure().Add(thing, Matrix4x4.CreateScale(scale));
}
