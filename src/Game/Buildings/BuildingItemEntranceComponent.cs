/*
 * Takes goods from a line of workers into the building's store. OnEmpCarryIn puts a worker in the
 * line, each beat lets the one at its head hand in at most one piece, and the store's answer,
 * OnWarehouseDataUpdated, decides whether he is done and may go. Leave empties the line.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Where workers line up to hand in their goods, piece by piece.</summary>
/// <param name="lineUpDir">From one place in the line to the next.</param>
public class BuildingItemEntranceComponent(int buildingId, ItemTypeEnum propType,
    Transform trsBase, Vector3 posOffset, Vector3 lineUpDir) : BuildingComponent(buildingId)
{
    readonly WorkerQueue queue = new(trsBase, posOffset, lineUpDir, reach: 1);
    Beat m_Tick = new(0.05f);

    public override void InitComponent(EntityMonoBase owner)
    {
        base.InitComponent(owner);
        Listen(EventID.OnEmpCarryIn, OnEmpCarryIn);
        Listen(EventID.OnWarehouseDataUpdated, OnWarehouseDataUpdated);
    }

    void OnEmpCarryIn(int key, params object[] args)
    {
        if (args is [RoleWorkerCtrller worker, _, ..] && args.Int(1) == m_BuildingId)
            queue.JoinByDistance(worker);
    }

    public override void DoTick(float deltaTime)
    {
        for (var left = m_Tick.Count(deltaTime); left > 0; left--)
            HandIn();
    }

    void HandIn()
    {
        // The order matters: popping takes the piece out of the worker's pack, so it comes last,
        // when he is known to stand still and the store to be available.
        if (queue.FindHead() is not { curStateMain: RoleStateEnum.Idle } worker
            || !WorldInfoMgr.data.mapData.GetCurMapWarehouseData().IsWarehouseAvailable(m_BuildingId, propType, 0)
            || PackMgr.S.PopPackItem(worker.workerId, propType) is not { } item)
            return;
        // Set only around the send, so that handlers running within it know from whose back the
        // piece flies.
        Giver = worker;
        EventSystem.S.Send(EventID.OnItemToWarehouse, m_BuildingId, item);
        Giver = null;
    }

    /// <summary>Whoever has handed in his last piece makes room.</summary>
    void OnWarehouseDataUpdated(int key, params object[] args)
    {
        if (!IsMine(args, 3) || args is not [_, UnstackableItemData item, true, ..] || item.propType != propType)
            return;
        // While the head still carries goods of this type he keeps his place, and the next beat
        // goes on with him.
        if (queue.FindHead() is not { } worker || PackMgr.S.GetRolePackItemCurrent(worker.workerId, propType) > 0)
            return;
        EventSystem.S.Send(EventID.OnRolePackEmpty, worker.workerId);
        queue.DismissHead();
    }

    public override void Leave()
    {
        base.Leave();
        queue.Clear();
    }
}
