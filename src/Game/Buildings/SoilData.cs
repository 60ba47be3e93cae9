/*
 * Keeps the pieces of a plot in a list, with an index over it that finds a piece by its string
 * index.
 */
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>A plot of ground beside a building.</summary>
public sealed class SoilData : DataDirtyHandler
{
    public int index;
    public int soilGroupId = -1;
    public List<SoilPieceData> lstPieceData = [];

    readonly RecordIndex<string, SoilPieceData> m_PieceData;

    public SoilData() => m_PieceData = new(this, () => lstPieceData, piece => piece.index);

    public Dictionary<string, SoilPieceData> GetSoilPieceDict() => m_PieceData.Map;
}
