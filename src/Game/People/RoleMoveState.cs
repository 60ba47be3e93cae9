/*
 * Plays the clips for standing, walking and running, and swaps them when the character mounts or
 * leaves a scooter. The base state starts whatever clip Choose picks; walking and running then fit
 * its speed to the movement in Execute, while idling strings further clips together. Every state
 * listens for OnRoleRide from its construction until DisposeState, even when it is not current, so
 * that it knows the right clip when it is entered later.
 */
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
        // Entering again swaps the clip at once. SetState would not do it, since it ignores a
        // state that is already current.
        if (IsCurrent)
            Enter(role);
    }

    public override void DisposeState() => EventSystem.S.UnRegister(EventID.OnRoleRide, OnRoleRide);
}

public sealed class RoleState_Idle(RoleFSMComponent owner,
    AnimationLayer layer, RoleAnimSO animSO) : RoleMoveState(owner, RoleStateEnum.Idle, layer, animSO)
{
    /// <summary>
    /// Rises with each draw, so that the same character does not ask Chance.At for the same pair
    /// twice in a row.
    /// </summary>
    int moves;

    /// <summary>Legs that go on walking would slide.</summary>
    protected override float Fade => 0.12f;

    protected override Clip Choose() => m_IsRiding ? m_AnimSO.ridingIdleClip : m_AnimSO.idleClip;

    public override void Enter(EntityMonoBase entity)
    {
        base.Enter(entity);
        // Not in step with those beside.
        if (m_AnimState!.Time == 0)
            m_AnimState.Time = 0.9f * Chance.At(entity.entityID, ++moves) * m_AnimState.Clip.Seconds;
        if (!m_IsRiding)
            m_AnimState.OnEnd(() => DoNext(entity));
    }

    /// <summary>Who waits for long breathes, looks around, wipes his brow.</summary>
    void DoNext(EntityMonoBase entity)
    {
        // The fraction becomes an index: 0.6 with four clips gives 2.4, so the clip at 2. The list
        // must not be empty.
        var next = m_AnimSO.idleClips[(int)(Chance.At(entity.entityID, ++moves) * m_AnimSO.idleClips.Count)];
        m_AnimLayer.Play(next, 0.3f).OnEnd(() => DoNext(entity));
    }
}

public sealed class RoleState_Run(RoleFSMComponent owner,
    AnimationLayer layer, RoleAnimSO animSO) : RoleMoveState(owner, RoleStateEnum.Run, layer, animSO)
{
    protected override Clip Choose() => m_IsRiding ? m_AnimSO.ridingClip : m_AnimSO.runClip;

    public override void Enter(EntityMonoBase entity)
    {
        base.Enter(entity);
        if (m_IsRiding)
            return;
        // The loop ends as the left foot comes down: dust when it pushes off, and at every second step.
        Dust();
        m_AnimState!.OnEnd(Dust);

        void Dust() => EffectControl.S.PlayPosEffect("Pre_EffStep", entity.Transform.Position);
    }

    /// <summary>
    /// Follows the top speed, not the present one: raised from 5 to 6, it plays the clip at 1.2.
    /// </summary>
    public override void Execute(EntityMonoBase entity, float dt) =>
        m_AnimState?.Speed = m_IsRiding ? 1 : ((RoleBaseCtrller)entity).maxSpdUpRatio;
}

public sealed class RoleState_Walk(RoleFSMComponent owner,
    AnimationLayer layer, RoleAnimSO animSO) : RoleMoveState(owner, RoleStateEnum.Walk, layer, animSO)
{
    protected override Clip Choose() => m_IsRiding ? m_AnimSO.ridingClip : m_AnimSO.walkClip;

    /// <summary>
    /// Follows the present speed, unlike running, so a slight push of the joystick also slows the
    /// steps.
    /// </summary>
    public override void Execute(EntityMonoBase entity, float dt) =>
        m_AnimState?.Speed = m_IsRiding ? 1 : ((RoleBaseCtrller)entity).curSpeed / Define.ROLE_STANDARD_WALK_SPD;
}
