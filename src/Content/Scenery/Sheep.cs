/*
 * Builds sheep from a still body and a head that nods by a function of time. The angle is 0.75
 * times a clamped sine wave: above a sine of 0.25 the head stays fully down, below -0.25 fully up,
 * and it moves only in between. Flock sets three of them in one Structure.
 */
using System;

namespace Quillmar.Content;

/// <summary>Grazes, looks up, grazes on. It looks to +z.</summary>
static class Sheep
{
    /// <summary>
    /// Built once and shared by the whole flock; only place and phase differ.
    /// </summary>
    static readonly Mesh white = Body(0xFFFDF4), brown = Body(0xB98A66), head = Head();

    /// <summary>The phase keeps a flock from nodding together.</summary>
    public static Structure Make(float phase = 0, bool isBrown = false) => new Structure(isBrown ? brown : white)
        .Add("Head", head, 0, 0.56f, 0.38f, time =>
            Matrix4x4.CreateRotationX(0.75f * Math.Clamp(0.5f + 2 * MathF.Sin(time * 0.8f + phase), 0, 1)));

    /// <summary>
    /// The second sheep is brown and stands 1.6 forward. Turning before moving keeps each on its
    /// spot.
    /// </summary>
    public static Structure Flock()
    {
        var flock = new Structure();
        for (var i = 0; i < 3; i++)
            flock.Add(Make(i * 2, i == 1),
                ModelBuilder.Turn(40 + i * 130) * Matrix4x4.CreateTranslation(i * 1.5f - 1.5f, 0, 1.6f * (i % 2)));
        return flock;
    }

    static Mesh Body(uint wool)
    {
        var model = new ModelBuilder().Paint(0x4A3B3A)
            .Both(half =>
                half.Box(new(0.14f, 0.13f, 0.2f), new(0.1f, 0.26f, 0.1f), 0).Box(new(0.14f, 0.13f, -0.2f), new(0.1f, 0.26f, 0.1f), 0));
        return model.Paint(Tint.Darker(wool, 0.1f), wool, speckle: 0.05f)
            .Blob(new(0, 0.46f, 0), new Vector3(0.31f, 0.29f, 0.42f), 0.12f, seed: 3, softness: 0.25f).Build(0.7f);
    }

    /// <summary>
    /// The origin is the neck, about which Make turns the head, so the face lies forward of it.
    /// </summary>
    static Mesh Head()
    {
        var model = new ModelBuilder().Paint(0x5A4644).Blob(new(0, 0, 0.13f), new Vector3(0.13f, 0.13f, 0.19f), softness: 1)
            .Both(half => half.Blob(new(0.15f, 0.05f, 0.02f), new Vector3(0.09f, 0.04f, 0.05f), detail: 1, softness: 1));
        return model.Paint(0xFFFDF4).Blob(new(0, 0.12f, 0.02f), new Vector3(0.13f, 0.09f, 0.12f), 0.1f, 1).Build(0);
    }
}
