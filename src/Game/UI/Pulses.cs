using Quillmar.Engine;

namespace Quillmar.Game;

static class Pulses
{
    /// <summary>Grows for a moment. Several beats in a row keep it large until the last one is over.</summary>
    public static void Pulse(this Transform thing)
    {
        Tweens.Kill(thing);
        thing.ScaleTo(1.15f, 0.05f).OnComplete(() => thing.ScaleTo(1, 0.15f));
    }

    /// <summary>Grows out of nothing, a little past its size.</summary>
    public static Tween SpringUp(this Transform thing, float seconds, float delay = 0)
    {
        Tweens.Kill(thing);
        thing.LocalScale = default;
        return thing.ScaleTo(1, seconds).Eased(Ease.OutBack).Delayed(delay);
    }

    /// <summary>Leaps once and lands where it stood.</summary>
    public static Tween Hop(this Transform thing, float height, float seconds)
    {
        Tweens.Kill(thing, complete: true);
        return thing.JumpLocallyTo(thing.LocalPosition, height, seconds);
    }

    /// <summary>A mark falls into its place after a while, and is not seen before.</summary>
    public static void Land(this Transform mark, float delay)
    {
        Tweens.Kill(mark);
        mark.LocalScale = default;
        Tweens.Sequence().Interval(delay).Append(() => mark.LocalScale = new(1.6f)).Append(mark.ScaleTo(1, 0.2f)).For(mark);
    }
}
