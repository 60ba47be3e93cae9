/*
 * Plays the walking or riding clip and fits its pace to the ground covered.
 */
using Quillmar.Engine;

namespace Quillmar.Game;

public sealed class RoleState_Walk(RoleFSMComponent owner,
    AnimationLayer layer, RoleAnimSO animSO) : RoleMoveState(owner, RoleStateEnum.Walk, layer, animSO)
{
    protected override Clip Choose() => m_IsRiding ? m_AnimSO.ridingClip : m_AnimSO.walkClip;

    /// <summary>
    /// At half of ROLE_STANDARD_WALK_SPD the clip runs at 0.5; riding keeps it at 1.
    /// </summary>
    public override void Execute(EntityMonoBase entity, float dt) =>
        m_AnimState?.Speed = m_IsRiding ? 1 : ((RoleBaseCtrller)entity).curSpeed / Define.ROLE_STANDARD_WALK_SPD;
}
