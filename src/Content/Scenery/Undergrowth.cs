/*
 * Makes the small meshes that cover the ground: flowers, grass, fallen leaves, pebbles, a bush and
 * mushrooms. The methods don't call one another and share no state; each fills a ModelBuilder of
 * its own and returns the finished mesh. Paint and In stay in force until they are set again, so
 * their order within a chain matters.
 */
using System;

namespace Quillmar.Content;

/// <summary>What covers the ground by the thousand, and so has few triangles.</summary>
static class Undergrowth
{
    /// <summary>Five blossoms over a rosette of leaves.</summary>
    public static Mesh Blossoms(Land land, uint color)
    {
        var model = new ModelBuilder();
        for (var i = 0; i < 5; i++)
        {
            // 2.4 radians is close to the golden angle, and the distance grows with the root of i.
            // So the blossoms spread evenly without forming rows: the first stands in the centre,
            // the last 0.42 away.
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var head = new Vector3(sin * 0.21f * MathF.Sqrt(i), Chance.Between(0.18f, 0.32f, i), cos * 0.21f * MathF.Sqrt(i));
            // The last round left the builder at its own blossom. It must go back first, as the
            // leaf is measured from the middle of the plant.
            model.In(Matrix4x4.Identity).Paint(Tint.Darker(land.Bush.Low, 0.05f), land.Bush.High)
                .Blade(head with { Y = 0 }, head + new Vector3(cos * 0.2f, -0.08f, sin * 0.2f), 0.09f);
            model.In(Matrix4x4.CreateTranslation(head)).Paint(Tint.Darker(color, 0.08f), Tint.Lighter(color, 0.1f))
                .Lathe([new(0.135f, 0.02f), new(0, 0)], 5, 10)
                .Paint(color == Palette.Yellow ? Palette.Orange : Palette.Yellow).Lathe([new(0.055f, 0.02f), new(0, 0.06f)], 4);
        }
        return model.Build(0);
    }

    /// <summary>As high as a knee.</summary>
    public static Mesh TallGrass(Land land)
    {
        var model = new ModelBuilder().Paint(land.TallGrass.Low, land.TallGrass.High);
        for (var i = 0; i < 11; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var foot = new Vector3(sin, 0, cos) * 0.09f * MathF.Sqrt(i);
            // The tip lies 1.8 times as far out as the foot, so the outer blades lean most and the
            // first stands upright.
            model.Blade(foot, foot * 1.8f + new Vector3(0, Chance.Between(0.34f, 0.56f, i), 0), 0.085f);
        }
        return model.Build(0);
    }

    /// <summary>Leaves or petals that the wind has left.</summary>
    public static Mesh Litter(Land land)
    {
        var model = new ModelBuilder();
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            // Squeezed, then turned, then moved: with the move first, the squeeze would shift the
            // places too. The land needs at least one litter colour, or the remainder below
            // throws.
            model.In(Matrix4x4.CreateScale(1, 1, 0.6f) * ModelBuilder.Turn(i * 67)
                * Matrix4x4.CreateTranslation(new Vector3(sin, 0, cos) * 0.3f * MathF.Sqrt(i)))
                .Paint(land.Litter[i % land.Litter.Length]).Lathe([new(0.14f, 0.012f), new(0, 0.02f)], 4);
        }
        return model.Build(0);
    }

    public static Mesh Pebbles() => new ModelBuilder().Paint(Palette.StoneDark, Palette.Stone)
        .Blob(new(0, 0.04f, 0), new Vector3(0.17f, 0.11f, 0.13f), 0.2f, 1, 0, 0)
        .Paint(Palette.Stone, Palette.Plaster).Blob(new(0.26f, 0.02f, 0.14f), new Vector3(0.1f, 0.07f, 0.09f), 0.2f, 1, 1, 0).Build(0);

    /// <summary>A bush in flower, or with berries.</summary>
    public static Mesh FloweringBush(Land land, uint color)
    {
        var model = new ModelBuilder().Paint(Tint.Darker(land.Bush.Low, 0.08f), Tint.Darker(land.Bush.High, 0.12f), speckle: 0.08f)
            .Blob(new(0, 0.38f, 0), new Vector3(0.66f, 0.5f, 0.66f), 0.08f, seed: 4, softness: 0.35f)
            .Paint(color, Tint.Lighter(color, 0.2f));
        for (var i = 0; i < 10; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            // The angle from the vertical runs from 0.3 to 1.425 radians, just short of level, so
            // the blossoms keep to the upper half. 0.65 and 0.5 follow the bush's own radii and
            // must change with them.
            var (side, high) = MathF.SinCos(0.3f + i * 0.125f);
            model.Blob(new(sin * side * 0.65f, 0.38f + high * 0.5f, cos * side * 0.65f), 0.105f, detail: 1, softness: 1);
        }
        return model.Build(0.6f);
    }

    public static Mesh Mushrooms() =>
        new ModelBuilder().In(0, 0, 0, 0, 1.3f).Add(Nature.Mushroom()).In(0.28f, 0, 0.2f, 70, 0.85f).Add(Nature.Mushroom()).Build(0);
}
