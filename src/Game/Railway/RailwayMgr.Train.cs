/*
 * Builds the train from the saved wagons, sets it on the track and moves its speed between the
 * usual one and full steam, which burns fuel. CreateTrain needs the track's nodes, so the loader
 * lays the track first. Once the train has waited its moment, Tick calls TickTouching, and
 * SetupSpd hands each changed speed to the cars and the steam. Upgrades arrive as events and
 * change the speed or lengthen the shared list of cars.
 */
using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

// The engine, its wagons and their speed.
public sealed partial class RailwayMgr
{
    /// <summary>Full steam, as often as the usual speed.</summary>
    const float FullSteam = 4.2f;

    /// <summary>How quickly it changes its speed.</summary>
    const float m_SpdUpPhase = 10;

    /// <summary>While a new wagon finds its place, the track does not grow.</summary>
    const float NewWagonSeconds = 2;

    /// <summary>The engine first.</summary>
    readonly List<RailMoveHandler> m_MoveHandlers = [];
    float m_SpdVal, m_SpdMin, m_SpdMax, m_TouchTimeCounter;

    /// <summary>The player drives the train at full steam.</summary>
    public bool isTouching => m_Touching;
    public bool m_Touching;

    /// <summary>At the speed that the player has paid for.</summary>
    void InitMovement()
    {
        m_SpdMin = m_SpdVal = RailwayUtils.GetUpgrade(RailwayUpgradeTypeEnum.Speed)?.value ?? Define.RAILWAY_DEFAULT_LOCOMOTIVE_SPEED;
        m_SpdMax = FullSteam * m_SpdMin;
    }

    void SetupSpd()
    {
        foreach (var car in m_MoveHandlers)
            car.UpdateSpd(m_SpdVal);
        SetSteam();
    }

    void CreateTrain()
    {
        // Has to be added first: PlaceTrain, Aim and SetSteam take index 0 for the engine.
        m_MoveHandlers.Add(new(Make(Engine, m_ObjRoot!.Transform).Get<LocomotiveCtrller>()!));
        for (var id = 1; id <= Define.RAILWAY_WAGON_MAX_COUNT; id++)
            if (Data.wagonData.GetWagonInfo(id) is { unlocked: > 0 } wagon)
                CreateWagon(wagon);
        var last = Data.wagonData.lastWagonNodePosId;
        PlaceTrain(FindNode(last) ?? m_LinkedLstRoadNodes.first!);
    }

    RailMoveHandler CreateWagon(RailWagonInfoRecorder data)
    {
        var wagon = Make(Wagon, m_ObjRoot!.Transform).Get<WagonCtrller>()!;
        wagon.SetData(data);
        RailMoveHandler car = new(wagon);
        m_MoveHandlers.Add(car);
        return car;
    }

    RailroadNode? FindNode(string posId)
    {
        var node = m_LinkedLstRoadNodes.first;
        // Counted by nodeCount, not run to a null next, so the search ends on a closed ring too.
        for (var i = m_LinkedLstRoadNodes.nodeCount; i > 0; i--, node = node.next)
            if (node!.data.posId == posId)
                return node;
        return null;
    }

    /// <summary>The engine on the node, all others behind it.</summary>
    void PlaceTrain(RailroadNode node)
    {
        // From front to back, as each car takes its place from the one before it.
        m_MoveHandlers[0].SetBeginRoad(node);
        for (var i = 1; i < m_MoveHandlers.Count; i++)
            m_MoveHandlers[i].SetBeginRoad(m_MoveHandlers[i - 1]);
    }

    void TickTouching(float deltaTime)
    {
        var goal = m_Touching ? m_SpdMax : m_SpdMin;
        if (m_SpdVal != goal)
        {
            // Closes a share of the gap: at 0.02 s a fifth of it. The clamp keeps a long frame
            // from overshooting the goal.
            m_SpdVal += (goal - m_SpdVal) * Math.Clamp(m_SpdUpPhase * deltaTime, 0, 1);
            if (MathF.Abs(goal - m_SpdVal) < 0.01f)
                m_SpdVal = goal;
            SetupSpd();
        }
        if (!m_Touching)
            return;
        m_TouchTimeCounter += deltaTime;
        if (m_TouchTimeCounter > 1)
        {
            // Keeps the fraction beyond the second, so that 1.02 leaves 0.02 towards the next unit
            // of fuel.
            m_TouchTimeCounter--;
            Data.AddFuelNum(-1);
        }
        m_Touching = Data.fuelNum >= 1;
    }

    void OnRailwayItemLvlUp(int key, params object[] args)
    {
        switch (args.Length > 0 ? args.Enum<RailwayUpgradeTypeEnum>(0) : 0)
        {
            case RailwayUpgradeTypeEnum.Speed:
                // The speed starts again from the new minimum, so full steam needs a new touch.
                m_Touching = false;
                InitMovement();
                SetupSpd();
                break;
            case RailwayUpgradeTypeEnum.WagonCount:
                AddWagons();
                break;
        }
    }

    /// <summary>As many as the player has paid for, coupled to the running train.</summary>
    void AddWagons()
    {
        var paid = RailwayUtils.GetUpgrade(RailwayUpgradeTypeEnum.WagonCount)?.value;
        // Without an upgrade paid is null, the comparison is false and nothing is unlocked.
        for (var id = 1; id <= paid && Data.wagonData.GetWagonInfo(id) is { } wagon; id++)
            wagon.DoUnlock();
        if (m_MoveHandlers.Count == 0)
            return;
        // The engine counts too, so the count is the next wagon's id: with two wagons it is 3.
        for (var id = m_MoveHandlers.Count; Data.wagonData.GetWagonInfo(id) is { unlocked: > 0 } data; id++)
        {
            // Taken before CreateWagon, which appends the new car to the same list.
            var last = m_MoveHandlers[^1];
            var wagon = CreateWagon(data);
            m_NewWagonLockTimer = NewWagonSeconds;
            wagon.SetBeginRoad(last);
            if (isStageOver)
                wagon.PauseMove();
        }
        SetupSpd();
    }
}
