/*
 * Builds the beam saw as a fixed model with two spinning blades added as parts of their own. Make
 * shapes the housing and guards for the given stage, then takes both blades from Blade, which
 * other code can use too.
 */
using System;

namespace Quillmar.Content;

/// <summary>Cuts beams from peeled logs: one blade stands in the roof, one lies in the front.</summary>
static class BeamSaw
{
    public static Structure Make(int stage)
    {
        var model = new ModelBuilder().Stand().Housing(Palette.Blue, stage, -1.3f, 1.1f, 1.95f);
        model.Lid(Palette.Blue, stage).Box(new(0, 2.18f, 0.25f), new(1.6f, 0.4f, 1.4f), 0.14f, 0.84f);
        // The guards of both blades
        model.Paint(Palette.Iron).Box(new(0.1f, 2.0f, -0.72f), new(0.22f, 0.2f, 1.2f), 0.04f);
        model.Paint(Palette.Iron).Box(new(0.95f, 1.5f, -0.1f), new(0.08f, 0.2f, 1.3f), 0.03f);
        model.Lamps(0.98f, 1.4f, 0.82f, stage);
        // Each spin axis must match the way its blade was built, x for the standing and y for the
        // lying one, or the blade would tumble. The positions follow the guards above, so move
        // them together.
        return model.Line(stage, -0.5f, 2.3f, 0.5f).Belt()
            .Add("m_TrsSawVerticle", Blade(0.62f), 0.1f, 2.05f, -0.72f, Motion.Spin(Vector3.UnitX, 250))
            .Add("m_TrsSawHorizon", Blade(0.6f, lying: true), 0.82f, 1.5f, -0.1f, Motion.Spin(Vector3.UnitY, 250));
    }

    /// <summary>Turns about x, or about y when it lies.</summary>
    public static Mesh Blade(float radius, bool lying = false)
    {
        const int Teeth = 12;
        var outline = new Vector2[Teeth * 2];
        for (var i = 0; i < outline.Length; i++)
        {
            // Even points are tips, odd ones notches at 0.8 of the radius, pushed 0.6 of a step
            // onwards. With steps of 15 degrees the first notch lies at 24, between tips at 0 and
            // 30, which gives each tooth a long and a steep flank.
            var (sin, cos) = MathF.SinCos((i + (i % 2 == 0 ? 0 : 0.6f)) * MathF.Tau / outline.Length);
            outline[i] = new Vector2(cos, sin) * radius * (i % 2 == 0 ? 1 : 0.8f);
        }
        var model = new ModelBuilder().In(lying ? Matrix4x4.CreateRotationX(-MathF.PI / 2) : ModelBuilder.Turn(90))
            .Paint(Palette.Steel, 0.8f).Plate(outline, 0.07f, 0.012f);
        return model.Paint(Palette.Red).Tube(new(0, 0, -0.08f), new(0, 0, 0.08f), radius * 0.26f, -1, 8, 0.01f).Build(0);
    }
}
