/*
 * Models a raft and a cider press and describes paper that rains down on a fairground. The methods
 * keep no state; each call builds its result afresh. Confetti only works out where a piece is at a
 * given time, while Paper makes a piece centred on its origin, so that it spins about its own
 * middle.
 */
using System;

namespace Quillmar.Content;

/// <summary>What tells the five battle grounds apart, beside the colours of the land.</summary>
public static class FairDress
{
    /// <summary>Five logs, tied together, afloat.</summary>
    public static Mesh Raft()
    {
        var (model, log) = (new ModelBuilder(), Items.Log(TreeKind.Pine.Wood));
        for (var i = 0; i < 5; i++)
            model.In(Matrix4x4.CreateScale(2.8f, 1.3f, 1.3f) * Matrix4x4.CreateTranslation(0.1f * (i % 2), -0.12f, (i - 2) * 0.42f))
                .Add(log);
        // Back to the plain frame first, or the cross-bars would take on the stretch and shift of
        // the last log.
        model.In(Matrix4x4.Identity).Paint(Palette.PlankLight).Both(half => half.Box(new(0.9f, 0.33f, 0), new(0.18f, 0.08f, 2.1f), 0.02f));
        return model.Build(0.5f);
    }

    /// <summary>A tub with a screw that squeezes apples.</summary>
    public static Mesh CiderPress()
    {
        var model = new ModelBuilder().Paint(Palette.Beam, Palette.PlankDark)
            .Both(half => half.Beam(new(0.8f, 0, 0), new(0.8f, 2.1f, 0), 0.18f, 0.24f)).Box(new(0, 2.05f, 0), new(2, 0.26f, 0.3f));
        model.Paint(Palette.PlankDark, Palette.Plank).Tube(new(0, 0.3f, 0), new(0, 1.05f, 0), 0.6f, 0.66f, 12).Paint(Palette.SteelDark)
            .Tube(new(0, 0.45f, 0), new(0, 0.55f, 0), 0.66f, sides: 12, bevel: 0.01f)
            .Tube(new(0, 0.85f, 0), new(0, 0.95f, 0), 0.68f, sides: 12, bevel: 0.01f);
        // Steps of 0.9 radians bring the seventh apple to 5.4, and the 0.88 left over closes the
        // ring almost evenly.
        for (var i = 0; i < 7; i++)
            model.Paint(i % 3 == 0 ? 0x9BC93Cu : 0xE8453A)
                .Blob(new(0.4f * MathF.Sin(i * 0.9f), 1.08f, 0.4f * MathF.Cos(i * 0.9f)), 0.15f, detail: 1, softness: 1);
        return model.Paint(Palette.Steel, 0.6f).Tube(new(0, 1.2f, 0), new(0, 2.6f, 0), 0.09f, sides: 6)
            .Beam(new(-0.5f, 2.55f, 0), new(0.5f, 2.55f, 0), 0.1f, 0.1f).Build();
    }

    /// <summary>Coloured paper that turns and sinks without end. Each colour falls in places of its own.</summary>
    public static Flight Confetti(int color) => new(1, 12, (i, t) =>
    {
        // For colours 0 to 2 no two seeds coincide: piece 1 of colour 0 has 3, piece 0 of colour 2
        // has 2.
        var seed = i * 3 + color;
        // From height 9 the slowest piece, at 0.75 a second, takes the whole 12 seconds; the
        // fastest, at 1.2, is down after 7.5 and is then scaled to nothing.
        var height = 9 - t * Chance.Between(0.75f, 1.2f, seed, 3);
        return Matrix4x4.CreateScale(height > 0 ? 1 : 0) * Matrix4x4.CreateFromYawPitchRoll(t * 3 + seed, t * 4 + seed * 2, 0)
            * Matrix4x4.CreateTranslation(Chance.Between(-11, 11, seed, 5) + 0.3f * MathF.Sin(t * 2 + seed),
                height, Chance.Between(-8, 8, seed, 6));
    }) { Every = 0.5f, Reach = 16 };

    public static Mesh Paper(uint color) => new ModelBuilder().Paint(color).Box(Vector3.Zero, new(0.26f, 0.03f, 0.16f), 0).Build(0);
}
