/*
 * Models the furniture of the fair, from tents, stalls, banner and bell to benches, guests and the
 * racing axe. Most methods fill a ModelBuilder and return the built mesh; Pennants instead extends
 * a builder it is given, so that several strings can go into one mesh. The frame set by In and the
 * colour set by Paint hold until the next such call, which makes the order of calls matter
 * throughout. Some sizes are relied on by BattleGround, such as the height of benches and boards.
 */
using System;

namespace Quillmar.Content;

/// <summary>What turns a clearing into a fairground. Fronts face +z.</summary>
public static class Fair
{
    static readonly uint[] bright = [Palette.Red, Palette.Yellow, Palette.Blue, Palette.White, Palette.Green];

    /// <summary>A striped pavilion where a lumberjack rests between two battles.</summary>
    public static Mesh Tent(uint color)
    {
        // Must be even, or two panels of the same colour would meet where the circle closes.
        const int Sides = 10;
        const float Radius = 1.6f, Wall = 1.7f, Eaves = 1.95f, Peak = 3.5f;
        // The side of a regular polygon whose sides lie 1 from the middle, about 0.65 for ten.
        // Multiplied by Radius or Eaves it gives the width of a panel there.
        var width = 2 * MathF.Tan(MathF.PI / Sides);
        var slope = MathF.Atan2(Eaves, Peak - Wall);
        var length = new Vector2(Eaves, Peak - Wall).Length();
        var model = new ModelBuilder();
        for (var i = 0; i < Sides; i++)
        {
            var paint = i % 2 == 0 ? Palette.White : color;
            var turn = ModelBuilder.Turn(i * 360f / Sides);
            // The panel in front is the way in.
            model.In(turn).Paint(Tint.Darker(i == 0 ? 0x6B4128 : paint, 0.12f), i == 0 ? 0x6B4128 : paint)
                .Box(new(0, Wall / 2, Radius), new(width * Radius * 1.04f, Wall, 0.08f), 0);
            // The triangle stands upright, leans inwards by the slope and is then moved to the
            // eaves. Its length is the distance from there to the peak, about 2.65, so the ten
            // tips meet on the axis at 3.5.
            model.In(Matrix4x4.CreateRotationX(-slope) * Matrix4x4.CreateTranslation(0, Wall, Eaves) * turn);
            model.Paint(Tint.Darker(paint, 0.04f), Tint.Lighter(paint, 0.1f))
                .Plate([new(-width * Eaves / 2, 0), new(width * Eaves / 2, 0), new(0, length)], 0.08f, 0.01f);
            model.In(Matrix4x4.CreateTranslation(0, Wall + 0.04f, Eaves - 0.04f) * turn)
                .Plate([new(0, -0.36f), new(width * Eaves / 2, 0), new(-width * Eaves / 2, 0)], 0.06f, 0.01f);
        }
        model.In(Matrix4x4.Identity).Paint(Palette.PlankLight).Tube(new(0, Peak - 0.1f, 0), new(0, Peak + 1, 0), 0.06f, sides: 6)
            .Paint(Palette.Brass, 0.7f).Blob(new(0, Peak + 1.05f, 0), 0.12f);
        return model.Paint(color).In(0, Peak + 0.55f, 0).Plate([new(0.04f, 0), new(0.9f, 0.18f), new(0.04f, 0.38f)], 0.05f, 0.01f).Build();
    }

    /// <summary>A red cloth between two masts, 15 apart, with crossed axes in the middle.</summary>
    public static Mesh Banner()
    {
        var model = new ModelBuilder().Paint(Palette.PlankDark, Palette.PlankLight, speckle: 0.1f)
            .Both(half => half.Tube(new(7.5f, 0, 0), new(7.5f, 7.1f, 0), 0.2f, 0.16f, 8)
            .Paint(Palette.Brass, 0.7f).Blob(new(7.5f, 7.25f, 0), 0.26f));
        for (var i = 0; i < 10; i++)
        {
            // The cloth sags a little and waves.
            var (from, to) = (Cloth(i), Cloth(i + 1));
            // The end of one piece is the start of the next, so the cloth has no gaps. Cloth runs
            // from x -7.4 to 7.4 and sags from 6.4 at the ends to 5.95 in the middle.
            model.Paint(Palette.Red).Beam(from, to, 0.05f, 1.3f, 0).Paint(Palette.Brass)
                .Beam(from + new Vector3(0, 0.68f, 0), to + new Vector3(0, 0.68f, 0), 0.08f, 0.14f, 0)
                .Beam(from - new Vector3(0, 0.68f, 0), to - new Vector3(0, 0.68f, 0), 0.08f, 0.14f, 0);
        }
        // A tube grows along y; this turn lays it along +z, so the discs face the front. The white
        // one is narrower but thicker and leaves a brass rim.
        var disc = Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0, 6, 0.1f);
        model.Paint(Palette.Brass, 0.4f).In(disc).Tube(Vector3.Zero, new(0, 0.16f, 0), 1.2f, sides: 20)
            .Paint(Palette.White, Palette.White, 0.2f).Tube(Vector3.Zero, new(0, 0.2f, 0), 1.02f, sides: 20);
        // RacingAxe turns its head by -90 degrees. Here 90 undoes that and -90 makes it a half
        // turn, so both blades lie flat against the cloth, pointing opposite ways. The shift by
        // -0.35 comes first, so that the axes cross at that point of the handle.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            model.In(Matrix4x4.CreateTranslation(0, -0.35f, 0) * ModelBuilder.Turn(90 * side) * Matrix4x4.CreateRotationZ(-side * 0.75f)
                * Matrix4x4.CreateScale(1.8f) * Matrix4x4.CreateTranslation(0, 5.95f, 0.45f)).Add(RacingAxe());
        return model.In(Matrix4x4.Identity).Build();

        static Vector3 Cloth(int i) => new(-7.4f + i * 1.48f, 6.4f - 0.045f * i * (10 - i) * 0.4f, 0.12f * MathF.Sin(i * 1.7f));
    }

    /// <summary>A bell on a frame; it rings the race in.</summary>
    public static Mesh Bell(uint metal)
    {
        var model = new ModelBuilder().Paint(Palette.Beam, Palette.PlankDark)
            .Both(half =>
                half.Beam(new(1.1f, 0, 0), new(1.0f, 2.5f, 0), 0.2f, 0.2f).Beam(new(1.1f, 0.1f, 0.5f), new(1.05f, 1.1f, 0), 0.12f, 0.12f));
        model.Beam(new(-1.35f, 2.5f, 0), new(1.35f, 2.5f, 0), 0.22f, 0.26f)
            .Paint(Tint.Darker(metal, 0.2f), Tint.Lighter(metal, 0.25f), 0.8f);
        // The frame puts the mouth at 1.25. The profile rises from there and closes at radius 0,
        // at 2.29 and so under the bar at 2.5.
        return model.In(0, 1.25f, 0)
            .Lathe([new(0.56f, 0), new(0.52f, 0.12f), new(0.36f, 0.4f), new(0.3f, 0.8f), new(0.14f, 1.02f), new(0, 1.04f)], 12, 70)
            .Paint(Palette.Iron).Blob(new(0, -0.02f, 0), 0.13f, detail: 1).Build();
    }

    /// <summary>A stall with a striped roof: cider, or pies.</summary>
    public static Mesh Stall(uint color, bool sellsCider)
    {
        var model = new ModelBuilder().Paint(Palette.PlankDark, Palette.Plank).Box(new(0, 0.5f, 0.5f), new(3, 1, 0.8f))
            .Paint(Palette.PlankLight).Box(new(0, 1.05f, 0.5f), new(3.3f, 0.12f, 1));
        model.Paint(Palette.Beam).Both(half => half.Beam(new(1.5f, 0, -0.8f), new(1.5f, 2.6f, -0.8f), 0.14f, 0.14f)
            .Beam(new(1.5f, 0, 0.8f), new(1.5f, 2.1f, 0.8f), 0.14f, 0.14f));
        // Eight strips of 0.45 make a roof 3.6 wide. The tilt lowers the front, which is why the
        // front posts are 2.1 high and the rear ones 2.6.
        for (var i = 0; i < 8; i++)
            model.Paint(i % 2 == 0 ? color : Palette.White)
                .In(Matrix4x4.CreateRotationX(0.32f) * Matrix4x4.CreateTranslation((i - 3.5f) * 0.45f, 2.4f, 0.05f))
                .Box(Vector3.Zero, new(0.45f, 0.1f, 2.5f), 0.03f).Box(new(0, -0.16f, 1.24f), new(0.45f, 0.36f, 0.08f), 0.03f);
        // Without this the goods would be tilted and shifted with the last strip of the roof.
        model.In(Matrix4x4.Identity);
        for (var i = 0; i < 3; i++)
            if (sellsCider)
                model.Paint(Palette.PlankDark, Palette.Plank).Tube(new(-1 + i, 1.1f, 0.5f), new(-1 + i, 1.65f, 0.5f), 0.24f, sides: 8)
                    .Paint(Palette.Brass).Tube(new(-1 + i, 1.3f, 0.5f), new(-1 + i, 1.42f, 0.5f), 0.26f, sides: 8, bevel: 0.01f);
            else
                model.Paint(0xC98345, 0xF5C97A).Tube(new(-1 + i, 1.1f, 0.5f), new(-1 + i, 1.3f, 0.5f), 0.32f, 0.38f, 9)
                    .Paint(0xE8503F).Blob(new(-1 + i, 1.32f, 0.5f), new Vector3(0.24f, 0.08f, 0.24f));
        return model.Build();
    }

    /// <summary>The broad axe of the battle; gripped like every tool.</summary>
    public static Mesh RacingAxe()
    {
        // The origin lies on the handle, 0.28 above its lower end, and the head sits 0.68 above
        // it.
        var model = new ModelBuilder().Paint(Palette.PlankDark, Palette.PlankLight).Beam(new(0, -0.28f, 0), new(0, 0.86f, 0), 0.08f, 0.1f);
        model.In(ModelBuilder.Turn(-90) * Matrix4x4.CreateTranslation(0, 0.68f, 0));
        model.Paint(Palette.Brass, 0.6f)
            .Plate([new(-0.15f, -0.11f), new(0.13f, -0.12f), new(0.13f, 0.14f), new(-0.15f, 0.13f)], 0.15f, 0.02f);
        return model.Paint(Palette.Steel, 0.8f)
            .Plate([new(0.1f, -0.09f), new(0.32f, -0.29f), new(0.43f, 0), new(0.32f, 0.31f), new(0.1f, 0.11f)], 0.1f, 0.04f).Build(0.4f);
    }

    /// <summary>The boards on which a lumberjack stands, their top 0.15 high.</summary>
    public static Mesh Stand()
    {
        var model = new ModelBuilder();
        // Four boards 0.29 deep, set 0.31 apart, leave gaps of 0.02. Their top is 0.11 + 0.04 =
        // 0.15, the height that BattleGround.RolePlaces counts on.
        for (var i = 0; i < 4; i++)
            model.Paint(i % 2 == 0 ? Palette.Plank : Tint.Darker(Palette.Plank, 0.1f))
                .Box(new(0, 0.11f, (i - 1.5f) * 0.31f), new(1.3f, 0.08f, 0.29f), 0.02f);
        return model.Build(0.5f);
    }

    public static Mesh LogPile()
    {
        var (model, log) = (new ModelBuilder(), Items.Log(TreeKind.Oak.Wood));
        // Rows of 4, 3, 2 and 1 logs, each centred. Row 0 starts at -0.945 and row 1 at -0.63,
        // half a log further in, so a log rests in the hollow between two; hence a row rises by
        // 0.54 and not by the full 0.63.
        for (var row = 0; row < 4; row++)
            for (var i = 0; i < 4 - row; i++)
                model.In(Matrix4x4.CreateScale(1.9f) * Matrix4x4.CreateTranslation(0, row * 0.54f, (i - (3 - row) / 2f) * 0.63f)).Add(log);
        return model.Build(0.4f);
    }

    /// <summary>A string of pennants between two points.</summary>
    public static ModelBuilder Pennants(this ModelBuilder model, Vector3 from, Vector3 to, float sag = 0.7f)
    {
        // Rounded down, so pennants are at least 0.62 apart: a distance of 15 gives 24, each 0.625
        // wide. Below 0.62 the count is 0 and nothing is drawn.
        var count = (int)(Vector3.Distance(from, to) / 0.62f);
        // The pennants are cut in the xy plane, so a string along x needs no turn: Atan2 gives 90
        // degrees there, and 90 is taken off.
        var yaw = MathF.Atan2(to.X - from.X, to.Z - from.Z) * 180 / MathF.PI - 90;
        for (var i = 0; i < count; i++)
        {
            // Rope is a parabola: nothing is taken off at either end and the full sag at share
            // 0.5, since 4 * 0.5 * 0.5 = 1.
            var (start, end) = (Rope(i / (float)count), Rope((i + 1f) / count));
            model.In(Matrix4x4.Identity).Paint(Palette.White).Beam(start, end, 0.05f, 0.05f, 0);
            model.Paint(bright[i % bright.Length]).In(ModelBuilder.Turn(yaw) * Matrix4x4.CreateTranslation((start + end) / 2))
                .Plate([new(0, -0.5f), new(0.21f, 0), new(-0.21f, 0)], 0.04f, 0.005f);
        }
        return model.In(Matrix4x4.Identity);

        Vector3 Rope(float share) => Vector3.Lerp(from, to, share) - new Vector3(0, 4 * sag * share * (1 - share), 0);
    }

    /// <summary>A plank on two blocks.</summary>
    public static Mesh Bench(float length, float height = 0.5f)
    {
        // The blocks reach from the ground to height - 0.2, just into the plank, so height must be
        // more than 0.2.
        var model = new ModelBuilder().Paint(Palette.Beam, Palette.PlankDark)
            .Both(half => half.Box(new(length * 0.36f, height / 2 - 0.1f, 0), new(0.3f, height - 0.2f, 0.6f), 0.03f));
        return model.Paint(Palette.PlankDark, Palette.PlankLight).Box(new(0, height - 0.1f, 0), new(length, 0.22f, 0.7f), 0.08f).Build();
    }

    /// <summary>Someone on a bench; simple, since many of them watch from afar. A scarf keeps out the cold.</summary>
    public static Mesh Guest(int number, bool cheers, bool isCold)
    {
        uint[] shirts = [0x8FD3C0, 0xF7B0C4, 0xFFD98A, 0xA9C8F5, 0xC9B2F0, 0xB9DE8C, 0xFFB38A, 0xF4EFE2],
            skins = [Palette.Skin, Palette.SkinTan, Palette.SkinBrown], hairs = [0xB5652F, 0x3B2A22, 0xE0A84A, 0x8A4A2A];
        // With eight shirts, the guests 0 to 7 each wear a different one. Skins repeat after three
        // and hairs after four, so the combinations vary.
        var shirt = shirts[number % shirts.Length];
        var skin = skins[number % skins.Length];
        var hair = hairs[number * 7 % hairs.Length];
        var model = new ModelBuilder().Paint(0x7A6A8E)
            .Both(half => half.Limb(new(0.14f, 0.62f, 0.02f), new(0.15f, 0.6f, 0.36f), 0.12f, 0.12f, 5)
                .Limb(new(0.15f, 0.2f, 0.42f), new(0.15f, 0.55f, 0.38f), 0.1f, 0.11f, 5));
        model.Paint(Tint.Darker(shirt, 0.1f), shirt).Lathe([new(0.25f, 0.52f), new(0.29f, 0.72f), new(0.25f, 0.98f), new(0, 1.1f)], 9, 80);
        if (isCold)
            model.Paint(bright[number % 3]).Lathe([new(0.2f, 0.98f), new(0.3f, 1.02f), new(0.29f, 1.15f), new(0.2f, 1.18f)], 9)
                .Box(new(0.14f, 0.86f, 0.25f), new(0.15f, 0.34f, 0.06f), 0.02f);
        // The arms are the one thing that cheers changes, so swapping the two meshes of a guest
        // moves nothing else.
        model.Both(half =>
            half.Paint(shirt).Limb(new(0.27f, 0.98f, 0), cheers ? new(0.46f, 1.42f, 0.05f) : new(0.36f, 0.72f, 0.12f), 0.1f, 0.09f, 5)
            .Paint(skin).Blob(cheers ? new(0.5f, 1.56f, 0.06f) : new(0.3f, 0.66f, 0.26f), 0.1f, detail: 1, softness: 1));
        model.Paint(Tint.Darker(skin, 0.05f), skin).Blob(new(0, 1.4f, 0.02f), new Vector3(0.34f, 0.33f, 0.33f), detail: 2, softness: 1);
        model.Paint(Palette.Black)
            .Both(half => half.Blob(new(0.12f, 1.43f, 0.33f), new Vector3(0.04f, 0.06f, 0.03f), detail: 1, softness: 1));
        model.Paint(Tint.Darker(hair, 0.1f), hair).Blob(new(0, 1.5f, -0.06f), new Vector3(0.37f, 0.31f, 0.34f), detail: 2, softness: 0.8f);
        // Even numbers get a knot of hair at the back, which takes the hair colour because that
        // paint is still set.
        return number % 2 == 0 ? model.Blob(new(0, 1.6f, -0.34f), 0.15f, detail: 1, softness: 0.8f).Build(0.6f) : model.Build(0.6f);
    }
}
