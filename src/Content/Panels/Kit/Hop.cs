/*
 * Loops a 2.6 second pause and a hop of 0.2 seconds up and 0.2 down, measured from the height
 * found on enabling.
 */
using Quillmar.Engine;

namespace Quillmar.Content;

/// <summary>A badge that hops every three seconds, so that nobody overlooks it.</summary>
sealed class Hop : SceneComponent
{
    const float Height = 14, Seconds = 0.4f, Pause = 2.6f;

    float ground;

    protected override void OnEnabled()
    {
        ground = this.RectTransform.AnchoredPosition.Y;
        var hop = Tweens.Value(this, static hop => hop.Lift, static (hop, lift) => hop.Lift = lift, Height, Seconds / 2)
            .Eased(Ease.OutQuad).Looped(2, swings: true);
        Tweens.Sequence().Interval(Pause).Append(hop).Looped().For(this);
    }

    protected override void OnDisabled()
    {
        // The tween ends first, then the badge is set down, so that the next enabling reads the
        // true ground, not a height in mid-hop.
        Tweens.Kill(this);
        Lift = 0;
    }

    float Lift
    {
        get => this.RectTransform.AnchoredPosition.Y - ground;
        set => this.RectTransform.AnchoredPosition = this.RectTransform.AnchoredPosition with { Y = ground + value };
    }
}
