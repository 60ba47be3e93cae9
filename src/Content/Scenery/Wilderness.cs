/*
 * Builds the sights of forest and mountain, from single plants, rocks and walls to a camp, a
 * lookout tower and a waterfall. Plain things are built as one Mesh; those with moving parts are a
 * Structure that starts with the solid mesh and then gets flames, water or a flag, each with its
 * motion. Campfire adds seats to what Fire returns, and the tower borrows its flag from Waterside.
 * A motion is a function from time to a matrix, worked out afresh for each moment, so no state is
 * kept. Where there is a seed, it varies the shape, the shades or the places of the details.
 */
using System;
using System.Linq;

namespace Quillmar.Content;

/// <summary>Rocks, ferns, camps and what the old forest left behind.</summary>
static class Wilderness
{
    public static Mesh Fern(int seed = 0)
    {
        var model = new ModelBuilder().Paint(0x2F7A45, 0x8CCB5A);
        for (var i = 0; i < 9; i++)
        {
            // The seed is added in radians, so it turns the whole plant besides changing the reach
            // of its fronds.
            var (sin, cos) = MathF.SinCos(i * 2.4f + seed);
            var reach = 0.55f + 0.2f * Chance.At(i, seed);
            // A frond is two beams that meet at the knee: up to 0.46 at 55 percent of the reach,
            // then down to 0.3 at the tip.
            var knee = new Vector3(sin * reach * 0.55f, 0.46f, cos * reach * 0.55f);
            model.Beam(new(0, 0.05f, 0), knee, 0.2f, 0.02f, 0).Beam(knee, new(sin * reach, 0.3f, cos * reach), 0.13f, 0.02f, 0);
        }
        return model.Build(0);
    }

    /// <summary>Three stones leaning together, about 1.6 high.</summary>
    public static Mesh Rocks(int seed = 0)
    {
        var model = new ModelBuilder();
        foreach (var (x, z, width, height) in new[] { (0f, 0f, 0.85f, 1.7f), (0.8f, 0.45f, 0.62f, 0.9f), (0.4f, -0.85f, 0.5f, 0.55f) })
        {
            // Tilted, then turned, then moved, so each stone leans about its own centre. The turn
            // differs by x, by 0, 160 and 80 degrees, and the seed changes which way the stones
            // lean but not where they stand. The centre lies at 0.36 of the height and the radius
            // is 0.66 of it, so the foot is well under the ground.
            model.In(Matrix4x4.CreateRotationZ(0.25f) * ModelBuilder.Turn(seed * 70 + x * 200)
                * Matrix4x4.CreateTranslation(x, height * 0.36f, z))
                .Paint(Palette.StoneDark, Tint.Lighter(Palette.Stone, 0.15f), speckle: 0.1f);
            // The width gives each of the three its own shape: for seed 0 the blobs get 8, 6 and
            // 5.
            model.Blob(Vector3.Zero, new Vector3(width * 0.8f, height * 0.66f, width), 0.32f, 2, seed * 3 + (int)(width * 10), 0);
        }
        return model.In(Matrix4x4.Identity).Build();
    }

    /// <summary>What is left of a giant: 2.6 wide, with a door for whoever lives there.</summary>
    public static Mesh GiantStump()
    {
        var wood = TreeKind.Redwood.Wood;
        var model = new ModelBuilder().Paint(Tint.Darker(wood.Bark, 0.2f), wood.Bark, speckle: 0.12f).Sheet(14, 2, (around, up) =>
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * around);
            // Two rows mean that up is 0, 0.5 or 1, and the limits just pick the row. The foot has
            // five roots, between 1.4 and 2.1 from the centre; above it the trunk narrows to 1.32
            // and 1.22. With more rows the sheet would go up in steps.
            var reach = up < 0.1f ? 1.75f + 0.35f * MathF.Sin(around * MathF.Tau * 5) : up < 0.6f ? 1.32f : 1.22f;
            // The upper edge rises and falls twice around by 0.12, so that it looks broken off.
            return new(cos * reach, up < 0.1f ? 0 : up < 0.6f ? 0.5f : 1.35f + 0.12f * MathF.Sin(around * MathF.Tau * 2), sin * reach);
        }, 30);
        // The rings of the cut, from the outside in. Each starts at the radius and height where
        // the last one ended, and the innermost goes to zero and closes the top.
        model.In(0, 1.3f, 0).Paint(wood.Cut).Lathe([new(1.2f, 0), new(0.8f, 0.02f)], 14)
            .Paint(wood.Ring).Lathe([new(0.8f, 0.02f), new(0.7f, 0.02f)], 14)
            .Paint(wood.Cut).Lathe([new(0.7f, 0.02f), new(0.36f, 0.03f)], 14)
            .Paint(wood.Ring).Lathe([new(0.36f, 0.03f), new(0, 0.03f)], 14);
        // The door is measured from the ground again. Frame, panel and knob lie at 1.28, 1.34 and
        // 1.4, each further out than the one before, or the frame would cover the others.
        model.In(Matrix4x4.Identity).Paint(0x4A2415).Box(new(1.28f, 0.42f, 0.1f), new(0.12f, 0.8f, 0.6f), 0.05f).Paint(Palette.Green)
            .Box(new(1.34f, 0.4f, 0.1f), new(0.08f, 0.7f, 0.48f), 0.03f)
            .Paint(Palette.Brass).Blob(new(1.4f, 0.4f, 0.25f), 0.05f, detail: 1);
        return model.In(-0.5f, 1.3f, 0.6f).Add(Nature.Mushroom())
            .In(-0.2f, 1.3f, 0.85f, 0, 0.7f).Add(Nature.Mushroom()).In(Matrix4x4.Identity).Build();
    }

    /// <summary>A mossy trunk along z.</summary>
    public static Mesh OldLog()
    {
        var wood = TreeKind.Redwood.Wood;
        var model = new ModelBuilder().Paint(Tint.Darker(wood.Bark, 0.25f), wood.Bark, speckle: 0.12f)
            .Tube(new(0, 0.4f, -1.9f), new(0, 0.36f, 1.9f), 0.46f, 0.38f, 9, 0.02f);
        // The dark disc sticks out 0.03 beyond the trunk's end and is narrower than it, so the log
        // looks hollow from this side.
        model.Paint(0x4A2415).Tube(new(0, 0.4f, -1.93f), new(0, 0.4f, -1.8f), 0.32f, -1, 9, 0);
        // The moss is sunk into the trunk, and just its upper part shows. It sits at the height of
        // the bark there, so it must move if the trunk does.
        model.Paint(0x5C9A3C, 0x9FD35E).Blob(new(0, 0.72f, -0.5f), new Vector3(0.36f, 0.16f, 0.8f), 0.15f, 2, 1, 0.4f)
            .Blob(new(0.1f, 0.68f, 1.0f), new Vector3(0.3f, 0.14f, 0.4f), 0.15f, 1, 2, 0.4f);
        return model.In(0.3f, 0.62f, 0.35f).Add(Nature.Mushroom()).In(Matrix4x4.Identity).Build();
    }

    /// <summary>Opens towards +x.</summary>
    public static Mesh Tent(uint color)
    {
        var model = new ModelBuilder();
        // Four strips of 0.64 on each of the two sides, coloured and white in turn, from x = -1.25
        // to 1.31.
        for (var i = 0; i < 4; i++)
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                model.Paint(i % 2 == 0 ? Tint.Darker(color, 0.05f) : Palette.White, i % 2 == 0 ? color : Palette.White)
                    .Sheet(1, 4, (along, up) =>
                {
                    // One side runs along x backwards, so that the faces of both look outwards.
                    // The function reads the loop's own i, so Sheet has to call it before the loop
                    // goes on.
                    var x = -1.25f + (i + (side > 0 ? 1 - along : along)) * 0.64f;
                    // From the ground at z = 1.3 or -1.3 up to the ridge at 1.78, with the cloth
                    // sagging most in the middle: halfway up it is at 0.79 instead of 0.89.
                    return new(x, 1.78f * up - 0.1f * MathF.Sin(up * MathF.PI), side * 1.3f * (1 - up));
                });
        model.Gable(-1.15f, 0, 0, 2.3f, 1.7f, color);
        // A dark plate stands for the inside, turned so that it faces along x. It is set back from
        // the edge of the cloth, and the flap below shares its transform.
        model.In(ModelBuilder.Turn(90) * Matrix4x4.CreateTranslation(0.9f, 0, 0))
            .Paint(0x5A3A2A).Plate([new(-1.0f, 0.02f), new(1.0f, 0.02f), new(0, 1.5f)], 0.04f, 0);
        model.Paint(Palette.White).Plate([new(0.15f, 0), new(1.08f, 0), new(0.05f, 1.6f)], 0.1f, 0.01f).In(Matrix4x4.Identity);
        return model.Paint(Palette.PlankDark).Beam(new(1.3f, 1.78f, 0), new(-1.3f, 1.78f, 0), 0.09f, 0.09f, 0).Build(0.8f);
    }

    /// <summary>A fire with logs to sit on.</summary>
    public static Structure Campfire()
    {
        var seats = new ModelBuilder();
        // Moved out first and turned afterwards, so a log swings round the fire and lies crosswise
        // to it. The uneven angles leave the widest gap, 140 degrees, between the last log and the
        // first.
        foreach (var yaw in (ReadOnlySpan<float>)[100, 200, 320])
            seats.In(Matrix4x4.CreateTranslation(0, 0, 1.7f) * ModelBuilder.Turn(yaw))
                .Paint(0x7B4630, 0x93603C).Tube(new(-0.7f, 0.2f, 0), new(0.7f, 0.2f, 0), 0.22f, -1, 8, 0.02f)
                .Paint(0xF7CE8E).Tube(new(0.66f, 0.2f, 0), new(0.72f, 0.2f, 0), 0.17f, -1, 8, 0);
        return Fire().Add("", seats.In(Matrix4x4.Identity).Build(0.7f), 0, 0, 0);
    }

    /// <summary>Flames between stones.</summary>
    public static Structure Fire()
    {
        var model = new ModelBuilder();
        for (var i = 0; i < 8; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
            model.Paint(Palette.StoneDark, Palette.Stone)
                .Blob(new(sin * 0.6f, 0.1f, cos * 0.6f), new Vector3(0.2f, 0.16f, 0.2f), 0.15f, 1, i, 0);
        }
        // Each stick runs through the middle, so three of them at 60 degrees already point in six
        // directions.
        for (var i = 0; i < 3; i++)
            model.In(0, 0, 0, i * 60).Paint(0x5A3A2A, 0x7D4A2C).Tube(new(-0.45f, 0.1f, 0), new(0.45f, 0.24f, 0), 0.08f, -1, 6, 0);
        var fire = new Structure(model.In(Matrix4x4.Identity).Build(0.7f));
        foreach (var (i, color) in new[] { Palette.Red, Palette.Orange, 0xFFE27Au }.Index())
        {
            // Red, orange and yellow flames at 1, 0.74 and 0.48 of the size, each set a little
            // aside from the last.
            var size = 1 - i * 0.26f;
            var flame = new ModelBuilder().Paint(Tint.Darker(color, 0.05f), color, Palette.Lantern)
                .Lathe([new(0, 0), new(0.3f * size, 0.2f * size), new(0.2f * size, 0.6f * size), new(0, 1.05f * size)], 7, 30).Build(0);
            fire.Add("Flame", flame, 0.16f * i, 0.1f, -0.12f * i, Flicker(i), false);
        }
        return fire;

        // The index comes in as a parameter, so every flame keeps its own and they flicker out of
        // step. The height swings between 0.84 and 1.16 and is scaled before the rotations; as the
        // flame is modelled from y = 0, its foot stays in place.
        static Func<float, Matrix4x4> Flicker(int i) => time =>
            Matrix4x4.CreateScale(1, 1 + 0.16f * MathF.Sin(time * 9 + i * 2), 1)
                * Matrix4x4.CreateRotationZ(0.12f * MathF.Sin(time * 6 + i * 1.3f)) * Matrix4x4.CreateRotationY(time * 2 + i);
    }

    /// <summary>A ranger's tower of timber, 7 high, with a flag.</summary>
    public static Structure LookoutTower()
    {
        var model = new ModelBuilder().Paint(Palette.Beam, Palette.PlankDark);
        // The legs lean inwards, from 1.25 at the ground to 0.85 just under the deck.
        foreach (var (x, z) in new[] { (-1, -1), (1, -1), (-1, 1), (1, 1) })
            model.Beam(new(x * 1.25f, 0, z * 1.25f), new(x * 0.85f, 4.1f, z * 0.85f), 0.2f, 0.2f, 0.03f);
        model.Paint(Palette.Plank);
        foreach (var low in (ReadOnlySpan<float>)[0.3f, 2.1f])
        {
            // The braces follow the lean of the legs, about 0.1 for each unit of height: the lower
            // ones go from 1.19 to 1.02, the upper ones from 1.01 to 0.84. A change to the legs
            // has to be repeated here.
            var (wide, slim) = (1.22f - low * 0.1f, 1.22f - (low + 1.7f) * 0.1f);
            // A cross on the +x side; the next pair makes one on the -z side.
            model.Beam(new(wide, low, -wide), new(slim, low + 1.7f, slim), 0.1f, 0.1f, 0)
                .Beam(new(wide, low, wide), new(slim, low + 1.7f, -slim), 0.1f, 0.1f, 0);
            model.Beam(new(-wide, low, -wide), new(slim, low + 1.7f, -slim), 0.1f, 0.1f, 0)
                .Beam(new(wide, low, -wide), new(-slim, low + 1.7f, -slim), 0.1f, 0.1f, 0);
        }
        model.Deck(0, 4.2f, 0, 2.6f, 2.6f, 6).Paint(Tint.Darker(Palette.Plank, 0.1f), Palette.PlankLight)
            .Box(new(-0.15f, 4.95f, 0), new(1.7f, 1.4f, 1.8f), 0.05f);
        // The cabin's walls lie at x = 0.7 and z = -0.9, and both windows are set 0.02 in front of
        // them.
        model.Window(0.72f, 5.05f, 0, 1.2f, 0.6f, Palette.White)
            .SideWindow(-0.15f, 5.05f, -0.92f, 1.1f, 0.6f, Palette.White).Paint(Palette.PlankDark);
        foreach (var z in (ReadOnlySpan<float>)[-1.25f, 0, 1.25f])
            model.Beam(new(1.25f, 4.2f, z), new(1.25f, 4.85f, z), 0.09f, 0.09f, 0);
        model.Beam(new(1.25f, 4.82f, -1.3f), new(1.25f, 4.82f, 1.3f), 0.1f, 0.1f, 0)
            .Beam(new(-1.2f, 4.82f, -1.25f), new(1.25f, 4.82f, -1.25f), 0.1f, 0.1f, 0);
        // A lathe with four sides gives a pyramid, and the eighth of a turn sets its sides
        // parallel to the cabin's walls.
        model.In(Matrix4x4.CreateRotationY(MathF.PI / 4) * Matrix4x4.CreateTranslation(-0.1f, 5.62f, 0))
            .Paint(Tint.Darker(Palette.Red, 0.1f), Palette.Red).Lathe([new(1.75f, 0), new(0.1f, 1.05f)], 4, 10);
        // Ladder
        model.In(Matrix4x4.Identity).Paint(Palette.PlankLight).Beam(new(1.62f, 0, 0.2f), new(1.2f, 4.2f, 0.2f), 0.08f, 0.08f, 0)
            .Beam(new(1.62f, 0, 0.75f), new(1.2f, 4.2f, 0.75f), 0.08f, 0.08f, 0);
        // The rungs move inwards by 0.045 for each 0.43 of height, as the rails lean. The last is
        // at 3.79, within reach of the deck.
        for (var i = 0; i < 9; i++)
            model.Beam(new(1.6f - i * 0.045f, 0.35f + i * 0.43f, 0.2f), new(1.6f - i * 0.045f, 0.35f + i * 0.43f, 0.75f), 0.07f, 0.07f, 0);
        model.Paint(Palette.White).Beam(new(-0.1f, 6.5f, 0), new(-0.1f, 7.9f, 0), 0.07f, 0.07f, 0);
        return new Structure(model.Build())
            .Add("Flag", Waterside.Flag(Palette.Yellow, 1.1f), -0.1f, 7.4f, 0, Motion.Sway(Vector3.UnitY, 14, 1.9f));
    }

    /// <summary>A cliff 5.5 high that faces +x; water falls from it into the pool in front.</summary>
    public static Structure Waterfall(Land land)
    {
        var model = new ModelBuilder();
        // The five tall rocks form the cliff. The middle one stands furthest back and leaves the
        // gap for the water; the last two are boulders beside the pool.
        foreach (var (i, (x, z, width, height)) in new[] { (-1.2f, -3.6f, 2.0f, 3.4f), (-1.5f, -1.9f, 1.8f, 5.2f), (-2.2f, 0f, 2.2f, 5.0f),
            (-1.4f, 2.1f, 1.9f, 5.6f), (-1.0f, 3.9f, 1.9f, 3.8f), (0.2f, -3.2f, 1.0f, 1.3f), (0.4f, 3.3f, 1.1f, 1.6f) }.Index())
        {
            model.Paint(Tint.Darker(Palette.StoneDark, 0.1f), Tint.Lighter(Palette.Stone, 0.1f), speckle: 0.1f)
                .Blob(new(x, height * 0.36f, z), new Vector3(width * 0.82f, height * 0.66f, width * 0.8f), 0.2f, 2, i, 0);
            // Green grows on the tall rocks alone. The limit of 3 lies between the lowest cliff,
            // 3.4, and the highest boulder, 1.6.
            if (height > 3)
                model.Paint(land.Bush.Low, land.Bush.High, speckle: 0.08f)
                    .Blob(new(x - 0.1f, height * 0.98f, z), new Vector3(width * 0.7f, 0.4f, width * 0.66f), 0.14f, 2, i, 0.4f);
        }
        var fall = new Structure(model.Build());
        // A sheet of water over the edge, with streaks that run down on it
        fall.Add("", new ModelBuilder().Paint(land.Water, Tint.Lighter(land.Water, 0.5f)).Sheet(4, 10, Curtain).Build(0), 0, 0, 0);
        var streak = new ModelBuilder().Paint(Palette.White).Box(Vector3.Zero, new(0.06f, 0.7f, 0.12f), 0).Build(0);
        // One mesh serves all the streaks. They are set 0.05 in front of the water, or they would
        // be half hidden in it.
        for (var i = 0; i < 14; i++)
            fall.Add("Streak", streak, 0.05f, 0, 0, Fall(i), false);
        var spray = new ModelBuilder().Paint(0xE6FBFF, Palette.White).Blob(Vector3.Zero, 0.34f, 0.1f, 2, 1, 0.7f).Build(0);
        // The puffs stand in a zigzag along the foot of the fall, and their different last
        // arguments keep them from rising together.
        for (var i = 0; i < 6; i++)
            fall.Add("Spray", spray, 0.62f + 0.14f * (i % 2), 0.02f,
                -1.05f + i * 0.42f, Motion.Slide(new(0, 0.12f, 0), 0.7f, i * 0.29f), false);
        return fall;

        // Turns a place on the sheet, both values from 0 to 1, into a point. At up = 0 the water
        // is 0.55 in front, close to the ground and 2.8 wide; above 0.84 it bends back over the
        // edge, to x = -0.7 and y = 4.3 at the top. The sine makes it level out there.
        static Vector3 Curtain(float side, float up) => new(
            0.55f - 0.45f * up - 5 * MathF.Max(0, up - 0.84f),
            4.5f * MathF.Sin(MathF.Min(1, up * 1.08f) * 1.5f + 0.05f) - 0.2f, 1.25f * (2 * side - 1) * (1.12f - 0.3f * up));

        // The remainder runs from 0 to 1 every 0.9 of time, so up goes from 0.85, at the edge, to
        // 0 and then jumps back. For i = 0 at time 0.45 it is 0.425. Each streak has its own
        // column and a start shifted by 0.37. As Curtain gives the place, the streaks follow the
        // sheet when its shape changes.
        static Func<float, Matrix4x4> Fall(int i) => time =>
            Matrix4x4.CreateTranslation(Curtain((i + 0.5f) / 14, 0.85f * (1 - (time / 0.9f + i * 0.37f) % 1)));
    }

    /// <summary>
    /// The two bushes overlap in the middle and reach z = 1.18 either way, so pieces set two units
    /// apart grow into each other.
    /// </summary>
    public static Mesh Hedge(Land land, int seed = 0) =>
        new ModelBuilder().Paint(land.Bush.Low, land.Bush.High, speckle: 0.08f)
            .Blob(new(0, 0.45f, -0.5f), new Vector3(0.5f, 0.62f, 0.68f), 0.08f, 2, seed, 0.4f)
            .Blob(new(0, 0.45f, 0.5f), new Vector3(0.52f, 0.58f, 0.68f), 0.08f, 2, seed + 1, 0.4f).Build();

    /// <summary>Autumn leaves, raked together.</summary>
    public static Mesh LeafPile(int seed = 0)
    {
        var model = new ModelBuilder();
        foreach (var (x, z, size, low, high) in new[] { (0f, 0f, 0.62f, 0xC9532Au, 0xFF9A3Fu),
            (0.4f, 0.3f, 0.45f, 0x9C2F3Cu, 0xE0614Au), (0.3f, -0.4f, 0.4f, 0xE59A25u, 0xFFE066u) })
            model.Paint(low, high, speckle: 0.25f).Blob(new(x, 0.06f, z), new Vector3(size, size * 0.62f, size), 0.16f, 2, seed, 0);
        // Loose leaves around the heaps; x and z use different keys, or the leaves would lie along
        // a diagonal.
        for (var i = 0; i < 7; i++)
            model.In(Chance.Between(-1, 1, i, seed), 0.02f, Chance.Between(-1, 1, i, seed + 1), i * 70)
                .Paint(i % 2 == 0 ? 0xE0614Au : 0xFFC23Cu).Box(Vector3.Zero, new(0.16f, 0.02f, 0.11f), 0);
        return model.In(Matrix4x4.Identity).Build(0.4f);
    }

    /// <summary>Two units of dry stone wall along z.</summary>
    public static Mesh StoneWall(int seed = 0)
    {
        var model = new ModelBuilder();
        for (var i = 0; i < 7; i++)
        {
            // Four stones below and three above. The lower joints are near -0.51, -0.01 and 0.49,
            // the upper ones at -0.33 and 0.33, so none lies over another. The upper row is
            // narrower and sinks 0.02 into the lower.
            var high = i >= 4;
            model.Paint(Palette.StoneDark, Tint.Mix(Palette.Stone, Palette.StoneDark, 0.6f * Chance.At(i, seed)))
                .Box(new(0, high ? 0.52f : 0.18f, high ? -0.66f + (i - 4) * 0.66f : -0.76f + i * 0.5f),
                    new(high ? 0.42f : 0.52f, 0.36f, high ? 0.64f : 0.49f), 0.07f);
        }
        return model.Build(0.8f);
    }
}
