/*
 * Builds tweens for scale, rotation, position and transparency and hands them to the caller, who
 * can stop them or chain onto them. Several methods read the control's present state as its rest
 * state, so call them while it is at rest. Where a movement has several legs, the duration holds
 * for one leg, not for the whole round, except in the jelly effect, which has a fixed pace.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Ready-made movements of controls. Loops begin anew; -1 goes on for ever.</summary>
public static class Anim
{
    /// <summary>Grows and shrinks a little, slowly.</summary>
    public static Tween PlayBreathEffect(Transform transform, float duration, float delay, int loop = -1)
    {
        // With a size of 1 the control starts at 0.95, grows to 1.1 and returns to 0.95, so the
        // next loop begins without a jump.
        var size = transform.LocalScale;
        transform.LocalScale = size * 0.95f;
        return Tweens.Sequence().Append(transform.ScaleTo(size * 1.1f, duration).Eased(Ease.InOutSine))
            .Append(transform.ScaleTo(size * 0.95f, duration).Eased(Ease.InOutSine)).Looped(loop).Delayed(delay);
    }

    /// <summary>Wobbles once by the share of its size.</summary>
    public static Tween PlayJellyEffect(Transform transform, float s, float dur, int loop = -1)
    {
        const float Seconds = 0.1f;
        // Taken before the tween starts, so the second leg leads back to it: size 2 and s 1.2 give
        // 2.4, then 2.
        var size = transform.LocalScale;
        return Tweens.Sequence().Append(transform.ScaleTo(size * s, Seconds))
            .Append(transform.ScaleTo(size, Seconds)).Eased(Ease.InOutBounce).Looped(loop);
    }

    /// <summary>
    /// The scales are absolute, so the control ends at 1 whatever size it had before.
    /// </summary>
    public static Tween PlayShakeEffect(Transform transform, float dur) =>
        Tweens.Sequence().Append(transform.ScaleTo(1.1f, dur)).Append(transform.ScaleTo(1, dur)).Eased(Ease.OutBack);

    /// <summary>Rocks to both sides.</summary>
    public static Tween PlayRotateEffect(Transform transform, float degree, float duration, int loop = -1)
    {
        // The turns are relative but the returns go to this stored rotation, so a round ends
        // exactly where it began.
        var rest = transform.LocalRotation;
        return Tweens.Sequence().Append(transform.TurnBy(new(0, 0, degree), duration)).Append(transform.TurnLocallyTo(rest, duration))
            .Append(transform.TurnBy(new(0, 0, -degree), duration)).Append(transform.TurnLocallyTo(rest, duration)).Looped(loop);
    }

    /// <summary>Grows out of nothing and fades away: a ring that spreads.</summary>
    public static Tween PlayLargenEffect(Transform transform, float duration)
    {
        var image = Vanish(transform);
        // Runs beside the sequence, not in it: the ring reaches 0.3 opacity while it grows, and
        // the sequence then fades it to 0. Stopping the returned tween does not stop this first
        // fade.
        image.FadeTo(0.3f, duration);
        return Tweens.Sequence().Append(transform.ScaleTo(1.3f, duration)).Append(image.FadeTo(0, duration));
    }

    /// <summary>Flashes again and again.</summary>
    public static Tween PlayShine(Image image, float dur, float delay, float scale)
    {
        Vanish(image.Transform);
        image.FadeTo(1, dur);
        return Tweens.Sequence().Append(image.Transform.ScaleTo(1, dur))
            .Append(image.FadeTo(0, dur)).Eased(Ease.InOutQuad).Looped().Delayed(delay);
    }

    /// <summary>
    /// Sets scale to zero and the colour to transparent white, so any tint is lost. The object must
    /// carry an Image.
    /// </summary>
    static Image Vanish(Transform transform)
    {
        var image = transform.Object.Get<Image>()!;
        (transform.LocalScale, image.Color) = (default, new(1, 1, 1, 0));
        return image;
    }

    /// <summary>
    /// No leg leads back, so each loop jumps to the starting x.
    /// </summary>
    public static Tween PlayMoveX(Transform transform, float endPos, float duration) =>
        Tweens.Sequence().Append(transform.MoveLocalXTo(endPos, duration)).Looped();

    /// <summary>Once, in place of whatever moved it.</summary>
    public static Tween PlayMoveY(Transform transform, float endPos, float duration)
    {
        Tweens.Kill(transform);
        return Tweens.Sequence().Append(transform.MoveLocalYTo(endPos, duration));
    }

    public static Tween PlayMoveUpDown(Transform transform, float range, float duration)
    {
        var (sequence, rest) = (Tweens.Sequence(), transform.LocalPosition.Y);
        // The ways are offsets from the rest height. With rest 10 and range 5 the stops are 15,
        // 10, 5 and 10; ending at rest keeps the loop smooth, and a round takes four durations.
        foreach (var way in (float[])[range, 0, -range, 0])
            sequence.Append(transform.MoveLocalYTo(rest + way, duration));
        return sequence.Looped();
    }

    /// <summary>
    /// Same path as PlayMoveUpDown, but along x and after a delay of 0.3 seconds.
    /// </summary>
    public static Tween PlayPingPongMoveX(Transform transform, float range, float duration)
    {
        var (sequence, rest) = (Tweens.Sequence(), transform.LocalPosition.X);
        foreach (var way in (float[])[range, 0, -range, 0])
            sequence.Append(transform.MoveLocalXTo(rest + way, duration));
        return sequence.Looped().Delayed(0.3f);
    }
}
