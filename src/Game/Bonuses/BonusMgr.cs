using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// What comes with time, counted by one beat a second: the boost, drop boxes, free gems, the rented bike and the daily gifts.
/// </summary>
public sealed partial class BonusMgr : TSingleton<BonusMgr>
{
    const float BoostedPace = 1.5f;

    /// <summary>The beat; -1 before the first world.</summary>
    int m_BoostTimer = -1;
    /// <summary>While it runs, no upgrade is offered for an ad; else -1.</summary>
    int m_LimitAdBonusTimer = -1;
    /// <summary>What is left of the rent, in seconds.</summary>
    int m_BikeTimeTick;

    static BoostData Boost => WorldInfoMgr.data.boostData;
    static BonusData Bonus => PlayerInfoMgr.data.bonusData;

    /// <summary>With the first world, and again after each visit to the digging ground.</summary>
    public void Init()
    {
        CheckBoostTime();
        if (m_BoostTimer > 0)
            return;
        m_BoostTimer = Timer.S.Post2Really(OnTimerTick, 1, -1);
        EventSystem.S.Register(EventID.OnDailyBonusUpdate, OnDailyBonusUpdate);
        InitSignIn();
        EventSystem.S.Register(EventID.OnDailyBonusUpdate, CheckDailyReward);
        EventSystem.S.Register(EventID.OnUpdateSubscribe, CheckDailyReward);
        IapRewardMgr.S.GetSubscribeReward();
        Rewards.PayLeftovers();
    }

    static void CheckDailyReward(int key, params object[] args) => IapRewardMgr.S.GetSubscribeReward();

    /// <summary>Everything runs faster while boost time is left.</summary>
    public void CheckBoostTime()
    {
        var isBoosted = Boost.boostLeftTime > 0;
        if (isBoosted == Clock.Scale > 1)
            return;
        Clock.Scale = isBoosted ? BoostedPace : 1;
        EventSystem.S.Send(EventID.OnBoostStateChange, isBoosted);
    }

    void OnTimerTick(int count)
    {
        if (Boost.boostLeftTime > 0)
        {
            Boost.TickTime();
            CheckBoostTime();
        }
        if (Bonus.upgradeLeftBonusTime > 0)
            Bonus.TickUpgradeLeftTime();
        Bonus.CheckShopBonusFree();
        Bonus.CheckGemProvideCount();
        CheckBikeTime();
        Bonus.OnTimerTick(count);
        CheckBoxTime();
        if (isSignInDue)
            OfferSignIn();
    }

    /// <summary>For three minutes.</summary>
    public void RentBike()
    {
        Bonus.SetFirstBikeState();
        EventSystem.S.Send(EventID.OnPlayerRide, true);
        m_BikeTimeTick = Define.BIKE_AD_RIDE_TIME;
    }

    void CheckBikeTime()
    {
        if (Bonus.hasBoughtBike != 0 || m_BikeTimeTick <= 0)
            return;
        m_BikeTimeTick--;
        if (m_BikeTimeTick == 0)
            EventSystem.S.Send(EventID.OnPlayerRide, false);
    }

    /// <summary>Puts the player back on his bike.</summary>
    public void CheckBikeState()
    {
        if (m_BikeTimeTick > 0 || Bonus.hasBoughtBike > 0)
            EventSystem.S.Send(EventID.OnPlayerRide, true);
    }

    /// <summary>Pays the gems that wait in the workshop.</summary>
    public void TakeBonusGemProvided()
    {
        if (Bonus.hasGemProvider == 0 || Bonus.GetGemProvideBonus() is not (> 0 and var gems))
            return;
        PackMgr.S.AddPlayerItem(gems, ItemTypeEnum.Gem);
        if (FarmMgr.S.TrsPlayer is { } player)
            WorldNormalUIPanel.S.ShowPropReward(player.Position, ItemTypeEnum.Gem, gems);
        EventSystem.S.Send(EventID.OnGemProvidedTaken);
        GameReports.Send(Define.EVENT_TAKE_BONUS_GEM, ("p_bonus", gems),
            ("p_current_gem", PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Gem)),
            ("p_total_gem", WorldInfoMgr.data.packData.totalGetGem));
    }

    /// <summary>For half a minute no upgrade is offered for an ad.</summary>
    public void TrySetOverLimitBonusLock()
    {
        if (m_LimitAdBonusTimer < 0)
            m_LimitAdBonusTimer = Timer.S.Post2Really(_ => m_LimitAdBonusTimer = -1, Define.REWARD_AD_FREE_CD);
    }

    /// <summary>Upgrades may be offered for an ad.</summary>
    public bool IsPriceInLimitBonus(AbstractUpgradeHandler? handler = null) => m_LimitAdBonusTimer < 0;
}
