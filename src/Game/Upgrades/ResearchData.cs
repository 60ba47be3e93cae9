using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What has been researched, and how far the factories have been rebuilt with it.</summary>
public sealed class ResearchData : DataDirtyHandler
{
    public ResearchItemRecorder itemData = new();
    public List<ResearchUpgadeRecorder> lstUpData = [];
    /// <summary>1 once records of older releases have been converted.</summary>
    public int rVersion;

    readonly RecordIndex<int, ResearchUpgadeRecorder> m_UpData;

    public ResearchData() => m_UpData = new(this, () => lstUpData, building => building.id);

    public void LoadData()
    {
        Join(itemData);
        lstUpData.ForEach(building => building.DropEmptyEnd());
    }

    public Dictionary<int, ResearchUpgadeRecorder> GetUpMap() => m_UpData.Map;

    /// <summary>None for a building that cannot be rebuilt.</summary>
    public ResearchUpgadeRecorder? GetUpInfo(int buildingId) =>
        TDResearchUpgradeConfTable.GetConfsByBuildingId(buildingId) == null ? null
            : m_UpData.Find(buildingId) ?? m_UpData.Add(new() { id = buildingId });

    public void SetVersion(int version)
    {
        rVersion = version;
        SetDataDirty();
    }
}
