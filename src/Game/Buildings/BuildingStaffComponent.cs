using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The people of a building: workers who were hired before or are hired now, and its manager.</summary>
/// <param name="workerType">A row of <see cref="TDRoleWorkerConf"/>.</param>
/// <param name="countUpgradeId">The upgrade that hires workers.</param>
/// <param name="propType">What they deal with.</param>
/// <param name="workplace">Where they appear and rest.</param>
public class BuildingStaffComponent(int buildingId, int workerType, int countUpgradeId,
    ItemTypeEnum propType, Transform workplace) : BuildingComponent(buildingId)
{
    readonly List<RoleWorkerCtrller> m_LstWorkers = [];
    /// <summary>Those who come from now on are new, and arrive in a cloud of dust.</summary>
    bool isHiring;

    public IReadOnlyList<RoleWorkerCtrller> workers => m_LstWorkers;

    /// <summary>The building works: they come. Call once.</summary>
    public void Load()
    {
        Listen(EventID.OnBuildingEmpLoaded, OnBuildingEmpLoaded);
        Listen(EventID.OnBuildingHireNewWorker, OnBuildingHireNewWorker);
        Listen(EventID.OnMgrHire, OnMgrHire);
        EmployeeMgr.S.LoadBuildingWorker(workerType, m_BuildingId, countUpgradeId);
        EmployeeMgr.S.LoadMgrModel(m_BuildingId);
    }

    void OnBuildingEmpLoaded(int key, params object[] args)
    {
        if (!IsMine(args, 2) || args[1] is not RoleWorkerCtrller worker)
            return;
        if (!m_LstWorkers.Contains(worker))
            m_LstWorkers.Add(worker);
        worker.SetWorkplaceInfo(m_BuildingId, propType, workplace.Position);
        if (isHiring)
            EffectControl.S.PlayPosEffect("Pre_Poof", workplace.Position);
    }

    void OnBuildingHireNewWorker(int key, params object[] args)
    {
        if (!IsMine(args, 3) || args.Int(1) != countUpgradeId)
            return;
        isHiring = true;
        for (var left = args.Int(2); left > 0; left--)
            if (TDRoleWorkerConfTable.GetData(workerType)?.GetRandomPrefab() is { } figure)
                EmployeeMgr.S.HireWorker(figure, m_BuildingId, countUpgradeId);
    }

    /// <summary>The arguments are the tickets drawn, by the buildings that the managers are for.</summary>
    void OnMgrHire(int key, params object[] args)
    {
        if (args is [Dictionary<int, int> tickets, ..] && tickets.ContainsKey(m_BuildingId))
            EmployeeMgr.S.LoadMgrModel(m_BuildingId);
    }

    public override void Leave()
    {
        base.Leave();
        m_LstWorkers.Clear();
    }
}
