using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The bonuses that come with time: drop boxes, free offers of the shop, free gems, the bike.</summary>
public sealed class BonusData : DataDirtyHandler
{
    // Times in seconds.
    const int ShopWait = 2 * 60 * 60, MgrWait = 2 * 60;

    /// <summary>Until the next drop box; 0 if one is due, -1 if the count has never begun.</summary>
    [Reach(-1, Define.DAILY_EXTRA_BONUS_DURATION_SEC)]
    public int leftBonusTime = -1;
    public int dailyCount;
    public int upgradeDailyCount;
    /// <summary>For which the upgrade panel offers no bonus.</summary>
    [Reach(-1, Define.UPGRADE_AD_DURATION_MAX)]
    public int upgradeLeftBonusTime = -1;
    /// <summary>From then on the shop gives coins again.</summary>
    public string? freeShopBonusTime = "";
    /// <summary>1 once a free manager was taken; the next ones cost an ad.</summary>
    public int hasFreeMgr;
    public int dailyMgrCount;
    public string? freeMgrBonusTime = "";
    public int dailySubscribeReward;
    public int hasGemProvider;
    /// <summary>Until the next gem.</summary>
    [Reach(0, Define.DAILY_GEM_PROVIDE_DURATION)]
    public int gemProvideTimeTick;
    /// <summary>The gems that wait to be taken.</summary>
    [Reach(0, Define.DAILY_GEM_PROVIDE_LIMIT)]
    public int gemProvideCount = Define.DAILY_GEM_PROVIDE_LIMIT;
    public int dailyTotalGemProvideCount = 20;
    /// <summary>1 once the free ride was used.</summary>
    public int firstBike;
    public int hasBoughtBike;

    /// <summary>How many of the shop's offers are free, as everybody has heard.</summary>
    int toldFree;

    public void ResetDaily()
    {
        upgradeDailyCount = 0;
        dailyCount = 0;
        dailyMgrCount = 0;
        dailySubscribeReward = 0;
        dailyTotalGemProvideCount = 0;
        EventSystem.S.Send(EventID.OnDailyBonusUpdate);
        SetDataDirty();
    }

    /// <summary>Whether a drop box is due. The wait for the very first one begins with the question.</summary>
    public bool CheckBonusTime()
    {
        if (dailyCount >= Define.DAILY_EXTRA_BONUS_LIMIT || FarmMgr.S.GetMostValuableItemPrice() <= 0)
            return false;
        if (leftBonusTime < 0)
        {
            leftBonusTime = Define.DAILY_EXTRA_BONUS_DURATION_SEC;
            SetDataDirty();
        }
        return leftBonusTime == 0;
    }

    /// <summary>A second has passed.</summary>
    public void OnTimerTick(int count)
    {
        if (leftBonusTime <= 0 || dailyCount >= Define.DAILY_EXTRA_BONUS_LIMIT)
            return;
        leftBonusTime--;
        SetDataDirty();
        if (leftBonusTime == 0)
            EventSystem.S.Send(EventID.OnDailyBonusUpdate);
    }

    /// <summary>A drop box was taken.</summary>
    public void AddDailyCount()
    {
        dailyCount++;
        ResetBonusTimeByOvertime();
    }

    /// <summary>The wait for the next drop box begins.</summary>
    public void ResetBonusTimeByOvertime()
    {
        leftBonusTime = Define.DAILY_EXTRA_BONUS_DURATION_SEC;
        EventSystem.S.Send(EventID.OnDailyBonusUpdate);
        SetDataDirty();
    }

    /// <summary>Each one of the day locks the next for longer.</summary>
    public void AddUpgradeDailyCount()
    {
        upgradeDailyCount++;
        upgradeLeftBonusTime = Math.Min(upgradeDailyCount * Define.UPGRADE_AD_DURATION, Define.UPGRADE_AD_DURATION_MAX);
        SetDataDirty();
    }

    public void TickUpgradeLeftTime()
    {
        upgradeLeftBonusTime = Math.Max(0, upgradeLeftBonusTime - 1);
        SetDataDirty();
    }

    // Below 0 once the time has come.
    public int GetShopFreeBonusLeftTime() => (int)this.SecondsUntil(ref freeShopBonusTime, ShopWait);
    public int GetMgrFreeBonusLeftTime() => (int)this.SecondsUntil(ref freeMgrBonusTime, MgrWait);

    /// <summary>Tells once of each thing that the shop has for free.</summary>
    public void CheckShopBonusFree()
    {
        var free = (GetShopFreeBonusLeftTime() <= 0 ? 1 : 0) + (GetMgrFreeBonusLeftTime() <= 0 ? 1 : 0);
        if (free <= toldFree)
            return;
        toldFree = free;
        EventSystem.S.Send(EventID.OnUpdateShopFree);
    }

    public void SetFreeBonusTime()
    {
        freeShopBonusTime = SavedTime.In(ShopWait);
        toldFree = 0;
        SetDataDirty();
    }

    public void SetMgrFreeBonusTime()
    {
        hasFreeMgr = 1;
        dailyMgrCount++;
        freeMgrBonusTime = SavedTime.In(MgrWait);
        toldFree = 0;
        SetDataDirty();
    }

    public void SetSubscribeRewardState()
    {
        dailySubscribeReward = 1;
        SetDataDirty();
    }

    public void SetGemProviderState()
    {
        if (hasGemProvider != 0)
            return;
        hasGemProvider = 1;
        SetDataDirty();
    }

    /// <summary>Else enough gems wait, or there are no more today.</summary>
    public bool isGemBeingMade => hasGemProvider != 0 && gemProvideCount < Define.DAILY_GEM_PROVIDE_LIMIT
        && dailyTotalGemProvideCount < Define.DAILY_GEM_PROVIDE_TOTAL;

    /// <summary>A second has passed in the gem workshop.</summary>
    public void CheckGemProvideCount()
    {
        if (!isGemBeingMade)
            return;
        gemProvideTimeTick--;
        if (gemProvideTimeTick <= 0)
        {
            gemProvideCount++;
            dailyTotalGemProvideCount++;
            gemProvideTimeTick = Define.DAILY_GEM_PROVIDE_DURATION;
            EventSystem.S.Send(EventID.OnGemProvideStartTick);
        }
        SetDataDirty();
    }

    /// <summary>Takes all gems that wait.</summary>
    public int GetGemProvideBonus()
    {
        if (gemProvideCount <= 0)
            return 0;
        var gems = gemProvideCount;
        (gemProvideCount, gemProvideTimeTick) = (0, Define.DAILY_GEM_PROVIDE_DURATION);
        SetDataDirty();
        return gems;
    }

    public void SetFirstBikeState()
    {
        firstBike = 1;
        SetDataDirty();
    }

    public void SetBikeBoughtState()
    {
        if (hasBoughtBike != 0)
            return;
        hasBoughtBike = 1;
        SetDataDirty();
        EventSystem.S.Send(EventID.OnPlayerRide, true);
    }
}
