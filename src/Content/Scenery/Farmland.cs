/*
 * Builds the meshes and structures of a farm: buildings, hives, plants, a hill to lift things on,
 * and tools. Most methods fill one ModelBuilder in a chain where the last paint and the last
 * placement given by In hold until replaced, so the order of calls matters. What stands still is
 * built into a single mesh; what moves, such as sails, bucket, crank, bees and crow, becomes a
 * mesh of its own, added to a Structure with a motion. Where a method takes a seed, it varies the
 * shape or the turn of parts, and callers pass other seeds to avoid twins.
 */
using System;
using System.Linq;

namespace Quillmar.Content;

/// <summary>Fields, orchards and what stands in them.</summary>
static class Farmland
{
    /// <summary>Stone and plaster with a gallery, 4.4 high, and sacks of flour at the door.</summary>
    public static Structure Windmill()
    {
        // Lathe takes points of radius and height. The foot, the walls, the gallery and the roof
        // all have 8 sides, so their edges line up.
        var model = new ModelBuilder().Paint(Palette.StoneDark, Palette.Stone, speckle: 0.1f)
            .Lathe([new(1.45f, 0), new(1.4f, 0.5f), new(1.2f, 0.55f)], 8, 30);
        // The walls begin at 0.5, below the rim of the stone foot at 0.55. There they are still
        // about 1.213 wide in radius against the rim's 1.2, which leaves no gap between them.
        model.Paint(0xF3E2C2, 0xFFFAF0).Lathe([new(1.22f, 0.5f), new(0.82f, 3.3f)], 8, 30);
        // A gallery with a rail
        model.Paint(Palette.PlankDark, Palette.Plank).Lathe([new(1.05f, 1.5f), new(1.5f, 1.6f), new(1.5f, 1.72f), new(1.05f, 1.72f)], 8, 30)
            .Lathe([new(1.38f, 2.06f), new(1.47f, 2.06f), new(1.47f, 2.14f), new(1.38f, 2.14f)], 8, 30);
        // One post for each 45 degrees. Its foot at 1.7 is sunk in the gallery floor, whose top is
        // 1.72, and its head at 2.12 ends inside the rail, which spans 2.06 to 2.14. Move rail or
        // floor and these heights must follow.
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            model.Beam(new(cos * 1.42f, 1.7f, sin * 1.42f), new(cos * 1.42f, 2.12f, sin * 1.42f), 0.09f, 0.09f, 0);
        }
        // The porch gives the door a flat front on a round wall: it reaches out to x = 1.05 + 0.38
        // = 1.43, and the door is set at 1.42.
        model.Paint(0xF3E2C2, 0xFFFAF0).Box(new(1.05f, 0.85f, 0), new(0.76f, 1.6f, 1.2f), 0.05f);
        model.Spire(0, 3.3f, 0, 1.1f, 1.1f, Palette.Red, 8).Door(1.42f, 0.05f, 0, 0.75f, Palette.Red, 1.3f)
            .Window(0.98f, 2.65f, 0, 0.42f, 0.5f, Palette.White).SideWindow(0, 2.6f, -0.98f, 0.42f, 0.5f, Palette.White);
        // In replaces the placement of the sack before it. The last one would stay in force, hence
        // the identity set before the mill is built.
        foreach (var (x, z) in new[] { (1.5f, 0.85f), (1.25f, 1.3f), (1.7f, 1.3f) })
            model.In(x, 0, z).Paint(0xC78F4E, 0xF2CE92)
                .Lathe([new(0.17f, 0), new(0.25f, 0.12f), new(0.22f, 0.34f), new(0.09f, 0.44f), new(0.15f, 0.56f), new(0, 0.52f)], 7, 70);
        return new Structure(model.In(Matrix4x4.Identity).Build()).Add("Sails", Sails(), 1.2f, 3.45f, 0, Motion.Spin(Vector3.UnitX, 50));
    }

    /// <summary>Four ladders hung with cloth.</summary>
    static Mesh Sails()
    {
        // The hub lies on the x axis through the origin, about which Windmill spins the mesh. It
        // runs 0.5 back, so that with the sails placed at x = 1.2 the axle ends at 0.7, within the
        // mill.
        var model = new ModelBuilder().Paint(Palette.Brass, 0.6f).Tube(new(-0.5f, 0, 0), new(0.14f, 0, 0), 0.16f, sides: 8);
        for (var i = 0; i < 4; i++)
        {
            model.In(Matrix4x4.CreateRotationX(i * MathF.PI / 2)).Paint(Palette.Beam, Palette.PlankDark)
                .Beam(Vector3.Zero, new(0, 2.0f, 0), 0.1f, 0.1f, 0.02f);
            // Even arms are red and odd ones white, so arms facing each other match.
            model.Paint(i % 2 == 0 ? Palette.Red : Palette.White)
                .Box(new(0.02f, 1.2f, 0.27f), new(0.05f, 1.45f, 0.5f), 0.02f).Paint(Palette.PlankDark);
            // Rungs sit at 0.52, 0.97, 1.42 and 1.87, all on the cloth, which spans 0.475 to
            // 1.925. A fifth would hang beyond its end and beyond the arm.
            for (var rung = 0; rung < 4; rung++)
                model.Box(new(0.05f, 0.52f + rung * 0.45f, 0.27f), new(0.06f, 0.07f, 0.56f), 0);
        }
        return model.Build(0);
    }

    /// <summary>A round rise in the colours of the land, for mills and towers.</summary>
    public static Mesh Hill(Land land, float radius, float height)
    {
        var model = new ModelBuilder().Paint(Tint.Mix(land.Grass, land.Meadow, 0.6f), Tint.Lighter(land.Meadow, 0.1f))
            .Sheet(28, 6, (around, up) =>
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * around);
            // The foot swells and shrinks by 6 percent in three waves, which fade to nothing at
            // the top. With a radius of 5 the foot runs between 4.7 and 5.3, while the top is a
            // true circle of 1.4, as the flat cap needs.
            var reach = radius * (1 - 0.72f * up) * (1 + 0.06f * MathF.Sin(around * MathF.Tau * 3) * (1 - up));
            // The half cosine makes the slope level at foot and top. The 0.02 taken off sinks the
            // rim of the foot just below the ground.
            return new(cos * reach, height * (0.5f - 0.5f * MathF.Cos(up * MathF.PI)) - 0.02f, sin * reach);
        }, 60);
        // A little more than the 0.28 left of the radius at the top of the slope, so the cap
        // overlaps its edge. A change to 0.72 above needs a change here.
        var top = radius * 0.285f;
        return model.Paint(Tint.Lighter(land.Meadow, 0.1f)).Lathe([new(top, height - 0.02f), new(0, height - 0.02f)], 28).Build(0);
    }

    /// <summary>Lifts a landmark onto a hill of its own.</summary>
    public static Structure OnHill(this Structure landmark, Land land, float radius, float height) =>
        new Structure(Hill(land, radius, height)).Add(landmark, Matrix4x4.CreateTranslation(0, height - 0.05f, 0));

    /// <summary>The bucket goes down empty and comes up full.</summary>
    public static Structure Well()
    {
        var model = new ModelBuilder().Paint(0xB5A79B, 0xDCD2C4, speckle: 0.1f).Lathe([new(1.5f, 0), new(1.42f, 0.1f), new(0, 0.1f)], 10);
        // The profile climbs the outside, crosses the rim and goes down the inside to 0.4. The
        // water at 0.5 has a radius of 0.7, slightly more than the shaft there, so its edge is
        // hidden in the stone.
        model.Paint(Palette.StoneDark, Palette.Stone, speckle: 0.16f)
            .Lathe([new(0.95f, 0.05f), new(0.9f, 0.62f), new(0.96f, 0.66f), new(0.96f, 0.8f), new(0.7f, 0.8f), new(0.68f, 0.4f)], 12, 30);
        model.Paint(0x2E8FD0, 0.9f).Lathe([new(0.7f, 0.5f), new(0, 0.5f)], 12).Paint(Palette.Beam, Palette.PlankDark);
        foreach (var side in (ReadOnlySpan<float>)[-0.98f, 0.98f])
            model.Beam(new(0, 0.1f, side), new(0, 2.5f, side), 0.2f, 0.2f, 0.04f);
        // The quarter turn lays the ridge across both posts. It must be undone at once, or the
        // flower tub below would be turned and lifted too.
        model.In(0, 2.3f, 0, 90).Roof(Vector3.Zero, 2.6f, 1.5f, 0.65f, Palette.Blue).In(Matrix4x4.Identity);
        model.Paint(Palette.PlankDark, Palette.Plank).Box(new(1.1f, 0.28f, -0.95f), new(0.4f, 0.36f, 0.4f), 0.05f, 1.15f)
            .Paint(0x3F9E4A, Palette.Pink, speckle: 0.1f).Blob(new(1.1f, 0.55f, -0.95f), 0.24f, 0.15f, softness: 0.3f);

        // Rope, bucket and water are one mesh and move as one. The rope's end rests at 0.95 + 1.5
        // = 2.45; even lowered by the whole 0.4 it would still reach 2.05, the height of the
        // crank.
        var bucket = new ModelBuilder().Paint(0xEAD9B0).Beam(new(0, 0.3f, 0), new(0, 1.5f, 0), 0.05f, 0.05f, 0);
        bucket.Paint(Palette.PlankDark, Palette.Plank)
            .Lathe([new(0, 0), new(0.17f, 0), new(0.22f, 0.34f), new(0.17f, 0.34f), new(0.15f, 0.26f)], 8, 30)
            .Paint(0x4FB6EE, 0.9f).Lathe([new(0.17f, 0.28f), new(0, 0.28f)], 8);
        // The axle runs along z through the origin, so the sway turns the handle around it. Its
        // ends lie beyond the posts at 0.98 on either side.
        var crank = new ModelBuilder().Paint(Palette.Plank).Tube(new(0, 0, -1.05f), new(0, 0, 1.2f), 0.1f, sides: 8).Paint(Palette.Iron)
            .Beam(new(0, 0, -1.15f), new(0, 0.36f, -1.15f), 0.07f, 0.07f).Beam(new(0, 0.34f, -1.4f), new(0, 0.34f, -1.12f), 0.07f, 0.07f);
        // Slide and Sway get the same 5.2, which keeps rope and crank in step. Change both or
        // neither.
        return new Structure(model.Build()).Add("Bucket", bucket.Build(0.5f), 0, 0.95f, 0, Motion.Slide(new(0, 0.4f, 0), 5.2f))
            .Add("Crank", crank.Build(0.5f), 0, 2.05f, 0, Motion.Sway(Vector3.UnitZ, 230, 5.2f));
    }

    /// <summary>Wooden hives with bees around them.</summary>
    public static Structure Beehives()
    {
        var model = new ModelBuilder();
        // The hives stand at z = -1.15, 0 and 1.15, with the middle one 0.15 forward to break the
        // line.
        foreach (var (i, color) in new[] { Palette.Yellow, Palette.White, Palette.Orange }.Index())
            model.In(0.15f * (i % 2), 0, (i - 1) * 1.15f).Add(Beehive(color));
        var bee = new ModelBuilder().Paint(Palette.Yellow)
            .Blob(Vector3.Zero, new Vector3(0.06f, 0.06f, 0.1f), detail: 1, softness: 1).Paint(Palette.Black)
            .Box(Vector3.Zero, new(0.13f, 0.13f, 0.05f), 0).Paint(Palette.White)
            .Box(new(0, 0.08f, 0), new(0.24f, 0.02f, 0.09f), 0).Build(0);
        var hives = new Structure(model.Build(0));
        // All six bees share one mesh. The draws for a bee use the same i with a different second
        // number, so that its height, depth and flight do not simply follow from its x.
        for (var i = 0; i < 6; i++)
            hives.Add("Bee", bee, Chance.Between(-0.3f, 0.7f, i), Chance.Between(0.9f, 1.9f, i, 1), Chance.Between(-1.2f, 1.2f, i, 2),
                Motion.Circle(0.3f + 0.25f * Chance.At(i, 3), 2 + Chance.At(i, 4), i * 0.2f), false);
        return hives;
    }

    /// <summary>
    /// The hive looks to +x: its black slot is centred at 0.37, half the 0.74 of the lower box, and
    /// so shows on that face.
    /// </summary>
    public static Mesh Beehive(uint color) => new ModelBuilder().Paint(Palette.PlankDark).Box(new(0, 0.14f, 0), new(0.6f, 0.28f, 0.6f), 0)
        .Paint(Tint.Darker(color, 0.1f), color).Box(new(0, 0.5f, 0), new(0.74f, 0.42f, 0.74f), 0.04f)
        .Box(new(0, 0.94f, 0), new(0.7f, 0.4f, 0.7f), 0.04f)
        .Paint(Palette.Plank).Box(new(0, 1.2f, 0), new(0.86f, 0.12f, 0.86f), 0.03f)
        .Paint(Palette.Black).Box(new(0.37f, 0.4f, 0), new(0.04f, 0.08f, 0.34f), 0).Build(0.8f);

    /// <summary>A small round tree with fruit.</summary>
    public static Mesh FruitTree(Land land, uint fruit, int seed = 0)
    {
        var model = new ModelBuilder().Paint(0x7A4E32, 0x93603C).Tube(Vector3.Zero, new(0, 1.0f, 0), 0.17f, 0.13f, 6);
        model.Paint(land.Bush.Low, land.Bush.High, speckle: 0.08f)
            .Blobs(0.08f, 0.45f, seed, (new(0, 1.65f, 0), 0.85f, 2),
                (new(0.45f, 1.3f, -0.3f), 0.55f, 2), (new(-0.35f, 1.3f, 0.4f), 0.55f, 2));
        for (var i = 0; i < 9; i++)
        {
            // 2.4 radians, about 137.5 degrees, keep successive fruits from lining up. The seed
            // turns them all together.
            var (sin, cos) = MathF.SinCos(i * 2.4f + seed);
            // Runs from -0.35 to 0.53 as a height on a unit sphere, and the root below gives the
            // matching distance from the trunk. It must stay within -1 and 1: a fourteenth fruit
            // would be at 1.08, and the root of a negative number is NaN.
            var high = -0.35f + i * 0.11f;
            model.Paint(Tint.Darker(fruit, 0.1f), fruit)
                .Blob(new(cos * 0.84f * MathF.Sqrt(1 - high * high), 1.62f + high * 0.85f, sin * 0.84f * MathF.Sqrt(1 - high * high)),
                    0.12f, detail: 1, softness: 1);
        }
        return model.Build();
    }

    public static Mesh Crate(uint content)
    {
        var model = new ModelBuilder().Paint(Palette.PlankDark, Palette.Plank).Box(new(0, 0.2f, 0), new(0.8f, 0.4f, 0.6f), 0.03f);
        // Three across and two deep: i % 3 picks the column, i / 3 the row. The centres lie just
        // above the top of the box at 0.4, so the lower halves are hidden.
        for (var i = 0; i < 6; i++)
            model.Paint(Tint.Darker(content, 0.1f), content)
                .Blob(new(-0.24f + i % 3 * 0.24f, 0.42f, -0.12f + i / 3 * 0.25f), 0.14f, detail: 1, seed: i, softness: 1);
        return model.Build(0.6f);
    }

    /// <summary>Two dozen blossoms of one colour, 2.4 wide.</summary>
    public static Mesh FlowerPatch(uint color, int seed = 0)
    {
        var model = new ModelBuilder();
        for (var i = 0; i < 24; i++)
        {
            // The turn of 2.4 radians with a distance growing as the root of i spreads the flowers
            // evenly over the disc. The last, i = 23, stands 1.15 from the middle.
            var (sin, cos) = MathF.SinCos(i * 2.4f + seed);
            var x = sin * 0.24f * MathF.Sqrt(i);
            var z = cos * 0.24f * MathF.Sqrt(i);
            var height = Chance.Between(0.2f, 0.36f, i, seed);
            // Back to the identity first, since the blossom of the round before has left its tilt
            // behind.
            model.In(Matrix4x4.Identity).Paint(0x4E8F3C, 0x7DBB4A).Blade(new(x, 0, z), new(x + 0.04f, height, z), 0.05f);
            // Tilts the blossom towards +x about its own centre and only then moves it to the tip
            // of the stem. The other order would swing it around the middle of the patch.
            model.In(Matrix4x4.CreateRotationZ(-0.4f) * Matrix4x4.CreateTranslation(x + 0.04f, height, z))
                .Paint(Tint.Darker(color, 0.12f), Tint.Lighter(color, 0.15f))
                .Lathe([new(0.03f, -0.05f), new(0.125f, 0.03f), new(0, 0.01f)], 5, 10);
        }
        return model.Build(0);
    }

    /// <summary>Looks towards +x and a little up.</summary>
    public static Mesh Sunflower(int seed = 0)
    {
        var height = 1.15f + 0.3f * Chance.At(seed);
        var model = new ModelBuilder().Paint(0x3F7F34, 0x6FB347).Tube(Vector3.Zero, new(0, height, 0), 0.04f, -1, 4, 0);
        model.Blade(new(0, height * 0.3f, 0), new(0.05f, height * 0.5f, 0.36f), 0.12f)
            .Blade(new(0, height * 0.45f, 0), new(0.1f, height * 0.62f, -0.36f), 0.12f);
        // This placement serves both petals and heart, so they stay together: tipped towards +x,
        // turned by 20, then lifted to the end of the stalk.
        model.In(Matrix4x4.CreateRotationZ(-0.85f) * ModelBuilder.Turn(20) * Matrix4x4.CreateTranslation(0.03f, height, 0));
        model.Paint(0xF0A21E, Palette.Yellow).Lathe([new(0.1f, -0.05f), new(0.36f, 0.06f), new(0.16f, 0.05f)], 9, 10);
        return model.Paint(0x6B3B20, 0x8C5230).Lathe([new(0.19f, 0.04f), new(0.14f, 0.11f), new(0, 0.11f)], 8).Build(0);
    }

    /// <summary>Old clothes on a cross; a crow turns on its hat.</summary>
    public static Structure Scarecrow()
    {
        var model = new ModelBuilder().Paint(Palette.PlankDark, Palette.Plank).Beam(new(0, 0, 0), new(0, 1.7f, 0), 0.12f, 0.12f, 0.02f)
            .Beam(new(0, 1.25f, -0.95f), new(0, 1.25f, 0.95f), 0.09f, 0.09f, 0);
        model.Paint(Tint.Darker(Palette.Blue, 0.15f), Palette.Blue).Box(new(0, 1.05f, 0), new(0.38f, 0.72f, 0.56f), 0.08f, 1.05f);
        foreach (var z in (ReadOnlySpan<float>)[-0.52f, 0.52f])
            model.Box(new(0, 1.25f, z), new(0.24f, 0.26f, 0.56f), 0.06f);
        model.Paint(Palette.Red).Box(new(0.18f, 0.95f, 0.12f), new(0.06f, 0.2f, 0.2f), 0).Paint(0xF2CF7A)
            .Blob(new(0, 1.25f, -0.9f), 0.13f, detail: 1).Blob(new(0, 1.25f, 0.9f), 0.13f, detail: 1);
        model.Paint(0xE3B45E, 0xFFE0A0).Blob(new(0, 1.68f, 0), 0.27f, detail: 2, softness: 1).Paint(Palette.Black)
            .Box(new(0.25f, 1.72f, -0.1f), new(0.05f, 0.08f, 0.06f), 0).Box(new(0.25f, 1.72f, 0.1f), new(0.05f, 0.08f, 0.06f), 0);
        // The tilt moves the crown of the hat to about x = -0.04 and y = 2.18. The crow is placed
        // at -0.05 and 2.14 to suit, so it must move when the hat does.
        model.Paint(0xB5742E, 0xE0A25E).In(Matrix4x4.CreateRotationZ(0.12f) * Matrix4x4.CreateTranslation(0, 1.82f, 0))
            .Lathe([new(0.52f, 0), new(0.28f, 0.06f), new(0.2f, 0.34f), new(0, 0.36f)], 9).In(Matrix4x4.Identity);
        var crow = new ModelBuilder().Paint(Palette.Black, 0x4B4360)
            .Blob(new(0, 0.12f, 0), new Vector3(0.11f, 0.1f, 0.18f), detail: 1, softness: 1)
            .Blob(new(0, 0.25f, 0.13f), 0.09f, detail: 1, softness: 1).Paint(Palette.Orange)
            .Box(new(0, 0.24f, 0.24f), new(0.05f, 0.04f, 0.1f), 0).Build(0);
        return new Structure(model.Build(0.7f)).Add("Crow", crow, -0.05f, 2.14f, 0, Motion.Sway(Vector3.UnitY, 60, 3));
    }

    public static Mesh HayBale()
    {
        var model = new ModelBuilder().Paint(0xD99A3E, 0xFFD77A, speckle: 0.14f)
            .Tube(new(0, 0.5f, -0.5f), new(0, 0.5f, 0.5f), 0.52f, -1, 12, 0.05f);
        // The bands have the same 12 sides as the bale and a radius 0.015 larger, so they stand
        // out evenly all round.
        return model.Paint(Palette.Red).Tube(new(0, 0.5f, -0.22f), new(0, 0.5f, -0.16f), 0.535f, -1, 12, 0)
            .Tube(new(0, 0.5f, 0.16f), new(0, 0.5f, 0.22f), 0.535f, -1, 12, 0).Build(0.6f);
    }

    /// <summary>Two units of vines along z, heavy with grapes.</summary>
    public static Mesh Vine(int seed = 0)
    {
        // There is a post at one end only. Vines set two units apart supply the next one, and
        // their leaves, from z = -1.13 to about 1.18, overlap at the joints.
        var model = new ModelBuilder().Paint(Palette.PlankDark, Palette.Plank).Box(new(0, 0.55f, -0.9f), new(0.1f, 1.1f, 0.1f), 0);
        model.Paint(0x5F8F38, 0xB4CC52, speckle: 0.1f);
        model.Blob(new(0, 0.86f, -0.45f), new Vector3(0.34f, 0.42f, 0.68f), 0.12f, 2, seed, 0.4f)
            .Blob(new(0, 0.86f, 0.5f), new Vector3(0.36f, 0.4f, 0.68f), 0.12f, 2, seed + 1, 0.4f);
        for (var i = 0; i < 4; i++)
            model.Paint(0x6A3FA0, 0xA873EE)
                .Blob(new(0.26f, 0.6f + 0.16f * Chance.At(i, seed), -0.75f + i * 0.5f), new Vector3(0.12f, 0.18f, 0.12f), 0.1f, 1, i, 0.6f);
        return model.Build(0.7f);
    }

    public static Mesh Pumpkin(int seed = 0)
    {
        var model = new ModelBuilder().Paint(0xD9601E, 0xFF9A33)
            .Lathe([new(0, 0.02f), new(0.28f, 0.04f), new(0.42f, 0.22f), new(0.3f, 0.44f), new(0, 0.4f)], 10, 20);
        model.Paint(0x5E7F2E).Tube(new(0, 0.38f, 0), new(0.06f, 0.56f, 0.02f), 0.06f, 0.045f, 5, 0);
        model.Paint(0x5C8F34, 0x9FC24E);
        // The leaves are 120 degrees apart, so seeds that differ by 3 give the same layout: 3 * 40
        // is one whole step.
        for (var i = 0; i < 3; i++)
            model.In(0, 0, 0, i * 120 + seed * 40).Blade(new(0.2f, 0.02f, 0), new(0.75f, 0.14f, 0.1f), 0.2f);
        return model.In(Matrix4x4.Identity).Build(0.6f);
    }

    /// <summary>A barrow along z, full to the brim.</summary>
    public static Mesh Wheelbarrow(Mesh content)
    {
        var model = new ModelBuilder().Paint(Tint.Darker(Palette.Green, 0.15f), Palette.Green, 0.2f)
            .Box(new(0, 0.52f, 0.1f), new(0.7f, 0.4f, 0.95f), 0.05f, 1.2f);
        model.Paint(Palette.PlankDark, Palette.Plank)
            .Both(half => half.Beam(new(0.3f, 0.34f, 0.7f), new(0.36f, 0.6f, -1.0f), 0.08f, 0.08f, 0)
                .Beam(new(0.3f, 0, -0.3f), new(0.3f, 0.4f, -0.2f), 0.08f, 0.08f, 0));
        model.Paint(Palette.Black).Tube(new(-0.07f, 0.24f, 0.78f), new(0.07f, 0.24f, 0.78f), 0.24f, -1, 10, 0.03f);
        // Two copies of the load at 0.7 of its size, sunk 0.1 below the brim at 0.72. The yaw x *
        // 300 gives -42 and 45, so they do not look alike.
        foreach (var (x, z) in new[] { (-0.14f, -0.12f), (0.15f, 0.3f) })
            model.In(x, 0.62f, z, x * 300, 0.7f).Add(content);
        return model.In(Matrix4x4.Identity).Build(0.7f);
    }
}
