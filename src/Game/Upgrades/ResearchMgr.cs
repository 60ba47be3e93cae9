using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Ends the research that is under way, also while the game was closed, and knows what rebuilt factories gain.</summary>
public sealed class ResearchMgr : TSingleton<ResearchMgr>
{
    /// <summary>Until the research is done; -1 for none.</summary>
    int m_Timer = -1;

    static ResearchData Research => WorldInfoMgr.data.researchData;

    /// <summary>Once for each first world, also after a visit to the digging ground.</summary>
    public void Init()
    {
        CheckResearchCompatibility();
        CheckResearchTime();
        EventSystem.S.UnRegister(EventID.OnResearchStart, OnResearchStart);
        EventSystem.S.Register(EventID.OnResearchStart, OnResearchStart);
    }

    /// <summary>It began, or was sped up.</summary>
    void OnResearchStart(int key, params object[] args) => CheckResearchTime();

    /// <summary>Looks every second: the time of the calendar also passes while the game stands still.</summary>
    void CheckResearchTime()
    {
        Timer.S.Cancel(m_Timer);
        m_Timer = -1;
        if (Research.itemData.GetTimeLeft() > 0)
            m_Timer = Timer.S.Post2Really(_ => CheckResearchTime(), 1);
        else
            Research.itemData.FinishCurResearch();
    }

    /// <summary>The seconds by which a rebuilt factory produces faster; 0 or less.</summary>
    public float GetCurrentProdSpdUpValue(int upgradeId, int mapId) =>
        -StarOf(TDResearchUpgradeConfTable.GetConfsByProdSpdUpId(upgradeId), mapId)?.prodSpdAdd ?? 0;

    /// <summary>What a rebuilt factory earns on top.</summary>
    public float GetCurrentIncomeUpValue(int upgradeId, int mapId) =>
        StarOf(TDResearchUpgradeConfTable.GetConfsByIncomeUpId(upgradeId), mapId)?.incomeAdd ?? 0;

    /// <summary>How far the building is rebuilt on the map.</summary>
    static TDResearchUpgradeConf? StarOf(List<TDResearchUpgradeConf>? stars, int mapId) =>
        stars != null && Research.GetUpInfo(stars[0].buildingId)?.GetLvl(mapId) is > 0 and var level && level <= stars.Count
            ? stars[level - 1] : null;

    /// <summary>In older saves factories grew without being rebuilt: they get the stars that their speed would have needed.</summary>
    static void CheckResearchCompatibility()
    {
        if (Research.rVersion > 0)
            return;
        Research.SetVersion(1);
        var upgrades = WorldInfoMgr.data.mapData.GetCurMapUpgradeData();
        foreach (var upgrade in upgrades.lstUpgradeInfo)
            if (upgrades.GetUpgradeItem(upgrade.id) is ProdSpdUpHandler)
                foreach (var star in TDResearchUpgradeConfTable.GetUpgradeIdConfs(upgrade.id)?.Values
                    ?? (IEnumerable<TDResearchUpgradeConf>)[])
                    if (star.level < upgrade.level)
                    {
                        Research.itemData.ForceAddItem(star.needResearchId);
                        Research.GetUpInfo(star.buildingId)?.SetUpgradeLvl(star.progress);
                    }
    }
}
