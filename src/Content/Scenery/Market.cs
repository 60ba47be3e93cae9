/*
 * Builds the market's models in code: stall, café table, bunting, ice cart, carousel, planter and
 * gate. Still things come back as one Mesh, while those with moving pieces come back as a
 * Structure whose named parts carry a Motion. A method chains calls on a ModelBuilder, where Paint
 * and In set the colour and frame for the shapes that follow, so the order of calls matters.
 * Canopy is shared by the sunshade and the carousel's roof, and the colours of flags, balloons,
 * scoops and horses come from one array.
 */
using System;

namespace Quillmar.Content;

/// <summary>What makes a town's square worth a stroll. Nothing here is pink: that colour belongs to the player's shops.</summary>
static class Market
{
    /// <summary>
    /// The carousel takes one entry for each of its six horses and the ice cart indexes the first
    /// five, both without wrapping, so a shorter array would make them throw. Only the flags wrap
    /// round.
    /// </summary>
    static readonly uint[] colors = [Palette.Red, Palette.Yellow, Palette.Teal, Palette.Blue, Palette.Orange, Palette.Purple];

    /// <summary>Crates of fruit under a striped roof; it faces +x.</summary>
    public static Mesh Stall(uint awning, params ReadOnlySpan<uint> fruit)
    {
        var model = new ModelBuilder().Paint(Palette.PlankDark, Palette.Plank)
            .Box(new(0.55f, 0.32f, 0), new(1, 0.64f, 2.5f), 0.05f).Paint(Palette.White);
        // The posts follow the slope of the roof: at x = -0.9 they are 2.2 + 0.27 = 2.47 long, at
        // x = 0.2 only 2.14.
        foreach (var (x, z) in new[] { (-0.9f, -1.2f), (-0.9f, 1.2f), (0.2f, -1.2f), (0.2f, 1.2f) })
            model.Box(new(x, 1.1f, z), new(0.1f, 2.2f - x * 0.3f, 0.1f), 0);
        model.Awning(-1.1f, 2.45f, 0, 1.5f, 2.8f, 7, awning, 0.4f);
        // Crates sit 0.76 apart, and i - 1 centres a row of three at -0.76, 0 and 0.76. Another
        // count would still start at -0.76, and no fruit leaves the counter bare. The tilt comes
        // before the move, so a crate leans down towards +x about its own origin instead of
        // swinging round the stall's.
        for (var i = 0; i < fruit.Length; i++)
            model.In(Matrix4x4.CreateRotationZ(-0.2f) * Matrix4x4.CreateTranslation(0.66f, 0.56f, (i - 1) * 0.76f))
                .Add(Farmland.Crate(fruit[i]));
        return model.Build(0.7f);
    }

    /// <summary>A round table for two under a sunshade.</summary>
    public static Mesh CafeTable(uint color)
    {
        var model = new ModelBuilder().Paint(Palette.White)
            .Lathe([new(0.25f, 0), new(0.06f, 0.08f), new(0.06f, 0.66f), new(0.52f, 0.68f), new(0.52f, 0.75f), new(0, 0.75f)], 12, 30)
            .Tube(new(0, 0.7f, 0), new(0, 2.3f, 0), 0.04f, -1, 5, 0);
        // One pass for each seat, at z = -0.85 and 0.85; the back is farther out, at 1.08, so that
        // both guests face the table.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            model.Paint(Tint.Darker(color, 0.15f), color).Box(new(0.15f, 0.23f, side * 0.85f), new(0.46f, 0.46f, 0.46f), 0.06f, 1.2f)
                .Box(new(0.15f, 0.68f, side * 1.08f), new(0.48f, 0.5f, 0.09f), 0.03f);
        // The canopy peaks at 1.95 + 0.45 = 2.4, which hides the end of the pole at 2.3.
        return model.In(0, 1.95f, 0).Canopy(1.05f, 0.45f, 10, color).Build(0.6f);
    }

    /// <summary>A round roof in stripes, above the frame's origin.</summary>
    public static ModelBuilder Canopy(this ModelBuilder model, float radius, float height, int stripes, uint color)
    {
        // White takes the odd stripes, so the count must be even or two coloured stripes meet
        // where the circle closes. The lambda reads the loop's own i, so it has to be run before
        // the loop moves on.
        for (var i = 0; i < stripes; i++)
            model.Paint(i % 2 == 0 ? color : Palette.White).Sheet(1, 2, (side, up) =>
            {
                // A stripe's edge at side = 1 has the same angle as the next one's at side = 0,
                // which leaves no gap between them.
                var (sin, cos) = MathF.SinCos((i + side) * MathF.Tau / stripes);
                // The reach falls from the full radius at the rim to 0 at the top. Halfway up it
                // is 1 - 0.1 - 0.3 = 0.6 of the radius, while the height is already 0.71 of the
                // whole, and that gives the roof its bulge.
                var reach = radius * (1 - up * up * 0.4f - up * 0.6f);
                return new(reach * cos, height * MathF.Sqrt(up), reach * sin);
            });
        return model;
    }

    /// <summary>Two poles, six units apart along z, and the flags between them.</summary>
    public static Structure Bunting()
    {
        const int Flags = 10;
        var (poles, line) = (new ModelBuilder(), new ModelBuilder());
        foreach (var z in (ReadOnlySpan<float>)[-3, 3])
            poles.Paint(Palette.White).Tube(new(0, 0, z), new(0, 3, z), 0.07f, 0.055f, 6, 0)
                .Paint(Palette.Brass, 0.8f).Blob(new(0, 3.05f, z), 0.11f, detail: 1, softness: 1);
        // The frame goes back to identity first, since the flag before left its own behind and the
        // next piece of line would be drawn in it. Flags hang at i + 0.5, the middle of a piece,
        // and are turned by 90 to lie along the line.
        for (var i = 0; i < Flags; i++)
            line.In(Matrix4x4.Identity).Paint(Palette.White).Beam(At(i), At(i + 1), 0.04f, 0.04f, 0)
                .In(0, At(i + 0.5f).Y, At(i + 0.5f).Z, 90).Paint(colors[i % colors.Length])
                .Plate([new(-0.23f, 0), new(0, -0.5f), new(0.23f, 0)], 0.03f, 0);
        // The line is modelled with its ends at y = 0 and lifted to 2.9 as a part. Its ends thus
        // lie on the z axis of the sway and stay at the poles while the sagging middle swings.
        return new Structure(poles.Build(0)).Add("Flags", line.Build(0), 0, 2.9f, 0, Motion.Sway(Vector3.UnitZ, 12, 2.6f));

        // A parabola that is 0 at both ends: At(0) is at z = -3, At(10) at z = 3, and At(5) hangs
        // lowest, at -1.8 * 0.5 * 0.5 = -0.45.
        static Vector3 At(float flag) => new(0, -1.8f * flag / Flags * (1 - flag / Flags), 6 * flag / Flags - 3);
    }

    /// <summary>A cart of ice cream with balloons tied to it.</summary>
    public static Structure IceCart()
    {
        // The tube is 1 long and the body only 0.85 wide, so its two ends stick out as a pair of
        // wheels. Its radius equals its height of 0.3, so it touches the ground.
        var cart = new ModelBuilder().Paint(Tint.Darker(Palette.Teal, 0.1f), Palette.Teal, 0.2f)
            .Box(new(0, 0.58f, 0), new(0.85f, 0.66f, 1.4f), 0.1f).Paint(Palette.White).Box(new(0, 0.93f, 0), new(0.95f, 0.08f, 1.5f), 0.03f)
            .Tube(new(-0.5f, 0.3f, 0.2f), new(0.5f, 0.3f, 0.2f), 0.3f, -1, 10, 0.02f);
        var balloons = new ModelBuilder();
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 1.26f);
            // Steps of 1.26 are about a fifth of a circle, and i % 3 gives heights of 1.35, 1.65,
            // 1.95, 1.35 and 1.65, so that neighbours don't hang level.
            var top = new Vector3(sin * 0.36f, 1.35f + 0.3f * (i % 3), cos * 0.36f);
            balloons.Paint(Palette.White).Beam(Vector3.Zero, top, 0.025f, 0.025f, 0)
                .Paint(colors[i], 0.6f).Blob(top, new Vector3(0.26f, 0.31f, 0.26f), softness: 1);
            if (i < 3)
                cart.Paint(i == 0 ? Palette.Hair : colors[i - 1]).Blob(new(0.1f, 1, 0.45f - i * 0.36f), 0.16f, detail: 1, softness: 1);
        }
        // The strings all start at the balloons' own origin, which the part puts at the cart's
        // corner, so the bunch sways about its knot.
        return new Structure(cart.Build(0.6f))
            .Add("Balloons", balloons.Build(0), -0.3f, 0.9f, -0.6f, Motion.Sway(Vector3.Normalize(new(1, 0, 1)), 7, 3.4f));
    }

    /// <summary>Six horses go round and up and down under a striped roof.</summary>
    public static Structure Carousel()
    {
        var floor = new ModelBuilder().Paint(Palette.Red).Lathe([new(2.3f, 0), new(2.3f, 0.34f)], 18)
            .Paint(Palette.PlankLight).Lathe([new(2.3f, 0.34f), new(0, 0.34f)], 18)
            .Paint(Palette.Brass, 0.6f).Tube(new(0, 0.3f, 0), new(0, 3, 0), 0.3f, -1, 10, 0);
        var roof = new ModelBuilder().In(0, 2.9f, 0).Canopy(2.1f, 0.9f, 14, Palette.Red).Paint(Palette.Brass, 0.6f)
            .Lathe([new(2.1f, -0.2f), new(2.12f, 0.02f)], 14).Blob(new(0, 1, 0), 0.2f, softness: 1);
        var ride = new Structure(floor.Build(0.5f)).Add("Roof", roof.Build(0), 0, 0, 0, Motion.Spin(Vector3.UnitY, 30));
        for (var i = 0; i < 6; i++)
        {
            // The horse is modelled about its own origin and raised by 1.05 below, so at rest its
            // pole runs from 0.35, just over the floor at 0.34, to 2.95, just past the rim of the
            // roof at 2.9.
            var horse = new ModelBuilder().Paint(Palette.Brass, 0.6f).Tube(new(0, -0.7f, 0), new(0, 1.9f, 0), 0.04f, -1, 5, 0)
                .Paint(Palette.White).Box(Vector3.Zero, new(0.3f, 0.32f, 0.8f), 0.1f)
                .Beam(new(0, 0.05f, 0.3f), new(0, 0.5f, 0.45f), 0.2f, 0.22f).Box(new(0, 0.48f, 0.58f), new(0.2f, 0.2f, 0.36f), 0.06f)
                .Beam(new(0, -0.1f, 0.3f), new(0, -0.45f, 0.48f), 0.24f, 0.1f, 0)
                .Beam(new(0, -0.1f, -0.3f), new(0, -0.45f, -0.48f), 0.24f, 0.1f, 0)
                .Paint(colors[i]).Box(new(0, 0.08f, -0.04f), new(0.35f, 0.24f, 0.36f), 0.04f)
                .Beam(new(0, 0.2f, 0.22f), new(0, 0.62f, 0.36f), 0.08f, 0.14f, 0);
            // The rise comes first and the circle then carries it round. A shift of i / 6 spaces
            // the horses evenly, and i * 0.5 keeps neighbours from rising together.
            ride.Add("Horse", horse.Build(0), 0, 1.05f, 0,
                Motion.Slide(new(0, 0.16f, 0), 2, i * 0.5f).Then(Motion.Circle(1.7f, 12, i / 6f)));
        }
        return ride;
    }

    /// <summary>A tree in a round bed of stone.</summary>
    public static Mesh Planter(TreeKind kind, Land land) => new ModelBuilder().Paint(Palette.StoneDark, Palette.Plaster)
        .Lathe([new(0.95f, 0), new(0.92f, 0.36f), new(0.76f, 0.36f), new(0.74f, 0.26f)], 12, 30)
        .Paint(land.Grass).Lathe([new(0.76f, 0.28f), new(0, 0.32f)], 12)
        .In(0, 0.25f, 0, 0, 0.9f).Add(Trees.Standing(kind, land)).Build(0.3f);

    /// <summary>A gatehouse with a passage along x, out of which visitors step into the town.</summary>
    public static Mesh Gate()
    {
        var model = new ModelBuilder();
        // The two rooms leave the middle open. One box round both would close the passage, which
        // is why Scenery names the gate among the things without a collider.
        foreach (var z in (ReadOnlySpan<float>)[-1.15f, 1.15f])
            model.Room(0, z, 2.6f, 0.4f, 2.2f);
        return model.Gable(1.25f, 2.2f, 0, 2.7f, 1).Gable(-1.25f, 2.2f, 0, 2.7f, 1)
            .Roof(new(0, 2.15f, 0), 3.2f, 3.5f, 1.2f, Palette.Teal).Build();
    }
}
