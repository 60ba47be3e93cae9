using System;

namespace Quillmar.Content;

/// <summary>What tells the five battle grounds apart, beside the colours of the land.</summary>
public static class FairDress
{
    /// <summary>Five logs, tied together, afloat.</summary>
    public static Mesh Raft()
    {
        var (model, log) = (new ModelBuilder(), Items.Log(Wood.Of(TreeKind.Pine)));
        for (var i = 0; i < 5; i++)
            model.In(Matrix4x4.CreateScale(2.8f, 1.3f, 1.3f) * Matrix4x4.CreateTranslation(0.1f * (i % 2), -0.12f, (i - 2) * 0.42f)).Add(log);
        model.In(Matrix4x4.Identity).Paint(Palette.PlankLight).Both(half => half.Box(new(0.9f, 0.33f, 0), new(0.18f, 0.08f, 2.1f), 0.02f));
        return model.Build(0.5f);
    }

    /// <summary>A tub with a screw that squeezes apples.</summary>
    public static Mesh CiderPress()
    {
        var model = new ModelBuilder().Paint(Palette.Beam, Palette.PlankDark).Both(half => half.Beam(new(0.8f, 0, 0), new(0.8f, 2.1f, 0), 0.18f, 0.24f)).Box(new(0, 2.05f, 0), new(2, 0.26f, 0.3f));
        model.Paint(Palette.PlankDark, Palette.Plank).Tube(new(0, 0.3f, 0), new(0, 1.05f, 0), 0.6f, 0.66f, 12).Paint(Palette.SteelDark)
            .Tube(new(0, 0.45f, 0), new(0, 0.55f, 0), 0.66f, sides: 12, bevel: 0.01f).Tube(new(0, 0.85f, 0), new(0, 0.95f, 0), 0.68f, sides: 12, bevel: 0.01f);
        for (var i = 0; i < 7; i++)
            model.Paint(i % 3 == 0 ? 0x9BC93Cu : 0xE8453A).Blob(new(0.4f * MathF.Sin(i * 0.9f), 1.08f, 0.4f * MathF.Cos(i * 0.9f)), 0.15f, detail: 1, softness: 1);
        return model.Paint(Palette.Steel, 0.6f).Tube(new(0, 1.2f, 0), new(0, 2.6f, 0), 0.09f, sides: 6).Beam(new(-0.5f, 2.55f, 0), new(0.5f, 2.55f, 0), 0.1f, 0.1f).Build();
    }

    /// <summary>Coloured paper in the air. It turns and sinks; what reaches the ground begins again above.</summary>
    public static Matrix4x4[] Confetti(float time)
    {
        var places = new Matrix4x4[70];
        for (var i = 0; i < places.Length; i++)
        {
            var height = 9 - (time * Chance.Between(0.7f, 1.2f, i, 3) + 9 * Chance.At(i, 4)) % 9;
            places[i] = Matrix4x4.CreateFromYawPitchRoll(time * 3 + i, time * 4 + i * 2, 0)
                * Matrix4x4.CreateTranslation(Chance.Between(-11, 11, i, 5) + 0.3f * MathF.Sin(time * 2 + i), height, Chance.Between(-8, 8, i, 6));
        }
        return places;
    }

    public static Mesh Paper(uint color) => new ModelBuilder().Paint(color).Box(Vector3.Zero, new(0.26f, 0.03f, 0.16f), 0).Build(0);
}
