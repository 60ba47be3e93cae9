/*
 * Sets up toy scenes with people, trees and goods, and turns them into square pictures. A public
 * method passes Scene a name and an action; the action first lays Turf, whose top is at height 0,
 * then places models on it with In and Add. Scene builds the mesh, tilts it by the view and has
 * ModelPicture paint it. Where something is held or carried, Person must come first, because the
 * bones it returns give the place.
 */
using System;
using System.Linq;
using static Quillmar.Content.ModelBuilder;

namespace Quillmar.Content;

/// <summary>Little scenes on a round of turf, as if somebody had set up toys on the counter. Made from the models of the world.</summary>
static partial class Dioramas
{
    static readonly Wood oak = TreeKind.Oak.Wood;

    /// <summary>
    /// Pictures of models look down from the world's camera. Scenes are turned towards it, x to the left and z to the front, and
    /// lean back to show faces instead of hats.
    /// </summary>
    static readonly Matrix4x4 view = Turn(121) * Matrix4x4.CreateFromAxisAngle(Vector3.Normalize(new(12.2f, 0, 20.5f)), 0.42f);

    /// <summary>A golden axe on its way into an oak.</summary>
    public static Box Chopping(float size) => Scene(nameof(Chopping), size, model =>
    {
        Turf(model, 1.5f, 3);
        model.In(0.85f, 0, -0.35f, 0, 0.74f).Add(Trees.Standing(TreeKind.Oak, Land.GreenValley));
        var bones = model.In(-0.3f, 0, 0.35f, 32).Person(Dress.Player, Clips.Chop.Sample(0.14f, new()));
        // Read from left to right: the axe is enlarged, shifted to its grip, then carried to the
        // hand. In replaces the person's place, so the bone's matrix has to bring the axe there by
        // itself.
        model.In(Matrix4x4.CreateScale(1.7f) * Skeleton.Grip * bones[(int)Bone.RightHand]).Add(Tools.Axe(Palette.Yellow));
    });

    public static Box Running(float size) => Scene(nameof(Running), size, model =>
    {
        Turf(model, 1.5f, 5);
        model.In(0.2f, 0, 0.2f, 62).Person(Dress.Player with { Boots = Palette.Yellow }, Clips.Run.Sample(0.02f, new()));
        foreach (var (x, y, z, puff) in new[] { (-0.75f, 0.2f, 0.1f, 0.9f), (-1.05f, 0.3f, 0, 0.65f), (-1.25f, 0.24f, 0.25f, 0.45f) })
            model.In(x, y, z, 0, puff).Add(Effects.Puff);
    });

    public static Box Loaded(float size) => Scene(nameof(Loaded), size, model =>
    {
        Turf(model, 1.3f, 7);
        // Carrying is laid over a walking pose for the upper body only, so the legs keep their
        // stride.
        var bones = model.In(0.2f, 0, 0.1f, 38).Person(Dress.Player, Clips.Carry.Sample(0, Clips.Walk.Sample(0.1f, new()), Pose.UpperBody));
        // Two rounds of three kinds of wood, turned by -4.6, 0 and 4.6 so that the logs do not lie
        // quite parallel. They hang on the hips and follow the pose.
        for (var i = 0; i < 6; i++)
            model.In(Turn(4.6f * (i % 3 - 1)) * Piles.Load(i, 0.3f) * bones[(int)Bone.Hips]).Add(Items.Log(TreeKind.All[i % 3].Wood));
    });

    /// <summary>An evening without interruptions.</summary>
    public static Box Resting(float size) => Scene(nameof(Resting), size, model =>
    {
        Turf(model, 1.75f, 9);
        model.In(0.95f, 0, -0.6f, -25, 0.7f).Add(Wilderness.Tent(Palette.Teal))
            .In(-1.2f, 0, -0.6f, 0, 0.75f).Add(Trees.Standing(TreeKind.Pine, Land.GreenValley));
        model.In(-0.3f, 0, 0.25f, 8).Add(Items.Log(oak));
        model.In(-0.3f, 0, 0.25f, 14).Person(Dress.Player, Clips.Sit.Sample(0, new()));
        // A ring around the fire: a stone is scaled, pushed out by 0.36, turned, then moved to the
        // fire's place. Steps of 51 leave a last gap of 360 - 6 * 51 = 54, hardly wider than the
        // others.
        for (var i = 0; i < 7; i++)
            model.In(Matrix4x4.CreateScale(0.42f) * Matrix4x4.CreateTranslation(0, 0, 0.36f)
                * Turn(i * 51) * Matrix4x4.CreateTranslation(0.62f, 0, 0.75f)).Add(Nature.Stone());
        // The campfire's first part is left out and the others are frozen at 0.4. Their shift must
        // stay equal to that of the stones.
        foreach (var flame in Wilderness.Campfire().Parts.Skip(1))
            model.In(flame.At(0.4f) * Matrix4x4.CreateScale(0.62f) * Matrix4x4.CreateTranslation(0.62f, 0, 0.75f)).Add(flame.Mesh);
    });

    public static Box Picnic(float size) => Scene(nameof(Picnic), size, model =>
    {
        Turf(model, 1.75f, 13);
        model.In(0, 0, 0.55f, 45, 0.62f).Add(TownSquare.Picnic());
        foreach (var (x, yaw, dress) in new[] { (0.75f, -28f, Dress.Lumberjack), (-0.75f, 28, Dress.Carrier) })
        {
            model.In(x, 0, -0.15f, yaw).Add(Items.Log(oak));
            model.In(x, 0, -0.15f, yaw).Person(dress, Clips.Sit.Sample(0, new()));
        }
    });

    public static Box Delivery(float size) => Scene(nameof(Delivery), size, model =>
    {
        Turf(model, 2.6f, 15);
        var truck = Turn(70) * Matrix4x4.CreateTranslation(-0.75f, 0, -0.3f);
        model.In(truck).Add(Truck.Make(Palette.Red));
        for (var i = 0; i < 18; i++)
            model.In(Piles.Cargo(i) * truck).Add(Items.Boards(TreeKind.All[i % 3].Wood));
        model.In(-1.3f, 0, 1.5f, 10).Person(Dress.Seller, Clips.Cheer.Sample(0.3f, new()));
    });

    public static Box Cheering(float size) => Scene(nameof(Cheering), size, model =>
    {
        Turf(model, 1.4f, 11);
        model.In(Matrix4x4.Identity).Paint(0xE08A14, 0xFFC93C, 0.6f)
            .Lathe([new(0.62f, 0), new(0.62f, 0.2f), new(0.56f, 0.26f), new(0, 0.26f)], 16);
        model.In(0, 0.26f, 0, 0).Person(Dress.Player with { Boots = Palette.Yellow }, Clips.Cheer.Sample(0.35f, new()));
        // All six lie 1.0 to 1.1 from the middle: outside the podium's 0.62 and inside the plants,
        // which stand at 1.4 * 0.84 = 1.18.
        Gems(model, (0.95f, 0.3f, 1.3f), (0.75f, 0.75f, 1), (-0.9f, 0.45f, 1.2f),
            (-0.6f, 0.9f, 0.9f), (-1.05f, 0, 0.9f), (0.35f, 1.0f, 0.8f));
    });

    static Box Scene(string name, float size, Action<ModelBuilder> build) => Kit.Painted(name, size, size, (pixels, _) =>
    {
        var model = new ModelBuilder();
        build(model);
        // The view is laid on the finished mesh, since the scene's own In calls would replace it.
        // ModelPicture then fits the result to 86% of the picture, so one thing that sticks out
        // makes all the rest smaller.
        return ModelPicture.Paint(new ModelBuilder().In(view).Add(model.Build(0.35f)).Build(0), pixels);
    });

    static void Turf(ModelBuilder model, float radius, int seed)
    {
        var land = Land.GreenValley;
        model.In(Matrix4x4.Identity).Paint(0x8A5A34, 0xB98050)
            .Lathe([new(0, -0.4f), new(radius * 0.7f, -0.37f), new(radius * 0.96f, -0.12f)], 24);
        model.Paint(land.Grass, land.Meadow)
            .Lathe([new(radius * 0.96f, -0.13f), new(radius, -0.06f), new(radius * 0.97f, 0), new(0, 0)], 24);
        // Something grows along the edge.
        for (var i = 0; i < 9; i++)
        {
            // A plant moves by at most 0.7 of its 40 degrees, which leaves 12 or more to the next
            // one. Another seed shifts them differently.
            var (sin, cos) = MathF.SinCos((i + 0.7f * Chance.At(i, seed)) * MathF.Tau / 9);
            model.In(sin * radius * 0.84f, 0, cos * radius * 0.84f, i * 70, 1.1f)
                .Add(i % 3 == 0 ? Nature.Flower(i == 0 ? Palette.Pink : Palette.White) : Nature.Tuft(land));
        }
    }
}
