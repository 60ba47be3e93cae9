/*
 * Builds the small plants, stones and fences of a meadow as single meshes standing at the origin.
 * The methods don't call one another and keep no state: they paint a ModelBuilder, add shapes and
 * build. What grows in the land's own colours takes a Land, and a seed varies the shape of stones
 * and bushes.
 */
using System;

namespace Quillmar.Content;

/// <summary>What makes a meadow: tufts, flowers, stones, bushes, fences.</summary>
public static class Nature
{
    /// <summary>
    /// Six blades lean outwards from a ring of 0.06 to one of 0.2, with tips at 0.2 and 0.3 by
    /// turns.
    /// </summary>
    public static Mesh Tuft(Land land)
    {
        var model = new ModelBuilder().Paint(Tint.Darker(land.Grass, 0.04f), Tint.Lighter(land.Meadow, 0.3f));
        for (var i = 0; i < 6; i++)
        {
            // 1.0472 is a sixth of a full turn in radians.
            var (sin, cos) = MathF.SinCos(i * 1.0472f);
            model.Blade(new(sin * 0.06f, 0, cos * 0.06f), new(sin * 0.2f, 0.2f + 0.1f * (i % 2), cos * 0.2f), 0.075f);
        }
        return model.Build(0);
    }

    public static Mesh Flower(uint color)
    {
        var model = new ModelBuilder().Paint(0x5E9E3C).Blade(Vector3.Zero, new(0, 0.2f, 0), 0.03f);
        model.Paint(Tint.Darker(color, 0.1f), color);
        for (var i = 0; i < 5; i++)
        {
            // 1.2566 is a fifth of a full turn, one step for each petal.
            var (sin, cos) = MathF.SinCos(i * 1.2566f);
            model.Blob(new(sin * 0.075f, 0.21f, cos * 0.075f), new Vector3(0.06f, 0.03f, 0.06f), detail: 1, softness: 1);
        }
        return model.Paint(Palette.Yellow).Blob(new(0, 0.235f, 0), 0.04f, detail: 1, softness: 1).Build(0);
    }

    public static Mesh Mushroom()
    {
        var model = new ModelBuilder().Paint(0xFFF3DC).Tube(Vector3.Zero, new(0, 0.16f, 0), 0.06f, 0.05f, 6);
        model.Paint(Tint.Darker(Palette.Red, 0.1f), Palette.Red)
            .Lathe([new(0.05f, 0.13f), new(0.16f, 0.14f), new(0.13f, 0.23f), new(0, 0.28f)], 8, 80);
        foreach (var (x, z) in new[] { (0.07f, 0.05f), (-0.06f, 0.06f), (0.01f, -0.08f) })
            model.Paint(Palette.White).Blob(new(x, 0.235f, z), 0.025f, detail: 1, softness: 1);
        return model.Build(0.5f);
    }

    public static Mesh Stone(int seed = 0) =>
        new ModelBuilder().Paint(Palette.StoneDark, Palette.Stone, speckle: 0.1f)
            .Blob(new(0, 0.16f, 0), new Vector3(0.42f, 0.3f, 0.34f), 0.22f, seed: seed, softness: 0).Build();

    /// <summary>
    /// The smaller blob takes seed + 1, so the two don't share one pattern of bumps. Bushes with
    /// neighbouring seeds therefore have a seed in common.
    /// </summary>
    public static Mesh Bush(Land land, int seed = 0)
    {
        var model = new ModelBuilder().Paint(land.Bush.Low, land.Bush.High, speckle: 0.08f);
        model.Blob(new(0, 0.34f, 0), new Vector3(0.55f, 0.44f, 0.55f), 0.12f, seed: seed, softness: 0.35f);
        return model.Blob(new(0.42f, 0.24f, 0.2f), new Vector3(0.36f, 0.3f, 0.36f), 0.12f, seed: seed + 1, softness: 0.35f).Build();
    }

    /// <summary>Two units of fence along z.</summary>
    public static Mesh Fence()
    {
        // There is only one post, at z = 0, while the rails run on to z = 2. The next piece, set
        // two units further, brings the post they end at, so the last in a row needs something to
        // end against.
        var model = new ModelBuilder().Paint(Palette.PlankDark, Palette.Plank).Box(new(0, 0.4f, 0), new(0.16f, 0.8f, 0.16f), 0.04f);
        return model.Beam(new(0.02f, 0.34f, 0), new(0.02f, 0.30f, 2), 0.07f, 0.13f)
            .Beam(new(0.02f, 0.62f, 0), new(0.02f, 0.66f, 2), 0.07f, 0.13f).Build();
    }
}
