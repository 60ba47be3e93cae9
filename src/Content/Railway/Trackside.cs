using System;

namespace Quillmar.Content;

/// <summary>
/// The things that the wagons mow down: each is a treasure among three lumps of what grows or lies about at its stage. Blows
/// knock off one lump after the other, then the treasure bursts. It fills one square unit.
/// </summary>
public static partial class Trackside
{
    /// <summary>The four pieces, from the first to go to the treasure. One set serves all things of a kind at a stage.</summary>
    public static (Mesh Mesh, Matrix4x4 Place)[] Make(int stage, RailwayThing thing) =>
        [.. thing.Cover(stage), (thing.Treasure(), Matrix4x4.CreateScale(1.1f))];

    /// <summary>Three of them. The first stands nearest to the camera.</summary>
    public static (Mesh Mesh, Matrix4x4 Place)[] Around(Mesh lump) => Array.ConvertAll((float[])[121, 1, 241], yaw =>
        (lump, Matrix4x4.CreateTranslation(0, 0, 0.25f) * Matrix4x4.CreateScale(1.2f) * ModelBuilder.Turn(yaw)));

    /// <summary>Coins as thick as cheeses, one not quite on the other.</summary>
    public static Mesh Coins()
    {
        var model = new ModelBuilder();
        for (var i = 0; i < 3; i++)
            model.Paint(Tint.Darker(Palette.Coin, 0.25f), Tint.Lighter(Palette.Coin, 0.2f), 0.5f)
                .In(0.03f * MathF.Sin(i * 2.3f), i * 0.19f, 0.03f * MathF.Cos(i * 2.3f))
                .Lathe([new(0, 0), new(0.28f, 0.03f), new(0.28f, 0.15f), new(0.18f, 0.19f)], 9, 30);
        return model.Paint(0xE08A14, 0.3f).Lathe([new(0.18f, 0.185f), new(0, 0.2f)], 9).Build(0.4f);
    }

    /// <summary>A cut stone on its point: dark below, a light table on top.</summary>
    public static Mesh Gem()
    {
        var model = new ModelBuilder().Paint(0xA8125E, 0xE8388F, 0.7f).Lathe([new(0.08f, 0.1f), new(0.31f, 0.5f)], 6, 10);
        model.Paint(0xFF4FA3, 0xFF8CC6, 0.7f).Lathe([new(0.31f, 0.5f), new(0.19f, 0.68f)], 6, 10);
        return model.Paint(0xFFC9E6, 0.7f).Lathe([new(0.19f, 0.68f), new(0, 0.68f)], 6, 10).Build(0);
    }

    /// <summary>A thick bundle of tickets with a star on it.</summary>
    public static Mesh Tickets()
    {
        var model = new ModelBuilder();
        for (var i = 0; i < 3; i++)
            model.Paint(i == 1 ? 0xFFF3DCu : 0xFF7B2Eu).Box(new(0, 0.12f + i * 0.23f, 0), new(0.4f, 0.22f, 0.56f), i == 2 ? 0.03f : 0);
        model.In(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 0.71f, 0));
        return model.Paint(Palette.Yellow).Plate(Star(0.17f), 0.04f, 0).Build(0.3f);
    }

    public static Mesh Ore()
    {
        var model = new ModelBuilder().Paint(0x5D6B86, 0xA9B7D0, speckle: 0.12f)
            .Blob(new(0, 0.36f, 0), new Vector3(0.29f, 0.38f, 0.27f), 0.16f, detail: 1, seed: 2, softness: 0);
        model.Paint(0xFFB52E, 0xFFE27A, 0.6f);
        foreach (var (x, y, z, yaw) in new[] { (0.12f, 0.66f, -0.05f, 20f),
            (-0.08f, 0.68f, 0.1f, 65f), (0.22f, 0.47f, 0.08f, 40f), (0.1f, 0.45f, -0.23f, 10f) })
            model.In(x, y, z, yaw).Box(Vector3.Zero, new(0.15f, 0.13f, 0.15f), 0);
        return model.Build(0.3f);
    }

    /// <summary>A pot full of lucky coins; it stands under a rainbow.</summary>
    public static Mesh Pot()
    {
        var model = new ModelBuilder().Paint(0x2E2A38, 0x5A5570, 0.4f)
            .Lathe([new(0.16f, 0), new(0.28f, 0.12f), new(0.26f, 0.32f), new(0.3f, 0.38f), new(0.24f, 0.38f)], 9, 50);
        model.Paint(0x3F9E3A, 0x9BE06A, 0.5f).Lathe([new(0.25f, 0.36f), new(0.12f, 0.5f), new(0, 0.52f)], 9, 20);
        return model.Paint(0xDDF7B0, 0.3f).In(Matrix4x4.CreateRotationZ(-0.5f) * Matrix4x4.CreateTranslation(0.08f, 0.48f, 0))
            .Lathe([new(0.14f, 0), new(0.12f, 0.06f), new(0, 0.06f)], 8, 30).Build(0.3f);
    }

    public static (Mesh Mesh, Matrix4x4 Place)[] Rainbow() => [(Bow(0.52f, Palette.Red), Matrix4x4.Identity),
        (Bow(0.43f, Palette.Yellow), Matrix4x4.Identity), (Bow(0.34f, Palette.Blue), Matrix4x4.Identity)];

    static Mesh Bow(float radius, uint color)
    {
        var model = new ModelBuilder().Paint(color);
        for (var i = 0; i < 7; i++)
            model.Beam(On(i), On(i + 1), 0.1f, 0.09f, 0);
        return model.Build(0);

        Vector3 On(int i)
        {
            var (sin, cos) = MathF.SinCos(MathF.PI * i / 7);
            return new(-0.16f, sin * radius * 1.6f, cos * radius);
        }
    }

    /// <summary>A crystal that leans outwards.</summary>
    public static Mesh Shard() => new ModelBuilder().In(Matrix4x4.CreateRotationX(0.32f) * Matrix4x4.CreateTranslation(0, 0, -0.08f))
        .Paint(0xD93A8C, 0xFFD0E8, 0.6f).Lathe([new(0.1f, -0.05f), new(0.15f, 0.3f), new(0, 0.52f)], 5, 5).Build(0.3f);

    public static Mesh Parcel()
    {
        var model = new ModelBuilder().Paint(0xE3D3F5, 0xFFFAF0).Box(new(0, 0.18f, 0), new(0.36f, 0.36f, 0.36f), 0);
        return model.Paint(Palette.Purple).Box(new(0, 0.185f, 0), new(0.09f, 0.37f, 0.38f), 0)
            .Box(new(0, 0.185f, 0), new(0.38f, 0.37f, 0.09f), 0).Build(0.3f);
    }

    /// <summary>Also a cog or a saw, with more points and a wider waist.</summary>
    public static Vector2[] Star(float radius, int points = 5, float waist = 0.5f)
    {
        var outline = new Vector2[points * 2];
        for (var i = 0; i < outline.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * i / outline.Length);
            outline[i] = new Vector2(-sin, cos) * (i % 2 == 0 ? radius : radius * waist);
        }
        return outline;
    }
}
