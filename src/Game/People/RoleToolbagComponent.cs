/*
 * Hears two events about its owner, the work state and the switching of the ride, and keeps the
 * last value of each. The work state picks the tool; the bike is out only while the ride is active
 * and the state is Idle. Both props are made in InitComponent and let go in DoClean, which also
 * ends the listening.
 */
using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>What the player has at hand: the right tool while working, and the scooter as long as there is no work.</summary>
public sealed class RoleToolbagComponent : EntityComponent
{
    RoleToolbagCtrller? m_ToolCtrller;
    RoleBikeCtrller? m_BikeCtrller;
    bool m_IsBikeActive;
    /// <summary>
    /// Starts as Idle, the enum's zero, so a ride can begin before any work event has come.
    /// </summary>
    RoleStateEnum m_RoleWorkState;

    public override void InitComponent(EntityMonoBase owner)
    {
        base.InitComponent(owner);
        m_ToolCtrller = Make<RoleToolbagCtrller>("Pre_ToolBag");
        m_BikeCtrller = Make<RoleBikeCtrller>("Pre_Vehicle01_Vespa");
        m_ToolCtrller?.RegisterTools();
        m_BikeCtrller?.LoadBikeState();
        EventSystem.S.Register(EventID.OnRoleEnterWorkState, OnRoleEnterState);
        EventSystem.S.Register(EventID.OnRoleActiveRide, OnRoleActiveRide);
    }

    /// <summary>
    /// Null when no resource has that name; the component then does without the prop.
    /// </summary>
    T? Make<T>(string name) where T : SceneComponent =>
        FarmMgr.S.GetNameRes(name) is { } template ? Templates.Instantiate(template, m_Owner!.Transform).Get<T>() : null;

    public override void DoTick(float deltaTime) { }

    void OnRoleEnterState(int key, params object[] args)
    {
        if (args.Length < 2 || args.Int(0) != ownerId)
            return;
        // Kept without a ride too: one switched on during Chopping stays hidden until Idle comes.
        // Tools go after 0.4 * 0.7 = 0.28 seconds, or at once if the bike is active.
        m_RoleWorkState = args.Enum<RoleStateEnum>(1);
        // The hands come down first, unless they are needed at once.
        m_ToolCtrller?.ShowToolByType(m_IsBikeActive ? 0 : RoleState_UpperIdle.RestSeconds * 0.7f, m_RoleWorkState switch
        {
            RoleStateEnum.Harvesting => ToolTypeEnum.Tool_Sickle,
            RoleStateEnum.Chopping or RoleStateEnum.Digging => ToolTypeEnum.Tool_Axe,
            _ => ToolTypeEnum.None,
        });
        if (m_IsBikeActive)
            Ride(m_RoleWorkState == RoleStateEnum.Idle);
    }

    void OnRoleActiveRide(int key, params object[] args)
    {
        if (args.Length < 2 || args.Int(0) != ownerId)
            return;
        m_IsBikeActive = args.Get<bool>(1);
        Ride(m_IsBikeActive && m_RoleWorkState == RoleStateEnum.Idle);
    }

    void Ride(bool isRiding)
    {
        // Without a bike, OnRoleRide is not sent from here either.
        if (m_BikeCtrller == null)
            return;
        m_BikeCtrller.SetBikeState(isRiding);
        EventSystem.S.Send(EventID.OnRoleRide, ownerId, isRiding);
    }

    public override void DoClean()
    {
        base.DoClean();
        EventSystem.S.UnRegister(EventID.OnRoleEnterWorkState, OnRoleEnterState);
        EventSystem.S.UnRegister(EventID.OnRoleActiveRide, OnRoleActiveRide);
        m_ToolCtrller?.CleanTools();
        m_BikeCtrller?.CleanBike();
        (m_ToolCtrller, m_BikeCtrller) = (null, null);
    }
}
