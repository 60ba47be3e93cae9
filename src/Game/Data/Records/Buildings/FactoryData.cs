using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Saves of older releases hold it; nothing is done with it any more.</summary>
public sealed class FactoryData : DataDirtyHandler
{
    public List<FactoryInfoRecorder> lstData = [];
}

public sealed class FactoryInfoRecorder : DataDirtyHandler
{
    public int index;
    public List<int> lstTypesIn = [];
    public List<int> lstTypesOut = [];
}
