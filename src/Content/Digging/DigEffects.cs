using System;
using System.Collections.Generic;
using System.Linq;
using SkiaSharp;

namespace Quillmar.Content;

/// <summary>What flies through the digging game. As in the woods, a particle's place depends only on its age.</summary>
public static class DigEffects
{
    static readonly SKBitmap crumb = Icons.Get("crumb").Paint(48), draught = Icons.Get("draught").Paint(96);

    /// <summary>Crumbs that burst out of the wall where the saw bites: "Hit_stone".</summary>
    public static IEnumerable<Sprite> HitStone(Vector2 at, float age, int seed = 0) => Enumerable.Range(0, 11).Select(i =>
    {
        var speed = new Vector2(Chance.Between(-5, 5, i, seed), Chance.Between(-1, 5, i, seed + 1));
        return new Sprite(crumb, at + speed * age - new Vector2(0, 12 * age * age), new(Chance.Between(0.16f, 0.36f, i, seed + 2) * Math.Clamp(3 - age / 0.15f, 0, 1)), i * 70 + age * 600, 1);
    });

    /// <summary>Air that runs into the mouth of the nozzle, as long as it works.</summary>
    public static IEnumerable<Sprite> Draught(Vector2 grip, Vector2 towards, float time) => Enumerable.Range(0, 7).Select(i =>
    {
        var share = (time * 1.6f + i / 7f) % 1;
        var aside = new Vector2(-towards.Y, towards.X) * (i % 3 - 1) * (0.25f + 0.75f * (1 - share));
        return new Sprite(draught, grip + towards * (1.5f + 2.2f * (1 - share)) + aside, new Vector2(1.1f, 0.9f) * MathF.Sin(share * MathF.PI), MathF.Atan2(towards.Y, towards.X) * 180 / MathF.PI, 1);
    });
}
