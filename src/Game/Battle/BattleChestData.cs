using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The chests that equipment comes from.</summary>
public sealed class BattleChestData : DataDirtyHandler
{
    const int DailySupply = 10;

    /// <summary>Better chests hold better equipment.</summary>
    [Reach(1, typeof(TDBattleChestConfTable))]
    public int chestLevel = 1;
    /// <summary>What equipment is broken down to, and what better chests cost.</summary>
    public int chestPiece;
    public int chestCount = 25;
    public int chestOpenCount;
    /// <summary>When the chests reach the next level; none if they are not being improved.</summary>
    public string? chestUpOverTime;
    /// <summary>How often an ad still brings chests today.</summary>
    public int chestSupplyLeft = DailySupply;
    /// <summary>Out of the last chest. The player has not decided about it yet.</summary>
    public BattleEquipmentInfoRecorder? found;

    public void AddChestCount(int count) => Add(ref chestCount, count, EventID.OnBattleChestCountUpdate);
    public void AddChestPiece(int count) => Add(ref chestPiece, count, EventID.OnBattleChestTokenUpdate);

    void Add(ref int number, int change, EventID changed)
    {
        if (change == 0)
            return;
        number = Math.Max(0, number + change);
        SetDataDirty();
        EventSystem.S.Send(changed);
    }

    public void SetUpgradeOverTime(string? time)
    {
        chestUpOverTime = time;
        SetDataDirty();
    }

    /// <summary>0 if the chests are not being improved, below 0 once the time is over.</summary>
    public int GetLeftUpgradeSec() =>
        (int)this.SecondsUntil(ref chestUpOverTime,
            TDBattleChestConfTable.GetLevelChestConf(chestLevel)?.needTime ?? double.PositiveInfinity);

    public void CheckUpgradeState()
    {
        if (string.IsNullOrEmpty(chestUpOverTime) || GetLeftUpgradeSec() > 0)
            return;
        chestLevel++;
        SetUpgradeOverTime(null);
        EventSystem.S.Send(EventID.OnBattleChestTokenUpdate);
    }

    public void BoostUpgradeTime(int sec)
    {
        if (SavedTime.Read(chestUpOverTime) is { } over)
            SetUpgradeOverTime(SavedTime.Write(over.AddSeconds(-sec)));
    }

    public bool TakeSupply()
    {
        if (chestSupplyLeft <= 0)
            return false;
        chestSupplyLeft--;
        SetDataDirty();
        return true;
    }

    public void SetFound(BattleEquipmentInfoRecorder? piece)
    {
        found = piece;
        SetDataDirty();
    }

    public void AddChestOpenCount()
    {
        chestOpenCount++;
        SetDataDirty();
    }

    /// <summary>A new day.</summary>
    public void Reset()
    {
        chestSupplyLeft = DailySupply;
        SetDataDirty();
    }
}
