using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The kinds of the items that wait before and behind a factory line. The first to come is the first to go.</summary>
public sealed class FactoryInfoRecorder : DataDirtyHandler
{
    public int index;
    public List<int> lstTypesIn = [];
    public List<int> lstTypesOut = [];

    public void AddProduceIn(int typeId) => Add(lstTypesIn, typeId);
    public void AddProduceOut(int typeId) => Add(lstTypesOut, typeId);
    public void RemoveProduceIn() => RemoveFirst(lstTypesIn);
    public void RemoveProduceOut() => RemoveFirst(lstTypesOut);

    void Add(List<int> types, int typeId)
    {
        types.Add(typeId);
        SetDataDirty();
    }

    void RemoveFirst(List<int> types)
    {
        if (types.Count == 0)
            return;
        types.RemoveAt(0);
        SetDataDirty();
    }
}
