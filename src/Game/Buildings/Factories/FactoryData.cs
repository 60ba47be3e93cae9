using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The factory lines in saves of older releases. The game keeps them, but does not play with them any more.</summary>
public sealed class FactoryData : DataDirtyHandler
{
    public List<FactoryInfoRecorder> lstData = [];

    readonly RecordIndex<int, FactoryInfoRecorder> m_Data;

    public FactoryData() => m_Data = new(this, () => lstData, line => line.index);

    public FactoryInfoRecorder? GetData(int index) => m_Data.Find(index);

    /// <summary>A line that is there already stays as it is.</summary>
    public FactoryInfoRecorder AddData(int index, List<int> ins, List<int> outs) =>
        GetData(index) ?? m_Data.Add(new() { index = index, lstTypesIn = ins, lstTypesOut = outs });
}
