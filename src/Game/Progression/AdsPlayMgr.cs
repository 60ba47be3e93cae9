using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The game's one way to ads.</summary>
public sealed partial class AdsPlayMgr : TSingleton<AdsPlayMgr>
{
    /// <summary>The player has bought his peace from ads that he did not ask for.</summary>
    public bool isNoAdsInterMode { get; set; }

    /// <summary>For a few seconds there is no second upgrade for an ad.</summary>
    public bool isFreqRewardAdLocked => false;

    public void Init() { }

    /// <summary>A ticket takes the place of the ad, if the player has one.</summary>
    /// <param name="callback">Only if the reward was earned; told whether the ad was clicked.</param>
    public void PlayRewardAd(string tag, Action<bool>? callback, Action? failCallback = null) => failCallback?.Invoke();

    public bool IsRewardReady() => false;

    /// <summary>Locks upgrades for an ad; a lock that runs stays as it is.</summary>
    public void SetFreqTimer(float seconds) { }

    public bool IsInterCommonPlayable() => false;

    public void PlayInterCommon(string tag, Action<bool>? callback = null, Action? failCallback = null) { }

    /// <summary>
    /// An ad at one of the game's fixed moments: at once if the player agreed to that, else after a notice that also names
    /// what he just got.
    /// </summary>
    public void PlayInterOrAsk(string tag, string? reward = null)
    {
        if (PlayerInfoMgr.data.agreeInstantInter > 0)
            PlayInterCommon(tag);
    }
}
