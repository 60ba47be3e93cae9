/*
 * Keeps the saved records of the hometown's buildings, found by id through an index over the list.
 * HometownMgr calls CheckProdTime each second to pay what is due.
 */
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

public sealed class HometownBuildData : DataDirtyHandler
{
    public List<HometownBuildingInfoRecorder> lstDatas = [];

    readonly RecordIndex<int, HometownBuildingInfoRecorder> m_Datas;

    public HometownBuildData() => m_Datas = new(this, () => lstDatas, building => building.id);

    public Dictionary<int, HometownBuildingInfoRecorder> GetMap() => m_Datas.Map;

    /// <summary>Made, locked, if it is missing.</summary>
    public HometownBuildingInfoRecorder GetData(int id) => m_Datas.Find(id) ?? m_Datas.Add(new() { id = id });

    public bool IsBuildUnlocked() => lstDatas.Exists(building => building.unlockState > 0);

    /// <summary>A second has passed.</summary>
    public void CheckProdTime()
    {
        // IsFullProd comes first: it is also true without a configuration, so such buildings are
        // passed over. One call adds one period at most; CheckOfflineProduction makes up for
        // longer gaps.
        foreach (var building in lstDatas)
            if (building.unlockState != 0 && !building.IsFullProd() && building.GetProdLeftTime() <= 0)
                building.AddProdAmount();
    }
}
