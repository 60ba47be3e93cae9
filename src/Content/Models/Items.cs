using System;

namespace Quillmar.Content;

/// <summary>
/// Goods and money, sized for the spacings of the item table; the origin is the middle of the underside. Wood
/// lies along x, so it rests across a back,
/// along a truck and front to back in a pile; furniture looks to -z, which piles turn towards the camera.
/// Hundreds lie about at once, so only the edges that catch the light are bevelled.
/// </summary>
public static class Items
{
    const float LogLength = 1.05f;

    public static Mesh Log(Wood wood) => Round(wood, Tint.Darker(wood.Bark, 0.2f), Tint.Lighter(wood.Bark, 0.08f), 0.165f);

    public static Mesh PeeledLog(Wood wood) => Round(wood, wood.Ring, wood.Cut, 0.155f);

    static Mesh Round(Wood wood, uint low, uint high, float radius)
    {
        var model = new ModelBuilder()
            .In(Matrix4x4.CreateRotationZ(-MathF.PI / 2) * Matrix4x4.CreateTranslation(-LogLength / 2, radius, 0));
        model.Paint(low, high, speckle: 0.12f).Lathe([new(radius, 0), new(radius, LogLength)], 8);
        model.Paint(wood.Cut).Lathe([new(radius * 0.45f, 0), new(radius, 0)], 8)
            .Lathe([new(radius, LogLength), new(radius * 0.45f, LogLength)], 8);
        return model.Paint(wood.Ring).Lathe([new(0, 0), new(radius * 0.45f, 0)], 8)
            .Lathe([new(radius * 0.45f, LogLength), new(0, LogLength)], 8).Build(0.5f);
    }

    public static Mesh Beam(Wood wood) =>
        new ModelBuilder().Paint(wood.Plank, Tint.Lighter(wood.Plank, 0.3f))
            .Box(new(0, 0.145f, 0), new(LogLength, 0.285f, 0.29f), 0.03f).Build(0.5f);

    /// <summary>Short boards, strapped to a parcel that fits the grid of a truck.</summary>
    public static Mesh Boards(Wood wood)
    {
        var model = new ModelBuilder();
        for (var i = 0; i < 3; i++)
            model.Paint(i == 1 ? wood.Plank : Tint.Lighter(wood.Plank, 0.3f))
                .Box(new(0, 0.06f + i * 0.12f, 0), new(0.53f, 0.105f, 0.5f), i == 2 ? 0.02f : 0);
        return model.Paint(Palette.Red).Box(new(0, 0.185f, 0), new(0.08f, 0.385f, 0.52f), 0).Build(0.6f);
    }

    /// <summary>A polished panel with golden corners.</summary>
    public static Mesh FineWood(Wood wood)
    {
        var model = new ModelBuilder().Paint(Tint.Darker(wood.Plank, 0.1f), Tint.Lighter(wood.Plank, 0.15f), 0.7f)
            .Box(new(0, 0.06f, 0), new(0.5f, 0.11f, 0.5f), 0.025f);
        return model.Paint(Palette.Brass, 0.7f)
            .Both(half => half.Box(new(0.22f, 0.06f, 0.22f), new(0.1f, 0.125f, 0.1f), 0)
                .Box(new(0.22f, 0.06f, -0.22f), new(0.1f, 0.125f, 0.1f), 0)).Build(0.5f);
    }

    public static Mesh Chair()
    {
        var model = new ModelBuilder().Paint(Palette.PlankDark, Palette.Plank);
        model.Both(half => half.Beam(new(0.17f, 0, -0.16f), new(0.17f, 0.24f, -0.15f), 0.07f, 0.07f, 0)
            .Beam(new(0.17f, 0, 0.17f), new(0.18f, 0.6f, 0.2f), 0.07f, 0.07f, 0));
        model.Box(new(0, 0.53f, 0.195f), new(0.36f, 0.11f, 0.06f), 0).Box(new(0, 0.39f, 0.19f), new(0.35f, 0.07f, 0.05f), 0);
        return model.Paint(Tint.Darker(Palette.Red, 0.08f), Palette.Red)
            .Box(new(0, 0.26f, 0), new(0.44f, 0.09f, 0.42f), 0.035f).Build(0.6f);
    }

    public static Mesh Table()
    {
        var model = new ModelBuilder().Paint(Palette.PlankDark, Palette.Plank);
        model.Both(half => half.Beam(new(0.35f, 0, -0.15f), new(0.33f, 0.2f, -0.14f), 0.08f, 0.08f, 0)
            .Beam(new(0.35f, 0, 0.15f), new(0.33f, 0.2f, 0.14f), 0.08f, 0.08f, 0));
        return model.Paint(Palette.Plank, Palette.PlankLight).Box(new(0, 0.21f, 0), new(0.84f, 0.08f, 0.44f), 0.03f).Build(0.6f);
    }

    /// <summary>A low sideboard.</summary>
    public static Mesh Cabinet()
    {
        var model = new ModelBuilder().Paint(Palette.PlankDark).Both(half => half.Box(new(0.3f, 0.03f, 0), new(0.1f, 0.06f, 0.36f), 0));
        model.Paint(Palette.Plank).Box(new(0, 0.155f, 0), new(0.8f, 0.2f, 0.4f), 0.02f)
            .Paint(Palette.PlankLight).Box(new(0, 0.26f, 0), new(0.84f, 0.035f, 0.43f), 0);
        return model.Paint(Palette.Blue)
            .Both(half => half.Box(new(0.19f, 0.155f, -0.2f), new(0.33f, 0.15f, 0.03f), 0)
                .Paint(Palette.Brass).Box(new(0.06f, 0.16f, -0.225f), new(0.03f, 0.06f, 0.03f), 0)).Build(0.6f);
    }

    /// <summary>A bundle of notes.</summary>
    public static Mesh Cash()
    {
        var model = new ModelBuilder().Paint(Palette.Cash, Tint.Lighter(Palette.Cash, 0.3f))
            .Box(new(0, 0.1f, 0), new(0.7f, 0.18f, 0.36f), 0.03f);
        return model.Paint(Palette.CashBand).Box(new(0, 0.1f, 0), new(0.17f, 0.2f, 0.38f), 0.02f).Build(0.5f);
    }

    /// <summary>Stands on its edge and spins about y.</summary>
    public static Mesh Coin()
    {
        var model = new ModelBuilder().Paint(Palette.Coin, Tint.Lighter(Palette.Coin, 0.3f), 0.9f);
        model.In(Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 0.3f, 0));
        return model.Lathe([new(0, -0.05f), new(0.24f, -0.05f), new(0.3f, -0.07f), new(0.3f, 0.07f), new(0.24f, 0.05f), new(0, 0.05f)], 16)
            .Build(0.4f);
    }

    /// <summary>A cut stone 0.34 high, for layers of three by three.</summary>
    public static Mesh Gem()
    {
        var model = new ModelBuilder().Paint(Tint.Darker(Palette.Gem, 0.18f), Tint.Lighter(Palette.Gem, 0.3f), 0.9f);
        return model.Lathe([new(0, 0), new(0.19f, 0.21f), new(0.13f, 0.34f), new(0, 0.34f)], 8, 10).Build(0.3f);
    }

    /// <summary>Lies along x like a bundle of notes.</summary>
    public static Mesh Crystal()
    {
        var model = new ModelBuilder().In(Matrix4x4.CreateScale(0.66f, 1, 1) * Matrix4x4.CreateRotationX(0.3f)
            * Matrix4x4.CreateRotationZ(-MathF.PI / 2) * Matrix4x4.CreateTranslation(-0.4f, 0.12f, 0));
        return model.Paint(Tint.Darker(Palette.Crystal, 0.15f), Tint.Lighter(Palette.Crystal, 0.4f), 0.9f)
            .Lathe([new(0, 0), new(0.17f, 0.16f), new(0.2f, 0.6f), new(0, 0.82f)], 6, 10).Build(0.3f);
    }
}
