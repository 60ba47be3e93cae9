/*
 * Builds the houses, street furniture and picnic things of a town. Still things are a single Mesh;
 * the fountain and the kite are Structures, whose moving parts take their place from a function of
 * time. Shapes are drawn in the ModelBuilder's current frame and paint, so methods that move the
 * frame set it back to identity before they draw about the origin again. House picks its colours
 * from a table, and the timber takes those of the kinds of tree.
 */
using System;

namespace Quillmar.Content;

/// <summary>Streets, gardens and picnics: where people like to be.</summary>
static class TownSquare
{
    /// <summary>
    /// House uses the position in this array as its look and Scenery names House0 to House4, so a
    /// new row needs a name there too.
    /// </summary>
    static readonly (uint Wall, uint Roof, uint Door)[] looks =
    [
        (0xFFE3B8, Palette.Red, Palette.Teal), (0xBFE6F5, Palette.Blue, Palette.Red), (0xFFD0DC, Palette.Purple, Palette.Green),
        (0xDDF0C4, Palette.Orange, Palette.Blue), (0xFFF1D6, Palette.Teal, Palette.Orange),
    ];

    /// <summary>A narrow house of two floors whose front faces +x; the look runs from 0 to 4.</summary>
    public static Mesh House(int look)
    {
        // A look outside the table throws here.
        var (wall, roof, door) = looks[look];
        // Looks 0 to 4 give heights of 3.2, 3.6, 4.0, 3.2 and 3.6, so a row of houses has an
        // uneven skyline. The gable, roof, upper windows and chimney are measured from this height
        // and move with it.
        var height = 3.2f + 0.4f * (look % 3);
        // The walls start at 0.1, inside the stone base that reaches 0.4, so no gap shows between
        // them.
        var model = new ModelBuilder().Paint(Palette.StoneDark, Palette.Stone).Box(new(0, 0.2f, 0), new(3.1f, 0.4f, 3.5f), 0.06f)
            .Paint(Tint.Darker(wall, 0.08f), wall).Box(new(0, height / 2 + 0.1f, 0), new(2.9f, height, 3.3f), 0.05f);
        model.Gable(1.4f, height + 0.05f, 0, 3.3f, 1.35f, wall).Roof(new(0.05f, height, 0), 3.3f, 4.0f, 1.45f, roof);
        // The front wall ends at x = 1.45. Door and windows sit at 1.48, a little before it, so
        // that they don't share its plane and flicker.
        model.Door(1.48f, 0.3f, 0.85f, 0.85f, door, 1.6f)
            .Window(1.48f, 1.3f, -0.6f, 1.2f, 0.9f, Palette.White).FlowerBox(1.62f, 0.74f, -0.6f, 1.3f);
        model.Window(1.48f, height - 0.55f, -0.8f, 0.65f, 0.75f, Palette.White)
            .Window(1.48f, height - 0.55f, 0.8f, 0.65f, 0.75f, Palette.White)
            .SideWindow(0, height - 0.6f, -1.68f, 0.8f, 0.8f, Palette.White);
        // Looks 0, 2 and 4 get an awning over the lower window, in the colour of their roof.
        if (look % 2 == 0)
            model.Awning(1.5f, 2.2f, -0.6f, 0.7f, 1.5f, 5, roof, 0.3f);
        return model.Paint(Palette.StoneDark, Palette.Stone).Box(new(-0.8f, height + 1.1f, 0.9f), new(0.45f, 1.3f, 0.45f), 0.04f).Build();
    }

    /// <summary>Three bowls, with water that leaps.</summary>
    public static Structure Fountain()
    {
        var model = new ModelBuilder();
        // Each bowl is given by its height, radius and wall. The lowest has a foot nearly as wide
        // as its rim, 0.96 of it, while the raised ones narrow to 0.3 like goblets.
        foreach (var (at, radius, wall) in new[] { (0f, 2.3f, 0.5f), (0.9f, 1.15f, 0.24f), (1.75f, 0.6f, 0.2f) })
        {
            model.In(0, at, 0).Paint(Palette.StoneDark, Palette.Plaster)
                .Lathe([new(radius * (at > 0 ? 0.3f : 0.96f), 0), new(radius, wall),
                    new(radius * 0.88f, wall), new(radius * 0.86f, wall * 0.6f)], 18);
            // The water lies at 0.7 of the wall. Its radius of 0.87 falls between those of the
            // inner side, 0.86 and 0.88, so its edge ends in the stone without a gap.
            model.Paint(0x5BC8E6, 0.9f).Lathe([new(radius * 0.87f, wall * 0.7f), new(0, wall * 0.7f)], 18);
        }
        // Back to the fountain's own frame, or the column would start from the top bowl at 1.75.
        model.In(Matrix4x4.Identity).Paint(Palette.StoneDark, Palette.Plaster).Tube(new(0, 0.2f, 0), new(0, 1.8f, 0), 0.26f, 0.18f, 10)
            .Paint(Palette.Brass, 0.8f).Blob(new(0, 2.1f, 0), 0.16f, detail: 2, softness: 1);
        var fountain = new Structure(model.Build());
        var drop = new ModelBuilder().Paint(0xC9F2FF, Palette.White)
            .Blob(Vector3.Zero, new Vector3(0.09f, 0.12f, 0.09f), detail: 1, softness: 1).Build(0);
        // Thirty parts share one mesh and differ only in their flight.
        for (var i = 0; i < 30; i++)
            fountain.Add("Drop", drop, 0, 2.2f, 0, Leap(i), false);
        return fountain;

        static Func<float, Matrix4x4> Leap(int i) => time =>
        {
            // Whole-number division sorts the drops into six waves of five. Drop 7 is in wave 1, a
            // sixth of a flight ahead of wave 0, and in jet 7 % 5 = 2. The remainder starts a drop
            // afresh when its flight of 1.1 is over.
            var age = (time / 1.1f + i / 5 / 6f) % 1;
            var (sin, cos) = MathF.SinCos(i % 5 * MathF.Tau / 5 + 0.4f);
            // From 2.2 a drop climbs about 0.28, at an age near 0.26, and ends 1.9 lower, at 0.3.
            // That is just under the lowest water at 0.35 and 1.7 out, well inside the bowl of
            // 2.3, so its jump back to the top starts out of sight.
            return Matrix4x4.CreateTranslation(sin * 1.7f * age, 2.1f * age - 4 * age * age, cos * 1.7f * age);
        };
    }

    /// <summary>
    /// The back is at -x, so one sits facing +x. The seat point and the trigger in Scenery rely on
    /// that.
    /// </summary>
    public static Mesh Bench()
    {
        var model = new ModelBuilder().Paint(Palette.Iron);
        foreach (var z in (ReadOnlySpan<float>)[-0.7f, 0.7f])
            model.Box(new(0, 0.24f, z), new(0.5f, 0.48f, 0.09f), 0.02f).Beam(new(-0.24f, 0.4f, z), new(-0.34f, 0.98f, z), 0.08f, 0.08f, 0);
        model.Paint(Palette.Plank, Palette.PlankLight);
        for (var i = 0; i < 3; i++)
            model.Box(new(0.17f - i * 0.17f, 0.5f, 0), new(0.14f, 0.07f, 1.7f), 0.02f);
        // The upper board is 0.04 farther back than the lower one, to follow the lean of the
        // uprights.
        return model.Box(new(-0.28f, 0.72f, 0), new(0.07f, 0.13f, 1.7f), 0.02f)
            .Box(new(-0.32f, 0.92f, 0), new(0.07f, 0.13f, 1.7f), 0.02f).Build(0.7f);
    }

    public static Mesh StreetLamp()
    {
        // The pole starts at 0.3, hidden in the earth of the tub.
        var model = new ModelBuilder().Paint(Palette.Iron).Lathe([new(0.07f, 0.3f), new(0.06f, 2.5f)], 6)
            .Box(new(0, 2.52f, 0), new(0.34f, 0.08f, 0.34f), 0);
        // It stands in a tub of flowers.
        model.Paint(Palette.StoneDark, Palette.Plaster).Lathe([new(0.3f, 0), new(0.42f, 0.34f), new(0.34f, 0.34f)], 8)
            .Paint(0x2F7F45, 0x58AE52).Lathe([new(0.36f, 0.32f), new(0, 0.5f)], 8);
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            model.Paint(i % 2 == 0 ? Palette.Pink : Palette.Yellow).Blob(new(sin * 0.27f, 0.5f, cos * 0.27f), 0.11f, detail: 0);
        }
        // People look down on it: the glass is wider than its hat.
        return model.Paint(0xFFE9A0, 0xFFF6D0, Palette.Lantern)
            .Lathe([new(0.13f, 2.54f), new(0.27f, 2.78f), new(0.27f, 2.92f), new(0.13f, 3.08f)], 8)
            .Paint(Palette.Iron).Lathe([new(0.14f, 3.07f), new(0.05f, 3.16f), new(0.03f, 3.28f), new(0, 3.28f)], 6).Build(0.5f);
    }

    /// <summary>A round bed of tulips in rings.</summary>
    public static Mesh FlowerBed(uint outer, uint inner)
    {
        var model = new ModelBuilder().Paint(Palette.StoneDark, Palette.Plaster)
            .Lathe([new(1.3f, 0), new(1.26f, 0.32f), new(1.1f, 0.32f), new(1.08f, 0.1f)], 16)
            .Paint(0x2F7F45, 0x58AE52, speckle: 0.12f).Lathe([new(1.1f, 0.2f), new(0.9f, 0.38f), new(0, 0.44f)], 16);
        // Rings of 12, 8 and 3 tulips from the outside in; the middle one takes the outer colour
        // again.
        foreach (var (radius, count, color) in new[] { (0.9f, 12, outer), (0.55f, 8, inner), (0.15f, 3, outer) })
            for (var i = 0; i < count; i++)
            {
                // Adding the radius to the angle turns the rings against each other, so the tulips
                // don't line up in spokes.
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / count + radius);
                var (x, z) = (sin * radius, cos * radius);
                // The stem starts at 0.16, below the soil, and ends at 0.5 inside the cup, which
                // begins at 0.42.
                model.Paint(0x3F8F3C, 0x6FB347).Blade(new(x, 0.16f, z), new(x + 0.05f, 0.5f, z + 0.06f), 0.06f);
                model.Paint(Tint.Darker(color, 0.1f), Tint.Lighter(color, 0.15f))
                    .Lathe(x, 0.42f, z, [new(0.05f, 0), new(0.19f, 0.12f), new(0.13f, 0.27f), new(0, 0.2f)], 4);
            }
        return model.Build(0.5f);
    }

    /// <summary>
    /// Draws one profile at a given spot, then sets the frame to identity. It doesn't bring back
    /// the caller's frame, so use it only where that was identity.
    /// </summary>
    static void Lathe(this ModelBuilder model, float x, float y, float z, ReadOnlySpan<Vector2> profile, int sides) =>
        model.In(x, y, z).Lathe(profile, sides, 60).In(Matrix4x4.Identity);

    /// <summary>Beams and boards in order, 2.4 long, along z.</summary>
    public static Mesh TimberStack(int seed = 0)
    {
        var model = new ModelBuilder().Paint(Palette.Beam).Box(new(0, 0.08f, -0.8f), new(1.7f, 0.16f, 0.16f), 0)
            .Box(new(0, 0.08f, 0.8f), new(1.7f, 0.16f, 0.16f), 0);
        // Rows of 4, 3 and 2. The lowest lies at x = -0.66, -0.22, 0.22 and 0.66, the next at
        // -0.44, 0 and 0.44, so a beam rests over the gap between two.
        for (var row = 0; row < 3; row++)
            for (var i = 0; i < 4 - row; i++)
            {
                // In the lowest row i * 3 runs through 0, 3, 2 and 1 modulo 4, four different
                // woods. There must be at least four kinds, and a negative seed could give a
                // negative index. The seed changes the woods only; the small shift along z depends
                // on i and row.
                var plank = TreeKind.All[(i * 3 + row + seed) % 4].Wood.Plank;
                model.Paint(Tint.Darker(plank, 0.08f), Tint.Lighter(plank, 0.15f))
                    .Box(new((i - (3 - row) / 2f) * 0.44f, 0.34f + row * 0.37f, Chance.Between(-0.12f, 0.12f, i, row)),
                        new(0.4f, 0.35f, 2.4f), 0.03f);
            }
        return model.Build(0.8f);
    }

    /// <summary>A checked cloth with a basket and two plates.</summary>
    public static Mesh Picnic()
    {
        var model = new ModelBuilder();
        // Adding the row, i / 4, flips the pattern from one row to the next; without it the cloth
        // would have stripes. Squares 0 and 4 touch, and are red and white.
        for (var i = 0; i < 16; i++)
            model.Paint((i + i / 4) % 2 == 0 ? Palette.Red : Palette.White)
                .Box(new((i % 4 - 1.5f) * 0.5f, 0.03f, (i / 4 - 1.5f) * 0.5f), new(0.5f, 0.05f, 0.5f), 0);
        model.Paint(Palette.PlankDark, Palette.PlankLight).Box(new(-0.45f, 0.24f, 0.4f), new(0.6f, 0.38f, 0.42f), 0.06f, 1.1f)
            .Beam(new(-0.45f, 0.66f, 0.2f), new(-0.45f, 0.66f, 0.6f), 0.07f, 0.07f, 0)
            .Beam(new(-0.45f, 0.36f, 0.2f), new(-0.45f, 0.68f, 0.2f), 0.06f, 0.06f, 0)
            .Beam(new(-0.45f, 0.36f, 0.6f), new(-0.45f, 0.68f, 0.6f), 0.06f, 0.06f, 0);
        foreach (var (x, z, food) in new[] { (0.45f, 0.35f, Palette.Green), (0.35f, -0.45f, Palette.Orange) })
            model.In(x, 0.05f, z).Paint(Palette.White).Lathe([new(0, 0), new(0.2f, 0.02f), new(0.24f, 0.05f), new(0, 0.04f)], 10)
                .Paint(food).Blob(new(0, 0.1f, 0), 0.1f, detail: 1, softness: 1);
        return model.In(Matrix4x4.Identity).Build(0.4f);
    }

    /// <summary>A table with two benches, along z.</summary>
    public static Mesh PicnicTable()
    {
        var model = new ModelBuilder().Deck(0, 0.72f, 0, 0.9f, 1.9f, 5).Paint(Palette.Plank, Palette.PlankLight)
            .Both(half => half.Box(new(0.8f, 0.42f, 0), new(0.32f, 0.08f, 1.9f), 0.02f));
        model.Paint(Palette.Beam);
        // The crossbar's top at 0.40 is above the underside of the benches at 0.38, so they rest
        // in it.
        foreach (var z in (ReadOnlySpan<float>)[-0.65f, 0.65f])
            model.Both(half => half.Beam(new(0.75f, 0, z), new(0.2f, 0.7f, z), 0.1f, 0.1f, 0))
                .Box(new(0, 0.36f, z), new(1.7f, 0.08f, 0.1f), 0);
        return model.Paint(Palette.Teal).Tube(new(0, 0.78f, 0.2f), new(0, 1.02f, 0.2f), 0.12f, 0.1f, 8, 0.02f)
            .Paint(Palette.Red).Blob(new(0.15f, 0.86f, -0.4f), 0.1f, detail: 1, softness: 1).Build(0.7f);
    }

    /// <summary>A kite on its line, high over the meadow.</summary>
    public static Structure Kite()
    {
        var peg = new ModelBuilder().Paint(Palette.PlankDark).Box(new(0, 0.15f, 0), new(0.1f, 0.3f, 0.1f), 0).Build(0);
        // The line belongs to the kite and not to the peg, so both sway together. It starts close
        // to the origin they turn about, which keeps its lower end at the peg.
        var kite = new ModelBuilder().Paint(Palette.White).Beam(new(0, 0.1f, 0), new(-1.0f, 3.6f, 1.4f), 0.035f, 0.035f, 0);
        // Tilted, turned and only then moved to the upper end of the line, so the kite hangs from
        // it. The two plates share the edge at x = 0, and the bows of the tail are drawn in this
        // frame too.
        kite.In(Matrix4x4.CreateRotationX(-0.5f) * ModelBuilder.Turn(60) * Matrix4x4.CreateTranslation(-1.0f, 3.6f, 1.4f))
            .Paint(Palette.Red)
            .Plate([new(-0.5f, 0), new(0, -0.75f), new(0, 0.5f)], 0.05f, 0)
            .Paint(Palette.Yellow).Plate([new(0, -0.75f), new(0.5f, 0), new(0, 0.5f)], 0.05f, 0);
        for (var i = 0; i < 4; i++)
            kite.Paint(i % 2 == 0 ? Palette.Teal : Palette.Pink)
                .Box(new(0.08f * (i % 2), -0.95f - i * 0.22f, 0), new(0.2f, 0.1f, 0.03f), 0);
        return new Structure(peg).Add("Kite", kite.Build(0), 0, 0, 0, Motion.Sway(Vector3.Normalize(new(0.4f, 0, 0.9f)), 9, 5));
    }
}
