/*
 * Models a whole person as one mesh from a Dress, with the soles at about height 0, the face
 * towards positive z and the left side at negative x. Make runs the parts in order on one
 * ModelBuilder, whose bone, frame and paint stay set from call to call: Arms relies on Body to
 * leave the plain frame behind, and Hair on Head to leave the head bone selected. Clothes are
 * layers over the body, each a little larger than what it covers, and a garment's colour of 0
 * means that it is not worn.
 */
using System;

namespace Quillmar.Content;

/// <summary>Builds a character: two heads and a half high, large hands and boots, no neck.</summary>
public static class Figures
{
    /// <summary>Chests are not as deep as they are wide.</summary>
    static readonly Matrix4x4 flat = Matrix4x4.CreateScale(1, 1, 0.82f);

    public static Mesh Make(Dress dress)
    {
        var model = new ModelBuilder();
        Legs(model, dress);
        Body(model, dress);
        Arms(model, dress);
        Head(model, dress);
        Hair(model, dress);
        return model.Build(0.8f);
    }

    static void Legs(ModelBuilder model, Dress dress)
    {
        foreach (var (leg, side) in new[] { (Bone.LeftLeg, -1), (Bone.RightLeg, 1) })
        {
            model.On(leg).Paint(dress.Trousers).Limb(new(side * 0.14f, 0.28f, 0), new(side * 0.13f, 0.5f, 0), 0.12f, 0.13f);
            // The bone after the thigh is the shin, which depends on the order of Bone. The
            // trousers' paint is still set, and the boot that follows stays on this bone too.
            model.On(leg + 1).Limb(new(side * 0.14f, 0.14f, 0), new(side * 0.14f, 0.27f, 0), 0.11f, 0.116f);
            model.Paint(Tint.Darker(dress.Boots, 0.2f), dress.Boots)
                .Box(new(side * 0.145f, 0.08f, 0.05f), new(0.24f, 0.17f, 0.37f), 0.07f, 0.86f);
        }
        model.On(Bone.Hips).In(flat).Paint(dress.Trousers)
            .Lathe([new(0, 0.42f), new(0.22f, 0.44f), new(0.27f, 0.56f), new(0.265f, 0.68f), new(0, 0.7f)], 12);
    }

    static void Arms(ModelBuilder model, Dress dress)
    {
        foreach (var arm in (ReadOnlySpan<Bone>)[Bone.LeftArm, Bone.RightArm])
        {
            var shoulder = Skeleton.Joints[(int)arm];
            // Upper arm, forearm and hand must follow one another both in Bone and in
            // Skeleton.Joints. The joints serve directly as model coordinates, so the arms go
            // along with a change to the skeleton, while the other parts hold numbers of their
            // own.
            var elbow = Skeleton.Joints[(int)arm + 1];
            var hand = Skeleton.Joints[(int)arm + 2];
            model.On(arm).Paint(dress.Coat != 0 ? dress.Coat : dress.Shirt).Limb(elbow, shoulder, 0.095f, 0.112f);
            model.On(arm + 1).Limb((hand + elbow) / 2, elbow, 0.098f, 0.095f);
            model.On(arm + 2).Paint(dress.Skin)
                .Blob(hand + new Vector3(0, -0.03f, 0.01f), new Vector3(0.095f, 0.115f, 0.105f), softness: 1);
        }
    }

    static void Body(ModelBuilder model, Dress dress)
    {
        model.On(Bone.Chest).In(flat).Paint(Tint.Darker(dress.Shirt, 0.1f), dress.Shirt);
        // Points are radius and height, from the bottom up; a radius of 0 at both ends closes the
        // shape.
        model.Lathe([new(0, 0.6f), new(0.275f, 0.64f), new(0.295f, 0.78f), new(0.265f, 0.96f), new(0.17f, 1.06f), new(0, 1.08f)], 12, 70);
        if (dress.Checks != 0)
        {
            model.Paint(dress.Checks);
            foreach (var (y, radius) in new[] { (0.7f, 0.294f), (0.82f, 0.3f), (0.94f, 0.28f) })
                model.Lathe([new(radius, y - 0.02f), new(radius, y + 0.02f)], 12);
            // Eight uprights stand 45 degrees apart, from 22 to 337, so none runs down the middle
            // of the chest. The turn comes before the flattening so that strips at the sides keep
            // to the shirt; the other way round they would sink into it.
            for (var i = 0; i < 8; i++)
                model.In(ModelBuilder.Turn(i * 45 + 22) * flat)
                    .Beam(new(0, 0.64f, 0.277f), new(0, 0.8f, 0.29f), 0.045f, 0.015f, 0)
                    .Beam(new(0, 0.8f, 0.29f), new(0, 1, 0.24f), 0.045f, 0.015f, 0);
        }
        // The vest's radius of 0.325 clears the checks' 0.3, and the white strip's 0.335 clears
        // the vest in turn.
        if (dress.Vest != 0)
        {
            model.Paint(dress.Vest)
                .Lathe([new(0.3f, 0.6f), new(0.325f, 0.62f), new(0.325f, 0.82f), new(0.295f, 0.98f), new(0.2f, 1.07f)], 12, 70);
            model.Paint(Palette.White).Lathe([new(0.32f, 0.74f), new(0.335f, 0.75f), new(0.335f, 0.81f), new(0.32f, 0.82f)], 12);
        }
        // The coat flares to 0.355 near its hem at height 0.34, which covers the hips, 0.27 at
        // their widest.
        if (dress.Coat != 0)
            model.Paint(Tint.Darker(dress.Coat, 0.12f), dress.Coat)
                .Lathe([new(0.34f, 0.34f), new(0.355f, 0.36f), new(0.305f, 0.78f), new(0.285f, 0.97f), new(0.19f, 1.07f)], 12, 70);
        if (dress.Braces)
            model.Paint(dress.Trousers).Lathe([new(0.285f, 0.62f), new(0.31f, 0.64f), new(0.308f, 0.76f), new(0.29f, 0.77f)], 12);

        // From here on depths are true, no longer flattened. For comparison, the shirt's largest
        // radius of 0.295 comes to a depth of only 0.242.
        model.In(Matrix4x4.Identity);
        if (dress.Braces)
            model.Both(half => half
                .Beam(new(0.13f, 0.74f, 0.235f), new(0.13f, 1.03f, 0.17f), 0.07f, 0.05f, 0)
                .Beam(new(0.13f, 0.74f, -0.235f), new(0.13f, 1.03f, -0.17f), 0.07f, 0.05f, 0)
                .Beam(new(0.13f, 1.035f, -0.18f), new(0.13f, 1.035f, 0.18f), 0.07f, 0.05f, 0)
                .Paint(Palette.Brass).Box(new(0.13f, 0.79f, 0.27f), new(0.07f, 0.07f, 0.04f), 0.02f));
        if (dress.Coat != 0)
            model.Paint(dress.Shirt).Box(new(0, 0.86f, 0.235f), new(0.15f, 0.34f, 0.06f), 0.02f);
        // The tie reaches from z 0.255 to 0.285, so it shows in front of the shirt panel above,
        // which ends at 0.265.
        if (dress.Tie)
            model.Paint(Palette.Red).Box(new(0, 0.86f, 0.27f), new(0.07f, 0.3f, 0.03f), 0.012f);
        if (dress.Apron != 0)
            model.Paint(dress.Apron).Box(new(0, 0.7f, 0.25f), new(0.4f, 0.46f, 0.06f), 0.025f);
        if (dress.Frame)
        {
            // The uprights stand at z -0.27, behind the shirt's back, which reaches -0.242.
            model.Paint(Palette.Beam).Both(half => half
                .Beam(new(0.17f, 0.7f, 0.235f), new(0.17f, 1.03f, 0.17f), 0.075f, 0.05f, 0)
                .Beam(new(0.17f, 1.035f, -0.25f), new(0.17f, 1.035f, 0.19f), 0.075f, 0.05f, 0)
                .Paint(Palette.PlankDark, Palette.Plank).Beam(new(0.17f, 0.5f, -0.27f), new(0.17f, 1.22f, -0.27f), 0.07f, 0.05f));
            model.Beam(new(-0.25f, 0.56f, -0.3f), new(0.25f, 0.56f, -0.3f), 0.08f, 0.16f)
                .Beam(new(-0.22f, 1.1f, -0.27f), new(0.22f, 1.1f, -0.27f), 0.07f, 0.05f);
        }
    }

    static void Head(ModelBuilder model, Dress dress)
    {
        model.On(Bone.Head).Paint(Tint.Darker(dress.Skin, 0.06f), dress.Skin)
            .Blob(new(0, 1.36f, 0), new Vector3(0.36f, 0.34f, 0.34f), detail: 3, softness: 1);
        model.Both(half =>
        {
            half.Paint(dress.Skin).Blob(new(0.355f, 1.33f, 0), new Vector3(0.06f, 0.085f, 0.07f), detail: 1, softness: 1);
            // The head's surface lies at about z 0.318 here, so an eye centred at 0.312 with a
            // depth of 0.03 stands out by some 0.024. A change to the head's size must move the
            // whole face with it.
            half.Paint(Palette.Black).Blob(new(0.125f, 1.38f, 0.312f), new Vector3(0.043f, 0.066f, 0.03f), softness: 1);
            half.Paint(Palette.White).Blob(new(0.135f, 1.405f, 0.335f), 0.017f, detail: 1, softness: 1);
            half.Paint(0xFF9E85).Blob(new(0.215f, 1.285f, 0.265f), new Vector3(0.05f, 0.032f, 0.03f), detail: 1, softness: 1);
        });
        model.Paint(Tint.Mix(dress.Skin, 0xF07F5F, 0.35f)).Blob(new(0, 1.31f, 0.345f), new Vector3(0.055f, 0.045f, 0.05f), softness: 1);
        if (dress.Beard)
            model.Paint(Tint.Darker(dress.Hair, 0.1f), dress.Hair)
                .Blob(new(0, 1.2f, 0.13f), new Vector3(0.31f, 0.17f, 0.25f), 0.05f, seed: 3, softness: 0.7f)
                .Both(half => half.Blob(new(0.075f, 1.255f, 0.33f), new Vector3(0.1f, 0.045f, 0.05f), detail: 1, softness: 1));
        // The lens ends at z 0.385, 0.015 in front of the rim, so that it is not buried in it.
        if (dress.Glasses)
            model.Both(half => half.Paint(Palette.Iron).Tube(new(0.13f, 1.39f, 0.3f), new(0.13f, 1.39f, 0.37f), 0.11f, bevel: 0.02f)
                .Paint(Palette.Glass, 0.9f).Tube(new(0.13f, 1.39f, 0.32f), new(0.13f, 1.39f, 0.385f), 0.08f, bevel: 0.01f));
    }

    static void Hair(ModelBuilder model, Dress dress)
    {
        // With Wild and Ponytail no hat is drawn and this colours the hair itself; dress.Hair then
        // tints only the beard.
        var color = dress.HatColor;
        // This hair is larger than the skull but set back by 0.045: it ends at z 0.29 in front,
        // which leaves the face, at 0.34, uncovered.
        if (dress.Hat is not (Hat.Wild or Hat.Ponytail))
            model.Paint(Tint.Darker(dress.Hair, 0.1f), dress.Hair)
                .Blob(new(0, 1.415f, -0.045f), new Vector3(0.372f, 0.31f, 0.335f), detail: 3, softness: 0.9f);
        model.Paint(Tint.Darker(color, 0.12f), Tint.Lighter(color, 0.08f));
        switch (dress.Hat)
        {
            case Hat.Beanie:
                model.Lathe([new(0.375f, 1.5f), new(0.36f, 1.63f), new(0.27f, 1.76f), new(0.13f, 1.84f), new(0, 1.86f)], 12, 80);
                model.Paint(Tint.Darker(color, 0.28f), Tint.Darker(color, 0.12f))
                    .Lathe([new(0.35f, 1.46f), new(0.402f, 1.47f), new(0.402f, 1.58f), new(0.35f, 1.6f)], 12);
                model.Paint(Tint.Lighter(color, 0.45f)).Blob(new(0, 1.9f, 0), 0.12f, 0.12f, seed: 2, softness: 0.2f);
                break;
            case Hat.Helmet:
                model.Paint(Tint.Darker(color, 0.12f), color, 0.5f);
                model.Lathe([new(0.36f, 1.485f), new(0.455f, 1.49f), new(0.455f, 1.525f), new(0.385f, 1.54f),
                    new(0.365f, 1.65f), new(0.26f, 1.78f), new(0.12f, 1.84f), new(0, 1.85f)], 14, 60);
                model.Paint(Tint.Lighter(color, 0.3f), 0.5f);
                // The ridge runs over the front and the back, so it is mirrored along z here,
                // whereas Both serves for left and right. Its beams follow the shell and must move
                // with it: at height 1.68 the shell's radius is about 0.341, the ridge's 0.355.
                foreach (var side in (ReadOnlySpan<int>)[-1, 1])
                    model.Beam(new(0, 1.53f, side * 0.39f), new(0, 1.68f, side * 0.355f), 0.1f, 0.06f, 0)
                        .Beam(new(0, 1.68f, side * 0.355f), new(0, 1.8f, side * 0.24f), 0.1f, 0.06f, 0)
                        .Beam(new(0, 1.8f, side * 0.24f), new(0, 1.85f, 0), 0.1f, 0.06f, 0);
                model.Paint(Palette.Iron).Both(half => half.Tube(new(0.353f, 1.35f, 0), new(0.437f, 1.35f, 0), 0.11f));
                break;
            case Hat.Cap:
                model.Lathe([new(0.378f, 1.5f), new(0.37f, 1.62f), new(0.26f, 1.75f), new(0, 1.8f)], 12, 80);
                // Short and turned up, so that the camera still sees the face.
                model.In(Matrix4x4.CreateRotationX(-0.25f) * Matrix4x4.CreateTranslation(0, 1.55f, 0.4f))
                    .Box(Vector3.Zero, new(0.46f, 0.05f, 0.24f), 0.025f);
                // Without this the button on top would be tipped and shifted like the peak.
                model.In(Matrix4x4.Identity);
                model.Paint(Palette.White).Blob(new(0, 1.8f, 0), new Vector3(0.05f, 0.03f, 0.05f), detail: 1, softness: 1);
                break;
            case Hat.Bowler:
                model.Lathe([new(0.36f, 1.5f), new(0.45f, 1.53f), new(0.455f, 1.56f),
                    new(0.35f, 1.56f), new(0.34f, 1.74f), new(0.25f, 1.85f), new(0, 1.89f)], 14, 40);
                model.Paint(dress.Band).Lathe([new(0.34f, 1.56f), new(0.362f, 1.57f), new(0.358f, 1.63f), new(0.34f, 1.64f)], 14);
                break;
            case Hat.Kerchief:
                // The frame lifts everything by 1.5, so the heights below count from the cloth's
                // edge. The tilt raises that edge by about 0.085 in front and lowers it as much
                // behind, to height 1.415 and z -0.41, where the knot sits.
                model.In(Matrix4x4.CreateRotationX(-0.22f) * Matrix4x4.CreateTranslation(0, 1.5f, -0.03f));
                model.Lathe([new(0.388f, 0), new(0.36f, 0.14f), new(0.25f, 0.28f), new(0, 0.33f)], 12, 80);
                model.In(Matrix4x4.Identity).Blob(new(0, 1.4f, -0.42f), 0.08f, softness: 0.8f);
                model.Both(half => half.Blob(new(0.1f, 1.3f, -0.42f), new Vector3(0.05f, 0.12f, 0.04f), softness: 0.8f));
                break;
            case Hat.Wild:
                for (var i = 0; i < 7; i++)
                {
                    // Angles run from -2.7 to 2.7 radians, with the fourth tuft at 0, over the
                    // brow. The gap left behind, 0.88, is about as wide as a step, so the ring
                    // looks closed.
                    var (sin, cos) = MathF.SinCos(i * 0.9f - 2.7f);
                    model.Blob(new(sin * 0.3f, 1.5f + 0.1f * (i % 2), cos * 0.24f - 0.08f), 0.17f, 0.12f, seed: i, softness: 0.4f);
                }
                model.Blob(new(0, 1.62f, -0.06f), new Vector3(0.28f, 0.14f, 0.26f), 0.1f, seed: 4, softness: 0.4f);
                break;
            case Hat.Ponytail:
                model.Blob(new(0, 1.43f, -0.06f), new Vector3(0.385f, 0.34f, 0.345f), detail: 3, softness: 0.8f);
                model.Blob(new(0, 1.52f, -0.42f), new Vector3(0.13f, 0.15f, 0.13f), 0.05f, softness: 0.8f)
                    .Blob(new(0, 1.34f, -0.47f), new Vector3(0.09f, 0.17f, 0.08f), softness: 0.8f);
                break;
        }
    }
}
