/*
 * Builds a bakery and a smithy, each as a still body from one ModelBuilder plus one moving part
 * that is drawn about its own pivot and added to the Structure. Fronts face +x. The smoke marks
 * are plain numbers just above the chimneys, so whoever moves a chimney must move its mark too.
 */
using System;

namespace Quillmar.Content;

public static partial class Hometown
{
    /// <summary>A pretzel turns over the roof; loaves lie on the counter.</summary>
    static Structure Bakery()
    {
        const uint Wall = 0xFFE9C4;
        var model = new ModelBuilder().Room(-0.35f, 0, 2.3f, 3.0f, 2.1f, Wall)
            .LongRoof(-0.35f, 2.1f, 0, 2.3f, 3.0f, 1.3f, Palette.Orange, Wall).Stack(0.05f, 3.75f, 0.9f);
        // The room's front wall is at -0.35 + 2.3 / 2 = 0.8 and its side wall at z = -1.5, so door
        // and windows stand 0.02 before them.
        model.Door(0.82f, 0.1f, 0.95f, 0.8f, 0x3F7FBF, 1.5f).Window(0.82f, 1.35f, -0.45f, 1.4f, 0.8f, Palette.White)
            .SideWindow(-0.4f, 1.3f, -1.52f, 0.9f, 0.75f, Palette.White).Awning(0.85f, 2.05f, -0.45f, 0.9f, 1.9f, 7, Palette.Red);
        model.Paint(Palette.PlankDark, Palette.Plank).Box(new(1.2f, 0.42f, -0.45f), new(0.6f, 0.74f, 1.7f), 0.05f)
            .Paint(Palette.PlankLight).Box(new(1.2f, 0.82f, -0.45f), new(0.72f, 0.09f, 1.8f), 0.03f);
        for (var i = 0; i < 4; i++)
            model.Paint(0xB8642A, 0xF0B45E).Blob(new(1.22f, 0.95f, -1.05f + i * 0.4f), new Vector3(0.24f, 0.13f, 0.14f), softness: 1);
        // The pretzel is drawn facing z, so it is turned to face x at the start. One round takes
        // 360 / 60 = 6 seconds.
        return new Structure(model.Build())
            .Add("Pretzel", Pretzel(), ModelBuilder.Turn(90) * Matrix4x4.CreateTranslation(0.5f, 3.85f, -0.7f),
                Motion.Spin(Vector3.UnitY, 60)).Mark("Smoke", 0.05f, 3.9f, 0.9f);
    }

    /// <summary>On a white disc, so that it shows against the roof.</summary>
    static Mesh Pretzel()
    {
        var model = new ModelBuilder().Paint(Palette.Beam)
            .Beam(new(0, -1.3f, 0), new(0, -0.5f, 0), 0.1f, 0.1f, 0).In(Matrix4x4.CreateRotationX(MathF.PI / 2));
        // The white disc is smaller but thicker, 0.14 against 0.1, so it shows on both faces and
        // leaves a blue rim.
        model.Paint(0x3F7FBF).Tube(new(0, -0.05f, 0), new(0, 0.05f, 0), 0.68f, sides: 16, bevel: 0.02f).Paint(Palette.White)
            .Tube(new(0, -0.07f, 0), new(0, 0.07f, 0), 0.58f, sides: 16, bevel: 0.01f).In(Matrix4x4.Identity);
        // One half, from the bottom middle outwards and back; its last points lie beyond x = 0, so
        // the two halves cross.
        Vector2[] line = [new(0, -0.38f), new(0.28f, -0.3f), new(0.44f, -0.04f), new(0.38f, 0.22f),
            new(0.18f, 0.3f), new(0.02f, 0.14f), new(-0.1f, -0.1f), new(-0.22f, -0.3f)];
        return model.Paint(0x9A4A1A, 0xDB8534).Both(half =>
        {
            for (var i = 1; i < line.Length; i++)
                half.Beam(new(line[i - 1], 0), new(line[i], 0), 0.26f, 0.14f, 0);
        }).Build(0);
    }

    /// <summary>An open hearth, and a hammer that beats the anvil.</summary>
    static Structure Smithy()
    {
        const uint Wall = 0xD9CFC3, Roof = 0x8E4B5A;
        var model = new ModelBuilder().Paint(0x8C7F78, 0xB3A79C, speckle: 0.08f).Box(new(0.1f, 0.06f, 0), new(3.5f, 0.12f, 3.4f), 0.04f)
            .Room(-0.95f, 0, 1.5f, 3.1f, 2.1f, Wall).LongRoof(-0.5f, 2.1f, 0, 2.4f, 3.1f, 1.25f, Roof, Wall);
        model.Paint(Palette.Beam, Palette.PlankDark).Beam(new(0.72f, 0.1f, -1.4f), new(0.72f, 2.1f, -1.4f), 0.18f, 0.18f, 0.03f)
            .Beam(new(0.72f, 0.1f, 1.4f), new(0.72f, 2.1f, 1.4f), 0.18f, 0.18f, 0.03f)
            .Box(new(0.72f, 2.08f, 0), new(0.18f, 0.18f, 3.2f), 0.03f);
        // Hearth with its chimney, trough
        model.Paint(Palette.StoneDark, Palette.Stone, speckle: 0.14f).Box(new(0.1f, 0.5f, 0.95f), new(0.9f, 0.8f, 0.9f), 0.06f)
            .Box(new(-0.2f, 2.9f, 0.95f), new(0.7f, 2.4f, 0.7f), 0.06f, 0.8f);
        model.Paint(0xFF7B1E, 0xFFE27A, 0.9f).Blob(new(0.14f, 0.92f, 0.95f), new Vector3(0.34f, 0.16f, 0.34f), 0.2f, 2, 3, 0.2f);
        model.Paint(Palette.PlankDark, Palette.Plank).Box(new(1.25f, 0.3f, 1.1f), new(0.5f, 0.42f, 0.9f), 0.05f)
            .Paint(0x4FB6EE, 0.9f).Box(new(1.25f, 0.5f, 1.1f), new(0.36f, 0.04f, 0.76f), 0);
        // Anvil with a glowing iron
        model.Paint(0x7B4630, 0x93603C).Tube(new(0.95f, 0.1f, -0.3f), new(0.95f, 0.5f, -0.3f), 0.3f, 0.27f, 8)
            .Paint(Palette.Iron, Palette.SteelDark, 0.6f)
            .Box(new(0.95f, 0.6f, -0.3f), new(0.26f, 0.22f, 0.36f), 0.04f).Box(new(0.95f, 0.77f, -0.32f), new(0.32f, 0.16f, 0.78f), 0.05f);
        model.Paint(0xFF8A2B, 0xFFD75A, 0.9f).Box(new(0.95f, 0.88f, -0.3f), new(0.12f, 0.06f, 0.42f), 0.02f);
        // A horseshoe on the roof
        model.Paint(Palette.SteelDark, Palette.Steel, 0.6f);
        // Moved out by 0.34 first and then turned, so the pieces form an arc. The angles run from
        // -2.16 to 2.16, about 124 degrees to each side, which leaves the shoe open below.
        for (var i = 0; i < 7; i++)
            model.In(Matrix4x4.CreateTranslation(0, 0.34f, 0) * Matrix4x4.CreateRotationX((i - 3) * 0.72f)
                * Matrix4x4.CreateTranslation(0.85f, 2.75f, -0.55f))
                .Box(Vector3.Zero, new(0.12f, 0.17f, 0.32f), 0.02f);

        // The origin is the end of the grip, about which Beat turns it. When level, the head's
        // underside is at 1.1 - 0.2 = 0.9 and just meets the glowing iron, whose top is at 0.91.
        var hammer = new ModelBuilder().Paint(Palette.PlankLight).Beam(Vector3.Zero, new(0.75f, 0, 0), 0.08f, 0.08f)
            .Paint(Palette.Steel, 0.7f).Box(new(0.75f, 0, 0), new(0.22f, 0.4f, 0.22f), 0.04f);
        return new Structure(model.In(Matrix4x4.Identity).Build())
            .Add("Hammer", hammer.Build(0.5f), 0.2f, 1.1f, -0.3f, Beat).Mark("Smoke", -0.2f, 4.15f, 0.95f);

        // Lifted slowly, dropped fast.
        static Matrix4x4 Beat(float time)
        {
            // A beat lasts 1.5 seconds: 1.2 up, 0.3 down. Share 0.4 gives 1.1 * 0.71 = 0.78
            // radians, share 0.9 gives 0.55; both branches give 1.1 at share 0.8, so nothing
            // jumps.
            var share = time / 1.5f % 1;
            return Matrix4x4.CreateRotationZ(1.1f * (share < 0.8f ? MathF.Sin(share / 0.8f * MathF.PI / 2) : (1 - share) / 0.2f));
        }
    }
}
