/*
 * Models the lumps that stand around coins and ore, one look for each stage. Plant and Stone pick
 * a recipe from their list by stage, run it on a fresh ModelBuilder and build the mesh;
 * RailwayThing hands that mesh to Around, which sets it out three times around the treasure. The
 * recipes chain shapes on the one builder, where paint and placement hold until the next call
 * changes them, so the order of calls matters. Rock, Tuft and Beads are shared steps in such
 * chains, and each leaves its own paint behind.
 */
using System;

namespace Quillmar.Content;

/// <summary>The lumps of each stage, about 0.45 wide and 0.45 high. There are hundreds at once, so a hundred triangles must do.</summary>
public static partial class Trackside
{
    /// <summary>
    /// Caps the old stones and the stepping stones. The mossy stones bring greens of their own.
    /// </summary>
    const uint Moss = 0x6FBF54;

    /// <summary>What grows around coins.</summary>
    public static Mesh Plant(int stage) => plants[(stage - 1) % plants.Length](new ModelBuilder()).Build(0.5f);

    /// <summary>What lies around ore.</summary>
    public static Mesh Stone(int stage) => stones[(stage - 1) % stones.Length](new ModelBuilder()).Build(0.5f);

    /// <summary>
    /// The place in the list is the stage: entry 0 serves stage 1, and with 20 entries stage 21
    /// would start over. Stage 0 would give index -1 and throw. Putting a recipe in the middle
    /// shifts the look of all later stages. Each recipe stands on y = 0 around the origin, and
    /// Around moves it 0.3 out along +z before turning it, so +z is the side that faces away from
    /// the treasure. Matrices apply from left to right: the hay bale is first laid on its side,
    /// then lifted by its radius of 0.2, so that it just touches the ground.
    /// </summary>
    static readonly Func<ModelBuilder, ModelBuilder>[] plants =
    [
        // Hedges in flower, hay bales, wheelbarrows, beehives
        model => model.Paint(0x2E9E4F, 0x8FDC55, speckle: 0.1f)
            .Box(new(0, 0.23f, 0), new(0.42f, 0.46f, 0.42f), 0.11f).Beads(0xFF9CCB, 0.07f, 0.42f, 3),
        model => model.Paint(0xD9942E, 0xFFD968).In(Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 0.2f, 0))
            .Lathe([new(0, -0.19f), new(0.2f, -0.18f), new(0.2f, 0.18f), new(0, 0.19f)], 8, 30)
            .Paint(0xA8683A).Lathe([new(0.21f, -0.04f), new(0.21f, 0.04f)], 8),
        model => model.Paint(0x2E8F4A, Palette.Green).Box(new(0, 0.26f, -0.02f), new(0.34f, 0.22f, 0.36f), 0, 1.25f)
            .Paint(Palette.StoneDark, Palette.Stone, speckle: 0.2f)
            .Blob(new(0, 0.38f, 0), new Vector3(0.17f, 0.1f, 0.18f), 0.2f, 1).Paint(Palette.Black)
            .In(Matrix4x4.CreateRotationZ(MathF.PI / 2) * Matrix4x4.CreateTranslation(0.04f, 0.11f, 0.18f))
            .Lathe([new(0, 0), new(0.11f, 0), new(0.11f, 0.08f), new(0, 0.08f)], 7),
        model => model.Paint(0xC9822E, 0xFFD067)
            .Lathe([new(0.2f, 0), new(0.24f, 0.1f), new(0.21f, 0.15f), new(0.22f, 0.2f),
                new(0.17f, 0.27f), new(0.17f, 0.32f), new(0, 0.44f)], 7, 20)
            .Paint(Palette.Beam).Box(new(0.14f, 0.1f, 0.16f), new(0.12f, 0.12f, 0.12f), 0),

        // Apple trees, clover, reeds, cabbages
        model => model.Paint(0x3C9A3E, 0x8FDC55, speckle: 0.08f)
            .Blob(new(0, 0.28f, 0), 0.25f, 0.08f, 2, 1, 0.4f).Beads(Palette.Red, 0.08f, 0.4f),
        model => model.Paint(0x2C8A55, 0x74D069, speckle: 0.08f)
            .Blob(new(0, 0.1f, 0), new Vector3(0.26f, 0.22f, 0.26f), 0.08f, 2, 2, 0.3f).Beads(0xFF9CCB, 0.08f, 0.3f),
        model => model.Tuft(0x3F8F3A, 0xA5DB5E, 7, 0.5f).Paint(0x7A4A2C, 0xB0703E)
            .Beam(new(0.05f, 0.3f, 0.02f), new(0.07f, 0.5f, 0.02f), 0.09f, 0.09f, 0)
            .Beam(new(-0.08f, 0.26f, -0.05f), new(-0.11f, 0.44f, -0.06f), 0.09f, 0.09f, 0),
        model => model.Paint(0x3F9E4A, 0xB9EA7A).Blob(new(0, 0.2f, 0), 0.2f, 0.06f, 2, 4, 0.2f)
            .Paint(0x2E8548, 0x7CCB5C).Lathe([new(0.1f, 0), new(0.27f, 0.2f), new(0.17f, 0.12f)], 6, 10),

        // Pumpkins, stacks of planks, mushrooms, small windmills
        model => model.Paint(0xE0661C, 0xFFA53C)
            .Lathe([new(0.1f, 0), new(0.24f, 0.08f), new(0.26f, 0.2f), new(0.18f, 0.32f), new(0.04f, 0.3f)], 8, 30)
            .Paint(0x4E8F3A).Beam(new(0, 0.28f, 0), new(0.04f, 0.42f, 0.03f), 0.07f, 0.07f, 0),
        model => model.Paint(Palette.Plank).Box(new(0, 0.06f, 0), new(0.42f, 0.11f, 0.38f), 0)
            .Paint(Palette.PlankLight).Box(new(0, 0.18f, 0), new(0.38f, 0.11f, 0.42f), 0).Paint(Palette.Plank)
            .Box(new(0.01f, 0.3f, 0), new(0.42f, 0.11f, 0.36f), 0).Paint(Palette.PlankLight)
            .Box(new(0, 0.41f, 0.02f), new(0.34f, 0.1f, 0.4f), 0.02f),
        model => model.Paint(0xFFF3DC).Lathe([new(0.1f, 0), new(0.08f, 0.22f)], 6).Paint(0xC23A2E, Palette.Red)
            .Lathe([new(0.06f, 0.18f), new(0.25f, 0.2f), new(0.2f, 0.35f), new(0, 0.43f)], 8, 80).Beads(Palette.White, 0.05f, 0.35f),
        model => model.Paint(0xEAD9BC, Palette.White).Lathe([new(0.17f, 0), new(0.11f, 0.34f)], 6)
            .Paint(Palette.Red).Lathe([new(0.14f, 0.33f), new(0, 0.48f)], 6).Paint(Palette.PlankDark)
            .Beam(new(0.17f, 0.12f, 0.16f), new(0.17f, 0.56f, -0.16f), 0.07f, 0.04f, 0)
            .Beam(new(0.17f, 0.18f, -0.2f), new(0.17f, 0.5f, 0.2f), 0.07f, 0.04f, 0),

        // Crystals, firs under snow, honeycombs, clipped hedges
        model => model.Paint(0x5B3FA8, 0xC9A2FF, 0.5f).Lathe([new(0.15f, 0), new(0.18f, 0.3f), new(0, 0.5f)], 5, 5),
        model => model.Paint(0x1F7A5A, 0x4FB58C).Lathe([new(0.1f, 0.04f), new(0.25f, 0.1f), new(0.1f, 0.3f)], 7, 20)
            .Paint(0xDCEFFA, Palette.White).Lathe([new(0.2f, 0.24f), new(0.17f, 0.3f), new(0, 0.56f)], 7, 20),
        model => model.Paint(0xE08A1C, 0xFFC84A, 0.3f).Lathe([new(0.24f, 0), new(0.24f, 0.36f), new(0.17f, 0.36f)], 6)
            .Paint(0x9A4F12).Lathe([new(0.17f, 0.36f), new(0, 0.3f)], 6),
        model => model.Paint(0xFFFAF0).Box(new(0, 0.08f, 0), new(0.34f, 0.16f, 0.34f), 0.03f).Paint(0x1F8A5A, 0x63C97A, speckle: 0.08f)
            .Lathe([new(0.19f, 0.14f), new(0.21f, 0.2f), new(0, 0.6f)], 8, 20),

        // Giant carrots, ferns, glowing tufts, wheat
        model => model.Paint(0xE8651C, 0xFF9A3F).Lathe([new(0.2f, 0), new(0.22f, 0.14f), new(0.13f, 0.24f), new(0, 0.25f)], 8, 60)
            .In(0, 0.2f, 0).Tuft(0x2E8F3A, 0x8FDC55, 6, 0.36f),
        model => model.Paint(0x2A7A48, 0x7CC96A).Skirt(0.3f, 0.24f, 7).In(0, 0.14f, 0, 26).Skirt(0.22f, 0.28f, 6),
        model => model.Tuft(0x5A6BE0, 0x9FF5FF, 8, 0.46f).Beads(0xFFF3A0, 0.06f, 0.4f, 3),
        model => model.Paint(0xD08F2A, 0xFFE27A).Lathe([new(0.2f, 0), new(0.1f, 0.2f), new(0.24f, 0.46f), new(0, 0.52f)], 8, 20)
            .Paint(Palette.Red).Lathe([new(0.125f, 0.16f), new(0.125f, 0.24f)], 8),
    ];

    /// <summary>
    /// Picked by stage like the plants, also 20 entries, so both lists should grow together. Bands
    /// and caps are made slightly larger than what they lie on, or the two surfaces would coincide
    /// and flicker: the milestone is 0.32 wide, its red band 0.33. Some shapes are sunk on purpose
    /// of their numbers: the saw blade has its middle at 0.22 and a radius of 0.27, so with its
    /// tilt the lowest tooth ends about 0.04 below the ground. The grindstone's second In replaces
    /// the first, so its stand is upright again and rests on y = 0.
    /// </summary>
    static readonly Func<ModelBuilder, ModelBuilder>[] stones =
    [
        // Boulders, milestones, quarry stones, old stones
        model => model.Rock(Palette.StoneDark, 0xDAD3C8),
        model => model.Paint(0xB5ADA4, Palette.White).Box(new(0, 0.22f, 0), new(0.32f, 0.46f, 0.2f), 0.08f)
            .Paint(Palette.Red).Box(new(0, 0.3f, 0), new(0.33f, 0.07f, 0.21f), 0),
        model => model.Paint(0xB99A70, 0xE8CFA0, speckle: 0.1f).Box(new(0, 0.13f, 0), new(0.42f, 0.26f, 0.36f), 0.03f)
            .In(0.03f, 0.34f, 0, 30).Box(Vector3.Zero, new(0.26f, 0.17f, 0.24f), 0),
        model => model.Paint(0x7F7A80, 0xBDB6B0, speckle: 0.12f).Lathe([new(0.19f, 0), new(0.14f, 0.44f)], 5, 10)
            .Paint(Moss).Lathe([new(0.15f, 0.42f), new(0, 0.5f)], 5),

        // Baskets of stones, mossy stones, stepping stones, garden walls
        model => model.Paint(0x9A5F30, 0xD39A58).Lathe([new(0.17f, 0), new(0.24f, 0.26f), new(0.18f, 0.26f)], 8)
            .Paint(Palette.StoneDark, Palette.Stone, speckle: 0.2f)
            .Blob(new(0, 0.27f, 0), new Vector3(0.19f, 0.13f, 0.19f), 0.25f, 1, 2, 0),
        model => model.Rock(0x7F8A78, 0xB9C0AC).Paint(0x4E9F3C, 0x9BDB62)
            .Blob(new(0.02f, 0.31f, 0.02f), new Vector3(0.19f, 0.12f, 0.18f), 0.2f, 1, 4, 0.3f),
        model => model.Paint(0x8D97A3, 0xC8D2D6).Lathe([new(0.24f, 0), new(0.26f, 0.08f), new(0.2f, 0.15f)], 7, 60)
            .Lathe([new(0.18f, 0.15f), new(0.21f, 0.21f), new(0.14f, 0.28f)], 7, 60)
            .Paint(Moss).Lathe([new(0.15f, 0.27f), new(0, 0.34f)], 7),
        model => model.Paint(0xB4553C, 0xD9785A).Box(new(0, 0.09f, 0), new(0.42f, 0.17f, 0.3f), 0).Paint(0xC9684A, 0xE58E6C)
            .Box(new(0.02f, 0.26f, 0), new(0.38f, 0.16f, 0.28f), 0).Paint(Palette.Stone)
            .Box(new(0, 0.38f, 0), new(0.46f, 0.08f, 0.36f), 0.02f),

        // Stones with straw hats, rusty saw blades, stone puffballs, grindstones
        model => model.Rock(0x7F7A80, 0xBDB6B0).Paint(0xC98A2E, 0xFFD968)
            .Lathe([new(0.2f, 0.34f), new(0.22f, 0.37f), new(0.11f, 0.4f), new(0.09f, 0.52f), new(0, 0.53f)], 7, 30),
        model => model.In(Matrix4x4.CreateRotationX(-0.3f) * Matrix4x4.CreateTranslation(0, 0.22f, 0)).Paint(0x9A4A26, 0xD97B45, 0.3f)
            .Plate(Star(0.27f, 8, 0.78f), 0.06f, 0).Paint(Palette.SteelDark).Box(Vector3.Zero, new(0.12f, 0.12f, 0.09f), 0),
        model => model.Paint(0xB5A68F, 0xF5ECD8).Blob(new(0, 0.2f, 0), new Vector3(0.24f, 0.22f, 0.24f), 0, 1, 0, 0.8f)
            .Blob(new(0.18f, 0.1f, 0.1f), 0.11f, 0, 1, 0, 0.8f).Beads(0x9A8A70, 0.05f, 0.36f, 3),
        model => model.In(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 0.24f, -0.06f)).Paint(0x8D949E, 0xD5DAE0)
            .Lathe([new(0, 0), new(0.22f, 0), new(0.22f, 0.13f), new(0, 0.13f)], 9).In(0, 0.07f, 0)
            .Paint(Palette.PlankDark).Box(Vector3.Zero, new(0.42f, 0.14f, 0.24f), 0),

        // Dark crystals, blocks of ice, pillars, statues
        model => model.Paint(0x33285C, 0x7F6BC9, 0.5f).Lathe([new(0.15f, 0), new(0.18f, 0.3f), new(0, 0.5f)], 5, 5)
            .In(0.1f, 0, 0.08f, 30).Lathe([new(0.1f, 0), new(0.12f, 0.16f), new(0, 0.32f)], 5, 5),
        model => model.Paint(0x8FD3F2, 0xF0FCFF, 0.8f).Box(new(0, 0.2f, 0), new(0.4f, 0.4f, 0.4f), 0.05f, 0.9f),
        model => model.Paint(0x8A7A6C, 0xCDBBA6).Lathe([new(0.17f, 0), new(0.17f, 0.46f), new(0, 0.46f)], 6)
            .In(0.16f, 0, 0.12f).Lathe([new(0.12f, 0), new(0.12f, 0.24f), new(0, 0.24f)], 6),
        model => model.Paint(0xC9C4BC, 0xFFFDF6).Box(new(0, 0.08f, 0), new(0.3f, 0.16f, 0.3f), 0)
            .Lathe([new(0.07f, 0.16f), new(0.15f, 0.3f), new(0.06f, 0.38f)], 7, 60).Blob(new(0, 0.46f, 0), 0.11f, 0, 1, 0, 0.8f),

        // Giant pebbles, bones, fallen stars, nuggets
        model => model.Paint(0x5F7A99, 0xBFD3E5, 0.2f).Blob(new(0, 0.17f, 0), new Vector3(0.26f, 0.17f, 0.22f), 0, 1, 0, 1)
            .Blob(new(0.03f, 0.38f, 0), new Vector3(0.15f, 0.1f, 0.14f), 0, 1, 0, 1),
        model => model.Paint(0xD9C7A6, 0xFFF8E6).Beam(new(0, 0.05f, 0), new(0.02f, 0.42f, 0), 0.14f, 0.14f, 0)
            .Blob(new(0.1f, 0.43f, 0), 0.12f, detail: 1)
            .Blob(new(-0.08f, 0.44f, 0), 0.12f, detail: 1).Blob(new(0, 0.06f, 0), new Vector3(0.2f, 0.1f, 0.12f), detail: 1),
        model => model.Rock(0x2C3672, 0x6B79C9).Paint(0xFFE27A, 0.5f)
            .In(Matrix4x4.CreateRotationX(-0.9f) * Matrix4x4.CreateTranslation(0, 0.4f, 0.08f)).Plate(Star(0.19f), 0.07f, 0),
        model => model.Paint(0xD98A14, 0xFFE27A, 0.7f, 0.15f).Blob(new(0, 0.18f, 0), new Vector3(0.25f, 0.26f, 0.24f), 0.15f, 1, 6, 0),
    ];

    /// <summary>
    /// The blob spans about -0.08 to 0.44 in height, so its round underside is hidden in the
    /// ground. What recipes lay on top counts on these measures: the straw hat has its brim at 0.34
    /// and its crown at 0.53, and so closes over the top of the stone. The seed is fixed at 3,
    /// which gives each rock the same shape; only the colours tell them apart.
    /// </summary>
    static ModelBuilder Rock(this ModelBuilder model, uint low, uint high) =>
        model.Paint(low, high, speckle: 0.14f).Blob(new(0, 0.18f, 0), new Vector3(0.25f, 0.26f, 0.24f), 0.15f, 1, 3, 0);

    /// <summary>Blades that lean out of one root.</summary>
    static ModelBuilder Tuft(this ModelBuilder model, uint low, uint high, int count, float height)
    {
        // The paint stays on after the blades, so a recipe that goes on must paint anew, as the
        // reeds do for their brown heads.
        model.Paint(low, high);
        // Placement is left as it was, so a tuft grows wherever the last In put it: the carrot's
        // leaves start at 0.2, near the top of the root.
        for (var i = 0; i < count; i++)
        {
            // Spreads the blades evenly over a full turn, starting at +z.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / count);
            // Each blade starts 0.06 from the middle and ends 0.2 from it. Even blades reach three
            // quarters of the height and odd ones all of it: at 0.5 they end at 0.375 and 0.5 in
            // turn. With an odd count the first and the last blade, which are neighbours, are both
            // short.
            model.Blade(new(sin * 0.06f, 0, cos * 0.06f), new(sin * 0.2f, height * (0.75f + 0.25f * (i % 2)), cos * 0.2f), 0.09f);
        }
        return model;
    }

    /// <summary>Fruits, flowers or dots in a ring of eight-sided beads.</summary>
    static ModelBuilder Beads(this ModelBuilder model, uint color, float radius, float height, int count = 4)
    {
        // This colour too remains for whatever follows.
        model.Paint(color);
        for (var i = 0; i < count; i++)
        {
            // The extra 0.5 radians turn the ring by about 29 degrees, so no bead sits straight on
            // +z: three beads stand at about 29, 149 and 269 degrees.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / count + 0.5f);
            // The ring is 0.17 wide from the middle whatever it decorates, so height and radius
            // must make the beads show. On the apple tree they reach 0.17 + 0.08 = 0.25 out at
            // height 0.4, where the crown is only about 0.22 wide. Two cones of four sides make
            // eight triangles a bead, 32 for the usual four.
            model.In(sin * 0.17f, height, cos * 0.17f).Lathe([new(0, -radius), new(radius, 0), new(0, radius * 0.7f)], 4, 180);
        }
        // Without this, later shapes would land on the last bead. It also drops any placement set
        // before the call, so a recipe that needs one afterwards must call In again.
        return model.In(Matrix4x4.Identity);
    }
}
