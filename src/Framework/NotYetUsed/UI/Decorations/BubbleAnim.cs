using System;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>Pops, wobbles and breathing, each from the size that a thing has now. Loop -1 goes on until it is killed.</summary>
public static class BubbleAnim
{
    const float Wobble = 0.1f;

    /// <summary>Grows by a fifth and is itself again.</summary>
    public static Tween PlayPopAction(Transform transform, float duration) => Tweens.Sequence()
        .Append(transform.ScaleTo(transform.LocalScale * 1.2f, duration * 0.6f))
        .Append(transform.ScaleTo(transform.LocalScale, duration * 0.4f));

    /// <summary>Becomes wide and low, then narrow and tall, ever less.</summary>
    /// <param name="circle">Half swings.</param>
    public static Tween PlayBubbleAction(Transform transform, float duration, float circle, int loop) =>
        Tweens.Along(transform, static at => at.LocalScale, static (at, value) => at.LocalScale = value, (start, share) =>
        {
            var swing = MathF.Sin(share * circle * MathF.PI) * (1 - share) * Wobble;
            return start + new Vector3(swing, -swing, 0);
        }, duration).Looped(loop);

    /// <summary>Springs to a tenth more and back.</summary>
    public static Tween PlayBubbleAction2(Transform transform, float duration, float delay, int loop) => Tweens.Sequence()
        .Interval(MathF.Max(0, delay))
        .Append(transform.ScaleTo(transform.LocalScale * 1.1f, duration).Eased(Ease.OutElastic, 0.1f, 0.3f))
        .Append(transform.ScaleTo(transform.LocalScale, duration).Eased(Ease.OutElastic, 0.1f, 0.3f))
        .Looped(loop);

    public static Tween PlayBreathEffect(Transform transform, float duration, int loop)
    {
        var (small, large) = (transform.LocalScale * 0.9f, transform.LocalScale * 1.1f);
        transform.LocalScale = small;
        return Tweens.Sequence()
            .Append(transform.ScaleTo(large, duration).Eased(Ease.InOutSine))
            .Interval(duration * 0.2f)
            .Append(transform.ScaleTo(small, duration).Eased(Ease.InOutSine))
            .Looped(loop);
    }

    /// <summary>Of the tweens that were given here, an object has one of each name: the last one is stopped, or jumps to its end.</summary>
    public static void playTweenToTarget(SceneObject obj, Tween tween, string name, bool complate)
    {
        var key = $"{obj.Id}-{name}";
        Tweens.KillNamed(key, complate);
        tween.Named(key);
    }
}
