/*
 * Lays out the clearing of the lumber battle as models and placement matrices, for one of five
 * scenes. Build gathers fairground, benches, dressing, meadow and forest and ends with the ground,
 * a single mesh. LandOf chooses the colours of ground, meadow and forest, and At makes the
 * matrices. Hill describes the slope once, for Ground, which paints it, and for HeightAt, which
 * stands trees on it. Guests derives its seats from the bench matrices that Benches uses, so
 * whoever moves a bench moves its guests too.
 */
using System;
using System.Collections.Generic;
using System.Linq;

namespace Quillmar.Content;

/// <summary>A model and all the places where it stands.</summary>
public sealed record Spread(Mesh Model, Matrix4x4[] Places, bool CastsShadow = true);

/// <summary>
/// The clearing of the lumber battle, with benches, tents and a wall of forest behind. In its own frame x runs to the
/// left of the picture and z towards the viewer; it lies tilted, so that the camera looks across it.
/// </summary>
public static class BattleGround
{
    /// <summary>Tree and lumberjack of the player, then of the opponent.</summary>
    public static readonly Matrix4x4[] TreePlaces = [At(-3, 0.1f, 3, 180), At(3, 0.1f, 3)];
    /// <summary>
    /// The 0.15 is the top of the boards from Fair.Stand. Fairground takes these matrices too,
    /// lowered by 0.15, to put the boards themselves on the ground.
    /// </summary>
    public static readonly Matrix4x4[] RolePlaces = [At(-4, 0.15f, 3.9f, 90), At(4.2f, 0.15f, 2, 270)];

    /// <summary>
    /// The keys of Leaves do more than choose colours: Forest grows exactly these kinds of tree.
    /// </summary>
    static readonly Land riverside = new()
    {
        Grass = 0x6FAE62, Meadow = 0x86C06A, Yard = 0xE8CB98, Water = 0x3FC4E8, Bush = (0x3F9A5E, 0xA5DC6A),
        Leaves = new Dictionary<TreeKind, (uint, uint)> { [TreeKind.Oak] = (0x2E9E4F, 0x8FDC55),
            [TreeKind.Birch] = (0x8FB83A, 0xE6EC74), [TreeKind.Pine] = (0x16785F, 0x56C486) },
    };

    static readonly Land ridge = new()
    {
        Grass = 0xCFE0EC, Meadow = 0xEAF3F9, Yard = 0xA9C4D8, Bush = (0x6FA9BF, 0xE9F6FB),
        Leaves = new Dictionary<TreeKind, (uint, uint)> { [TreeKind.Pine] = (0x1F6F7A, 0xE6F6FA),
            [TreeKind.Redwood] = (0x2A5F8C, 0xDDF0FA), [TreeKind.Birch] = (0x8FC0D8, 0xF6FCFF) },
        Daylight = new() { SunColor = new(0.92f, 0.84f, 0.70f),
            SkyColor = new(0.44f, 0.55f, 0.74f), BounceColor = new(0.36f, 0.40f, 0.48f) },
    };

    static readonly Matrix4x4[] willows = [At(-18, 0, -9.4f, 0, 0.66f),
        At(-4.2f, 0.4f, -15.2f, 80, 0.72f), At(10.4f, 0.4f, -15.4f, 30, 0.7f), At(18.6f, 0, -8.8f, 140, 0.62f)];

    /// <summary>
    /// The numbers matter: they end the asset names and enter the sum in Guests that leaves seats
    /// empty, so reordering changes both.
    /// </summary>
    public enum Scene { ForestClearing = 1, Riverside, AutumnOrchard, SnowyRidge, FestivalGround }

    public static Land LandOf(Scene scene) => scene switch
    {
        Scene.Riverside => riverside,
        Scene.AutumnOrchard => Land.AmberHills,
        Scene.SnowyRidge => ridge,
        Scene.FestivalGround => Land.FurnitureTown,
        _ => Land.GreenValley,
    };

    public static IEnumerable<Spread> Build(Scene scene)
    {
        // The ground comes last: whatever stands on it need not be painted twice.
        return [.. Fairground(scene), .. Benches(), .. Dress(scene), .. Meadow(scene),
            .. Forest(scene), new(Ground(scene), [Matrix4x4.Identity], false)];
    }

    /// <summary>Layer upon layer, the uppermost first for the same reason.</summary>
    static Mesh Ground(Scene scene)
    {
        var (model, land) = (new ModelBuilder(), LandOf(scene));
        // Heights run from 0.8 to 5 in rises of 1.05. The slabs are 1.2 thick, so each reaches
        // below the surface of the step beneath and no gap shows at its edge.
        for (var i = Steps - 1; i >= 0; i--)
        {
            var (middle, reach, height) = Hill(i);
            Patch(model, Tint.Mix(land.Grass, land.Meadow, i % 2), height, Round(middle.X, middle.Y, reach.X, reach.Y, 0.02f, 48), 1.2f);
        }
        // A chalk ring around each tree, sawdust, and a lawn that is mown in rings.
        foreach (var tree in TreePlaces)
        {
            // M41 and M43 are the x and z of the tree. This disc of 2.14 lies 0.01 above the white
            // one of 2.3, which leaves a chalk ring 0.16 wide.
            Patch(model, land.Yard, 0.12f, Round(tree.M41, tree.M43, 2.14f, 2.14f, 0, 40));
            Patch(model, Palette.White, 0.11f, Round(tree.M41, tree.M43, 2.3f, 2.3f, 0, 40));
        }
        Patch(model, land.Yard, 0.1f, Round(0, 3, 9, 5, 0.012f, 72));
        Patch(model, Tint.Darker(land.Yard, 0.2f), 0.08f, Round(0, 3, 9.25f, 5.2f, 0.012f, 72));
        // Five ovals shrink from 16.4 by 10.8 to 10.4 by 6 while they rise from 0.02 to 0.068,
        // which keeps them under the sawdust's rim at 0.08. Layers at one height would flicker.
        for (var i = 4; i >= 0; i--)
            Patch(model, i % 2 == 0 ? land.Meadow : Tint.Mix(land.Grass, land.Meadow, 0.3f),
                0.02f + i * 0.012f, Round(0, 3, 16.4f - i * 1.5f, 10.8f - i * 1.2f, 0.012f, 72));
        if (scene == Scene.Riverside)
        {
            Patch(model, land.Water, 0.012f, Round(4, -12.5f, 70, 1.55f, 0.015f, 60));
            Patch(model, land.Foam, 0.008f, Round(4, -12.4f, 70, 1.7f, 0.015f, 60));
        }
        Patch(model, land.Grass, 0, Round(0, -10, 72, 60, 0, 32));
        return model.In(Matrix4x4.Identity).Build(0.35f);
    }

    /// <summary>A flat piece of ground whose surface lies at the height.</summary>
    static void Patch(ModelBuilder model, uint color, float height, Vector2[] outline, float thickness = 0.2f) =>
        model.Paint(color).In(Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateTranslation(0, height - thickness / 2, 0))
            .Plate(outline, thickness, 0.06f);

    /// <summary>An oval with soft bulges, counter-clockwise; z runs down.</summary>
    static Vector2[] Round(float x, float z, float width, float depth, float bulge, int corners)
    {
        // Patch tips the outline by a quarter turn that sends its y to -z, so z enters negated: a
        // middle at z = 3 is drawn at y = -3.
        var outline = new Vector2[corners];
        for (var i = 0; i < corners; i++)
        {
            var angle = i * MathF.Tau / corners;
            // Whole waves, three and five per turn, let the outline close without a jump. x shifts
            // the first, so ovals at different x differ in shape.
            var reach = 1 + bulge * (MathF.Sin(angle * 3 + x) + 0.6f * MathF.Sin(angle * 5 + 2));
            outline[i] = new(x + width * reach * MathF.Cos(angle), -z + depth * reach * MathF.Sin(angle));
        }
        return outline;
    }

    /// <summary>Behind and beside the clearing, as far as a wide window shows. Only the nearest rows throw shadows.</summary>
    static IEnumerable<Spread> Forest(Scene scene)
    {
        var land = LandOf(scene);
        var kinds = land.Leaves.Keys.ToArray();
        var trees = Scatter.Over(new(-48, -33), new(96, 43), 3.3f, IsForest, 3).ToArray();
        // Two spreads per kind, near trees and far ones, because the shadow switch belongs to a
        // whole spread.
        for (var i = 0; i < kinds.Length * 2; i++)
        {
            var (kind, isNear) = (i / 2, i % 2 == 0);
            // Halving the index gives trees 6 and 7 the same number, so they share a kind. With
            // three kinds, 0.5 * 3 is cut to 1, the second kind; a number of 1 would match none.
            var places = trees.Where(tree => (int)(Chance.At(tree.Index / 2, 5) * kinds.Length) == kind && tree.Place.Z > -21 == isNear);
            yield return new(Trees.Standing(kinds[kind], land),
                [.. places.Select(tree => At(tree.Place.X, HeightAt(tree.Place), tree.Place.Z,
                    tree.Index * 77, 1.25f + 0.4f * Chance.At(tree.Index, 4)))], isNear);
        }

        // Behind z -14 trees may stand right across, elsewhere only at the sides. At z = 0 that
        // means between 18 and 24 from the middle. Towards the viewer the two limits meet at z =
        // 7.5, and nearer than that nothing grows.
        bool IsForest(Vector3 place) => (place.Z < -14 || Math.Abs(place.X) > 18 + 0.1f * place.Z)
            && Math.Abs(place.X) < 24 - 0.7f * place.Z
            && !(scene == Scene.Riverside && willows.Any(willow => Vector3.Distance(willow.Translation, place) < 3));
    }

    const int Steps = 5;

    /// <summary>The hillside behind the clearing, step by step: ovals whose near edge shows.</summary>
    static (Vector2 Middle, Vector2 Reach, float Height) Hill(int step) =>
        (new(step * 5 - 9, -48 - step * 3), new(76 - step * 3, 34 - step * 0.8f), 0.8f + step * 1.05f);

    /// <summary>
    /// The ovals overlap, so the highest one that holds the place must win. At x 0, z -20 step 2 is
    /// just missed and step 1 gives 1.85. The limit 0.97 counts a place right at an edge as the
    /// step below.
    /// </summary>
    static float HeightAt(Vector3 place)
    {
        for (var i = Steps - 1; i >= 0; i--)
        {
            var (middle, reach, height) = Hill(i);
            if (((new Vector2(place.X, place.Z) - middle) / reach).LengthSquared() < 0.97f)
                return height;
        }
        return 0;
    }

    static IEnumerable<Spread> Fairground(Scene scene)
    {
        yield return new(Fair.Tent(Palette.Red), [At(-12.2f, 0, 0.2f, 32)]);
        yield return new(Fair.Tent(Palette.Blue), [At(12.2f, 0, 0.2f, -32)]);
        yield return new(Fair.Stall(Palette.Teal, sellsCider: true), [At(-15, 0, -6, 24)]);
        yield return new(Fair.Stall(Palette.Purple, sellsCider: false), [At(15, 0, -6, -24)]);
        yield return new(Fair.Banner(), [At(0, 0, -10.5f)]);
        yield return new(Fair.Bell(scene == Scene.FestivalGround ? Palette.Brass : 0xB9743Cu), [At(0, 0, -4.2f)]);
        yield return new(Fair.Stand(), [.. RolePlaces.Select(role => role * Matrix4x4.CreateTranslation(0, -0.15f, 0))]);
        yield return new(Fair.LogPile(), [At(-13.6f, 0, 5.2f, 100), At(13.8f, 0, 5.8f, 75), At(-3.2f, 0, 18.8f, 65)]);
        yield return new(Trees.Stump(TreeKind.Oak), [At(0, 0.1f, -1.6f, 0, 2.1f)]);
        var chips = Scatter.Over(new(-8.6f, -1.8f), new(17.2f, 9.6f), 0.66f,
            place => new Vector2(place.X / 8.5f, (place.Z - 3) / 4.6f).Length() < 1, 21);
        yield return new(Effects.Chip,
            [.. chips.Where(chip => chip.Index % 3 == 0).Select(chip => At(chip.Place.X, 0.13f, chip.Place.Z, chip.Index * 50))], false);
    }

    static readonly Matrix4x4[] front = [At(-9.5f, 0, -5.2f), At(-6.2f, 0, -5.2f), At(6.2f, 0, -5.2f), At(9.5f, 0, -5.2f)],
        back = [.. new[] { -9.5f, -5, 0, 5, 9.5f }.Select(x => At(x, 0, -8))], near = [At(-9.8f, 0, 11.2f, 158), At(9.8f, 0, 11.2f, 202)];

    static IEnumerable<Spread> Benches() => [new(Fair.Bench(2.9f), [.. front, .. near]), new(Fair.Bench(4, 1.1f), back)];

    /// <summary>
    /// Where guests sit who look alike: two rows behind the race, the judge on the stump, and a few with their backs to the viewer.
    /// </summary>
    public static Matrix4x4[][] Guests(Scene scene)
    {
        // The judge must stay first, since seat 0 is exempt from the thinning below.
        var seats = new List<Matrix4x4> { At(0, 0.2f, -1.6f) };
        // The offset is multiplied before the bench, so it runs along the bench's own x and turns
        // with it.
        seats.AddRange(front.Concat(near).SelectMany(bench => Enumerable.Range(0, 3).Select(seat => At((seat - 1) * 0.92f, 0, 0) * bench)));
        // These benches are 1.1 high and the others 0.5, hence 0.6 more. Below, about a quarter of
        // the seats are dropped: for ForestClearing, which is 1, seat 1 gives 8 % 4 = 0. For
        // SnowyRidge, which is 4, the judge would go too without the exemption.
        seats.AddRange(back.SelectMany(bench => Enumerable.Range(0, 3).Select(seat => At((seat - 1) * 1.2f, 0.6f, 0) * bench)));
        // Only a champion fills both rows.
        var taken = seats.Where((_, seat) => scene == Scene.FestivalGround || seat == 0 || (seat * 7 + (int)scene) % 4 != 0).ToArray();
        // Steps of 5 modulo 8 give 0, 5, 2, 7, 4, 1, 6, 3, so eight neighbours in the list all
        // look different. The position in the result is the number passed to Fair.Guest.
        return [.. Enumerable.Range(0, 8).Select(guest => taken.Where((_, seat) => seat * 5 % 8 == guest).ToArray())];
    }

    static IEnumerable<Spread> Dress(Scene scene)
    {
        switch (scene)
        {
            case Scene.ForestClearing:
                yield return new(Farmland.Beehive(Palette.Yellow),
                    [At(-11.6f, 0, -7.4f, -80), At(-12.9f, 0, -8.4f, -70), At(11.8f, 0, -7.6f, -100)]);
                break;
            case Scene.Riverside:
                yield return new(FairDress.Raft(), [At(-12.5f, 0, -12.2f, 6), At(3.6f, 0, -12.4f, -4), At(13.5f, 0, -12.3f, 3)]);
                yield return new(BattleTrees.Whole(5), willows);
                break;
            case Scene.AutumnOrchard:
                yield return new(Farmland.Pumpkin(),
                    [.. FlowerBeds().Select((place, i) => At(place.X, 0, place.Y, i * 40, 1.5f - 0.3f * (i % 3)))]);
                yield return new(FairDress.CiderPress(), [At(-11.4f, 0, -7.6f, 15)]);
                break;
            case Scene.SnowyRidge:
                yield return new(new ModelBuilder().Add(Wilderness.Fire()).Build(0),
                    [At(-9.9f, 0, -1.9f, 0, 1.3f), At(9.9f, 0, -1.9f, 0, 1.3f)]);
                break;
            case Scene.FestivalGround:
                var garlands = new ModelBuilder().Pennants(new(-12.2f, 4.5f, 0.2f), new(-7.5f, 6.9f, -10.5f))
                    .Pennants(new(7.5f, 6.9f, -10.5f), new(12.2f, 4.5f, 0.2f))
                    .Pennants(new(-7.5f, 4.6f, -10.4f), new(7.5f, 4.6f, -10.4f), 0.9f);
                yield return new(garlands.Build(0), [Matrix4x4.Identity]);
                break;
        }
    }

    static Vector2[] FlowerBeds() =>
        [new(-4.2f, 10.2f), new(3.4f, 11), new(-12.5f, 8.2f), new(12.6f, 8.8f),
            new(-7, 12.8f), new(7.5f, 12.9f), new(-3.2f, 10.9f), new(4.4f, 10.4f)];

    static IEnumerable<Spread> Meadow(Scene scene)
    {
        var land = LandOf(scene);
        var places = Scatter.Over(new(-20, -10), new(40, 34), 1.9f,
            place => new Vector2(place.X / 10, (place.Z - 3) / 6).Length() > 1 && place.Z > -10.8f, 9).ToArray();
        // The index shares out the places so that none is used twice: multiples of 4 are left for
        // the flowers below, white at remainder 0 modulo 8 and pink at 4.
        yield return new(Nature.Tuft(land),
            [.. places.Where(place => place.Index % 4 != 0).Select(place => At(place.Place.X, 0, place.Place.Z, place.Index * 55, 1.1f))],
            false);
        yield return new(Nature.Bush(land),
            [At(-16.8f, 0, 9, 0, 1.4f), At(17, 0, 9.4f, 120, 1.5f), At(-18.2f, 0, -4, 40, 1.2f), At(18.4f, 0, -3.6f, 200, 1.2f),
                // In the foreground, which only tall windows show
                At(-6.4f, 0, 19.6f, 70, 1.4f), At(6.6f, 0, 18.6f, 10, 1.6f), At(5.2f, 0, 20.2f, 150, 1.2f)]);
        if (scene is Scene.SnowyRidge or Scene.AutumnOrchard)
            yield break;
        yield return new(TownSquare.Picnic(), [At(2.2f, 0, 16.8f, 25, 1.2f)]);
        yield return new(Undergrowth.TallGrass(land),
            [.. FlowerBeds().Select((bed, i) => At(bed.X * 1.25f, 0, bed.Y + 0.7f, i * 70, 1.5f))], false);
        // Beds 0, 3 and 6 turn pink, 1, 4 and 7 yellow, 2 and 5 white. In Where, bed is the index;
        // in SelectMany it is the position.
        foreach (var (i, color) in new[] { Palette.Pink, Palette.Yellow, Palette.White }.Index())
            yield return new(Undergrowth.Blossoms(land, color),
                [.. FlowerBeds().Where((_, bed) => bed % 3 == i).SelectMany(bed => Drift(bed * 1.1f))], false);
        yield return new(Nature.Flower(Palette.White),
            [.. places.Where(place => place.Index % 8 == 0).Select(place => At(place.Place.X, 0, place.Place.Z, 0, 1.5f))], false);
        yield return new(Nature.Flower(Palette.Pink),
            [.. places.Where(place => place.Index % 8 == 4).Select(place => At(place.Place.X, 0, place.Place.Z, 0, 1.5f))], false);
    }

    /// <summary>Flowers of one kind, close together.</summary>
    static IEnumerable<Matrix4x4> Drift(Vector2 middle) =>
        Enumerable.Range(0, 5).Select(i => At(middle.X + 0.75f * MathF.Sqrt(i) * MathF.Cos(i * 2.4f),
            0, middle.Y + 0.55f * MathF.Sqrt(i) * MathF.Sin(i * 2.4f), i * 70, 1.3f));

    /// <summary>
    /// Matrix4x4 works on row vectors, so the product reads from left to right: scale, turn, move.
    /// The scale therefore leaves x, y and z as given. The yaw is in degrees.
    /// </summary>
    public static Matrix4x4 At(float x, float y, float z, float yaw = 0, float scale = 1) =>
        Matrix4x4.CreateScale(scale) * ModelBuilder.Turn(yaw) * Matrix4x4.CreateTranslation(x, y, z);
}
