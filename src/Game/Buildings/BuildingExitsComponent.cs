using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>One or more exits of a building's store, each with its own line of workers who wait to be loaded.</summary>
public abstract class BuildingExitsComponent(int buildingId, ItemTypeEnum propType, WorkerQueue[] queues) : BuildingComponent(buildingId)
{
    /// <summary>So near must a worker have come to be loaded.</summary>
    protected const float Reach = 2;

    Beat m_Tick = new(0.1f);

    public override void InitComponent(EntityMonoBase owner)
    {
        base.InitComponent(owner);
        Listen(EventID.OnEmpCarryOut, OnEmpCarryOut);
        Listen(EventID.OnWarehouseDataUpdated, OnWarehouseDataUpdated);
    }

    void OnEmpCarryOut(int key, params object[] args)
    {
        if (args is [RoleWorkerCtrller worker, _, ..] && args.Int(1) == m_BuildingId)
            queues.MinBy(queue => Vector3.DistanceSquared(queue.Base, worker.Transform.Position))!.Join(worker);
    }

    public override void DoTick(float deltaTime)
    {
        for (var left = m_Tick.Count(deltaTime); left > 0; left--)
            foreach (var queue in queues)
                if (!queue.IsHeadLeaving && queue.FindHead() is { curStateMain: RoleStateEnum.Idle } worker
                    && !PackMgr.S.IsRolePackFull(worker.workerId) && HasGoods)
                    EventSystem.S.Send(EventID.RequestItemFromWarehouse, m_BuildingId, propType, worker.entityID);
    }

    bool HasGoods => WorldInfoMgr.data.mapData.GetCurMapWarehouseData().IsWarehouseAvailable(m_BuildingId, propType, -1);

    /// <summary>The store has given a piece to one of those that are being served.</summary>
    void OnWarehouseDataUpdated(int key, params object[] args)
    {
        if (!IsMine(args, 4) || args is not [_, UnstackableItemData item, false, ..])
            return;
        foreach (var queue in queues)
            if (queue.Head is { } worker && worker.entityID == args.Int(3))
            {
                PackMgr.S.AddRolePackItem(worker.workerId, item);
                if (!PackMgr.S.IsRolePackFull(worker.workerId))
                    return;
                EventSystem.S.Send(EventID.OnRolePackFull, worker.workerId);
                queue.DismissHeadSoon();
                return;
            }
    }

    public override void Leave()
    {
        base.Leave();
        foreach (var queue in queues)
            queue.Clear();
    }
}

/// <summary>Where workers line up to be loaded.</summary>
public class BuildingItemExitComponent(int buildingId, ItemTypeEnum propType, Transform trsBase, Vector3 posOffset, Vector3 lineUpDir)
    : BuildingExitsComponent(buildingId, propType, [new(trsBase, posOffset, lineUpDir, Reach)]);
