using System;
using Quillmar.Engine;

namespace Quillmar.Game;

/// <summary>Leads one car along the track, from way point to way point.</summary>
public sealed class RailMoveHandler(LocomotiveCtrller ctrl)
{
    /// <summary>On a slow computer a train takes the same way in more strides.</summary>
    const float Stride = 0.05f;
    const float Near = 0.3f;

    /// <summary>From the middle of one car to that of the next.</summary>
    const float CarLength = 1;

    /// <summary>Where the car has come to, and which way point of the node after it is next. A car that stands keeps both.</summary>
    RailroadNode? m_TargetNode;
    int m_PtIndex;
    bool m_CanMove;

    public LocomotiveCtrller ctrller { get; } = ctrl;

    /// <summary>The node that the car has come to; it drives to the one after it. None while it stands still.</summary>
    public RailroadNode? targetNode => m_CanMove ? m_TargetNode : null;

    public void UpdateSpd(float spd) => ctrller.SetSpd(spd);

    /// <summary>Puts the car onto the node.</summary>
    public void SetBeginRoad(RailroadNode node) => Put(node.GetTrsPt(node.pointCount - 1).Position, node, 0);

    /// <summary>Puts the car behind another one, as far along the track as cars are long.</summary>
    public void SetBeginRoad(RailMoveHandler front)
    {
        var (car, left) = (front.ctrller.Transform, CarLength);
        var (place, at) = (car.Position, (Node: front.m_TargetNode!, Index: front.m_PtIndex));
        var before = Before(at);
        // The car looks ahead: it may not have passed the way point before its target yet.
        if (Vector3.Dot(PlaceOf(before) - place, car.Forward) > 0)
            (at, before) = (before, Before(before));
        for (var way = PlaceOf(before) - place; way.Length() < left; way = PlaceOf(before) - place)
        {
            left -= way.Length();
            (place, at, before) = (place + way, before, Before(before));
        }
        Put(place + Vector3.Normalize(PlaceOf(before) - place) * left, at.Node, at.Index);
    }

    /// <summary>Way points are counted from the node before theirs.</summary>
    static (RailroadNode Node, int Index) Before((RailroadNode Node, int Index) point) =>
        point.Index > 0 ? (point.Node, point.Index - 1) : (point.Node.previous, point.Node.pointCount - 1);

    static Vector3 PlaceOf((RailroadNode Node, int Index) point) => point.Node.next.GetTrsPt(point.Index).Position;

    void Put(Vector3 place, RailroadNode node, int index)
    {
        (m_TargetNode, m_PtIndex, m_CanMove, ctrller.trsTarget) = (node, index, true, node.next.GetTrsPt(index));
        ctrller.Transform.Position = place;
        var way = ctrller.trsTarget.Position - place;
        if (way != default)
            ctrller.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(way.X, way.Z));
    }

    public void PauseMove()
    {
        (m_CanMove, ctrller.trsTarget) = (false, null);
        ctrller.Roll(0);
    }

    public void TickMovement(float seconds)
    {
        var strides = (int)MathF.Ceiling(ctrller.m_Spd * seconds / Stride);
        for (var i = 0; i < strides && ctrller.trsTarget != null && ctrller.Exists(); i++)
        {
            if (ToTarget().LengthSquared() < Near * Near)
                Advance();
            if (Vector3.Dot(ToTarget(), ctrller.Transform.Forward) < 0)
                Advance();
            ctrller.UpdateMovement(seconds / strides);
        }
    }

    Vector3 ToTarget() => ctrller.trsTarget!.Position - ctrller.Transform.Position;

    void Advance()
    {
        var node = m_TargetNode!;
        if (++m_PtIndex < node.next.pointCount)
        {
            ctrller.trsTarget = node.next.GetTrsPt(m_PtIndex);
            return;
        }
        (m_TargetNode, m_PtIndex) = (node.next, 0);
        ctrller.trsTarget = node.next.next.GetTrsPt(0);
        RailwayMgr.S.TriggerTargetChange(this);
    }
}
