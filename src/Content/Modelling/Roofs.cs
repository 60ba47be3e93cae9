using System;

namespace Quillmar.Content;

/// <summary>Roofs and chimneys. The ridge runs along x, unless it is said otherwise.</summary>
static class Roofs
{
    /// <summary>Two slopes of overlapping courses, with a ridge along x.</summary>
    public static ModelBuilder Roof(this ModelBuilder model, Vector3 center, float length, float width, float height, uint color)
    {
        const int Courses = 4;
        var outer = model.Frame;
        var slope = MathF.Atan2(height, width / 2);
        var depth = new Vector2(width / 2, height).Length() / Courses;
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            for (var i = 0; i < Courses; i++)
            {
                var share = (i + 0.5f) / Courses;
                model.In(Matrix4x4.CreateRotationX(side * (slope - 0.07f))
                    * Matrix4x4.CreateTranslation(center + new Vector3(0, height * share + 0.05f, side * width / 2 * (1 - share))) * outer);
                model.Paint(i % 2 == 0 ? color : Tint.Lighter(color, 0.12f))
                    .Box(Vector3.Zero, new(length + (i == 0 ? 0.1f : 0), 0.14f, depth * 1.12f), 0.045f);
            }
        return model.In(outer).Paint(Tint.Darker(color, 0.18f))
            .Box(center + new Vector3(0, height + 0.1f, 0), new(length + 0.15f, 0.2f, 0.34f), 0.06f);
    }

    /// <summary>A roof with its ridge along z; a wall closes its end towards -z.</summary>
    public static ModelBuilder LongRoof(this ModelBuilder model, float x, float y, float z,
        float width, float depth, float height, uint color, uint wall = Palette.Plaster)
    {
        model.In(x, y, z, 90).Roof(Vector3.Zero, depth + 0.5f, width + 0.7f, height, color);
        return model.In(x, y, z - depth / 2 + 0.08f).Paint(Tint.Darker(wall, 0.08f), wall)
            .Plate([new(-width / 2, 0), new(width / 2, 0), new(0, height)], 0.14f, 0.02f).In(Matrix4x4.Identity);
    }

    /// <summary>A pointed roof with a bent lower edge and a golden ball, for square towers and round ones.</summary>
    public static ModelBuilder Spire(this ModelBuilder model, float x,
        float y, float z, float radius, float height, uint color, int sides = 4)
    {
        model.In(x, y, z, 180f / sides).Paint(Tint.Darker(color, 0.1f), color)
            .Lathe([new(radius * 0.9f, -0.06f), new(radius, 0), new(radius * 0.52f, height * 0.42f)], sides, 30);
        model.Paint(color, Tint.Lighter(color, 0.16f)).Lathe([new(radius * 0.56f, height * 0.4f), new(0, height)], sides, 30);
        return model.Paint(Palette.Brass, 0.8f).Blob(new(0, height + 0.05f, 0), 0.11f, detail: 1, softness: 1).In(Matrix4x4.Identity);
    }

    /// <summary>A stone chimney that grows out of the slope in front; the smoke starts at its top.</summary>
    public static ModelBuilder Stack(this ModelBuilder model, float x, float top, float z, float height = 1.2f) => model
        .Paint(Palette.StoneDark, Palette.Stone, speckle: 0.1f).Box(new(x, top - height / 2, z), new(0.42f, height, 0.42f), 0.04f)
        .Paint(Palette.Red).Box(new(x, top, z), new(0.54f, 0.16f, 0.54f), 0.04f);
}
