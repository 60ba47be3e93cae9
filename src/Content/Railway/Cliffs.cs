/*
 * Makes a hill from stacked slabs, each with a rounded, uneven outline from the local Outline, and
 * closes it with grass. Size, seed and land decide the whole shape.
 */
using System;

namespace Quillmar.Content;

/// <summary>Hills with steep sides: layers of warm stone under a lid of grass.</summary>
public static class Cliffs
{
    public static Mesh Make(float width, float depth, float height, int seed, Land land)
    {
        const int Layers = 3;
        var model = new ModelBuilder();
        for (var layer = 0; layer < Layers; layer++)
        {
            var color = layer % 2 == 0 ? 0xC0824Eu : 0xDB9F66u;
            // Each layer is 7% narrower and starts 0.05 inside the one below, so no gap shows
            // between them.
            model.Paint(Tint.Darker(color, 0.14f), color, speckle: 0.1f)
                .Slab(Outline(1 - layer * 0.07f, seed + layer), height * layer / Layers - 0.05f, height / Layers + 0.05f, 0.12f);
        }
        // It shares the top layer's seed, so its edge wobbles alike and overhangs evenly: 0.9
        // against 0.86.
        return model.Paint(land.Grass, Tint.Lighter(land.Meadow, 0.12f))
            .Slab(Outline(0.9f, seed + Layers - 1), height - 0.02f, 0.26f, 0.1f).Build();

        // A rectangle with round, uneven corners.
        Vector2[] Outline(float scale, int seed)
        {
            var outline = new Vector2[14];
            for (var i = 0; i < outline.Length; i++)
            {
                var (sin, cos) = MathF.SinCos(MathF.Tau * i / outline.Length);
                // The fourth powers push the diagonals out to about 1.19 while the sides stay at
                // 1, which squares the circle.
                var reach = scale * Chance.Between(0.88f, 1.06f, i, seed)
                    / MathF.Pow(MathF.Pow(MathF.Abs(cos), 4) + MathF.Pow(MathF.Abs(sin), 4), 0.25f);
                outline[i] = new(cos * reach * width / 2, sin * reach * depth / 2);
            }
            return outline;
        }
    }
}
