using System;

namespace Quillmar.Engine;

/// <summary>A turn for each bone, relative to the standing figure, and a shift of the whole body.</summary>
public sealed class Pose : IShared
{
    /// <summary>The upper layer of the animation: chopping and carrying leave the legs alone.</summary>
    public const int UpperBody = (1 << (int)Bone.RightHand + 1) - (1 << (int)Bone.Chest);
    public const int WholeBody = -1;

    readonly Quaternion[] turns = new Quaternion[Skeleton.Count];

    public Pose() => Array.Fill(turns, Quaternion.Identity);

    public Vector3 Shift { get; private set; }

    public Quaternion this[Bone bone] => turns[(int)bone];

    /// <summary>
    /// Turns a bone, in degrees. Pitch swings a limb forward and bends the body forward, yaw turns to the right,
    /// roll lifts to the right.
    /// </summary>
    public Pose Set(Bone bone, float pitch, float yaw = 0, float roll = 0)
    {
        const float Degree = MathF.PI / 180;
        turns[(int)bone] = Quaternion.CreateFromYawPitchRoll(yaw * Degree, (bone <= Bone.Head ? pitch : -pitch) * Degree, roll * Degree);
        return this;
    }

    public Pose Move(float x, float y, float z)
    {
        Shift = new(x, y, z);
        return this;
    }

    /// <summary>
    /// Takes a pose between two others, or goes only a share of the way there. Bones outside the mask stay as they are.
    /// </summary>
    public Pose Between(Pose from, Pose to, float share, int mask = WholeBody, float weight = 1)
    {
        if (mask == WholeBody)
            Shift = Vector3.Lerp(Shift, Vector3.Lerp(from.Shift, to.Shift, share), weight);
        for (var i = 0; i < Skeleton.Count; i++)
        {
            if ((mask >> i & 1) == 0)
                continue;
            var turn = Quaternion.Slerp(from.turns[i], to.turns[i], share);
            turns[i] = weight >= 1 ? turn : Quaternion.Slerp(turns[i], turn, weight);
        }
        return this;
    }
}
