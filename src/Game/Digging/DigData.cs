using System;
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What is saved of the digging game. Its energy comes back wherever the player is.</summary>
public sealed class DigData : DataDirtyHandler
{
    /// <summary>The deepest one reached; the next visit begins there.</summary>
    [Reach(1, typeof(TDDigLevelInfoTable))]
    public int digLevel = 1;
    [Reach(1, typeof(TDDigUpgradeInfoTable))]
    public int diggerHeadLevel = 1;
    [Reach(1, typeof(TDDigUpgradeInfoTable))]
    public int cleanerHeadLevel = 1;
    /// <summary>An ad can raise it above the full amount, and the last stone may take more than there was.</summary>
    [Reach(-DigDefine.MAX_ENERGY, int.MaxValue / 2)]
    public int diggerEnergy = DigDefine.MAX_ENERGY;
    public int dailyRemainAdMineTimes = DigDefine.DAILY_MINE_TIMES;
    public int dailyRemainAdOilTimes = DigDefine.DAILY_OIL_TIMES;
    /// <summary>The time stamp from which the next step counts; empty while there is all energy.</summary>
    public string lastRecoverEnergyTime = "";
    /// <summary>What upgrades are paid with.</summary>
    public int diggerMineCount;
    public List<DigMinePieceData> lstMinePieceData = [];
    /// <summary>The deepest floor whose crystal was taken: it does not grow again.</summary>
    [Reach(0, typeof(TDDigLevelInfoTable))]
    public int crystalLevel;

    int m_RecoverTimer;

    public void LoadData()
    {
        digLevel = Math.Max(1, digLevel);
        diggerHeadLevel = Math.Max(1, diggerHeadLevel);
        cleanerHeadLevel = Math.Max(1, cleanerHeadLevel);
        SetDataDirty();
        if (m_RecoverTimer > 0)
            Timer.S.Cancel(m_RecoverTimer);
        m_RecoverTimer = Timer.S.Post2Scale(OnTimeCheck, 1, -1);
    }

    public void OnTimeCheck(int count)
    {
        if (string.IsNullOrEmpty(lastRecoverEnergyTime))
            return;
        var passed = (long)(SavedTime.SecondsSinceStamp(lastRecoverEnergyTime) ?? -1);
        if (passed < 0)
        {
            // The player has put his clock back, or the time stamp is damaged.
            (lastRecoverEnergyTime, passed) = (CustomExtensions.GetTimeStamp(), 0);
            SetDataDirty();
        }
        for (; passed > DigDefine.ENERGY_RECOVER_TIME && lastRecoverEnergyTime != ""; passed -= DigDefine.ENERGY_RECOVER_TIME)
            RecoverEnergy();
        EventSystem.S.Send(DigEvt.OnDigEnergyTick, lastRecoverEnergyTime == "" ? 0 : (int)(DigDefine.ENERGY_RECOVER_TIME - passed));
    }

    void RecoverEnergy()
    {
        diggerEnergy += DigDefine.ENERGY_RECOVER_COUNT;
        lastRecoverEnergyTime = CustomExtensions.GetTimeStamp();
        if (diggerEnergy > DigDefine.MAX_ENERGY)
            (diggerEnergy, lastRecoverEnergyTime) = (DigDefine.MAX_ENERGY, "");
        SetDataDirty();
        EventSystem.S.Send(DigEvt.OnDigEnergyForceUpdate, diggerEnergy);
    }

    /// <summary>An ad has filled the tank, also over its edge.</summary>
    public void AddEnergy(int count)
    {
        SetEnergy(diggerEnergy + count);
        EventSystem.S.Send(DigEvt.OnDigEnergyForceUpdate, diggerEnergy);
    }

    public void SetEnergy(int energy)
    {
        diggerEnergy = energy;
        if (energy >= DigDefine.MAX_ENERGY)
            lastRecoverEnergyTime = "";
        else if (lastRecoverEnergyTime == "")
            lastRecoverEnergyTime = CustomExtensions.GetTimeStamp();
        SetDataDirty();
    }

    /// <summary>False, and nothing changes, if the player does not have as much as he is to pay.</summary>
    public bool AddMineCount(int count)
    {
        if (diggerMineCount + count < 0)
            return false;
        diggerMineCount += count;
        SetDataDirty();
        EventSystem.S.Send(DigEvt.OnDigMineUpdate, diggerMineCount);
        return true;
    }

    public void AddMinePieceData(int uid, int type, int price, int level)
    {
        lstMinePieceData.Add(new() { uid = uid, type = type, price = price, level = level });
        SetDataDirty();
    }

    public void RemovePiece(int uid)
    {
        var place = lstMinePieceData.FindIndex(piece => piece.uid == uid);
        if (place < 0)
            return;
        lstMinePieceData.RemoveAt(place);
        SetDataDirty();
    }

    public void ClearPieceData() => ReplacePieces([]);

    public void ReplacePieces(List<DigMinePieceData> pieces)
    {
        lstMinePieceData = pieces;
        SetDataDirty();
    }

    public void TakeCrystal(int level)
    {
        crystalLevel = Math.Max(crystalLevel, level);
        SetDataDirty();
    }

    public void UseDailyRemainAdMineTimes() => Change(ref dailyRemainAdMineTimes, -1);
    public void UseDailyRemainAdOilTimes() => Change(ref dailyRemainAdOilTimes, -1);
    public void UpgradeDigger() => Change(ref diggerHeadLevel, 1);
    public void UpgradeCleaner() => Change(ref cleanerHeadLevel, 1);

    void Change(ref int number, int change)
    {
        number += change;
        SetDataDirty();
    }

    /// <summary>Never goes back up.</summary>
    public void SetDigLevel(int lv)
    {
        if (lv < digLevel)
            return;
        digLevel = lv;
        SetDataDirty();
    }

    public void ResetDailyData()
    {
        dailyRemainAdMineTimes = DigDefine.DAILY_MINE_TIMES;
        dailyRemainAdOilTimes = DigDefine.DAILY_OIL_TIMES;
        SetDataDirty();
    }

    /// <summary>All but the depth and the pieces begins anew.</summary>
    public void ResetData()
    {
        (diggerHeadLevel, cleanerHeadLevel, diggerMineCount) = (1, 1, 0);
        SetEnergy(DigDefine.MAX_ENERGY);
        ResetDailyData();
    }
}
