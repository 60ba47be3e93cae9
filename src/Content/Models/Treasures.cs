/*
 * Models a cluster of crystals and two drop boxes, and wraps the boxes as scene templates. Box
 * draws chest, open lid and content into a single mesh and returns it as a Structure with one
 * moving part. Template takes only the mesh from that and puts it on a child with the shared hop
 * clip, while the trigger and the rules sit on the parent.
 */
using Quillmar.Game;

namespace Quillmar.Content;

/// <summary>Crystals as they grow, and the boxes that drop beside the player.</summary>
static class Treasures
{
    /// <summary>Three crystals that grow together.</summary>
    public static Mesh Crystals()
    {
        // All three stand on the same origin: the tall one upright, the second leaning 0.6 radians
        // towards -x, the third 0.7 towards +z. Each outline starts and ends at radius 0, which
        // closes it at both ends.
        var model = new ModelBuilder().Paint(Tint.Darker(Palette.Crystal, 0.25f), Tint.Lighter(Palette.Crystal, 0.5f), 0.8f);
        model.Lathe([new(0, 0), new(0.17f, 0.05f), new(0.2f, 0.42f), new(0, 0.7f)], 6, 10);
        model.In(Matrix4x4.CreateRotationZ(0.6f)).Lathe([new(0, 0), new(0.1f, 0.04f), new(0.11f, 0.26f), new(0, 0.45f)], 6, 10);
        return model.In(Matrix4x4.CreateRotationX(0.7f))
            .Lathe([new(0, 0), new(0.1f, 0.04f), new(0.11f, 0.22f), new(0, 0.4f)], 6, 10).Build(0.4f);
    }

    public static Structure CoinBox() => Box(Palette.Red, Palette.Brass, Items.Coin(), 1.15f);
    public static Structure CrystalBox() => Box(Palette.Blue, Palette.White, Crystals(), 1.1f);

    /// <summary>
    /// Up 0.24 after a quarter of a second, down again at 0.5 and settled at 0.62; the rest of the
    /// 1.2 seconds is a pause.
    /// </summary>
    static readonly ObjectClip hop =
        new(1.2f, new PartTrack("", new(0), new(0.25f, new(0, 0.24f, 0), default, new(-0.04f, 0.08f, -0.04f)),
            new(0.5f, default, default, new(0.05f, -0.08f, 0.05f)), new(0.62f)));

    [Asset("Pre_CoinBox")]
    static SceneObject CoinTemplate() => Template("Pre_CoinBox", CoinBox(), new CoinDropBoxCtrller());

    [Asset("Pre_CrystalBox")]
    static SceneObject CrystalTemplate() => Template("Pre_CrystalBox", CrystalBox(), new CrystalDropBoxCtrller());

    /// <summary>The rules turn the box; its clip lets it hop. Whoever comes near is noticed.</summary>
    static SceneObject Template(string name, Structure structure, DropBoxCtrller rules)
    {
        var box = new SceneObject(name);
        var chest = new SceneObject("m_Anim", null, box);
        // Relies on Box adding exactly one part. The part's own movement is left behind, or the
        // box would be turned and lifted twice.
        chest.Add<MeshRenderer>().Mesh = structure.Parts[0].Mesh;
        chest.Add<ObjectAnimation>().Clip = hop;
        var near = box.Add<SphereCollider>();
        (near.Radius, near.IsTrigger) = (2, true);
        box.AddBound(rules);
        return box;
    }

    /// <summary>A chest that hops and turns, its lid pushed open by what it holds.</summary>
    static Structure Box(uint color, uint trim, Mesh content, float size)
    {
        var model = new ModelBuilder().Paint(Tint.Darker(color, 0.15f), color, 0.2f).Box(new(0, 0.36f, 0), new(1.1f, 0.6f, 0.8f), 0.08f);
        model.Paint(trim, 0.7f).Both(half => half.Box(new(0.36f, 0.36f, 0), new(0.14f, 0.64f, 0.86f), 0.03f))
            .Box(new(0, 0.66f, 0), new(1.16f, 0.1f, 0.86f), 0.03f).Box(new(0, 0.5f, -0.42f), new(0.2f, 0.24f, 0.08f), 0.03f);
        // The frame is the hinge, on the top rear edge of the chest. The lid is drawn from there
        // towards the front, -z, and 1.9 radians, about 109 degrees, swing it up and a little past
        // the vertical.
        model.In(Matrix4x4.CreateRotationX(1.9f) * Matrix4x4.CreateTranslation(0, 0.7f, 0.4f)).Paint(color, Tint.Lighter(color, 0.2f), 0.2f)
            .Box(new(0, 0.12f, -0.36f), new(1.1f, 0.26f, 0.78f), 0.1f).Paint(trim, 0.7f)
            .Both(half => half.Box(new(0.36f, 0.13f, -0.36f), new(0.14f, 0.3f, 0.8f), 0.05f));
        // Three copies of the content side by side: the outer ones at 0.8 of size, the middle one
        // at 0.95 and 0.08 further back, turned by -40, 10 and 60 degrees. Scaling comes first, so
        // it leaves the spacing of 0.32 alone.
        for (var i = 0; i < 3; i++)
            model.In(Matrix4x4.CreateScale(size * (0.8f + 0.15f * (i % 2))) * ModelBuilder.Turn(i * 50 - 40)
                * Matrix4x4.CreateTranslation((i - 1) * 0.32f, 0.5f, 0.08f * (i % 2))).Add(content);
        return new Structure().Add("m_Anim", model.In(Matrix4x4.Identity).Build(0.35f), 0,
            0, 0, Motion.Spin(Vector3.UnitY, 100).Then(Motion.Slide(new(0, 0.12f, 0), 1.2f)));
    }
}
