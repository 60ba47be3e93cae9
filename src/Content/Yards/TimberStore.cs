/*
 * Builds the store as one mesh: the deck near the origin, the house behind it towards -x, its
 * three gates facing +x. Middle is the house's centre along z and Front a plane just ahead of its
 * wall; gates, roof and gables are placed from them.
 */
using System;

namespace Quillmar.Content;

/// <summary>The furniture town's wood store: a long purple roof over three gates, the panels lie on the deck in front.</summary>
static class TimberStore
{
    [Asset("FurnitureWarehouseCtrller")]
    public static Structure Make()
    {
        const float Middle = 0.6f, Front = -2.2f;
        var model = new ModelBuilder().Deck(0.2f, -0.04f, 0.45f, 4.4f, 2.6f, 6)
            .Paint(Palette.Beam).Box(new(2.42f, 0.09f, 0.45f), new(0.16f, 0.2f, 2.7f), 0.04f);
        model.Room(-3.6f, Middle, 2.6f, 4.0f, 2.3f);
        // Gate centres fall at z = -0.66, 0.6 and 1.86. With its posts a gate is 1.24 wide, so
        // 0.02 stays free between neighbours.
        for (var i = 0; i < 3; i++)
        {
            var z = Middle + (i - 1) * 1.26f;
            model.Paint(0x3E2A4C, 0x5E4470).Box(new(Front - 0.05f, 1.0f, z), new(0.08f, 1.7f, 0.92f), 0);
            model.Paint(Palette.Purple).Box(new(Front + 0.02f, 1.92f, z), new(0.16f, 0.2f, 1.1f), 0.04f);
            model.Paint(Palette.PlankDark).Box(new(Front, 1.0f, z - 0.56f), new(0.16f, 1.7f, 0.12f), 0)
                .Box(new(Front, 1.0f, z + 0.56f), new(0.16f, 1.7f, 0.12f), 0);
            // The dark backing ends at Front - 0.01 and the panels reach Front + 0.08, so they
            // show although no opening is cut.
            for (var panel = 0; panel < 3; panel++)
                model.Paint(panel % 2 == 0 ? Palette.PlankLight : Palette.Plank, 0.3f)
                    .Box(new(Front + 0.02f, 0.3f + panel * 0.17f, z), new(0.12f, 0.14f, 0.66f), 0);
        }
        // The ridge runs along z here: three gates need a long front.
        model.In(-3.6f, 2.25f, Middle, 90).Roof(Vector3.Zero, 4.6f, 3.3f, 1.45f, Palette.Purple);
        // These triangles close the roof's two open ends, just outside the house's half depth of
        // 2.
        foreach (var side in (ReadOnlySpan<float>)[-2.02f, 2.02f])
            model.In(Matrix4x4.CreateTranslation(-3.6f, 2.3f, Middle + side)).Paint(Tint.Darker(Palette.Plaster, 0.06f), Palette.Plaster)
                .Plate([new(-1.4f, 0), new(1.4f, 0), new(0, 1.1f)], 0.12f, 0.02f);
        model.In(Matrix4x4.Identity).SideWindow(-3.6f, 1.35f, Middle - 2.02f, 1.0f, 0.8f);
        return new Structure(model.Build()).Show("panel", Palette.Purple, -1.72f, 2.75f, Middle, 1.15f);
    }
}
