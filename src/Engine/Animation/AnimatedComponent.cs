namespace Quillmar.Engine;

/// <summary>Goes on in game time while it is live: after routines and tweens, before the late hooks.</summary>
public abstract class AnimatedComponent : SceneComponent, IAnimated
{
    int IAnimated.AnimationIndex { get; set; }

    protected internal override void OnEnabled() => Animations.Add(this);
    protected internal override void OnDisabled() => Animations.Remove(this);

    void IAnimated.Advance(float seconds) => Advance(seconds);
    internal abstract void Advance(float seconds);
}
