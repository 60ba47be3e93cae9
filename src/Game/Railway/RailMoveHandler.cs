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

    /// <summary>Which way point of the node after the target node the car drives to.</summary>
    int m_PtIndex;

    public LocomotiveCtrller ctrller { get; } = ctrl;

    /// <summary>The node that the car has come to; it drives to the one after it. None while it stands still.</summary>
    public RailroadNode? targetNode { get; private set; }

    public void UpdateSpd(float spd) => ctrller.SetSpd(spd);

    /// <summary>Puts the car onto the node.</summary>
    public void SetBeginRoad(RailroadNode node) => Put(node.GetTrsPt(node.pointCount - 1).Position, node, 0);

    /// <summary>Puts the car behind another one, as far along the track as cars are long.</summary>
    public void SetBeginRoad(RailMoveHandler front)
    {
        var (node, index, place, left) = (front.targetNode!, front.m_PtIndex, front.ctrller.Transform.Position, CarLength);
        while (true)
        {
            var (before, last) = index > 0 ? (node, index - 1) : (node.previous, node.pointCount - 1);
            var way = before.next.GetTrsPt(last).Position - place;
            var length = way.Length();
            if (length >= left)
            {
                Put(place + way * (left / length), node, index);
                return;
            }
            (node, index, place, left) = (before, last, place + way, left - length);
        }
    }

    void Put(Vector3 place, RailroadNode node, int index)
    {
        (targetNode, m_PtIndex, ctrller.trsTarget) = (node, index, node.next.GetTrsPt(index));
        ctrller.Transform.Position = place;
        var way = ctrller.trsTarget.Position - place;
        if (way != default)
            ctrller.Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitY, MathF.Atan2(way.X, way.Z));
    }

    public void PauseMove()
    {
        (targetNode, ctrller.trsTarget) = (null, null);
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
        var node = targetNode!;
        if (++m_PtIndex < node.next.pointCount)
        {
            ctrller.trsTarget = node.next.GetTrsPt(m_PtIndex);
            return;
        }
        (targetNode, m_PtIndex) = (node.next, 0);
        ctrller.trsTarget = targetNode.next.GetTrsPt(0);
        RailwayMgr.S.TriggerTargetChange(this);
    }
}
