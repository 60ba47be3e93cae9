/*
 * Builds tower, laboratory and flask as one still mesh, and the dome as a part of its own because
 * it sways about y. Dome shapes itself around its own origin, and Make sets it on the tower's axis
 * at x = -0.55, z = 0.6, so it turns in place. Whoever moves the tower must move the dome and the
 * windows with it.
 */
using System;

namespace Quillmar.Content;

/// <summary>A white observatory beside a small laboratory, whose door stands open for the researcher.</summary>
static class ResearchHouse
{
    [Asset("ResearchHouseCtrller")]
    public static Structure Make()
    {
        var model = new ModelBuilder().Paint(Palette.StoneDark, Palette.Stone).Box(new(-0.4f, 0.1f, 0), new(3.6f, 0.2f, 4.4f), 0.05f);
        // The tower
        model.In(-0.55f, 0.1f, 0.6f).Paint(0xE3E6F0, Palette.White).Lathe([new(1.62f, 0), new(1.56f, 0.15f), new(1.5f, 2.1f)], 18);
        model.Paint(Palette.Blue, 0.2f).Lathe([new(1.56f, 0.5f), new(1.6f, 0.55f), new(1.58f, 0.78f), new(1.54f, 0.82f)], 18)
            .Lathe([new(1.5f, 2.02f), new(1.64f, 2.06f), new(1.64f, 2.22f), new(1.3f, 2.26f)], 18).In(Matrix4x4.Identity);
        // The window is set at x = 1.5, about the wall's radius, and the turn swings it round the
        // axis before the move takes it to the tower.
        foreach (var angle in (ReadOnlySpan<float>)[-14, 34])
            model.In(ModelBuilder.Turn(angle) * Matrix4x4.CreateTranslation(-0.55f, 0, 0.6f))
                .Window(1.5f, 1.45f, 0, 0.55f, 0.62f, Palette.Blue);

        // The laboratory with its open door
        model.In(Matrix4x4.Identity).Paint(0xE3E6F0, Palette.White).Box(new(0.02f, 1.15f, -1.4f), new(2.5f, 2.1f, 1.5f), 0.06f);
        // No hole is cut for the door. The wall's face is at x = 1.27, and this dark panel stands
        // out to 1.29 inside a frame that reaches 1.38.
        model.Paint(0x33405E, 0x54678E).Box(new(1.26f, 1.08f, -1.4f), new(0.06f, 1.85f, 1.0f), 0);
        model.Paint(Palette.Blue).Box(new(1.3f, 2.06f, -1.4f), new(0.16f, 0.16f, 1.3f), 0.03f);
        foreach (var z in (ReadOnlySpan<float>)[-1.97f, -0.83f])
            model.Box(new(1.3f, 1.1f, z), new(0.16f, 1.9f, 0.15f), 0.03f);
        // Each strip lies 0.12 higher and 0.4 further back than the last, a slope of 0.3 that
        // matches the tilt, so the strips form one plane.
        for (var i = 0; i < 4; i++)
            model.Paint(i % 2 == 0 ? Palette.Blue : Tint.Lighter(Palette.Blue, 0.15f))
                .In(Matrix4x4.CreateRotationX(-0.3f) * Matrix4x4.CreateTranslation(0.05f, 2.18f + i * 0.12f, -1.98f + i * 0.4f))
                .Box(Vector3.Zero, new(2.8f, 0.12f, 0.46f), 0.04f);
        model.In(Matrix4x4.Identity).SideWindow(-0.2f, 1.3f, -2.16f, 1.0f, 0.7f, Palette.Blue);

        // A flask as large as a barrel bubbles in front of the wall.
        model.In(1.0f, 0.2f, 0.35f).Paint(0x2FAE5C, 0x8CF0A0, 0.5f)
            .Lathe([new(0.3f, 0), new(0.38f, 0.12f), new(0.3f, 0.42f), new(0.14f, 0.62f)], 10);
        model.Paint(0xCFEFFF, 0.9f).Lathe([new(0.14f, 0.62f), new(0.13f, 0.92f), new(0.19f, 0.96f), new(0, 0.96f)], 10)
            .In(Matrix4x4.Identity);
        // The smoke mark belongs to the flask: that stands at y = 0.2 and its neck ends 0.96
        // higher, at 1.16, just below the mark.
        return new Structure(model.Build()).Add("Dome", Dome(), -0.55f, 2.3f, 0.6f, Motion.Sway(Vector3.UnitY, 35, 14))
            .Mark("Smoke", 1, 1.2f, 0.35f).Show("research", Palette.Blue, 1.32f, 2.62f, -1.4f, 0.8f);
    }

    /// <summary>Half a ball with a slit for the telescope; it turns about y.</summary>
    static Mesh Dome()
    {
        var model = new ModelBuilder().Paint(0xDCE6F2, Palette.White, 0.3f);
        // The slit looks to +x.
        const float Slit = 0.3f;
        // The angle runs from 0.3 to a full turn less 0.3, which leaves a gap of 0.6 radians
        // around +x. Going up, the radius shrinks from 1.46 to 0 while the height grows to 0.92 *
        // 1.46 = 1.34.
        model.Sheet(15, 5, (around, up) =>
        {
            var (sin, cos) = MathF.SinCos(Slit + (MathF.Tau - 2 * Slit) * around);
            var (high, wide) = MathF.SinCos(up * MathF.PI / 2);
            return new Vector3(cos * wide, high * 0.92f, sin * wide) * 1.46f;
        }, 60);
        // A dark body slightly smaller than the shell, so the slit shows darkness and not the far
        // wall.
        model.In(Matrix4x4.Identity).Paint(0x33405E).Blob(new(0, 0.1f, 0), new Vector3(1.32f, 1.12f, 1.32f), detail: 3, softness: 1);
        // Barrel, ring and lens lie on one line that rises about 0.6 for each unit of x; they have
        // to be moved together.
        model.Paint(Palette.Brass, 0.7f).Tube(new(0.6f, 0.5f, 0), new(2.0f, 1.35f, 0), 0.2f, 0.26f, 10)
            .Paint(Palette.Red, 0.2f).Tube(new(1.84f, 1.25f, 0), new(2.1f, 1.41f, 0), 0.32f, -1, 10, 0.05f);
        return model.Paint(Palette.Glass, 0.9f).Tube(new(2.06f, 1.39f, 0), new(2.12f, 1.425f, 0), 0.24f, -1, 10, 0).Build(0.8f);
    }
}
