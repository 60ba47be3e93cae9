using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What is saved of the railway.</summary>
public sealed class RailwayData : DatedRoot
{
    const int DailyFuelSupplies = 5;

    /// <summary>The last day on which the daily things began anew.</summary>
    [Reach(-1, 100_000)]
    public int passDay = -1;
    public RailroadData railroadData = new();
    public RailWagonData wagonData = new();
    public RailwayStageData stageData = new();
    public RailwayUpgradeData upgradeData = new();
    public RailwayMineData mineData = new();
    public bool unlocked;
    /// <summary>The stage, from 1 on.</summary>
    [Reach(1, typeof(TDRailwayLevelConfTable))]
    public int railwayMapIndex = 1;
    /// <summary>How often all stages have been finished.</summary>
    public int railwayMapRound;
    [Reach(1, typeof(TDRailwayUpgradeConfTable))]
    public int railwayLevel = 1;
    public double fuelNum = Define.RAILWAY_FUEL_MAX;
    /// <summary>How often an ad still brings fuel today.</summary>
    public int dailyFuelSupplyLeft = DailyFuelSupplies;

    public override void InitWithEmptyData() => Log.w("InitWithEmptyData");

    public override void OnDataLoadFinish()
    {
        StampFirstDay(passDay);
        foreach (var records in (DataDirtyHandler[])[stageData, railroadData, wagonData, upgradeData, mineData])
            Join(records);
    }

    /// <summary>Acts once a day, however often it is called.</summary>
    public void ResetDailyData()
    {
        if (passDay >= GetPassDay())
            return;
        (passDay, dailyFuelSupplyLeft) = (GetPassDay(), DailyFuelSupplies);
        SetDataDirty();
    }

    public void SetUnlock()
    {
        if (!unlocked)
        {
            unlocked = true;
            SetDataDirty();
        }
        EventSystem.S.Send(EventID.OnRailwayUnlocked);
    }

    public bool IsLevelMax() => railwayLevel >= TDRailwayUpgradeConfTable.count;

    public void AddRailwayLvl()
    {
        if (IsLevelMax())
            return;
        railwayLevel++;
        SetDataDirty();
        EventSystem.S.Send(EventID.OnRailwayLvlUp);
    }

    public bool IsFuelEnough(double cost) => fuelNum >= Math.Abs(cost);

    public void AddFuelNum(double val)
    {
        if (val == 0)
            return;
        fuelNum = Math.Clamp(fuelNum + val, 0, Define.RAILWAY_FUEL_MAX);
        SetDataDirty();
        EventSystem.S.Send(EventID.OnFuelUpdate);
    }

    public void SupplyFuelByAd()
    {
        if (dailyFuelSupplyLeft <= 0)
            return;
        dailyFuelSupplyLeft--;
        SetDataDirty();
    }

    public bool IsMapLvlMax() => railwayMapIndex >= TDRailwayLevelConfTable.count;

    /// <summary>After the last stage comes the first.</summary>
    public void AddMapLvl()
    {
        (railwayMapIndex, railwayMapRound) = IsMapLvlMax() ? (1, railwayMapRound + 1) : (railwayMapIndex + 1, railwayMapRound);
        SetDataDirty();
    }

    /// <summary>A new stage begins with new track.</summary>
    public void ResetMapData()
    {
        stageData.SetLastExpandNodeId("");
        wagonData.SetWagonLastPosId("");
        railroadData.CleanRoadData();
    }
}
