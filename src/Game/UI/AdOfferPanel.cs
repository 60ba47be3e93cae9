using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// A window that gives something for an ad. As soon as the player has decided to watch one, it takes no taps until the ad is over.
/// </summary>
public abstract class AdOfferPanel : FeaturePanel
{
    const float RestSeconds = 0.3f;

    bool m_IsWatching;
    double lastEnd = -RestSeconds;

    protected bool isWatching
    {
        get => m_IsWatching;
        set
        {
            m_IsWatching = value;
            UITools.SetGraphicRaycasterState(Object, !value);
        }
    }

    /// <summary>A ticket takes no time: a double tap would use two.</summary>
    protected bool isRested => Clock.RealNow - lastEnd >= RestSeconds;

    protected override bool canLeave => base.canLeave && !isWatching;

    protected void PlayAd(string tag, Action reward)
    {
        isWatching = isRested;
        if (isWatching)
            AdsPlayMgr.S.PlayRewardAd(tag, _ => End(reward), () => End(null));
    }

    void End(Action? call)
    {
        (isWatching, lastEnd) = (false, Clock.RealNow);
        call?.Invoke();
    }
}
