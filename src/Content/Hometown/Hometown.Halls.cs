/*
 * Builds a school, an inn, a theatre and a clock tower, each in two steps: one ModelBuilder
 * collects what stands still, and the Structure made from it receives the moving parts as meshes
 * with a motion. Such a mesh is drawn around its own pivot, as the motion turns or scales it about
 * the origin before it is put in place. School and ClockTower share Bell. Fronts face +x, and
 * windows are on the front or the -z side. A frame set with In lasts until the next In, so it must
 * be reset before parts in plain coordinates follow.
 */
using System;

namespace Quillmar.Content;

public static partial class Hometown
{
    /// <summary>A red house with a bell on it and a seesaw in the yard.</summary>
    static Structure School()
    {
        const uint Brick = 0xD9694F;
        var model = new ModelBuilder().Room(-0.55f, 0, 2.1f, 3.2f, 2.1f, Brick)
            .LongRoof(-0.55f, 2.1f, 0, 2.1f, 3.2f, 1.15f, Palette.Green, Brick);
        model.Door(0.5f, 0.1f, 0, 0.9f, Palette.Blue, 1.5f).Window(0.5f, 1.3f, 1.0f, 0.6f, 0.8f, Palette.White)
            .Window(0.5f, 1.3f, -1.0f, 0.6f, 0.8f, Palette.White).SideWindow(-0.55f, 1.3f, -1.62f, 0.9f, 0.8f, Palette.White);
        // The turret for the bell
        model.Paint(Tint.Darker(Palette.White, 0.06f), Palette.White).Box(new(-0.2f, 2.9f, 0), new(0.95f, 0.7f, 0.95f), 0.04f);
        // The posts end at the spire's foot at 3.95; the bell hangs between them from 3.9 and ends
        // near 3.3, just above the turret's top at 3.25.
        foreach (var (x, z) in new[] { (-1, -1), (1, -1), (-1, 1), (1, 1) })
            model.Beam(new(-0.2f + x * 0.38f, 3.2f, z * 0.38f), new(-0.2f + x * 0.38f, 3.95f, z * 0.38f), 0.12f, 0.12f, 0.02f);
        model.Spire(-0.2f, 3.95f, 0, 0.78f, 0.7f, Palette.Green).Paint(Palette.SteelDark)
            .Beam(new(1.15f, 0, 1.25f), new(1.15f, 0.42f, 1.25f), 0.16f, 0.16f);

        // Drawn about the middle of the board, so that it tips over the top of its post at 0.42.
        var seesaw = new ModelBuilder().Paint(Palette.Orange, Palette.Yellow)
            .Box(new(0, 0.05f, 0), new(1.5f, 0.09f, 0.28f), 0.03f).Paint(Palette.Red);
        seesaw.Both(half =>
            half.Beam(new(0.5f, 0.08f, 0), new(0.5f, 0.34f, 0), 0.06f, 0.06f, 0).Box(new(0.5f, 0.34f, 0), new(0.06f, 0.06f, 0.28f), 0));
        return new Structure(model.Build()).Add("Bell", Bell(), -0.2f, 3.9f, 0, Motion.Sway(Vector3.UnitX, 32, 1.2f))
            .Add("Seesaw", seesaw.Build(0), 1.15f, 0.44f, 1.25f, Motion.Sway(Vector3.UnitZ, 15, 2.4f));
    }

    /// <summary>Hangs below its axis.</summary>
    static Mesh Bell(float scale = 1)
    {
        // The scale is part of the frame, so bell and clapper grow alike and the axis stays at y =
        // 0, from which Sway swings them.
        var model = new ModelBuilder().In(Matrix4x4.CreateScale(scale)).Paint(0xE08A14, Palette.Brass, 0.8f)
            .Lathe([new(0, -0.5f), new(0.24f, -0.5f), new(0.28f, -0.48f), new(0.19f, -0.3f), new(0.15f, -0.14f), new(0, -0.06f)], 10, 60);
        return model.Paint(Palette.Iron).Beam(new(0, -0.1f, 0), Vector3.Zero, 0.07f, 0.07f, 0)
            .Blob(new(0, -0.53f, 0), 0.07f, detail: 1).Build(0);
    }

    /// <summary>Timber framing over a stone floor, and a mug on a sign that swings in the wind.</summary>
    static Structure Inn()
    {
        var model = new ModelBuilder().Paint(0xA79C90, 0xCFC4B5, speckle: 0.05f).Box(new(-0.35f, 0.75f, 0), new(2.3f, 1.5f, 2.9f), 0.05f);
        // The upper floor juts out: its front is at 0.95, that of the stone floor at 0.8. Windows
        // above therefore sit at 0.96, door and window below at 0.82.
        model.Paint(Tint.Darker(Palette.Plaster, 0.08f), Palette.Plaster)
            .Box(new(-0.35f, 2.15f, 0), new(2.6f, 1.35f, 3.2f), 0.04f).Paint(Palette.Beam);
        foreach (var (x, z) in new[] { (0.95f, 1.6f), (0.95f, -1.6f), (-1.65f, -1.6f) })
            model.Box(new(x, 2.12f, z), new(0.18f, 1.4f, 0.18f), 0.03f);
        foreach (var y in (ReadOnlySpan<float>)[1.5f, 2.75f])
            model.Box(new(0.95f, y, 0), new(0.16f, 0.16f, 3.3f), 0.03f).Box(new(-0.35f, y, -1.6f), new(2.6f, 0.16f, 0.16f), 0.03f);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            model.Beam(new(0.98f, 1.55f, side * 1.5f), new(0.98f, 2.7f, side * 0.95f), 0.1f, 0.14f, 0.02f);
        model.LongRoof(-0.35f, 2.8f, 0, 2.6f, 3.2f, 1.15f, Palette.Purple).Stack(0.2f, 4.2f, 0.8f);
        model.Window(0.96f, 2.2f, -0.42f, 0.5f, 0.65f, Palette.White)
            .FlowerBox(1.08f, 1.76f, -0.42f, 0.7f).Window(0.96f, 2.2f, 0.42f, 0.5f, 0.65f, Palette.White)
            .FlowerBox(1.08f, 1.76f, 0.42f, 0.7f).SideWindow(-0.35f, 2.2f, -1.62f, 0.9f, 0.65f, Palette.White);
        model.Door(0.82f, 0, 0.75f, 0.8f, Palette.Green, 1.35f).Window(0.82f, 0.85f, -0.6f, 0.9f, 0.6f, Palette.PlankDark)
            .SideWindow(-0.35f, 0.85f, -1.47f, 0.8f, 0.6f, Palette.PlankDark);
        // Barrels, a table for two
        foreach (var z in (ReadOnlySpan<float>)[1.5f, 0.95f])
            model.In(1.45f - 0.3f * (z - 0.95f), 0, z + 0.4f).Paint(Palette.PlankDark, Palette.Plank)
                .Lathe([new(0.2f, 0), new(0.27f, 0.28f), new(0.2f, 0.56f), new(0, 0.56f)], 8, 60);
        // From here to the reset, positions count from the middle of the table, so the benches
        // stand at x = 1.08 and 1.92.
        model.In(1.5f, 0, -0.65f).Paint(Palette.PlankDark, Palette.PlankLight)
            .Box(new(0, 0.55f, 0), new(0.5f, 0.09f, 1.1f), 0.03f).Box(new(0, 0.27f, 0), new(0.14f, 0.54f, 0.7f), 0)
            .Both(half =>
                half.Box(new(0.42f, 0.3f, 0), new(0.18f, 0.08f, 1.0f), 0.02f).Box(new(0.42f, 0.14f, 0), new(0.1f, 0.28f, 0.8f), 0));
        model.Paint(Palette.Yellow).Tube(new(0, 0.6f, 0.2f), new(0, 0.76f, 0.2f), 0.07f, sides: 6, bevel: 0)
            .Tube(new(0.05f, 0.6f, -0.25f), new(0.05f, 0.76f, -0.25f), 0.07f, sides: 6, bevel: 0).In(Matrix4x4.Identity);
        // The underside of this arm is at 2.505. The sign's hooks end at its origin, which hangs
        // at 2.5, so it swings about the arm, along x.
        model.Paint(Palette.Iron).Beam(new(0.9f, 2.55f, 1.7f), new(1.95f, 2.55f, 1.7f), 0.09f, 0.09f, 0);

        // Each layer is thicker than the one under it, 0.1, then 0.13, then 0.16 to 0.21, so all
        // of them show on both faces of the sign.
        var sign = new ModelBuilder().Paint(Palette.PlankDark).Box(new(0, -0.42f, 0), new(0.72f, 0.66f, 0.1f), 0.04f)
            .Paint(Palette.White).Box(new(0, -0.42f, 0), new(0.6f, 0.54f, 0.13f), 0.03f);
        sign.Paint(Palette.Orange).Box(new(0.03f, -0.47f, 0), new(0.26f, 0.3f, 0.19f), 0.02f)
            .Box(new(-0.15f, -0.46f, 0), new(0.08f, 0.18f, 0.16f), 0.02f).Paint(0xFFF3C4)
            .Box(new(0.03f, -0.29f, 0), new(0.32f, 0.1f, 0.21f), 0.03f).Paint(Palette.Iron)
            .Both(half => half.Beam(new(0.24f, -0.1f, 0), new(0.24f, 0, 0), 0.05f, 0.05f, 0));
        return new Structure(model.Build()).Add("Sign", sign.Build(0), 1.5f, 2.5f, 1.7f, Motion.Sway(Vector3.UnitX, 16, 2))
            .Mark("Smoke", 0.2f, 4.35f, 0.8f);
    }

    /// <summary>The curtains open and close, the star over them turns.</summary>
    static Structure Theatre()
    {
        var model = new ModelBuilder().Paint(0xB8683A, 0xE0A25E).Box(new(0.95f, 0.2f, 0), new(1.5f, 0.4f, 3.0f), 0.06f)
            .Paint(Palette.Brass, 0.5f).Box(new(1.7f, 0.33f, 0), new(0.1f, 0.16f, 3.06f), 0.03f);
        model.Room(-0.7f, 0, 1.9f, 3.2f, 2.6f, 0xFFE3EC).LongRoof(-0.75f, 2.7f, 0, 1.9f, 3.2f, 0.8f, Palette.Pink, 0xFFE3EC)
            .SideWindow(-0.7f, 1.5f, -1.62f, 0.5f, 0.9f, Palette.Pink);
        // The stage: a painted wood before the night, a golden arch with lamps
        model.Paint(0x4A2358, 0x6E3B82).Box(new(0.3f, 1.35f, 0), new(0.1f, 1.9f, 2.2f), 0).Paint(0x2A8F6C, 0x7FD99A);
        // The trees stand at x = 0.4, between the backdrop's face at 0.35 and the curtains at
        // 0.58. The middle one is 1.35 high, the outer ones 1.1.
        for (var i = 0; i < 3; i++)
            model.In(0.4f, 0.4f, (i - 1) * 0.62f, 90).Plate([new(-0.3f, 0), new(0.3f, 0), new(0, 1.1f + i % 2 * 0.25f)], 0.06f, 0);
        model.In(Matrix4x4.Identity);
        foreach (var side in (ReadOnlySpan<float>)[-1.3f, 1.3f])
            model.Paint(Tint.Darker(Palette.Red, 0.1f), Palette.Red)
                .Box(new(0.55f, 1.55f, side), new(0.5f, 2.5f, 0.5f), 0.06f).Paint(Palette.Brass, 0.7f)
                .Box(new(0.55f, 2.8f, side), new(0.6f, 0.16f, 0.6f), 0.04f).Blob(new(0.55f, 3.02f, side), 0.2f, softness: 1);
        model.Paint(Tint.Darker(Palette.Red, 0.1f), Palette.Red)
            .Box(new(0.6f, 2.6f, 0), new(0.42f, 0.56f, 2.3f), 0.06f).Paint(0xFFF3B0, 0.9f);
        for (var i = 0; i < 7; i++)
            model.Blob(new(0.82f, 2.6f, (i - 3) * 0.33f), 0.08f, detail: 1, softness: 1);

        var curtain = new ModelBuilder();
        // The folds lie side by side from z = 0 to 1.1, every second one 0.05 forward. The fixed
        // edge must be z = 0, as Drawn scales from there.
        for (var fold = 0; fold < 5; fold++)
            curtain.Paint(fold % 2 == 0 ? Palette.Red : 0xC93A3Au)
                .Box(new(fold % 2 * 0.05f, 0, 0.11f + fold * 0.22f), new(0.1f, 1.9f, 0.22f), 0.03f);
        var cloth = curtain.Build(0);
        var star = new ModelBuilder().In(ModelBuilder.Turn(90))
            .Paint(0xFF9A1E, 0xFFE27A, 0.6f).Plate(Trackside.Star(0.62f), 0.2f, 0.05f).Build(0);
        // Both curtains share the cloth: the left one reaches from -1.1 towards 0, the right one
        // is turned round and comes from 1.1, so at full width they meet. Drawn gives 0.22 at 0
        // seconds, grows from 3.65, reaches 1 at 5.6 and is back at 0.22 by 7.55.
        return new Structure(model.Build()).Add("CurtainL", cloth, 0.58f, 1.35f, -1.1f, time => Drawn(time))
            .Add("CurtainR", cloth, 0.58f, 1.35f, 1.1f, time => Drawn(time) * ModelBuilder.Turn(180))
            .Add("Star", star, 0.6f, 3.5f, 0, Motion.Spin(Vector3.UnitY, 90));

        // Open for six seconds of eight.
        static Matrix4x4 Drawn(float time) =>
            Matrix4x4.CreateScale(1, 1, Math.Clamp(1.6f * MathF.Abs((time / 8 + 0.3f) % 1 * 2 - 1) - 0.6f, 0.22f, 1));
    }

    /// <summary>A clock to the front and to the side; its hands run sixty times too fast, so that one sees them move.</summary>
    static Structure ClockTower()
    {
        // Height of the dials' centres; ticks and hands use it too, so all of them move together.
        const float Dial = 3.6f;
        var model = new ModelBuilder().Paint(Palette.StoneDark, Palette.Stone)
            .Box(new(0, 0.12f, 0), new(3.0f, 0.24f, 3.0f), 0.06f).Box(new(0, 0.34f, 0), new(2.5f, 0.24f, 2.5f), 0.06f);
        model.Paint(0xE3D3B8, Palette.Plaster).Box(new(0, 2.2f, 0), new(1.7f, 3.7f, 1.7f), 0.05f, 0.94f)
            .Paint(Palette.StoneDark, Palette.Stone, speckle: 0.1f);
        foreach (var (x, z) in new[] { (1, 1), (1, -1), (-1, -1) })
            for (var i = 0; i < 6; i++)
                model.Box(new(x * 0.83f, 0.72f + i * 0.42f, z * 0.83f), new(0.3f - i % 2 * 0.06f, 0.36f, 0.3f - i % 2 * 0.06f), 0.03f);
        model.Paint(Palette.Brass, 0.5f).Box(new(0, 3.0f, 0), new(1.95f, 0.16f, 1.95f), 0.04f)
            .Box(new(0, 4.2f, 0), new(1.95f, 0.16f, 1.95f), 0.04f);
        model.Door(0.87f, 0.42f, 0, 0.7f, Palette.Teal, 1.2f).Window(0.86f, 2.4f, 0, 0.34f, 0.6f, Palette.White)
            .SideWindow(0, 2.2f, -0.86f, 0.34f, 0.6f, Palette.White);
        foreach (var yaw in (ReadOnlySpan<float>)[0, 90])
        {
            model.In(0, Dial, 0, yaw).Paint(Palette.Teal).Tube(new(0.8f, 0, 0), new(0.92f, 0, 0), 0.58f, sides: 16).Paint(Palette.White)
                .Tube(new(0.85f, 0, 0), new(0.95f, 0, 0), 0.48f, sides: 16, bevel: 0.01f).Paint(Palette.Black);
            // Ticks at 12, 3, 6 and 9. In replaces the frame set above, so yaw and height are
            // given again, after the turn that picks the hour.
            for (var hour = 0; hour < 4; hour++)
                model.In(Matrix4x4.CreateRotationX(hour * MathF.PI / 2) * ModelBuilder.Turn(yaw) * Matrix4x4.CreateTranslation(0, Dial, 0))
                    .Box(new(0.96f, 0.39f, 0), new(0.02f, 0.1f, 0.06f), 0);
        }
        // An open floor for the bell
        model.In(Matrix4x4.Identity).Paint(Tint.Darker(Palette.Plaster, 0.06f), Palette.Plaster);
        foreach (var (x, z) in new[] { (-1, -1), (1, -1), (-1, 1), (1, 1) })
            model.Box(new(x * 0.66f, 4.7f, z * 0.66f), new(0.28f, 0.95f, 0.28f), 0.03f);
        model.Spire(0, 5.15f, 0, 1.45f, 1.5f, Palette.Teal);

        // Hand tells the two apart by width. Below 0.08 it is the minute hand at 1.05 radians, 60
        // degrees for ten minutes; otherwise the hour hand at -0.96, which is -55 degrees, or 300
        // + 5 for ten past ten. A width that crosses 0.08 would change the starting time.
        var (minute, hand) = (Hand(0.42f, 0.07f), Hand(0.28f, 0.1f));
        var tower = new Structure(model.Build()).Add("Bell", Bell(1.25f), 0, 5.1f, 0, Motion.Sway(Vector3.UnitX, 28, 1.6f));
        foreach (var (side, yaw) in new[] { ("", 0f), ("Side", 90f) })
        {
            // The shift out of the wall comes before this turn, so on the side it points out of
            // the side wall. The minute hand lies 0.01 before the hour hand, and both lie before
            // the ticks at 0.96.
            var wall = ModelBuilder.Turn(yaw) * Matrix4x4.CreateTranslation(0, Dial, 0);
            // Speeds are in degrees per second: a real minute hand does 0.1 and an hour hand 1 /
            // 120, here times 60.
            tower.Add("Minute" + side, minute, Matrix4x4.CreateTranslation(0.98f, 0, 0) * wall, Motion.Spin(Vector3.UnitX, 6))
                .Add("Hour" + side, hand, Matrix4x4.CreateTranslation(0.97f, 0, 0) * wall, Motion.Spin(Vector3.UnitX, 0.5f));
        }
        return tower;

        // Both hands start at ten past ten.
        static Mesh Hand(float length, float width) => new ModelBuilder().In(Matrix4x4.CreateRotationX(width < 0.08f ? 1.05f : -0.96f))
            .Paint(Palette.Black).Box(new(0, length / 2 - 0.04f, 0), new(0.03f, length, width), 0).Build(0);
    }
}
