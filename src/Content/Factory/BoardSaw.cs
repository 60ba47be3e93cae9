/*
 * Builds the board saw: a roof with two slots, and in them two copies of one frame saw that slide
 * along z with the same motion.
 */
using System;

namespace Quillmar.Content;

/// <summary>Cuts beams into boards with two frame saws that slide to and fro in the roof.</summary>
static class BoardSaw
{
    public static Structure Make(int stage)
    {
        var model = new ModelBuilder().Stand().Housing(Palette.Teal, stage, -1.35f, 1.15f, 1.85f);
        model.Lid(Palette.Teal, stage).Both(half => half.Box(new(0.72f, 2.02f, -0.1f), new(0.36f, 0.3f, 2.3f), 0.1f));
        model.Paint(Palette.Iron).Both(half => half.Box(new(0.3f, 1.92f, -0.1f), new(0.14f, 0.08f, 2.3f), 0));
        // The middle strip reaches to x 0.16 and the outer ones begin at 0.54, which leaves a slot
        // on each side for the saws at 0.3 and -0.3. Change widths and saw positions together.
        model.Lid(Palette.Teal, stage).Box(new(0, 2.02f, -0.1f), new(0.32f, 0.3f, 2.3f), 0.08f);
        model.Lamps(1.0f, 1.35f, -0.98f, stage);
        model.Paint(0xE3B45E, 0xFFE0A0, speckle: 0.08f)
            .Blob(new(0.85f, 0.16f, -1.9f), new Vector3(0.36f, 0.36f, 0.5f), 0.15f, seed: 4, softness: 0.5f);
        var saw = FrameSaw();
        return model.Line(stage, -0.72f, 2.1f, 0.72f).Belt()
            .Add("m_TrsSaw", saw, 0.3f, 2.02f, -0.1f, Motion.Slide(new(0, 0, 0.4f), 2.1f))
            .Add("m_TrsSaw", saw, -0.3f, 2.02f, -0.1f, Motion.Slide(new(0, 0, 0.4f), 2.1f))
            .Show("board", Palette.Teal, 1.0f, 1.35f, 0.35f, 0.85f);
    }

    /// <summary>A bow saw in the yz plane: the blade below, a tight rope above.</summary>
    static Mesh FrameSaw()
    {
        // Fifteen points zigzag from -0.7 to 0.7 between 0 and -0.1, and the last two run back
        // along the top at 0.3 to close the blade. The odd number makes both ends finish at 0.
        var teeth = new Vector2[17];
        for (var i = 0; i < 15; i++)
            teeth[i] = new(-0.7f + i * 0.1f, i % 2 == 0 ? 0 : -0.1f);
        (teeth[15], teeth[16]) = (new(0.7f, 0.3f), new(-0.7f, 0.3f));
        // The teeth are drawn along x and turned to run along z. Identity follows because the
        // handles and the rope are given directly in the yz plane.
        var model = new ModelBuilder().In(ModelBuilder.Turn(-90)).Paint(Palette.Steel, 0.8f)
            .Plate(teeth, 0.05f, 0.01f).In(Matrix4x4.Identity).Paint(Palette.Red, 0.2f);
        foreach (var side in (ReadOnlySpan<float>)[-0.74f, 0.74f])
            model.Beam(new(0, -0.08f, side), new(0, 0.66f, side * 1.04f), 0.14f, 0.17f, 0.03f);
        return model.Paint(Palette.Yellow).Beam(new(0, 0.56f, -0.7f), new(0, 0.56f, 0.7f), 0.12f, 0.12f, 0).Build(0);
    }
}
