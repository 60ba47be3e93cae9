using System;

namespace Quillmar.Engine;

public static class Skeleton
{
    public const int Count = 13;

    /// <summary>The joints of the standing figure, feet on the ground, looking to +z; its right hand is at +x.</summary>
    public static readonly Vector3[] Joints =
    [
        new(0, 0.50f, 0), new(0, 0.62f, 0), new(0, 1.06f, 0),
        new(-0.27f, 0.96f, 0), new(-0.36f, 0.74f, 0), new(-0.41f, 0.54f, 0.02f),
        new(0.27f, 0.96f, 0), new(0.36f, 0.74f, 0), new(0.41f, 0.54f, 0.02f),
        new(-0.13f, 0.48f, 0), new(-0.14f, 0.26f, 0),
        new(0.13f, 0.48f, 0), new(0.14f, 0.26f, 0),
    ];

    static readonly Bone[] parents =
    [
        Bone.Hips, Bone.Hips, Bone.Chest,
        Bone.Chest, Bone.LeftArm, Bone.LeftElbow,
        Bone.Chest, Bone.RightArm, Bone.RightElbow,
        Bone.Hips, Bone.LeftLeg,
        Bone.Hips, Bone.RightLeg,
    ];

    /// <summary>Puts a tool into the right fist: while the arm hangs, the handle looks forward.</summary>
    public static readonly Matrix4x4 Grip = Matrix4x4.CreateRotationX(MathF.PI / 2) * Matrix4x4.CreateTranslation(0.41f, 0.5f, 0.03f);

    /// <summary>How each bone carries its part from the standing figure into the pose.</summary>
    public static Matrix4x4[] Place(Pose pose, Matrix4x4 figure) => Place(pose, figure, new Matrix4x4[Count]);

    public static Matrix4x4[] Place(Pose pose, Matrix4x4 figure, Matrix4x4[] bones)
    {
        for (var i = 0; i < Count; i++)
        {
            var turn = Matrix4x4.CreateFromQuaternion(pose[(Bone)i]);
            turn.Translation = Joints[i] - Vector3.TransformNormal(Joints[i], turn) + (i == 0 ? pose.Shift : default);
            bones[i] = turn * (i == 0 ? figure : bones[(int)parents[i]]);
        }
        return bones;
    }
}
