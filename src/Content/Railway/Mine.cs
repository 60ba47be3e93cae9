/*
 * Builds a mine's gate for a given metal colour and level. Body makes all that stands still, and
 * at level 0 it stops early with a boarded entrance. From level 1 on, Make also adds a tub that
 * Shuttle moves along the rails as a function of time, so rails, doorway and path of the tub have
 * to agree in their measures.
 */
using System;

namespace Quillmar.Content;

/// <summary>
/// A gate into a hillside, with a tub that fetches ore. It faces +x. Boards close it before it is built;
/// its timber turns to steel at level 4 and to gold at level 7.
/// </summary>
public static class Mine
{
    /// <summary>Copper Burrow, Iron Gallery, Silver Shaft, Golden Deep: the roof and the ore show the metal.</summary>
    public static readonly uint[] Colors = [0xE0703A, 0x4F8FD9, 0xE6EEF6, 0xFFC63A];

    public static Structure Make(uint color, int level)
    {
        var mine = new Structure(Body(color, level));
        return level == 0 ? mine : mine.Add("Tub", Tub(color), 0, 0, 0, Shuttle);

        // Out with a full load, a pause to tip it, back into the dark.
        static Matrix4x4 Shuttle(float time)
        {
            var share = time / 5 % 1;
            // One round takes 5 seconds: a third out, a third waiting at 1, a third back. The
            // cubic below eases both ends, taking x from -0.9 to 1.6. At time 1, share is 0.2, way
            // 0.6, eased 0.648, and x 0.72.
            var way = Math.Clamp(share < 0.5f ? share * 3 : (1 - share) * 3, 0, 1);
            return Matrix4x4.CreateTranslation(-0.9f + 2.5f * way * way * (3 - 2 * way), 0, 0);
        }
    }

    static Mesh Body(uint color, int level)
    {
        var model = new ModelBuilder();
        // The checks run from the highest level down, so level 7 gives brass, level 4 steel and
        // anything lower wood.
        var frame = level > 6 ? Palette.Brass : level > 3 ? Palette.Steel : Palette.Plank;
        // This dark block is the tunnel. It ends at x -0.5, and the tub waits wholly behind it, so
        // seen from the front it comes out of the dark.
        model.Paint(0x2A2038, 0x3D2C33).Box(new(-0.25f, 0.85f, 0), new(0.5f, 1.7f, 1.7f), 0);
        model.Paint(Tint.Darker(frame, 0.25f), frame, level > 3 ? 0.5f : 0);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            model.Beam(new(0.08f, 0, side * 1.0f), new(0.08f, 1.85f, side * 0.84f), 0.3f, 0.3f, 0.05f);
        model.Box(new(0.1f, 1.9f, 0), new(0.36f, 0.32f, 2.5f), 0.06f);
        // The gable is drawn flat and turned to face along x; the matrix is reset afterwards, or
        // the boards and rails would be turned as well.
        model.Paint(Tint.Darker(color, 0.12f), color, 0.2f).In(ModelBuilder.Turn(90) * Matrix4x4.CreateTranslation(0.1f, 2.05f, 0))
            .Plate([new(-1.25f, 0), new(1.25f, 0), new(0, 0.62f)], 0.34f, 0.05f).In(Matrix4x4.Identity);
        // A closed mine returns here, without rails, lamp or ore. The third board lies 0.06
        // farther out because it crosses the other two.
        if (level == 0)
        {
            model.Paint(Palette.PlankDark, Palette.PlankLight).Beam(new(0.3f, 0.35f, -0.95f), new(0.3f, 0.62f, 0.95f), 0.12f, 0.28f);
            return model.Beam(new(0.3f, 1.35f, -0.95f), new(0.3f, 0.95f, 0.95f), 0.12f, 0.28f)
                .Beam(new(0.36f, 0.25f, 0.8f), new(0.36f, 1.6f, -0.75f), 0.12f, 0.24f).Build();
        }
        Rails(model);
        model.Paint(Palette.Iron).Beam(new(0.2f, 1.62f, 0.62f), new(0.42f, 1.62f, 0.62f), 0.06f, 0.06f, 0)
            .Paint(0xFFF3B0, 0xFFD75A, 0.9f).Blob(new(0.42f, 1.5f, 0.62f), 0.12f, detail: 1, softness: 1);
        return model.Paint(0x5D6B86, 0xA9B7D0, speckle: 0.12f)
            .Blob(new(1.5f, 0.1f, 0.95f), new Vector3(0.5f, 0.42f, 0.45f), 0.2f, seed: 4, softness: 0)
            .Paint(color, Tint.Lighter(color, 0.3f), 0.6f)
            .Box(new(1.5f, 0.5f, 0.95f), new(0.17f, 0.14f, 0.17f), 0).Box(new(1.82f, 0.28f, 0.8f), new(0.16f, 0.14f, 0.16f), 0)
            .Box(new(1.4f, 0.36f, 0.6f), new(0.15f, 0.14f, 0.15f), 0).Build();
    }

    static void Rails(ModelBuilder model)
    {
        model.Paint(Palette.Beam);
        for (var i = 0; i < 6; i++)
            model.Box(new(0.2f + i * 0.36f, 0.04f, 0), new(0.15f, 0.08f, 0.86f), 0);
        model.Paint(Palette.SteelDark, Palette.Steel, 0.6f);
        // The rails end at x 2.1, just past the front of the tub, which reaches 1.97 at the far
        // end of its way.
        foreach (var side in (ReadOnlySpan<float>)[-0.27f, 0.27f])
            model.Box(new(1.0f, 0.11f, side), new(2.2f, 0.08f, 0.07f), 0);
    }

    static Mesh Tub(uint color)
    {
        // Modelled around x 0, since Shuttle supplies the whole shift along the rails.
        var model = new ModelBuilder().Paint(Palette.SteelDark, Palette.Steel, 0.4f)
            .Box(new(0, 0.48f, 0), new(0.74f, 0.42f, 0.66f), 0.05f, 1.15f);
        model.Paint(0x5D6B86, 0xA9B7D0, speckle: 0.12f)
            .Blob(new(0, 0.68f, 0), new Vector3(0.36f, 0.2f, 0.32f), 0.15f, 1, 1, 0).Paint(color, Tint.Lighter(color, 0.3f), 0.6f)
            .Box(new(0.1f, 0.86f, 0.05f), new(0.15f, 0.12f, 0.15f), 0).Box(new(-0.12f, 0.84f, -0.1f), new(0.13f, 0.12f, 0.13f), 0);
        return model.Paint(Palette.Iron).Tube(new(-0.22f, 0.25f, -0.33f), new(-0.22f, 0.25f, 0.33f), 0.12f, sides: 8, bevel: 0.01f)
            .Tube(new(0.22f, 0.25f, -0.33f), new(0.22f, 0.25f, 0.33f), 0.12f, sides: 8, bevel: 0.01f).Build(0.5f);
    }
}
