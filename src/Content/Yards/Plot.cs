
/*
 * Makes two independent meshes for land that is still free: a roped border centred on the origin,
 * and an upright sign board.
 */
namespace Quillmar.Content;

/// <summary>Land on which something can be built.</summary>
static class Plot
{
    /// <summary>Stakes and rope along its edge.</summary>
    public static Mesh Make(float width, float depth)
    {
        var model = new ModelBuilder();
        Vector3[] corners =
            [new(-width / 2, 0, -depth / 2), new(width / 2, 0, -depth / 2), new(width / 2, 0, depth / 2), new(-width / 2, 0, depth / 2)];
        // The remainder closes the ring: from corner 3 the rope runs back to corner 0.
        for (var i = 0; i < 4; i++)
        {
            var next = corners[(i + 1) % 4];
            model.Paint(Palette.PlankDark, Palette.PlankLight).Beam(corners[i], corners[i] + new Vector3(0, 0.75f, 0), 0.17f, 0.17f, 0.04f);
            model.Paint(Palette.Red)
                .Beam(corners[i] + new Vector3(0, 0.74f, 0), corners[i] + new Vector3(0, 0.86f, 0), 0.19f, 0.19f, 0.04f);
            // A piece ends where the next begins, so the rope has no gaps. The 8f matters:
            // whole-number division would give 0 for the pieces' starts.
            for (var piece = 0; piece < 8; piece++)
                model.Paint(piece % 2 == 0 ? Palette.White : Palette.Red).Beam(Rope(piece / 8f), Rope((piece + 1) / 8f), 0.055f, 0.055f, 0);

            // The rope sags as a parabola: 0.6 high at both stakes, 0.6 - 0.55 * 0.25 = 0.4625
            // halfway.
            Vector3 Rope(float share) => Vector3.Lerp(corners[i], next, share) + new Vector3(0, 0.6f - 0.55f * share * (1 - share), 0);
        }
        return model.Build();
    }

    /// <summary>A board on two posts; its picture is added by the world.</summary>
    public static Mesh SignBoard()
    {
        var model = new ModelBuilder().Paint(Palette.PlankDark, Palette.Plank);
        model.Beam(new(0, 0, -0.4f), new(0, 1.0f, -0.4f), 0.13f, 0.13f).Beam(new(0, 0, 0.4f), new(0, 1.0f, 0.4f), 0.13f, 0.13f);
        return model.Paint(Palette.Plank, Palette.PlankLight).Box(new(0.05f, 1.3f, 0), new(0.14f, 1.1f, 1.35f), 0.06f).Build();
    }
}
