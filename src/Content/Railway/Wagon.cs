using System;

namespace Quillmar.Content;

/// <summary>
/// A little tub for one manager. While somebody sits in it, a saw turns below, wide enough to reach what stands beside the track.
/// </summary>
public static class Wagon
{
    /// <summary>The colours of the buttons, one after the other.</summary>
    public static readonly uint[] Colors = [Skin.Special, Skin.Go, Skin.Info, Skin.Noble, Skin.Stop, Palette.Teal];

    /// <summary>The seat makes managers a quarter smaller, so that twelve of them find room behind each other.</summary>
    public static Structure Make(uint color, bool manned = true)
    {
        var wagon = new Structure(Body(color)).Roll(0.12f, 0.24f, 0.24f).Roll(0.12f, 0.24f, -0.24f);
        wagon.Points["m_TrsMgrPt"] = Matrix4x4.CreateScale(0.75f) * Matrix4x4.CreateTranslation(0, 0.22f, -0.06f);
        // Each saw leans forward a little, so that those of two wagons overlap like tiles.
        return manned ? wagon.Add("m_TrsKnife", Saw(), Matrix4x4.CreateRotationX(0.06f) * Matrix4x4.CreateTranslation(0, 0.27f, 0),
            distance => Matrix4x4.CreateRotationY(distance * 1.6f)) : wagon;
    }

    public static Mesh Body(uint color)
    {
        var model = new ModelBuilder().Paint(Palette.Iron).Box(new(0, 0.22f, 0), new(0.36f, 0.1f, 0.92f), 0.02f);
        model.Paint(Palette.PlankDark).Box(new(0, 0.33f, 0), new(0.58f, 0.06f, 0.74f), 0);
        var (low, high) = (Tint.Darker(color, 0.14f), color);
        model.Paint(low, high, 0.2f).Both(half => half.Box(new(0.3f, 0.47f, 0), new(0.08f, 0.32f, 0.82f), 0.03f));
        foreach (var end in (ReadOnlySpan<float>)[-0.38f, 0.38f])
            model.Paint(low, high, 0.2f).Box(new(0, 0.47f, end), new(0.6f, 0.32f, 0.08f), 0.03f);
        model.Paint(Palette.White).Both(half => half.Box(new(0.3f, 0.64f, 0), new(0.11f, 0.05f, 0.86f), 0.02f));
        foreach (var end in (ReadOnlySpan<float>)[-0.38f, 0.38f])
            model.Box(new(0, 0.64f, end), new(0.6f, 0.05f, 0.11f), 0.02f);
        return model.Build(0.8f);
    }

    static Mesh Saw()
    {
        const int Teeth = 14;
        var outline = new Vector2[Teeth * 2];
        for (var i = 0; i < outline.Length; i++)
        {
            var (sin, cos) = MathF.SinCos((i + (i % 2 == 0 ? 0 : 0.6f)) * MathF.Tau / outline.Length);
            outline[i] = new Vector2(cos, sin) * (i % 2 == 0 ? 0.86f : 0.7f);
        }
        var model = new ModelBuilder().Paint(0x9FB2C8, 0xE3ECF5, 0.8f).Slab(outline, -0.02f, 0.04f, 0.012f);
        model.Paint(Palette.SteelDark).Lathe([new(0.62f, 0.021f), new(0.54f, 0.03f), new(0, 0.03f)], 14);
        // Holes let the eye follow the turning.
        model.Paint(Palette.Iron);
        for (var i = 0; i < 7; i++)
            model.In(Matrix4x4.CreateTranslation(0, 0, 0.66f) * ModelBuilder.Turn(i * 360 / 7f))
                .Box(new(0, 0.02f, 0), new(0.09f, 0.01f, 0.05f), 0);
        return model.Build(0);
    }
}
