/*
 * Draws a still body with ModelBuilder, which Line turns into a Structure; the rolls and the ring
 * from Knives are added after that, since a part that moves needs a mesh of its own. The stage, 1
 * to 3, changes trim, lid, lamps and chimney but not the drum.
 */
using System;

namespace Quillmar.Content;

/// <summary>Logs roll into a big drum, whose ring of knives peels them.</summary>
static class Debarker
{
    public static Structure Make(int stage)
    {
        var model = new ModelBuilder().Stand();
        // The drum, open towards the logs
        model.In(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 1.36f, -1.15f));
        // Lathe heights run along z here, as the quarter turn lays y onto z: 0 is the mouth at z =
        // -1.15, and 2.37 is the far end at 1.22.
        model.Paint(0x24402E).Lathe([new(0, 0.55f), new(0.78f, 0.5f), new(0.8f, 0)], 14);
        model.Paint(Tint.Darker(Palette.Green, 0.1f), Palette.Green, 0.2f)
            .Lathe([new(0.8f, 0), new(0.92f, -0.05f), new(1.02f, 0.05f), new(1.02f, 2.25f), new(0.9f, 2.37f), new(0, 2.37f)], 14);
        foreach (var z in (ReadOnlySpan<float>)[0.3f, 1.95f])
            model.Trim(stage).Lathe([new(1.0f, z - 0.1f), new(1.09f, z - 0.08f), new(1.09f, z + 0.08f), new(1.0f, z + 0.1f)], 14);
        model.In(Matrix4x4.Identity).Paint(Palette.Iron);
        foreach (var z in (ReadOnlySpan<float>)[-0.75f, 0.75f])
            model.Box(new(0, 0.42f, z), new(1.9f, 0.55f, 0.3f), 0.05f);

        // A hatch on top, a chute and its bark at the side
        model.Lid(Palette.Green, stage).Box(new(0, 2.36f, 0.1f), new(1.1f, 0.34f, 1.2f), 0.1f, 0.85f);
        model.Lamps(1.0f, 1.05f, 1.62f, stage);
        model.Paint(Palette.SteelDark, Palette.Steel)
            .In(Matrix4x4.CreateRotationZ(-0.7f) * Matrix4x4.CreateTranslation(0.95f, 0.62f, -0.15f))
            .Box(Vector3.Zero, new(0.7f, 0.12f, 0.9f), 0.03f).In(Matrix4x4.Identity);
        model.Paint(0x6E4128, 0xA8683A, speckle: 0.25f)
            .Blob(new(1.0f, 0.16f, -0.15f), new Vector3(0.4f, 0.36f, 0.62f), 0.18f, seed: 2, softness: 0);
        // The rolls leave out -1.45 to 1.55, where the drum stands.
        return model.Line(stage, -0.25f, 2.4f, 0.3f).Rolls(-2.95f, -2.45f, -1.95f, -1.45f, 1.55f, 2.05f, 2.55f, 3.0f)
            .Add("m_TrsKnife", Knives(), 0, 1.36f, -1.1f, Motion.Spin(Vector3.UnitZ, 250))
            .Show("peeled", Palette.Green, 1.12f, 1.5f, 0.3f, 0.9f);
    }

    /// <summary>Turns about z.</summary>
    static Mesh Knives()
    {
        var model = new ModelBuilder();
        // The points face inwards; the outer edge at 0.84 reaches past the drum's inner wall at
        // 0.8, so the ring shows no gap.
        for (var i = 0; i < 6; i++)
            model.In(Matrix4x4.CreateRotationZ(i * MathF.Tau / 6)).Paint(Palette.Steel, 0.8f)
                .Plate([new(0.5f, -0.03f), new(0.84f, -0.2f), new(0.84f, 0.16f)], 0.16f, 0.02f);
        return model.Build(0);
    }
}
