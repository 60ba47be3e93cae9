using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What is saved of the chopping duels.</summary>
public sealed class BattleData : DatedRoot
{
    /// <summary>The last day on which the daily things began anew.</summary>
    [Reach(-1, 100_000)]
    public int dailyRecord;
    /// <summary>The day and the week of the last rewards for the rank.</summary>
    public int passDay;
    public int passWeek;
    /// <summary>Gathered towards the next level.</summary>
    public int playerExp;
    [Reach(1, typeof(TDBattlePlayerExpConfTable))]
    public int playerLvl = 1;
    /// <summary>The duel that comes next.</summary>
    [Reach(1, typeof(TDBattleLevelConfTable))]
    public int battleLvl = 1;
    public BattleChestData chestData = new();
    public BattleEquipmentData equipmentData = new();

    public override void InitWithEmptyData() => Log.w("InitWithEmptyData");

    public override void OnDataLoadFinish()
    {
        StampFirstDay(dailyRecord);
        (passDay, passWeek) = (DayThatCanBe(passDay), Math.Min(passWeek, DayThatCanBe(int.MaxValue) / 7));
        Join(chestData).CheckUpgradeState();
        Join(equipmentData);
        CalcPlayerLvl();
        ResetDailyData();
    }

    /// <summary>Acts once a day, however often it is called.</summary>
    public void ResetDailyData()
    {
        if (dailyRecord >= GetPassDay())
            return;
        dailyRecord = GetPassDay();
        chestData.Reset();
        EventSystem.S.Send(EventID.OnBattleRankUpdate);
    }

    public int GetPassWeek() => GetPassDay() / 7;

    /// <summary>Weeks begin on the weekday on which the player came to the duels.</summary>
    public int DaysLeftOfWeek => 7 - GetPassDay() % 7;

    // Whether the reward of today or of this week is still to be taken.
    public bool CheckPassDay() => passDay < GetPassDay();
    public bool CheckPassWeek() => passWeek < GetPassWeek();

    public void RecordPassDay() => Record(ref passDay, GetPassDay());
    public void RecordPassWeek() => Record(ref passWeek, GetPassWeek());

    void Record(ref int last, int now)
    {
        last = now;
        SetDataDirty();
        EventSystem.S.Send(EventID.OnBattleRankUpdate);
    }

    public void AddPlayerExp(int exp)
    {
        playerExp += exp;
        SetDataDirty();
        CalcPlayerLvl();
    }

    /// <summary>As many levels as the experience is enough for.</summary>
    public void CalcPlayerLvl()
    {
        var before = playerLvl;
        while (TDBattlePlayerExpConfTable.GetData(playerLvl) is { needExp: > 0 and var need } && playerExp >= need)
        {
            playerExp -= need;
            playerLvl++;
        }
        if (playerLvl == before)
            return;
        SetDataDirty();
        EventSystem.S.Send(EventID.OnBattlePlayerLvlUp);
    }

    /// <summary>Fills it with the sum of what the player wears.</summary>
    public void GetPlayerAttr(BattleAttrPack pack)
    {
        pack.CleanData();
        foreach (var piece in equipmentData.lstEquipments)
        {
            pack.str += piece.str;
            pack.sta += piece.sta;
            pack.dex += piece.dex;
            pack.critRatio += (float)piece.critRatio;
            pack.recRatio += (float)piece.recoverRatio;
            pack.boostRatio += (float)piece.boostRatio;
        }
    }

    public void GoNextLevel()
    {
        if (battleLvl >= TDBattleLevelConfTable.count)
            return;
        battleLvl++;
        SetDataDirty();
    }
}

/// <summary>An entry of the rank list.</summary>
public sealed class BattleRankInfoPack
{
    public string usrName = "";
    /// <summary>The player's level.</summary>
    public int lvl;
    /// <summary>The duel that he has come to.</summary>
    public int battleLvl;
}
