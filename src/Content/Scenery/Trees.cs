using System;

namespace Quillmar.Content;

/// <summary>Each kind has its own outline, so that it is told apart on every map: standing, felled and as a stump.</summary>
public static class Trees
{
    public static Mesh Standing(TreeKind kind, Land land)
    {
        var ((low, high), (height, radius), bark) = (land.LeavesOf(kind), kind.Trunk, kind.Wood.Bark);
        var trunk = new ModelBuilder().Paint(Tint.Darker(bark, 0.1f), bark).Tube(Vector3.Zero, new(0, height, 0), radius, radius * 0.7f, 7);
        return kind.Crown(trunk, low, high).Build();
    }

    /// <summary>One above the other, each a star that droops at its points.</summary>
    internal static ModelBuilder Skirts(this ModelBuilder model, uint low, uint high, int count, float foot, float distance, float radius)
    {
        for (var i = 0; i < count; i++)
        {
            var share = i / (count - 1f);
            model.Paint(Tint.Mix(low, high, share * 0.3f), Tint.Mix(low, high, 0.5f + share * 0.5f), speckle: 0.06f);
            model.In(0, foot + i * distance, 0, i * 24).Skirt(radius * (1 - share * 0.45f), distance * 1.8f - share * 0.2f, 8);
        }
        return model;
    }

    /// <summary>Dark marks on the trunk, under an egg.</summary>
    internal static ModelBuilder MarksAndEgg(ModelBuilder model, uint low, uint high)
    {
        model.Paint(Palette.Black);
        for (var i = 0; i < 4; i++)
            model.In(0, 0.35f + i * 0.33f, 0, i * 137).Box(new(0, 0, 0.16f), new(0.16f, 0.06f, 0.05f), 0.02f);
        return model.In(Matrix4x4.CreateScale(1, 1.3f, 1)).Paint(low, high, speckle: 0.08f).Blobs(0.06f, 0.45f, 0,
            (new(0, 2.0f, 0), 0.80f, 3), (new(0.3f, 1.5f, 0.3f), 0.55f, 2), (new(-0.32f, 1.55f, -0.2f), 0.55f, 2));
    }

    /// <summary>A big round crown on smaller ones.</summary>
    internal static ModelBuilder Clouds(ModelBuilder model, uint low, uint high) =>
        model.Paint(low, high, speckle: 0.07f).Blobs(0.07f, 0.45f, 0,
            (new(0, 2.42f, 0), 0.98f, 3), (new(0.66f, 1.82f, 0.22f), 0.70f, 2), (new(-0.42f, 1.78f, 0.62f), 0.66f, 2),
            (new(-0.42f, 1.84f, -0.6f), 0.70f, 2), (new(0.48f, 1.92f, -0.58f), 0.62f, 2));

    /// <summary>Flat, one on the other.</summary>
    internal static ModelBuilder Cushions(ModelBuilder model, uint low, uint high)
    {
        for (var i = 0; i < 3; i++)
        {
            model.Paint(Tint.Mix(low, high, i * 0.2f), Tint.Mix(low, high, 0.6f + i * 0.2f), speckle: 0.08f);
            var (sin, cos) = MathF.SinCos(i * 2.3f);
            var size = new Vector3(1.2f - i * 0.25f, 0.6f - i * 0.04f, 1.2f - i * 0.25f);
            model.Blob(new(0.13f * sin, 1.5f + i * 0.66f, 0.13f * cos), size, 0.1f, seed: i, softness: 0.3f);
        }
        return model;
    }

    /// <summary>Stays in the ground for good; the standing trunk hides it.</summary>
    public static Mesh Stump(TreeKind kind)
    {
        var wood = kind.Wood;
        if (kind == TreeKind.Birch)
            // Old birches are dark and rough at the foot. White stumps would lie about like snowballs.
            wood = wood with { Bark = 0xC9B69E, Cut = 0xF2D3A0, Ring = 0xCF9A5E };
        var model = new ModelBuilder().Paint(Tint.Darker(wood.Bark, kind == TreeKind.Birch ? 0.4f : 0.12f), wood.Bark)
            .Lathe([new(0.36f, 0), new(0.27f, 0.1f), new(0.24f, 0.26f)], 8);
        model.Paint(wood.Cut).Lathe([new(0.24f, 0.26f), new(0.11f, 0.28f)], 8);
        return model.Paint(wood.Ring).Lathe([new(0.11f, 0.28f), new(0, 0.28f)], 8).Build();
    }

    /// <summary>How often a young tree changes until it is grown.</summary>
    public const int Ages = 4;

    /// <summary>
    /// What comes up where a tree was felled: moss takes the stump, and a young tree grows out of it, tied to a stake. It stays
    /// small and of a fresher green than any tree that can be chopped.
    /// </summary>
    public static Mesh Young(TreeKind kind, Land land, int age)
    {
        var model = new ModelBuilder().Paint(0x4C8A38, 0x9CCB56, speckle: 0.14f);
        if (age > 0)
            model.Lathe([new(0.33f, 0.1f), new(0.31f, 0.22f), new(0.24f, 0.31f), new(0, 0.34f)], 9, 80);
        for (var i = 0; i < (age > 0 ? 2 : 4); i++)
            model.Blob(Around(i * 1.7f, 0.24f, 0.25f - 0.05f * i), new Vector3(0.14f, 0.08f, 0.14f), 0.1f, 1, i, 0.7f);
        model.Paint(land.TallGrass.Low, land.TallGrass.High);
        for (var i = 0; i < 9; i++)
            model.Blade(Around(i * 2.4f, 0.36f, 0), Around(i * 2.4f, 0.6f, 0.24f + 0.07f * (i % 3)), 0.07f);

        var ((low, high), (height, radius)) = (land.LeavesOf(kind), kind.Trunk);
        var tree = new ModelBuilder().Paint(kind.Wood.Bark).Lathe([new(radius, 0), new(radius * 0.7f, height)], 5);
        tree = (kind.FarCrown ?? kind.Crown)(tree, Tint.Mix(low, 0x55B04A, 0.7f), Tint.Mix(high, 0xE6FA82, 0.8f));
        model.In(0, 0.05f, 0, age * 40, 0.18f + 0.1f * age).Add(tree.Build(0.6f)).In(Matrix4x4.Identity);
        if (age == 0)
            return model.Build(0);

        var (foot, top) = (Around(0.4f, 0.46f, 0), Around(0.4f, 0.4f, 0.6f + 0.22f * age));
        model.Paint(Palette.PlankDark, Palette.PlankLight).Beam(foot, top, 0.07f, 0.07f, 0)
            .Paint(Palette.White).Beam(top with { Y = top.Y - 0.14f }, new(0, top.Y - 0.2f, 0), 0.05f, 0.03f, 0);
        for (var i = 0; i < 2 * (age - 1); i++)
            model.In(Matrix4x4.CreateTranslation(Around(2 + i * 1.3f, 0.5f, 0.2f + 0.04f * i)))
                .Paint(Palette.White).Lathe([new(0.1f, 0.02f), new(0, 0)], 5, 10)
                .Paint(Palette.Yellow).Lathe([new(0.045f, 0.02f), new(0, 0.05f)], 4);
        return model.Build(0);

        static Vector3 Around(float angle, float distance, float height) =>
            new(MathF.Sin(angle) * distance, height, MathF.Cos(angle) * distance);
    }

    /// <summary>The felled trunk, lying along +x from the stump.</summary>
    public static Mesh Fallen(TreeKind kind)
    {
        var wood = kind.Wood;
        var model = new ModelBuilder().Paint(Tint.Darker(wood.Bark, 0.15f), wood.Bark, speckle: 0.1f)
            .Tube(new(0.45f, 0.24f, 0), new(2.9f, 0.2f, 0), 0.24f, 0.18f, 8, 0.01f);
        model.Tube(new(1.3f, 0.35f, 0.1f), new(1.42f, 0.62f, 0.26f), 0.06f, 0.05f, 6, 0.01f)
            .Tube(new(2.1f, 0.3f, -0.1f), new(2.25f, 0.5f, -0.3f), 0.055f, 0.045f, 6, 0.01f);
        return model.Paint(wood.Cut).Tube(new(0.43f, 0.24f, 0), new(0.47f, 0.24f, 0), 0.19f, sides: 8, bevel: 0.01f).Build();
    }
}
