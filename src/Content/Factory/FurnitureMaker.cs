/*
 * Builds the cabinet around a product mesh that the caller hands in and that becomes part of the
 * still body. Only the belt and the two cogs, which Make adds after Line, move. There are no
 * stages: Housing and Line get a fixed 1.
 */
using System;

namespace Quillmar.Content;

/// <summary>A workshop cabinet over the belt: cogs turn behind its round window.</summary>
static class FurnitureMaker
{
    /// <summary>What it makes stands on its roof, three times as large.</summary>
    public static Structure Make(Mesh product)
    {
        var model = new ModelBuilder().Stand().Housing(Palette.Pink, 1, -1.35f, 1.15f, 2.25f, 2);
        // Cornice and roof like on an old cupboard
        model.Paint(Palette.Pink, Tint.Lighter(Palette.Pink, 0.25f), 0.2f).Box(new(0, 2.42f, -0.1f), new(1.7f, 0.3f, 2.2f), 0.12f, 0.86f);
        model.Paint(Palette.White).Box(new(1.0f, 1.5f, 0.74f), new(0.06f, 1.1f, 0.62f), 0.03f)
            .Paint(Palette.Brass, 0.7f).Blob(new(1.06f, 1.5f, 0.52f), 0.07f, detail: 1, softness: 1);
        // The round window
        model.In(Matrix4x4.CreateRotationZ(-MathF.PI / 2) * Matrix4x4.CreateTranslation(0.94f, 1.5f, -0.42f));
        model.Paint(Palette.White).Lathe([new(0.74f, 0), new(0.72f, 0.12f), new(0.6f, 0.12f), new(0.58f, 0.03f)], 16)
            .Paint(0x7A2F56).Lathe([new(0.58f, 0.09f), new(0, 0.09f)], 16).In(Matrix4x4.Identity);
        // Scaled by 2.4, then turned, then moved; in another order the offset would be scaled as
        // well. The product's origin lies 0.02 below the roof's top at 2.57.
        model.In(Matrix4x4.CreateScale(2.4f) * ModelBuilder.Turn(-60) * Matrix4x4.CreateTranslation(0.1f, 2.55f, -0.3f))
            .Add(product).In(Matrix4x4.Identity);
        // The rims run at one speed, as 0.36 * 120 and 0.25 * 170 are both about 43, and the signs
        // differ because meshing wheels turn against each other. At x = 1.05 the cogs stand before
        // the dark disc at 1.03, so they can be seen.
        return model.Line(1, -0.6f, 2.4f, 0.7f).Belt()
            .Add("m_TrsKnife", Cog(0.36f, Palette.Yellow), 1.05f, 1.36f, -0.56f, Motion.Spin(Vector3.UnitX, 120))
            .Add("m_TrsKnife", Cog(0.25f, Palette.Teal), 1.05f, 1.76f, -0.14f, Motion.Spin(Vector3.UnitX, -170));
    }

    /// <summary>Turns about x.</summary>
    public static Mesh Cog(float radius, uint color)
    {
        var model = new ModelBuilder().In(Matrix4x4.CreateRotationZ(-MathF.PI / 2)).Paint(color, 0.2f)
            .Lathe([new(radius * 0.8f, -0.05f), new(radius * 0.8f, 0.05f), new(0, 0.05f)], 10);
        for (var i = 0; i < 6; i++)
            model.In(Matrix4x4.CreateRotationX(i * MathF.Tau / 6))
                .Box(new(0, radius * 0.88f, 0), new(0.1f, radius * 0.34f, radius * 0.34f), 0);
        return model.In(Matrix4x4.Identity).Paint(Palette.White).Tube(new(0, 0, 0), new(0.08f, 0, 0), radius * 0.25f, -1, 8, 0).Build(0);
    }
}
