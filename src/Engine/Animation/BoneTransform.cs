namespace Quillmar.Engine;

/// <summary>
/// A joint of the figure above it. What hangs below moves with the bone: a tool in the hand, a load on the back. It costs
/// nothing while nobody looks. It cannot be moved itself.
/// </summary>
public sealed class BoneTransform(Bone bone) : Transform
{
    FigureRenderer? figure;
    bool isRemembered;

    public Bone Bone { get; } = bone;

    public override Vector3 LocalPosition
    {
        get => Look() is { } bones ? Vector3.Transform(Skeleton.Joints[(int)Bone], bones[(int)Bone]) : Skeleton.Joints[(int)Bone];
        set { }
    }

    public override Quaternion LocalRotation
    {
        get => Look() is { } bones ? Quaternion.CreateFromRotationMatrix(bones[(int)Bone]) : Quaternion.Identity;
        set { }
    }

    Matrix4x4[]? Look()
    {
        if (!figure.Exists())
            figure = Parent?.Object.GetAbove<FigureRenderer>();
        if (figure == null)
            return null;
        if (!isRemembered)
            figure.Remember(this);
        isRemembered = true;
        return figure.Bones;
    }

    internal void MarkPosed()
    {
        isRemembered = false;
        MarkMoved();
    }

    protected internal override void OnParentChanged() => figure = null;

    protected internal override Transform Copy()
    {
        var copy = new BoneTransform(Bone);
        copy.CopyPlace(this);
        return copy;
    }
}
