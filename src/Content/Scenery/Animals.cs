/*
 * Builds the animals of a scene as Structures, whose moving parts carry a function from time to a
 * matrix. Hens and Pigeons both go through Pecking, which takes two meshes from Bird and sets
 * three birds in a row; Butterflies and Kennel make their own meshes. Nothing is kept between
 * calls: a pose follows from the time and from numbers fixed when the part is added. Moving parts
 * are modelled about the point they turn or scale around, so shifting such a mesh off its origin
 * changes its motion.
 */
using System;

namespace Quillmar.Content;

/// <summary>Small lives that go on by themselves.</summary>
static class Animals
{
    /// <summary>Two of them tumble over a meadow.</summary>
    public static Structure Butterflies()
    {
        var pair = new Structure();
        foreach (var (phase, color) in new[] { (0f, Palette.Yellow), (0.4f, Palette.Glass) })
        {
            var wings = new ModelBuilder().Both(half => half.Paint(Tint.Darker(color, 0.2f), Tint.Lighter(color, 0.3f))
                .Beam(new(0.01f, 0, 0.05f), new(0.2f, 0.1f, 0.09f), 0.02f, 0.17f, 0)
                .Beam(new(0.01f, 0, -0.06f), new(0.14f, 0.07f, -0.11f), 0.02f, 0.12f, 0)).Build(0);
            // The wings beat by scaling. While x runs from 0.25 up to 1.05, y runs from 1.8 down
            // to 0.6, so a wing narrows as it rises. Both factors stay above zero, or the mesh
            // would go flat or turn inside out.
            Func<float, Matrix4x4> flap = time =>
                Matrix4x4.CreateScale(0.65f + 0.4f * MathF.Sin(time * 17 + phase * 9), 1.2f - 0.6f * MathF.Sin(time * 17 + phase * 9), 1);
            pair.Add("Butterfly", wings, phase, 1, 0,
                flap.Then(Motion.Circle(1 + phase, 7 + phase * 5, phase)).Then(Motion.Slide(new(0.3f, 0.28f, 0.2f), 1.7f, phase)), false);
        }
        return pair;
    }

    public static Structure Hens() =>
        Pecking(1, Bird(Palette.White, Palette.White, hasComb: true), Bird(0xD9823C, 0xD9823C, hasComb: true));

    public static Structure Pigeons() =>
        Pecking(0.62f, Bird(0xAFBBD0, 0x6F8FB0, hasComb: false), Bird(Palette.White, Palette.White, hasComb: false));

    /// <summary>Each walks its own small round, and bows now and then.</summary>
    static Structure Pecking(float size, Mesh most, Mesh odd)
    {
        var flock = new Structure();
        for (var i = 0; i < 3; i++)
        {
            // A local of the loop body, so that every lambda keeps its own value. Using i inside
            // the lambda would give all three birds the last i.
            var phase = i * 2.1f;
            // A bird bows only while the slow sine is above 2/3, about a quarter of the time; the
            // fast one makes some three nods of it. The angle peaks at 0.9 radians and tips the
            // bird about its feet towards +z, where Bird puts the beak.
            Func<float, Matrix4x4> peck = time => Matrix4x4.CreateScale(size)
                * Matrix4x4.CreateRotationX(0.9f * MathF.Max(0, MathF.Sin(time * 1.1f + phase) * 3 - 2) * MathF.Abs(MathF.Sin(time * 7)));
            flock.Add("Bird", i == 1 ? odd : most, 0.6f * (i % 2), 0,
                i * 0.75f - 0.75f, peck.Then(Motion.Circle(0.35f, 15 + i * 4, i * 0.3f)));
        }
        return flock;
    }

    static Mesh Bird(uint body, uint head, bool hasComb)
    {
        var model = new ModelBuilder().Paint(Tint.Darker(body, 0.1f), body)
            .Blob(new(0, 0.27f, 0), new Vector3(0.18f, 0.18f, 0.24f), softness: 1)
            .Beam(new(0, 0.3f, -0.14f), new(0, 0.5f, -0.32f), 0.12f, 0.12f)
            .Paint(head).Blob(new(0, 0.5f, 0.16f), 0.115f, detail: 1, softness: 1)
            .Paint(Palette.Orange).Box(new(0, 0.49f, 0.3f), new(0.06f, 0.05f, 0.1f), 0)
            .Both(half => half.Box(new(0.07f, 0.06f, 0), new(0.05f, 0.12f, 0.05f), 0));
        return (hasComb ? model.Paint(Palette.Red).Box(new(0, 0.63f, 0.16f), new(0.05f, 0.1f, 0.15f), 0) : model).Build(0);
    }

    /// <summary>A dog lies before its kennel and wags. Both look to +x.</summary>
    public static Structure Kennel()
    {
        const uint Fur = 0xF0B264;
        var model = new ModelBuilder().Paint(Palette.PlankDark, Palette.Plank)
            .Box(new(-0.3f, 0.36f, 0), new(0.9f, 0.72f, 0.9f), 0.04f).Gable(0.1f, 0.7f, 0, 0.9f, 0.4f, Palette.Plank)
            .Roof(new(-0.3f, 0.68f, 0), 1.1f, 1.25f, 0.48f, Palette.Teal)
            .Paint(0x4A2415).Box(new(0.15f, 0.3f, 0), new(0.06f, 0.56f, 0.48f), 0.02f);
        model.Paint(Tint.Darker(Fur, 0.1f), Fur).Blob(new(0.52f, 0.17f, 0), new Vector3(0.36f, 0.18f, 0.2f), softness: 1)
            .Blob(new(0.86f, 0.36f, 0), 0.19f, softness: 1)
            .Paint(Palette.White).Blob(new(1.03f, 0.31f, 0), new Vector3(0.12f, 0.08f, 0.1f), detail: 1, softness: 1)
            .Paint(Palette.Black).Blob(new(1.14f, 0.35f, 0), 0.045f, detail: 1);
        // These pairs lie across z because the dog looks to +x, so the sign of side places them.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            model.Paint(Palette.PlankDark).Blob(new(0.82f, 0.36f, side * 0.2f), new Vector3(0.08f, 0.15f, 0.05f), detail: 1, softness: 1)
                .Paint(Palette.Black).Blob(new(1.01f, 0.44f, side * 0.08f), 0.03f, detail: 1)
                .Paint(Palette.White).Box(new(0.95f, 0.05f, side * 0.12f), new(0.26f, 0.1f, 0.11f));
        // The root of the tail is at the origin, which makes it the pivot of the sway.
        var tail = new ModelBuilder().Paint(Fur, Palette.White).Limb(Vector3.Zero, new(0, 0.32f, 0), 0.055f, 0.04f, 5).Build(0);
        return new Structure(model.Build(0.7f)).Add("Tail", tail, 0.28f, 0.24f, 0, Motion.Sway(Vector3.UnitX, 32, 0.45f));
    }
}
