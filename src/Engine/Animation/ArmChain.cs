using System;

namespace Quillmar.Engine;

/// <summary>
/// Shoulder, elbow and hand of the figure on its object or above it. While it has a target the hand holds on to that,
/// whatever the animation does with the arm.
/// </summary>
public sealed class ArmChain : SceneComponent
{
    /// <summary>The left or the right arm.</summary>
    [Authored] public Bone Arm = Bone.LeftArm;

    FigureRenderer? figure;

    public Transform? Target { get; set; }

    protected internal override void OnEnabled()
    {
        figure = Object.GetAbove<FigureRenderer>();
        figure?.Arms.Add(this);
    }

    protected internal override void OnDisabled() => figure?.Arms.Remove(this);

    internal void Reach(Matrix4x4[] bones, Transform figure)
    {
        if (!Target.Exists())
            return;
        var (arm, elbow, hand) = ((int)Arm, (int)Arm + 1, (int)Arm + 2);
        var shoulder = Joint(arm);
        var upper = Vector3.Distance(Skeleton.Joints[arm], Skeleton.Joints[elbow]);
        var lower = Vector3.Distance(Skeleton.Joints[elbow], Skeleton.Joints[hand]);
        var way = figure.ToLocal(Target.Position) - shoulder;
        if (way.LengthSquared() < 1e-6f)
            return;
        // Out of reach, the arm is stretched towards it.
        var distance = Math.Clamp(way.Length(), MathF.Abs(upper - lower) + 0.001f, upper + lower - 0.001f);
        way = Vector3.Normalize(way);
        // The elbow stays on the side to which the animation bends it.
        var side = Joint(elbow) - shoulder;
        side -= Vector3.Dot(side, way) * way;
        side = side.LengthSquared() < 1e-6f ? Vector3.Normalize(Vector3.Cross(way, Vector3.UnitX)) : Vector3.Normalize(side);
        var along = (upper * upper + distance * distance - lower * lower) / (2 * distance);
        var bend = shoulder + way * along + side * MathF.Sqrt(MathF.Max(0, upper * upper - along * along));

        Swing(shoulder, Joint(elbow), bend, bones.AsSpan(arm, 3));
        Swing(bend, Joint(hand), shoulder + way * distance, bones.AsSpan(elbow, 2));

        Vector3 Joint(int bone) => Vector3.Transform(Skeleton.Joints[bone], bones[bone]);
    }

    /// <summary>Turns the bones about a joint until one point comes to lie in the direction of another.</summary>
    static void Swing(Vector3 joint, Vector3 from, Vector3 to, Span<Matrix4x4> bones)
    {
        var (a, b) = (Vector3.Normalize(from - joint), Vector3.Normalize(to - joint));
        var axis = Vector3.Cross(a, b);
        var turn = Matrix4x4.CreateFromQuaternion(Quaternion.Normalize(new(axis, 1 + Vector3.Dot(a, b) + 1e-6f)));
        turn.Translation = joint - Vector3.TransformNormal(joint, turn);
        foreach (ref var bone in bones)
            bone *= turn;
    }
}
