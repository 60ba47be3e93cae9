using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

public sealed class RailWagonData : DataDirtyHandler
{
    /// <summary>The piece of track that the first wagon was heading for.</summary>
    public string lastWagonNodePosId = "";
    public List<RailWagonInfoRecorder> lstWagonInfos = [];

    readonly RecordIndex<int, RailWagonInfoRecorder> m_WagonInfos;

    public RailWagonData() => m_WagonInfos = new(this, () => lstWagonInfos, wagon => wagon.index);

    /// <summary>Made if it is missing; those that the train begins with are there at once. None beyond the longest train.</summary>
    public RailWagonInfoRecorder? GetWagonInfo(int id) =>
        id > Define.RAILWAY_WAGON_MAX_COUNT ? null : m_WagonInfos.Find(id) ?? NewWagon(id);

    RailWagonInfoRecorder NewWagon(int id)
    {
        var wagon = m_WagonInfos.Add(new() { index = id });
        if (TDRailwayUpgradeConfTable.GetConfByTypeAndLevel(RailwayUpgradeTypeEnum.WagonCount, 0)?.value >= id)
            wagon.DoUnlock();
        return wagon;
    }

    public void SetWagonLastPosId(string id)
    {
        lastWagonNodePosId = id;
        SetDataDirty();
    }
}
