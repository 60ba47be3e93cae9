using System.Collections.Generic;
using System.Linq;
using Tolvane;

namespace Quillmar.Game;

/// <summary>How far a factory has been rebuilt on each map.</summary>
public sealed class ResearchUpgadeRecorder : DataDirtyHandler
{
    /// <summary>The building's.</summary>
    public int id;
    /// <summary>The level of saves that knew only one map.</summary>
    [Reach(0, Define.RETROFIT_LEVL_MAX)]
    public int lvl;
    /// <summary>By map id.</summary>
    [Reach(0, Define.RETROFIT_LEVL_MAX)]
    public List<int> lvInMap = [];

    static int CurrentMap => WorldInfoMgr.data.mapData.curMapIndex;

    public int GetCurLvl() => GetLvl(CurrentMap);

    public int GetLvl(int mapId) => lvInMap.Count == 0 && mapId == 0 ? lvl : lvInMap.ElementAtOrDefault(mapId);

    /// <summary>An older release wrote an entry for every number up to the furniture town's.</summary>
    public void DropEmptyEnd() => lvInMap = lvInMap[..(lvInMap.FindLastIndex(level => level > 0) + 1)];

    public void AddUpgradeLvl()
    {
        var level = GetCurLvl() + 1;
        if (level > Define.RETROFIT_LEVL_MAX)
            return;
        SetUpgradeLvl(level);
        EventSystem.S.Send(EventID.OnBuildingRetrofit, id, level);
    }

    /// <summary>Tells nobody.</summary>
    public void SetUpgradeLvl(int level) => SetUpgradeLvl(level, CurrentMap);

    public void SetUpgradeLvl(int level, int mapId)
    {
        if (GetLvl(mapId) >= Define.RETROFIT_LEVL_MAX)
            return;
        while (lvInMap.Count <= mapId)
            lvInMap.Add(GetLvl(lvInMap.Count));
        lvInMap[mapId] = level;
        SetDataDirty();
    }
}
