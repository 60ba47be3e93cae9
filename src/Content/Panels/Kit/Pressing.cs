/*
 * Swings the scale between full and 0.82, half a second each way, and restores full size when
 * disabled.
 */
using Quillmar.Engine;

namespace Quillmar.Content;

/// <summary>A hand that presses once a second.</summary>
sealed class Pressing : SceneComponent
{
    protected override void OnEnabled() => Transform.ScaleTo(0.82f, 0.5f).Eased(Ease.InOutSine).Looped(swings: true);

    protected override void OnDisabled()
    {
        Tweens.Kill(Transform);
        Transform.LocalScale = Vector3.One;
    }
}
