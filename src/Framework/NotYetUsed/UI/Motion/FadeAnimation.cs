/*
 * Tweens the alpha of a CanvasGroup on the same object, which is added if absent. Forward and
 * backward runs each have their own end callback.
 */
using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Fades its object from one opacity to another, or back.</summary>
public class FadeAnimation : SceneComponent
{
    [Authored] public float From;
    [Authored] public float To = 1;
    [Authored] public float Seconds = 0.2f;

    public Action? OnForwardEnd { get; set; }
    public Action? OnBackwardEnd { get; set; }

    CanvasGroup group => Object.GetOrAdd<CanvasGroup>();

    public void ToStart()
    {
        Tweens.Kill(this);
        group.Alpha = From;
    }

    /// <summary>
    /// The callback is looked up when the fade ends, so one set or cleared meanwhile still counts.
    /// </summary>
    public void PlayForward() => Play(From, To, () => OnForwardEnd?.Invoke());
    public void PlayBackward() => Play(To, From, () => OnBackwardEnd?.Invoke());

    void Play(float from, float to, Action end)
    {
        Tweens.Kill(this);
        Tweens.Value(from, to, Seconds, alpha => group.Alpha = alpha).For(this).OnComplete(end);
    }
}
