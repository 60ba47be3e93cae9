namespace Quillmar.Engine;

/// <summary>The bones of every character. Each part of the body is rigid and moves with one of them.</summary>
public enum Bone
{
    Hips, Chest, Head,
    LeftArm, LeftElbow, LeftHand,
    RightArm, RightElbow, RightHand,
    LeftLeg, LeftKnee,
    RightLeg, RightKnee,
}
