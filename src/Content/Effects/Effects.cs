using System;

namespace Quillmar.Content;

/// <summary>
/// Bursts of small solid models. A particle's place depends only on its age, so an effect needs no memory:
/// ask for the placements of this moment and draw them. Nothing fades; everything shrinks away.
/// </summary>
public static class Effects
{
    public static readonly Mesh Chip = new ModelBuilder().Paint(0xD99A52, 0xF7CE8E).Box(Vector3.Zero, new(0.22f, 0.06f, 0.13f), 0.015f).Build(0);
    public static readonly Mesh Leaf = new ModelBuilder().Paint(0x8FDC55).Plate([new(-0.1f, 0), new(0, -0.06f), new(0.1f, 0), new(0, 0.06f)], 0.02f, 0.005f).Build(0);
    public static readonly Mesh Puff = new ModelBuilder().Paint(0xEDE6DA, 0xFFFFFF).Blob(Vector3.Zero, 0.25f, 0.08f, seed: 1, softness: 0.8f).Build(0);
    public static readonly Mesh Spark = new ModelBuilder().Paint(0xFFF08C, 0.5f).Lathe([new(0, -0.2f), new(0.08f, 0), new(0, 0.2f)], 4, 10).Build(0);

    /// <summary>Wood chips that jump off a trunk, towards the one who hits it.</summary>
    public static Placement[] Chips(Vector3 from, float yaw, float age, int seed = 0) => Burst(10, age, 0.65f, seed, (i, t) =>
    {
        var speed = new Vector3(Chance.Between(-1.6f, 1.6f, i, seed), Chance.Between(1.6f, 3.4f, i, seed + 1), Chance.Between(0.8f, 2.2f, i, seed + 2));
        return from + Vector3.Transform(speed, ModelBuilder.Turn(yaw)) * t + new Vector3(0, -6 * t * t, 0);
    });

    /// <summary>Leaves that sail down after a blow.</summary>
    public static Placement[] Leaves(Vector3 crown, float age, int seed = 0) => Burst(9, age, 1.6f, seed, (i, t) =>
        crown + new Vector3(Chance.Between(-0.9f, 0.9f, i, seed), Chance.Between(-0.3f, 0.5f, i, seed + 1), Chance.Between(-0.9f, 0.9f, i, seed + 2))
            + new Vector3(0.2f * MathF.Sin(t * 6 + i), -1.3f * t, 0));

    /// <summary>A ring of dust on the ground: steps, landings, new buildings.</summary>
    public static Placement[] Dust(Vector3 ground, float size, float age, int seed = 0) => Burst(8, age, 0.5f, seed, (i, t) =>
    {
        var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8 + seed);
        return ground + new Vector3(sin, 0.25f, cos) * size * (1 - MathF.Exp(-6 * t)) + new Vector3(0, 0.08f, 0);
    }, size);

    /// <summary>Coins that leap out of a collected pile.</summary>
    public static Placement[] Coins(Vector3 from, float age, int seed = 0) => Burst(12, age, 0.8f, seed, (i, t) =>
    {
        var (sin, cos) = MathF.SinCos(i * 2.4f + seed);
        return from + new Vector3(sin * 1.5f * t, (4.2f + 1.2f * Chance.At(i, seed)) * t - 6 * t * t, cos * 1.5f * t);
    });

    /// <summary>Golden sparks that spiral up around an upgraded building.</summary>
    public static Placement[] Glow(Vector3 foot, float radius, float age, int seed = 0) => Burst(16, age, 0.9f, seed, (i, t) =>
    {
        var (sin, cos) = MathF.SinCos(i * 2.4f + t * 3);
        return foot + new Vector3(sin * radius, 3.4f * t * (0.6f + 0.6f * Chance.At(i, seed)), cos * radius);
    }, 1.5f);

    /// <summary>Endless puffs from a chimney.</summary>
    public static Placement[] Smoke(Vector3 mouth, float time)
    {
        var puffs = new Placement[5];
        for (var i = 0; i < puffs.Length; i++)
        {
            var age = (time / 2.5f + i / (float)puffs.Length) % 1;
            puffs[i] = Placement.At(mouth.X - 0.3f * age, mouth.Y + 1.7f * age, mouth.Z + 0.9f * age * age, i * 70, 3.6f * MathF.Sqrt(age) * (1 - age) + 0.01f);
        }
        return puffs;
    }

    static Placement[] Burst(int count, float age, float life, int seed, Func<int, float, Vector3> path, float size = 1)
    {
        var placements = new Placement[count];
        for (var i = 0; i < count; i++)
        {
            var share = Math.Clamp(age / life, 0, 1);
            var turn = Matrix4x4.CreateFromYawPitchRoll(i * 1.3f + age * 9, i * 2.1f + age * 7, 0);
            placements[i] = new(Matrix4x4.CreateScale(size * Chance.Between(0.7f, 1.2f, i, seed + 5) * MathF.Min(1, 3 * (1 - share))) * turn * Matrix4x4.CreateTranslation(path(i, age)));
        }
        return placements;
    }
}
