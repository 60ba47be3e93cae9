namespace Quillmar.Engine;

/// <summary>
/// Poses the figure on its object, or the first one below. The lower layer moves the whole body, the upper one covers the
/// bones of its mask. Bones are only worked out for figures that somebody looks at; events fire in any case.
/// </summary>
public sealed class AnimationMixer : AnimatedComponent
{
    static readonly Pose standing = new();

    FigureRenderer? figure;
    Pose? pose;

    public AnimationMixer() => Layers = [new(this) { Weight = 1 }, new(this) { Mask = Pose.UpperBody }];

    public AnimationLayer[] Layers { get; }

    public FigureRenderer? Figure
    {
        get => figure;
        set
        {
            if (figure != null)
                figure.Mixer = null;
            figure = value;
            if (figure != null)
                figure.Mixer = this;
        }
    }

    protected internal override void OnEnabled()
    {
        base.OnEnabled();
        if (!Figure.Exists())
            Figure = Object.GetBelow<FigureRenderer>(includeInactive: true);
    }

    /// <summary>On the lower layer.</summary>
    public PlayingClip Play(Clip clip, float fade = 0, FadeMode mode = FadeMode.FixedSpeed) => Layers[0].Play(clip, fade, mode);

    /// <summary>Both layers at once; the figure stands.</summary>
    public void Stop()
    {
        foreach (var layer in Layers)
            layer.Stop();
    }

    internal override void Advance(float seconds)
    {
        foreach (var layer in Layers)
            layer.Advance(seconds);
        Figure?.MarkPosed();
    }

    /// <summary>The pose of this moment; none while nothing is played.</summary>
    internal Pose? GetPose()
    {
        if (!Layers[0].IsHeard && !Layers[1].IsHeard)
            return null;
        pose ??= new();
        if (!Layers[0].IsHeard || Layers[0].Weight < 1)
            pose.Between(standing, standing, 0);
        foreach (var layer in Layers)
            layer.AddTo(pose);
        return pose;
    }
}
