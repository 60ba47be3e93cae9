using Quillmar.Engine;
using Tolvane;

namespace Quillmar.Game;

/// <summary>Standing or going somewhere, on foot or on the scooter.</summary>
public abstract class RoleMoveState : RoleFSMState
{
    protected PlayingClip? m_AnimState;
    protected bool m_IsRiding;

    protected RoleMoveState(RoleFSMComponent owner, RoleStateEnum state,
        AnimationLayer layer, RoleAnimSO animSO) : base(owner, state, layer, animSO) =>
        EventSystem.S.Register(EventID.OnRoleRide, OnRoleRide);

    protected abstract Clip Choose();

    /// <summary>Seconds until the body does nothing else any more.</summary>
    protected virtual float Fade => 0.2f;

    public override void Enter(EntityMonoBase entity) => m_AnimState = m_AnimLayer.Play(Choose(), Fade);

    void OnRoleRide(int key, params object[] args)
    {
        if (args.Length < 2 || m_RoleOwnerFSM.role is not { } role || args.Int(0) != role.entityID)
            return;
        m_IsRiding = args.Get<bool>(1);
        if (IsCurrent)
            Enter(role);
    }

    public override void DisposeState() => EventSystem.S.UnRegister(EventID.OnRoleRide, OnRoleRide);
}
