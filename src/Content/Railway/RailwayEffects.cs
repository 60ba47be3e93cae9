using System;

namespace Quillmar.Content;

/// <summary>Smoke behind the engine, and what flies when a wagon's saw bites.</summary>
public static class RailwayEffects
{
    /// <summary>Puffs that stay behind: each rises from where the chimney was when it left.</summary>
    public static Placement[] Steam(Func<float, Vector3> chimney, float time)
    {
        const float Apart = 0.2f;
        var puffs = new Placement[7];
        for (var i = 0; i < puffs.Length; i++)
        {
            var age = time % Apart + i * Apart;
            var share = age / (Apart * puffs.Length);
            var number = (int)MathF.Round((time - age) / Apart);
            var place = chimney(time - age) + new Vector3(Chance.Between(-0.12f, 0.12f, number), 2.6f * MathF.Sqrt(share), Chance.Between(-0.12f, 0.12f, number, 1));
            puffs[i] = Placement.At(place.X, place.Y, place.Z, number * 70, Chance.Between(2.2f, 3.0f, number, 2) * MathF.Sqrt(share + 0.02f) * (1 - share));
        }
        return puffs;
    }

    /// <summary>How white a thing flashes after a hit, for the tint of its pieces. Glint falls from 1 to 0 in a tenth of a second.</summary>
    public static Vector4 Flash(float glint) => new(1, 1, 0.94f, 0.75f * Math.Clamp(glint, 0, 1));

    /// <summary>Crumbs of a lump that was knocked off. Draw the lump itself, a third of its size.</summary>
    public static Placement[] Crumbs(Vector3 from, float age, int seed = 0) => Leap(6, from, age, 0.5f, 1.9f, 0.34f, seed);

    /// <summary>The treasure leaps out in small, then flies to its counter.</summary>
    public static Placement[] Treasure(Vector3 from, float age, int seed = 0) => Leap(5, from, age, 0.7f, 1.2f, 0.5f, seed);

    static Placement[] Leap(int count, Vector3 from, float age, float life, float speed, float size, int seed)
    {
        var placements = new Placement[count];
        for (var i = 0; i < count; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / count + seed);
            var place = from + new Vector3(sin * speed * age, 0.4f + Chance.Between(2.6f, 3.8f, i, seed) * age - 6 * age * age, cos * speed * age);
            var turn = Matrix4x4.CreateFromYawPitchRoll(age * 8 + i, age * 6, 0);
            placements[i] = new(Matrix4x4.CreateScale(size * Math.Clamp(3 * (1 - age / life), 0, 1)) * turn * Matrix4x4.CreateTranslation(place));
        }
        return placements;
    }
}
