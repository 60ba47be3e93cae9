/*
 * Describes the railway's particles as functions from a piece's number and age to its matrix, so
 * any moment can be worked out without stored state. All offers named effects, for each stage and
 * reward, that Burst builds from a mesh and a flight when asked.
 */
using System;
using System.Collections.Generic;
using System.Linq;

namespace Quillmar.Content;

/// <summary>Smoke behind the engine, and what flies when a wagon's saw bites.</summary>
static class RailwayEffects
{
    /// <summary>Puffs that stay behind the chimney.</summary>
    public static readonly Flight Steam = new(7, 1.4f, static (i, age) =>
    {
        // The 1.4 is the lifetime given above and must match it, so that share ends at 1, where
        // the puff has shrunk to nothing.
        var share = age / 1.4f;
        return Matrix4x4.CreateScale(Chance.Between(2.2f, 3.0f, i, 2) * MathF.Sqrt(share + 0.02f) * (1 - share)) * ModelBuilder.Turn(i * 70)
            * Matrix4x4.CreateTranslation(Chance.Between(-0.12f, 0.12f, i), 2.6f * MathF.Sqrt(share), Chance.Between(-0.12f, 0.12f, i, 1));
    }) { Every = 0.2f };

    static readonly Flight crumbs = Leap(6, 0.5f, 1.9f, 0.34f), treasure = Leap(5, 0.7f, 1.2f, 0.5f);

    [Asset]
    static IEnumerable<KeyValuePair<string, Func<SceneObject>>> All() =>
    [
        .. from stage in Enumerable.Range(1, RailwayTemplates.Stages)
           from thing in RailwayThing.All
           select Burst($"Pre_EffCrumbs{stage}_{(int)thing.Reward}", () => Trackside.Make(stage, thing)[0].Mesh, crumbs),
        .. RailwayThing.All.Select(static thing => Burst($"Pre_EffTreasure{(int)thing.Reward}", thing.Treasure, treasure)),
    ];

    static KeyValuePair<string, Func<SceneObject>> Burst(string name, Func<Mesh> mesh, Flight flight) => new(name, () =>
    {
        var effect = new SceneObject(name);
        Effects.Add("Pieces", mesh(), flight, effect).PlaysWhenEnabled = true;
        // Crumbs go without dust; only the treasure's flight brings it along.
        if (flight == treasure)
            Effects.Add("Dust", Effects.Puff, Effects.Dust, effect, default, 0.7f).PlaysWhenEnabled = true;
        return effect;
    });

    static Flight Leap(int count, float life, float speed, float size) => new(count, life, (i, age) =>
    {
        var (sin, cos) = MathF.SinCos(i * MathF.Tau / count);
        var place = new Vector3(sin * speed * age, 0.4f + Chance.Between(2.6f, 3.8f, i) * age - 6 * age * age, cos * speed * age);
        // Pieces keep their full size for two thirds of their life and then shrink to zero: with a
        // life of 0.5, from about 0.33 on.
        return Matrix4x4.CreateScale(size * Math.Clamp(3 * (1 - age / life), 0, 1))
            * Matrix4x4.CreateFromYawPitchRoll(age * 8 + i, age * 6, 0) * Matrix4x4.CreateTranslation(place);
    });
}
