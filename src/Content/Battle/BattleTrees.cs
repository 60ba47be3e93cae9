/*
 * Models the nine giants so that they can be chopped and felled in pieces. Stump, Stand and the
 * three Rings meet along surfaces computed from the same Radius and notches, so a change there
 * reshapes them together. The looks table gives each tree its wood, two leaf colours and a crown
 * method, which Stand calls last. Stump is measured from the ground, Stand and Ring from the hinge
 * 1.05 above it, and Whole brings the two frames together for scenery.
 */
using System;

namespace Quillmar.Content;

/// <summary>
/// The giants of the lumber battle. The stump stays; everything above <see cref="Hinge"/> shakes and falls. Three
/// rings fill the notch and are taken away one after the other, until the trunk stands on a thin core.
/// </summary>
public static class BattleTrees
{
    /// <summary>
    /// Must equal the length of looks, which is read at number - 1; a higher count would run past
    /// its end.
    /// </summary>
    public const int Count = 9;

    /// <summary>Where the trunk breaks; the origin of <see cref="Stand"/> and the rings.</summary>
    public static readonly Vector3 Hinge = new(0, 1.05f, 0);

    const float Radius = 0.5f;
    /// <summary>Half the height and the narrowest radius of each notch, from the first blows to the last.</summary>
    static readonly (float Height, float Core)[] notches = [(0.24f, 0.36f), (0.46f, 0.25f), (0.68f, 0.14f)];

    sealed record Look(Wood Wood, uint Low, uint High, Func<ModelBuilder, Look, ModelBuilder> Crown);

    /// <summary>Spruce, birch, oak, maple, willow, pine, apple, poplar, redwood.</summary>
    static readonly Look[] looks =
    [
        new(TreeKind.Pine.Wood, 0x1F6F86, 0x7FD0CF, Skirts),
        new(TreeKind.Birch.Wood, 0xEE8A2C, 0xFFD24F, Egg),
        new(TreeKind.Oak.Wood, 0x2E9E4F, 0x8FDC55, Clouds),
        new(TreeKind.Maple.Wood, 0xC43A32, 0xFF7A4A, Cushions),
        new(Wood.Plain, 0x8DB83A, 0xDDEB74, Curtains),
        new(TreeKind.Pine.Wood, 0x16785F, 0x56C486, Umbrella),
        new(TreeKind.Oak.Wood, 0x3FA83C, 0xA9E05A, Apples),
        new(TreeKind.Maple.Wood, 0x7FA82E, 0xE8EC6A, Flame),
        new(TreeKind.Redwood.Wood, 0x145F5A, 0x4FB58C, Skirts),
    ];

    /// <summary>The wood that flies when the tree is hit.</summary>
    public static Wood WoodOf(int number) => looks[number - 1].Wood;

    public static Mesh Stump(int number)
    {
        // The last notch reaches 0.68 down from the hinge, so the bark ends at 1.05 - 0.68 = 0.37.
        // That is just above the profile point at 0.36; a notch higher than 0.69 would fold the
        // profile back on itself.
        var (height, core) = notches[^1];
        var model = Bark(looks[number - 1].Wood);
        model.Lathe([new(Radius * 1.5f, 0), new(Radius * 1.12f, 0.16f), new(Radius, 0.36f), new(Radius, Hinge.Y - height)], 9);
        for (var i = 0; i < 5; i++)
            model.In(ModelBuilder.Turn(i * 72 + 20)).Limb(new(0, 0.02f, Radius * 1.75f), new(0, 0.3f, Radius * 0.7f), 0.1f, 0.17f, 6);
        // From the rim the cut rises as a cone to the core of 0.14 at the hinge, and the last
        // point closes it on the axis.
        return Cut(model.In(Matrix4x4.Identity), looks[number - 1].Wood,
            [new(Radius, Hinge.Y - height), new(core, Hinge.Y), new(0, Hinge.Y + 0.02f)]).Build(0.7f);
    }

    /// <summary>Trunk and crown above the hinge.</summary>
    public static Mesh Stand(int number)
    {
        var look = looks[number - 1];
        var (height, core) = notches[^1];
        // The counterpart of the stump's cone: closed at the hinge, then widening from the core to
        // the bark at 0.68.
        var model = Cut(new ModelBuilder(), look.Wood, [new(0, 0), new(core, 0), new(Radius, height)]);
        Bark(look.Wood, model).Lathe([new(Radius, height), new(Radius * 0.86f, 2.6f), new(Radius * 0.6f, 4)], 9);
        // Marks in the bark, from 0.85 upwards and so clear of the notch. They sink in at 0.93 of
        // the radius, and turns of 137 degrees scatter them around the trunk.
        if (look.Wood == TreeKind.Birch.Wood)
            for (var i = 0; i < 5; i++)
                model.Paint(Palette.Black).In(0, 0.85f + i * 0.22f, 0, i * 137)
                    .Box(new(0, 0, Radius * 0.93f), new(0.32f, 0.08f, 0.06f), 0.02f);
        // The reset matters because the birch marks leave the model in a turned frame. Crown
        // heights count from the hinge, so 4 there is 5.05 above the ground.
        return look.Crown(model.In(Matrix4x4.Identity), look).Build();
    }

    /// <summary>The ring that vanishes first is 0, the last 2.</summary>
    public static Mesh Ring(int number, int index)
    {
        var wood = looks[number - 1].Wood;
        var height = notches[index].Height;
        var model = Bark(wood);
        // Nothing has been cut yet beneath the first ring, so it is a plain band of bark from
        // -0.24 to 0.24.
        if (index == 0)
            return model.Lathe([new(Radius, -height), new(Radius, height)], 9).Build(0);
        // A ring shows the notch that the one before it leaves open. Ring 1 has bark from 0.24 to
        // 0.46 above and below the hinge, and between them a cut that narrows from 0.5 to the core
        // 0.36 of notch 0.
        var (inner, core) = notches[index - 1];
        model.Lathe([new(Radius, -height), new(Radius, -inner)], 9).Lathe([new(Radius, inner), new(Radius, height)], 9);
        return Cut(model, wood, [new(Radius, -inner), new(core, 0), new(Radius, inner)]).Build(0.3f);
    }

    /// <summary>Untouched and in one piece, for scenery.</summary>
    public static Mesh Whole(int number)
    {
        // The frame set for the trunk stays in force for the rings below, which need the same
        // shift to the hinge.
        var model = new ModelBuilder().Add(Stump(number)).In(Matrix4x4.CreateTranslation(Hinge)).Add(Stand(number));
        for (var i = 0; i < notches.Length; i++)
            model.Add(Ring(number, i));
        return model.Build(0);
    }

    static ModelBuilder Bark(Wood wood, ModelBuilder? model = null) =>
        (model ?? new ModelBuilder()).Paint(Tint.Darker(wood.Bark, 0.08f), Tint.Lighter(wood.Bark, 0.06f), speckle: 0.14f);

    /// <summary>Fresh wood, every facet a blow.</summary>
    static ModelBuilder Cut(ModelBuilder model, Wood wood, ReadOnlySpan<Vector2> profile) =>
        model.Paint(wood.Cut, Tint.Lighter(wood.Cut, 0.3f), speckle: 0.12f).Lathe(profile, 9, 5);

    static ModelBuilder Skirts(ModelBuilder model, Look look)
    {
        for (var i = 0; i < 5; i++)
        {
            // Runs from 0 at the lowest skirt to 1 at the top, making the skirts smaller and
            // lighter; the 4f avoids whole-number division.
            var share = i / 4f;
            model.Paint(Tint.Mix(look.Low, look.High, share * 0.3f), Tint.Mix(look.Low, look.High, 0.5f + share * 0.5f), speckle: 0.07f);
            model.In(0, 2.2f + i * 0.82f, 0, i * 25).Skirt(1.75f - share * 0.9f, 1.75f - share * 0.25f, 9);
        }
        return model;
    }

    /// <summary>
    /// The frame stretches the centres as well as the blobs: the top one, given at 3.65, ends up at
    /// 4.745.
    /// </summary>
    static ModelBuilder Egg(ModelBuilder model, Look look) =>
        model.Paint(look.Low, look.High, speckle: 0.08f).In(Matrix4x4.CreateScale(1, 1.3f, 1)).Blobs(0.06f, 0.45f, 2,
        (new(0, 3.65f, 0), 1.25f, 4), (new(0.7f, 2.75f, 0.45f), 0.75f, 3),
        (new(-0.75f, 2.85f, 0.2f), 0.75f, 3), (new(0.1f, 2.7f, -0.8f), 0.75f, 3));

    /// <summary>
    /// Apples hangs its fruit on these same blobs, so moving one here moves its apples too.
    /// </summary>
    static readonly (Vector3 Center, float Radius, int Detail)[] clouds =
        [(new(0, 4.95f, 0), 1.4f, 4), (new(1.15f, 3.75f, 0.4f), 0.95f, 3), (new(-0.55f, 3.6f, 1.05f), 0.95f, 3),
            (new(-1.1f, 3.9f, -0.5f), 0.95f, 3), (new(0.45f, 3.7f, -1.05f), 0.95f, 3)];

    static ModelBuilder Clouds(ModelBuilder model, Look look) =>
        model.Paint(look.Low, look.High, speckle: 0.07f).Blobs(0.07f, 0.45f, 0, clouds);

    static ModelBuilder Cushions(ModelBuilder model, Look look)
    {
        for (var i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.3f);
            model.Paint(Tint.Mix(look.Low, look.High, i * 0.15f), Tint.Mix(look.Low, look.High, 0.55f + i * 0.15f), speckle: 0.08f);
            model.Blob(new(0.2f * sin, 2.95f + i * 1.0f, 0.2f * cos),
                new Vector3(1.8f - i * 0.36f, 0.85f - i * 0.05f, 1.8f - i * 0.36f), 0.1f, 3, i, 0.3f);
        }
        return model;
    }

    /// <summary>A dome from which long strands hang.</summary>
    static ModelBuilder Curtains(ModelBuilder model, Look look)
    {
        model.Paint(look.Low, look.High, speckle: 0.1f);
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 12);
            // The lower ends hang at 2.3, 2.8 and 3.3 in turn. The upper ends at 5.1 lie inside
            // the dome added below, which hides them.
            model.Limb(new(1.65f * sin, 2.3f + 0.5f * (i % 3), 1.65f * cos), new(1.05f * sin, 5.1f, 1.05f * cos), 0.26f, 0.5f, 6);
        }
        return model.Blob(new(0, 5.35f, 0), new Vector3(1.5f, 1.05f, 1.5f), 0.08f, 3, 2, 0.4f);
    }

    /// <summary>A bare red trunk under flat clouds of needles.</summary>
    static ModelBuilder Umbrella(ModelBuilder model, Look look)
    {
        model.Paint(0xA8583A, 0xC9734A, speckle: 0.1f).Tube(new(0, 2.6f, 0), new(0, 5.6f, 0), 0.34f, 0.2f, 7)
            .Tube(new(0, 3.4f, 0), new(1.2f, 4.4f, 0.4f), 0.16f, 0.1f, 6);
        foreach (var (x, y, z, size) in new[] { (1.15f, 4.5f, 0.4f, 0.95f), (-0.75f, 4.9f, -0.3f, 1.15f), (0.2f, 5.8f, 0, 1.35f) })
            model.Paint(look.Low, look.High, speckle: 0.08f)
                .Blob(new(x, y, z), new Vector3(size, size * 0.48f, size), 0.12f, 3, (int)(y * 10), 0.3f);
        return model;
    }

    static ModelBuilder Apples(ModelBuilder model, Look look)
    {
        Clouds(model, look).Paint(0xC92F2A, 0xFF5A45, 0.3f);
        foreach (var (center, radius, _) in clouds)
            for (var i = 0; i < 4; i++)
            {
                // Points from the trunk's axis out through the cloud, a little up or down in turn,
                // and fans out from -57 to 57 degrees. The top cloud sits on the axis, where the
                // bare direction would be zero and Normalize would give NaN; the added vector
                // prevents that.
                var outwards = Vector3.Transform(Vector3.Normalize(center with { Y = 0 } + new Vector3(0.01f, 0.25f - 0.3f * (i % 2), 0)),
                    ModelBuilder.Turn(i * 38 - 57));
                model.Blob(center + outwards * radius, 0.19f, detail: 1, softness: 1);
            }
        return model;
    }

    /// <summary>
    /// As in Egg, centres are stretched too: 2.15 becomes 4.515.
    /// </summary>
    static ModelBuilder Flame(ModelBuilder model, Look look) =>
        model.Paint(look.Low, look.High, speckle: 0.08f).In(Matrix4x4.CreateScale(1, 2.1f, 1))
            .Blobs(0.07f, 0.4f, 1, (new(0, 2.15f, 0), 1.15f, 4), (new(0.3f, 1.45f, 0.3f), 0.75f, 3), (new(-0.3f, 1.5f, -0.25f), 0.75f, 3));
}
