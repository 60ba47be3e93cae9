using Quillmar.Engine;

namespace Tolvane;

/// <summary>Small shows made of several tweens.</summary>
public static class TweenHelper
{
    /// <summary>Writes the text letter by letter.</summary>
    /// <param name="speed">Seconds a letter.</param>
    public static Tween? DoText(Label? label, string? context, float speed)
    {
        if (!label.Exists() || string.IsNullOrEmpty(context))
            return null;
        label.Text = "";
        return Tweens.Value(label, static _ => 0, (label, count) => label.Text = context[..count], context.Length, context.Length * speed);
    }

    /// <summary>Moves nothing: what counts is its end.</summary>
    public static Tween DoDelay(float duration) => Tweens.Call(duration, static () => { });

    /// <summary>The picture comes, stays for a while and goes; then the callback hears the result.</summary>
    public static Tween? DoSpriteScale(Image? image, Run<bool>? callback, bool bWin) =>
        image.Exists() ? image.Transform.ScaleTo(1, 0.8f)
            .OnComplete(() => image.Transform.ScaleTo(0, 0.8f).Delayed(2).OnComplete(() => callback?.Invoke(bWin))) : null;

    /// <summary>A pulse to another size and back.</summary>
    /// <param name="loop">-1: for ever.</param>
    public static Tween DoScale(Transform target, float dstValue, float duration, int loop) => Tweens.Sequence()
        .Append(target.ScaleTo(dstValue, duration / 2).Eased(Ease.InSine))
        .Append(target.ScaleTo(target.LocalScale, duration / 2).Eased(Ease.OutSine))
        .Looped(loop);
}
