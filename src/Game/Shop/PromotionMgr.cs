using System;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Offers that come at fitting moments: gift bags to those who watch ads, better gear to those who use theirs.</summary>
public sealed class PromotionMgr : TSingleton<PromotionMgr>
{
    const int None = -1, BigBag = 0, SmallBag = 1;
    const int BagGuide = 13;
    const int ChopsForOffer = 5, FullPacksForOffer = 3, DailyOffers = 2;
    const float SpeedOfferSeconds = 180;
    /// <summary>So long the player has a great moment, or the last offer, to himself.</summary>
    const double MomentSeconds = 60, OfferSeconds = 90;

    /// <summary>The bag that waits to be offered.</summary>
    int m_PromotionLevel = None;
    int m_PlayerChopCount, m_PlayerBagCount;
    /// <summary>-1 once the player cannot become faster.</summary>
    int m_PlayerSpdTimer = -1;
    bool isListening;
    double lastOffer = -OfferSeconds;

    /// <summary>When the player last reached or bought something great, or learned something.</summary>
    public double lastMoment { get; private set; } = -MomentSeconds;

    /// <summary>Members run at full speed anyway.</summary>
    public bool canBeFaster => !IapRewardMgr.S.IsSubscribed && !IsBest(static role => role.spdUpId);

    static GameData Player => PlayerInfoMgr.data;

    /// <summary>With the first world, and again after each visit to the digging ground.</summary>
    public void Init()
    {
        if (!isListening)
        {
            EventSystem.S.Register(EventID.OnAdPlayed, OnAdPlayed);
            foreach (var moment in (EventID[])[EventID.OnBuildingUnlock, EventID.OnMapStarLevelUp])
                EventSystem.S.Register(moment, OnGreatMoment);
            EventSystem.S.Register(EngineEventID.OnGuideFinish, OnGreatMoment);
        }
        isListening = true;
        if (m_PlayerSpdTimer < 0 && canBeFaster)
            m_PlayerSpdTimer = Timer.S.Post2Really(OnPlayerSpdPromoTick, SpeedOfferSeconds, -1);
    }

    /// <summary>What the map does not have yet can still become better.</summary>
    static bool IsBest(Func<TDRoleConf, int> upgrade) =>
        TDRoleConfTable.GetData(Define.PLAYER_ROLE_ID) is { } role
            && WorldInfoMgr.data.mapData.GetCurMapUpgradeData().GetUpgradeItem(upgrade(role))?.IsLevelMax() == true;

    void OnGreatMoment(int key, params object[] args) => lastMoment = Clock.RealNow;

    bool isCalm => Clock.RealNow - lastMoment >= MomentSeconds && Clock.RealNow - lastOffer >= OfferSeconds;

    bool isUndisturbed => isCalm && !FarmMgr.S.IsSubUIOpened() && GuideMgr.S.runningSteps.Count == 0;

    /// <summary>A question that a great moment gives rise to: first the player enjoys the moment, and any guide to it.</summary>
    public void AskLater(Action ask)
    {
        var timer = -1;
        timer = Timer.S.Post2Really(_ =>
        {
            if (!isUndisturbed)
                return;
            Timer.S.Cancel(timer);
            lastOffer = Clock.RealNow;
            ask();
        }, 1, -1);
    }

    void Offer(UIID panel)
    {
        lastOffer = Clock.RealNow;
        UIMgr.S.OpenPanel(panel);
    }

    void OnAdPlayed(int key, params object[] args)
    {
        // Before he has signed in he has another reason to watch ads.
        if (!Player.signData.CanSign())
            Player.AddSignedAdCount();
        if (Player.dailySignedAdCount is 1 or 2 && Player.promotedLevel < BigBag)
            m_PromotionLevel = BigBag;
        else if (Player.dailySignedAdCount is >= 3 and <= 5 && Player.promotedLevel <= BigBag)
            m_PromotionLevel = SmallBag;
    }

    /// <summary>A panel has closed: an offer that waits may be shown, unless a reward or another window has taken its place.</summary>
    public void CheckPromotionLevel()
    {
        if (m_PromotionLevel == None || !isCalm || FarmMgr.S.IsSubUIOpened() || !GuideMgr.S.IsGuideFinish(BagGuide))
            return;
        var (product, panel) = m_PromotionLevel == BigBag ? ("1012", UIID.PromotionBagBigPanel) : ("1011", UIID.PromotionBagSmallPanel);
        if (!IapRewardMgr.HasBought(product) && LocalStore.GetWait(product) == 0)
            Offer(panel);
        Player.SetPromotedLevel(m_PromotionLevel);
        m_PromotionLevel = None;
    }

    /// <summary>The player has used up a tree.</summary>
    public void AddPlayerChopPromoCount() =>
        Count(ref m_PlayerChopCount, ChopsForOffer, role => role.toolUpId,
            Player.adPromoData.promoChopCount, Player.adPromoData.AddPromoChop, UIID.PromotionAdChopPanel);

    /// <summary>The player's pack has become full.</summary>
    public void AddPlayerBagPromoCount() =>
        Count(ref m_PlayerBagCount, FullPacksForOffer, role => role.packUpId,
            Player.adPromoData.promoBagCount, Player.adPromoData.AddPromoBag, UIID.PromotionAdBagPanel);

    /// <summary>Offers the better thing when the old one was used often enough, but never over another panel or a guide.</summary>
    void Count(ref int count, int enough, Func<TDRoleConf, int> upgrade, int shownToday, Action remember, UIID panel)
    {
        if (WorldInfoMgr.data.mapData.GetCurMapBuildingData()
            .GetBuildingLockData(NamedBuildings.FirstDebarker) is not { unlocked: > 0 } || IsBest(upgrade))
            return;
        count++;
        if (count < enough || shownToday >= DailyOffers || !isUndisturbed)
            return;
        count = 0;
        remember();
        Offer(panel);
    }

    void OnPlayerSpdPromoTick(int count)
    {
        if (canBeFaster)
        {
            EventSystem.S.Send(EventID.OnPromoAdSpd);
            return;
        }
        Timer.S.Cancel(m_PlayerSpdTimer);
        m_PlayerSpdTimer = -1;
    }
}
