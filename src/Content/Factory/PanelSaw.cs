/*
 * Builds a still table and bridge, then adds belt, blades and axle to the Structure that Line
 * returns. The stage reaches only the housing's trim, the lid, the lamps and the chimney.
 */
using System;

namespace Quillmar.Content;

/// <summary>A wide table with clamps; two blades on one axle trim the panels under a bridge.</summary>
static class PanelSaw
{
    public static Structure Make(int stage)
    {
        var model = new ModelBuilder().Stand();
        // The table
        model.Paint(Palette.Plaster).Both(half => half.Box(new(0.88f, 0.9f, 0), new(0.5f, 0.14f, 4.4f), 0.04f));
        model.Paint(Palette.SteelDark).Both(half =>
            half.Box(new(0.88f, 0.5f, -1.7f), new(0.16f, 0.7f, 0.16f), 0).Box(new(0.88f, 0.5f, 1.7f), new(0.16f, 0.7f, 0.16f), 0));
        // Clamps that hold the panels
        foreach (var z in (ReadOnlySpan<float>)[-1.85f, 1.85f])
            model.Paint(Palette.Red).Both(half =>
                half.Box(new(0.92f, 1.12f, z), new(0.22f, 0.34f, 0.24f), 0.04f).Box(new(0.74f, 1.26f, z), new(0.5f, 0.12f, 0.2f), 0.03f));
        model.Housing(Palette.Orange, stage, -1.15f, 0.95f, 1.72f, 2.1f);
        model.Lid(Palette.Orange, stage).Box(new(0, 2.0f, 0.4f), new(1.8f, 0.5f, 0.9f), 0.16f, 0.88f);
        // The slot the blades rise from ends at z = -0.075; the lid starts at -0.05 and so leaves
        // it open.
        model.Paint(Palette.Iron).Box(new(0, 1.8f, -0.55f), new(1.5f, 0.06f, 0.95f), 0);
        model.Lamps(1.08f, 1.25f, 0.72f, stage);
        var blade = BeamSaw.Blade(0.52f);
        // One blade mesh serves twice. The first blade also slides along the axle: 0.15 further
        // out it is at 0.57, still within the axle's end at 0.78.
        return model.Line(stage, -0.55f, 2.2f, 0.4f).Belt()
            .Add("m_TrsKnife", blade, 0.42f, 1.92f, -0.55f, Motion.Spin(Vector3.UnitX, 250).Then(Motion.Slide(new(0.15f, 0, 0), 2.4f)))
            .Add("m_TrsKnife", blade, -0.42f, 1.92f, -0.55f, Motion.Spin(Vector3.UnitX, 250))
            .Add("", axle, 0, 1.92f, -0.55f).Show("board", Palette.Orange, 1.1f, 1.3f, -0.25f, 0.8f);
    }

    /// <summary>
    /// Alike at each stage, so one mesh is shared.
    /// </summary>
    static readonly Mesh axle = new ModelBuilder().Paint(Palette.Brass, 0.6f)
        .Tube(new(-0.78f, 0, 0), new(0.78f, 0, 0), 0.07f, -1, 6, 0).Build(0);
}
