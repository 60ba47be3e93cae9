using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

// Behind the train the track grows, cell by cell and ring by ring, wherever nothing stands in its way any more.
public sealed partial class RailwayMgr
{
    /// <summary>
    /// A side of the ring: its straight piece, the ways outwards and along, the corners of the ring before and behind it, and
    /// those of a bulge: out, along, back and in again.
    /// </summary>
    sealed record Side(RailroadType Straight, Vector3 Out, Vector3 Along, RailroadType Before, RailroadType After,
        RailroadType TurnOut, RailroadType OuterStart, RailroadType OuterEnd, RailroadType TurnIn);

    /// <summary>Target changes of the last car before the first ring of a stage begins to grow.</summary>
    const int FirstChanges = 5;

    static readonly Side left = new(RailroadType.StraightL, -Vector3.UnitX, Vector3.UnitZ, RailroadType.CornerLB, RailroadType.CornerLU,
        RailroadType.CornerRU, RailroadType.CornerLB, RailroadType.CornerLU, RailroadType.CornerRB);
    static readonly Side top = new(RailroadType.StraightU, Vector3.UnitZ, Vector3.UnitX, RailroadType.CornerLU, RailroadType.CornerRU,
        RailroadType.CornerRB, RailroadType.CornerLU, RailroadType.CornerRU, RailroadType.CornerLB);
    static readonly Side right = new(RailroadType.StraightR, Vector3.UnitX, -Vector3.UnitZ, RailroadType.CornerRU, RailroadType.CornerRB,
        RailroadType.CornerLB, RailroadType.CornerRU, RailroadType.CornerRB, RailroadType.CornerLU);
    static readonly Side bottom = new(RailroadType.StraightB, -Vector3.UnitZ, -Vector3.UnitX, RailroadType.CornerRB, RailroadType.CornerLB,
        RailroadType.CornerLU, RailroadType.CornerRB, RailroadType.CornerLB, RailroadType.CornerRU);

    /// <summary>Where the ring grows next; none between two rings.</summary>
    RailroadNode? m_CurCheckNode;
    int m_TargetChangeCounter;
    float m_NewWagonLockTimer;

    /// <summary>A car has come to another node.</summary>
    public void TriggerTargetChange(RailMoveHandler handler)
    {
        if (handler == m_MoveHandlers[^1])
        {
            if (m_TargetChangeCounter++ < FirstChanges)
                return;
            m_TargetChangeCounter = FirstChanges + 1;
            TryExpandRailroad(handler.targetNode!);
        }
        else if (handler == m_MoveHandlers[1])
            Data.wagonData.SetWagonLastPosId(handler.targetNode!.data.posId);
    }

    /// <summary>As long as the last wagon finds something to hit, the first ring waits.</summary>
    public void ClearTargetChangeCounter(WagonCtrller wagon)
    {
        if (m_CurCheckNode == null && wagon == m_MoveHandlers[^1].ctrller)
            m_TargetChangeCounter = 0;
    }

    void ResetExpand() => (m_CurCheckNode, m_TargetChangeCounter) = (null, 0);

    void TryExpandRailroad(RailroadNode tail)
    {
        if (!m_IsRunning || m_NewWagonLockTimer > 0)
            return;
        var node = m_CurCheckNode ?? tail.previous.previous.previous;
        if (m_CurCheckNode == null || !IsNearTrain(node, tail))
            node.ctrller.CheckAroundTrigger(node);
    }

    bool IsNearTrain(RailroadNode node, RailroadNode tail)
    {
        foreach (var car in m_MoveHandlers)
            if (car.targetNode is { } at && (node == at || node == at.previous || node == at.next))
                return true;
        if (node == tail.previous.previous || node == tail.previous.previous.previous)
            return true;
        var ahead = m_MoveHandlers[0].targetNode!;
        for (var i = 0; i < 4; i++)
            if ((ahead = ahead.next) == node)
                return true;
        return false;
    }

    /// <summary>Nothing stands around the node.</summary>
    public void ExpandCheckdRailroad(RailroadNode node)
    {
        // Another answer may have come first.
        if (!m_IsRunning || m_CurCheckNode != null && m_CurCheckNode != node)
            return;
        m_CurCheckNode = ExpandRailroad(node);
        if (IsRingComplete(out var range))
            m_CurCheckNode = null;
        Data.stageData.SetLastExpandNodeId(m_CurCheckNode?.data.posId ?? "");
        // All that could be reached lies inside.
        if (m_CurCheckNode == null && m_MaxItemDistance + 1 < range)
            ForceReloadContent();
    }

    bool IsRingComplete(out int range)
    {
        var node = m_LinkedLstRoadNodes.first!;
        range = node.GetMaxRange();
        for (var i = m_LinkedLstRoadNodes.nodeCount; i > 0; i--, node = node.next)
            if (node.GetMaxRange() != range)
                return false;
        return true;
    }

    /// <summary>Moves the track at the node one cell outwards; answers where it goes on.</summary>
    RailroadNode ExpandRailroad(RailroadNode node) => node.type switch
    {
        RailroadType.StraightL => ExpandStraight(node, left),
        RailroadType.StraightU => ExpandStraight(node, top),
        RailroadType.StraightR => ExpandStraight(node, right),
        RailroadType.StraightB => ExpandStraight(node, bottom),
        RailroadType.CornerLB => ExpandCorner(node, bottom, left, right),
        RailroadType.CornerLU => ExpandCorner(node, left, top, bottom),
        RailroadType.CornerRU => ExpandCorner(node, top, right, left),
        _ => ExpandCorner(node, right, bottom, top),
    };

    RailroadNode ExpandStraight(RailroadNode node, Side side)
    {
        var (before, after) = (node.previous, node.next);
        var (first, last) = (before.previous, after.next);
        var (place, straight) = (node.data.GetPosVec(), side.Straight);
        if (before.type == straight && after.type == side.After)
        {
            // A bulge of two cells, squeezed against the corner.
            Become(before, side.TurnOut);
            Become(node, side.TurnIn);
            Add(Add(before, side.OuterStart, before.data.GetPosVec() + side.Out), side.OuterEnd, place + side.Out);
            return after;
        }
        if ((before.type == side.Before || before.type == straight) && after.type == straight)
        {
            // A new bulge.
            Become(node, side.TurnOut);
            Become(after, side.TurnIn);
            Add(Add(node, side.OuterStart, place + side.Out), side.OuterEnd, after.data.GetPosVec() + side.Out);
            return last;
        }
        if (before.type == side.TurnIn && (after.type == straight || after.type == side.After))
        {
            // The bulge becomes longer.
            Become(first, straight);
            Become(node, side.TurnIn);
            Remove(before);
            Add(first, side.OuterEnd, place + side.Out);
            return after;
        }
        if (before.type == side.TurnIn && after.type == side.TurnOut)
        {
            // Two bulges join.
            var next = last.next;
            Become(first, straight);
            Become(last, straight);
            Remove(before);
            Remove(node);
            Remove(after);
            Add(first, straight, place + side.Out);
            return next;
        }
        return node;
    }

    /// <param name="from">The side that ends at the corner.</param>
    /// <param name="to">The side that begins there.</param>
    /// <param name="opposite">On this side the same piece is the end of a bulge.</param>
    RailroadNode ExpandCorner(RailroadNode node, Side from, Side to, Side opposite)
    {
        var (before, after) = (node.previous, node.next);
        var (first, last) = (before.previous, after.next);
        if (before.type == opposite.TurnIn && after.type == opposite.OuterStart)
        {
            // Two bulges touch here.
            Become(first, opposite.Straight);
            Become(after, opposite.Straight);
            Remove(before);
            Remove(node);
            return last;
        }
        var (comesFromBulge, goesIntoBulge) = (before.type == from.TurnIn, after.type == to.TurnOut);
        if (!comesFromBulge && before.type != from.Straight || !(comesFromBulge && goesIntoBulge) && after.type != to.Straight)
            return node;

        // The corner moves outwards, and takes along the bulges that have come up to it.
        var (place, next) = (node.data.GetPosVec(), goesIntoBulge ? last.next : last);
        var at = comesFromBulge ? first : before;
        Become(at, comesFromBulge ? from.Straight : from.TurnOut);
        if (goesIntoBulge)
            Become(last, to.Straight);
        else
            Become(after, to.TurnIn);
        if (comesFromBulge)
            Remove(before);
        Remove(node);
        if (goesIntoBulge)
            Remove(after);
        if (!comesFromBulge)
            at = Add(at, from.OuterStart, place + from.Out - from.Along);
        at = Add(at, from.Straight, place + from.Out);
        at = Add(at, node.type, place + from.Out + to.Out);
        at = Add(at, to.Straight, place + to.Out);
        if (!goesIntoBulge)
            Add(at, to.OuterEnd, place + to.Out + to.Along);
        return next;
    }

    void Become(RailroadNode node, RailroadType type)
    {
        if (node.type == type)
            return;
        node.data.UpdateType(type);
        node.ctrller.Object.Destroy();
        var place = node.data.GetPosVec();
        node.ctrller = CreateRailroad(type, place.X, place.Y, place.Z);
    }

    void Remove(RailroadNode node)
    {
        Data.railroadData.RemoveRailRoad(node.data);
        node.ctrller.Object.Destroy();
        m_LinkedLstRoadNodes.Remove(node);
    }

    RailroadNode Add(RailroadNode behind, RailroadType type, Vector3 place)
    {
        var data = Data.railroadData.AddRailRoad(type, place.X, place.Y, place.Z);
        var node = m_LinkedLstRoadNodes.AddNext(behind, new(data, CreateRailroad(type, place.X, place.Y, place.Z)));
        if (isInRailwayScene)
            ShowNewPiece(node.ctrller.Transform);
        return node;
    }

    static void ShowNewPiece(Transform piece)
    {
        piece.LocalScale = new(0.6f);
        piece.ScaleTo(1, 0.2f).Eased(Ease.OutBack);
        EffectControl.S.PlayPosEffect("Pre_EffStep", piece.Position);
    }
}
