/*
 * Keeps the saved pieces of track in a list and finds, adds and removes them by the cell text made
 * from their position.
 */
using System.Collections.Generic;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The track. Each piece has a cell of its own.</summary>
public sealed class RailroadData : DataDirtyHandler
{
    public List<RailRoadInfoRecorder> lstRailroads = [];

    /// <summary>
    /// Reads the list through a function, because CleanRoadData puts a new list in the field.
    /// </summary>
    readonly RecordIndex<string, RailRoadInfoRecorder> m_Railroads;

    public RailroadData() => m_Railroads = new(this, () => lstRailroads, piece => piece.posId);

    public RailRoadInfoRecorder? GetRailRoad(float x, float y, float z) => m_Railroads.Find(RailwayUtils.GetPosStr(x, y, z));

    /// <summary>A piece that lies there already stays as it is.</summary>
    public RailRoadInfoRecorder AddRailRoad(RailroadType type, float x, float y, float z) =>
        GetRailRoad(x, y, z) ?? m_Railroads.Add(new() { posId = RailwayUtils.GetPosStr(x, y, z), type = type });

    public void RemoveRailRoad(float x, float y, float z) => m_Railroads.Remove(RailwayUtils.GetPosStr(x, y, z));
    /// <summary>
    /// Goes by the piece's cell, not by the object itself.
    /// </summary>
    public void RemoveRailRoad(RailRoadInfoRecorder piece) => m_Railroads.Remove(piece.posId);

    public void CleanRoadData()
    {
        // The links vanish too, as each record holds its own.
        lstRailroads = [];
        SetDataDirty();
    }
}
