using System;
using System.Collections.Generic;
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>
/// A building of the world. It is hidden until the buildings before it are unlocked, then it may have to wait for a star level
/// or be paid for, and from then on it works. Its components are ticked only while it works.
/// </summary>
public partial class BuildingCtrller : EntityMonoBase
{
    /// <summary>Of the map; it names the building in saves and tables. Without one it cannot be locked, and nobody finds it.</summary>
    [Authored] public int m_BuildingId = -1;
    /// <summary>What is seen while it is for sale.</summary>
    [Authored] public Transform? m_TrsLockBuild;
    [Authored] public Transform m_TrsActiveBuild = null!;
    /// <summary>What is seen while the player's stars do not suffice.</summary>
    [Authored] public Transform? m_TrsLockedPlayerLv;
    [Authored] public bool m_HasLock;
    /// <summary>Where the player stands to pay: along x and z, seen from the lock.</summary>
    [Authored] public Vector2 m_LockSize, m_LockOffset;
    /// <summary>One to three. They shrink while the player pays.</summary>
    [Authored] public List<BuildingLockElem> m_UnlockNeeds = [];
    /// <summary>The star level of the first map; 0 for none.</summary>
    [Authored] public int m_LockPlayerLv;
    [Authored] public TextRenderer? m_TxtPlayerUnlockLv;
    /// <summary>The buildings that must be unlocked first.</summary>
    [Authored] public List<int> m_PreBuildings = [];
    /// <summary>Buying it brings experience for the map's stars.</summary>
    [Authored] public bool m_CanAddExp;

    protected BuildingStateEnum m_State;
    protected BuildingRuntimeData? m_RTData;
    readonly EventRegisterHelper events = new(EventSystem.S);
    readonly List<BuildingTrigger> watched = [];

    public int buildingId => m_BuildingId;
    public List<int> preBuildings => m_PreBuildings;
    public BuildingStateEnum curState => m_State;

    /// <summary>Who is handing something in right now: it flies from his back.</summary>
    internal RoleWorkerCtrller? Giver { get; set; }

    /// <summary>Where one pays for it.</summary>
    public Vector3 PayPlace => (m_TrsLockBuild ?? Transform).Position + new Vector3(m_LockOffset.X, 0, m_LockOffset.Y);

    bool CanBeLocked => m_HasLock && m_BuildingId > 0;

    /// <summary>Bought, and the stars of the map that is being played suffice.</summary>
    public bool isUnlock => !m_HasLock || Buildings.GetBuildingLockData(m_BuildingId) is { unlocked: 1 }
        && Maps.mapStarData.GetCurMapStarData().starLevel >= m_LockPlayerLv;

    /// <summary>It is for sale, and the player has what it still costs.</summary>
    public bool canBeBought => m_State == BuildingStateEnum.Locked
        && m_UnlockNeeds.TrueForAll(static need => PackMgr.S.GetPlayerPackItemCurrent(need.type) >= need.need);

    protected static MapData Maps => WorldInfoMgr.data.mapData;
    static BuildingData Buildings => Maps.GetCurMapBuildingData();

    public override void Register(bool manualActive)
    {
        base.Register(manualActive);
        (m_State, m_RTData) = (BuildingStateEnum.Hidden, new(this));
        foreach (var part in (ReadOnlySpan<Transform?>)[m_TrsActiveBuild, m_TrsLockBuild, m_TrsLockedPlayerLv])
            part?.Object.SetActive(false);
        Listen(EventID.OnBuildingUnlock, OnBuildingUnlock);
        Listen(EventID.OnMapStarLevelUp, OnMapStarLevelUp);
        m_TxtPlayerUnlockLv?.Text = m_LockPlayerLv.ToString();
        if (!CanBeLocked)
            return;
        if (m_UnlockNeeds.Count > 0 && m_TrsLockBuild != null)
        {
            AddComponent(new BuildingLockComponent(m_BuildingId, m_TrsLockBuild, m_LockSize, m_LockOffset, m_UnlockNeeds, m_CanAddExp));
            return;
        }
        Log.e("building {0} has a lock that nobody could pay for", m_BuildingId);
        m_HasLock = false;
    }

    public override void StartLogic()
    {
        base.StartLogic();
        CheckBuildingState(true);
    }

    void CheckBuildingState(bool preload)
    {
        if (m_State == BuildingStateEnum.Activated || !ArePreBuildingsUnlocked())
            return;
        if (!CanBeLocked || Maps.GetMapStarLevel(0) >= m_LockPlayerLv && Buildings.GetBuildingLockData(m_BuildingId) is { unlocked: not 0 })
        {
            SetBuildingActive(preload);
            return;
        }
        var isTooEarly = Maps.GetMapStarLevel(0) < m_LockPlayerLv;
        m_State = isTooEarly ? BuildingStateEnum.LockedPlayerLv : BuildingStateEnum.Locked;
        if (!isTooEarly)
            m_TrsLockedPlayerLv?.Object.SetActive(false);
        if ((isTooEarly ? m_TrsLockedPlayerLv : m_TrsLockBuild) is { } sign)
            Appear(sign.Object);
    }

    /// <summary>One that never had to be paid for keeps nobody waiting.</summary>
    bool ArePreBuildingsUnlocked()
    {
        foreach (var id in m_PreBuildings)
            if (Buildings.GetBuildingLockData(id) is { unlocked: 0 })
                return false;
        return true;
    }

    void SetBuildingActive(bool preload)
    {
        m_State = BuildingStateEnum.Activated;
        m_TrsLockedPlayerLv?.Object.SetActive(false);
        m_TrsActiveBuild.Object.SetActive(true);
        if (!preload)
            DoActiveShow();
        if (m_BuildingId > 0)
            FarmMgr.S.RegisterActiveBuilding(m_BuildingId, this);
        // When the world is loaded, everybody looks at the saved locks himself.
        if (!preload)
            FarmMgr.S.CheckRelativeShow(entityID);
        SetLogicActive();
        DoOnActivate(preload);
    }

    /// <summary>A building that this one waited for is there.</summary>
    public virtual void DoOnPreBuildingActivate() => CheckBuildingState(false);

    /// <summary>It begins to work.</summary>
    /// <param name="preload">The world is just being loaded: nobody watches.</param>
    public virtual void DoOnActivate(bool preload) { }

    protected virtual void OnMapStarLevelUp(int key, params object[] args)
    {
        if (m_State == BuildingStateEnum.LockedPlayerLv)
            CheckBuildingState(false);
    }

    protected virtual void OnBuildingUnlock(int key, params object[] args)
    {
        if (args.Length == 0 || args.Int(0) != entityID)
            return;
        CheckBuildingState(false);
        DoOnUnlock();
        BuildingReports.SendUnlock(this);
        // These come too early in the game, or too close to something else that asks for attention.
        if (m_BuildingId is not (NamedBuildings.SecondLogYard or NamedBuildings.SecondDebarker or NamedBuildings.ThirdDebarker))
            AdsPlayMgr.S.PlayInterOrAsk("UnlockInter");
    }

    /// <summary>The player has bought it.</summary>
    public virtual void DoOnUnlock() { }

    public override void OnDesotrySelf()
    {
        base.OnDesotrySelf();
        events.UnRegisterAll();
        m_RTData = null;
        foreach (var area in watched)
            (area.onEnter, area.onStay, area.onExit) = (null, null, null);
        watched.Clear();
        foreach (var component in m_Components)
            (component as BuildingComponent)?.Leave();
    }

    /// <summary>Until the building leaves the world.</summary>
    protected void Listen<T>(T key, OnEvent handler) where T : struct, Enum => events.Register(key, handler);

    /// <summary>The map has these upgrades from now on. Those that it has already keep their levels.</summary>
    protected static void AddUpgrades(params ReadOnlySpan<int> ids)
    {
        foreach (var id in ids)
            Maps.GetCurMapUpgradeData().AddUpgradeItem(id);
    }

    /// <summary>The event is about this building, and has that many arguments at least.</summary>
    protected bool IsMine(object[] args, int count) => args.Length >= count && args.Int(0) == m_BuildingId;

    /// <summary>Calls when the player comes to an area, in every fixed step while he is there, and when he goes.</summary>
    protected void Watch(BuildingTrigger? area, Action? onEnter = null, Action? onStay = null, Action? onExit = null)
    {
        if (area == null)
            return;
        watched.Add(area);
        (area.onEnter, area.onStay, area.onExit) = (ForPlayer(onEnter), ForPlayer(onStay), ForPlayer(onExit));

        static Action<Collider>? ForPlayer(Action? call) => call == null ? null : other =>
        {
            if (FarmMgr.S.IsTriggerPlayer(other.Object))
                call();
        };
    }

    /// <summary>Calls in every fixed step while the player stands still in an area.</summary>
    protected void Serve(BuildingTrigger? area, Action onStay, Action? onEnter = null, Action? onExit = null) => Watch(area, onEnter, () =>
    {
        if (FarmMgr.S.player?.curStateMain == RoleStateEnum.Idle)
            onStay();
    }, onExit);
}

/// <summary>For what a building remembers only as long as it stands in the world.</summary>
public class BuildingRuntimeData(BuildingCtrller owner) : EntityRuntimeData(owner)
{
    public readonly BuildingCtrller m_BuildingOwner = owner;
}

public enum BuildingStateEnum
{
    /// <summary>A building that must come first is still locked.</summary>
    Hidden,
    /// <summary>Waits to be paid for.</summary>
    Locked,
    Activated,
    /// <summary>Waits for the star level of the first map.</summary>
    LockedPlayerLv,
}
