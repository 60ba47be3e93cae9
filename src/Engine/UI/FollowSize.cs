namespace Quillmar.Engine;

/// <summary>As large as another rectangle, and a margin: a window around its column.</summary>
public class FollowSize : SceneComponent, IArranged
{
    [Authored] public RectTransform Target = null!;

    /// <summary>Of both sides together.</summary>
    [Authored] public Vector2 Margin;
    [Authored] public bool FollowsWidth = true;
    [Authored] public bool FollowsHeight = true;

    protected internal override void OnEnabled()
    {
        (Target.Followers ??= []).Add(this);
        Arrangement.Mark(this);
    }

    protected internal override void OnDisabled() => Target.Followers?.Remove(this);

    void IArranged.Arrange()
    {
        var (size, wanted) = (this.RectTransform.Size, Target.Size + Margin);
        this.RectTransform.Size = new(FollowsWidth ? wanted.X : size.X, FollowsHeight ? wanted.Y : size.Y);
    }
}
