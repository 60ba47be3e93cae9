using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The game's one way to ads.</summary>
public sealed class AdsPlayMgr : TSingleton<AdsPlayMgr>
{
    const string NoAds = "IsNoInterMode";
    const string RewardCommon = "RewardCommon", RewardInterface = "Reward0";
    const string InterCommon = "InterCommon", InterInterface = "Inter0";
    /// <summary>The guide that the player must have finished before ads come by themselves.</summary>
    const int InterGuide = 21;

    /// <summary>While it runs, there is no second upgrade for an ad; else -1.</summary>
    int m_FreqAdLockTimer = -1;
    bool m_IsNoAdMode;

    /// <summary>If the game ends before the player has taken the reward of an ad, he can have it for a ticket.</summary>
    OwedReward? substitute;

    /// <summary>The player has bought his peace from ads that he did not ask for.</summary>
    public bool isNoAdsInterMode
    {
        get => m_IsNoAdMode || IapRewardMgr.S.IsSubscribed;
        set
        {
            m_IsNoAdMode = value;
            Preferences.Set(NoAds, value ? 1 : 0);
        }
    }

    public bool isFreqRewardAdLocked => m_FreqAdLockTimer > 0;

    public void Init()
    {
        m_IsNoAdMode = Preferences.GetInt(NoAds) > 0;
        EventSystem.S.Register(SDKEventID.OnAdRewardEarned, (_, _) => substitute = Rewards.Owe(1, ItemTypeEnum.AdTicket));
    }

    /// <summary>A ticket takes the place of the ad, if the player has one.</summary>
    /// <param name="callback">Only if the reward was earned; told whether the ad was clicked.</param>
    public void PlayRewardAd(string tag, Action<bool>? callback, Action? failCallback = null) =>
        PlayRewardAd(tag, RewardInterface, RewardCommon, callback, failCallback);

    public void PlayRewardAd(string tag, string adInterface, string placement, Action<bool>? callback, Action? failCallback = null)
    {
        if (PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.AdTicket) <= 0)
        {
            CustomExtensions.PlayAd(tag, isClicked => Reward(callback, isClicked), failCallback, adInterface, placement);
            return;
        }
        PackMgr.S.AddPlayerItem(-1, ItemTypeEnum.AdTicket);
        Rewards.Keep();
        callback?.Invoke(true);
        FloatMessage.S.ShowMsg(TDLanguageTable.Get("Tips_useadticket"));
    }

    void Reward(Action<bool>? callback, bool isClicked)
    {
        if (substitute != null)
            Rewards.GiveUp(substitute);
        substitute = null;
        if (callback != null)
            Guard.Run((callback, isClicked), static reward => reward.callback(reward.isClicked));
        PlayerInfoMgr.data.AddPlayAdCount();
        Rewards.Keep();
    }

    public bool IsRewardReady() => CustomExtensions.IsAdReady(RewardInterface);

    /// <summary>Locks upgrades for an ad; a lock that runs stays as it is.</summary>
    public void SetFreqTimer(float seconds)
    {
        if (isFreqRewardAdLocked)
            return;
        m_FreqAdLockTimer = Timer.S.Post2Really(_ =>
        {
            m_FreqAdLockTimer = -1;
            EventSystem.S.Send(EventID.OnFreqAdLocked, false);
        }, seconds);
        EventSystem.S.Send(EventID.OnFreqAdLocked, true);
    }

    static bool IsTutorialOver => GuideModule.GuideIsFinish() && GuideMgr.S.IsGuideFinish(InterGuide);

    public bool IsInterCommonPlayable() =>
        !isNoAdsInterMode && IsTutorialOver && CustomExtensions.IsAdReady(InterInterface)
            && AdsMgr.S.GetAdPlacement(InterCommon)?.IsTimeShowAble() == true;

    public void PlayInterCommon(string tag, Action<bool>? callback = null, Action? failCallback = null)
    {
        if (IsTutorialOver)
            PlayInter(tag, InterInterface, InterCommon, callback, failCallback);
    }

    /// <summary>Does nothing at all if there is no ad, or the player wants none.</summary>
    public void PlayInter(string tag, string adInterface, string placement, Action<bool>? callback = null, Action? failCallback = null)
    {
        if (!isNoAdsInterMode && CustomExtensions.IsAdReady(adInterface))
            CustomExtensions.PlayAd(tag, isClicked =>
            {
                Reward(callback, isClicked);
                // The finger that held it may have gone meanwhile.
                JoystickMgr.S.LockJoystick(JoystickMgr.Movement);
                JoystickMgr.S.FreeJoystick(JoystickMgr.Movement);
            }, failCallback, adInterface, placement);
    }

    /// <summary>An ad at one of the game's fixed moments: at once if the player agreed to that, else after a notice.</summary>
    public void PlayInterOrAsk(string tag, string? reward = null)
    {
        if (PlayerInfoMgr.data.agreeInstantInter > 0)
            PlayInterCommon(tag);
        else if (IsInterCommonPlayable())
            UIMgr.S.OpenTopPanel(UIID.InterAdPanel, null, reward == null ? [tag] : [tag, reward]);
    }
}

/// <summary>An ad for the moment in which the game opens. It behaves and reports like one between two tasks.</summary>
public sealed class MaxAppOpenHandler() : MaxInterstitialHandler(MaxNetwork.S.AppOpenAds);
