using System;
using System.Linq;

namespace Quillmar.Content;

/// <summary>Crumbs, dust and splinters of the digging game. Everything flies in the plane of the earth, in front of it.</summary>
static class DigEffects
{
    const float Front = -0.4f, BehindMachine = -0.15f;

    static readonly Material flat = new("Crumb");

    /// <summary>The earth gives crumbs and dust its colour.</summary>
    static readonly Mesh crumb =
        Piece(0xC98345, [new(-0.09f, -0.07f), new(0, -0.1f), new(0.1f, -0.05f), new(0.09f, 0.06f), new(-0.03f, 0.1f), new(-0.11f, 0.02f)]);

    static readonly Mesh dust = new ModelBuilder().Paint(0xF2D9B0).Plate(Disc(0.3f), 0.01f, 0).Build(0);

    /// <summary>A handful that bursts out of the wall where the saw bites, and the dust behind the machine.</summary>
    [Asset("Hit_stone")]
    static SceneObject Hit() => Effect("Hit_stone",
        (crumb, Burst(10, 0.6f, 1, speed: 5.5f)),
        (dust, new Flight(9, 0.6f, (i, t) =>
            Matrix4x4.CreateScale(0.8f * MathF.Sin(MathF.PI * MathF.Sqrt(t / 0.6f)) * Chance.Between(0.5f, 1.2f, i, 3))
            * Matrix4x4.CreateTranslation(Way(i, 1.5f) * (1 - MathF.Exp(-5 * t)) + new Vector3(0, 0, BehindMachine)))));

    /// <summary>As long as the saw cuts.</summary>
    public static void AddCrumbs(SceneObject parent)
    {
        var crumbs = Add("Crumbs", crumb, Burst(1, 0.5f, 0.8f, speed: 4.5f) with { Every = 0.035f }, parent);
        (crumbs.PlaysWhenEnabled, crumbs.Prewarms, crumbs.StaysBehind) = (false, false, true);
    }

    /// <summary>A vein of gold breaks.</summary>
    [Asset("Dig_Gold")]
    static SceneObject Gold() =>
        Effect("Dig_Gold",
            (Piece(0xFFC63A, [new(-0.13f, -0.09f), new(0, -0.13f), new(0.14f, -0.07f), new(0.12f, 0.08f),
                new(-0.05f, 0.14f), new(-0.15f, 0.02f)]), Burst(26, 0.9f, 1.2f, speed: 8)), (Effects.Spark, Burst(14, 0.7f, 1, speed: 10)));

    /// <summary>A crystal does.</summary>
    [Asset("Dig_Shards")]
    static SceneObject Shards() =>
        Effect("Dig_Shards",
            (Piece(0xFF5DA9, [new(-0.09f, 0.04f), new(-0.05f, -0.18f), new(0.04f, -0.18f), new(0.09f, 0.04f), new(0, 0.22f)]),
                Burst(24, 0.8f, 1.1f, speed: 8)), (Effects.Spark, Burst(14, 0.7f, 1, speed: 10)));

    /// <summary>Air that runs into the mouth of the nozzle, which hangs down.</summary>
    public static void AddDraught(SceneObject parent)
    {
        const float Life = 0.45f;
        var air = Add("Air", new ModelBuilder().Paint(0xFFFFFF)
            .Plate([new(-0.04f, 0), new(0, -0.5f), new(0.04f, 0), new(0, 0.5f)], 0.01f, 0).Build(0), new(1, Life, (i, t) =>
        {
            var left = 1 - t / Life;
            return Matrix4x4.CreateScale(MathF.Sin(left * MathF.PI))
                * Matrix4x4.CreateTranslation((i % 5 - 2) * (0.12f + 0.5f * left), -1.5f - 2.2f * left, Front);
        }) { Every = 0.05f }, parent);
        (air.PlaysWhenEnabled, air.Prewarms) = (false, false);
    }

    static Flight Burst(int count, float life, float size, float speed) => new(count, life, (i, t) =>
        Matrix4x4.CreateScale(size * Chance.Between(0.6f, 1.4f, i, 2) * Math.Clamp(3 * (1 - t / life), 0, 1))
            * Matrix4x4.CreateRotationZ(i + t * 10)
            * Matrix4x4.CreateTranslation(Way(i, speed) * t + new Vector3(0, (1.5f - 11 * t) * t, Front)));

    /// <summary>Somewhere in the plane, rather up than down.</summary>
    static Vector3 Way(int i, float length)
    {
        var (sin, cos) = MathF.SinCos(i * 2.4f);
        return new Vector3(cos, sin + 0.3f, 0) * (length * Chance.Between(0.4f, 1, i, 1));
    }

    /// <summary>Flat, with a dark rim and a bright upper side, like all that is drawn underground.</summary>
    static Mesh Piece(uint color, Vector2[] outline) => new ModelBuilder()
        .In(Matrix4x4.CreateTranslation(0, 0, 0.02f)).Paint(Skin.Ink).Plate(Array.ConvertAll(outline, point => point * 1.35f), 0.01f, 0)
        .In(Matrix4x4.Identity).Paint(color).Plate(outline, 0.01f, 0)
        .In(Matrix4x4.CreateTranslation(-0.01f, 0.02f, -0.02f)).Paint(Tint.Lighter(color, 0.4f))
        .Plate(Array.ConvertAll(outline, point => point * 0.55f), 0.01f, 0).Build(0);

    static Vector2[] Disc(float radius) =>
        [.. Enumerable.Range(0, 14).Select(i => new Vector2(MathF.Cos(i * MathF.Tau / 14), MathF.Sin(i * MathF.Tau / 14)) * radius)];

    static ParticleSystem Add(string name, Mesh mesh, Flight flight, SceneObject parent)
    {
        var particles = Effects.Add(name, mesh, flight, parent);
        particles.SharedMaterial = flat;
        return particles;
    }

    static SceneObject Effect(string name, params ReadOnlySpan<(Mesh Mesh, Flight Flight)> parts)
    {
        var effect = new SceneObject(name);
        foreach (var (mesh, flight) in parts)
            Add("Particles", mesh, flight, effect).PlaysWhenEnabled = true;
        return effect;
    }
}
