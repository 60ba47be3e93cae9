using System;

namespace Quillmar.Content;

/// <summary>The barn behind a log yard. The pile itself lies in front, on the building's origin.</summary>
static class LogYard
{
    [Asset("RawItemWarehouseCtrller")]
    public static Structure Make()
    {
        var model = new ModelBuilder();
        // The deck under the pile, boards front to back. Goods lie on the height of the ground, so it hardly rises above it.
        for (var i = 0; i < 8; i++)
            model.Paint(i % 2 == 0 ? Palette.Plank : Tint.Darker(Palette.Plank, 0.08f))
                .Box(new(0.1f, -0.04f, -1.1f + i * 0.48f), new(3.8f, 0.12f, 0.45f), 0.03f);
        model.Paint(Palette.Beam).Box(new(2.0f, 0.09f, 0.58f), new(0.16f, 0.2f, 4.0f), 0.04f);

        const float Middle = 0.58f, Front = -2.3f;
        model.Paint(Palette.StoneDark, Palette.Stone).Box(new(-3.6f, 0.2f, Middle), new(2.8f, 0.4f, 3.7f), 0.07f);
        model.Paint(Tint.Darker(Palette.Plaster, 0.06f), Palette.Plaster).Box(new(-3.6f, 1.2f, Middle), new(2.6f, 2.1f, 3.5f), 0.05f);
        model.Gable(Front - 0.04f, 2.22f, Middle, 3.5f, 1.45f);
        model.Paint(Palette.Beam);
        foreach (var side in (ReadOnlySpan<float>)[-1.75f, 1.75f])
            model.Box(new(Front, 1.15f, Middle + side), new(0.24f, 2.3f, 0.24f), 0.05f);
        model.Box(new(Front + 0.02f, 2.27f, Middle), new(0.2f, 0.22f, 3.8f), 0.05f);

        // The open gate shows logs inside.
        model.Paint(0x4A2C1E, 0x6B4128).Box(new(Front, 0.98f, Middle), new(0.12f, 1.95f, 2.1f), 0.02f);
        for (var i = 0; i < 9; i++)
        {
            var end = new Vector3(Front, 0.3f + i / 4 * 0.36f, Middle - 0.62f + i % 4 * 0.41f + i / 4 * 0.2f);
            model.Paint(i % 2 == 0 ? 0xF7CE8E : 0xDDB077u).Tube(end, end + new Vector3(0.1f, 0, 0), 0.19f, sides: 8, bevel: 0.02f);
        }
        model.Paint(Palette.PlankDark).Box(new(Front + 0.07f, 1.98f, Middle), new(0.16f, 0.18f, 2.4f), 0.04f);
        foreach (var side in (ReadOnlySpan<float>)[-1.1f, 1.1f])
            model.Box(new(Front + 0.07f, 0.98f, Middle + side), new(0.16f, 1.95f, 0.18f), 0.04f);

        // A window to the side that the camera sees.
        model.Paint(Palette.PlankDark).Box(new(-3.6f, 1.3f, Middle - 1.78f), new(1.0f, 0.86f, 0.1f), 0.04f);
        model.Paint(Tint.Darker(Palette.Glass, 0.25f), Palette.Glass, Palette.Lantern)
            .Box(new(-3.6f, 1.3f, Middle - 1.81f), new(0.78f, 0.64f, 0.1f), 0.02f);
        model.Paint(Palette.PlankDark).Box(new(-3.6f, 1.3f, Middle - 1.85f), new(0.08f, 0.66f, 0.06f), 0.02f);
        model.Roof(new(-3.5f, 2.2f, Middle), 3.2f, 4.5f, 1.7f, Palette.Red);
        return new Structure(model.Build()).Show("wood", Palette.Red, -2.15f, 2.98f, Middle, 1.15f);
    }
}
