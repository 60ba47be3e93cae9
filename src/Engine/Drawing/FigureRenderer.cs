using System.Collections.Generic;

namespace Quillmar.Engine;

/// <summary>Shows a model whose rigid parts move with bones.</summary>
public class FigureRenderer : Renderer
{
    [Authored] public Mesh Figure = null!;

    readonly List<BoneTransform> followers = [];
    Matrix4x4[]? bones;
    Matrix4x4[] posed = [];
    bool isPosed;

    internal AnimationMixer? Mixer;
    internal readonly List<ArmChain> Arms = [];

    /// <summary>
    /// How each bone carries its part from the standing figure into the pose, within the object's own frame. None: it stands.
    /// What a mixer poses is worked out when it is asked for, and holds until the next frame.
    /// </summary>
    public Matrix4x4[]? Bones
    {
        get
        {
            if (!isPosed && Mixer != null)
                Pose(Mixer);
            return bones;
        }
        set
        {
            MarkPosed();
            (bones, isPosed) = (value, true);
        }
    }

    /// <summary>With room for stretched limbs.</summary>
    public override (Vector3 Middle, float Radius) Reach =>
        Figure == null ? default : Around((Figure.Reach.Middle, Figure.Reach.Radius * 1.3f));

    void Pose(AnimationMixer mixer)
    {
        isPosed = true;
        bones = null;
        if (mixer.GetPose() is not { } pose)
            return;
        if (posed.Length == 0)
            posed = new Matrix4x4[Skeleton.Count];
        bones = Skeleton.Place(pose, Matrix4x4.Identity, posed);
        foreach (var arm in Arms)
            arm.Reach(bones, Transform);
    }

    /// <summary>Looks at it from now on are looks at a new pose.</summary>
    internal void MarkPosed()
    {
        isPosed = false;
        foreach (var follower in followers)
            follower.MarkPosed();
        followers.Clear();
    }

    /// <summary>The follower has looked, and must hear of the next pose.</summary>
    internal void Remember(BoneTransform follower) => followers.Add(follower);
}
