
/*
 * Builds the gem maker's hut with bench, stool and cloth as one mesh, then adds the roof crystal
 * and the grindstone as named parts. The grindstone is separate because it moves; both parts are
 * modelled around their own origin and placed when they are added.
 */
namespace Quillmar.Content;

/// <summary>A white hut grown around a pink crystal. The gem maker sits in front, the finished gems lie on a cloth.</summary>
static class GemWorkshop
{
    [Asset("GemHouseCtrller")]
    public static Structure Make()
    {
        var model = new ModelBuilder().Room(-0.6f, 0, 2.9f, 3.2f, 2.05f, Palette.White);
        model.Gable(0.86f, 2.1f, 0, 3.3f, 1.1f, Palette.White).Roof(new(-0.45f, 2.05f, 0), 3.1f, 4.1f, 1.15f, Palette.Pink);
        model.Door(0.9f, 0.3f, 0.55f, 0.9f, Palette.Purple, 1.55f).Window(0.9f, 1.3f, -0.75f, 0.8f, 0.7f, Palette.Purple)
            .SideWindow(-0.6f, 1.3f, -1.64f, 1.0f, 0.7f, Palette.Purple);

        // A stool, a bench with a lamp, and a cloth for the pile
        model.Paint(Palette.PlankDark, Palette.Plank).Tube(new(1.8f, 0, -1.5f), new(1.8f, 0.2f, -1.5f), 0.24f, 0.22f, 8)
            .Box(new(1.55f, 0.62f, -0.72f), new(0.9f, 0.1f, 0.5f), 0.03f);
        model.Paint(Palette.PlankDark).Box(new(1.2f, 0.3f, -0.72f), new(0.1f, 0.6f, 0.4f), 0)
            .Box(new(1.9f, 0.3f, -0.72f), new(0.1f, 0.6f, 0.4f), 0);
        // The three layers shrink while their tops rise from 0.04 to 0.05 and 0.06. That leaves a
        // brass stripe inside a purple rim and keeps the surfaces from flickering in one plane.
        model.Paint(Palette.Purple).Box(new(1.9f, 0.02f, 0.9f), new(1.36f, 0.04f, 1.36f), 0).Paint(Palette.Brass)
            .Box(new(1.9f, 0.03f, 0.9f), new(1.2f, 0.04f, 1.2f), 0).Paint(Palette.Purple)
            .Box(new(1.9f, 0.04f, 0.9f), new(1.1f, 0.04f, 1.1f), 0);
        return new Structure(model.Build()).Add("Crystal", Cluster(), -0.6f, 2.75f, 0)
            .Add("Grindstone", Grindstone(), 1.5f, 0.86f, -0.72f, Motion.Spin(Vector3.UnitZ, 200))
            .Show("gem", Palette.Pink, 0.98f, 2.55f, 0, 0.8f);
    }

    /// <summary>The landmark on the roof.</summary>
    static Mesh Cluster()
    {
        var model = new ModelBuilder();
        foreach (var (lean, turn, size) in new[] { (0f, 0f, 1.3f), (0.5f, 0.6f, 0.95f),
            (0.55f, 2.5f, 1f), (0.6f, 4.3f, 0.85f), (0.8f, 5.6f, 0.6f) })
        {
            // Size first, then lean, then turn: the turn decides the direction in which a leaning
            // crystal points. Turning first would change where it leans.
            model.In(Matrix4x4.CreateScale(size) * Matrix4x4.CreateRotationZ(lean) * Matrix4x4.CreateRotationY(turn))
                .Paint(Tint.Darker(Palette.Gem, 0.2f), Tint.Lighter(Palette.Gem, 0.12f), 0.5f);
            // The outline starts below zero, so that leaning crystals stay joined at the foot, and
            // closes to a point at 1.62. The upright one, at size 1.3, reaches about 2.1.
            model.Lathe([new(0.3f, -0.2f), new(0.42f, 1.0f), new(0.3f, 1.3f), new(0, 1.62f)], 6, 10);
        }
        return model.Build(0.5f);
    }

    /// <summary>
    /// The wheel lies along z, centred on the origin, to match the axis of its spin. The
    /// gem-colored block sits off the centre, which makes the turning visible, and sticks out 0.02
    /// on both faces.
    /// </summary>
    static Mesh Grindstone() =>
        new ModelBuilder().Paint(Palette.StoneDark).Tube(new(0, 0, -0.08f), new(0, 0, 0.08f), 0.22f, -1, 10, 0.02f)
            .Paint(Palette.Gem).Box(new(0, 0.15f, 0), new(0.08f, 0.1f, 0.2f), 0).Build(0);
}
