using System;
using System.Diagnostics.CodeAnalysis;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>A place in the running track. Its piece changes when the track grows around it.</summary>
public sealed class RailroadNode(RailRoadInfoRecorder data, RailroadCtrller ctrller)
{
    RailroadNode? m_Next, m_Previous;

    public RailRoadInfoRecorder data { get; } = data;
    public RailroadCtrller ctrller { get; set; } = ctrller;
    public RailroadType type => data.type;

    /// <summary>The links are saved too. Only a track that is not closed yet has ends without one.</summary>
    [AllowNull]
    public RailroadNode next
    {
        get => m_Next!;
        set
        {
            m_Next = value;
            if (data.nextId != IdOf(value))
                data.SetNextId(IdOf(value));
        }
    }

    [AllowNull]
    public RailroadNode previous
    {
        get => m_Previous!;
        set
        {
            m_Previous = value;
            if (data.previousId != IdOf(value))
                data.SetPreviousId(IdOf(value));
        }
    }

    static string IdOf(RailroadNode? node) => node?.data.posId ?? "";

    /// <summary>The ring it lies on. All pieces of a plain ring answer the same.</summary>
    public int GetMaxRange() => (int)MathF.Round(RailwayUtils.GetRange(data.GetPosVec()));

    public int pointCount => ctrller.m_LstTrsRoadPts.Count;

    /// <summary>
    /// The way points in the order in which the train meets them. Inside a growing ring some corners are driven backwards.
    /// </summary>
    public Transform GetTrsPt(int index)
    {
        var points = ctrller.m_LstTrsRoadPts;
        var from = previous.ctrller.Transform.Position;
        var isForwards = Vector3.DistanceSquared(points[0].Position, from) <= Vector3.DistanceSquared(points[^1].Position, from);
        return points[isForwards ? index : ^(index + 1)];
    }
}

/// <summary>The shapes of track, named after their places on a plain ring. The values stand in save files.</summary>
public enum RailroadType { StraightL = 1, StraightR, StraightU, StraightB, CornerLU, CornerRU, CornerLB, CornerRB }
