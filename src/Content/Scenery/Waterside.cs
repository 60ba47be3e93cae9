/*
 * Builds the things of the shore: boats, jetties, water plants, animals, a lighthouse and harbour
 * gear. What stands still comes back as one Mesh; what moves comes back as a Structure, whose
 * parts each have a mesh, a place and a motion. The boats share Hull: the fishing boat scales it
 * up, and the sailing boat takes over the whole rowing boat. Nothing is kept between calls, but
 * within one call a mesh may serve several parts, as with the gulls. For things afloat, y = 0 is
 * the water.
 */
using System;

namespace Quillmar.Content;

/// <summary>What lies on beaches, ponds and quays.</summary>
static class Waterside
{
    /// <summary>Lies along z, afloat at the origin's height.</summary>
    public static Mesh RowingBoat(uint color)
    {
        // Two benches. The hull is still an unbuilt model here, so they and the oars become part
        // of the same mesh.
        var model = Hull(color).Paint(Palette.PlankDark, Palette.Plank)
            .Box(new(0, 0.34f, -0.5f), new(0.98f, 0.07f, 0.26f), 0.02f).Box(new(0, 0.34f, 0.45f), new(1.02f, 0.07f, 0.26f), 0.02f);
        // An oar is modelled on the +x side only, and Both makes the pair. The flat blade starts
        // at the very point where the shaft ends, so move the two together.
        return model.Both(half => half.Paint(Palette.PlankLight).Beam(new(0.2f, 0.42f, 0.9f), new(0.5f, 0.56f, -0.9f), 0.06f, 0.06f, 0)
            .Beam(new(0.5f, 0.56f, -0.9f), new(0.56f, 0.58f, -1.2f), 0.18f, 0.04f, 0)).Build(0.8f);
    }

    /// <summary>
    /// An open shell of two skins, a floor and a rim. It comes back unbuilt and without a
    /// transform, so that a caller can go on in the same coordinates.
    /// </summary>
    static ModelBuilder Hull(uint color)
    {
        var model = new ModelBuilder();
        foreach (var (inner, paint) in new[] { (false, color), (true, Palette.PlankLight) })
            model.Paint(Tint.Darker(paint, 0.18f), paint, inner ? 0 : 0.2f).Sheet(10, 3, (around, up) =>
            {
                // The two skins run round in opposite directions, so that their faces look
                // opposite ways: one is seen from outside, the other from within.
                var (sin, cos) = MathF.SinCos(MathF.Tau * (inner ? around : -around));
                // The root makes the sides bulge early: the width is 0.55 of the full one at the
                // keel, 0.775 a quarter of the way up and 1 at the rim. The inner skin keeps to
                // 0.88 of that.
                var wide = (inner ? 0.88f : 1) * (0.55f + 0.45f * MathF.Sqrt(up));
                // The squared cosine lifts both ends by 0.12 at the rim and leaves the middle low.
                // The inner skin lies 0.1 above the outer one, which gives the bottom its
                // thickness. The bow reaches z = 1.6 and the stern -1.35; the extra 0.25 sets in
                // where the cosine is zero, so no step shows in the side.
                return new(sin * 0.62f * wide, 0.46f * up + 0.12f * up * cos * cos - (inner ? -0.06f : 0.04f),
                    cos * (1.35f + (cos > 0 ? 0.25f : 0)) * wide);
            });
        model.Paint(Palette.PlankLight).Box(new(0, 0.1f, 0), new(0.7f, 0.06f, 1.6f), 0);
        model.Paint(Palette.White).Sheet(10, 1, (around, up) =>
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * around);
            // With a single row, up is just 0 or 1. The strip thus spans from 0.86 to 1.03 and
            // covers the gap between the skins, which end at 0.88 and 1. Its height repeats the
            // hull's curve, so change both together.
            var wide = up > 0.5f ? 1.03f : 0.86f;
            return new(sin * 0.62f * wide, 0.47f + 0.12f * cos * cos, cos * (1.35f + (cos > 0 ? 0.25f : 0)) * wide);
        });
        return model;
    }

    /// <summary>A fishing boat with a cabin and a mast, along z.</summary>
    public static Structure FishingBoat(uint color)
    {
        // Just the hull is scaled. The builder then goes back to the identity, and everything
        // after it is measured in real units from the hull's keel.
        var model = new ModelBuilder().In(Matrix4x4.CreateScale(1.9f, 2.0f, 1.8f)).Add(Hull(color).Build(0)).In(Matrix4x4.Identity);
        model.Paint(Palette.Plank, Palette.PlankLight).Box(new(0, 0.62f, 0), new(1.7f, 0.1f, 3.2f), 0.03f);
        model.Paint(Tint.Darker(Palette.White, 0.05f), Palette.White).Box(new(0, 1.25f, -0.7f), new(1.1f, 1.2f, 1.1f), 0.07f)
            .Paint(color, 0.2f).Box(new(0, 1.9f, -0.7f), new(1.3f, 0.14f, 1.35f), 0.05f);
        // The cabin walls lie at x = 0.55 and z = -1.25. The panes are centred 0.01 further out,
        // so that they stand proud of the wall instead of vanishing in it.
        model.Paint(Tint.Darker(Palette.Glass, 0.3f), Palette.Glass, Palette.Lantern)
            .Box(new(0.56f, 1.45f, -0.7f), new(0.04f, 0.4f, 0.7f), 0).Box(new(0, 1.45f, -1.26f), new(0.7f, 0.4f, 0.04f), 0);
        model.Paint(Palette.PlankDark, Palette.Plank).Tube(new(0, 0.6f, 0.5f), new(0, 3.4f, 0.5f), 0.08f, 0.06f, 6, 0)
            .Beam(new(0, 1.2f, 0.5f), new(0, 2.3f, 2.3f), 0.07f, 0.07f, 0);
        model.Paint(Palette.Teal).Box(new(0.4f, 0.84f, 1.1f), new(0.5f, 0.36f, 0.5f), 0.04f)
            .Paint(Palette.Steel).Blob(new(0.4f, 1.02f, 1.1f), new Vector3(0.2f, 0.1f, 0.2f), 0.2f, 1);
        var boat = model.Build();
        // The boat is set 0.42 lower to sit in the water, which brings the mast's top from 3.4 to
        // 2.98. The flag is a part of its own with its own sway, so its place at 3.0 has to follow
        // by hand when the mast or the draught changes.
        return new Structure()
            .Add("Hull", boat, 0, -0.42f, 0, Motion.Sway(Vector3.UnitZ, 3, 3.1f).Then(Motion.Slide(new(0, 0.05f, 0), 2.3f)))
            .Add("Flag", Flag(color), 0, 3.0f, 0.5f, Motion.Sway(Vector3.UnitY, 12, 1.7f));
    }

    /// <summary>A pennant that flies towards +z.</summary>
    public static Mesh Flag(uint color, float length = 0.8f) =>
        new ModelBuilder().In(ModelBuilder.Turn(-90)).Paint(color)
            .Plate([new(0, 0), new(length, 0.18f), new(0, 0.42f)], 0.04f, 0.005f).Build(0);

    /// <summary>Planks on piles, from the shore out to +x or wherever it is turned.</summary>
    public static Mesh Jetty(int length = 4)
    {
        var model = new ModelBuilder();
        // Two planks to a unit, 0.46 wide at steps of 0.5, which leaves narrow gaps. Starting at
        // 0.25 makes them fill 0 to length.
        for (var i = 0; i < length * 2; i++)
            model.Paint(i % 2 == 0 ? Palette.Plank : Tint.Darker(Palette.Plank, 0.1f))
                .Box(new(0.25f + i * 0.5f, 0.26f, 0), new(0.46f, 0.1f, 1.3f), 0.02f);
        model.Paint(Palette.Beam, Palette.PlankDark);
        // Piles stand at every second unit, with the shore end included. A length of 4 gives pairs
        // at 0, 2 and 4; an odd length ends one unit beyond its last pair.
        for (var i = 0; i <= length; i += 2)
            model.Tube(new(i, -0.2f, -0.62f), new(i, 0.62f, -0.62f), 0.12f, -1, 7, 0.02f)
                .Tube(new(i, -0.2f, 0.62f), new(i, 0.62f, 0.62f), 0.12f, -1, 7, 0.02f);
        return model.Build(0.7f);
    }

    /// <summary>Three boards over a brook, along x. They lie so low that one just walks on.</summary>
    public static Mesh Footbridge()
    {
        var model = new ModelBuilder();
        for (var i = 0; i < 3; i++)
            model.Paint(i == 1 ? Palette.Plank : Tint.Darker(Palette.Plank, 0.1f))
                .Box(new(0.06f * (i - 1), 0.05f, 0.5f * (i - 1)), new(2.9f, 0.08f, 0.46f), 0.02f);
        // The crosspieces reach 1.6 across while the three boards together take up 1.46, so they
        // hold all of them. The boards are shifted by 0.06 each to make their ends uneven.
        foreach (var x in (ReadOnlySpan<float>)[-1.15f, 1.15f])
            model.Paint(Palette.Beam, Palette.PlankDark).Box(new(x, 0.1f, 0), new(0.16f, 0.08f, 1.6f), 0.02f);
        return model.Build(0.7f);
    }

    public static Mesh Reeds(int seed = 0)
    {
        var model = new ModelBuilder();
        for (var i = 0; i < 8; i++)
        {
            // Separate keys, from seed to seed + 2, for x, z and height. With the same key, x and
            // z would be asked for alike and the reeds would line up on a diagonal.
            var (x, z) = (Chance.Between(-0.4f, 0.4f, i, seed), Chance.Between(-0.4f, 0.4f, i, seed + 1));
            var height = Chance.Between(0.7f, 1.2f, i, seed + 2);
            model.Paint(0x4E8F3C, 0xA8D35E).Blade(new(x, 0, z), new(x * 1.5f, height, z * 1.5f), 0.05f);
            // Every second reed carries a brown head. It follows the blade's lean and goes past
            // its tip: on a reed 1 high it runs from 0.85 to 1.1.
            if (i % 2 == 0)
                model.Paint(0x7A4526, 0xA8683A)
                    .Tube(new(x * 1.4f, height * 0.85f, z * 1.4f), new(x * 1.5f, height * 1.1f, z * 1.5f), 0.06f, -1, 5, 0);
        }
        return model.Build(0);
    }

    /// <summary>Three leaves and a blossom on the water.</summary>
    public static Mesh Lilies()
    {
        var model = new ModelBuilder();
        // The turn comes from x, giving 0, 165 and -30 degrees, so that the leaves don't look like
        // copies of each other.
        foreach (var (x, z, size) in new[] { (0f, 0f, 0.34f), (0.55f, 0.25f, 0.26f), (-0.1f, 0.6f, 0.28f) })
            model.In(x, 0.03f, z, x * 300).Paint(0x4FAE55, 0x8FDC6A).Lathe([new(size, 0), new(0, 0.02f)], 9);
        return model.In(Matrix4x4.Identity).Paint(Palette.Pink, Palette.White)
            .Lathe([new(0.05f, 0.04f), new(0.16f, 0.12f), new(0, 0.1f)], 6, 10).Build(0);
    }

    /// <summary>A shell, a starfish and a stone.</summary>
    public static Mesh Shells()
    {
        var model = new ModelBuilder().In(0, 0.02f, 0, 30).Paint(0xFFB59C, 0xFFF1E2)
            .Lathe([new(0.16f, 0), new(0.1f, 0.09f), new(0, 0.12f)], 7, 10);
        var star = new Vector2[10];
        for (var i = 0; i < 10; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 10);
            // Even corners are tips and odd ones notches, 36 degrees apart, which makes five arms.
            star[i] = new Vector2(cos, sin) * (i % 2 == 0 ? 0.22f : 0.09f);
        }
        // A plate is drawn upright in x and y. The quarter turn lays it flat on the sand before it
        // is moved to its place.
        model.In(Matrix4x4.CreateRotationX(-MathF.PI / 2) * Matrix4x4.CreateTranslation(0.6f, 0.04f, 0.35f))
            .Paint(Palette.Orange).Plate(star, 0.07f, 0.02f);
        return model.In(-0.4f, 0, 0.4f).Paint(Palette.White).Blob(Vector3.Zero, new Vector3(0.14f, 0.08f, 0.1f), 0.2f, 1, 3, 0).Build(0.3f);
    }

    /// <summary>A striped sunshade over a towel.</summary>
    public static Structure Parasol(uint color)
    {
        var model = new ModelBuilder().Paint(Palette.White).Tube(new(0, 0, 0), new(0.1f, 2.0f, 0), 0.045f, -1, 6, 0);
        // The pole leans 0.1 over a height of 2, and the canopy is tilted by the same 0.05
        // radians, so it sits square on the pole.
        model.In(Matrix4x4.CreateRotationZ(-0.05f) * Matrix4x4.CreateTranslation(0.1f, 1.62f, 0)).Canopy(1.2f, 0.5f, 10, color);
        // The transform stays in force for the stripes, which are therefore given in the towel's
        // own coordinates and turn with it.
        model.In(0.9f, 0.03f, -0.7f, 20).Paint(Palette.Teal).Box(Vector3.Zero, new(1.5f, 0.04f, 0.7f), 0).Paint(Palette.White)
            .Box(new(0.5f, 0.02f, 0), new(0.2f, 0.04f, 0.7f), 0).Box(new(-0.5f, 0.02f, 0), new(0.2f, 0.04f, 0.7f), 0);
        return new Structure(model.In(Matrix4x4.Identity).Build(0.6f));
    }

    /// <summary>It sails a wide round.</summary>
    public static Structure SailingBoat()
    {
        var boat = new ModelBuilder().Add(RowingBoat(Palette.Yellow))
            .Paint(Palette.PlankDark).Tube(new(0, 0.1f, 0.3f), new(0, 3, 0.3f), 0.06f, -1, 6, 0);
        // Turned about the mast, 15 degrees off the boat's length. Both sails start 0.08 from the
        // axis, just clear of the mast's radius of 0.06.
        boat.In(0, 0.7f, 0.3f, 105).Paint(Palette.White).Plate([new(0.08f, 0), new(1.5f, 0), new(0.08f, 2.25f)], 0.05f, 0)
            .Paint(Palette.Red).Plate([new(-0.9f, 0), new(-0.08f, 0), new(-0.08f, 1.8f)], 0.05f, 0);
        // Sway first, then the circle: the boat rocks about its own length and is carried round
        // afterwards.
        return new Structure().Add("Boat", boat.Build(0), 0, 0, 0, Motion.Sway(Vector3.UnitZ, 4, 3).Then(Motion.Circle(3.6f, 34)));
    }

    /// <summary>
    /// Each band begins at the radius and height where the one below ends, so no gap opens between
    /// the colours. The lowest edge lies 0.1 under water.
    /// </summary>
    public static Structure Buoy() => new Structure()
        .Add("Buoy", new ModelBuilder().Paint(Palette.Red, 0.2f).Lathe([new(0.42f, -0.1f), new(0.4f, 0.16f), new(0.22f, 0.26f)], 10)
        .Paint(Palette.White).Lathe([new(0.22f, 0.26f), new(0.15f, 0.6f)], 10).Paint(Palette.Red)
        .Lathe([new(0.15f, 0.6f), new(0.1f, 0.9f), new(0, 0.96f)], 10).Build(0), 0, 0, 0, Motion.Sway(Vector3.UnitX, 12, 2.8f));

    /// <summary>Paddles in a circle.</summary>
    public static Structure Ducks()
    {
        var duck = Duck(Palette.White);
        var duckling = new ModelBuilder().In(Matrix4x4.CreateScale(0.55f)).Add(Duck(Palette.Yellow)).Build(0);
        var family = new Structure().Add("Duck", duck, 0, 0, 0, Motion.Circle(1.5f, 16));
        // The ducklings swim the same circle as the duck. The last argument alone keeps them
        // behind her and apart; without it they would all be in one spot.
        for (var i = 1; i < 4; i++)
            family.Add("Duckling", duckling, 0, 0, 0, Motion.Circle(1.5f, 16, -0.03f - i * 0.045f));
        return family;
    }

    /// <summary>
    /// Faces +z. The body's underside lies 0.05 below the origin, so the bird floats in the water
    /// instead of on it.
    /// </summary>
    static Mesh Duck(uint color)
    {
        var model = new ModelBuilder().Paint(Tint.Darker(color, 0.08f), color)
            .Blob(new(0, 0.12f, 0), new Vector3(0.2f, 0.17f, 0.32f), detail: 2, softness: 1)
            .Blob(new(0, 0.4f, 0.22f), 0.14f, detail: 2, softness: 1);
        return model.Paint(Palette.Orange).Box(new(0, 0.38f, 0.4f), new(0.11f, 0.05f, 0.14f), 0).Paint(Palette.Black)
            .Both(half => half.Box(new(0.1f, 0.44f, 0.3f), new(0.04f, 0.05f, 0.05f), 0)).Build(0);
    }

    /// <summary>Three gulls circle high above the water.</summary>
    public static Structure Gulls()
    {
        var gull = new ModelBuilder().Paint(Palette.White).Blob(Vector3.Zero, new Vector3(0.1f, 0.09f, 0.28f), detail: 1, softness: 1)
            .Both(half => half.Paint(Palette.White, 0xE8EEF6).Beam(new(0.05f, 0.03f, 0), new(0.42f, 0.16f, -0.02f), 0.03f, 0.2f, 0)
                .Paint(0x8C9BAF).Beam(new(0.42f, 0.16f, -0.02f), new(0.78f, 0.08f, -0.12f), 0.03f, 0.14f, 0)).Build(0);
        var flock = new Structure();
        // Each gull flies 0.5 higher than the last, on a wider circle and at another pace, so that
        // the flock doesn't move as one piece.
        for (var i = 0; i < 3; i++)
            flock.Add("Gull", gull, 0.8f * i, 4 + 0.5f * i, 0, Motion.Circle(2.6f + 0.7f * i, 9 + i, i * 0.3f));
        return flock;
    }

    /// <summary>The harbour's landmark, 7 high; its lamp turns.</summary>
    public static Structure Lighthouse()
    {
        // Heights build on each other: the base ends at 0.5, five rings of 0.88 reach 4.9, the
        // gallery's floor lies at 5.1 and the roof starts at 6.0. Whoever changes one has to move
        // all that is above it, the lamp too.
        var model = new ModelBuilder().Paint(Palette.StoneDark, Palette.Stone).Lathe([new(1.5f, 0), new(1.4f, 0.5f), new(0, 0.5f)], 12);
        for (var i = 0; i < 5; i++)
        {
            // The top radius of a ring is the foot of the next. The last ends at 0.65, where the
            // gallery begins.
            var (low, high) = (1.1f - i * 0.09f, 1.1f - (i + 1) * 0.09f);
            model.In(0, 0.5f + i * 0.88f, 0).Paint(i % 2 == 0 ? Palette.White : Palette.Red).Lathe([new(low, 0), new(high, 0.88f)], 14);
        }
        model.In(0, 4.9f, 0).Paint(Palette.White).Lathe([new(0.65f, 0), new(0.98f, 0.08f), new(0.98f, 0.2f), new(0, 0.2f)], 14)
            .Paint(Palette.Iron);
        // Six iron posts, 60 degrees apart and 0.9 high, fill the space from the gallery's floor
        // to the roof.
        for (var i = 0; i < 6; i++)
            model.In(Matrix4x4.CreateRotationY(i * MathF.Tau / 6) * Matrix4x4.CreateTranslation(0, 5.1f, 0))
                .Box(new(0.55f, 0.45f, 0), new(0.07f, 0.9f, 0.07f), 0);
        model.In(0, 6.0f, 0).Paint(Tint.Darker(Palette.Red, 0.1f), Palette.Red)
            .Lathe([new(0.82f, 0), new(0.4f, 0.42f), new(0.08f, 0.7f), new(0, 0.7f)], 12);
        // The ball still uses the roof's transform, so 0.76 means 6.76. The door and window are
        // measured from the ground and need the identity first.
        model.Paint(Palette.Brass, 0.8f).Blob(new(0, 0.76f, 0), 0.12f, detail: 1, softness: 1)
            .In(Matrix4x4.Identity).Door(1.04f, 0.5f, 0, 0.7f, Palette.Blue, 1.2f).Window(0.84f, 2.9f, 0, 0.4f, 0.5f);
        // The box sits off the axis, so that one can see the lamp turn; a plain column would
        // hardly show it. It is modelled around x = z = 0, as it spins about its own origin.
        var lamp = new ModelBuilder().Paint(0xFFF3A0, Palette.Lantern).Tube(new(0, 0, 0), new(0, 0.7f, 0), 0.3f, -1, 8, 0.05f)
            .Paint(Palette.White, Palette.Lantern).Box(new(0.28f, 0.36f, 0), new(0.14f, 0.5f, 0.4f), 0.03f).Build(0);
        return new Structure(model.Build()).Add("Lamp", lamp, 0, 5.15f, 0, Motion.Spin(Vector3.UnitY, 60));
    }

    /// <summary>Two units of quay along z: its edge lies at x = 0, the water beyond.</summary>
    public static Mesh Quay(int seed)
    {
        var model = new ModelBuilder();
        // Three blocks cover z from 0.01 to 1.98, so pieces set two units apart form an unbroken
        // edge.
        for (var i = 0; i < 3; i++)
            model.Paint(Palette.StoneDark, Tint.Mix(Palette.Stone, Palette.StoneDark, 0.5f * Chance.At(i, seed)))
                .Box(new(-0.35f, 0.12f, 0.33f + i * 0.667f), new(0.7f, 0.34f, 0.64f), 0.06f);
        // A bollard stands on pieces whose seed is a multiple of three, zero included.
        if (seed % 3 == 0)
            model.Paint(Palette.Iron).Tube(new(-0.35f, 0.28f, 1), new(-0.35f, 0.7f, 1), 0.14f, 0.13f, 8, 0.02f)
                .Tube(new(-0.35f, 0.62f, 1), new(-0.35f, 0.78f, 1), 0.2f, -1, 8, 0.04f);
        return model.Build(0.7f);
    }

    /// <summary>Nets hung up to dry, with cork floats.</summary>
    public static Structure Nets()
    {
        var model = new ModelBuilder().Paint(Palette.PlankDark, Palette.Plank);
        foreach (var z in (ReadOnlySpan<float>)[-1.2f, 1.2f])
            model.Beam(new(0, 0, z), new(0, 1.9f, z), 0.13f, 0.13f, 0.02f);
        model.Beam(new(0, 1.8f, -1.35f), new(0, 1.8f, 1.35f), 0.1f, 0.1f, 0);
        var net = new ModelBuilder().Paint(0x2F8F86, 0x5CC7B8);
        // The net hangs down from y = 0, so that it sways about its upper edge. The middle string
        // is 1.25 long and the outer ones 1.05, which makes the lower edge sag.
        for (var i = 0; i < 9; i++)
            net.Beam(new(0.05f, -1.25f + 0.2f * MathF.Abs(i - 4) / 4, -1.1f + i * 0.275f),
                new(0.05f, 0, -1.1f + i * 0.275f), 0.045f, 0.045f, 0);
        for (var i = 0; i < 4; i++)
            net.Beam(new(0.05f, -0.25f - i * 0.27f, -1.1f), new(0.05f, -0.25f - i * 0.27f, 1.1f), 0.045f, 0.045f, 0);
        for (var i = 0; i < 5; i++)
            net.Paint(i % 2 == 0 ? Palette.Orange : Palette.White).Blob(new(0.08f, -1.2f, -1.0f + i * 0.5f), 0.11f, detail: 1, softness: 1);
        // 1.76 brings the net's upper edge to the underside of the crossbeam at 1.8.
        return new Structure(model.Build(0.6f)).Add("Net", net.Build(0), 0, 1.76f, 0, Motion.Sway(Vector3.UnitZ, 4, 3.4f));
    }
}
