/*
 * Models the small things beside the track with ModelBuilder. What stands still comes back as one
 * Mesh. What moves comes back as a Structure: a fixed mesh plus a named part whose function turns
 * the time into a matrix, so the motion needs no stored state.
 */
using System;

namespace Quillmar.Content;

/// <summary>What stands inside the first ring of track, in the size of the riders.</summary>
public static class Lineside
{
    /// <summary>A red tank on legs that fills the engine.</summary>
    public static Mesh WaterTower()
    {
        var model = new ModelBuilder().Paint(Palette.Beam, Palette.PlankDark);
        // The legs lean inwards, from 0.52 at the ground to 0.42 at the top, and end at 1.15, just
        // inside the tank that starts at 1.1.
        foreach (var (x, z) in new[] { (-1, -1), (1, -1), (-1, 1), (1, 1) })
            model.Beam(new(x * 0.52f, 0, z * 0.52f), new(x * 0.42f, 1.15f, z * 0.42f), 0.14f, 0.14f, 0.02f);
        model.Paint(Tint.Darker(Palette.Red, 0.15f), Palette.Red)
            .Lathe([new(0, 1.1f), new(0.66f, 1.1f), new(0.72f, 1.2f), new(0.72f, 1.7f), new(0, 1.7f)], 12, 40).Paint(Palette.Brass, 0.5f);
        foreach (var y in (ReadOnlySpan<float>)[1.26f, 1.54f])
            model.Lathe([new(0.72f, y), new(0.75f, y + 0.02f), new(0.75f, y + 0.08f), new(0.72f, y + 0.1f)], 12);
        model.Spire(0, 1.72f, 0, 0.82f, 0.4f, Palette.Plank, 12);
        return model.Paint(Palette.SteelDark, Palette.Steel).Tube(new(0.6f, 1.25f, 0), new(1.15f, 1.05f, 0), 0.08f, sides: 8)
            .Tube(new(1.15f, 0.85f, 0), new(1.15f, 1.08f, 0), 0.09f, sides: 8).Build();
    }

    /// <summary>Its arm drops and lifts as trains pass.</summary>
    public static Structure Signal()
    {
        var post = new ModelBuilder().Paint(Palette.StoneDark, Palette.Stone)
            .Box(new(0, 0.1f, 0), new(0.4f, 0.2f, 0.4f), 0.05f).Paint(Palette.White)
            .Tube(new(0, 0.1f, 0), new(0, 1.7f, 0), 0.07f, sides: 8)
            .Paint(Palette.Red).Blob(new(0, 1.75f, 0), 0.1f, detail: 1, softness: 1);
        // The arm is modelled around its own origin with nearly all its length towards +z, so that
        // a rotation about x swings it from one end, like a hinge.
        var arm = new ModelBuilder().Paint(Palette.Red).Box(new(0.06f, 0, 0.34f), new(0.06f, 0.2f, 0.75f), 0.02f)
            .Paint(Palette.White).Box(new(0.07f, 0, 0.5f), new(0.07f, 0.2f, 0.12f), 0);
        // Multiplying the sine by 4 before clamping makes the arm snap and then rest: it lifts
        // within about 0.36 seconds, stays up, and lies level for the other half of a cycle of
        // about 9 seconds. The clock alone drives it.
        return new Structure(post.Build())
            .Add("Arm", arm.Build(0), 0, 1.5f, 0, time => Matrix4x4.CreateRotationX(-0.75f * Math.Clamp(MathF.Sin(time * 0.7f) * 4, 0, 1)));
    }

    /// <summary>A halt for small trains: boards, a bench and a green roof.</summary>
    public static Mesh Halt()
    {
        var model = new ModelBuilder().Deck(0, 0.1f, 0, 1.5f, 2.1f, 6).Paint(0xE3F0CF, 0xF4FBE6)
            .Box(new(-0.55f, 0.75f, 0), new(0.12f, 1.2f, 1.7f), 0.03f).Paint(Palette.Beam, Palette.PlankDark);
        foreach (var z in (ReadOnlySpan<float>)[-0.8f, 0.8f])
            model.Beam(new(0.5f, 0.1f, z), new(0.5f, 1.3f, z), 0.11f, 0.11f, 0.02f)
                .Beam(new(-0.55f, 0.1f, z), new(-0.55f, 1.55f, z), 0.13f, 0.13f, 0.02f);
        model.Paint(Palette.Red).Box(new(-0.28f, 0.42f, 0), new(0.32f, 0.07f, 1.3f), 0.02f)
            .Box(new(-0.28f, 0.28f, 0), new(0.1f, 0.26f, 1.1f), 0);
        // Boards 0.44 wide stand 0.4 apart and drop by 0.03 each, so the higher one laps over the
        // next. The rotation then tilts the whole roof down towards +x, where the posts are
        // shorter.
        for (var i = 0; i < 4; i++)
            model.Paint(i % 2 == 0 ? Palette.Green : Tint.Lighter(Palette.Green, 0.15f))
                .In(Matrix4x4.CreateRotationZ(-0.22f) * Matrix4x4.CreateTranslation(0, 1.52f, 0))
                .Box(new(-0.62f + i * 0.4f, 0.03f * (3 - i), 0), new(0.44f, 0.09f, 2.3f), 0.03f);
        return model.In(Matrix4x4.Identity).Build();
    }

    /// <summary>Asleep on its cushion: only its back rises and falls.</summary>
    public static Structure Dog()
    {
        const uint Fur = 0x8A5A3C, Cream = 0xFFF3DC;
        var model = new ModelBuilder().Paint(Tint.Darker(Palette.Blue, 0.1f), Palette.Blue)
            .Lathe([new(0.4f, 0), new(0.46f, 0.06f), new(0.4f, 0.11f), new(0, 0.08f)], 12, 60);
        model.Paint(Cream).Blob(new(0.16f, 0.18f, 0.22f), new Vector3(0.13f, 0.11f, 0.14f), softness: 1)
            .Paint(Palette.Black).Blob(new(0.2f, 0.17f, 0.36f), 0.035f, detail: 1);
        model.Paint(0x5A3826).Blob(new(0.03f, 0.2f, 0.2f), new Vector3(0.06f, 0.05f, 0.1f), detail: 1)
            .Blob(new(0.28f, 0.2f, 0.16f), new Vector3(0.06f, 0.05f, 0.1f), detail: 1)
            .Paint(Fur).Limb(new(0.12f, 0.13f, -0.26f), new(0.27f, 0.12f, -0.08f), 0.05f, 0.035f, 5);
        // The back is a mesh of its own because the breathing scales it alone; head, tail and
        // cushion stay still.
        var back = new ModelBuilder().Paint(Tint.Darker(Fur, 0.1f), Tint.Lighter(Fur, 0.1f))
            .Blob(new(-0.04f, 0.17f, -0.04f), new Vector3(0.23f, 0.16f, 0.29f), softness: 1);
        // The scaling starts from y 0, so the belly hardly moves while the top, at 0.33, goes up
        // and down by 0.02, once in about 3.1 seconds.
        return new Structure(model.Build(0.5f))
            .Add("Back", back.Build(0.5f), 0, 0, 0, time => Matrix4x4.CreateScale(1, 1 + 0.06f * MathF.Sin(time * 2), 1));
    }
}
