using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A spot in the game where an ad may be shown.</summary>
public sealed class AdPlacement(TDAdPlacement row)
{
    /// <summary>When each group of spots showed its last ad.</summary>
    static readonly Dictionary<int, double> m_TimeRecordMap = [];

    double m_RecordShowTime;

    static AdPlacement() => Statics.OnReset(m_TimeRecordMap.Clear);

    public TDAdPlacement data => row;

    /// <summary>Of this run: every interval begins with the game.</summary>
    double lastShowTime => row.timeIntervalGroup < 0 ? m_RecordShowTime : m_TimeRecordMap.GetValueOrDefault(row.timeIntervalGroup);

    /// <summary>Enough time has passed since the last one, or since the game began.</summary>
    public bool IsTimeShowAble() => row.timeInterval <= 0 || Clock.UnscaledNow - lastShowTime >= row.timeInterval;

    public void RecordShowTime()
    {
        if (row.timeIntervalGroup < 0)
            m_RecordShowTime = Clock.UnscaledNow;
        else
            m_TimeRecordMap[row.timeIntervalGroup] = Clock.UnscaledNow;
    }

    public void CheckAdInterfaceValid()
    {
        foreach (var name in (string[])[row.adInterface0, row.adInterface1])
            if (name != "" && AdsMgr.S.GetAdInterface(name) == null)
                Log.e("Not Find AdInterface For AdPlacement:" + row.id);
    }
}
