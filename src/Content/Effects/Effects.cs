using System;
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>
/// Bursts of small solid models, around the place where they happen. Nothing fades; everything shrinks away.
/// </summary>
public static class Effects
{
    public static readonly Mesh Chip = new ModelBuilder().Paint(0xD99A52, 0xF7CE8E)
        .Box(Vector3.Zero, new(0.22f, 0.06f, 0.13f), 0.015f).Build(0);
    public static readonly Mesh Bark = new ModelBuilder().Paint(0x6E4128, 0xA8683A)
        .Box(Vector3.Zero, new(0.26f, 0.05f, 0.11f), 0.01f).Build(0);
    public static readonly Mesh Crumb = new ModelBuilder().Paint(0xF7CE8E, 0xFFE7B8)
        .Box(Vector3.Zero, new(0.11f, 0.09f, 0.1f), 0.015f).Build(0);
    public static readonly Mesh Leaf = new ModelBuilder().Paint(0x8FDC55)
        .Plate([new(-0.1f, 0), new(0, -0.06f), new(0.1f, 0), new(0, 0.06f)], 0.02f, 0.005f).Build(0);
    public static readonly Mesh Puff = new ModelBuilder().Paint(0xEDE6DA, 0xFFFFFF)
        .Blob(Vector3.Zero, 0.25f, 0.08f, seed: 1, softness: 0.8f).Build(0);
    public static readonly Mesh Spark = new ModelBuilder().Paint(0xFFF08C, 0.5f)
        .Lathe([new(0, -0.2f), new(0.08f, 0), new(0, 0.2f)], 4, 10).Build(0);

    /// <summary>
    /// Wood chips that jump off a trunk, along the object's forward axis and far to both sides, out from under the branches.
    /// </summary>
    public static readonly Flight Chips = Burst(10, 0.65f, (i, t) =>
        new Vector3((i % 2 == 0 ? 1 : -1) * Chance.Between(1.2f, 3.2f, i), Chance.Between(2.8f, 4.8f, i, 1),
            Chance.Between(0.6f, 2.6f, i, 2)) * t + new Vector3(0, -7.5f * t * t, 0), 1.4f);

    /// <summary>Leaves that sail down after a blow.</summary>
    public static readonly Flight Leaves = Burst(9, 1.6f, (i, t) =>
        new Vector3(Chance.Between(-0.9f, 0.9f, i), Chance.Between(-0.3f, 0.5f, i, 1), Chance.Between(-0.9f, 0.9f, i, 2))
            + new Vector3(0.2f * MathF.Sin(t * 6 + i), -1.3f * t, 0));

    /// <summary>A ring of dust on the ground: steps, landings, new buildings.</summary>
    public static readonly Flight Dust = Burst(8, 0.5f, (i, t) =>
    {
        var (sin, cos) = MathF.SinCos(i * MathF.Tau / 8);
        return new Vector3(sin, 0.25f, cos) * (1 - MathF.Exp(-6 * t)) + new Vector3(0, 0.08f, 0);
    });

    /// <summary>Coins that leap out of a collected pile.</summary>
    public static readonly Flight Coins = Burst(12, 0.8f, (i, t) =>
    {
        var (sin, cos) = MathF.SinCos(i * 2.4f);
        return new Vector3(sin * 2.6f * t, (4.2f + 2 * Chance.At(i)) * t - 7 * t * t, cos * 2.6f * t);
    }, 0.75f);

    /// <summary>Golden sparks that spiral up around an upgraded building, as wide as the object is scaled.</summary>
    public static readonly Flight Glow = Burst(16, 0.9f, (i, t) =>
    {
        var (sin, cos) = MathF.SinCos(i * 2.4f + t * 3);
        return new Vector3(sin, 3.4f * t * (0.6f + 0.6f * Chance.At(i)), cos);
    }, 1.5f);

    /// <summary>Endless puffs from a chimney.</summary>
    public static readonly Flight Smoke = new(5, 2.5f, (i, t) =>
    {
        var age = t / 2.5f;
        return Matrix4x4.CreateScale(3.6f * MathF.Sqrt(age) * (1 - age) + 0.01f)
            * ModelBuilder.Turn(i * 70) * Matrix4x4.CreateTranslation(-0.3f * age, 1.7f * age, 0.9f * age * age);
    }) { Every = 0.5f };

    /// <summary>Endless puffs that a vehicle leaves behind.</summary>
    static readonly Flight exhaust = new(5, 0.6f, (i, t) =>
    {
        var age = t / 0.6f;
        return Matrix4x4.CreateScale(2.6f * MathF.Sqrt(age) * (1 - age) * Chance.Between(0.7f, 1.2f, i) + 0.01f)
            * ModelBuilder.Turn(i * 70) * Matrix4x4.CreateTranslation(Chance.Between(-0.3f, 0.3f, i, 1) * age, 0.6f * age, 0);
    }) { Every = 0.08f };

    /// <summary>An endless spray to both sides of a machine's mouth, against its belt.</summary>
    public static readonly Flight Dusting = Burst(12, 0.6f, (i, t) =>
        new Vector3((i % 2 == 0 ? 1 : -1) * Chance.Between(0.9f, 2.1f, i), Chance.Between(0.8f, 2.4f, i, 1),
            Chance.Between(-1.6f, -0.5f, i, 2)) * t + new Vector3(0, -5 * t * t, 0)) with { Every = 0.05f };

    static Flight Burst(int count, float life, Func<int, float, Vector3> path, float size = 1) => new(count, life, (i, t) =>
    {
        var turn = Matrix4x4.CreateFromYawPitchRoll(i * 1.3f + t * 9, i * 2.1f + t * 7, 0);
        return Matrix4x4.CreateScale(size * Chance.Between(0.7f, 1.2f, i, 5) * MathF.Min(1, 3 * (1 - t / life)))
            * turn * Matrix4x4.CreateTranslation(path(i, t));
    });

    /// <summary>At the end of a vehicle's exhaust pipe. The smaller it is, the higher it sings.</summary>
    public static void AddMotor(SceneObject vehicle, Vector3 place, float size)
    {
        var puffs = Add("m_Motor", Puff, exhaust, vehicle, place, size);
        (puffs.PlaysWhenEnabled, puffs.Prewarms, puffs.StaysBehind) = (false, false, true);
        puffs.Object.Add(new Motor { m_PsExhaust = puffs, m_Pitch = 1 / size });
    }

    /// <summary>Below an object, silent until it is played, unless it never ends.</summary>
    public static ParticleSystem Add(string name, Mesh mesh, Flight flight, SceneObject parent, Vector3 place = default, float scale = 1)
    {
        var thing = new SceneObject(name, null, parent);
        (thing.Transform.LocalPosition, thing.Transform.LocalScale) = (place, new(scale));
        var particles = thing.Add<ParticleSystem>();
        particles.Mesh = mesh;
        particles.Flight = flight;
        particles.CastsShadow = mesh != Puff && mesh != Spark;
        particles.PlaysWhenEnabled = flight.Every > 0;
        particles.Prewarms = true;
        return particles;
    }
}
