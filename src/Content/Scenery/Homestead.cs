/*
 * Builds the things around a house and a woodyard, nearly all as single meshes that stand still.
 * Only WashingLine returns a Structure, since its clothes sway. The pieces made of logs take their
 * bark and cut colours from Wood.Plain, so they match one another. Details such as cut ends, hoops
 * and bands are shapes made slightly larger or longer than what they lie on, so that they show;
 * resize the one and the other must follow. No method keeps state, and a placement set by In lasts
 * until the next.
 */
using System;

namespace Quillmar.Content;

/// <summary>What lies about where people live and work with wood.</summary>
static class Homestead
{
    /// <summary>Firewood between stakes, its cut ends towards +x.</summary>
    public static Mesh Woodpile()
    {
        var (model, wood) = (new ModelBuilder(), Wood.Plain);
        for (var row = 0; row < 3; row++)
            for (var i = 0; i < 5 - row; i++)
            {
                // Rows hold 5, 4 and 3 logs, centred on z = 0. Row 0 runs from -0.66 to 0.66 and
                // row 1 from -0.495 to 0.495, so upper logs lie in the gaps below. Dividing by 2f
                // matters: whole numbers would push row 1 off centre.
                var at = new Vector3(Chance.Between(-0.06f, 0.06f, i, row), 0.17f + row * 0.28f, (i - (4 - row) / 2f) * 0.33f);
                // The cut wood is thinner than the bark and ends 0.02 further out, which leaves a
                // ring of bark around it. Only the +x end has one.
                model.Paint(Tint.Darker(wood.Bark, 0.15f), wood.Bark)
                    .Tube(at - new Vector3(0.42f, 0, 0), at + new Vector3(0.42f, 0, 0), 0.165f, -1, 7, 0)
                    .Paint(wood.Cut).Tube(at + new Vector3(0.4f, 0, 0), at + new Vector3(0.44f, 0, 0), 0.125f, -1, 6, 0);
            }
        // The outer logs reach 0.66 + 0.165 = 0.825, and the stakes begin at 0.85. A longer bottom
        // row would run through them.
        return model.Paint(Palette.Beam, Palette.PlankDark).Box(new(0, 0.3f, -0.9f), new(0.12f, 0.6f, 0.1f), 0)
            .Box(new(0, 0.3f, 0.9f), new(0.12f, 0.6f, 0.1f), 0).Build(0.7f);
    }

    /// <summary>The axe was left in it.</summary>
    public static Mesh ChoppingBlock()
    {
        var wood = Wood.Plain;
        // The axe head reaches down to 0.57 - 0.15 = 0.42, below the block's top at about 0.46, so
        // the blade sticks in the wood.
        var model = new ModelBuilder().Paint(Tint.Darker(wood.Bark, 0.15f), wood.Bark, speckle: 0.1f)
            .Lathe([new(0.42f, 0), new(0.35f, 0.14f), new(0.34f, 0.46f)], 9)
            .Paint(wood.Cut).Lathe([new(0.34f, 0.46f), new(0, 0.47f)], 9)
            .Paint(Palette.Red).Beam(new(0, 0.6f, 0), new(0, 1.0f, -0.62f), 0.08f, 0.08f)
            .Paint(Palette.SteelDark, Palette.Steel, 0.6f).Box(new(0, 0.57f, 0.02f), new(0.07f, 0.3f, 0.26f), 0.02f);
        foreach (var (x, z, yaw) in new[] { (0.6f, 0.2f, 20f), (0.3f, 0.62f, 100) })
            model.In(x, 0, z, yaw).Paint(wood.Ring, wood.Cut).Box(new(0, 0.08f, 0), new(0.18f, 0.16f, 0.44f), 0.03f, 0.6f);
        return model.Build(0.6f);
    }

    /// <summary>Two barrels and a crate.</summary>
    public static Mesh Barrels()
    {
        var model = new ModelBuilder();
        foreach (var (x, z, color) in new[] { (-0.1f, -0.55f, Palette.Plank), (-0.3f, 0.22f, Palette.Teal) })
        {
            // The profile goes over the rim at 0.9 and back in at 0.85, which makes a lid set 0.05
            // deep.
            model.In(x, 0, z).Paint(Tint.Darker(color, 0.2f), color)
                .Lathe([new(0.3f, 0), new(0.38f, 0.3f), new(0.38f, 0.6f), new(0.31f, 0.9f),
                    new(0.26f, 0.9f), new(0.26f, 0.85f), new(0, 0.85f)], 10, 40);
            // Still in the barrel's placement. The hoops follow its bulge about 0.02 outside: at
            // height 0.24 the barrel measures 0.364 and the hoop 0.385.
            model.Paint(Palette.Iron).Lathe([new(0.365f, 0.16f), new(0.385f, 0.24f)], 10)
                .Lathe([new(0.385f, 0.66f), new(0.365f, 0.74f)], 10);
        }
        // The band on the next line relies on this placement too. It is 0.61 wide against the
        // crate's 0.58 and so stands out by 0.015 a side.
        model.In(0.42f, 0, 0.5f, 20).Paint(Palette.Plank, Palette.PlankLight).Box(new(0, 0.28f, 0), new(0.58f, 0.56f, 0.58f), 0.03f);
        return model.Paint(Palette.PlankDark).Box(new(0, 0.29f, 0), new(0.61f, 0.57f, 0.12f), 0).Build(0.7f);
    }

    /// <summary>A trunk on two trestles, along z, over its sawdust.</summary>
    public static Mesh Sawhorse()
    {
        var wood = Wood.Plain;
        var model = new ModelBuilder().Paint(Palette.PlankDark, Palette.PlankLight);
        // Mirrored, the slanting leg makes a cross at a height of about 0.575. The trunk, whose
        // underside is at 0.66, rests in the fork above it.
        foreach (var z in (ReadOnlySpan<float>)[-0.5f, 0.5f])
            model.Both(half => half.Beam(new(0.4f, 0, z), new(-0.24f, 0.92f, z), 0.11f, 0.11f, 0));
        model.Paint(Tint.Darker(wood.Bark, 0.15f), wood.Bark, speckle: 0.1f)
            .Tube(new(0, 0.86f, -0.95f), new(0, 0.86f, 0.95f), 0.2f, -1, 8, 0)
            .Paint(wood.Cut).Tube(new(0, 0.86f, -0.98f), new(0, 0.86f, 0.98f), 0.15f, -1, 7, 0)
            .Paint(Palette.Steel, 0.6f).Box(new(0.05f, 1.08f, 0.1f), new(0.95f, 0.2f, 0.04f), 0)
            .Paint(Palette.Red).Box(new(0.58f, 1.1f, 0.1f), new(0.22f, 0.26f, 0.09f), 0.03f);
        // The heap is centred on the ground, so only its upper half shows.
        return model.Paint(wood.Ring, wood.Cut, speckle: 0.1f)
            .Blob(new(0.25f, 0, 0.1f), new Vector3(0.5f, 0.16f, 0.42f), 0.15f, 1).Build(0.6f);
    }

    /// <summary>It hangs from its post towards +x. Its hat is small: people look down on it.</summary>
    public static Mesh Lantern() => new ModelBuilder().Paint(Palette.Beam, Palette.PlankDark)
        .Box(new(0, 0.98f, 0), new(0.16f, 1.96f, 0.16f), 0.03f, 0.8f).Beam(new(-0.12f, 1.86f, 0), new(0.48f, 1.86f, 0), 0.1f, 0.1f)
        .In(0.36f, 1.2f, 0).Paint(0xFFE9A0, 0xFFF6D0, Palette.Lantern).Box(new(0, 0.2f, 0), new(0.3f, 0.38f, 0.3f), 0.05f, 1.2f)
        .Paint(Palette.Iron).Box(new(0, 0, 0), new(0.32f, 0.06f, 0.32f), 0)
        .Lathe([new(0.13f, 0.38f), new(0.04f, 0.5f), new(0.03f, 0.66f)], 6).Build(0.5f);

    public static Mesh Signpost()
    {
        var model = new ModelBuilder().Paint(Palette.Beam, Palette.PlankDark).Box(new(0, 0.85f, 0), new(0.15f, 1.7f, 0.15f), 0.03f);
        // The plate is an arrow with its tip at x = 0.7. Yaws of -80 and 70 point the two boards
        // nearly opposite ways, and the white stripe shares the placement of its board.
        foreach (var (height, yaw, color) in new[] { (1.48f, -80f, Palette.Red), (1.12f, 70, Palette.Teal) })
            model.In(0.1f, height, 0, yaw).Paint(Tint.Darker(color, 0.1f), color)
                .Plate([new(-0.3f, -0.14f), new(0.5f, -0.14f), new(0.7f, 0), new(0.5f, 0.14f), new(-0.3f, 0.14f)], 0.08f, 0.02f)
                .Paint(Palette.White).Box(new(0.14f, 0, 0), new(0.56f, 0.06f, 0.1f), 0);
        return model.Build(0.5f);
    }

    public static Mesh Mailbox() => new ModelBuilder().Paint(Palette.PlankDark, Palette.Plank)
        .Box(new(0, 0.42f, 0), new(0.13f, 0.84f, 0.13f), 0.02f)
        .Paint(Tint.Darker(Palette.Blue, 0.1f), Palette.Blue, 0.2f).Box(new(0, 1, 0), new(0.48f, 0.34f, 0.32f), 0.11f)
        .Paint(Palette.White).Box(new(0.24f, 1, 0), new(0.03f, 0.06f, 0.18f), 0)
        .Paint(Palette.Red).Box(new(-0.08f, 1.18f, -0.17f), new(0.05f, 0.34f, 0.04f), 0)
        .Box(new(0.02f, 1.3f, -0.17f), new(0.18f, 0.12f, 0.04f), 0).Build(0.5f);

    /// <summary>Three units of line along z; the washing blows in the wind.</summary>
    public static Structure WashingLine()
    {
        var model = new ModelBuilder().Paint(Palette.PlankDark, Palette.PlankLight)
            .Box(new(0, 0.85f, -1.5f), new(0.12f, 1.7f, 0.12f), 0.02f).Box(new(0, 0.85f, 1.5f), new(0.12f, 1.7f, 0.12f), 0.02f);
        var line = new Structure(model.Paint(Palette.White).Box(new(0, 1.58f, 0), new(0.04f, 0.04f, 3), 0).Build(0.4f));
        foreach (var (z, color, hasSleeves) in new[] { (-0.9f, Palette.Red, true),
            (0.05f, Palette.White, false), (0.92f, Palette.Blue, true) })
        {
            // The cloth hangs down from y = 0, its upper edge, so it swings about the line and not
            // about its middle.
            var cloth = new ModelBuilder().Paint(Tint.Darker(color, 0.08f), color)
                .Box(new(0, -0.36f, 0), new(0.05f, 0.72f, hasSleeves ? 0.46f : 0.7f), 0);
            // The short wide box across the top turns a narrow cloth into a shirt; without it the
            // piece is a plain sheet, 0.7 wide.
            if (hasSleeves)
                cloth.Box(new(0, -0.12f, 0), new(0.05f, 0.24f, 0.84f), 0);
            // The tilt comes before the move, so the lower edge leans towards +x while the upper
            // stays on the line. With z in the last argument the three clothes do not share one
            // motion.
            line.Add("Washing", cloth.Build(0), Matrix4x4.CreateRotationZ(0.3f) * Matrix4x4.CreateTranslation(0, 1.58f, z),
                Motion.Sway(Vector3.UnitZ, 14, 2.3f, z * 0.2f));
        }
        return line;
    }

    /// <summary>A few boards that wait for the builders.</summary>
    public static Mesh Planks()
    {
        var model = new ModelBuilder();
        // Three boards lie below and two above: i / 3 is the layer, i % 3 the place in it. The
        // extra 0.16 puts the upper boards at x = -0.17 and 0.16, over the gaps of the lower ones.
        for (var i = 0; i < 5; i++)
            model.In(i % 3 * 0.33f - 0.33f + i / 3 * 0.16f, 0.06f + i / 3 * 0.11f, 0, Chance.Between(-7, 7, i))
                .Paint(i % 2 == 0 ? Palette.PlankLight : Palette.Plank).Box(Vector3.Zero, new(0.3f, 0.1f, 1.4f), 0.02f);
        return model.Build(0.6f);
    }
}
