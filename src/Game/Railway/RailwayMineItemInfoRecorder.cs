using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>An ore mine. At level 0 it pays nothing.</summary>
public sealed class RailwayMineItemInfoRecorder : DataDirtyHandler
{
    const long EnoughOre = 9_999_999_999_999;

    public int id;
    [Reach(0, nameof(TopLevel))]
    public int lvl;
    /// <summary>When the next level is reached; empty if the mine is not being upgraded.</summary>
    public string? upgradeFinishTimestamp;

    public TDRailwayMineConf? GetConf() => TDRailwayMineConfTable.GetConfByIndexLvl(id, lvl);
    /// <summary>-1 for a mine that does not exist.</summary>
    public int TopLevel => (TDRailwayMineConfTable.GetLvlConfs(id)?.Count ?? 0) - 1;

    public bool IsLevelMax() => lvl >= TopLevel;

    /// <summary>The miners are on their way to the next level.</summary>
    public bool IsUpgrading() => !string.IsNullOrEmpty(upgradeFinishTimestamp);

    /// <summary>The next level could begin now.</summary>
    public bool IsAffordable() => !IsUpgrading() && !IsLevelMax() && GetConf() is { } conf
        && PackMgr.S.GetPlayerPackItemCurrent((ItemTypeEnum)conf.upgradeCostType) >= conf.upgradeCostVal;

    public void AddLvl()
    {
        if (IsLevelMax())
            return;
        lvl++;
        SetDataDirty();
    }

    public void SetUpgradeTime(string time)
    {
        upgradeFinishTimestamp = time;
        SetDataDirty();
    }

    /// <summary>True if that ends the upgrade.</summary>
    public bool BoostUpgradeTime(int sec)
    {
        if (SavedTime.Read(upgradeFinishTimestamp) is not { } finish)
            return false;
        finish = finish.AddSeconds(-sec);
        var isOver = finish <= Clock.UtcTime;
        SetUpgradeTime(isOver ? "" : SavedTime.Write(finish));
        return isOver;
    }

    /// <summary>A second has passed.</summary>
    public void GenProfit()
    {
        if (lvl > 0 && GetConf() is { } conf
        && PackMgr.S.GetPlayerPackItemCurrent(ItemTypeEnum.Ore) <= EnoughOre)
            PackMgr.S.AddPlayerItem(conf.profit, ItemTypeEnum.Ore);
    }
}
