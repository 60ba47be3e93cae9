/*
 * Builds the block cutter: a housing with a hollow tub on top, in which two copies of one rotor
 * mesh spin against each other, the upper one also sliding sideways.
 */
using System;

namespace Quillmar.Content;

/// <summary>Chops peeled logs into blocks in a round tub with two rotors.</summary>
static class BlockCutter
{
    public static Structure Make(int stage)
    {
        var model = new ModelBuilder().Stand().Housing(Palette.Purple, stage, -1.3f, 1.1f, 1.6f);
        model.In(0, 1.6f, -0.1f).Paint(Tint.Darker(Palette.Purple, 0.1f), Palette.Purple, 0.2f)
            .Lathe([new(0.86f, 0), new(1.02f, 0.1f), new(1.08f, 0.62f)], 16);
        model.Lid(Palette.Purple, stage).Lathe([new(1.08f, 0.62f), new(1.06f, 0.72f), new(0.94f, 0.72f), new(0.9f, 0.62f)], 16);
        // The three turned profiles share their end points at height 0.62, radius 1.08 and 0.9, so
        // that wall, rim and inside close without a gap. Identity then ends the tub's own
        // coordinates, before the lamps are placed.
        model.Paint(0x3A2B5C, 0x5B4390).Lathe([new(0.9f, 0.62f), new(0.84f, 0.18f), new(0, 0.14f)], 16).In(Matrix4x4.Identity);
        model.Lamps(0.98f, 1.25f, -0.95f, stage);
        var rotor = Rotor();
        return model.Line(stage, -0.62f, 1.6f, 1.3f).Belt()
            .Add("m_TrsKnife", rotor, 0, 2.08f, -0.1f, Motion.Spin(Vector3.UnitY, 250).Then(Motion.Slide(new(0.15f, 0, 0), 2.4f)))
            .Add("m_TrsKnife", rotor, 0, 1.88f, -0.1f, Motion.Spin(Vector3.UnitY, -250))
            .Show("beam", Palette.Purple, 1.0f, 1.25f, 0.45f, 0.75f);
    }

    /// <summary>Two blades on a hub, turning about y.</summary>
    static Mesh Rotor()
    {
        var model = new ModelBuilder();
        for (var i = 0; i < 2; i++)
            model.In(Matrix4x4.CreateRotationX(-MathF.PI / 2) * ModelBuilder.Turn(i * 180)).Paint(Palette.Steel, 0.8f)
                .Plate([new(0.05f, -0.1f), new(0.55f, -0.2f), new(0.8f, -0.06f), new(0.74f, 0.1f), new(0.05f, 0.12f)], 0.07f, 0.015f);
        return model.In(Matrix4x4.Identity).Paint(Palette.Red).Tube(new(0, -0.08f, 0), new(0, 0.14f, 0), 0.17f, 0.14f, 8).Build(0);
    }
}
