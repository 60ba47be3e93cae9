using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The time for which everything goes faster. It also runs while the game is closed.</summary>
public sealed class BoostData : DataDirtyHandler
{
    const int BoostsBeforeSuperBoost = 4;

    /// <summary>Up to when the time left has been counted down.</summary>
    public string lastBoostTS = "";
    public int boostLeftTime;
    public int dailyBoostCount;
    /// <summary>1 once today's fifth boost has filled up the time.</summary>
    public int dailySuperBoost;

    /// <summary>The next boost fills up the time.</summary>
    public bool IsSuperBoostNext => dailySuperBoost == 0 && dailyBoostCount >= BoostsBeforeSuperBoost;

    public void CheckOfflineTime()
    {
        var away = -SavedTime.SecondsUntil(lastBoostTS);
        // A clock that was put back gives no time.
        SetTime(boostLeftTime - (int)Math.Clamp(away, 0, Define.BOOST_DURATION_SEC_MAX));
    }

    public bool HasRoomFor(int time) => boostLeftTime + time <= Define.BOOST_DURATION_SEC_MAX;

    public int AddBoostTime(int time)
    {
        SetTime(boostLeftTime + time);
        AddDailyBoostCount();
        return boostLeftTime;
    }

    public void AddDailyBoostCount()
    {
        if (dailySuperBoost > 0)
            return;
        var isSuperBoost = IsSuperBoostNext;
        dailyBoostCount++;
        SetDataDirty();
        if (!isSuperBoost)
            return;
        dailySuperBoost++;
        SetTime(Define.BOOST_DURATION_SEC_MAX);
    }

    /// <summary>A second has passed.</summary>
    public void TickTime() => SetTime(boostLeftTime - 1);

    void SetTime(int seconds)
    {
        boostLeftTime = Math.Clamp(seconds, 0, Define.BOOST_DURATION_SEC_MAX);
        lastBoostTS = SavedTime.In(0);
        SetDataDirty();
    }

    public void ResetDaily()
    {
        (dailyBoostCount, dailySuperBoost) = (0, 0);
        SetDataDirty();
    }
}
