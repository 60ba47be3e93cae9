/*
 * Builds small scenes on a tree stump and paints them into a Box for the interface. Each public
 * scene only hands Make a recipe; when the picture is painted, Make creates a fresh world, lays
 * the stump and then runs the recipe on it. All helpers add to the one ModelBuilder of that world,
 * whose matrix and paint stay in force until changed, so each sets its own place before adding.
 */
using System;
using SkiaSharp;
using static Quillmar.Content.ModelBuilder;

namespace Quillmar.Content;

/// <summary>
/// The emblem of the game: a small world on a giant stump, made from the models of the real one.
/// A picture takes a moment, so it is made in the background and pops up when it is ready.
/// </summary>
sealed class StumpWorld
{
    readonly ModelBuilder model = new();

    /// <summary>The first morning: a cabin, a full truck and somebody who is glad that you are here.</summary>
    public static Box Sawmill(float size) => Make(nameof(Sawmill), size, world =>
    {
        world.model.In(Place(-1.75f, -0.55f, 0, 0.84f)).Add(Cabin.Make());
        world.Trees((TreeKind.Pine, 0.1f, -3.1f, 0.95f), (TreeKind.Pine, 1.1f, -2.9f, 1.15f),
            (TreeKind.Birch, 2.1f, -3.0f, 0.85f), (TreeKind.Pine, 2.5f, -2.1f, 0.95f),
            (TreeKind.Oak, 3.4f, -1.0f, 0.85f), (TreeKind.Birch, -3.8f, -0.2f, 0.85f), (TreeKind.Pine, -3.6f, -1.5f, 0.8f));
        var truck = Place(2.2f, 1.3f, -28, 0.82f);
        world.model.In(truck).Add(Truck.Make(Palette.Red));
        // The place in the pile is applied first and the truck's second, so the boards follow the
        // truck's turn and scale when it is moved.
        for (var i = 0; i < 18; i++)
            world.model.In(Piles.Cargo(i) * truck).Add(Items.Boards(TreeKind.Oak.Wood));
        for (var i = 0; i < 6; i++)
            world.model.In(Piles.Heap(i) * Place(-3.0f, 1.7f, 8, 1)).Add(Items.Log(TreeKind.All[i % 3].Wood));
        world.Player(Clips.Cheer.Sample(0.35f, new()), -0.35f, 2.75f, 118, 1.65f, Tools.Axe());
        world.Meadow((-1.9f, 2.9f), (1.4f, 3.4f), (-2.4f, 2.6f), (0.9f, 0.6f), (3.9f, 0.4f), (0.2f, -1.6f));
    });

    /// <summary>A break at the fire.</summary>
    public static Box Camp(float size) => Make(nameof(Camp), size, world =>
    {
        world.model.In(Place(-1.7f, -0.9f, 14, 1.35f)).Add(Wilderness.Tent(Palette.Teal));
        world.Trees((TreeKind.Pine, 0.2f, -3.2f, 1.05f), (TreeKind.Pine, 1.5f, -2.9f, 1.25f), (TreeKind.Birch, 2.6f, -2.3f, 0.9f),
            (TreeKind.Pine, 3.5f, -1.2f, 1.0f), (TreeKind.Oak, -3.7f, -0.9f, 0.8f));
        world.model.In(Place(1.0f, 1.3f, 0, 1.1f)).Add(Wilderness.Campfire(), 0.6f);
        // Two logs share one spot, the second 0.3 higher; that lift comes after Place and is not
        // scaled. The player below sits on them at the same right and front, raised by 0.32, so
        // move all three together.
        world.model.In(Place(-1.35f, 2.1f, 36, 1.15f)).Add(Items.Log(TreeKind.Oak.Wood))
            .In(Place(-1.35f, 2.1f, 36, 1.15f) * Matrix4x4.CreateTranslation(0, 0.3f, 0)).Add(Items.Log(TreeKind.Oak.Wood));
        world.Player(Clips.Sit.Sample(0, new()), -1.35f, 2.1f, 92, 1.6f, null, 0.32f);
        world.Meadow((2.6f, 2.2f), (-3.2f, 1.6f), (3.6f, 0.6f), (0.2f, 3.5f), (1.9f, 3.0f));
    });

    static Box Make(string name, float size, Action<StumpWorld> build) => new Box(size, size, (canvas, area) =>
    {
        using var shade = new SKPaint { IsAntialias = true, Color = Skin.Color(0x2A4A1E, 0.35f),
            MaskFilter = SKMaskFilter.CreateBlur(SKBlurStyle.Normal, size * 0.02f) };
        canvas.DrawOval(area.MidX - size * 0.02f, area.MidY + size * 0.3f, size * 0.44f, size * 0.12f, shade);
    }, "shade").Add(Kit.Painted(name, size, size, (pixels, _) =>
    {
        // A new world for each painting keeps models from piling up in the builder when the lambda
        // runs again.
        var world = new StumpWorld();
        world.Stump();
        build(world);
        return ModelPicture.Paint(world.model.Build(0.45f), pixels, Icon.FineLine);
    }));

    /// <summary>Seen from the game's camera: how far to the right and to the front.</summary>
    static Matrix4x4 Place(float right, float front, float yaw, float scale) =>
        Matrix4x4.CreateScale(scale) * Turn(yaw) * Matrix4x4.CreateTranslation(GameView.On(right, -front));

    void Trees(params ReadOnlySpan<(TreeKind Kind, float Right, float Front, float Scale)> trees)
    {
        // The turn is derived from the position, so neighbours differ and yet each painting looks
        // the same: a tree at 2.5 is turned by 100.
        foreach (var (kind, right, front, scale) in trees)
            model.In(Place(right, front, right * 40, scale)).Add(Content.Trees.Standing(kind, Land.GreenValley));
    }

    /// <summary>Flowers in front, grass farther back.</summary>
    void Meadow(params ReadOnlySpan<(float Right, float Front)> places)
    {
        // The limit is 2 units to the front: (-1.9, 2.9) becomes a pink flower, (0.9, 0.6) a tuft
        // of grass.
        foreach (var (right, front) in places)
            model.In(Place(right, front, right * 70, 1.3f))
                .Add(front > 2 ? Nature.Flower(right > 0 ? Palette.White : Palette.Pink) : Nature.Tuft(Land.GreenValley));
    }

    void Player(Pose pose, float right, float front, float yaw, float scale, Mesh? tool = null, float up = 0)
    {
        var bones = model.In(Place(right, front, yaw, scale) * Matrix4x4.CreateTranslation(0, up, 0)).Person(Dress.Player, pose);
        // The bones are used without multiplying the player's place in again, so they must already
        // carry it. Grip comes first because it sets the tool within the hand.
        if (tool != null)
            model.In(Skeleton.Grip * bones[(int)Bone.RightHand]).Add(tool);
    }

    void Stump()
    {
        model.In(Matrix4x4.Identity).Paint(0x6B3F26, 0x93603C).Lathe([new(0, -1.9f), new(5.1f, -1.8f), new(4.8f, -0.05f)], 30);
        for (var i = 0; i < 34; i++)
        {
            var (sin, cos) = MathF.SinCos((i + 0.4f * Chance.At(i)) * MathF.Tau / 34);
            // Every fifth root reaches a full unit farther out at the foot, to radius 5.9; the
            // shorter ones between them keep the outline uneven.
            var foot = i % 5 == 0 ? 1.0f : 0.3f + 0.2f * Chance.At(i, 1);
            model.Paint(0x5E3722, i % 2 == 0 ? 0x9A6238u : 0xA9713Fu)
                .Limb(new(sin * 4.8f, -0.36f - 0.2f * Chance.At(i, 2), cos * 4.8f),
                    new(sin * (4.9f + foot), -1.9f, cos * (4.9f + foot)), 0.28f, 0.42f);
        }
        // Each ring starts where the last one ended, from the rim at 4.95 inwards. The final
        // radius of 4.2 is also where the grass begins, so change both together.
        var reach = 4.95f;
        foreach (var (next, color) in new[] { (4.8f, 0xF7CE8Eu), (4.7f, 0xD99A52u),
            (4.5f, 0xF7CE8Eu), (4.4f, 0xD99A52u), (4.2f, 0xF7CE8Eu) })
        {
            model.Paint(color).Lathe([new(reach, 0), new(next, 0)], 40);
            reach = next;
        }
        // The lawn starts 0.02 below the wood and rises to 0.05, which leaves no gap at its edge.
        model.Paint(Land.GreenValley.Grass, Land.GreenValley.Meadow).Lathe([new(4.2f, -0.02f), new(4.1f, 0.05f), new(0, 0.05f)], 40);
    }
}
