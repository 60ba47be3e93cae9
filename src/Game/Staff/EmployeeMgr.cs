using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The staff of the current map: workers, managers and the researcher.</summary>
public sealed partial class EmployeeMgr : TSingleton<EmployeeMgr>
{
    /// <summary>No building has more.</summary>
    internal const int MostWorkers = 100;

    readonly TemplateCache m_DictWorkerObjs = new();
    /// <summary>By building, in the order in which they came.</summary>
    readonly Dictionary<int, List<RoleWorkerCtrller>> m_DictActiveWorkers = [];

    static EmployeeData Staff => WorldInfoMgr.data.mapData.GetCurMapEmpData();

    public void Init() => CheckResearchOpen();

    /// <summary>Brings the workers that the building has hired so far.</summary>
    public void LoadBuildingWorker(int typeId, int buildingId, int upgradeId)
    {
        if (TDRoleWorkerConfTable.GetData(typeId) is not { } kind)
        {
            Log.e("role type id not found:" + typeId);
            return;
        }
        var hired = Staff.AddBuildingNewEmp(buildingId, upgradeId).empCount;
        for (var i = 0; i < hired; i++)
        {
            var number = i;
            if (kind.GetRandomPrefab() is { } name)
                GetWorkerPrefab(name, InThisWorld<SceneObject>(figure => LoadNewWorker(figure, buildingId, number, MostWorkers)));
        }
        // Paid for, but the game ended before they came.
        for (var i = hired; i < GetPaidWorkers(upgradeId); i++)
            if (kind.GetRandomPrefab() is { } name)
                HireWorker(name, buildingId, upgradeId);
    }

    static int GetPaidWorkers(int upgradeId) =>
        WorldInfoMgr.data.mapData.GetCurMapUpgradeData().GetUpgradeItem(upgradeId) is { } upgrade && upgrade.GetCurrentLevel() > 1
            ? (int)upgrade.GetCurrentValue() : 0;

    /// <summary>Hires one more. He counts only once he can come.</summary>
    public void HireWorker(string prefabName, int buildingId, int upgradeId)
    {
        var team = Staff.AddBuildingNewEmp(buildingId, upgradeId);
        var bring = InThisWorld<(SceneObject Figure, int Number)>(worker =>
            LoadNewWorker(worker.Figure, buildingId, worker.Number, MostWorkers));
        team.coming++;
        AddressableResMgr.S.LoadAssetAsyncByName<SceneObject>(prefabName, (figure, _) =>
        {
            team.coming--;
            if (figure == null)
                return;
            team.HireEmp();
            bring((figure, team.empCount - 1));
        });
    }

    /// <summary>Does nothing if another world has begun meanwhile.</summary>
    static Action<T> InThisWorld<T>(Action<T> call)
    {
        var world = FarmMgr.S.worldCount;
        return value =>
        {
            if (world == FarmMgr.S.worldCount)
                call(value);
        };
    }

    /// <param name="callback">Never called if there is no such figure.</param>
    public void GetWorkerPrefab(string prefabName, Action<SceneObject> callback) => m_DictWorkerObjs.Get(prefabName, callback);

    /// <summary>His building gives him his place when it hears of him.</summary>
    public void LoadNewWorker(SceneObject prefab, int buildingId, int idAddOn, int rate)
    {
        if (Put<RoleWorkerCtrller>(prefab) is not { } worker)
            return;
        worker.AllocateWorkerId(-(buildingId * rate + idAddOn));
        EventSystem.S.Send(EventID.OnBuildingEmpLoaded, buildingId, worker);
        worker.Register(false);
        if (!m_DictActiveWorkers.TryGetValue(buildingId, out var team))
            m_DictActiveWorkers.Add(buildingId, team = []);
        team.Add(worker);
    }

    static T? Put<T>(SceneObject template) where T : RoleWorkerCtrller
    {
        var figure = Templates.Instantiate(template);
        if (figure.Get<T>() is { } role)
            return role;
        Log.e($"{template.Name} is no {typeof(T).Name}");
        figure.Destroy();
        return null;
    }

    /// <summary>None if the building never had any.</summary>
    public List<RoleWorkerCtrller>? GetBuildingWorkers(int buildingId) => m_DictActiveWorkers.GetValueOrDefault(buildingId);

    /// <summary>The world ends, and its staff with it.</summary>
    /// <param name="deep">Forgets the loaded figures, too.</param>
    public void CleanEmployeeCache(bool deep)
    {
        m_DictActiveWorkers.Clear();
        m_DictActiveMgrs.Clear();
        m_ReseacrhLoaded = false;
        if (deep)
            m_DictWorkerObjs.Clear();
    }
}
