/*
 * Builds a barrel from curved sheets, lays it along the belt and adds two spinning wheels from
 * Wheel to the Structure that Line returns. Staves, hoops and the end disc are drawn in one lying
 * frame, where heights run along z from -1.3 to 1.2; the frame is reset before the boxes follow.
 */
using System;

namespace Quillmar.Content;

/// <summary>Bends and planes staves inside a huge barrel with hoops; two hand wheels turn at its side.</summary>
static class StavePress
{
    const float Length = 2.5f;

    public static Structure Make(int stage)
    {
        var model = new ModelBuilder().Stand();
        // Staves in two tones
        const int Staves = 14;
        var lying = Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 1.32f, -1.3f);
        model.In(lying);
        for (var i = 0; i < Staves; i++)
            model.Paint(i % 2 == 0 ? Palette.Plank : Palette.PlankLight).Sheet(1, 4, (side, share) =>
            {
                // Stave i ends at the angle where i + 1 begins, so no gap opens. An even count
                // keeps the two tones alternating where the ring closes.
                var (sin, cos) = MathF.SinCos((i + side) * MathF.Tau / Staves);
                // 0.88 at both ends, 1.04 in the middle.
                var radius = 0.88f + 0.16f * MathF.Sin(share * MathF.PI);
                return new(radius * cos, share * Length, radius * sin);
            });
        // The radii follow the bulge: at 0.8 the staves reach about 1.015, so a hoop from 0.98 to
        // 1.08 shows outside them. Stage 1 gets iron here, as Trim would paint it white.
        foreach (var (at, radius) in new[] { (0.16f, 0.91f), (0.8f, 1.03f), (Length - 0.8f, 1.03f), (Length - 0.16f, 0.91f) })
            (stage == 1 ? model.Paint(Palette.Iron, Palette.SteelDark, 0.4f) : model.Trim(stage))
                .Lathe([new(radius - 0.05f, at - 0.1f), new(radius + 0.05f, at - 0.09f),
                    new(radius + 0.05f, at + 0.09f), new(radius - 0.05f, at + 0.1f)], Staves);
        model.Paint(Palette.Beam).Lathe([new(0, 0.05f), new(0.9f, 0.05f)], Staves).In(Matrix4x4.Identity)
            .Paint(Palette.Iron).Box(new(0, 1.16f, -0.05f), new(1.05f, 0.66f, Length + 0.06f), 0);
        foreach (var z in (ReadOnlySpan<float>)[-0.85f, 0.75f])
            model.Paint(Palette.SteelDark).Box(new(0, 0.42f, z), new(1.9f, 0.6f, 0.26f), 0.05f);

        // The press on top: a box at first, golden at last
        model.Lid(Palette.PlankDark, stage).Box(new(0, 2.42f, -0.05f), new(0.9f, 0.32f, 0.9f), 0.1f, 0.85f);
        model.Lamps(1.0f, 1.05f, 1.55f, stage);
        var wheel = Wheel(stage);
        return model.Line(stage, 0, 2.5f, -0.05f).Belt()
            .Add("m_TrsKnife", wheel, 1.12f, 1.2f, -0.86f, Motion.Spin(Vector3.UnitX, 250))
            .Add("m_TrsKnife", wheel, 1.12f, 1.2f, 0.76f, Motion.Spin(Vector3.UnitX, -250))
            .Show("panel", Palette.Brass, 1.1f, 1.5f, -0.05f, 0.85f);
    }

    /// <summary>Turns about x.</summary>
    static Mesh Wheel(int stage)
    {
        // The last point repeats the first, which closes the rim into a ring.
        var model = new ModelBuilder().In(Matrix4x4.CreateRotationZ(-MathF.PI / 2)).Paint(Palette.Red, 0.2f)
            .Lathe([new(0.36f, -0.05f), new(0.48f, -0.05f), new(0.48f, 0.05f), new(0.36f, 0.05f), new(0.36f, -0.05f)], 12, 30);
        foreach (var angle in (ReadOnlySpan<float>)[0, MathF.PI / 2])
            model.In(Matrix4x4.CreateRotationX(angle)).Box(Vector3.Zero, new(0.07f, 0.8f, 0.1f), 0);
        // Never below 2, so the hub is brass from the start.
        return model.In(Matrix4x4.Identity).Trim(Math.Max(stage, 2)).Tube(new(-0.1f, 0, 0), new(0.1f, 0, 0), 0.11f, -1, 8, 0.02f).Build(0);
    }
}
