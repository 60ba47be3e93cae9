/*
 * Sets up the player's character and keeps its speed, riding state and sound listener up to date.
 * Register loads the configuration, adds its upgrades to the current map, subscribes to events and
 * adds the components. Later events change the speed or the riding state. The ticks move the
 * listener along and bring a fallen player back.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>The player's character.</summary>
public class PlayerCtrller : RoleWorkerCtrller
{
    const float ChopRadius = 1.2f, Bottom = -1;
    const int MostTicksBelow = 100;

    int m_OffGroundCounter;
    TDRoleConf? m_Conf;
    SceneObject? m_AudioListenerObj;
    bool m_IsRiding;

    /// <summary>
    /// Looked up anew on each use, so it follows a change of map.
    /// </summary>
    static UpgradeData Upgrades => WorldInfoMgr.data.mapData.GetCurMapUpgradeData();

    public override void Register(bool manualActive)
    {
        m_RoleTypeId = m_RoleWorkerId = Define.PLAYER_ROLE_ID;
        base.Register(manualActive);
        m_Conf = TDRoleConfTable.GetData(Define.PLAYER_ROLE_ID);
        if (m_Conf != null)
            foreach (var upgrade in m_Conf.upgrades)
                Upgrades.AddUpgradeItem(upgrade);
        Listen(EventID.OnUpgradeInfo, OnUpgradeInfo);
        Listen(EventID.OnUpdateSubscribe, OnUpdateSubscribe);
        Listen(EventID.OnPlayerRide, OnPlayerRide);
        Listen(EventID.OnPlayerToggleBike, OnPlayerToggleBike);
        // This needs the upgrades added above, and comes before PlayerMoveComponent, which
        // receives the ratio of the two speeds only once.
        CheckUpgradeSpd();
        if (m_Conf != null)
            AddComponent(new RoleChopTriggerComponent(m_RoleWorkerId, m_Conf.toolUpId, ChopRadius));
        AddComponent(new PlayerMoveComponent(JoystickMgr.Movement, m_WalkSpeed / m_MaxSpeed));
        backpack = AddComponent(new RoleBackpackComponent(m_RoleTypeId, m_RoleWorkerId, forceClean: false));
        AddComponent(new RoleToolbagComponent());
        if (m_AnimMixer != null)
        {
            AddComponent(new RoleSitComponent(m_AnimMixer, m_AnimSO));
            AddComponent(new RoleBalanceComponent(m_AnimMixer.Transform));
        }
        m_AudioListenerObj = new("Player_AL");
        m_AudioListenerObj.Add<AudioListener>();
        m_ForwardMovement = true;
    }

    /// <summary>The share of walking in the full speed stays.</summary>
    public override void CheckUpgradeSpd()
    {
        // A subscription gives the top speed whatever the upgrades are. Without a configuration
        // the result is 0, which leaves the speeds as they were. With original speeds of 2 walking
        // and 5 at most, a new speed of 10 gives 4 and 10, so the ratio stays 0.4.
        var speed = IapRewardMgr.S.IsSubscribed ? Define.MAX_PLAYER_MOVESPD : m_Conf == null ? 0 : Upgrades.GetValue(m_Conf.spdUpId);
        if (speed > 0)
            (m_WalkSpeed, m_MaxSpeed) = (speed * m_OriginWalkSpd / m_OriginMaxPd, speed);
    }

    void OnUpgradeInfo(int key, params object[] args)
    {
        // Without a configuration the right side is null, which equals no number, so nothing
        // happens.
        if (args.Length > 0 && args.Int(0) == m_Conf?.spdUpId)
            CheckUpgradeSpd();
    }

    void OnUpdateSubscribe(int key, params object[] args) => CheckUpgradeSpd();

    void OnPlayerRide(int key, params object[] args)
    {
        if (args.Length > 0)
            Ride(args.Get<bool>(0));
    }

    void OnPlayerToggleBike(int key, params object[] args) => Ride(!m_IsRiding);

    void Ride(bool isRiding)
    {
        m_IsRiding = isRiding;
        // The state is only announced here, under this character's entityID; showing it is left to
        // the listeners.
        EventSystem.S.Send(EventID.OnRoleActiveRide, entityID, isRiding);
    }

    protected override void OnFixedStep()
    {
        base.OnFixedStep();
        // Only the position is copied, so the listener does not turn with the player.
        m_AudioListenerObj?.Transform.Position = Transform.Position;
    }

    public override void TickOnActive(float deltaTime)
    {
        base.TickOnActive(deltaTime);
        // The ticks below must follow each other without a break: the 101st moves the player, and
        // one tick at -1 or higher starts the count again.
        if (Transform.Position.Y >= Bottom)
            m_OffGroundCounter = 0;
        else if (++m_OffGroundCounter > MostTicksBelow)
        {
            // Fell out of the world.
            m_OffGroundCounter = 0;
            // Otherwise the speed of the fall would carry on at the origin.
            m_Body?.Velocity = default;
            Transform.Position = default;
        }
    }

    public override void OnDesotrySelf()
    {
        base.OnDesotrySelf();
        // The listener is an object of its own, so it has to be destroyed separately. Null then
        // makes OnFixedStep skip it.
        m_AudioListenerObj?.Destroy();
        m_AudioListenerObj = null;
    }
}
