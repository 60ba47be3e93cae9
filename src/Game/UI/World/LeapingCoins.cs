/*
 * Places its child coins by one share of the flight, from 0 to 1, which Play runs through in half
 * a second.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A handful of small coins that leap up and fall, over a control.</summary>
public class LeapingCoins : SceneComponent
{
    const float Seconds = 0.5f, Up = 620, Fall = 1500, Aside = 260;

    /// <summary>
    /// At share 1 the scale is 0, so the coins stay unseen until Play.
    /// </summary>
    protected override void OnEnabled() => Show(1);

    public void Play()
    {
        Tweens.Kill(this);
        Tweens.Value(0, 1, Seconds, Show).For(this);
    }

    void Show(float share)
    {
        var time = share * Seconds;
        for (var i = 0; i < Transform.ChildCount; i++)
        {
            var coin = Transform.GetChild(i);
            // Spreads the coins evenly to both sides: four get -0.75, -0.25, 0.25 and 0.75.
            var way = 2 * (i + 0.5f) / Transform.ChildCount - 1;
            var height = (Up + 160 * Chance.At(i)) * time - Fall * time * time;
            coin.LocalPosition = new(way * Aside * time, height, 0);
            // Full size up to share 0.75, then down to 0.
            coin.LocalScale = new(System.MathF.Min(1, 4 * (1 - share)));
        }
    }
}
