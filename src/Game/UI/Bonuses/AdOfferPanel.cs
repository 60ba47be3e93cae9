using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A window that gives something for an ad. As soon as the player has decided to watch one, it takes no taps until the ad is over.</summary>
public abstract class AdOfferPanel : FeaturePanel
{
    bool m_IsWatching;

    protected bool isWatching
    {
        get => m_IsWatching;
        set
        {
            m_IsWatching = value;
            UITools.SetGraphicRaycasterState(Object, !value);
        }
    }

    protected void PlayAd(string tag, Action reward, Action? failed = null)
    {
        isWatching = true;
        AdsPlayMgr.S.PlayRewardAd(tag, _ => End(reward), () => End(failed));
    }

    void End(Action? call)
    {
        isWatching = false;
        call?.Invoke();
    }

    protected sealed override int OnBackKeyDown()
    {
        if (!isWatching && !isLeaving)
            GoBack();
        return BackKeyCodeResult.PROCESS_AND_BLOCK;
    }

    /// <summary>By the back key.</summary>
    protected virtual void GoBack() => HideSelfWithAnim();
}
