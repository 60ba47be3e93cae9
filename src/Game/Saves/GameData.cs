using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What belongs to the player and to no map.</summary>
public sealed class GameData : DatedRoot
{
    /// <summary>When he last played, as a time stamp in milliseconds.</summary>
    public string lastPlayTimeString = "0";
    /// <summary>The last day on which the daily things began anew.</summary>
    [Reach(-1, 100_000)]
    public int passDay = -1;
    public int dailyAdCount;
    public int playAdTotalCount;
    /// <summary>The ads of today that he watched when there was nothing to sign.</summary>
    public int dailySignedAdCount;
    /// <summary>The offer that was shown today; -1 for none.</summary>
    public int promotedLevel = -1;
    public GuideData guideData = new();
    public BonusData bonusData = new();
    public SignData signData = new();
    public AdPromoData adPromoData = new();
    public DigData digData = new();
    /// <summary>1 once he agreed to ads that come without a question.</summary>
    public int agreeInstantInter;

    /// <summary>The time away that nobody has rewarded yet: the seconds for the forests, and the minutes for the furniture town.</summary>
    public long unpaidOfflineSec;
    [Reach(0, Define.OFFLINE_MAX_SEC / 60)]
    public int unpaidFurnitureMin;

    public override void InitWithEmptyData() => Log.w("InitWithEmptyData");

    public override void OnDataLoadFinish()
    {
        LoadSubData();
        ResetDailyData();
    }

    public void LoadSubData()
    {
        StampFirstDay(passDay);
        signData.signDay = DayThatCanBe(signData.signDay);
        Join(guideData);
        Join(bonusData);
        Join(signData);
        Join(adPromoData);
        Join(digData).LoadData();
        SetDataDirty();
    }

    /// <summary>Acts once a day, however often it is called.</summary>
    public void ResetDailyData()
    {
        if (passDay >= GetPassDay())
            return;
        passDay = GetPassDay();
        (promotedLevel, dailySignedAdCount, dailyAdCount) = (-1, 0, 0);
        bonusData.ResetDaily();
        signData.ResetDaily();
        adPromoData.ResetDaily();
        digData.ResetDailyData();
        SetDataDirty();
    }

    /// <summary>Never goes back, except from a day that a wrong clock has shown.</summary>
    public void SetLastPlayTime(string time)
    {
        var passed = SavedTime.SecondsSinceStamp(lastPlayTimeString) - SavedTime.SecondsSinceStamp(time);
        if (passed <= 0 && passed >= -TimeSpan.FromDays(WrongClockDays).TotalSeconds)
            return;
        lastPlayTimeString = time;
        SetDataDirty();
    }

    public void SetUnpaidOfflineSec(long seconds)
    {
        unpaidOfflineSec = seconds;
        SetDataDirty();
    }

    public void SetUnpaidFurnitureMin(int minutes)
    {
        unpaidFurnitureMin = minutes;
        SetDataDirty();
    }

    public void AddPlayAdCount()
    {
        playAdTotalCount++;
        dailyAdCount++;
        SetDataDirty();
        EventSystem.S.Send(EventID.OnAdPlayed);
    }

    public void AddSignedAdCount()
    {
        dailySignedAdCount++;
        SetDataDirty();
    }

    public void SetPromotedLevel(int val)
    {
        promotedLevel = val;
        SetDataDirty();
    }

    public void SetAgreeInstantInterAd()
    {
        agreeInstantInter = 1;
        SetDataDirty();
    }
}
