using System;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Something beside the track that the train clears away.</summary>
public sealed class RailwayItemInfoRecorder : DataDirtyHandler
{
    public int id;
    public double leftHp;

    public void AddHp(double val)
    {
        leftHp = Math.Max(0, leftHp + val);
        SetDataDirty();
    }
}
