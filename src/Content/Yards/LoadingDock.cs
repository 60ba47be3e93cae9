
/*
 * Builds the office as one mesh and wraps it in a Structure with a truck sign. Paint and matrix
 * stay set in the builder until the next call changes them, so each Box or Beam depends on the
 * calls before it.
 */
namespace Quillmar.Content;

/// <summary>The office beside the place where trucks are loaded: a platform, a desk, a striped roof.</summary>
static class LoadingDock
{
    [Asset("VehicleHouseCtrller")]
    public static Structure Make()
    {
        var model = new ModelBuilder().Paint(Palette.Beam).Box(new(0, 0.13f, 0), new(2.2f, 0.24f, 2.2f));
        for (var i = 0; i < 5; i++)
            model.Paint(i % 2 == 0 ? Palette.Plank : Tint.Darker(Palette.Plank, 0.08f))
                .Box(new(0, 0.3f, -0.96f + i * 0.48f), new(2.4f, 0.12f, 0.45f), 0.03f);
        // Warning colours along the edge where the trucks pass
        for (var i = 0; i < 6; i++)
            model.Paint(i % 2 == 0 ? Palette.Yellow : Palette.Black).Box(new(1.2f, 0.26f, -1 + i * 0.4f), new(0.12f, 0.22f, 0.4f), 0.03f);

        model.Paint(Palette.PlankDark, Palette.Plank).Box(new(0.45f, 0.75f, 0.35f), new(0.6f, 0.8f, 1.3f), 0.05f);
        model.Paint(Palette.PlankLight).Box(new(0.45f, 1.17f, 0.35f), new(0.76f, 0.1f, 1.46f));
        model.Paint(Palette.PlankDark);
        // The posts end where the tilted roof needs them: at x = -1 the top is 2.45 + 0.2 = 2.65,
        // at x = 1 it is 2.25.
        foreach (var (x, z) in new[] { (-1, -1), (1, -1), (-1, 1), (1, 1) })
            model.Beam(new(x, 0.3f, z), new(x, 2.45f - 0.2f * x, z), 0.14f, 0.14f);
        // Strips lie 0.33 apart but are 0.34 deep, so they overlap by 0.01. The second box hangs
        // from the lower edge and tilts with its strip.
        for (var i = 0; i < 8; i++)
            model.Paint(i % 2 == 0 ? Palette.Yellow : Palette.White)
                .In(Matrix4x4.CreateRotationZ(-0.2f) * Matrix4x4.CreateTranslation(0, 2.5f, -1.15f + i * 0.33f))
                .Box(Vector3.Zero, new(2.8f, 0.1f, 0.34f), 0.03f).Box(new(1.38f, -0.13f, 0), new(0.09f, 0.3f, 0.34f), 0.03f);
        return new Structure(model.In(Matrix4x4.Identity).Build()).Show("truck", Palette.Yellow, 1.46f, 2.1f, 0);
    }
}
