using System.Collections.Generic;
using Quillmar.Engine;

namespace Tolvane;

/// <summary>A spot in the game where an ad may be shown.</summary>
public class AdPlacement
{
    /// <summary>When each group of spots showed its last ad.</summary>
    static readonly Dictionary<int, double> m_TimeRecordMap = [];

    double m_RecordShowTime;

    static AdPlacement() => Statics.OnReset(m_TimeRecordMap.Clear);

    /// <summary>None for a spot that may always show one.</summary>
    public TDAdPlacement? data { get; init; }

    /// <summary>Enough time has passed since the last one, or since the game began.</summary>
    public virtual bool IsTimeShowAble() =>
        data is not { timeInterval: > 0 } || Clock.UnscaledNow - (data.timeIntervalGroup < 0 ? m_RecordShowTime : m_TimeRecordMap.GetValueOrDefault(data.timeIntervalGroup)) >= data.timeInterval;

    public void RecordShowTime()
    {
        if (data == null || data.timeIntervalGroup < 0)
            m_RecordShowTime = Clock.UnscaledNow;
        else
            m_TimeRecordMap[data.timeIntervalGroup] = Clock.UnscaledNow;
    }
}
