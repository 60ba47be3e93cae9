using System;
using Quillmar.Engine;

namespace Quillmar.Content;

/// <summary>Floats to and fro about its place, as boats and clouds do.</summary>
sealed class Drift : SceneComponent
{
    /// <summary>To either side.</summary>
    [Authored] public Vector2 Way;
    /// <summary>From one end to the other.</summary>
    [Authored] public float Seconds = 1;

    protected override void OnStarted()
    {
        var home = this.RectTransform.AnchoredPosition;
        Tweens.Value(0, MathF.Tau, 2 * Seconds, turn => this.RectTransform.AnchoredPosition = home + Way * MathF.Sin(turn))
            .Looped().For(this);
    }
}
