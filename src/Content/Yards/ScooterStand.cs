
/*
 * Builds the shed as one still mesh, with boards at the back and on one side, and parks the
 * scooter in it. Body and steering are separate parts that share one matrix, so they fit together
 * only as long as both get the same one.
 */
namespace Quillmar.Content;

/// <summary>A half-open shed with a blue tin roof and a ramp; the scooter waits inside.</summary>
static class ScooterStand
{
    [Asset("BikeStationCtrller")]
    public static Structure Make()
    {
        var model = new ModelBuilder().Deck(-0.25f, 0.12f, 0, 1.9f, 2.9f, 6).Paint(Palette.PlankDark, Palette.Plank);
        // The ramp falls towards +x, from about 0.12 at the deck to 0.04 at its outer end.
        model.In(Matrix4x4.CreateRotationZ(-0.16f) * Matrix4x4.CreateTranslation(0.86f, 0.08f, 0))
            .Box(Vector3.Zero, new(0.5f, 0.08f, 1.7f), 0.03f).In(Matrix4x4.Identity);
        for (var i = 0; i < 5; i++)
            model.Paint(i % 2 == 0 ? Palette.PlankLight : Palette.Plank)
                .Box(new(-1.1f, 1.05f, -1.12f + i * 0.56f), new(0.12f, 1.75f, 0.54f), 0);
        model.Paint(Palette.Plank).Box(new(-0.55f, 0.8f, 1.38f), new(1.1f, 1.25f, 0.1f), 0).Paint(Palette.Beam);
        // The tops follow the roof's slope: 2.1 - 0.14 * 1.1 = 1.95 at the back and 2.07 in front.
        foreach (var (x, z) in new[] { (-1.1f, -1.36f), (-1.1f, 1.36f), (-0.2f, -1.36f), (-0.2f, 1.36f) })
            model.Beam(new(x, 0.1f, z), new(x, 2.1f + 0.14f * x, z), 0.14f, 0.14f, 0.02f);
        // Corrugated tin, higher in front
        for (var i = 0; i < 9; i++)
            model.Paint(i % 2 == 0 ? Palette.Blue : Tint.Lighter(Palette.Blue, 0.2f), 0.4f)
                .In(Matrix4x4.CreateRotationZ(0.16f) * Matrix4x4.CreateTranslation(-0.65f, 2.06f, -1.48f + i * 0.37f))
                .Box(Vector3.Zero, new(1.4f, 0.1f, 0.36f), 0.03f);
        // A wheel and a can wait for the mechanic.
        model.In(Matrix4x4.Identity).Paint(Palette.Black).Tube(new(-0.98f, 0.5f, 1.0f), new(-0.86f, 0.46f, 1.0f), 0.26f, -1, 12, 0.04f)
            .Paint(Palette.Red).Box(new(-0.7f, 0.36f, 1.1f), new(0.24f, 0.36f, 0.2f), 0.04f);
        // Turn first, then move. The other way round, the offset of 0.3 would be turned as well
        // and end near x = -0.29.
        var parked = ModelBuilder.Turn(165) * Matrix4x4.CreateTranslation(0.3f, 0.18f, 0);
        return new Structure(model.Build()).Add("Scooter", Scooter.Body(), parked).Add("Steering", Scooter.Steering(), parked)
            .Show("scooter", Palette.Blue, 0.12f, 2.1f, 0, 0.8f);
    }
}
