using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

// The track as it was saved, or the first ring.
public sealed partial class RailwayMgr
{
    readonly RailroadLinkedList m_LinkedLstRoadNodes = new();
    Transform? m_TrsRailwayRoot;

    void CreateRailway()
    {
        m_TrsRailwayRoot = new SceneObject(FirstRing, null, m_ObjRoot!).Transform;
        if (FindSavedLoop() is not { } loop)
        {
            // Nothing yet, or a track on which no train could run.
            Data.ResetMapData();
            loop = SaveFirstRing();
        }
        foreach (var piece in loop)
        {
            var place = piece.GetPosVec();
            var node = new RailroadNode(piece, CreateRailroad(piece.type, place.X, place.Y, place.Z));
            m_LinkedLstRoadNodes.AddLast(node);
            if (piece.posId == Data.stageData.lastExpandNodeId)
                m_CurCheckNode = node;
        }
        m_LinkedLstRoadNodes.CheckCirulation();
    }

    /// <summary>In travel order from the left side of the middle. None if the pieces do not make one closed track.</summary>
    static List<RailRoadInfoRecorder>? FindSavedLoop()
    {
        var saved = Data.railroadData.lstRailroads;
        var start = saved.Find(static piece => piece.GetPosVec() is { X: < 0, Z: 0 });
        List<RailRoadInfoRecorder> loop = [];
        for (var piece = start; piece != null && loop.Count < saved.Count;)
        {
            loop.Add(piece);
            var place = piece.GetPosVec();
            var next = saved.Find(other => other.posId == piece.nextId);
            if (next == null || next.previousId != piece.posId || Vector3.Distance(next.GetPosVec(), place) != 1)
                return null;
            if (next == start)
                return loop.Count == saved.Count ? loop : null;
            piece = next;
        }
        return null;
    }

    /// <summary>The template holds its pieces in travel order.</summary>
    List<RailRoadInfoRecorder> SaveFirstRing()
    {
        var pieces = Data.railroadData.lstRailroads;
        foreach (var piece in m_DictNamedTemplates[FirstRing].GetAllBelow<RailroadCtrller>(includeInactive: true))
        {
            var place = piece.Transform.LocalPosition;
            Data.railroadData.AddRailRoad(piece.m_Type, place.X, place.Y, place.Z);
        }
        return pieces;
    }

    RailroadCtrller CreateRailroad(RailroadType type, float x, float y, float z)
    {
        var piece = Make("Pre_Railroad_" + type, m_TrsRailwayRoot!);
        piece.Transform.LocalPosition = new(x, y, z);
        return piece.Get<RailroadCtrller>()!;
    }
}
