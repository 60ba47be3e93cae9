/*
 * Builds a covered bridge that is open at both ends, for a road of the given width and a fixed
 * length. Wall parts are set out for the +x side only, and Both puts them on either side.
 */
using System;

namespace Quillmar.Content;

/// <summary>A covered bridge along z, long enough to hide a truck: here the trucks come from and here they go.</summary>
static class RoadGate
{
    public static Structure Make(float width)
    {
        const float Length = 7.5f;
        var model = new ModelBuilder().Paint(0x4A2C1E, 0x6B4128)
            .Both(half => half.Box(new(width / 2 + 0.3f, 1.5f, 0), new(0.3f, 3.0f, Length), 0.04f));
        // Eight planks share the length: centres run from -3.28 to 3.28, with 0.04 left between
        // neighbours.
        for (var i = 0; i < 8; i++)
            model.Paint(i % 2 == 0 ? Palette.Plank : Palette.PlankDark)
                .Both(half => half.Box(new(width / 2 + 0.46f, 1.5f, (i - 3.5f) * Length / 8), new(0.12f, 2.9f, Length / 8 - 0.04f), 0));
        foreach (var end in (ReadOnlySpan<float>)[-1, 1])
        {
            model.Paint(Palette.Beam)
                .Both(half => half.Box(new(width / 2 + 0.35f, 1.55f, end * Length / 2), new(0.44f, 3.1f, 0.36f), 0.05f))
                .Box(new(0, 3.0f, end * Length / 2), new(width + 1.1f, 0.34f, 0.34f), 0.05f);
            model.In(Matrix4x4.CreateTranslation(0, 3.05f, end * (Length / 2 - 0.05f))).Paint(Palette.PlankDark, Palette.Plank)
                .Plate([new(-width / 2 - 0.4f, 0), new(width / 2 + 0.4f, 0), new(0, 1.5f)], 0.14f, 0.02f).In(Matrix4x4.Identity);
        }
        // Roof lays its ridge along x, so the turn by 90 brings it along z. The extra 0.9 lets it
        // overhang each end by 0.45.
        model.In(0, 2.95f, 0, 90).Roof(Vector3.Zero, Length + 0.9f, width + 1.9f, 1.75f, Palette.Red);
        return new Structure(model.In(Matrix4x4.Identity).Build());
    }
}
