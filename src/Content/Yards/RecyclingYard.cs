/*
 * Builds an open-topped container as one still mesh and sets two turning rollers in its mouth.
 * Make draws the shell, lets a beam and a chair stick out of the top, and adds the single mesh
 * from Roller twice, with opposite spins.
 */
using System;

namespace Quillmar.Content;

/// <summary>A teal container that eats whatever the player carries: two rollers turn in its wide mouth.</summary>
static class RecyclingYard
{
    [Asset("RecycleHouseCtrller")]
    public static Structure Make()
    {
        var model = new ModelBuilder().Paint(Palette.StoneDark, Palette.Stone).Box(new(-0.2f, 0.07f, 0), new(2.2f, 0.14f, 2.6f), 0.04f);
        // Back, sides and bottom leave the top open.
        model.Paint(Tint.Darker(Palette.Teal, 0.14f), Palette.Teal, 0.2f)
            .Box(new(-1.05f, 1.0f, 0), new(0.3f, 1.8f, 2.3f), 0.08f).Box(new(0.62f, 0.62f, 0), new(0.3f, 1.05f, 2.3f), 0.08f);
        // The outline steps down from the back wall to the low front: 1.95 high at the back, 1.15
        // at the front.
        foreach (var z in (ReadOnlySpan<float>)[-1.08f, 1.08f])
            model.In(Matrix4x4.CreateTranslation(-0.2f, 0, z))
                .Plate([new(-0.95f, 0.12f), new(0.95f, 0.12f), new(0.95f, 1.15f), new(-0.7f, 1.95f), new(-0.95f, 1.95f)], 0.26f, 0.06f);
        // A dark block fills the inside up to y = 0.85, below the rollers' axes at 1.0.
        model.In(Matrix4x4.Identity).Paint(0x0E4B47, 0x17655F).Box(new(-0.2f, 0.5f, 0), new(1.5f, 0.7f, 2.0f), 0);
        // Ribs and a yellow lip
        model.Paint(Tint.Lighter(Palette.Teal, 0.15f), 0.2f);
        foreach (var z in (ReadOnlySpan<float>)[-0.98f, 0.98f])
            model.Box(new(0.8f, 0.62f, z), new(0.1f, 0.95f, 0.14f), 0.03f);
        model.Paint(Palette.Yellow).Box(new(0.66f, 1.17f, 0), new(0.4f, 0.12f, 2.4f), 0.04f);
        // What sticks out of it
        model.In(Matrix4x4.CreateRotationZ(0.9f) * ModelBuilder.Turn(30) * Matrix4x4.CreateTranslation(-0.62f, 1.1f, -0.5f))
            .Add(Items.Beam(Wood.Plain))
            .In(Matrix4x4.CreateScale(1.3f) * Matrix4x4.CreateRotationX(0.7f) * Matrix4x4.CreateTranslation(-0.6f, 1.0f, 0.5f))
            .Add(Items.Chair()).In(Matrix4x4.Identity);
        var roller = Roller();
        // The axes are 0.48 apart and the teeth reach 0.27 from each, so their circles overlap by
        // 0.06, yet a tooth still clears the other roller's core of 0.16.
        return new Structure(model.Build()).Add("Roller", roller, 0.28f, 1.0f, 0, Motion.Spin(-Vector3.UnitZ, 70))
            .Add("Roller", roller, -0.2f, 1.0f, 0, Motion.Spin(Vector3.UnitZ, 70))
            .Show("recycle", Palette.White, 0.8f, 0.66f, 0, 0.9f);
    }

    /// <summary>Turns about z.</summary>
    static Mesh Roller()
    {
        var model = new ModelBuilder().Paint(Palette.SteelDark)
            .Tube(new(0, 0, -0.95f), new(0, 0, 0.95f), 0.16f, -1, 8, 0).Paint(Palette.Steel, 0.6f);
        // Each tooth is turned 1.9 radians, about 109 degrees, further than the last, which winds
        // them round the tube. Their feet start at 0.11, sunk into its radius of 0.16.
        for (var i = 0; i < 12; i++)
            model.In(Matrix4x4.CreateRotationZ(i * 1.9f)).Box(new(0, 0.19f, -0.82f + i * 0.15f), new(0.1f, 0.16f, 0.1f), 0);
        return model.Build(0);
    }
}
