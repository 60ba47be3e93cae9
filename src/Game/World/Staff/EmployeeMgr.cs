using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The staff of the current map: workers, managers and the researcher.</summary>
public sealed partial class EmployeeMgr : TSingleton<EmployeeMgr>
{
    public void Init() => CheckResearchOpen();

    /// <summary>The researcher comes with his feature.</summary>
    public void CheckResearchOpen()
    {
        if (BotToggleHelper.GetFunctionUnlock(FunctionType.Research))
            WorldInfoMgr.data.mapData.GetCurMapEmpData().SetResearchActive();
    }

    /// <summary>Brings the workers that the building has hired so far.</summary>
    public void LoadBuildingWorker(int typeId, int buildingId, int upgradeId) { }

    /// <summary>Hires one more.</summary>
    public void HireWorker(string prefabName, int buildingId, int upgradeId) { }

    public void GetWorkerPrefab(string prefabName, Action<SceneObject> callback) { }

    public void LoadNewWorker(SceneObject prefab, int buildingId, int idAddOn, int rate) { }

    /// <summary>None if the building never had any.</summary>
    public List<RoleWorkerCtrller>? GetBuildingWorkers(int buildingId) => null;

    /// <summary>Brings the building's manager, if the player has him.</summary>
    public void LoadMgrModel(int id) { }

    /// <summary>What the building's manager multiplies its income with.</summary>
    public float GetMgrBonusRatio(int id) => 1;

    /// <summary>The seconds that the building's manager takes off a production cycle.</summary>
    public float GetMgrReduceRatio(int id) => 0;

    /// <summary>Draws managers; answers the tickets of each.</summary>
    public Dictionary<int, int> HireMgr(string? rewardInfo) => [];

    public bool IsResearchOpen() => false;

    public void LoadResearcher(Vector3 pos, Vector3 movePos) { }

    /// <summary>The world ends, and its staff with it.</summary>
    /// <param name="deep">Forgets the loaded figures, too.</param>
    public void CleanEmployeeCache(bool deep) { }
}
