
namespace Quillmar.Content;

/// <summary>Tools stand upright, the grip at the origin, the edge to +z.</summary>
public static class Tools
{
    public static Mesh Axe(uint blade = Palette.Steel)
    {
        var model = new ModelBuilder().Paint(Palette.PlankDark, Palette.Plank).Beam(new(0, -0.25f, 0), new(0, 0.82f, 0), 0.075f, 0.095f);
        model.In(ModelBuilder.Turn(-90) * Matrix4x4.CreateTranslation(0, 0.66f, 0));
        model.Paint(Palette.Red).Plate([new(-0.13f, -0.09f), new(0.13f, -0.1f), new(0.13f, 0.12f), new(-0.13f, 0.11f)], 0.13f, 0.02f);
        model.Paint(blade, 0.8f).Plate([new(0.1f, -0.08f), new(0.34f, -0.22f), new(0.4f, 0.02f), new(0.34f, 0.24f), new(0.1f, 0.1f)], 0.09f, 0.035f);
        return model.Build(0.4f);
    }
}
