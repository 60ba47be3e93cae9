using System.Collections.Generic;
using System.Linq;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

public sealed partial class FarmMgr
{
    readonly Dictionary<int, BuildingCtrller> m_DictAllBuildings = [], m_DictBidBuildings = [], m_DictActiveBuildings = [];
    /// <summary>By the entity that they wait for.</summary>
    readonly Dictionary<int, List<BuildingCtrller>> m_DictBuildingPres = [];
    readonly Dictionary<int, ParticleCtrller> m_DictBuildingBoosts = [];

    /// <summary>Whatever its state.</summary>
    public BuildingCtrller? GetBuilding(int buildId) => m_DictBidBuildings.GetValueOrDefault(buildId);

    /// <summary>None if the building is not there or still locked.</summary>
    public BuildingCtrller? GetAcitveBuilding(int buildId) => m_DictActiveBuildings.GetValueOrDefault(buildId);

    /// <summary>
    /// The cheapest of all that are for sale; else one that waits for stars; none once everything is bought. Forests only add to
    /// their yards.
    /// </summary>
    public BuildingCtrller? nextGoal => m_DictBidBuildings.Values
        .Where(static building =>
            building.curState is BuildingStateEnum.Locked or BuildingStateEnum.LockedPlayerLv && building is not ForestAreaCtrller)
        .MinBy(static building => (building.curState, building.m_UnlockNeeds.Sum(static need => need.need)));

    /// <summary>Takes in all buildings of the loaded world.</summary>
    public void LoadBuildings()
    {
        foreach (var building in m_TrsWorldRoot!.Object.GetAllBelow<BuildingCtrller>(includeInactive: true))
        {
            building.Register(true);
            if (!m_DictAllBuildings.TryAdd(building.entityID, building))
                Log.e("entity id allocate error:" + building.entityID);
            if (!m_DictBidBuildings.TryAdd(building.buildingId, building))
                Log.e("buildind id duplicated:" + building.buildingId);
        }
        foreach (var building in m_DictAllBuildings.Values)
            foreach (var id in building.preBuildings)
                if (GetBuilding(id) is { } awaited)
                    WaitFor(awaited, building);
        EventSystem.S.UnRegister(EventID.OnBoostStateChange, OnBoostStateChange);
        EventSystem.S.Register(EventID.OnBoostStateChange, OnBoostStateChange);
    }

    void WaitFor(BuildingCtrller awaited, BuildingCtrller waiting)
    {
        if (!m_DictBuildingPres.TryGetValue(awaited.entityID, out var all))
            m_DictBuildingPres.Add(awaited.entityID, all = []);
        if (!all.Contains(waiting))
            all.Add(waiting);
    }

    /// <summary>A building begins to work.</summary>
    public void RegisterActiveBuilding(int bId, BuildingCtrller build)
    {
        if (!m_DictActiveBuildings.TryAdd(bId, build))
        {
            Log.e("mono component error, the same id {0} exist on {1}", bId, build.Object.Name);
            return;
        }
        if (TDFactoryConfTable.Find(bId) != null)
            PlayBoost(bId, build);
    }

    void PlayBoost(int bId, BuildingCtrller build) =>
        EffectControl.S.PlayPosEffect("Pre_EffBoost", build.Transform.Position + new Vector3(2, 0, 0), effect =>
        {
            if (effect == null)
                return;
            // The world may have ended while the effect was loaded.
            if (m_DictActiveBuildings.GetValueOrDefault(bId) != build || !m_DictBuildingBoosts.TryAdd(bId, effect))
            {
                effect.DestroyEffect(true);
                return;
            }
            effect.SetMaxTimeUseless(true);
            effect.Object.SetActive(WorldInfoMgr.data.boostData.boostLeftTime > 0);
        }, false);

    /// <summary>A building works now: those that waited for it look again.</summary>
    public void CheckRelativeShow(int entityId)
    {
        foreach (var building in m_DictBuildingPres.GetValueOrDefault(entityId) ?? [])
            building.DoOnPreBuildingActivate();
    }

    void OnBoostStateChange(int key, params object[] args)
    {
        if (args is not [bool isBoosted, ..])
            return;
        foreach (var effect in m_DictBuildingBoosts.Values)
            if (effect.Exists())
            {
                effect.Object.SetActive(isBoosted);
                // It lasts as long as the boost, the next time too.
                effect.SetMaxTimeUseless(true);
            }
    }

    /// <summary>The world ends.</summary>
    public void CleanBuildingCache()
    {
        foreach (var effect in m_DictBuildingBoosts.Values)
            if (effect.Exists())
                effect.DestroyEffect(true);
        foreach (var registry in (Dictionary<int, BuildingCtrller>[])[m_DictBidBuildings, m_DictAllBuildings, m_DictActiveBuildings])
            registry.Clear();
        m_DictBuildingBoosts.Clear();
        m_DictBuildingPres.Clear();
    }
}
