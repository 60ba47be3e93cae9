/*
 * Builds a hood as an extruded arch with two wells in its top, and spins one shared brush mesh in
 * each. The hood is part of the body that Line builds; the brushes are added to the Structure
 * after that so that they can turn.
 */
using System;

namespace Quillmar.Content;

/// <summary>Polishes boards to fine wood: two brushes turn in the roof of a round hood.</summary>
static class Planer
{
    public static Structure Make(int stage)
    {
        var model = new ModelBuilder().Stand();
        // The hood: an arch over the belt
        var arch = new Vector2[12];
        // Ten points in steps of 20 degrees, from (0.98, 1.25) over the top to (-0.98, 1.25).
        // Slots 0 and 11 stay free for the feet, so the outline runs round once without crossing
        // itself.
        for (var i = 0; i < 10; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 9);
            arch[i + 1] = new(0.98f * cos, 1.25f + 0.85f * sin);
        }
        (arch[0], arch[11]) = (new(0.98f, 0.7f), new(-0.98f, 0.7f));
        model.In(0, 0, -0.05f).Paint(Tint.Darker(Palette.Red, 0.12f), Palette.Red, 0.2f).Plate(arch, 2.6f, 0.08f).In(Matrix4x4.Identity);
        // The tunnel is no hole but a dark box that sticks out 0.03 at both ends of the hood.
        model.Paint(Palette.Iron).Box(new(0, 1.16f, -0.05f), new(1.05f, 0.66f, 2.66f), 0);
        foreach (var z in (ReadOnlySpan<float>)[-0.62f, 0.52f])
        {
            model.In(0, 2.0f, z).Trim(stage).Lathe([new(0.68f, -0.12f), new(0.66f, 0.16f), new(0.56f, 0.16f)], 14)
                .Paint(0x5E1F1A).Lathe([new(0.56f, 0.16f), new(0, 0.1f)], 14).In(Matrix4x4.Identity);
        }
        model.Lid(Palette.Red, stage).Box(new(0, 1.98f, -0.05f), new(1.3f, 0.26f, 2.74f), 0.1f, 0.7f);
        model.Lamps(1.0f, 1.2f, -1.12f, stage);
        // Its radius of 0.54 fits the wells' 0.56, and with centres 1.14 apart the two discs don't
        // touch.
        var brush = Brush();
        return model.Line(stage, -0.62f, 1.7f, 1.05f).Belt()
            .Add("m_TrsKnife", brush, 0, 2.14f, -0.62f, Motion.Spin(Vector3.UnitY, 250))
            .Add("m_TrsKnife", brush, 0, 2.14f, 0.52f, Motion.Spin(Vector3.UnitY, -250))
            .Show("panel", Palette.Red, 1.02f, 1.25f, -0.05f, 0.8f);
    }

    /// <summary>A polishing disc of felt in two colours, turning about y.</summary>
    static Mesh Brush()
    {
        var model = new ModelBuilder();
        for (var i = 0; i < 6; i++)
        {
            // Each wedge gets a rim point in its middle too, so six wedges make a rim of twelve
            // sides.
            var (from, to) = (i * MathF.Tau / 6, (i + 1) * MathF.Tau / 6);
            model.In(Matrix4x4.CreateRotationX(-MathF.PI / 2)).Paint(i % 2 == 0 ? Palette.White : Palette.Yellow)
                .Plate([Vector2.Zero, At(from), At((from + to) / 2), At(to)], 0.14f, 0.01f);
        }
        return model.In(Matrix4x4.Identity).Paint(Palette.Steel, 0.6f).Tube(new(0, 0, 0), new(0, 0.2f, 0), 0.12f, 0.1f, 8).Build(0);

        static Vector2 At(float angle) => new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * 0.54f;
    }
}
