/*
 * Builds the station as one still mesh and adds the two clock hands as parts of their own, because
 * they spin while the rest stands. One builder draws house, tower, platform, luggage and clock
 * face in turn. Its matrix carries over from call to call, so the spire and the clock face, which
 * are turned and moved, each end by setting the identity again.
 */
using System;

namespace Quillmar.Content;

/// <summary>A green station with a clock tower, a platform under a canopy and a signal that beckons.</summary>
static class RailwayStation
{
    [Asset("RailwayHouseCtrller")]
    public static Structure Make()
    {
        var model = new ModelBuilder().Room(-0.9f, -0.4f, 2.4f, 3.4f, 2.1f, 0xE9F7D9);
        model.Gable(0.32f, 2.15f, -0.4f, 3.5f, 1.2f, 0xE9F7D9).Roof(new(-0.8f, 2.1f, -0.4f), 2.7f, 4.2f, 1.3f, Palette.Green);

        // The tower at the far end
        model.Paint(Tint.Darker(0xE9F7D9, 0.08f), 0xE9F7D9).Box(new(-0.75f, 1.75f, 1.7f), new(1.5f, 3.5f, 1.5f), 0.07f).Paint(Palette.White)
            .Box(new(-0.75f, 2.5f, 1.7f), new(1.62f, 0.14f, 1.62f), 0.04f).Box(new(-0.75f, 3.52f, 1.7f), new(1.7f, 0.14f, 1.7f), 0.04f);
        // Four sides make the lathe a pyramid, and the eighth of a turn brings its flat sides in
        // line with the square tower.
        model.In(Matrix4x4.CreateRotationY(MathF.PI / 4) * Matrix4x4.CreateTranslation(-0.75f, 3.56f, 1.7f))
            .Paint(Tint.Darker(Palette.Green, 0.1f), Tint.Lighter(Palette.Green, 0.1f))
            .Lathe([new(1.32f, 0), new(0.5f, 0.62f), new(0, 1.15f)], 4, 10);
        // Still drawn in the spire's space: y = 1.2 lands at 4.76, just above the tip at 4.71.
        // Only then is the matrix reset.
        model.Paint(Palette.Brass, 0.8f).Blob(new(0, 1.2f, 0), 0.1f, detail: 1, softness: 1).In(Matrix4x4.Identity);

        // Platform, canopy, luggage
        model.Paint(Palette.StoneDark, Palette.Stone).Box(new(0.75f, 0.12f, 0), new(1.3f, 0.24f, 5), 0.05f)
            .Paint(Palette.Yellow).Box(new(1.34f, 0.25f, 0), new(0.14f, 0.04f, 4.9f), 0);
        model.Door(0.36f, 0.24f, -0.4f, 0.95f, Palette.Green, 1.6f).Window(0.36f, 1.3f, -1.5f, 0.7f, 0.75f, Palette.Green)
            .SideWindow(-0.9f, 1.35f, -2.14f, 0.9f, 0.75f, Palette.Green).Door(0.04f, 0.24f, 1.7f, 0.7f, Palette.PlankDark, 1.5f);
        model.Paint(Palette.Iron);
        foreach (var z in (ReadOnlySpan<float>)[-2.2f, 1.1f])
            model.Beam(new(1.15f, 0.2f, z), new(1.15f, 1.95f, z), 0.1f, 0.1f, 0);
        model.Awning(0.3f, 2.3f, -0.55f, 1.05f, 3.6f, 8, Palette.Green, 0.25f);
        model.Paint(Palette.Red).Box(new(1.0f, 0.45f, 2.1f), new(0.4f, 0.42f, 0.6f), 0.06f)
            .Paint(Palette.Teal).Box(new(0.95f, 0.78f, 2.15f), new(0.34f, 0.26f, 0.44f), 0.05f)
            .Paint(Palette.Brass).Box(new(1.0f, 0.46f, 2.1f), new(0.43f, 0.44f, 0.08f), 0);

        // The clock looks to the camera's side.
        model.In(Matrix4x4.CreateRotationZ(-MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 3.0f, 1.7f))
            .Paint(Palette.Beam).Lathe([new(0.5f, 0), new(0.5f, 0.08f), new(0.42f, 0.08f)], 14)
            .Paint(Palette.White).Lathe([new(0.42f, 0.06f), new(0, 0.06f)], 14).In(Matrix4x4.Identity);
        // The face lies at x = 0.06, so the hands sit farther out, the minute hand foremost. Its
        // speed is twelve times the hour hand's, 36 against 3, as on a real clock; change both
        // together.
        return new Structure(model.Build()).Add("Hour", Hand(0.26f), 0.1f, 3.0f, 1.7f, Motion.Spin(-Vector3.UnitX, 3))
            .Add("Minute", Hand(0.38f), 0.12f, 3.0f, 1.7f, Motion.Spin(-Vector3.UnitX, 36))
            .Show("train", Palette.Green, 0.42f, 2.85f, -0.4f, 0.85f);
    }

    /// <summary>
    /// The part turns about its origin, so the box is centred at 0.42 of its length: a short tail
    /// of 0.08 reaches past the hub and 0.92 points outward.
    /// </summary>
    static Mesh Hand(float length) =>
        new ModelBuilder().Paint(Palette.Black).Box(new(0, length * 0.42f, 0), new(0.04f, length, 0.07f), 0).Build(0);
}
