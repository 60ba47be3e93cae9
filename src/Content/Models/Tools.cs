using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>Tools stand upright, the grip at the origin, the edge to +z.</summary>
public static class Tools
{
    public static Mesh Axe(uint blade = Palette.Steel)
    {
        var model = new ModelBuilder().Paint(Palette.PlankDark, Palette.Plank).Beam(new(0, -0.25f, 0), new(0, 0.82f, 0), 0.075f, 0.095f);
        model.In(ModelBuilder.Turn(-90) * Matrix4x4.CreateTranslation(0, 0.66f, 0));
        model.Paint(Palette.Red).Plate([new(-0.13f, -0.09f), new(0.13f, -0.1f), new(0.13f, 0.12f), new(-0.13f, 0.11f)], 0.13f, 0.02f);
        model.Paint(blade, 0.8f)
            .Plate([new(0.1f, -0.08f), new(0.34f, -0.22f), new(0.4f, 0.02f), new(0.34f, 0.24f), new(0.1f, 0.1f)], 0.09f, 0.035f);
        return model.Build(0.4f);
    }

    public static Mesh Sickle()
    {
        var model = new ModelBuilder().Paint(Palette.PlankDark, Palette.Plank)
            .Beam(new(0, -0.2f, 0), new(0, 0.2f, 0), 0.08f, 0.09f).In(ModelBuilder.Turn(-90));
        return model.Paint(Palette.Steel, 0.8f)
            .Plate([new(-0.03f, 0.18f), new(0.05f, 0.18f), new(0.1f, 0.36f), new(0.26f, 0.46f),
                new(0.5f, 0.42f), new(0.3f, 0.56f), new(0.08f, 0.5f), new(-0.02f, 0.36f)], 0.06f, 0.012f).Build(0.4f);
    }

    /// <summary>The handle lies across the right fist. Half a turn is added when the hand is found.</summary>
    internal static BoneFollow_Tool InHand() => new() { m_OffsetPos = new(0, -0.04f, 0.01f), m_OffsetAngle = new(90, 0, 180) };

    /// <summary>All tools of the player. Each follows the right hand and bears the name of its kind.</summary>
    [Asset("Pre_ToolBag")]
    static SceneObject Bag()
    {
        var bag = new SceneObject("Pre_ToolBag");
        foreach (var (name, mesh) in new[] { ("Tool_Axe", Axe()), ("Tool_Sickle", Sickle()) })
        {
            var tool = new SceneObject(name, null, bag);
            tool.Add<MeshRenderer>().Mesh = mesh;
            tool.Add(InHand());
        }
        bag.Add<RoleToolbagCtrller>();
        return bag;
    }
}
