using System.Collections.Generic;
using System.Linq;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A star of a factory: the upgrade level and the research that open it, and what it brings in all.</summary>
public class TDResearchUpgradeConf : TableRow<TDResearchUpgradeConf>
{
    /// <summary>The number of the star.</summary>
    public int progress { get; private set; }
    public int buildingId { get; private set; }
    /// <summary>The upgrade of the building's speed.</summary>
    public int upgradeId { get; private set; }
    /// <summary>The upgrade of the building's income.</summary>
    public int bindUpgradeId { get; private set; }
    /// <summary>The speed level that opens the star.</summary>
    public int level { get; private set; }
    /// <summary>The speed cannot go beyond this level without the next star.</summary>
    public int nextLimitLevel { get; private set; }
    public string newPrefab { get; private set; } = "";
    public int needResearchId { get; private set; }
    public int costType { get; private set; }
    public int cost { get; private set; }
    public string buildIcon { get; private set; } = "";
    public string nextBuildIcon { get; private set; } = "";
    /// <summary>Seconds that each cycle becomes shorter.</summary>
    public float prodSpdAdd { get; private set; }
    public float incomeAdd { get; private set; }
}

/// <summary>The research level of a building or upgrade is the number of its row in the file, from 1.</summary>
public class TDResearchUpgradeConfTable : Table<TDResearchUpgradeConf>
{
    static readonly View<Dictionary<int, List<TDResearchUpgradeConf>>>
        m_DictProdSpdConf = new(rows => rows.ListsBy(row => row.upgradeId)),
        m_DictIncomeConf = new(rows => rows.ListsBy(row => row.bindUpgradeId)),
        m_DictBuildingConf = new(rows => rows.ListsBy(row => row.buildingId));

    static readonly View<Dictionary<int, Dictionary<int, TDResearchUpgradeConf>>> m_DictUpgradeConf =
        new(_ => m_DictProdSpdConf.Value.ToDictionary(upgrade => upgrade.Key, upgrade => upgrade.Value.FirstBy(row => row.level)));

    public static Dictionary<int, TDResearchUpgradeConf>? GetUpgradeIdConfs(int upgradeId) =>
        m_DictUpgradeConf.Value.GetValueOrDefault(upgradeId);
    public static TDResearchUpgradeConf? GetConfById(int upgradeId, int level) => GetUpgradeIdConfs(upgradeId)?.GetValueOrDefault(level);

    /// <summary>The star that opens at this speed level or, if there is none, the next one.</summary>
    public static TDResearchUpgradeConf? GetNextLevelConfById(int upgradeId, int level) =>
        GetConfsByProdSpdUpId(upgradeId)?.Find(row => row.level >= level);

    /// <summary>The star that a speed level needs.</summary>
    public static TDResearchUpgradeConf? GetLastLevelConfById(int upgradeId, int level) =>
        GetConfsByProdSpdUpId(upgradeId)?.Find(row => row.level < level && level <= row.nextLimitLevel);

    public static List<TDResearchUpgradeConf>? GetConfsByProdSpdUpId(int upId) => m_DictProdSpdConf.Value.GetValueOrDefault(upId);
    public static List<TDResearchUpgradeConf>? GetConfsByIncomeUpId(int upId) => m_DictIncomeConf.Value.GetValueOrDefault(upId);
    public static List<TDResearchUpgradeConf>? GetConfsByBuildingId(int buildingId) =>
        m_DictBuildingConf.Value.GetValueOrDefault(buildingId);

    public static TDResearchUpgradeConf? GetConfByProdSpdUpId(int upId, int researchLvl) =>
        GetConfsByProdSpdUpId(upId)?.ElementAtOrDefault(researchLvl - 1);
    public static TDResearchUpgradeConf? GetConfByIncomeUpId(int upId, int researchLvl) =>
        GetConfsByIncomeUpId(upId)?.ElementAtOrDefault(researchLvl - 1);
    public static TDResearchUpgradeConf? GetConfByBuildingId(int buildingId, int researchLvl) =>
        GetConfsByBuildingId(buildingId)?.ElementAtOrDefault(researchLvl - 1);
}
