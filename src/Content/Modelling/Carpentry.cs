using System;

namespace Quillmar.Content;

/// <summary>Walls, decks, windows and doors. Fronts face +x; the camera also sees the sides that face -z.</summary>
static class Carpentry
{
    /// <summary>Boards side by side along z, in two tones.</summary>
    public static ModelBuilder Deck(this ModelBuilder model, float x, float y,
        float z, float width, float depth, int boards, uint color = Palette.Plank)
    {
        for (var i = 0; i < boards; i++)
            model.Paint(i % 2 == 0 ? color : Tint.Darker(color, 0.08f))
                .Box(new(x, y, z + ((i + 0.5f) / boards - 0.5f) * depth), new(width, 0.12f, depth / boards - 0.03f), 0.02f);
        return model;
    }

    /// <summary>A plastered room on a stone base, with posts at the corners that are seen.</summary>
    public static ModelBuilder Room(this ModelBuilder model, float x, float z,
        float width, float depth, float height, uint wall = Palette.Plaster)
    {
        model.Paint(Palette.StoneDark, Palette.Stone).Box(new(x, 0.2f, z), new(width + 0.2f, 0.4f, depth + 0.2f), 0.07f);
        model.Paint(Tint.Darker(wall, 0.08f), wall).Box(new(x, height / 2 + 0.1f, z), new(width, height - 0.1f, depth), 0.05f);
        model.Paint(Palette.Beam);
        foreach (var (right, away) in new[] { (1, -1), (1, 1), (-1, -1) })
            model.Box(new(x + right * (width / 2 - 0.04f), height / 2 + 0.1f, z + away * (depth / 2 - 0.04f)),
                new(0.2f, height + 0.1f, 0.2f), 0.04f);
        return model;
    }

    /// <summary>The wall under a roof whose ridge runs along x.</summary>
    public static ModelBuilder Gable(this ModelBuilder model, float x, float y,
        float z, float width, float height, uint color = Palette.Plaster) =>
        model.In(ModelBuilder.Turn(90) * Matrix4x4.CreateTranslation(x, y, z)).Paint(Tint.Darker(color, 0.06f), color)
            .Plate([new(-width / 2, 0), new(width / 2, 0), new(0, height)], 0.12f, 0.02f).In(Matrix4x4.Identity);

    /// <summary>A framed window with a cross, in a wall that faces +x.</summary>
    public static ModelBuilder Window(this ModelBuilder model, float x,
        float y, float z, float width, float height, uint frame = Palette.PlankDark)
    {
        model.Paint(frame).Box(new(x, y, z), new(0.12f, height + 0.18f, width + 0.18f), 0.03f);
        model.Paint(Tint.Darker(Palette.Glass, 0.25f), Palette.Glass, Palette.Lantern)
            .Box(new(x + 0.04f, y, z), new(0.1f, height, width), 0);
        return model.Paint(frame).Box(new(x + 0.07f, y, z), new(0.08f, height, 0.08f), 0)
            .Box(new(x + 0.07f, y, z), new(0.08f, 0.08f, width), 0);
    }

    /// <summary>The same in a wall that faces -z.</summary>
    public static ModelBuilder SideWindow(this ModelBuilder model, float x,
        float y, float z, float width, float height, uint frame = Palette.PlankDark) =>
        model.In(ModelBuilder.Turn(90) * Matrix4x4.CreateTranslation(x, y, z)).Window(0, 0, 0, width, height, frame).In(Matrix4x4.Identity);

    /// <summary>A door with a round knob, in a wall that faces +x.</summary>
    public static ModelBuilder Door(this ModelBuilder model, float x, float y, float z, float width, uint color, float height = 1.75f)
    {
        model.Paint(Palette.Beam).Box(new(x, y + height / 2 + 0.05f, z), new(0.14f, height + 0.1f, width + 0.26f), 0.04f);
        for (var i = 0; i < 3; i++)
            model.Paint(i == 1 ? color : Tint.Darker(color, 0.1f))
                .Box(new(x + 0.05f, y + height / 2, z + (i - 1) * width / 3), new(0.12f, height, width / 3 - 0.02f), 0);
        return model.Paint(Palette.Brass, 0.8f).Blob(new(x + 0.15f, y + height * 0.48f, z + width * 0.3f), 0.065f, detail: 1, softness: 1);
    }

    /// <summary>A box of flowers under a window that faces +x.</summary>
    public static ModelBuilder FlowerBox(this ModelBuilder model, float x, float y, float z, float width)
    {
        model.Paint(Palette.PlankDark).Box(new(x, y, z), new(0.24f, 0.2f, width), 0.03f);
        for (var i = 0; i < 4; i++)
            model.Paint(i % 2 == 0 ? Palette.Pink : Palette.Yellow)
                .Blob(new(x + 0.03f, y + 0.16f, z + (i - 1.5f) * width / 4), 0.12f, detail: 1, seed: i, softness: 0.6f);
        return model;
    }

    /// <summary>Striped cloth that falls towards +x, with scallops at its edge.</summary>
    public static ModelBuilder Awning(this ModelBuilder model, float x, float y,
        float z, float depth, float width, int stripes, uint color, float fall = 0.5f)
    {
        var (stripe, slope) = (width / stripes, MathF.Atan2(fall, depth));
        for (var i = 0; i < stripes; i++)
        {
            var at = z + (i + 0.5f - stripes / 2f) * stripe;
            model.Paint(i % 2 == 0 ? color : Palette.White)
                .In(Matrix4x4.CreateRotationZ(-slope) * Matrix4x4.CreateTranslation(x + depth / 2, y - fall / 2, at))
                .Box(Vector3.Zero, new(depth / MathF.Cos(slope), 0.1f, stripe), 0);
            model.In(x + depth, y - fall - 0.09f, at).Box(Vector3.Zero, new(0.08f, 0.24f, stripe), 0).In(Matrix4x4.Identity);
        }
        return model;
    }
}
