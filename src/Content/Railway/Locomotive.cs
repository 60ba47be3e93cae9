/*
 * Builds the park engine from a fixed body and turning wheels, and marks where smoke leaves and
 * where the driver sits. Roll is an extension on Structure, so other cars can get axles in the
 * same way. Paint set on the builder colours all that follows until the next Paint, so the order
 * of the calls in Body matters.
 */
using System;

namespace Quillmar.Content;

/// <summary>A park engine that fills one square of track; the driver sits behind the boiler. It looks to +z, rails at y 0.</summary>
public static class Locomotive
{
    const float WheelRadius = 0.15f;

    /// <summary>The wheels move by the distance travelled instead of the time.</summary>
    public static Structure Make()
    {
        var engine = new Structure(Body()).Roll(WheelRadius, 0.26f, 0.16f)
            .Roll(WheelRadius, 0.26f, -0.22f).Mark("Chimney", 0, 1.08f, 0.26f);
        // Scale comes before the translation, so the rider shrinks to three quarters without
        // shifting the seat itself.
        engine.Points["Seat"] = Matrix4x4.CreateScale(0.75f) * Matrix4x4.CreateTranslation(0, 0.2f, -0.26f);
        return engine;
    }

    /// <summary>Two wheels on one axle.</summary>
    public static Structure Roll(this Structure car, float radius, float x, float z)
    {
        var wheel = Wheel(radius);
        // Both sides share one mesh. Distance divided by radius is the angle in radians, so the
        // wheel rolls without slipping: at radius 0.15 a full turn takes about 0.94 units. The
        // radius must not be zero. Mounted at the height of its radius, the wheel touches y 0.
        foreach (var side in (ReadOnlySpan<float>)[-x, x])
            car.Add("Wheel", wheel, side, radius, z, distance => Matrix4x4.CreateRotationX(distance / radius));
        return car;
    }

    static Mesh Body()
    {
        var model = new ModelBuilder();
        model.Paint(Palette.Iron).Box(new(0, 0.24f, 0), new(0.4f, 0.14f, 0.86f), 0.03f);
        model.Paint(Tint.Darker(Palette.Red, 0.12f), Palette.Red).Box(new(0, 0.26f, 0.42f), new(0.62f, 0.13f, 0.08f), 0.03f);

        // Boiler
        model.Paint(Tint.Darker(Palette.Red, 0.2f), Tint.Lighter(Palette.Red, 0.08f), 0.35f)
            .Tube(new(0, 0.52f, -0.1f), new(0, 0.52f, 0.34f), 0.23f, sides: 14, bevel: 0.02f);
        model.Paint(Palette.Brass, 0.7f).Tube(new(0, 0.52f, -0.04f), new(0, 0.52f, 0.0f), 0.245f, sides: 14, bevel: 0.01f)
            .Tube(new(0, 0.52f, 0.3f), new(0, 0.52f, 0.37f), 0.245f, sides: 14, bevel: 0.02f);
        model.Paint(Palette.Iron).Tube(new(0, 0.52f, 0.34f), new(0, 0.52f, 0.385f), 0.19f, sides: 14, bevel: 0.02f);
        model.Paint(0xFFF3B0, 0.9f).Tube(new(0, 0.56f, 0.37f), new(0, 0.56f, 0.43f), 0.08f, sides: 10, bevel: 0.02f);
        model.Paint(Palette.Brass, 0.8f).Tube(new(0, 0.7f, 0.07f), new(0, 0.84f, 0.07f), 0.09f, 0.075f, sides: 10, bevel: 0.03f);
        // The chimney widens upwards, and its red cap ends at 1.04. The Chimney mark in Make sits
        // just above at the same x and z, so move them together.
        model.Paint(Palette.Iron, Palette.SteelDark).Tube(new(0, 0.7f, 0.26f), new(0, 0.98f, 0.26f), 0.07f, 0.11f, sides: 12, bevel: 0.01f);
        model.Paint(Palette.Red, 0.3f).Tube(new(0, 0.95f, 0.26f), new(0, 1.04f, 0.26f), 0.135f, sides: 12, bevel: 0.025f);

        // An open cab: three low walls with a brass edge
        model.Paint(Tint.Darker(Palette.Blue, 0.14f), Palette.Blue, 0.25f)
            .Both(half => half.Box(new(0.28f, 0.47f, -0.27f), new(0.08f, 0.36f, 0.34f), 0.03f));
        // The rear wall takes the blue that was set for the side walls.
        model.Box(new(0, 0.47f, -0.42f), new(0.62f, 0.36f, 0.08f), 0.03f);
        model.Paint(Palette.Brass, 0.6f).Both(half => half.Box(new(0.28f, 0.66f, -0.27f), new(0.1f, 0.05f, 0.36f), 0.02f))
            .Box(new(0, 0.66f, -0.42f), new(0.64f, 0.05f, 0.1f), 0.02f);
        return model.Paint(Palette.PlankDark).Box(new(0, 0.32f, -0.27f), new(0.5f, 0.05f, 0.3f), 0).Build(0.8f);
    }

    /// <summary>Spokes that show how it turns.</summary>
    static Mesh Wheel(float radius)
    {
        var model = new ModelBuilder().Paint(Palette.Iron).Tube(new(-0.035f, 0, 0), new(0.035f, 0, 0), radius, sides: 14, bevel: 0.015f);
        model.Paint(Palette.Brass, 0.6f);
        // Two bars through the centre, a quarter turn apart, make four spokes. They are 0.09 wide
        // against the disc's 0.07, so they stand out on both faces.
        for (var i = 0; i < 2; i++)
            model.In(Matrix4x4.CreateRotationX(i * MathF.PI / 2)).Box(Vector3.Zero, new(0.09f, radius * 1.7f, 0.05f), 0);
        // Back to the identity first, or the hub would take on the last spoke's turn.
        return model.In(Matrix4x4.Identity).Tube(new(-0.055f, 0, 0), new(0.055f, 0, 0), radius * 0.35f, sides: 8, bevel: 0.01f).Build(0);
    }
}
